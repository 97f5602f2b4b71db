/*
 * Tests the kit for levels made of phases and mini steps: its three kinds of drag, the judging of
 * picked tools, scratch steps, and helpers for hints, camera, area sounds and animations. The drag
 * tests share MakeDrag, whose tool reports each event to the Ear, so that order and number of the
 * events can be compared. The step tests build whole phases and count hearts, since a tool picked
 * out of turn costs one. Much of this concerns calls that arrive while something else is under
 * way, such as a lock on the way home or an end told twice.
 */
#include "engine/draw/Camera.h"
#include "engine/draw/Canvas.h"
#include "engine/touch/Pointer.h"
#include "game/framework/AudioManager.h"
#include "game/kits/phase/AnimationPlayers.h"
#include "game/kits/phase/DragAndDropByEventTrigger.h"
#include "game/kits/phase/DragObjectHelper.h"
#include "game/kits/phase/PlayingSoundInArea.h"
#include "game/kits/phase/StepController.h"
#include "game/kits/phase/TutorialEventHandler.h"
#include "game/kits/phase/ZoomCamera.h"
#include "game/shell/level/LevelManager.h"
#include "tests/kits/KitTest.h"

namespace {

class PhaseKitTest : public KitTest {
 protected:
  // A square of 2 units at the origin, which tells everything that happens to it.
  template <class T>
  T& MakeDrag(const std::string& fields = "") {
    // The text in `fields` stands before other entries, so it has to end with a comma unless it is
    // empty. The pot at x 4 is the only target, and the zone named UI covers y 5 to 7 and takes
    // hits.
    SceneObject& level = Make("", fmt::format(R"json(
      "Pot": {{ "at": [4, 0], "zone": [1, 1], "collider": "box" }},
      "UI": {{ "at": [0, 6], "zone": [4, 2], "hits": true }},
      "Tool": {{ "picture": "spoon", "size": [2, 2], "collider": "box", "{}": {{
        "detectCollider2D": ".", "contactFilter": {{ "layers": ["Pot"] }}, {}
        "onBeginDrag": ["Ear.Hear(\"begin\")"], "onDrag": ["Ear.Hear(\"drag\")"],
        "onEndDrag": ["Ear.Hear(\"end\")"], "onDone": ["Ear.Hear(\"done\")"] }} }})json",
                                              NameOfType(typeid(T)), fields));
    T& drag = *level.Find<T>();
    // Sets the home that ResetPosition returns to, so it has to come before the tool is moved.
    drag.SetInitPosition();
    drag.SetActiveDrag(true);
    Frames(1);
    return drag;
  }
};

TEST_F(PhaseKitTest, AUiDragLooksForTheFingerBeforeItTellsItsBegin) {
  auto& drag = MakeDrag<DragAndDropByInterface>();
  Hold({0.5f, 0});
  // In the first frame the move is told before the begin, so a handler for dragging may run before
  // the one that prepares it.
  EXPECT_EQ(Heard(), "drag begin");
  EXPECT_EQ(drag.Position(), Vec3(0.5f, 0));
  EXPECT_NEAR(drag.Object().Scale().x, 1.1f, 1e-5f);
  Hold({4, 0});
  // "done" is told in each frame over the pot, not just on entering it.
  Hold({4, 0});
  EXPECT_EQ(Heard(), "drag done drag done");
  Release();
  EXPECT_EQ(Heard(), "end");
  EXPECT_NEAR(drag.Object().Scale().x, 1, 1e-5f);

  // Home once in each pick.
  int arrivals = 0;
  Callback<> count(&drag, [&] { ++arrivals; });
  drag.ResetPosition(count);
  // Comes while the first return is under way. It neither shortens it nor adds an arrival: the
  // tool stays locked until it is home, and only one callback runs.
  drag.ResetPosition(0.0f, count);
  EXPECT_FALSE(drag.CanDrag());
  Wait(0.2f);
  EXPECT_EQ(drag.Position(), Vec3());
  EXPECT_TRUE(drag.CanDrag());
  EXPECT_EQ(arrivals, 1);
  Drag({}, {3, 0});
  // After a new pick the count starts afresh. With no duration the tool is home within the call,
  // and the first argument leaves it locked.
  drag.ResetPosition(false, 0, count);
  EXPECT_EQ(drag.Position(), Vec3());
  EXPECT_FALSE(drag.CanDrag());
  EXPECT_EQ(arrivals, 2);
}

