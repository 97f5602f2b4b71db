/*
 * Pins down what level content may rely on from the shell's parts: steps, camera, picture bounds,
 * timer and speech bubbles. The objects are made from small JSON scenes or by hand, without a
 * running app, and time passes frame by frame through Wait. World, time scale and screen size are
 * shared by the whole program, so they are put back after a test.
 */
#include <gtest/gtest.h>

#include "engine/draw/Camera.h"
#include "engine/scene/World.h"
#include "game/framework/AudioManager.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/GameLevel.h"
#include "game/shell/level/Timer.h"
#include "game/shell/level/TutorialHandle.h"
#include "tests/Made.h"

namespace {

class LevelContractTest : public testing::Test {
 protected:
  void TearDown() override {
    World::Clear();
    Clock::SetTimeScale(1);
    Screen::SetSize({1080, 1920});
  }

  static void Wait(float seconds) {
    // Counts frames of fixed length, so it takes as many frames at time scale 0 as at 1.
    for (float passed = 0; passed < seconds; passed += Clock::kFrame) World::Frame();
  }
  static Step& StepOf(SceneObject& level, const char* name) { return *level.FindObject(name)->Get<Step>(); }
};

}  // namespace

// With the sound off, a step ends within the call to EndStep, so no frames are needed here. The
// second end of Step1 is ignored, or it would have moved the level on to Step3.
TEST_F(LevelContractTest, StepsFollowEachOtherAndEndOnce) {
  SceneObject& object = Made(R"({ "Level": {
    "GameLevel": { "stepList": "Step*" },
    "children": { "Step#": { "repeat": 3, "Step": { "isSoundPlaying": false } } } } })");
  GameLevel& level = *object.Get<GameLevel>();
  level.Play();
  Step& first = StepOf(object, "Step1");
  Step& second = StepOf(object, "Step2");
  EXPECT_EQ(first.StepState(), StepState::Playing);
  first.EndStep();
  // Two ways may lead to one end.
  first.EndStep();
  EXPECT_EQ(first.StepState(), StepState::Done);
  EXPECT_EQ(second.StepState(), StepState::Playing);
  EXPECT_EQ(StepOf(object, "Step3").StepState(), StepState::None);
  // Whoever tells an end moves the level on.
  first.StartStep();
  first.EndStep();
  EXPECT_EQ(StepOf(object, "Step3").StepState(), StepState::Playing);
}

TEST_F(LevelContractTest, ASoundHoldsTheEndBackWhateverTheTimeScale) {
  SceneObject& object = Made(R"({ "Level": {
    "GameLevel": { "stepList": "Step*" }, "children": { "Step#": { "repeat": 2, "Step": {} } } } })");
  object.Get<GameLevel>()->Play();
  Step& first = StepOf(object, "Step1");
  float length = AudioManager::Instance().GetSoundAudioClip(ESound::MoonCake_StepDone).Length();
  // A shorter clip would leave no room for the check just before its end.
  ASSERT_GT(length, 0.1f);
  first.EndStep();
  // The end waits for the clip in real time: 0.05 seconds before its length the step still plays,
  // 0.05 after it the next one has begun.
  Clock::SetTimeScale(0);
  Wait(length - 0.05f);
  EXPECT_EQ(first.StepState(), StepState::Playing);
  Wait(0.1f);
  EXPECT_EQ(StepOf(object, "Step2").StepState(), StepState::Playing);

  // A level that goes takes its pending end along.
  StepOf(object, "Step2").EndStep();
  World::Destroy(object);
  // Long enough for the pending end to come due; it must not reach the destroyed step.
  Wait(length * 2);
}

TEST_F(LevelContractTest, TheCamerasFrameIsWholeOnEveryScreen) {
  CameraController& controller = World::NewObject("Camera").Add<CameraController>();
  Camera& camera = controller.Camera();
  for (bool adapts : {true, false}) {
    Screen::SetSize({1536, 2048});
    controller.SetSize(8, adapts);
    // The size goes from 8 to 4, whether it adapts or not. It is half the visible height, so 8
    // units are seen from top to bottom.
    controller.SetSizeWithTween(controller.CurOrthoSize() - 4, 0.2f);
    Wait(0.3f);
    // The 4.5 by 8 frame has to fit. At 540 by 1200 the width stays 4.5 and the height grows to
    // 4.5 * 1200 / 540 = 10. At 720 by 960 the height stays 8 and the width grows to 6. The last
    // two windows exceed what Screen::Within allows, so the picture stops at 6 by 8 and at 4.5 by
    // 10.5.
    for (auto [window, seen] :
         {std::pair{Vec2(540, 960), Vec2(4.5f, 8)}, std::pair{Vec2(540, 1200), Vec2(4.5f, 10)},
          std::pair{Vec2(720, 960), Vec2(6, 8)}, std::pair{Vec2(1920, 960), Vec2(6, 8)},
          std::pair{Vec2(360, 2000), Vec2(4.5f, 10.5f)}}) {
      Screen::SetSize(Screen::Within(window).Size());
      EXPECT_NEAR(camera.Size(), 4, 1e-4f);
      EXPECT_LT(Distance(camera.Visible().Size(), seen), 1e-3f) << window.x << " by " << window.y;
      // View coordinates belong to the frame and not to the window: 1, 1 is its corner at half of
      // 4.5 by 8 on all these screens.
      EXPECT_LT(Distance(camera.ViewToWorld({1, 1}), {2.25f, 4}), 1e-3f);
      // Carried on in a straight line, 1.1 would lie at x = 2.7, still inside a picture 6 wide.
      // What is past the frame's edge must count as out of sight all the same.
      EXPECT_FALSE(camera.Visible().Contains(camera.ViewToWorld({1.1f, 0.5f})));
    }
  }
}

