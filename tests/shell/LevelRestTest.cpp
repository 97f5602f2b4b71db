/*
 * Checks the states that lie over a running level: the rest while a popup is open, the ending
 * after the last step, and the result screen. A rest shows as the Pause state together with time
 * scale 0, and it also silences sounds. Stars, hearts and reports must come out the same however
 * these states overlap, so the tests press buttons and call the level manager in awkward orders.
 */
#include "engine/canvas/Widgets.h"
#include "engine/motion/Transition.h"
#include "engine/motion/Tween.h"
#include "engine/touch/Body.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/PlaySound.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/progress/LevelConfig.h"
#include "game/shell/progress/UserData.h"
#include "tests/services/ReportedEvents.h"
#include "tests/shell/ShellPlay.h"

// What stands over a level, and how that ends.
class LevelRestTest : public ShellPlay {
 protected:
  static LevelManager& Levels() { return LevelManager::Instance(); }
  static ELevelState State() { return Levels().CurLevelState.Value(); }
  static int Stars() { return Tovari::SaveData::UserData::Player().GetLevel(1)->Star; }
  static bool IsHeard(ESound sound) { return AudioManager::Instance().IsSoundPlaying(sound); }
  void PlayWithHearts() {
    // Has to be set before the card is tapped, since the level starts with that tap.
    DataManager::Instance().GetConfig<LevelConfigSO>()->Find(1)->UseHeart = true;
    Tap("Cell 0 to 2/Level1/Card");
  }
  void ExpectRest(bool rests) {
    EXPECT_EQ(State(), rests ? ELevelState::Pause : ELevelState::Playing);
    EXPECT_EQ(Clock::TimeScale(), rests ? 0 : 1);
  }
};

TEST_F(LevelRestTest, ItLastsUntilThePlayerHasClosedEverything) {
  PlayWithHearts();
  PlaySound& coal = World::NewObject("SFX_Coal").Add<PlaySound>();
  coal.Play(true);
  Tap("Gameplay/SkipButton");
  ExpectRest(true);
  coal.Play(true);
  // A mistake made during the rest costs no heart.
  HeartHandler::Instance().Wrong();
  EXPECT_EQ(HeartHandler::Instance().HeartAmount(), 5);
  AudioManager::Instance().PlaySound(ESound::SFX_Boiling, 1, 0, true);  // a step that began meanwhile
  EXPECT_FALSE(IsHeard(ESound::SFX_Coal) || IsHeard(ESound::SFX_Boiling));
  Wait(0.5f);
  Tap("Skip/Panel/Close");
  ExpectRest(false);
  EXPECT_TRUE(IsHeard(ESound::SFX_Coal) && IsHeard(ESound::SFX_Boiling));
  auto channels = AudioManager::Instance().Object().FindAll<Framework::SoundChannel>();
  // Coal was asked for before the rest and again during it, yet it may come back on one channel.
  EXPECT_EQ(std::ranges::count_if(
                channels, [](const auto& one) { return one->IsPlay && one->SoundKey == ESound::SFX_Coal; }),
            1);

  Tap("Gameplay/HomeButton");
  for (auto [question, no] :
       {std::pair("SkipButton", "Skip/Panel/Close"), {"HomeButton", "Confirm/Panel/No"}}) {
    Wait(0.6f);
    Tap(std::string("Setting/Panel/Pause/") + question);
    Wait(0.6f);
    Tap(no);
    // The question is closed, but the settings below it are still open and keep the level at rest.
    ExpectRest(true);
  }
  Wait(0.5f);
  Tap("Setting/Panel/Close");
  ExpectRest(false);

  LevelRest::Hold outer;
  outer.Take();
  {
    LevelRest::Hold inner;
    inner.Take();
  }
  // The inner hold gave back its share when its scope ended. The rest goes on until the outer one
  // has done so too.
  ExpectRest(true);
  outer.GiveBack();
  ExpectRest(false);
}

