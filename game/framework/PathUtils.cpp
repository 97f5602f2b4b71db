/*
 * Builds the paths of the game's download, save and screenshot folders, which share one data
 * folder as their parent, and creates them on request.
 */
#include "game/framework/PathUtils.h"

#include "engine/base/Files.h"

namespace Framework::PathUtils {
namespace {

std::filesystem::path FolderNamed(const char* name, bool autoCreate) {
  std::filesystem::path folder = GetDataPath() / name;
  std::error_code error;  // whoever writes there will tell it
  // Missing parents are made too, and an existing folder is no error. The path is returned even if
  // creation fails, so it doesn't prove that the folder exists.
  if (autoCreate) std::filesystem::create_directories(folder, error);
  return folder;
}

}  // namespace

std::filesystem::path GetDataPath() { return Files::DataFolder(); }

std::filesystem::path GetDownloadFolderPath(bool autoCreate) {
  return FolderNamed(DOWNLOAD_FOLDER_NAME, autoCreate);
}
std::filesystem::path GetSaveFolderPath(bool autoCreate) { return FolderNamed(SAVE_FOLDER_NAME, autoCreate); }
std::filesystem::path GetScreenShotFolderPath(bool autoCreate) {
  return FolderNamed(SCREENSHOT_FOLDER_NAME, autoCreate);
}

}  // namespace Framework::PathUtils
