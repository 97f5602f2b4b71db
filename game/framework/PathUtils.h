#pragma once
#include <filesystem>

namespace Framework::PathUtils {

inline constexpr const char* DOWNLOAD_FOLDER_NAME = "Download";
inline constexpr const char* SAVE_FOLDER_NAME = "Save";
inline constexpr const char* SCREENSHOT_FOLDER_NAME = "Screenshot";

// The folder that the game may write to and that survives updates.
std::filesystem::path GetDataPath();

// Folders inside it; made first where `autoCreate` says so.
std::filesystem::path GetDownloadFolderPath(bool autoCreate);
std::filesystem::path GetSaveFolderPath(bool autoCreate);
std::filesystem::path GetScreenShotFolderPath(bool autoCreate);

}  // namespace Framework::PathUtils