TEST_F(PhaseKitTest, WhatAStepSaysOnTheWayHomeHoldsOnArrival) {
  auto& drag = MakeDrag<DragAndDropByInterface>();
  for (bool canDrag : {false, true}) {
    // The first round leaves the tool locked, so the second has to unlock it before it can be
    // dragged.
    drag.SetActiveDrag(true);
    Drag({}, {3, 0});
    // Asks for the opposite of what SetActiveDrag then says. The later call must win on arrival,
    // so with canDrag false the tool is sent home as free and still ends up locked.
    drag.ResetPosition(!canDrag);
    drag.SetActiveDrag(canDrag);
    drag.SetInitPosition();  // it still belongs where it is going
    Wait(0.2f);
    EXPECT_EQ(drag.Position(), Vec3());
    EXPECT_EQ(drag.CanDrag(), canDrag);
  }
}

TEST_F(PhaseKitTest, ARefusedToolThatGoesHomeAtEveryDropCanBeTakenAgain) {
  SceneObject& level = Make("", R"json(
    "Knife": { "picture": "kitchen-knife", "size": [2, 2], "collider": "box",
               "DragAndDropByCollider": { "resetTime": 0.2, "onEndDrag": ["ResetPosition()"] } },
    "Cut": { "MiniStepBase": { "draggableObjects": "Knife" } })json");
  // The step is prepared but not started, so the knife is out of turn and each pick costs a heart.
  level.Find<MiniStepBase>()->InitStep();
  auto& knife = *level.Find<DragAndDropByCollider>();
  Frames(1);
  for (int hearts : {4, 3}) {
    // At the drop both the refusal and the knife's own onEndDrag send it home. The two must not
    // lock each other out, or the second round could not pick it up.
    Drag({}, {3, 0});
    EXPECT_EQ(Hearts(), hearts);
    Wait(0.3f);
    EXPECT_EQ(knife.Position(), Vec3());
    EXPECT_TRUE(knife.IsActiveDrag());
  }
}

TEST_F(PhaseKitTest, AForcedStopIsSilentForAUiDrag) {
  auto& drag = MakeDrag<DragAndDropByEventTrigger>();
  Hold({});
  Heard();
  // Stops the following without a word and leaves the tool enlarged. Only OnReleaseDrag tells the
  // end and restores the scale.
  drag.ForceStopDrag();
  Hold({2, 0});
  EXPECT_EQ(Heard(), "");
  EXPECT_NEAR(drag.Object().Scale().x, 1.1f, 1e-5f);
  drag.OnReleaseDrag();
  EXPECT_EQ(Heard(), "end");
  EXPECT_NEAR(drag.Object().Scale().x, 1, 1e-5f);
  Release();

  drag.RemoveAllEvent();
  Drag({}, {1, 0});
  // This word was told by the Release before RemoveAllEvent. The drag after it found no events and
  // said nothing.
  EXPECT_EQ(Heard(), "end");  // the finger's own release
  drag.InitEvent();
  Hold({});
  EXPECT_EQ(Heard(), "drag begin");

  // Locked in the hand, it still follows; but not a finger that has gone.
  drag.SetActiveDrag(false);
  Hold({1, 0});
  EXPECT_EQ(Heard(), "drag");
  // The lock was set in mid-drag, so this release tells no "end", and the tool must not go on
  // following a finger that is up.
  Release();
  Frames(2);
  EXPECT_EQ(Heard(), "");

  drag.SetActiveDrag(true);
  Hold(drag.Position());
  // Removed while the tool is in the hand, so even the release that is still to come stays silent.
  drag.RemoveAllEvent();
  Heard();
  Release();
  EXPECT_EQ(Heard(), "");
}

