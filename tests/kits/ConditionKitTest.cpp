/*
 * Plays small levels with a simulated finger and checks the condition steps, draggable tools,
 * swipes, scratch cards and loop sounds of the kits. Levels are described in JSON; their events
 * call Ear.Hear, and Heard returns the words gathered since it was last asked, so an expectation
 * covers just the stretch before it. Progress comes from raised conditions, from the finger, or
 * from pauses; Wait and Frames then let delays run out. The clock, the pause state, the sounds and
 * the counting event are shared across levels, so the order of calls matters.
 */
#include "engine/base/Device.h"
#include "engine/draw/Displacement.h"
#include "engine/scratch/ScratchCard.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/common/PlaySound.h"
#include "game/kits/condition/Drops.h"
#include "game/kits/condition/OrderConditionStep.h"
#include "game/kits/condition/StepConditionDetector.h"
#include "game/kits/standalone/Draggable.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/TimeScaleWatcher.h"
#include "tests/kits/KitTest.h"

namespace {

using Vessar::ConditionStep;

class ConditionKitTest : public KitTest {
 protected:
  // Raises a static event that names no step: whichever started step is listening counts it.
  static void Count(int times = 1) {
    for (int i = 0; i < times; ++i) StepConditionDetector::CountAction.Raise();
  }
  // A step that waits for `count` conditions, started.
  ConditionStep& Start(int count, const std::string& fields = "", const std::string& children = "") {
    // The children land in front of "Step" and the fields in front of "ConditionCount", so a
    // non-empty value of either must end in a comma. Doubled braces are fmt's escapes for single
    // ones.
    SceneObject& level = Make(R"json("Vessar::StepConditionDetector": {})json",
                              fmt::format(R"json({} "Step": {{ "Vessar::ConditionStep": {{
        {} "ConditionCount": {}, "isSoundPlaying": false,
        "OnStepEnded": ["Ear.Hear(\"ended\")"], "OnEndStep": ["Ear.Hear(\"next\")"] }} }})json",
                                          children, fields, count));
    auto& step = *level.Find<ConditionStep>();
    step.StartStep();
    return step;
  }
};

TEST_F(ConditionKitTest, TheLastConditionEndsTheStepAndLaterOnesNothing) {
  // These two are lost: with the two after the start there are four, yet a step of 3 stays silent
  // until one more comes.
  Count(2);  // before the step starts
  ConditionStep& step = Start(3);
  Count(2);
  EXPECT_EQ(Heard(), "");
  Count();
  EXPECT_EQ(Heard(), "ended");
  // The event for the next step comes after the end, not with it; by this frame the step's object
  // is switched off, too.
  Frames(1);
  EXPECT_EQ(Heard(), "next");
  EXPECT_FALSE(step.Object().IsActive());
  Count(4);
  Frames(1);
  EXPECT_EQ(Heard(), "");

  // With a count of 0 there is no last condition to reach, so three raises end nothing.
  Start(0);
  Count(3);
  EXPECT_EQ(Heard(), "");
}

TEST_F(ConditionKitTest, TheDelayToTheNextStepIsRealTime) {
  Start(1, R"json("_delayToNextStep": 0.5,)json");
  // Game time stands still from here. The first wait, 0.4 s, is short of the 0.5 s delay; both
  // together, 0.6 s, are past it.
  Clock::SetTimeScale(0);
  Count();
  Wait(0.4f);
  EXPECT_EQ(Heard(), "ended");
  Wait(0.2f);
  EXPECT_EQ(Heard(), "next");
}

TEST_F(ConditionKitTest, NothingReachesTheNextLevel) {
  ConditionStep& old = Start(1);
  // This condition is due in 0.1 s, but its step is destroyed first. The new step needs a single
  // condition and would end within the 0.3 s below if the old one still arrived.
  old.DirectlyCountAsCondition(0.1f);
  World::Destroy(*old.Object().Parent());
  Start(1);
  Wait(0.3f);
  EXPECT_EQ(Heard(), "");
  Count();
  EXPECT_EQ(Heard(), "ended");
}

constexpr const char* kTools = R"json(
  "Tool": { "at": [-3, 0], "picture": "spoon", "size": [2, 2], "collider": "box",
    "Vessar::Draggable": { "OnBeginDrag": ["Ear.Hear(\"begin\")"], "OnEndDrag": ["Ear.Hear(\"end\")"],
                           "OnReturnToStartPosition": ["Ear.Hear(\"home\")"] } },)json";

