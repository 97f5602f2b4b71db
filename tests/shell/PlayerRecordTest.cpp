/*
 * Runs the whole game against the player's record and checks what survives of it, both in memory
 * and on disk. The tests either call UserData directly or play a level, then read the totals back.
 * Those about files close the app first, so that the record is written, change or keep what lies
 * in the data folder, and start the app again. UserData and DataManager belong to the running app,
 * so a test that restarts it asks for them anew.
 */
#include "engine/base/Files.h"
#include "engine/base/RecordJson.h"
#include "engine/canvas/Widgets.h"
#include "game/services/local/Unattended.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/progress/LevelConfig.h"
#include "game/shell/progress/UserData.h"
#include "game/shell/screens/LevelItemUI.h"
#include "tests/shell/ShellPlay.h"

using Tovari::SaveData::UserData;

class PlayerRecordTest : public ShellPlay {
 protected:
  // Reads the record in memory, so after a restart it tells what was loaded and before one what is
  // yet to be saved.
  static int Stars() { return UserData::Player().Data().StarAmount; }
};

TEST_F(PlayerRecordTest, ResultsReplaceEarlierOnes) {
  UserData& player = UserData::Player();
  int unlocked = 0;
  UserData::OnUnlockLevel.Add(&player, [&](int level) { unlocked = level; });
  player.OnWinLevel(1, 3);
  EXPECT_EQ(unlocked, 2);
  // The new result takes the place of the old one even when it is worse: 3 - 3 + 2 leaves a total
  // of 2.
  player.OnWinLevel(1, 2);
  EXPECT_EQ(Stars(), 2);
  // Both times are fixed, since the comparison below covers the whole text of the record.
  player.Data().LogOutTime = player.Data().StartTimeString = "12/24/2026 08:05:09";
  EXPECT_EQ(WriteRecord(player.Data()),
            R"({"StarAmount":2,"IsVibrationOn":true,"IsMusicOn":true,"IsSoundOn":true,)"
            R"("Levels":[{"LevelId":1,"Star":2},{"LevelId":2,"Star":0}],)"
            R"("LogOutTime":"12/24/2026 08:05:09","StartTimeString":"12/24/2026 08:05:09"})");

  // A result of a locked level counts, but leaves it locked.
  player.OnWinLevel(3, 3);
  EXPECT_EQ(Stars(), 5);
  EXPECT_FALSE(player.IsLevelUnlocked(3));
  // With no entries left the first level still counts as unlocked, so an empty list can't lock the
  // player out.
  player.Data().Levels.clear();
  EXPECT_TRUE(player.IsLevelUnlocked(1));

  // A record may hold anything.
  player.GetLevel(1)->Star = std::numeric_limits<int>::min();
  // Exchanging the old result for the new one would make 5 + 2147483648 + 3, which no int holds;
  // the total has to stop at the largest int instead of wrapping to a negative one.
  player.OnWinLevel(1, 3);
  EXPECT_EQ(Stars(), std::numeric_limits<int>::max());
}

TEST_F(PlayerRecordTest, WhateverTheFilesHoldTheGameStarts) {
  UserData::Player().OnWinLevel(1, 3);
  CloseApp();
  std::map<Files::Path, std::string> good;
  for (const auto& entry : std::filesystem::recursive_directory_iterator(Files::DataFolder())) {
    if (entry.is_regular_file()) good[entry.path()] = Files::Read(entry.path()).value();
  }
  // Without this the rounds below could pass by spoiling files that have nothing to do with the
  // record.
  EXPECT_TRUE(good.contains(Files::DataFolder() / "Save/Tovari.SaveData.UserData"));
  std::string (*const spoil[])(const std::string&) = {
      [](const std::string&) { return std::string(); },
      [](const std::string&) { return std::string("\0\xff{", 3); },
      [](const std::string& text) { return text.substr(0, text.size() / 2); },
      [](const std::string&) { return std::string("[{}]"); },
      [](const std::string&) {
        // Well-formed but 200,000 arrays deep, which a reader that calls itself for each level
        // can't follow on an ordinary stack.
        return "{\"a\":" + std::string(200'000, '[') + std::string(200'000, ']') + ",\"b\":1}";
      },
  };
  for (auto spoiled : spoil) {
    // Each round spoils the good text again, not what the round before has left.
    for (const auto& [file, text] : good) Files::Write(file, spoiled(text));
    PrepareUnattendedRun();  // nobody is there to answer the consent form
    StartApp();
    EXPECT_TRUE(Shows("Home"));
    EXPECT_EQ(Stars(), 0);
    CloseApp();
  }
  // Complaints about spoiled files are expected here, but TearDown fails on any error still in the
  // list.
  errors.clear();
  for (const auto& [file, text] : good) Files::Write(file, text);
  StartApp();
  EXPECT_EQ(Stars(), 3);
}

// Before its first frames nothing has been read that could be saved.
TEST_F(PlayerRecordTest, AGameThatIsLeftWhileItOpensKeepsItsStars) {
  UserData::Player().OnWinLevel(1, 3);
  CloseApp();
  // Zero seconds of loading means that not one frame runs before the pause.
  StartApp(0);
  World::AppPause(true);
  World::Frame();
  CloseApp();
  StartApp();
  EXPECT_EQ(Stars(), 3);
}

TEST_F(PlayerRecordTest, TheLastLevelsStarsAreSavedAtOnce) {
  DataManager& saves = DataManager::Instance();
  int last = saves.GetConfig<LevelConfigSO>()->Levels().back().LevelId;
  UserData::Player().UnlockLevel(last);
  UserData::Player().OnWinLevel(last, 3);
  // Reloading drops what is only in memory, so the stars are there afterwards only if winning
  // wrote them. The last level has no next one whose unlocking could cause a save.
  saves.LoadAllData();
  EXPECT_EQ(UserData::Player().GetLevel(last)->Star, 3);
}

TEST_F(PlayerRecordTest, ADownloadedLevelShowsItsStarsAndNoLock) {
  SceneObject& card = Find("Cell 0 to 2/Level1");
  card.Get<LevelItemUI>()->UpdateDownloadProgress(0.5f);
  card.Get<LevelItemUI>()->OnDoneDownload();
  EXPECT_FALSE(card.FindObject("Lock")->IsActive());
  EXPECT_TRUE(card.FindObject("Stars")->IsActive());
}

TEST_F(PlayerRecordTest, AfterTheLastLevelComesOneThatIsUnlocked) {
  LevelManager& levels = LevelManager::Instance();
  LevelConfigSO& table = *DataManager::Instance().GetConfig<LevelConfigSO>();
  UserData::Player().UnlockLevel(2);
  levels.PlayLevel(table.Levels().back().LevelId);
  EXPECT_FALSE(Find("Gameplay/SkipButton").Get<Button>()->IsInteractable());
  levels.PlayNextLevel();
  Wait(0.2f);
  // Levels 1 and 2 are the unlocked ones, so either of them will do.
  EXPECT_LE(levels.CurLevelConfig()->LevelId, 2);
}