TEST_F(PhaseKitTest, AColliderDragThatIsStoppedTellsItsEndUntilTheFingerLetsGo) {
  auto& drag = MakeDrag<DragAndDropByCollider>();
  Hold({0.5f, 0});
  Heard();
  Hold({4, 0});
  EXPECT_EQ(Heard(), "drag done");
  // Unlike the interface drags, this one answers each further frame under the finger with "end",
  // and once more at the release. The tool stays at x 4, where it was stopped.
  drag.ForceStopDrag();
  Hold({2, 0});
  Hold({2, 0});
  EXPECT_EQ(Heard(), "end end");
  EXPECT_EQ(drag.Position(), Vec3(4, 0));
  Release();
  EXPECT_EQ(Heard(), "end");
  EXPECT_NEAR(drag.Object().Scale().x, 1, 1e-5f);

  // It goes back within the call, so that whoever locks it afterwards has the last word.
  drag.ResetPosition();
  EXPECT_EQ(drag.Position(), Vec3());

  Hold({});
  Hold({0, 3});
  Heard();
  // The finger enters the zone that takes hits, which stops the drag at the last free place, y 3.
  // Leaving the zone at y 4 does not resume it.
  Hold({0, 6});
  Hold({0, 4});
  EXPECT_EQ(Heard(), "end end");
  EXPECT_EQ(drag.Position(), Vec3(0, 3));
  Release();

  // Hidden in the hand, it hears of no release.
  Hold(drag.Position());
  // The release will not reach the hidden tool, so the enlarged scale has to be undone without it.
  drag.Object().SetActive(false);
  Release();
  drag.Object().SetActive(true);
  EXPECT_NEAR(drag.Object().Scale().x, 1, 1e-5f);
}

TEST_F(PhaseKitTest, OnlyToolsOfThePlayingMiniStepAreRight) {
  SceneObject& level = Make(R"json("QoxCommon::StepController": { "stepList": ["Phase"] })json", R"json(
    "Knife": { "at": [-3, 0], "picture": "kitchen-knife", "size": [2, 2], "collider": "box",
               "DragAndDropByCollider": {} },
    "Spoon": { "at": [3, 0], "picture": "spoon", "size": [2, 2], "DragAndDropByInterface": {} },
    "Phase": {
      "StepBasePhase2": { "stepList": ["Cut", "Stir"], "isSoundPlaying": false,
        "OnStartStep": ["Ear.Hear(\"phase\")"], "OnEndStep": ["Ear.Hear(\"phase-over\")"] },
      "children": {
        "Cut": { "MiniStepBase": { "draggableObjects": "Knife", "isSoundPlaying": false,
          "OnStartStep": ["Ear.Hear(\"cut\")"], "OnStepEnding": ["Ear.Hear(\"cut-ending\")"] } },
        "Stir": { "MiniStepBase": { "draggableObjects": "Spoon",
          "OnStartStep": ["Ear.Hear(\"stir\")"], "OnStepEnding": ["Ear.Hear(\"stir-ending\")"] } } } })json");
  auto& controller = *level.Get<QoxCommon::StepController>();
  controller.Play();
  // The phase starts its first mini step before it tells its own start.
  Frames(1);
  EXPECT_EQ(Heard(), "cut phase");

  Hold({-3, 0});
  EXPECT_EQ(Hearts(), 5);
  Release();
  Ref<SceneObject> spoon = level.FindObject("Spoon");
  // Half a unit beside the middle, so that a wrong pick could shift the spoon. It must come back
  // to exactly 3 and to its plain scale.
  Hold({3.5f, 0});
  EXPECT_EQ(Hearts(), 4);
  Hold({0, 5});
  Release();
  Wait(0.2f);
  EXPECT_EQ(spoon->Position(), Vec3(3, 0));
  EXPECT_EQ(spoon->Scale(), Vec3(1, 1, 1));

  Ref<Step> cut = level.FindObject("Cut")->Get<Step>();
  Ref<Step> stir = level.FindObject("Stir")->Get<Step>();
  cut->EndStep();
  // The second call must have no effect, otherwise Stir would be skipped or the ending told twice.
  cut->EndStep();
  EXPECT_EQ(Heard(), "cut-ending stir");
  // The roles have changed: the spoon is now right, and the knife costs a heart.
  Hold({3, 0});
  Release();
  EXPECT_EQ(Hearts(), 4);
  Hold({-3, 0});
  Release();
  EXPECT_EQ(Hearts(), 3);

  // Until the sound of a step well done is over, its tools are still right.
  stir->EndStep();
  EXPECT_EQ(Heard(), "stir-ending");
  // Stir keeps its sound, while Cut has it switched off, so Stir goes on playing until the sound
  // is over and only then ends the phase.
  EXPECT_EQ(stir->StepState(), StepState::Playing);
  Wait(1);
  EXPECT_EQ(Heard(), "phase-over");
}

