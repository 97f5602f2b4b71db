#pragma once
#include "engine/base/Limits.h"
#include "game/framework/DataManager.h"

namespace Tovari::SaveData {

// An unlocked level, with the stars of its last result.
struct LevelData {
  int LevelId = 0;
  int Star = 0;
  BOOST_DESCRIBE_CLASS(LevelData, (), (LevelId, Star), (), ())
};

std::string LocalTimeText();

// What is stored, in the order of the stored text. A new one is a new player's.
struct UserSaveData {
  int StarAmount = 0;
  bool IsVibrationOn = true;
  bool IsMusicOn = true;
  bool IsSoundOn = true;
  std::vector<LevelData> Levels{{.LevelId = 1}};  // the unlocked ones
  std::string LogOutTime = LocalTimeText();
  std::string StartTimeString = LogOutTime;
  BOOST_DESCRIBE_CLASS(UserSaveData, (),
                       (StarAmount, IsVibrationOn, IsMusicOn, IsSoundOn, Levels, LogOutTime, StartTimeString),
                       (), ())
};

// The player's record.
class UserData : public GameData {
 public:
  static inline Event<int> OnUnlockLevel;
  // The one record.
  static UserData& Player() { return *DataManager::Instance().GetData<UserData>(); }

  UserSaveData& Data() { return _data; }
  void SetData(UserSaveData data) { _data = std::move(data); }

  void NewData() override;
  void SaveData() override;
  void LoadData() override;

  bool HasMusic() const { return _data.IsMusicOn; }
  bool HasSound() const { return _data.IsSoundOn; }
  bool HasVibration() const { return _data.IsVibrationOn; }
  void SetMusic(bool isOn);
  void SetSound(bool isOn);
  void SetVibration(bool isOn);

  // Null while it is locked.
  LevelData* GetLevel(int level);
  bool IsLevelUnlocked(int level) { return GetLevel(level) != nullptr; }
  void UnlockLevel(int levelId);
  // Records a result, which replaces the earlier one, and unlocks the next level.
  void OnWinLevel(int levelId, int stars);
  // Not saved by itself, and it may go below zero: a floor would let stars be farmed.
  void SpendStar(int amount) { EarnStar(-std::int64_t{amount}); }
  void EarnStar(std::int64_t amount) { _data.StarAmount = AddCapped(_data.StarAmount, amount); }
  bool CanBuy() const;  // a level or a hint
  // The unlocked levels: never none, whatever was stored.
  std::vector<LevelData>& Levels();

 private:
  UserSaveData _data;

  BOOST_DESCRIBE_CLASS(UserData, (GameData), (), (), ())
};

}  // namespace Tovari::SaveData