TEST_F(LevelContractTest, APointLiesOnAPictureAtItsDepth) {
  Picture& picture = World::NewObject("Picture").Add<Picture>();
  picture.SetSize({2, 2});
  // The picture reaches from -1 to 1, and its edge belongs to it. A negative margin shuts the
  // corner out, a positive one lets 1.2 in, and a point at another depth is outside.
  EXPECT_TRUE(CameraController::IsWithinBounds(picture, Vec3(1, 1)));
  EXPECT_FALSE(CameraController::IsWithinBounds(picture, Vec3(1, 1), -0.5f));
  EXPECT_TRUE(CameraController::IsWithinBounds(picture, Vec3(1.2f, 0), 0.5f));
  EXPECT_FALSE(CameraController::IsWithinBounds(picture, Vec3(0, 0, 1)));
}

TEST_F(LevelContractTest, ATimerStandsStillWhileItIsStopped) {
  Timer timer;
  timer.SetCooldownTime(1);
  Wait(0.5f);
  timer.StopTimer();
  // Three times the cooldown passes, but a stopped timer keeps the half second it had left.
  Wait(3);
  EXPECT_FALSE(timer.CheckTimer());
  timer.ContinueTimer();
  EXPECT_NEAR(timer.GetTimeRemain(), 0.5f, 0.05f);
  Clock::SetTimeScale(0);
  Wait(3);
  EXPECT_FALSE(timer.CheckTimer());
  Clock::SetTimeScale(1);
  // The remaining 0.5 seconds run out here. A stop after that doesn't take the result back.
  Wait(0.6f);
  timer.StopTimer();  // too late
  EXPECT_TRUE(timer.CheckTimer());
}

TEST_F(LevelContractTest, OneBubbleSpeaksAtATime) {
  SceneObject& object = Made(R"({ "Speech": {
    "TutorialHandle": { "_boxChatInforList": [
      { "Type": "TopLeft", "BoxChat": "Left" }, { "Type": "TopRight", "BoxChat": "Right" }] },
    "children": {
      "Left": { "BoxChat": { "_tutorialTMP": "Text", "_boxChat": "." }, "children": { "Text": { "text": "" } } },
      "Right": { "BoxChat": { "_tutorialTMP": "Text", "_boxChat": "." }, "children": { "Text": { "text": "" } } }
    } } })");
  TutorialHandle& speech = *object.Get<TutorialHandle>();
  SceneObject& left = *object.FindObject("Left");
  SceneObject& right = *object.FindObject("Right");
  EXPECT_EQ(left.Scale().x, 0);  // from the first frame on

  bool isSaid = false;
  speech.OnShowTutorial(TutorialType::TopLeft, "Let’s go", {1, 2}, true, 0,
                        {&speech, [&] { isSaid = true; }});
  // The callback comes when the bubble has spoken, between 0.7 and 1 second after the call, and
  // not when it is asked for.
  Wait(0.7f);
  EXPECT_FALSE(isSaid);
  Wait(0.3f);
  EXPECT_TRUE(isSaid);
  EXPECT_NEAR(left.Scale().x, 1, 1e-3f);
  EXPECT_EQ(left.Position(), Vec3(1, 2));
  Wait(1.5f);  // closes by itself
  EXPECT_NEAR(left.Scale().x, 0, 1e-3f);

  speech.OnShowTutorial(TutorialType::TopLeft, "One", {});
  Wait(1);
  // The left bubble wasn't told to hide; the right one speaking is enough to close it.
  speech.OnShowTutorial(TutorialType::TopRight, "Two", {});
  Wait(1);
  EXPECT_NEAR(left.Scale().x, 0, 1e-3f);
  EXPECT_NEAR(right.Scale().x, 1, 1e-3f);
  EXPECT_EQ(right.FindObject("Text")->Get<Label>()->Text(), "Two");
  // Hidden before it has spoken, it stays silent.
  speech.OnShowTutorial(TutorialType::TopLeft, "Three", {}, false, 0.5f);
  // The hiding falls into the half second of delay, so it has to cancel the opening that is still
  // to come.
  speech.OnHideTutorial();
  Wait(2);
  EXPECT_NEAR(left.Scale().x, 0, 1e-3f);
}
