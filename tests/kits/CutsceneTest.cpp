/*
 * Plays a demo level and checks what becomes of a cutscene's sounds, callbacks, transition and
 * skip button when it ends early. A cutscene runs on the object of a step: Begin takes the
 * callback for leaving, while Play and Cut take what follows a clip or a transition. Leaving must
 * cancel what is still pending, so a test waits well past it to make sure it stays silent.
 */
#include "engine/sound/Sound.h"
#include "game/framework/DataManager.h"
#include "game/framework/UIManager.h"
#include "game/kits/cutscene/CutsceneRun.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/progress/LevelConfig.h"
#include "game/shell/screens/ConfirmSkipCutscenePopupUI.h"
#include "tests/Heard.h"
#include "tests/HeardLog.h"
#include "tests/Made.h"
#include "tests/shell/ShellPlay.h"

namespace {

class CutsceneTest : public ShellPlay {
 protected:
  static void PlayDemo() {
    LevelManager::Instance().PlayLevel(
        DataManager::Instance().GetConfig<LevelConfigSO>()->IdOf("../kits/demos/CookingKit"));
  }
};

TEST_F(CutsceneTest, ASkippedOneTakesItsSoundsAlong) {
  PlayDemo();
  SceneObject& boil = Find("Steps/Boil");
  boil.Get<Step>()->StartStep();
  // The step's sound is delayed: there is no player at first, and one is playing 0.4 s later.
  EXPECT_FALSE(boil.Get<SoundPlayer>());
  Wait(0.4f);
  EXPECT_TRUE(boil.Get<SoundPlayer>()->IsPlaying());
  Tap("Gameplay/SkipCutsceneButton");
  EXPECT_FALSE(boil.Get<SoundPlayer>());
  Wait(2);
  EXPECT_TRUE(Shows("Win"));
}

TEST_F(CutsceneTest, NamesIgnoreCaseAndAWrongOneLosesOnlyItsOwnSound) {
  PlayDemo();
  SceneObject& step = Made(R"json({ "Scene": { "clips": { "intro": { "length": 5 } }, "Cutscene": {
    "_cutscene": ".", "_animationName": "intro", "_soundCutsceneList": [
      { "SoundName": "SFX_Nonsense" }, { "SoundName": "sfx_boiling" }, { "SoundName": "SFX_Frying" } ] } } })json");
  HeardLog log;
  step.Get<Step>()->StartStep();
  EXPECT_EQ(log.Take(), "\"SFX_Nonsense\" is no ESound\n");
  Wait(0.1f);
  // Stopping a sound leaves its player in place, so two are found below: the boiling one, still
  // playing, and this one, silent.
  TimedSounds::Of(step).Stop(ESound::SFX_Frying);
  std::vector<Ref<SoundPlayer>> players = step.FindAll<SoundPlayer>();
  // An assertion, because the lines below index into the list.
  ASSERT_EQ(players.size(), 2);
  EXPECT_TRUE(players[0]->IsPlaying());
  EXPECT_FALSE(players[1]->IsPlaying());
}

TEST_F(CutsceneTest, ItIsLeftOnceAndASkipDropsTheCutThatIsUnderWay) {
  PlayDemo();
  SceneObject& step = Made(R"json({ "Scene": { "clips": { "intro": { "length": 0.3 } } } })json");
  CutsceneRun& scene = CutsceneRun::Of(step);
  // Reached twice, by the skip and by the call after it. The callbacks of the clip and of the cut
  // must not come at all in the 4 s that follow.
  Callback<> leave(&scene, [&] { scene.Leave({}, {&scene, [] { Hear("left"); }}); });
  scene.Begin(leave);
  scene.Play(*step.Get<ClipPlayer>(), "intro", {&scene, [] { Hear("end"); }});
  scene.Cut({}, {&scene, [] { Hear("cut"); }});
  UIManager::Instance().Get<ConfirmSkipCutscenePopupUI>()->OnSkip();
  leave();
  Wait(4);
  EXPECT_EQ(Heard(), "left");
}

TEST_F(CutsceneTest, ALevelThatIsLeftInOneTakesItsTransitionAndSkipButtonAlong) {
  PlayDemo();
  CutsceneRun& scene = CutsceneRun::Of(Find("Steps/Boil"));
  scene.Begin({&scene, [] {}});
  scene.Cut({}, {});
  SceneObject& skip = Find("Gameplay/SkipCutsceneButton");
  PlayDemo();
  EXPECT_FALSE(Transition::IsRunning());
  EXPECT_FALSE(skip.IsActive());
}

}  // namespace