TEST_F(LevelRestTest, NothingIsLostInTheEndingAndASkipShowsWhatWasEarned) {
  PlayWithHearts();
  ReportedEvents events;
  Tap("Gameplay/HideButton");
  Levels().BeginEnding();
  // The stars are recorded as soon as the ending begins, so quitting during it loses nothing.
  EXPECT_EQ(Stars(), 3);
  Wait(0.5f);
  for (const char* button : {"HintButton", "SkipButton", "HomeButton"})
    Tap(std::string("Gameplay/") + button);
  for (const char* popup : {"Skip", "Confirm", "Setting", "Popups/Hint"}) EXPECT_FALSE(Shows(popup)) << popup;
  // Five mistakes would use up all hearts, but in the ending they no longer count.
  for (int i = 0; i < 5; ++i) HeartHandler::Instance().Wrong();
  EXPECT_EQ(State(), ELevelState::Playing);
  // Drops the earlier reports, so that the completion counted below must come from here on.
  events.Take();

  // The taps have brought it; left alone, it goes again.
  SceneObject& skip = Find("Gameplay/SkipCutsceneButton");
  EXPECT_TRUE(skip.IsActive());
  // The interface was hidden above; the taps must have brought it back, or the button would be
  // active but unseen.
  EXPECT_EQ(Find("Gameplay").Get<CanvasGroup>()->Alpha(), 1);
  Wait(4);
  EXPECT_FALSE(skip.IsActive());
  Tap("Gameplay");
  Wait(0.4f);
  Tap("Gameplay/SkipCutsceneButton");
  EXPECT_TRUE(Shows("Win"));
  EXPECT_EQ(Stars(), 3);
  // The level is already won, so neither call may add stars or report a second completion. The
  // long wait gives anything delayed time to show itself.
  Levels().WinLevel(0);
  Levels().SkipLevel();
  Wait(6);
  EXPECT_EQ(Stars(), 3);
  std::string told = events.Take();
  EXPECT_NE(told.find("level_complete"), std::string::npos);
  // The first and the last place found are the same just when the text occurs once.
  EXPECT_EQ(told.find("level_complete"), told.rfind("level_complete"));
}

TEST_F(LevelRestTest, AWinAfterASkipChangesNothing) {
  Levels().PlayLevel(1);
  AudioManager::Instance().PlaySound(ESound::SFX_Coal, 1, 0, true);
  Levels().SkipLevel();
  AudioManager::Instance().PlaySound(ESound::SFX_Boiling, 1, 0, true);
  EXPECT_FALSE(IsHeard(ESound::SFX_Coal) || IsHeard(ESound::SFX_Boiling));
  Wait(1.5f);
  Levels().WinLevel(0);
  Wait(1);
  // The skip's single star stays; a win that counted would have made it three.
  EXPECT_EQ(Stars(), 1);
  Tap("Win/Panel/HomeButton");
  EXPECT_FALSE(Shows("Win"));
  EXPECT_EQ(Clock::TimeScale(), 1);
}

TEST_F(LevelRestTest, ASkippedEndingStandsStill) {
  Levels().PlayLevel(1);
  Levels().BeginEnding();
  GameLevel& level = *Levels().CurLevelInstance();
  // This call and the move below run on real time, so time scale 0 alone wouldn't stop them. The
  // skip has to halt the level itself.
  level.AfterReal(0.5f, [] { AudioManager::Instance().PlaySound(ESound::SFX_Boiling); });
  Tween move = MoveX(level, 5, 1).RealTime();
  SceneObject& crumb = World::NewObject("Crumb", &level.Object());
  crumb.Add<Body>().SetFalling(true);
  Transition::Run({});
  // Lets the move and the fall get under way, while the sound at 0.5 seconds is still to come.
  Wait(0.1f);
  Levels().SkipLevel();
  Vec3 place = level.Position(), air = crumb.Position();
  EXPECT_FALSE(Transition::IsRunning());
  Wait(1);
  EXPECT_FALSE(IsHeard(ESound::SFX_Boiling));
  EXPECT_EQ(level.Position(), place);
  EXPECT_EQ(crumb.Position(), air);
  // The move is held and not ended, which is why it is still active without changing the place.
  EXPECT_TRUE(move.IsActive());
  Tap("Win/Panel/Replay");
  EXPECT_TRUE(Levels().CurLevelInstance()->IsRunning());
}

TEST_F(LevelRestTest, ACurtainPassesBelowWhatThePlayerHasOpened) {
  Levels().PlayLevel(1);
  Tap("Gameplay/HomeButton");
  Wait(0.6f);
  Transition::Run({});
  Wait(0.5f);
  // The curtain is halfway and still running, so this tap gets through just if the popup lies
  // above it.
  Tap("Setting/Panel/Close");
  EXPECT_TRUE(Transition::IsRunning());
  EXPECT_FALSE(Shows("Setting"));
}

// Its last step was just done when the last heart broke.
TEST_F(LevelRestTest, AWinTakesTheOfferOfNewHeartsAway) {
  PlayWithHearts();
  for (int i = 0; i < 5; ++i) HeartHandler::Instance().Wrong();
  EXPECT_TRUE(Shows("Continue"));
  Wait(0.5f);
  // The heart goes on breaking behind the offer, although the level rests.
  EXPECT_FALSE(Find("Break1/Whole").IsActive());
  Levels().WinLevel(0.5f);
  // The offer goes at once and doesn't wait for the half second until the win.
  EXPECT_FALSE(Shows("Continue"));
  Wait(1);
  EXPECT_TRUE(Shows("Win"));
}