TEST_F(ConditionKitTest, ADropGoesHomeAndAPauseLetsEverythingGo) {
  ConditionStep& step = Start(1, "", kTools);
  auto& tool = *step.Object().Parent()->Find<Vessar::Draggable>();
  bool wasDragging = false;
  // Records the state during the event: listeners of OnEndDrag must still see the tool as dragged,
  // though it no longer is once Release returns.
  tool.OnEndDrag.Add(&tool, [&] { wasDragging = tool.IsDragging(); });

  Hold({-2.5f, 0});  // off its middle
  Hold({1, 1});
  // The grip is kept: pressed 0.5 to the right of its middle, the tool stays 0.5 behind the finger
  // at (1, 1) and stands at (0.5, 1).
  EXPECT_LT(Distance(tool.Position(), {0.5f, 1}), 1e-3f);
  Wait(0.2f);
  EXPECT_NEAR(tool.Object().Scale().x, 1.1f, 1e-4f);
  EXPECT_EQ(Heard(), "begin");
  Release();
  EXPECT_TRUE(wasDragging);
  EXPECT_FALSE(tool.IsDragging());
  EXPECT_EQ(Heard(), "end home");
  // For the game the tool is home at once. The slide is a displacement of the drawing, which has
  // run out 0.25 s later.
  EXPECT_EQ(tool.Position(), Vec3(-3, 0));
  // It is still seen on its way.
  auto drawnAt = [&] { return Displacement::Of(tool).Apply(tool.Position().XY()); };
  EXPECT_GT(drawnAt().x, -1);
  Wait(0.25f);
  EXPECT_EQ(drawnAt(), Vec2(-3, 0));

  // Held or not, each that can be taken tells an end.
  LevelManager::Instance().PauseTime();
  EXPECT_EQ(Heard(), "end");
  // The tool wasn't held when the pause came, so its listener saw no drag this time.
  EXPECT_FALSE(wasDragging);
  // A tool that can't be taken is passed over by the pause.
  tool.SetInteractable(false);
  LevelManager::Instance().ContinueTime();
  LevelManager::Instance().PauseTime();
  EXPECT_EQ(Heard(), "");
}

TEST_F(ConditionKitTest, ADropCanEndTheStepOnceItsConditionsAreMet) {
  ConditionStep& step = Start(2, "", R"json(
    "Tool": { "at": [-3, 0], "picture": "spoon", "size": [2, 2], "collider": "box",
      "Vessar::Draggable": { "_endStepWhenEndDrag": true, "_returnToStartPosition": true } },)json");
  auto& tool = *step.Object().Parent()->Find<Vessar::Draggable>();
  Frames(1);
  // One condition of two: the drop sends the tool home and ends nothing.
  Count();
  Drag({-3, 0}, {0, 0});
  Wait(0.5f);
  EXPECT_EQ(tool.Position(), Vec3(-3, 0));
  // The second condition completes the step but holds back its end until the tool is dropped once
  // more.
  Count();
  EXPECT_TRUE(step.IsStepCompleted());
  EXPECT_EQ(Heard(), "");
  Drag({-3, 0}, {0, 0});
  EXPECT_EQ(Heard(), "ended");
  EXPECT_TRUE(tool.Object().IsActive());
  Wait(0.2f);
  EXPECT_EQ(Heard(), "next");
  EXPECT_FALSE(tool.Object().IsActive());
  // Here the used tool is switched off and the step's object stays, whereas a step ended by its
  // conditions alone switches off its own object.
  EXPECT_TRUE(step.Object().IsActive());
}

