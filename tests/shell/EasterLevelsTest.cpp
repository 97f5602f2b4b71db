/*
 * Follows an Easter level from its start to the way back, which leads to the Easter screen and not
 * to Home. Leaving that screen is what switches the level type back to normal.
 */
#include "game/shell/level/LevelManager.h"
#include "game/shell/progress/LevelConfig.h"
#include "game/shell/screens/EasterLevelScreenUI.h"
#include "tests/shell/ShellPlay.h"

class EasterLevelsTest : public ShellPlay {};

TEST_F(EasterLevelsTest, HaveAHomeOfTheirOwn) {
  LevelManager& levels = LevelManager::Instance();
  levels.PlayLevel(1, {}, LevelType::Easter);
  levels.SkipLevel();
  // Skipping a normal level earns a star; an Easter level leaves the star count alone.
  EXPECT_EQ(Tovari::SaveData::UserData::Player().Data().StarAmount, 0);
  Wait(3);
  Tap("Win/Panel/HomeButton");
  EXPECT_TRUE(Shows("Easter"));

  // Two, two, a big one, and the last two.
  std::vector<LevelConfig> entries = DataManager::Instance().GetConfig<LevelConfigSO>()->Levels();
  // Seven entries make four groups, 2 + 2 + 1 + 2, so the big one is at index 2, whatever length
  // the table has.
  entries.resize(7, entries.front());
  Find("Easter").Get<EasterLevelScreenUI>()->SpawnLevelItems(entries);
  SceneObject& list = *Find("Easter/Levels").Get<ScrollList>()->RowView(0);
  ASSERT_EQ(list.Children().size(), 4u);
  SceneObject& big = *list.Children()[2]->Children()[0];
  // A name of its own lets the taps below find this very card.
  big.SetName("Fifth");
  EXPECT_EQ(big.Parent()->Children().size(), 1u);

  big.Get<LevelItemUI>()->SetLockStatus(true);
  Tap("Fifth/Card");
  Wait(0.6f);
  Tap("UnlockEasterLevel/Panel/Close");
  EXPECT_TRUE(Shows("Easter"));
  Tovari::SaveData::UserData::Player().UnlockLevel(5);
  Tap("Fifth/Card");
  EXPECT_FALSE(Shows("Easter"));
  EXPECT_EQ(levels.CurLevelConfig()->LevelId, 5);

  levels.BackToHomeMenu();
  EXPECT_TRUE(Shows("Easter"));
  Tap("Easter/Back");
  EXPECT_TRUE(Shows("Home"));
  EXPECT_FALSE(Shows("Easter"));
  EXPECT_EQ(levels.LevelType(), LevelType::Normal);
}
