/*
 * Plays through the shell as a player would: winning, losing, pausing, skipping, unlocking and
 * buying hints. Most steps are taps on named objects, while wins, losses and earned stars are
 * brought about through the managers, as no level is really solved here. The waits let popups,
 * videos and animations finish before the next tap. Configs are changed in the loaded table,
 * before the level that needs them is played.
 */
#include "engine/draw/Picture.h"
#include "game/framework/AudioManager.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/progress/LevelConfig.h"
#include "game/shell/progress/UserData.h"
#include "tests/shell/ShellPlay.h"

using Tovari::SaveData::UserData;

namespace {

ELevelState State() { return LevelManager::Instance().CurLevelState.Value(); }
// Zero stands for no level at all, so a test can compare without asking for null.
int Level() {
  const LevelConfig* config = LevelManager::Instance().CurLevelConfig();
  return config ? config->LevelId : 0;
}
int Stars() { return UserData::Player().Data().StarAmount; }

}  // namespace

class ShellTest : public ShellPlay {
 protected:
  // Waits well past the half second given to the win, so the Win screen is up and the stars are
  // counted when this returns.
  void Win() {
    LevelManager::Instance().WinLevel(0.5f);
    Wait(2);
  }
  // Needs a level that uses hearts. The wait runs by frames, so it also ends when the popup has
  // stopped the game's time.
  void LoseAllHearts() {
    for (int heart = 0; heart < 5; ++heart) HeartHandler::Instance().Wrong();
    Wait(1);
  }
};

TEST_F(ShellTest, WinsGoesOnAndFindsItsStarsAgain) {
  EXPECT_TRUE(Shows("Home"));
  EXPECT_EQ(TextOf("Home/Stars/Amount"), "0");
  Tap("Cell 0 to 2/Level1/Card");
  EXPECT_FALSE(Shows("Home"));
  EXPECT_EQ(State(), ELevelState::Playing);

  Win();
  EXPECT_TRUE(Shows("Win"));
  EXPECT_EQ(Stars(), 3);
  Tap("Win/Panel/Next");
  Wait(0.5f);
  EXPECT_EQ(Level(), 2);
  EXPECT_EQ(State(), ELevelState::Playing);

  // Closed in the middle of a level.
  CloseApp();
  // Level 2 was begun but not won, so it adds no stars and doesn't open level 3.
  StartApp();
  EXPECT_TRUE(Shows("Home"));
  EXPECT_EQ(TextOf("Home/Stars/Amount"), "3");
  EXPECT_TRUE(UserData::Player().IsLevelUnlocked(2));
  EXPECT_FALSE(UserData::Player().IsLevelUnlocked(3));
}

TEST_F(ShellTest, HeartsRunOutTwice) {
  DataManager::Instance().GetConfig<LevelConfigSO>()->Find(1)->UseHeart = true;
  LevelManager::Instance().PlayLevel(1);
  LoseAllHearts();
  EXPECT_TRUE(Shows("Continue"));
  // The level stands still while the player decides; Wait still passes, for it counts frames and
  // not game time.
  EXPECT_EQ(Clock::TimeScale(), 0);
  Tap("Continue/Panel/Free");
  Wait(0.5f);
  EXPECT_FALSE(Shows("Continue"));
  EXPECT_EQ(HeartHandler::Instance().HeartAmount(), 5);

  // Going on is offered once per try. The second time a message comes first, and the level counts
  // as lost only when that has gone.
  LoseAllHearts();
  EXPECT_TRUE(Shows("WhatAPity"));
  EXPECT_EQ(State(), ELevelState::Playing);
  Wait(4);
  EXPECT_FALSE(Shows("WhatAPity"));
  EXPECT_TRUE(Shows("Lose"));
  EXPECT_EQ(State(), ELevelState::Lose);

  Tap("Lose/Panel/Retry");
  EXPECT_EQ(Clock::TimeScale(), 1);
  EXPECT_EQ(State(), ELevelState::Playing);
  Win();
  // The defeat before leaves no mark on the result.
  EXPECT_EQ(UserData::Player().GetLevel(1)->Star, 3);
}

