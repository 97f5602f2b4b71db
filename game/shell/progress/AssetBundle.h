#pragma once
#include <filesystem>
#include <map>

#include "engine/base/Callback.h"
#include "engine/draw/Image.h"
#include "engine/scene/Describe.h"

// A downloaded level: one template file that brings its own pictures.
class AssetBundle {
 public:
  // Null where the file holds no template, whatever it holds; the log says why.
  static std::unique_ptr<AssetBundle> LoadFromFile(const std::filesystem::path& file);

  const std::filesystem::path& File() const { return _file; }
  bool HasLevel(const std::string& name) const;
  // Empty if it brings no picture of this name.
  Image LoadPicture(const std::string& name) const;

 private:
  std::filesystem::path _file;
  std::shared_ptr<const Json> _content;
};

// Fetches downloaded levels: from memory, from the device, or from their address.
class AssetBundleLoader {
 public:
  static bool IsBundleLoaded(const std::string& key);
  static std::filesystem::path GetLocalBundlePath(const std::string& fileName);
  // Null, with an error in the log, where it isn't loaded.
  static const AssetBundle* GetBundle(const std::string& fileName);
  // Never downloads.
  static bool IsBundleAvailableInLocalPath(const std::string& fileName, const AssetBundle** bundle);
  // `onLoadedCompleted` comes exactly once, with null where it failed.
  static void LoadBundle(const std::string& remoteUrl, const std::string& fileName,
                         Callback<float> onDownloadProgress, Callback<const AssetBundle*> onLoadedCompleted);
  // Deletes what turned out to be no level, so that it can be fetched anew.
  static void Discard(const std::string& fileName);
  static void UnloadAll() { _loadedBundles.clear(); }

 private:
  // From the device into memory; null, and the file is gone, where it can't be read.
  static const AssetBundle* LoadLocal(const std::string& fileName);

  static std::map<std::string, std::unique_ptr<AssetBundle>> _loadedBundles;
};
