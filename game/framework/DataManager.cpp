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

void Remove(const Files::Path& path) {
  std::error_code ignored;
  std::filesystem::remove(path, ignored);
}

// Files make sense on this device only. Doing it twice gives the bytes back.
std::string SimpleEncrypt(std::string bytes, const std::string& key) {
  for (std::size_t i = 0; i < bytes.size() && !key.empty(); ++i) bytes[i] ^= key[i % key.size()];
  return bytes;
}

// A record as this id of the device reads it.
struct Record {
  std::string deviceId;
  std::string text;
};

// Every save is also kept in a file of three lines: a checksum, the device's id, the scrambled text. The
// checksum tells of any id and text, wherever they were found, whether they are what was saved last.
class GoodCopy {
 public:
  static Files::Path File(const std::string& key) { return FileOf(key + ".good"); }

  static bool Write(const std::string& key, const std::string& text) {
    std::string rest = Rest(text, Device::Id());
    return Files::Write(File(key), Checksum(rest) + '\n' + rest);
  }

  explicit GoodCopy(const std::string& key) : _bytes(Files::Read(File(key)).value_or("")) {}

  // When it was saved; the present one where that can't be read.
  std::string DeviceId() const {
    std::string_view line = std::string_view(_bytes).substr(std::min(kIdStart, _bytes.size()));
    std::string id = Base64::Decode(line.substr(0, line.find('\n'))).value_or("");
    return id.empty() ? Device::Id() : id;
  }
  std::string Text(const std::string& deviceId) const {
    std::size_t start = kIdStart + Base64::Encode(deviceId).size() + 1;
    return start < _bytes.size() ? SimpleEncrypt(_bytes.substr(start), deviceId) : "";
  }
  // Where both this copy and the record are damaged, though hardly at the same places: the text for which the
  // checksum takes each differing place from the one or the other.
  std::optional<std::string> Mended(const Record& record) const {
    constexpr std::size_t kMostPlaces = 12;
    const std::string own = _bytes.substr(std::min(kIdStart, _bytes.size()));
    const std::string other = Rest(record.text, record.deviceId);
    if (own.size() != other.size()) return {};
    std::vector<std::pair<std::size_t, std::size_t>> places;  // first and last byte of each run
    for (std::size_t i = 0; i < own.size(); ++i) {
      if (own[i] == other[i]) continue;
      if (places.empty() || i > places.back().second + 1) places.emplace_back(i, i);
      places.back().second = i;
    }
    if (places.size() > kMostPlaces) return {};
    for (unsigned choice = 0; choice < 1u << places.size(); ++choice) {
      std::string rest = own;
      for (std::size_t i = 0; i < places.size(); ++i) {
        auto [first, last] = places[i];
        if (choice >> i & 1) rest.replace(first, last - first + 1, other, first, last - first + 1);
      }
      if (Confirms(rest)) return TextIn(rest);
    }
    return {};
  }
  bool Confirms(const std::string& text, const std::string& deviceId) const {
    return Confirms(Rest(text, deviceId));
  }

 private:
  static constexpr std::size_t kIdStart = 9;

  static std::string Rest(const std::string& text, const std::string& deviceId) {
    return Base64::Encode(deviceId) + '\n' + SimpleEncrypt(text, deviceId);
  }
  static std::string Checksum(std::string_view bytes) {
    boost::crc_32_type sum;
    sum.process_bytes(bytes.data(), bytes.size());
    return fmt::format("{:08x}", sum.checksum());
  }
  static std::string TextIn(const std::string& rest) {
    std::size_t end = rest.find('\n');
    return SimpleEncrypt(rest.substr(end + 1), Base64::Decode(rest.substr(0, end)).value_or(""));
  }
  // A digit or two of the checksum may be what is damaged.
  bool Confirms(std::string_view rest) const {
    std::string sum = Checksum(rest);
    return _bytes.size() > kIdStart &&
           std::inner_product(sum.begin(), sum.end(), _bytes.begin(), 0, std::plus(), std::equal_to()) >= 6;
  }

  std::string _bytes;
};

// Whether `text` is all of `whole` but one piece.
bool IsCutFrom(const std::string& whole, const std::string& text) {
  if (text.size() >= whole.size()) return false;
  auto end = std::ranges::mismatch(text, whole).in1;
  return whole.ends_with(std::string(end, text.end()));
}