TEST_F(ShellTest, SettingsAreAppliedAndKept) {
  Tap("Home/Settings");
  Wait(0.6f);
  // Opened from the home screen there is no level to leave, so the part with that button is
  // hidden.
  EXPECT_FALSE(Find("Setting/Panel/Pause").IsActive());
  Tap("Setting/Panel/Music");
  Tap("Setting/Panel/Vibration");
  EXPECT_TRUE(AudioManager::Instance().IsMuteMusic());
  // Music was switched off alone; sound has its own switch and must not follow.
  EXPECT_FALSE(AudioManager::Instance().IsMuteSound());
  EXPECT_TRUE(Find("Setting/Panel/Music/Off").IsActive());
  Tap("Setting/Panel/Close");
  EXPECT_FALSE(Shows("Setting"));
  // The home screen answers again.
  Tap("Cell 0 to 2/Level1/Card");
  EXPECT_EQ(Level(), 1);

  CloseApp();
  StartApp();
  EXPECT_TRUE(AudioManager::Instance().IsMuteMusic());
  EXPECT_FALSE(UserData::Player().HasVibration());
  EXPECT_TRUE(UserData::Player().HasSound());
}

TEST_F(ShellTest, APausedLevelGoesOnOrIsLeft) {
  LevelManager::Instance().PlayLevel(1);
  Tap("Gameplay/HomeButton");
  Wait(0.6f);
  EXPECT_EQ(State(), ELevelState::Pause);
  EXPECT_EQ(Clock::TimeScale(), 0);
  Tap("Setting/Panel/Close");
  EXPECT_EQ(State(), ELevelState::Playing);
  // Closing the settings has to undo both halves of the pause, the state and the time scale, or
  // the level would look alive but not move.
  EXPECT_EQ(Clock::TimeScale(), 1);

  Tap("Gameplay/HomeButton");
  Wait(0.6f);
  Tap("Setting/Panel/Pause/HomeButton");
  Wait(0.6f);
  EXPECT_EQ(TextOf("Confirm/Panel/Ribbon/Title"), "WARNING");
  // Leaving takes down three views at once and sets time going again, which the home screen needs
  // too.
  Tap("Confirm/Panel/Yes");
  EXPECT_TRUE(Shows("Home"));
  EXPECT_FALSE(Shows("Setting"));
  EXPECT_FALSE(Shows("Gameplay"));
  EXPECT_EQ(Clock::TimeScale(), 1);
  EXPECT_EQ(State(), ELevelState::None);
}

TEST_F(ShellTest, ASkipCostsAVideoAndGivesOneStar) {
  LevelManager::Instance().PlayLevel(1);
  Tap("Gameplay/SkipButton");
  EXPECT_TRUE(Shows("Skip"));
  Wait(0.5f);
  Tap("Skip/Panel/SkipIt");
  Wait(1);
  EXPECT_TRUE(Shows("Win"));
  // A skip is worth one star, where a win in this test gives three.
  EXPECT_EQ(Stars(), 1);
  Wait(1);
  EXPECT_TRUE(Find("Ads/Banner").IsShown());
  Tap("Win/Panel/Replay");
  EXPECT_EQ(Level(), 1);

  // Won before, it may be skipped for free; three stars just won stay.
  Win();
  EXPECT_EQ(Stars(), 3);
  Tap("Win/Panel/Replay");
  // The skip and the defeat come right after the win, before its screen. Neither may touch the
  // result: a skip that got through would turn the 3 stars into 1.
  LevelManager::Instance().WinLevel(1);
  LevelManager::Instance().SkipLevel();
  LevelManager::Instance().LoseLevel(true);
  EXPECT_EQ(State(), ELevelState::Win);
  Wait(2);
  EXPECT_EQ(Stars(), 3);
}

