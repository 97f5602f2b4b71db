#include "game/framework/DataManager.h"

#include <boost/crc.hpp>
#include <numeric>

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
void SimpleEncrypt(std::string& bytes, const std::string& key = Device::Id()) {
  if (key.empty()) return;
  for (std::size_t i = 0; i < bytes.size(); ++i) bytes[i] ^= key[i % key.size()];
}

// Every save is also kept in a file of three lines: a checksum, the device's id, the scrambled text. So it
// can be trusted by itself, whatever became of the record and of the id.
struct GoodCopy {
  std::string deviceId;
  std::string text;

  static Files::Path File(const std::string& key) { return FileOf(key + ".good"); }

  static std::string ChecksumLine(std::string_view bytes) {
    boost::crc_32_type sum;
    sum.process_bytes(bytes.data(), bytes.size());
    return fmt::format("{:08x}\n", sum.checksum());
  }

  static void Write(const std::string& key, std::string text) {
    SimpleEncrypt(text);
    std::string rest = Base64::Encode(Device::Id()) + '\n' + text;
    std::error_code ignored;
    // An old one must not outlive a newer record.
    if (!Files::Write(File(key), ChecksumLine(rest) + rest)) std::filesystem::remove(File(key), ignored);
  }

  static std::optional<GoodCopy> Read(const std::string& key) {
    std::string bytes = Files::Read(File(key)).value_or("");
    std::string rest = bytes.substr(bytes.find('\n') + 1);
    if (bytes != ChecksumLine(rest) + rest) return {};
    std::size_t idEnd = rest.find('\n');
    GoodCopy copy{Base64::Decode(rest.substr(0, idEnd)).value_or(""), rest.substr(idEnd + 1)};
    SimpleEncrypt(copy.text, copy.deviceId);
    return copy;
  }
};

// Why it fails; empty where it doesn't.
std::string FaultOf(const std::function<void()>& attempt) {
  try {
    attempt();
    return "";
  } catch (const std::exception& fault) {
    return fault.what();
  }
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
  _isReady = true;
}

void DataManager::CreateFolder() {
  if (SaveType != ESaveType::File || Exists(SavePath())) return;
  Log::Info("save path : " + Framework::PathUtils::GetSaveFolderPath(true).string());
}

bool DataManager::HasData(const std::string& key) { return IsStored(key) || Exists(GoodCopy::File(key)); }

bool DataManager::IsStored(const std::string& key) {
  return SaveType == ESaveType::File ? Exists(FileOf(key)) : Settings::Has(key);
}

bool DataManager::IsStoredAs(const std::string& key, const std::string& text, const std::string& deviceId) {
  bool isFile = SaveType == ESaveType::File;
  std::string stored = isFile ? Files::Read(FileOf(key)).value_or("") : Settings::GetText(key);
  std::string saved = isFile ? text : Base64::Encode(text);
  if (isFile) SimpleEncrypt(saved, deviceId);
  if (stored.size() != saved.size()) return false;
  return std::inner_product(stored.begin(), stored.end(), saved.begin(), 0, std::plus(),
                            std::not_equal_to()) <= 1;
}

void DataManager::SaveText(const std::string& key, std::string text) {
  GoodCopy::Write(key, text);  // first, so that it is never the older one
  if (SaveType == ESaveType::File) {
    SaveDataToFile(key, std::move(text));
  } else {
    SaveDataToKeyValueStore(key, Base64::Encode(text));
  }
}

void DataManager::Load(const std::string& key, const std::function<void(const std::string&)>& read) {
  if (!HasData(key)) return;
  std::optional<GoodCopy> copy = GoodCopy::Read(key);
  std::string fault = FaultOf([&] {
    if (!IsStored(key)) throw std::runtime_error("it is missing");
    std::string text = SaveType == ESaveType::File ? LoadDataFromFile(key) : LoadDataFromKeyValueStore(key);
    // A spoiled name or digit would still be read, and cost its value in silence.
    if (copy && text != copy->text && IsStoredAs(key, copy->text, copy->deviceId))
      throw std::runtime_error("a byte of it, or the device's id, has changed");
    read(text);
  });
  if (fault.empty()) return;
  std::string kept = IsStored(key) ? " The old one is kept as " + KeepAside(key) : "";
  bool isRestored = copy && FaultOf([&] { read(copy->text); }).empty();
  if (isRestored) {
    SaveText(key, copy->text);  // or the next fault would bring back the record that was given up
  } else if (Exists(GoodCopy::File(key))) {
    Files::KeepAside(GoodCopy::File(key));
  }
  Log::Error(fmt::format("{} can't be read ({}) and {}.{}", key, fault,
                         isRestored ? "falls back on its last good copy" : "starts anew", kept));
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
  std::optional<std::string> bytes = Files::Read(FileOf(key));
  if (!bytes) throw std::runtime_error("no readable file");
  SimpleEncrypt(*bytes);
  return *bytes;
}

std::string DataManager::KeepAside(const std::string& key) {
  if (SaveType == ESaveType::File) return Files::KeepAside(FileOf(key)).string();
  std::string place = key + ".unreadable";
  Settings::SetText(place, Settings::GetText(key));
  return place;
}

void DataManager::DeleteSave() {
  if (SaveType == ESaveType::KeyValueStore) {
    Settings::RemoveAll();
    Settings::Save();
    std::error_code ignored;
    std::filesystem::remove_all(SavePath(), ignored);  // the good copies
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
  if (paused && _isReady) SaveAllData();
}

void DataManager::OnAppQuit() {
  if (_isReady) SaveAllData();
  MonoSingleton::OnAppQuit();
}

CONTENT_TYPE(DataManager);
