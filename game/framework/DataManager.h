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
  // A new T where nothing is stored. Content that can't be read is put aside, and a new T takes its place.
  template <class T>
  T LoadData(const std::string& key) {
    try {
      std::string text = LoadText(key);
      return text.empty() ? T() : ReadRecord<T>(text);
    } catch (const std::exception& fault) {
      KeepAside(key, fault.what());
      return T();
    }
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
  void SaveText(const std::string& key, std::string text);
  // Empty where nothing is stored; throws where it can't be decoded.
  std::string LoadText(const std::string& key);
  void SaveDataToKeyValueStore(const std::string& key, const std::string& text);
  void SaveDataToFile(const std::string& key, std::string bytes);
  std::string LoadDataFromKeyValueStore(const std::string& key);
  std::string LoadDataFromFile(const std::string& key);
  void KeepAside(const std::string& key, const std::string& reason);

  BOOST_DESCRIBE_CLASS(DataManager, (MonoSingleton<DataManager>),
                       (SaveType, GameConfigsList, GameDatasList, DeleteSave, LoadAllData, SaveAllData,
                        DeleteAllData),
                       (), ())
};
