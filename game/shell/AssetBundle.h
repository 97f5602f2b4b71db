#pragma once
#include <filesystem>
#include <map>
#include <string>

#include "engine/base/Callback.h"
#include "engine/draw/Image.h"

// A downloaded level: one template file that brings its own pictures.
class AssetBundle {
 public:
  // Null where the file holds no template.
  static std::unique_ptr<AssetBundle> LoadFromFile(const std::filesystem::path& file);

  const std::filesystem::path& File() const { return _file; }
  bool HasLevel(std::string_view name) const { return _level == name; }
  // Empty if it brings no picture of this name.
  Image LoadPicture(const std::string& name) const;

 private:
  std::filesystem::path _file;
  std::string _level;
};

// Fetches downloaded levels: from memory, from the device, or from their address.
class AssetBundleLoader {
 public:
  static bool IsBundleLoaded(const std::string& key);
  static std::filesystem::path GetLocalBundlePath(const std::string& fileName);
  // Null, with an error in the log, where it isn't loaded.
  static const AssetBundle* GetBundle(const std::string& fileName);
  // Never downloads. A file that doesn't load is deleted, so that a later call can fetch it anew.
  static bool IsBundleAvailableInLocalPath(const std::string& fileName, const AssetBundle** bundle = nullptr);
  // `onLoadedCompleted` comes exactly once, with null where it failed.
  static void LoadBundle(const std::string& remoteUrl, const std::string& fileName,
                         Callback<float> onDownloadProgress, Callback<const AssetBundle*> onLoadedCompleted);
  static void UnloadAll();

 private:
  static std::map<std::string, std::unique_ptr<AssetBundle>> _loadedBundles;
};
