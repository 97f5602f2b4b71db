#include "game/framework/DataManager.h"

#include "engine/base/Base64.h"
#include "engine/base/Device.h"
#include "engine/base/Files.h"
#include "engine/base/Settings.h"
#include "game/framework/PathUtils.h"

namespace {

Files::Path SavePath() { return Framework::PathUtils::GetSaveFolderPath(false); }
Files::Path FileOf(const std::string& key) { return SavePath() / key; }
bool Exists(const Files::Path& path) {
  std::error_code error;  // a folder that can't be looked into holds nothing
  return std::filesystem::exists(path, error);
}

// Files make sense on this device only. Doing it twice gives the bytes back.
void SimpleEncrypt(std::string& bytes) {
  const std::string key = Device::Id();
  if (key.empty()) return;
  for (std::size_t i = 0; i < bytes.size(); ++i) bytes[i] ^= key[i % key.size()];
}

}  // namespace

void DataManager::Init() {
  CreateFolder();
  for (std::size_t i = 0; i < GameDatasList.size(); ++i) {
    GameData& data = *GameDatasList[i];
    if (!data.HasData()) {
      data.NewData();
    } else if (data.HasUpdateData()) {
      data.UpdateData();
      Log::Error(data.GetName() + " has Update!!");
    } else {
      data.LoadData();
    }
    data.Initiate();
  }
}

void DataManager::CreateFolder() {
  if (SaveType != ESaveType::File || Exists(SavePath())) return;
  Log::Info("save path : " + Framework::PathUtils::GetSaveFolderPath(true).string());
}

bool DataManager::HasData(const std::string& key) {
  return SaveType == ESaveType::File ? Exists(FileOf(key)) : Settings::Has(key);
}

void DataManager::SaveText(const std::string& key, std::string text) {
  if (SaveType == ESaveType::File) {
    SaveDataToFile(key, std::move(text));
  } else {
    SaveDataToKeyValueStore(key, Base64::Encode(text));
  }
}

std::string DataManager::LoadText(const std::string& key) {
  return SaveType == ESaveType::File ? LoadDataFromFile(key) : LoadDataFromKeyValueStore(key);
}

void DataManager::SaveDataToKeyValueStore(const std::string& key, const std::string& text) {
  Settings::SetText(key, text);
  Settings::Save();
}

void DataManager::SaveDataToFile(const std::string& key, std::string bytes) {
  SimpleEncrypt(bytes);
  if (!Files::Write(FileOf(key), bytes)) Log::Error("Can't save " + key);
}

std::string DataManager::LoadDataFromKeyValueStore(const std::string& key) {
  auto text = Base64::Decode(Settings::GetText(key));
  if (!text) throw std::runtime_error("no Base64");
  return *text;
}

std::string DataManager::LoadDataFromFile(const std::string& key) {
  if (!HasData(key)) return "";
  std::optional<std::string> bytes = Files::Read(FileOf(key));
  if (!bytes) throw std::runtime_error("no readable file");
  SimpleEncrypt(*bytes);
  return *bytes;
}

void DataManager::KeepAside(const std::string& key, const std::string& reason) {
  std::string place;
  if (SaveType == ESaveType::File) {
    place = Files::KeepAside(FileOf(key)).string();
  } else {
    place = key + ".unreadable";
    Settings::SetText(place, Settings::GetText(key));
  }
  Log::Error(key + " can't be read (" + reason + ") and starts anew. The old one is kept as " + place);
}

void DataManager::DeleteSave() {
  if (SaveType == ESaveType::KeyValueStore) {
    Settings::RemoveAll();
    Settings::Save();
    Log::Info("Every save was deleted.");
    return;
  }
  if (!Exists(SavePath())) return;
  Log::Info("Folder exists. Deleting the folder...");
  std::error_code fault;
  std::filesystem::remove_all(SavePath(), fault);
  if (fault) {
    Log::Error(fault.message());
  } else {
    Log::Info("Folder deleted.");
  }
}

void DataManager::LoadAllData() {
  for (const auto& data : GameDatasList) data->LoadData();
}
void DataManager::SaveAllData() {
  for (const auto& data : GameDatasList) data->SaveData();
}
void DataManager::DeleteAllData() {
  for (const auto& data : GameDatasList) data->NewData();
}

void DataManager::OnAppPause(bool paused) {
  if (paused) SaveAllData();
}

void DataManager::OnAppQuit() {
  SaveAllData();
  MonoSingleton::OnAppQuit();
}

CONTENT_TYPE(DataManager);
