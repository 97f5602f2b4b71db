/*
 * Keeps the player's stars, settings and unlocked levels in one record, and stores it whole after
 * a changed setting, a new unlock or a win. A win ties the parts together: it replaces the level's
 * stars, moves the total and asks the level table what to unlock next.
 */
#include "game/shell/progress/UserData.h"

#include <ctime>

#include "engine/base/RecordJson.h"
#include "engine/scene/Clock.h"
#include "game/shell/Define.h"
#include "game/shell/progress/LevelConfig.h"

namespace Tovari::SaveData {

CONTENT_TYPE(UserData);

// The same on every device, whatever its language.
std::string LocalTimeText() {
  std::time_t seconds = Clock::UtcMillis() / 1000;
  std::tm local{};
  localtime_r(&seconds, &local);
  std::array<char, 32> text{};
  std::strftime(text.data(), text.size(), "%m/%d/%Y %H:%M:%S", &local);
  return text.data();
}

void UserData::NewData() {
  _data = {};
  SaveData();
}

void UserData::SaveData() { DataManager::Instance().SaveData(GetName(), _data); }

void UserData::LoadData() {
  _data = DataManager::Instance().LoadData<UserSaveData>(GetName());
  SaveData();
}

void UserData::SetMusic(bool isOn) {
  _data.IsMusicOn = isOn;
  SaveData();
}

void UserData::SetSound(bool isOn) {
  _data.IsSoundOn = isOn;
  SaveData();
}

void UserData::SetVibration(bool isOn) {
  _data.IsVibrationOn = isOn;
  SaveData();
}

std::vector<LevelData>& UserData::Levels() {
  if (_data.Levels.empty()) _data.Levels = {{.LevelId = 1}};
  return _data.Levels;
}

// The pointer leads into the list itself, so unlocking another level may invalidate it.
LevelData* UserData::GetLevel(int level) {
  auto found = std::ranges::find(Levels(), level, &LevelData::LevelId);
  return found == Levels().end() ? nullptr : &*found;
}

void UserData::UnlockLevel(int levelId) {
  if (IsLevelUnlocked(levelId)) return;
  _data.Levels.push_back({.LevelId = levelId});
  // Raised after the entry is added, so listeners already find the level unlocked.
  OnUnlockLevel.Raise(levelId);
  SaveData();
}

bool UserData::CanBuy() const { return _data.StarAmount >= Define::Constant::PRICE; }

void UserData::OnWinLevel(int levelId, int stars) {
  LevelData locked;  // a result without an entry counts for the total only
  LevelData* level = GetLevel(levelId);
  int previous = std::exchange((level ? *level : locked).Star, stars);
  // Only the difference counts: 3 stars after an earlier 1 add 2, and 1 after 3 takes 2 away. In
  // 64 bits the subtraction can't overflow.
  EarnStar(std::int64_t{stars} - previous);
  Ref<LevelConfigSO> table = DataManager::Instance().GetConfig<LevelConfigSO>();
  int next = table->IdAfter(levelId);
  if (table->Find(next)) UnlockLevel(next);
  // Needed besides UnlockLevel, which returns without saving if the level was unlocked before.
  SaveData();
}

}  // namespace Tovari::SaveData
