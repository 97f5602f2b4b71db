#pragma once
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

#include "game/publisher/JsonUtil.h"

// A text file of the publisher layer, in the folder "data" below the game's own. What fails is not reported.
class ZFile {
 public:
  // Takes the game's data folder; the first of the layer's early steps.
  static void OnStart();
  static std::filesystem::path PersistentDataPath();

  // The name may hold folders; ".txt" is added where it is missing.
  explicit ZFile(std::string fileName) : _fileName(std::move(fileName)) {}

  std::filesystem::path Path() const;
  // Replaces the whole text, or nothing of it. False when that failed.
  bool Save(std::string_view text) const;
  void Append(std::string_view text) const;
  std::optional<std::string> Load() const;
  template <class T>
  std::optional<T> Load() const {
    try {
      if (auto text = Load()) return JsonUtil::FromJson<T>(*text);
    } catch (const std::exception&) {
    }
    return {};
  }
  void Delete() const;

 private:
  std::string _fileName;
};