TEST_F(ShellTest, StarsOpenALevel) {
  // One star short of the price of 3. The first try to spend leaves the popup open; with one more
  // star the second succeeds and the total is 0.
  UserData::Player().EarnStar(2);
  Tap("Cell 0 to 2/Level3/Card");
  Wait(0.6f);
  EXPECT_TRUE(Find("UnlockLevel/Panel/TooFewStars").IsActive());
  Tap("UnlockLevel/Panel/Spend");
  EXPECT_TRUE(Shows("UnlockLevel"));
  UserData::Player().EarnStar(1);
  Tap("UnlockLevel/Panel/Spend");
  EXPECT_FALSE(Shows("UnlockLevel"));
  EXPECT_EQ(TextOf("Home/Stars/Amount"), "0");
  // Lets the card finish opening, so that the next tap plays the level instead of asking again.
  Wait(2);
  Tap("Cell 0 to 2/Level3/Card");
  EXPECT_EQ(Level(), 3);
}

TEST_F(ShellTest, AVideoOpensALevel) {
  Tap("Cell 0 to 2/Level2/Card");
  Wait(0.6f);
  Tap("UnlockLevel/Panel/Watch");
  Wait(2);
  EXPECT_TRUE(UserData::Player().IsLevelUnlocked(2));
  // The picture behind the number differs between open and locked levels, so level 2 should now
  // match level 1 and no longer level 3.
  auto badge = [](int level) {
    return Find(fmt::format("Cell 0 to 2/Level{}/Card/Number", level)).Get<Picture>()->Image();
  };
  EXPECT_EQ(badge(2), badge(1));
  EXPECT_NE(badge(2), badge(3));
  Tap("Cell 0 to 2/Level2/Card");
  EXPECT_EQ(Level(), 2);
}

TEST_F(ShellTest, HintsArePaidOnce) {
  LevelManager& levels = LevelManager::Instance();
  LevelConfigSO& table = *DataManager::Instance().GetConfig<LevelConfigSO>();
  table.Find(1)->HintIcons = {"egg", "salt"};
  UserData::Player().EarnStar(3);
  levels.PlayLevel(1);
  // Moves on to the second hint, so the popup opens at "salt" and "egg" is the one before it.
  levels.CurLevelInstance()->TryNextHint();
  Tap("Gameplay/HintButton");
  EXPECT_EQ(Clock::TimeScale(), 0);
  EXPECT_TRUE(Find("Hint/Panel/Ask").IsActive());
  Tap("Hint/Panel/Ask/Spend");
  // A hint costs 3 stars, all there were.
  EXPECT_EQ(Stars(), 0);
  EXPECT_TRUE(Find("Hint/Panel/Shown").IsActive());
  EXPECT_EQ(Find("Hint/Panel/Shown/Hint").Get<Picture>()->Image(), Image("salt"));
  Tap("Hint/Panel/PreviousHint");
  // Paying for one hint doesn't open the others; this one is paid for with a video.
  EXPECT_TRUE(Find("Hint/Panel/Ask").IsActive());
  Tap("Hint/Panel/Ask/Watch");
  Wait(0.5f);
  EXPECT_EQ(Find("Hint/Panel/Shown/Hint").Get<Picture>()->Image(), Image("egg"));
  Tap("Hint/Panel/Close");
  EXPECT_EQ(Clock::TimeScale(), 1);
  Tap("Gameplay/HintButton");
  // Opened again in the same level, the popup shows a paid hint at once.
  EXPECT_TRUE(Find("Hint/Panel/Shown").IsActive());
  Tap("Hint/Panel/Close");

  // Past its last hint, and without any, the popup still opens and sells nothing.
  table.Find(1)->HintIcons.clear();
  levels.PlayLevel(1);
  Tap("Gameplay/HintButton");
  Tap("Hint/Panel/Ask/Watch");
  Wait(0.5f);
  EXPECT_FALSE(Find("Hint/Panel/Shown").IsActive());
  Tap("Hint/Panel/Close");
  EXPECT_EQ(State(), ELevelState::Playing);
}
