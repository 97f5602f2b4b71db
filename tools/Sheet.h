#pragma once
#include <filesystem>
#include <string>
#include <vector>

#include "engine/base/Maths.h"

// Pictures of frames, one file each, and all of them side by side.
class Sheet {
 public:
  // Into a folder of build/snapshots, which it empties.
  explicit Sheet(const std::string& name);
  // Returns the picture's file.
  std::filesystem::path Take(const std::string& name);
  // Writes sheet.png and says where it is.
  void Save() const;

 private:
  std::filesystem::path _folder;
  std::vector<std::filesystem::path> _pictures;
};

// The window for "9:20" and the like; upright.
Vec2 WindowOf(const std::string& shape);