TEST_F(PhaseKitTest, AQuickPickBetweenTwoMiniStepsGoesHomeAndCostsNoHeart) {
  SceneObject& level = Make(R"json("QoxCommon::StepController": { "stepList": ["Phase"] })json", R"json(
    "Tool#": { "repeat": 3, "spread": [3, 0], "picture": "spoon", "size": [2, 2], "DragAndDropByInterface": {} },
    "Phase": { "StepBasePhase2": { "stepList": "*" }, "children": {
      "Step#": { "repeat": 3, "MiniStepBase": { "draggableObjects": "Tool#" } } } })json");
  level.Get<QoxCommon::StepController>()->Play();
  Frames(1);
  // The tools lie at x -3, 0 and 3, and each belongs to the step of its own number.
  Ref<Step> second = level.FindObject("Step2")->Get<Step>();
  // The first tool is used up, and what it does still plays.
  level.FindObject("Tool1")->Get<DraggableObject>()->SetActiveDrag(false);
  // Takes Tool2 while Step1 still plays. Step1's only tool is locked, so a pick for the next step
  // is merely early: it goes home without costing a heart.
  Drag({}, {0, 5});
  EXPECT_EQ(Hearts(), 5);
  Wait(0.3f);
  level.FindObject("Step1")->Get<Step>()->EndStep();
  Drag({3, 0}, {3, 0});
  EXPECT_EQ(Hearts(), 4);  // that was the one after the next
  // Step1 has ended but Step2 has not started yet. Picking its tool in this gap is forgiven in the
  // same way.
  Drag({}, {0, 5});
  EXPECT_EQ(second->StepState(), StepState::None);
  Wait(0.3f);
  EXPECT_EQ(Hearts(), 4);
  EXPECT_EQ(level.FindObject("Tool2")->Position(), Vec3());
}

TEST_F(PhaseKitTest, TwoScratchStepsMayShareASpongeThatMustBeWetted) {
  SceneObject& level = Make("", R"json(
    "Soap": { "at": [0, 6], "zone": [1, 1], "collider": "box" },
    "Sponge": { "at": [0, -6], "picture": "sponge", "size": [2, 2], "collider": "box",
      "DragAndDropByInterface": { "detectCollider2D": ".", "contactFilter": { "layers": ["Soap"] } } },
    "#Dirt": { "repeat": ["A", "B"], "spread": [6, 0], "picture": "white-circle", "width": 1,
               "scratch": { "brush": 3 } },
    "Phase": {
      "StepBasePhase2": { "stepList": "*" },
      "children": { "#": { "repeat": ["A", "B"], "ScratchStepPhase2": {
        "_scratchObject": "Sponge", "_cardList": "#Dirt", "NeedToTouchSomethingFirstBeforeScratch": true,
        "SprAfterTouch": "soap", "isSoundPlaying": false, "OnScratching": ["Ear.HearAbout($)"],
        "OnEndStep": ["Ear.Hear(\"#\")"] } } } })json");
  Ref<Step> phase = level.FindObject("Phase")->Get<Step>();
  // No controller plays this phase, so the test has to prepare it before starting it.
  phase->InitStep();
  phase->StartStep();
  // Carries the sponge from its home to the dirt, by way of the soap if it is to be wet. Words
  // from the way are thrown away, so the result holds only what the release and the return bring.
  auto wipe = [](Vec3 dirt, bool isWet) {
    Hold({0, -6});
    if (isWet) Hold({0, 6});
    Hold(dirt);
    Hold(dirt);
    Heard();
    Release();
    Wait(0.3f);
    return Heard();
  };
  EXPECT_EQ(wipe({-3, 0}, false), "");
  level.FindObject("Sponge")->SetPosition({0, -6});  // nobody sends a dry one home
  // The "no" is the scratching that stops, and the letter is the step that ends.
  EXPECT_EQ(wipe({-3, 0}, true), "no A");
  // Finds the sponge at home again without help. It must be dry for the second step, although the
  // first one wetted it.
  EXPECT_EQ(wipe({3, 0}, false), "");
  level.FindObject("Sponge")->SetPosition({0, -6});
  EXPECT_EQ(wipe({3, 0}, true), "no B");
}

TEST_F(PhaseKitTest, AHintComesBackOnceHoweverOftenItIsCounted) {
  SceneObject& level = Make("", R"json(
    "Hint": { "TutorialEventHandler": { "TutorialDisappearTime": 1, "OnPlayTutorial": ["Ear.Hear(\"hint\")"] } })json");
  auto& hint = *level.Find<TutorialEventHandler>();
  hint.StartCounting();
  Wait(0.5f);
  // Starts the second anew. By the next check 1.2 seconds have passed since the first call but
  // only 0.7 since this one, so nothing may be heard yet.
  hint.StartCounting();
  Wait(0.7f);
  EXPECT_EQ(Heard(), "");
  // Time enough for two hints, if both counts were still running.
  Wait(2);
  EXPECT_EQ(Heard(), "hint");
  hint.StartCounting();
  hint.StopCounting();
  Wait(2);
  EXPECT_EQ(Heard(), "");
}

