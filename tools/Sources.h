#pragma once
#include <string>
#include <vector>

// A file that people write, by its way from the top folder: "game/levels/TeaLevel/play.txt".
struct Source {
  std::string file;
  std::string text;
};

// All files below these folders, in the order of their names; but none below `except`.
std::vector<Source> SourcesIn(const std::vector<std::string>& folders, const std::string& except = "");

inline bool IsCode(const Source& source) {
  return source.file.ends_with(".h") || source.file.ends_with(".cpp");
}