TEST_F(ConditionKitTest, AProbeCountsEachTargetOfItsTagOnce) {
  // The first two copies take the shared tag "Web"; the third replaces it with "Nest" and must not
  // count.
  Start(2, "", R"json(
    "Broom": { "at": [-3, 0], "picture": "broom", "size": [1, 1], "collider": "box",
      "Vessar::Draggable": { "_canDetectWithTag": "Web" } },
    "Web#": { "repeat": [{ "at": [0, 0] }, { "at": [3, 0] }, { "at": [0, 4], "tag": "Nest" }],
      "tag": "Web", "picture": "spider-web", "size": [1, 1], "collider": "box",
      "Vessar::Detectable": { "_countAsCondition": true } },)json");
  // Touching the first web, the nest and the first web again gives one condition of two; the web
  // at (3, 0) gives the second.
  Hold({-3, 0});
  Hold({0, 0});
  Hold({0, 4});
  Hold({0, 0});
  Frames(1);
  EXPECT_EQ(Heard(), "");
  Hold({3, 0});
  Frames(1);
  EXPECT_EQ(Heard(), "ended");
}

TEST_F(ConditionKitTest, ACardSoundsInBurstsAndCountsOnceWhenItIsClean) {
  ConditionStep& step = Start(1, "", R"json(
    "SFX_Wiping": { "PlaySound": { "_isLoop": true } },
    "Dust": { "picture": "white-circle", "width": 4, "scratch": { "brush": 2 },
              "Vessar::ScratchProgressHelper": { "_isCleanerCondition": true, "_sound": "SFX_Wiping" } },)json");
  auto& card = *step.Object().Parent()->Find<ScratchCard>();
  auto isSounding = [] { return AudioManager::Instance().IsSoundPlaying(ESound::SFX_Wiping); };
  card.Fill();  // by code: neither sounds nor counts
  Frames(2);
  EXPECT_FALSE(isSounding());
  card.Clear();

  card.SetInput(true);
  // The sound needs a stroke, so the finger moves on the card; at rest for 0.7 s it falls silent
  // although the finger is still down.
  Hold({-1, -1});
  Hold({0, -1});
  EXPECT_TRUE(isSounding());
  Wait(0.7f);  // held still
  EXPECT_FALSE(isSounding());
  EXPECT_EQ(Heard(), "");
  // Nine by nine points, 0.5 apart, run from edge to edge of the card, which is 4 wide. A float
  // holds 0.5 exactly, so both loops do reach 2.
  for (float y = -2; y <= 2; y += 0.5f) {
    for (float x = -2; x <= 2; x += 0.5f) Hold({x, y});
  }
  Release();
  Wait(0.1f);
  EXPECT_EQ(Heard(), "ended next");
}

TEST_F(ConditionKitTest, ToolsAreTakenInTheirOrder) {
  SceneObject& level = Make("", R"json(
    "Step": { "OrderConditionStep": { "_correctToolOrderList": ["A", "B"] } },
    "A": { "at": [-3, 0], "picture": "spoon", "size": [2, 2], "collider": "box", "OrderDraggable": {} },
    "B": { "at": [3, 0], "picture": "spoon", "size": [2, 2], "collider": "box", "OrderDraggable": {} })json");
  auto& step = *level.Find<OrderConditionStep>();
  step.StartStep();
  // Asks while the finger is still down, because the release ends the drag.
  auto isTaken = [&](const char* name, float x) {
    Hold({x, 0});
    bool isDragging = level.FindObject(name)->Get<Vessar::Draggable>()->IsDragging();
    Release();
    return isDragging;
  };
  // B is out of turn: it can't be taken, and the attempt costs a heart.
  EXPECT_FALSE(isTaken("B", 3));
  EXPECT_EQ(Hearts(), 4);
  EXPECT_TRUE(isTaken("A", -3));
  // Reports A as used, which moves the order on to B.
  step.UsedCorrectTool();
  EXPECT_TRUE(isTaken("B", 3));
  EXPECT_EQ(Hearts(), 4);
}

TEST_F(ConditionKitTest, TheLongerWayDecidesASwipe) {
  struct Swipe {
    const char* direction;
    Vec2 way;
    const char* heard;
  };
  // The first two share one way: with 2 up against 0.5 aside it is a swipe up and none to the
  // left. In the third, 2 to the left outweighs 1 up.
  for (const Swipe& swipe : {Swipe{"Up", {0.5f, 2}, "swiped"}, Swipe{"Left", {0.5f, 2}, ""},
                             Swipe{"Left", {-2, 1}, "swiped"}, Swipe{"Down", {0, -2}, "swiped"}}) {
    SceneObject& level = Make("", fmt::format(R"json("Area": {{ "SwipeDetector": {{
      "_direction": "{}", "_minDistanceForSwipe": 20, "_onSwipe": ["Ear.Hear(\"swiped\")"] }} }})json",
                                              swipe.direction));
    Hold({});
    Hold(swipe.way);
    // The finger goes on in the same direction; the word must still come once.
    Hold(swipe.way * 2);
    Release();
    EXPECT_EQ(Heard(), swipe.heard) << swipe.direction;
    // The detector has to go, or it would listen to the next swipe as well.
    World::Destroy(level);
  }
}

