/*
 * Taps faster than the screens change and checks that each tap counts once and for what was on
 * screen when it began. The popup tests use the second tap of Tap, which lands on the same place
 * though another view may lie there by then. Others tap, win or reuse a row while a video or an
 * animation still runs, and wait afterwards to see which of the two prevailed. The last test works
 * on a kit instead of the shell and follows the hearts.
 */
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/progress/LevelConfig.h"
#include "game/shell/progress/UserData.h"
#include "game/shell/screens/LevelItemUI.h"
#include "tests/kits/KitTest.h"
#include "tests/shell/ShellPlay.h"

// Children tap twice, and faster than screens change.
class QuickFingersTest : public ShellPlay {
 protected:
  static ELevelState State() { return LevelManager::Instance().CurLevelState.Value(); }
  // Hearts count in level 1 only once its config says so, which is set before the level starts.
  // Five wrong picks use up all five.
  void LoseAllHearts() {
    DataManager::Instance().GetConfig<LevelConfigSO>()->Find(1)->UseHeart = true;
    LevelManager::Instance().PlayLevel(1);
    for (int heart = 0; heart < 5; ++heart) HeartHandler::Instance().Wrong();
    Wait(0.5f);
  }
};

TEST_F(QuickFingersTest, TheSecondTapHitsNothingNew) {
  LevelManager::Instance().PlayLevel(1);
  Tap("Gameplay/SkipButton", 2);
  EXPECT_TRUE(Shows("Skip"));
  Wait(0.5f);
  Tap("Skip/Panel/Close", 2);
  EXPECT_FALSE(Shows("Skip"));

  LoseAllHearts();
  Tap("Continue/Panel/GiveUp", 2);
  Wait(0.5f);
  EXPECT_TRUE(Shows("Lose"));
  EXPECT_EQ(State(), ELevelState::Lose);
  // The second tap falls on the home screen, where it must not press a locked level's card and
  // open UnlockLevel.
  Tap("Lose/Panel/HomeButton", 2);
  EXPECT_TRUE(Shows("Home"));
  EXPECT_FALSE(Shows("UnlockLevel"));
  EXPECT_EQ(State(), ELevelState::None);
}

TEST_F(QuickFingersTest, WhatAVideoWasWatchedForComesFirst) {
  LoseAllHearts();
  Tap("Continue/Panel/Free");
  // The video's reward is still to come when giving up is tapped; the reward wins, and the hearts
  // are full again.
  Tap("Continue/Panel/GiveUp");
  Wait(0.5f);
  EXPECT_FALSE(Shows("Lose"));
  EXPECT_EQ(State(), ELevelState::Playing);
  EXPECT_EQ(HeartHandler::Instance().HeartAmount(), 5);

  Wait(1);  // for the next video
  Tap("Gameplay/SkipButton");
  Tap("Skip/Panel/SkipIt");
  // Closing is refused while the video for the skip runs, or the player would have watched it for
  // nothing.
  Tap("Skip/Panel/Close");
  EXPECT_TRUE(Shows("Skip"));
  Wait(0.5f);
  EXPECT_TRUE(Shows("Win"));
}

TEST_F(QuickFingersTest, AWinEndsTheQuestionWhetherToSkip) {
  // The order matters: the win of the first round is what makes the second one ask with Confirm
  // instead of Skip.
  for (bool wasWon : {false, true}) {
    LevelManager::Instance().PlayLevel(1);
    Tap("Gameplay/SkipButton");
    EXPECT_TRUE(Shows(wasWon ? "Confirm" : "Skip"));
    LevelManager::Instance().WinLevel(0);
    Wait(1);
    EXPECT_FALSE(Shows("Skip"));
    EXPECT_FALSE(Shows("Confirm"));
    Tap("Win/Panel/HomeButton");
    EXPECT_TRUE(Shows("Home"));
  }
}

// Scrolled away, a row shows other levels: those stay locked.
TEST_F(QuickFingersTest, ARowIsUsedAgainWhileItsLockOpens) {
  LevelItemRowView& row = *Find("Cell 0 to 2").Get<LevelItemRowView>();
  Ref<LevelItemUI> item = row.GetLevelItemUI(2);
  bool isOpen = false;
  item->UnlockAnimation(Callback<>([&] { isOpen = true; }));
  Wait(0.5f);
  // The row gets other levels while the item's animation is under way. The callback still has to
  // come, but the item now stands for level 5 and must look locked.
  row.SetData(DataManager::Instance().GetConfig<LevelConfigSO>()->Levels(), 3, nullptr);
  Wait(0.5f);
  EXPECT_TRUE(isOpen);
  EXPECT_EQ(item->LevelId(), 5);
  EXPECT_TRUE(item->IsLocked());
}

using QuickPickTest = KitTest;

// Only a turn that passes while the finger is down forgives the next wrong pick, and only for a
// short time. The hearts go 5, 4, 3 and, after work that ended no turn, 2.
TEST_F(QuickPickTest, AFingerThatGoesOnAsTheNextToolsTurnComesLosesNoHeart) {
  auto pickWrong = [] {
    Hold({});
    HeartHandler::Instance().Wrong();
    Release();
    return Hearts();
  };
  auto work = [](bool endsTurn) {
    Hold({0.3f, 0});
    if (endsTurn) HeartHandler::Instance().PassTurn();
    Release();
    Wait(0.3f);
  };
  work(true);
  EXPECT_EQ(pickWrong(), 5);
  Wait(1);
  EXPECT_EQ(pickWrong(), 4);
  Wait(0.3f);
  EXPECT_EQ(pickWrong(), 3);  // that one wasn't at work
  Wait(1);
  work(false);
  EXPECT_EQ(pickWrong(), 2);
}
