#pragma once
#include <string>
#include <string_view>
#include <vector>

#include <nlohmann/json.hpp>

#include "engine/scene/Describe.h"

// One object of a template: its own keys, and what stands below it.
struct TemplateNode {
  std::string name;
  Json keys;
  std::vector<TemplateNode> children;
};

// How much a file may hold, and may ask for. Nothing that people write comes near.
struct TemplateLimits {
  std::size_t bytes = 64 << 20;
  std::size_t depth = 64;
  std::size_t keys = 10'000;       // of one object
  std::size_t values = 2'000'000;  // as written, and again with all copies
  std::size_t objects = 50'000;
  std::size_t letters = 50'000'000;   // of all texts of the objects
  std::size_t looks = 2'000'000'000;  // at objects, in search of names
  std::size_t mistakes = 1'000;
  // From outside: it may name no files, and only classes that are open to it (Foreign.h).
  bool isForeign = false;
  // Whether it also tells what is allowed, but hardly meant.
  bool tellsSlips = false;

  static TemplateLimits ForForeign();
};

// What was wrong in a file so far, and how much it has asked for.
class TemplateTally {
 public:
  // Ends the reading of the whole file.
  struct GivenUp : std::runtime_error {
    using std::runtime_error::runtime_error;
  };

  explicit TemplateTally(const TemplateLimits& limits) : limits(limits) {}

  // Runs a part of the reading. What it throws is a mistake at this place, and reading goes on behind it.
  void Try(const std::string& place, const std::function<void()>& part);

  // These give up when it gets too much.
  void AddMistake(std::string mistake);
  void CountValues(const Json& value);
  void CountObject();
  void CountLetters(const Json& value);
  void CountLooks(std::size_t objects);

  TemplateLimits limits;
  std::vector<std::string> mistakes;

 private:
  std::size_t _values = 0;
  std::size_t _objects = 0;
  std::size_t _letters = 0;
  std::size_t _looks = 0;
};

// JSON with comments. Every key that is written twice is a mistake, and the first one counts; text that is no
// JSON gives null and the place.
Json ParseTemplate(std::string_view text, TemplateTally& tally);

// The file that a template in this folder means by a name: one beside it, "props/tool" or just "tool".
// Nothing if there is none.
std::optional<std::string> FindTemplateFile(const std::string& name, const std::string& folder);