// What the player may have had, the likeliest first; one alone where the checksum tells.
std::vector<std::string> LikelyTexts(const std::vector<Record>& records, const GoodCopy& copy) {
  const std::string& stored = records[0].text;
  for (const auto& [id, record] : records) {
    for (const std::string& text : {record, copy.Text(id)}) {
      if (!copy.Confirms(text, id)) continue;
      // A record of another length may be an older one that the player put back. One of the same length is
      // damaged, though it may still be read: a spoiled name or digit would cost its value in silence. So
      // would a piece that is missing, and with it some levels.
      if (stored.size() == text.size() || IsCutFrom(text, stored)) return {text};
      return {stored, text};
    }
  }
  for (const Record& record : records) {
    if (std::optional<std::string> mended = copy.Mended(record)) return {*mended};
  }
  std::vector<std::string> texts;
  for (const Record& record : records) texts.push_back(record.text);
  for (const Record& record : records) texts.push_back(copy.Text(record.deviceId));
  return texts;
}

bool Succeeds(const std::function<void()>& attempt) {
  try {
    attempt();
    return true;
  } catch (const std::exception&) {
    return false;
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

void DataManager::SaveText(const std::string& key, const std::string& text) {
  bool isFile = SaveType == ESaveType::File;
  // Nothing new may stand beside an older record that can be read again one day.
  bool isBarred = Files::IsBarred(GoodCopy::File(key)) || (isFile && Files::IsBarred(FileOf(key)));
  bool isCopied = !isBarred && GoodCopy::Write(key, text);  // first, so that it is never the older one
  bool isSaved =
      !isBarred && (isFile ? SaveDataToFile(key, text) : SaveDataToKeyValueStore(key, Base64::Encode(text)));
  if (isSaved && !isCopied) Remove(GoodCopy::File(key));
  if (isSaved || isCopied) return;
  Log::Error("Can't save " + key);
  if (_isReady && std::exchange(_unsavedText, text) != text) Device::ShowToast("Your stars can't be saved!");
}

void DataManager::Load(const std::string& key, const Reader& read) {
  if (!HasData(key)) return;
  GoodCopy copy(key);
  std::vector<Record> records;
  for (const std::string& id : {Device::Id(), copy.DeviceId()}) {
    bool isFile = SaveType == ESaveType::File;
    records.push_back({id, isFile ? LoadDataFromFile(key, id) : LoadDataFromKeyValueStore(key)});
  }
  const std::vector<std::string> texts = LikelyTexts(records, copy);
  const std::string* found = nullptr;
  for (bool isWhole : {true, false}) {
    for (const std::string& text : texts) {
      if (!found && Succeeds([&] { read(text, isWhole); })) found = &text;
    }
  }

  // What may not be read is kept only while nothing else tells what the player had.
  for (const Files::Path& file : {FileOf(key), GoodCopy::File(key)}) {
    if (found && Files::IsBarred(file)) Remove(file);
  }
  if (found && *found == records[0].text) return;
  if (found && *found == records[1].text) {
    Log::Warning(key + " was saved under another id of this device");
  } else if (found && texts.size() == 1) {
    // Nothing is lost: it was damaged, or the app ended between writing the copy and the record.
    Log::Warning(key + " goes on from its last good copy");
  } else {
    std::string kept = IsStored(key) ? " The old one is kept as " + KeepAside(key) : "";
    if (!found && Exists(GoodCopy::File(key))) Files::KeepAside(GoodCopy::File(key));
    Log::Error(fmt::format("{} can't be read and {}.{}", key,
                           found ? "falls back on its last good copy" : "starts anew", kept));
  }
  if (found) SaveText(key, *found);  // or the next fault would bring back the record that was given up
}

bool DataManager::SaveDataToKeyValueStore(const std::string& key, const std::string& text) {
  Settings::SetText(key, text);
  return Settings::Save();
}

bool DataManager::SaveDataToFile(const std::string& key, const std::string& bytes) {
  return Files::Write(FileOf(key), SimpleEncrypt(bytes, Device::Id()));
}

std::string DataManager::LoadDataFromKeyValueStore(const std::string& key) {
  std::string text = Settings::GetText(key);
  // One damaged letter shall not cost the others.
  for (std::size_t i = 0; i < text.find_last_not_of('=') + 1; ++i) {
    if (!std::isalnum(static_cast<unsigned char>(text[i])) && text[i] != '+' && text[i] != '/') text[i] = 'A';
  }
  return Base64::Decode(text).value_or("");
}

std::string DataManager::LoadDataFromFile(const std::string& key, const std::string& deviceId) {
  return SimpleEncrypt(Files::Read(FileOf(key)).value_or(""), deviceId);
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
