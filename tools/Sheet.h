#pragma once
#include <filesystem>
#include <string>
#include <vector>

#include "engine/base/Maths.h"

// Pictures of frames, one file each, and all of them side by side with their labels.
class Sheet {
 public:
  // Into a folder of build/snapshots, which it empties.
  explicit Sheet(const std::string& name);
  // Returns the picture's file, which is named after its number and its label.
  std::filesystem::path Take(const std::string& label);
  // The same as number 0, before all others.
  void TakeAsFirst(const std::string& label);
  // Writes sheet.png, sheet-2.png and so on, each small enough to be seen whole, and says where they are.
  void Save() const;
  // All in one row, without labels.
  void SaveRow(const std::filesystem::path& file) const;

 private:
  struct Taken {
    std::filesystem::path file;
    std::string label;
  };

  Taken TakeAs(int number, const std::string& label) const;

  std::filesystem::path _folder;
  std::vector<Taken> _pictures;
  int _count = 0;
};

// The window for "9:20" and the like; upright.
Vec2 WindowOf(const std::string& shape);