TEST_F(ConditionKitTest, ASwipeEndsWithTheFingerAndIsNoneOverTheInterfaceOrInARest) {
  SceneObject& level = Make("", R"json(
    "Area": { "SwipeDetector": { "_direction": "Up", "_minDistanceForSwipe": 20,
      "_onSwipe": ["Ear.Hear(\"swiped\")"] } },
    "Popup": { "active": false, "canvas": "interface", "size": "full", "panel": "#ffffff", "hits": true })json");
  // Two taps far apart, then one real swipe. Lifting the finger between the taps must break the
  // way, so a run with nothing in between gives one "swiped", not two.
  auto swipe = [] {
    Hold({});
    Release();
    Hold({0, 4});
    Release();
    Hold({});
    Hold({0, 4});
    Release();
  };
  // The popup covers the screen and takes the finger, so the detector beneath it must stay silent.
  level.FindObject("Popup")->SetActive(true);
  swipe();
  level.FindObject("Popup")->SetActive(false);
  LevelManager::Instance().PauseTime();
  swipe();
  LevelManager::Instance().ContinueTime();
  EXPECT_EQ(Heard(), "");
  swipe();
  EXPECT_EQ(Heard(), "swiped");
}

TEST_F(ConditionKitTest, AToolOnItsWayHomeIsThereWhenAPauseComes) {
  SceneObject& level = Make("", R"json(
    "Tool": { "picture": "spoon", "size": [2, 2], "collider": "box",
              "Vessar::Draggable": { "_returnToStartPosition": true } })json");
  SceneObject& tool = *level.FindObject("Tool");
  Drag({}, {0, 5});
  Frames(5);
  EXPECT_GT(tool.Position().y, 1);
  // The start is reset while the tool is still above 1 on its way down. Had that point become its
  // new home, the pause would leave it there instead of at 0.
  tool.Get<Vessar::Draggable>()->ResetStartPosition();  // the next step plays with it, too
  LevelManager::Instance().PauseTime();
  LevelManager::Instance().ContinueTime();
  // Looks at many frames in a row, so that a return still running can't move the tool later
  // either.
  for (int i = 0; i < 40; ++i) {
    Frames(1);
    EXPECT_EQ(tool.Position().y, 0);
  }
}

TEST_F(ConditionKitTest, LoopsFallSilentWithThePauseAndComeBack) {
  SceneObject& level = Make("", R"json(
    "SFX_Boiling": { "PlaySound": { "_isLoop": true, "_hasCallbackChangeTimeScale": true } },
    "SFX_Cut": { "PlaySound": { "_hasCallbackChangeTimeScale": true } }, "Motor": {})json");
  for (auto& sound : level.FindAll<PlaySound>()) sound->Play();
  SceneObject& motor = *level.FindObject("Motor");
  LoopSounds::Of(motor).Play(ESound::SFX_Blender);
  // Adds a blank after each name, hence the blank at the end of the expected words.
  auto sounding = [] {
    std::string names;
    for (ESound sound : {ESound::SFX_Boiling, ESound::SFX_Cut, ESound::SFX_Blender}) {
      if (AudioManager::Instance().IsSoundPlaying(sound)) names += NameOf(sound) + std::string(" ");
    }
    return names;
  };
  EXPECT_EQ(sounding(), "SFX_Boiling SFX_Cut SFX_Blender ");
  TimeScaleWatcher::ChangeTimeScale(0);
  TimeScaleWatcher::ChangeTimeScale(0);  // a second popup on top of the first
  EXPECT_EQ(sounding(), "");
  // One change back to 1 undoes both changes to 0. The cut sound isn't a loop, so it doesn't come
  // back.
  TimeScaleWatcher::ChangeTimeScale(1);
  EXPECT_EQ(sounding(), "SFX_Boiling SFX_Blender ");

  LevelManager::Instance().PauseTime();
  EXPECT_EQ(sounding(), "");
  LevelManager::Instance().ContinueTime();
  // The motor's loop goes off and on with its object, while the boiling of another object goes on.
  motor.SetActive(false);
  EXPECT_EQ(sounding(), "SFX_Boiling ");
  motor.SetActive(true);
  EXPECT_EQ(sounding(), "SFX_Boiling SFX_Blender ");
  World::Destroy(level);
  EXPECT_EQ(sounding(), "");
}

