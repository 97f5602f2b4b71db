/*
 * Brings level bundles from memory, the device or the network, and answers what they contain.
 * LoadBundle tries the three in that order, and a finished download goes through LoadLocal like a
 * file that was there before. _loadedBundles owns the bundles by file name, so a pointer handed
 * out lasts no longer than its entry. Those who wait for the same file share one entry in
 * downloads.
 */
#include "game/shell/progress/AssetBundle.h"

#include <nlohmann/json.hpp>

#include "engine/base/Files.h"
#include "engine/base/Http.h"
#include "engine/base/Limits.h"
#include "engine/base/Log.h"
#include "engine/scene/Content.h"
#include "game/shell/level/GameLevel.h"

std::map<std::string, std::unique_ptr<AssetBundle>> AssetBundleLoader::_loadedBundles;

namespace {

// A download on its way, and everybody who waits for it.
struct Download {
  Event<float> OnProgress;
  Event<const AssetBundle*> OnDone;
};
std::map<std::string, Download> downloads;

bool IsOnDevice(const std::string& fileName) {
  // With an error code the query doesn't throw, and a failed one counts as not there.
  std::error_code ignored;
  return std::filesystem::exists(AssetBundleLoader::GetLocalBundlePath(fileName), ignored);
}

}  // namespace

std::unique_ptr<AssetBundle> AssetBundle::LoadFromFile(const std::filesystem::path& file) {
  auto bundle = std::make_unique<AssetBundle>();
  bundle->_file = file;
  try {
    bundle->_content = std::make_shared<const Json>(Content::ReadForeign(file));
  } catch (const Content::Mistake& fault) {
    Log::Warning("AssetBundle: " + Excerpt(fault.what()));
    return nullptr;
  }
  return bundle;
}

// A level is an object with at least one key that names GameLevel or a type derived from it.
// Unknown keys are passed over.
bool AssetBundle::HasLevel(const std::string& name) const {
  const Json* level = FindKey(*_content, name.c_str());
  if (!level || !level->is_object()) return false;
  for (const auto& [key, value] : level->items()) {
    const ContentType* type = FindContentType(key);
    if (type && type->IsA(ContentTypeOf<GameLevel>())) return true;
  }
  return false;
}

// Answers an empty image when there is no art, no such name, or an entry that isn't a string.
Image AssetBundle::LoadPicture(const std::string& name) const {
  const Json* art = FindKey(*_content, "art");
  if (!art || !art->is_object() || !art->contains(name)) return {};
  const Json& svg = art->at(name);
  if (!svg.is_string()) return {};
  return Image::Bring(_file.filename().string(), name, svg);
}

bool AssetBundleLoader::IsBundleLoaded(const std::string& key) { return _loadedBundles.contains(key); }

std::filesystem::path AssetBundleLoader::GetLocalBundlePath(const std::string& fileName) {
  return Files::DataFolder() / fileName;
}

const AssetBundle* AssetBundleLoader::GetBundle(const std::string& fileName) {
  if (IsBundleLoaded(fileName)) return _loadedBundles.at(fileName).get();
  Log::Error("AssetBundle: Bundle not found for key " + fileName);
  return nullptr;
}

// Does more than look: a file on the device is loaded and kept, so true means that the bundle is
// ready for use.
bool AssetBundleLoader::IsBundleAvailableInLocalPath(const std::string& fileName,
                                                     const AssetBundle** bundle) {
  *bundle = nullptr;
  if (IsBundleLoaded(fileName)) {
    *bundle = GetBundle(fileName);
  } else if (IsOnDevice(fileName)) {
    *bundle = LoadLocal(fileName);
  }
  return *bundle;
}

const AssetBundle* AssetBundleLoader::LoadLocal(const std::string& fileName) {
  std::filesystem::path path = GetLocalBundlePath(fileName);
  std::unique_ptr<AssetBundle> bundle = AssetBundle::LoadFromFile(path);
  if (!bundle) {
    Log::Error("AssetBundle: Failed to load bundle from file " + path.string());
    // The unreadable file has to go, or IsOnDevice would find it each time and LoadBundle would
    // never fetch it again.
    Discard(fileName);
    return nullptr;
  }
  return (_loadedBundles[fileName] = std::move(bundle)).get();
}

void AssetBundleLoader::Discard(const std::string& fileName) {
  std::error_code ignored;
  std::filesystem::remove(GetLocalBundlePath(fileName), ignored);
  _loadedBundles.erase(fileName);
}

// For a bundle already in memory or on the device, onLoadedCompleted is called before this
// returns, with null if the file can't be read.
void AssetBundleLoader::LoadBundle(const std::string& remoteUrl, const std::string& fileName,
                                   Callback<float> onDownloadProgress,
                                   Callback<const AssetBundle*> onLoadedCompleted) {
  if (IsBundleLoaded(fileName)) {
    Log::Info("AssetBundle: Using existing bundle " + fileName);
    return onLoadedCompleted(GetBundle(fileName));
  }
  if (IsOnDevice(fileName)) return onLoadedCompleted(LoadLocal(fileName));

  // Only the first request for a file makes the entry and starts the transfer. Three requests
  // during one download give one transfer and three answers.
  auto [download, isNew] = downloads.try_emplace(fileName);
  download->second.OnProgress.Add(std::move(onDownloadProgress));
  download->second.OnDone.Add(std::move(onLoadedCompleted));
  if (!isNew) return;
  Log::Info("AssetBundle: Downloading bundle from " + remoteUrl);
  Http::Download(
      remoteUrl, GetLocalBundlePath(fileName),
      [fileName](float progress) {
        Log::Info(fmt::format("AssetBundle: Downloading {} progress {}", fileName, progress));
        downloads.at(fileName).OnProgress.Raise(progress);
      },
      [fileName](const std::string& error) {
        if (!error.empty()) Log::Error("AssetBundle: Download failed " + error);
        // The entry leaves the map before anybody is told, so a listener that asks again after a
        // failure starts a new download. The extracted node keeps the events alive until all have
        // been called.
        auto ended = downloads.extract(fileName);
        ended.mapped().OnDone.Raise(error.empty() ? LoadLocal(fileName) : nullptr);
      });
}