TEST_F(PhaseKitTest, TheCameraShowsATallScreenTheSameWidth) {
  Vec2 screen = Screen::Size();
  for (const char* isInvert : {"false", "true"}) {
    Screen::SetSize({900, 1950});
    SceneObject& level = Make("", fmt::format(R"json("Zoom": {{ "ZoomCamera": {{
      "_cameraSize": 5, "_zoomTime": 0.5, "_isAdaptResolution": true, "_isInvert": {},
      "OnAfterMoving": ["Ear.Hear(\"moved\")"], "OnEndStep": ["Ear.Hear(\"over\")"] }} }})json",
                                              isInvert));
    level.Find<ZoomCamera>()->StartStep();
    Wait(0.5f);
    // 5.625 is nine sixteenths of 10 units. A view 10 units high on this narrower screen would be
    // only 10 * 900 / 1950 wide, about 4.6, so the camera has to show more height.
    EXPECT_NEAR(Camera::Level().Visible().Size().x, 5.625f, 1e-4f);
    EXPECT_EQ(Heard(), "moved");
    Wait(1);
    EXPECT_EQ(Heard(), "over");
    World::Destroy(level);
  }
  // The size is shared by all tests and TearDown leaves it alone.
  Screen::SetSize(screen);
}

TEST_F(PhaseKitTest, AnAreaSoundsWhileAToolRubsOverIt) {
  SceneObject& level = Make("", R"json(
    "Floor": { "zone": [6, 6], "collider": "box", "PlayingSoundInArea": { "_soundName": "SFX_Wiping" } },
    "Mop": { "at": [-6, 0], "picture": "broom", "size": [2, 2], "collider": "box", "tag": "Sound",
             "DragAndDropByCollider": {} })json");
  auto isSounding = [] { return AudioManager::Instance().IsSoundPlaying(ESound::SFX_Wiping); };
  auto rub = [] {
    for (int i = 0; i < 5; ++i) Hold({0.2f * static_cast<float>(i), 0});
  };
  Frames(1);
  // Picks up the mop at x -6. It reaches to -5 and the floor begins at -3, so they do not touch
  // yet.
  Hold({-6, 0});
  EXPECT_FALSE(isSounding());
  rub();
  EXPECT_TRUE(isSounding());
  // The mop is still on the floor, but touching without moving makes no sound.
  Wait(0.2f);  // held still
  EXPECT_FALSE(isSounding());
  rub();
  EXPECT_TRUE(isSounding());
  LevelManager::Instance().PauseTime();
  EXPECT_FALSE(isSounding());
  rub();
  level.Find<PlayingSoundInArea>()->StopSound();
  rub();
  EXPECT_FALSE(isSounding());
}

TEST_F(PhaseKitTest, AnAnimationGoesOnWhereItWasPaused) {
  SceneObject& level = Make("", R"json("Bowl": {
    "clips": { "Stir": { "length": 2 } }, "StopAndContinueAnimation": { "_animationName": "Stir" } })json");
  auto& player = *level.Find<StopAndContinueAnimation>();
  player.PlayAnimation();
  Wait(1.2f);
  player.PauseAnimation();
  float pausedAt = player.PauseTime();
  EXPECT_NEAR(pausedAt, 1.2f, 0.05f);
  Wait(1);
  player.PlayAnimation();
  // The clip is 2 seconds long, so a pause at 1.2 resumes at 0.6 of it. The second that passed in
  // between does not count.
  EXPECT_NEAR(player.GetCurrentAnimationTime() / player.GetClipLength(), pausedAt / 2, 0.01f);
  // Forgets the stored time, so the next play starts from the beginning.
  player.ResetPause();
  player.PlayAnimation();
  EXPECT_NEAR(player.GetCurrentAnimationTime(), 0, 0.01f);

  // Leaves less than a tenth of a second of the clip. A pause this near the end is not taken.
  Wait(1.9f);
  player.PauseAnimation();
  EXPECT_FALSE(player.IsPaused()) << "it looks finished, and runs out";
}

}  // namespace
