#pragma once
#include "engine/base/Records.h"
#include "game/framework/GameData.h"
#include "game/framework/MonoSingleton.h"

// Where records are kept: in the key-value store, or each in a file of its own.
enum class ESaveType { KeyValueStore, File };
BOOST_DESCRIBE_ENUM(ESaveType, KeyValueStore, File)

// Creates or loads every record at the start, and saves them when the app goes to the background or quits. It
// keeps no content itself.
class DataManager : public MonoSingleton<DataManager> {
 public:
  ESaveType SaveType = ESaveType::KeyValueStore;
  std::vector<Ref<GameConfig>> GameConfigsList;
  std::vector<Ref<GameData>> GameDatasList;

  // Creates, updates or loads every record, in the order of the list.
  void Init();

  // The table or record of exactly this type; empty where there is none.
  template <class T>
  Ref<T> GetConfig() {
    return FindExact<T>(GameConfigsList, "GameConfig");
  }
  template <class T>
  Ref<T> GetData() {
    return FindExact<T>(GameDatasList, "GameData");
  }

  // Records that call these two include RecordJson.h.
  template <class T>
  void SaveData(const std::string& key, const T& userSaveData) {
    SaveText(key, WriteRecord(userSaveData));
  }
  // A new T where nothing is stored. Where it is spoiled, the last good copy takes its place, or else a new
  // T; what can't be read is put aside. The log tells of it.
  template <class T>
  T LoadData(const std::string& key) {
    T content;
    Load(key, [&](const std::string& text, bool isWhole) {
      T found = ReadRecord<T>(text);
      if (isWhole && WriteRecord(found) != text) throw std::runtime_error("a name is missing");
      content = std::move(found);
    });
    return content;
  }
  bool HasData(const std::string& key);

  // Wipes the storage; in the key-value store all other entries too.
  void DeleteSave();
  void LoadAllData();
  void SaveAllData();
  void DeleteAllData();

  void OnAppPause(bool paused) override;
  void OnAppQuit() override;

 private:
  template <class T, class Entry>
  static Ref<T> FindExact(const std::vector<Ref<Entry>>& list, const char* kind) {
    for (const auto& entry : list) {
      if (!entry) {
        Log::Error(std::string("Missing ") + kind + ": " + FullTypeName<T>());
        return {};
      }
      if (typeid(*entry.OrNull()) == typeid(T)) return static_cast<T&>(*entry);
    }
    return {};
  }

  void CreateFolder();
  void SaveText(const std::string& key, const std::string& text);
  // Throws where the text is no record; where a whole one is wanted, also where anything of it is left out.
  using Reader = std::function<void(const std::string& text, bool isWhole)>;
  void Load(const std::string& key, const Reader& read);
  bool SaveDataToKeyValueStore(const std::string& key, const std::string& text);
  bool SaveDataToFile(const std::string& key, const std::string& bytes);
  // Empty where there is nothing to read.
  std::string LoadDataFromKeyValueStore(const std::string& key);
  std::string LoadDataFromFile(const std::string& key, const std::string& deviceId);
  bool IsStored(const std::string& key);
  // Tells where it is kept.
  std::string KeepAside(const std::string& key);

  bool _isReady = false;     // before that the records hold nothing of the player's
  std::string _unsavedText;  // of which the player was told

  BOOST_DESCRIBE_CLASS(DataManager, (MonoSingleton<DataManager>),
                       (SaveType, GameConfigsList, GameDatasList, DeleteSave, LoadAllData, SaveAllData,
                        DeleteAllData),
                       (), ())
};
