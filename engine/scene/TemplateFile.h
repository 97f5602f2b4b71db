#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/Describe.h"

// One object of a template: its own keys, and what stands below it.
struct TemplateNode {
  std::string name;
  Json keys;
  std::vector<TemplateNode> children;
};

// How much a file may hold. Nothing that people write comes near.
struct TemplateLimits {
  std::size_t depth = 64;
  std::size_t values = 1'000'000;
};

// JSON with comments. Every key that is written twice is a mistake, and the first one counts; text that is no
// JSON gives null and the place.
Json ParseTemplate(std::string_view text, std::vector<std::string>& mistakes,
                   const TemplateLimits& limits = {});
