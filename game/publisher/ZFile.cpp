/*
 * Turns a file name into a path below the data folder, and reads, replaces, extends or deletes the
 * text there. The folder is taken once and shared by all instances.
 */
#include "game/publisher/ZFile.h"

#include <fstream>

#include "engine/base/Files.h"
#include "game/publisher/ZSingleton.h"

namespace {

struct DataPath {
  std::filesystem::path path = Files::DataFolder();
};

}  // namespace

void ZFile::OnStart() { PersistentDataPath(); }

std::filesystem::path ZFile::PersistentDataPath() { return ZSingleton<DataPath>::Instance().path; }

std::filesystem::path ZFile::Path() const {
  // "Sdk/Data" becomes "data/Sdk/Data.txt" below the data folder.
  std::string name = _fileName.ends_with(".txt") ? _fileName : _fileName + ".txt";
  return PersistentDataPath() / "data" / name;
}

bool ZFile::Save(std::string_view text) const { return Files::Write(Path(), text); }

void ZFile::Append(std::string_view text) const {
  std::filesystem::path path = Path();
  std::ofstream file(path, std::ios::binary | std::ios::app);
  // The usual cause is a missing folder, so it is created and the file opened once more.
  if (!file) {
    std::error_code error;
    std::filesystem::create_directories(path.parent_path(), error);
    file.open(path, std::ios::binary | std::ios::app);
  }
  file << text;
}

std::optional<std::string> ZFile::Load() const { return Files::Read(Path()); }

void ZFile::Delete() const { std::filesystem::remove(Path()); }
