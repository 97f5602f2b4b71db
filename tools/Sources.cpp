/*
 * Reads all files below some folders into memory, sorted by path. A folder that can't be opened
 * adds nothing, and a file that can't be read comes with empty text.
 */
#include "tools/Sources.h"

#include "engine/base/Files.h"

std::vector<Source> SourcesIn(const std::vector<std::string>& folders, const std::string& except) {
  std::vector<Source> sources;
  Files::Path top = Files::Asset("");
  std::error_code ignored;
  for (const std::string& folder : folders) {
    for (const auto& entry : std::filesystem::recursive_directory_iterator(top / folder, ignored)) {
      std::string file = entry.path().lexically_relative(top).lexically_normal();
      // Thanks to the slash, leaving out "game/kit" doesn't leave out "game/kits".
      if (entry.is_regular_file() && !file.starts_with(except + "/"))
        sources.push_back({file, Files::Read(entry.path()).value_or("")});
    }
  }
  std::ranges::sort(sources, {}, &Source::file);
  return sources;
}
