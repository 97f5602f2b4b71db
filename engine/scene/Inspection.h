#pragma once
#include "engine/scene/Content.h"

namespace Content {

// Every mistake of a file, and those that `inspect` finds in each of its roots: all is set, nothing is awake.
std::vector<std::string> MistakesOf(
    const std::filesystem::path& file,
    const std::function<std::vector<std::string>(SceneObject& root)>& inspect);

}  // namespace Content