TEST_F(ConditionKitTest, RubbingIsHeardOnlyWhileTheFingerMoves) {
  SceneObject& level = Make("", R"json("Spoon": {})json");
  auto& sounds = LoopSounds::Of(*level.FindObject("Spoon"));
  auto isHeard = [] { return AudioManager::Instance().IsSoundPlaying(ESound::MakeCongee_Stir); };
  auto move = [] {
    for (float x : {1, 2, 3}) Hold({x, 0});
  };
  // Names the sound for rubbing; the finger's moves start it, and 15 frames at rest stop it though
  // the finger is still down.
  sounds.Rub(ESound::MakeCongee_Stir);
  move();
  EXPECT_TRUE(isHeard());
  Frames(15);
  EXPECT_FALSE(isHeard());
  move();
  EXPECT_TRUE(isHeard());

  // Stopped from outside, the rubbing is over: unlike after a rest, further moves don't wake it.
  AudioManager::Instance().StopSound(ESound::MakeCongee_Stir);  // a step that is over
  Frames(15);
  move();
  EXPECT_FALSE(isHeard());
  Release();
}

TEST_F(ConditionKitTest, AnIdleToolIsNotDroppedByAPauseNorATargetTappedThroughTheInterface) {
  SceneObject& level = Make("", R"json(
    "Tool": { "at": [0, -6], "collider": "box", "Vessar::Draggable": {} },
    "Target": { "zone": [6, 2] },
    "Popup": { "at": [2, 0], "zone": [2, 2], "hits": true })json");
  auto& tool = *level.Find<Vessar::Draggable>();
  auto& target = *level.FindObject("Target")->Get<Picture>();
  int drops = 0;
  // The bool adds 1 for a drag that ends with the finger on the target.
  tool.OnEndDrag.Add(&tool, [&] { drops += Vessar::IsHeldOn(tool, target); });

  // The point (2, 0) lies on the popup as well as on the target, so the popup takes the tap; (-2,
  // 0) lies on the target alone.
  Hold({2, 0});
  EXPECT_FALSE(Vessar::IsTapped(target));
  Release();
  Hold({-2, 0});
  EXPECT_TRUE(Vessar::IsTapped(target));
  // The finger rests on the target but doesn't hold the tool, so the timeout must not pass for a
  // drop.
  tool.OnTimeout();
  Release();
  EXPECT_EQ(drops, 0);
  Drag({0, -6}, {-2, 0});
  EXPECT_EQ(drops, 1);
}

TEST_F(ConditionKitTest, TheStandaloneKitLaysTheLastPickOnTop) {
  SceneObject& level = Make("", R"json(
    "A": { "at": [-3, 0], "picture": "spoon", "size": [2, 2], "collider": "box", "StepSystem::Draggable": {} },
    "B": { "at": [3, 0], "picture": "spoon", "size": [2, 2], "collider": "box", "StepSystem::Draggable": {} })json");
  auto order = [&](const char* name) { return level.FindObject(name)->Get<Picture>()->Order(); };
  // Picks A, B and A again. The last two picks leave B at 101 and A at 102, so a new pick goes
  // above the one before.
  for (float x : {-3.0f, 3.0f, -3.0f}) Drag({x, 0}, {x, 4});
  EXPECT_EQ(order("A"), 102);
  EXPECT_EQ(order("B"), 101);
  LevelManager::Instance().PauseTime();
  // The finger goes down in one pause and still holds the tool in the next: this kit's draggable
  // isn't let go by a pause.
  Hold({-3, 0});
  LevelManager::Instance().ContinueTime();
  LevelManager::Instance().PauseTime();
  EXPECT_TRUE(level.FindObject("A")->Get<StepSystem::Draggable>()->IsDragging());
}

}  // namespace
