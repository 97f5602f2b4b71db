/*
 * Builds small levels from JSON text, moves a simulated finger over them and checks what the
 * placing, picking, lifting and swiping kits make of it. A test sets up its level with Start or
 * Make, touches it with Hold, Drag and Release, lets time pass with Wait or Frames, and then looks
 * at positions, drawing orders and active objects. Events in the JSON send words to Ear.Hear.
 * Heard() returns the words gathered since its last call and forgets them, so an added call would
 * take away words that a later one expects.
 */
#include "engine/scratch/ScratchCard.h"
#include "game/kits/controls/SwipeDetectorCustom.h"
#include "game/kits/group/GroupStep.h"
#include "game/kits/lifting/DraggableExtend.h"
#include "game/kits/picking/HandlePickStep.h"
#include "game/kits/placing/BottleWater.h"
#include "game/kits/placing/EquipSteps.h"
#include "game/kits/placing/StepDraggableToTarget.h"
#include "game/shell/level/LevelManager.h"
#include "tests/kits/KitTest.h"

namespace {

constexpr const char* kCounter = R"json("Vessar::StepConditionDetector": {})json";
// Has no comma at its end, so the text it is put into must add one before further fields.
constexpr const char* kHeard = R"json("isSoundPlaying": false, "OnStepEnded": ["Ear.Hear(\"ended\")"])json";

class PlacingTest : public KitTest {
 protected:
  // A step with two things to place, at (-3, 0) and (-3, 4), and two slots, at (3, 0) and (3, 4).
  SceneObject& Start(const std::string& step, const std::string& fields, const std::string& more = "") {
    // fmt fills single braces, so those meant for the JSON are doubled. The text in more stands
    // first and must bring its own closing comma, since the empty default leaves none. A name with
    // # is numbered by repeat: Thing2 lies at (-3, 4), and the child In# takes the number of its
    // slot.
    SceneObject& level = Make(kCounter, fmt::format(R"json({}
      "Thing#": {{ "repeat": [{{ "at": [-3, 0] }}, {{ "at": [-3, 4] }}], "picture": "spoon", "size": [2, 2],
        "order": 7, "collider": "box", "Vessar::Draggable": {{}} }},
      "Slot#": {{ "repeat": [{{ "at": [3, 0] }}, {{ "at": [3, 4] }}], "zone": [2, 2],
        "children": {{ "In#": {{ "active": false }} }} }},
      "Step": {{ "{}": {{ {}, {} }} }})json",
                                                    more, step, kHeard, fields));
    level.FindObject("Step")->Get<Step>()->StartStep();
    return level;
  }
  static bool IsActive(SceneObject& level, const char* name) { return level.FindObject(name)->IsActive(); }
};

TEST_F(PlacingTest, AThingFliesIntoPlaceAsSoonAsItIsOverItsTarget) {
  // Slot1 is 2 wide around x = 3 and so begins at 2. Expanding it by 1 adds a half on each side,
  // which moves that edge to 1.5: 1.4 is still outside, 1.6 inside.
  SceneObject& level = Start("StepDraggableToTarget",
                             R"json("draggable": "Thing1", "checkPos": "Thing1", "targetSr": "Slot1",
                                    "targetObject": "In1", "_expandBounds": 1)json");
  Hold({-3, 0});
  Hold({1.4f, 0});
  Frames(1);
  EXPECT_TRUE(level.FindObject("Thing1")->Get<Vessar::Draggable>()->IsDragging());
  Hold({1.6f, 0});
  // The finger is still down: the step takes the thing out of the hand without waiting for a
  // release.
  EXPECT_FALSE(level.FindObject("Thing1")->Get<Vessar::Draggable>()->IsDragging());
  // The flight ends between 0.4 and 0.5 seconds. Only on landing is the thing swapped for In1 and
  // the step ended.
  Wait(0.4f);
  EXPECT_FALSE(IsActive(level, "In1"));
  Wait(0.1f);
  EXPECT_TRUE(IsActive(level, "In1"));
  EXPECT_FALSE(IsActive(level, "Thing1"));
  EXPECT_EQ(Heard(), "ended");
  Release();
}

TEST_F(PlacingTest, AnyThingFillsAnyFreeSlotInItsTurn) {
  SceneObject& level =
      Start("StepEquipAnySlot", R"json("isPickForward": true, "draggables": "Thing*", "slots": [
              { "TargetSr": "Slot1", "EquipObject": "In1" }, { "TargetSr": "Slot2", "EquipObject": "In2" }])json");
  Drag({-3, 4}, {3, 4});  // not yet its turn
  // Dropped between the slots, the thing is home without a Wait, so the next Drag can pick it up
  // there.
  Drag({-3, 0}, {0, 0});
  EXPECT_EQ(level.FindObject("Thing1")->Position(), Vec3(-3, 0));
  Drag({-3, 0}, {3, 4});
  EXPECT_TRUE(IsActive(level, "In2"));
  EXPECT_FALSE(IsActive(level, "Thing1"));
  Drag({-3, 4}, {3, 4});  // it is filled
  EXPECT_EQ(Heard(), "");
  Drag({-3, 4}, {3, 0});
  EXPECT_TRUE(IsActive(level, "In1"));
  EXPECT_EQ(Heard(), "ended");
}

TEST_F(PlacingTest, AToolBringsOnePortionAtATime) {
  // The portion is hidden at first, shown when the tool reaches the source and hidden again when a
  // slot takes it, so an empty tool fills nothing.
  SceneObject& level = Start("StepEquipByTool",
                             R"json("draggables": ["Tool"], "objectInTool": "Portion", "targetSr": "Source",
              "slots": [{ "TargetSr": "Slot1", "EquipObject": "In1" }, { "TargetSr": "Slot2", "EquipObject": "In2" }])json",
                             R"json("Source": { "at": [0, -4], "zone": [1, 1] },
              "Tool": { "at": [-3, -4], "picture": "spoon", "size": [2, 2], "collider": "box",
                        "Vessar::Draggable": {}, "children": { "Portion": { "active": false } } },)json");
  Drag({-3, -4}, {3, 0});
  EXPECT_FALSE(IsActive(level, "In1"));
  for (const char* filled : {"In1", "In2"}) {
    EXPECT_EQ(Heard(), "");
    Hold({-3, -4});
    Hold({0, -4});
    // The second Hold at the same spot gives the step another frame with the tool over the source.
    Hold({0, -4});
    EXPECT_TRUE(IsActive(level, "Portion"));
    Hold(filled == std::string("In1") ? Vec3(3, 0) : Vec3(3, 4));
    Release();
    EXPECT_TRUE(IsActive(level, filled));
    // The next slot needs a new trip to the source. The loop relies on the tool being back at (-3,
    // -4) right after the release.
    EXPECT_FALSE(IsActive(level, "Portion"));
  }
  EXPECT_EQ(Heard(), "ended");
}

TEST_F(PlacingTest, EverySlotWantsItsOwnThing) {
  // Slot2 has neither EquipObject nor IsDisableDragObject: there, the arrival of Thing2 alone
  // counts.
  SceneObject& level = Start("StepEquipTargetSlot", R"json("OnSlotEquipped": ["Ear.Hear(\"one\")"], "slots": [
      { "TargetSr": "Slot1", "CheckPos": "Thing1", "Draggable": "Thing1", "EquipObject": "In1",
        "IsDisableDragObject": true },
      { "TargetSr": "Slot2", "CheckPos": "Thing2", "Draggable": "Thing2" }])json");
  Drag({-3, 0}, {3, 4});
  EXPECT_EQ(Heard(), "");
  Drag({-3, 0}, {3, 0});
  EXPECT_TRUE(IsActive(level, "In1"));
  EXPECT_FALSE(IsActive(level, "Thing1"));
  LevelManager::Instance().PauseTime();  // lets go what nobody holds
  LevelManager::Instance().ContinueTime();
  // A pause makes draggables let go. For a thing already in place that mustn't count as a second
  // arrival.
  EXPECT_EQ(Heard(), "one");
  Drag({-3, 4}, {3, 4});
  EXPECT_EQ(Heard(), "one ended");
}

TEST_F(PlacingTest, ABottlePoursFromPressToPressOnceItsCapIsOff) {
  // A press first tilts the bottle for 0.3 seconds, and only then does it pour. Pouring time adds
  // up over the presses until pourDuration, here 1 second, is reached. The step ends
  // delayComplete, 0.2 seconds, after the bottle has reported poured.
  SceneObject& level = Start(
      "StepPourLiquid", R"json("objectAnim": "Bottle", "fadeInList": ["Juice"], "delayComplete": 0.2)json",
      R"json("Juice": { "at": [3, -4], "picture": "droplet", "alpha": 0 },
      "Bottle": {
        "picture": "droplet", "size": [2, 2], "collider": "box", "ButtonObject": {},
        "BottleWater": { "buttonCap": "Cap", "buttonObjectAnim": ".", "capAnimation": "Cap", "waterFlow": "Flow",
          "hasCap": true, "pourDuration": 1, "OnPouring": ["Ear.Hear(\"pour\")"],
          "OnPausePouring": ["Ear.Hear(\"pause\")"], "OnPourCompleted": ["Ear.Hear(\"poured\")"] },
        "children": { "Flow": { "active": false },
          "Cap": { "at": [0, 3], "picture": "droplet", "size": [1, 1], "collider": "box", "ButtonObject": {},
                   "clips": { "open": { "length": 0.2, ".": { "at": [[0, 0, 0], [0.2, 5, 0]] } } } } } },)json");
  auto press = [](float seconds) {
    Hold({});
    Wait(seconds);
    Release();
  };
  SceneObject& bottle = *level.FindObject("Bottle");
  Hold({});
  Wait(0.3f);
  EXPECT_NEAR(bottle.Angle(), 45, 1e-3f);
  Release();
  Wait(0.3f);
  EXPECT_NEAR(bottle.Angle(), 0, 1e-3f);
  EXPECT_EQ(Heard(), "");

  Drag({0, 3}, {0, 3});
  Wait(0.3f);
  press(0.9f);  // 0.6 seconds of flow
  float juice = level.FindObject("Juice")->Get<Picture>()->Alpha();
  EXPECT_GT(juice, 0);
  EXPECT_EQ(Heard(), "pour pause");
  Wait(0.5f);
  EXPECT_EQ(level.FindObject("Juice")->Get<Picture>()->Alpha(), juice);
  // 0.6 of the 1 second has flowed, so 0.3 of tilting and 0.4 of pouring are enough, 0.7 in all.
  // At 0.8 the flow has already stopped under the pressing finger, but poured is still to come.
  Hold({});
  Wait(0.8f);
  EXPECT_EQ(Heard(), "pour pause");
  // The pause falls between the end of the flow and poured. It may cause another pause event but
  // mustn't lose the completion, or the step would never end.
  LevelManager::Instance().PauseTime();
  LevelManager::Instance().ContinueTime();
  Wait(0.3f);
  EXPECT_EQ(Heard(), "pause poured");
  Wait(0.2f);
  EXPECT_EQ(Heard(), "ended");
  EXPECT_FALSE(bottle.IsActive());
  Release();

  Ref<SceneObject> cap = bottle.FindObject("Cap");
  // The clip's keys hold time, x and y, and are added to the cap's own place: (0, 3) plus (5, 0).
  EXPECT_EQ(cap->LocalPosition(), Vec3(5, 3));
  bottle.SetActive(true);  // for another step
  EXPECT_EQ(cap->LocalPosition(), Vec3(0, 3));
}

TEST_F(PlacingTest, ABottleOnItsWayOutLeavesAlthoughTheLevelIsPaused) {
  SceneObject& level = Make(kCounter, R"json("Bottle": { "picture": "droplet", "ButtonObject": {},
      "BottleWater": { "buttonObjectAnim": ".", "waterFlow": "Flow" },
      "children": { "Flow": { "active": false } } })json");
  SceneObject& bottle = *level.FindObject("Bottle");
  // 0.1 seconds before the pause and 0.4 after it outlast the move of 0.4. If the pause cut the
  // move off, x would stop short of 15.
  MoveX(bottle, 15, 0.4f);
  Wait(0.1f);
  LevelManager::Instance().PauseTime();
  LevelManager::Instance().ContinueTime();
  Wait(0.4f);
  EXPECT_EQ(bottle.Position().x, 15);
}

TEST_F(PlacingTest, WhatABottlePoursBeforeItsStepBeginsCounts) {
  // Tilting takes 0.3 seconds, so 0.4 pours 0.1 of the 0.2 seconds, half of it, and 1.0 pours
  // everything. In the second case the bottle is finished before the step starts, and the step
  // must still notice.
  for (float early : {0.4f, 1.0f}) {  // some of it, or all
    SceneObject& level = Make(kCounter, fmt::format(R"json(
      "Juice": {{ "at": [3, 0], "picture": "droplet", "alpha": 0 }},
      "Bottle": {{ "picture": "droplet", "size": [2, 2], "collider": "box", "ButtonObject": {{}},
        "BottleWater": {{ "buttonObjectAnim": ".", "waterFlow": "Flow", "pourDuration": 0.2 }},
        "children": {{ "Flow": {{ "active": false }} }} }},
      "Step": {{ "StepPourLiquid": {{ "objectAnim": "Bottle", "fadeInList": ["Juice"], {} }} }})json",
                                                    kHeard));
    Hold({});
    Wait(early);
    level.FindObject("Step")->Get<Step>()->StartStep();
    Wait(1);
    Release();
    EXPECT_EQ(Heard(), "ended");
    EXPECT_EQ(level.FindObject("Juice")->Get<Picture>()->Alpha(), 1);
    // Otherwise the second round would have two bottles under the same finger.
    World::Destroy(level);
  }
}

TEST_F(PlacingTest, AHeldThingLiesAboveTheOthers) {
  // The two draggables raise their pictures differently: A adds 50 to its own order, 7 + 50 = 57,
  // while B gets a number that grows by one with each pick, 11 and then 12.
  SceneObject& level = Make("", R"json(
    "A": { "at": [-3, 0], "picture": "spoon", "size": [2, 2], "order": 7, "collider": "box",
      "Vessar::Draggable": { "_returnToStartPosition": true }, "DraggableExtend": { "_shadowObject": "Shadow" },
      "children": { "Shadow": {} } },
    "Corner": { "at": [-1, 2] },
    "B": { "at": [3, 0], "picture": "spoon", "size": [2, 2], "order": 5, "collider": "box",
      "LevelVacuumSuction::Draggable": { "_limitTopLeft": "Corner" } })json");
  auto order = [&](const char* name) { return level.FindObject(name)->Get<Picture>()->Order(); };
  Hold({-3, 0});
  EXPECT_EQ(order("A"), 57);
  EXPECT_FALSE(IsActive(level, "Shadow"));
  Hold({0, 0});
  Release();
  EXPECT_EQ(order("A"), 57);  // it still glides home
  // Touching A during its glide mustn't add 50 once more, which would give 107, nor lose the 7 it
  // returns to.
  Hold({-1, 0});
  EXPECT_EQ(order("A"), 57);
  Release();
  Wait(0.6f);
  EXPECT_EQ(order("A"), 7);
  EXPECT_TRUE(IsActive(level, "Shadow"));
  Hold({-3, 0});
  LevelManager::Instance().PauseTime();  // throws it home
  LevelManager::Instance().ContinueTime();
  Wait(0.3f);
  EXPECT_EQ(order("A"), 7);
  EXPECT_TRUE(IsActive(level, "Shadow"));
  Release();

  for (int expected : {11, 12}) {
    Hold({3, 0});
    EXPECT_EQ(order("B"), expected);
    // Corner limits the drag to the left and upwards: x can't go below -1 nor y above 2, so (-5,
    // 5) becomes (-1, 2).
    Hold({-5, 5});
    EXPECT_EQ(level.FindObject("B")->Position(), Vec3(-1, 2));
    Release();
    EXPECT_EQ(order("B"), 5);
  }
}

TEST_F(PlacingTest, ASwipeThatBeginsInItsAreaIsToldOnce) {
  using Swipe = SwipeDetectorCustom::SwipeType;
  // 0.09 is too short for a swipe. The longer part decides, so (-0.5, 0.2) is Left; when both are
  // equal, as in (0.3, 0.3), the vertical one wins.
  EXPECT_EQ(SwipeDetectorCustom::GetSwipeType({}, {0.09f, 0}), std::nullopt);
  EXPECT_EQ(SwipeDetectorCustom::GetSwipeType({}, {0.3f, 0.3f}), Swipe::Up);
  EXPECT_EQ(SwipeDetectorCustom::GetSwipeType({}, {-0.5f, 0.2f}), Swipe::Left);
  Make("", R"json("Area": { "picture": "spoon", "size": [4, 4], "collider": "box", "SwipeDetectorCustom": {
      "swipeArea": "Middle", "OnSwipeDown": ["Ear.Hear(\"down\")"] },
      "children": { "Middle": { "collider": { "size": [1, 1] } } } })json");
  // (1, 1) lies on Area, which reaches to 2, but outside Middle, which reaches only to 0.5.
  Drag({1, 1}, {1, -1});
  EXPECT_EQ(Heard(), "");
  for (int i = 0; i < 2; ++i) Drag({}, {0.2f, -3});
  EXPECT_EQ(Heard(), "down");
}

TEST_F(PlacingTest, AStepIsOverWhenAllItsItemsHaveArrived) {
  SceneObject& level = Make("", R"json(
    "Bowl": { "at": [3, 0], "children": { "Soup": { "picture": "droplet", "alpha": 0 } } },
    "Egg#": { "repeat": [{ "at": [-3, 0] }, { "at": [-3, 4] }], "picture": "egg", "size": [2, 2], "order": 5,
      "collider": "box", "HandlePickStepItem": { "_positionInterac": "Bowl", "_spriteInBowl": "Soup",
        "_returnToStartPosition": true, "OnBeginDrag": ["Step.CheckPickItem(Egg#)"] } },
    "Step": { "HandlePickStep": { "_itemStep": "Egg*", "_isShake": true, "isSoundPlaying": false,
                                  "OnEndStep": ["Ear.Hear(\"over\")"] } })json");
  SceneObject& egg = *level.FindObject("Egg1");
  Frames(1);
  Drag({-3, 0}, {3, 0});  // the step hasn't begun
  // The pick calls CheckPickItem at once. As the step isn't running, this costs a heart, 5 to 4,
  // and the egg goes home uncounted.
  EXPECT_EQ(Hearts(), 4);
  EXPECT_EQ(egg.Get<Picture>()->Order(), 5);
  Wait(0.3f);
  EXPECT_EQ(egg.Position(), Vec3(-3, 0));

  level.Find<HandlePickStep>()->StartStep();
  Hold({-3, 0});
  EXPECT_EQ(egg.Get<Picture>()->Order(), 25);
  LevelManager::Instance().PauseTime();
  LevelManager::Instance().ContinueTime();
  EXPECT_EQ(egg.Get<Picture>()->Order(), 5);
  Release();
  // The bowl takes what lies within 1 of its centre, the limit included: 1.9 is 1.1 away and
  // fails, 2 is exactly 1 away and counts.
  Drag({-3, 0}, {1.9f, 0});
  Wait(0.3f);
  EXPECT_EQ(egg.Position(), Vec3(-3, 0));
  Drag({-3, 0}, {2, 0});
  EXPECT_FALSE(egg.IsActive());
  // The step takes no second egg during the fade. Egg2 goes home and must be brought again, but no
  // heart is lost.
  Drag({-3, 4}, {3, 0});  // while the soup fades in
  EXPECT_TRUE(IsActive(level, "Egg2"));
  Wait(0.3f);
  EXPECT_EQ(Heard(), "");
  Drag({-3, 4}, {3, 0});
  EXPECT_EQ(Heard(), "over");
  EXPECT_EQ(Hearts(), 4);
}

TEST_F(PlacingTest, ItemsThatArriveTooEarlyCountWhenTheirStepBegins) {
  SceneObject& level = Make(R"json("GameLevel": { "stepList": ["First", "Second"] })json", R"json(
    "Bowl": { "at": [3, 0] },
    "Egg#": { "repeat": [{ "at": [-3, 0] }, { "at": [-3, 4] }], "picture": "egg", "size": [2, 2],
      "collider": "box", "HandlePickStepItem": { "_positionInterac": "Bowl" } },
    "First": { "HandlePickStep": { "_itemStep": ["Egg1"], "isSoundPlaying": false,
                                   "OnEndStep": ["Ear.Hear(\"first\")"] } },
    "Second": { "HandlePickStep": { "_itemStep": ["Egg2"], "isSoundPlaying": false,
                                    "OnEndStep": ["Ear.Hear(\"second\")"] } })json");
  level.Get<GameLevel>()->Play();
  Frames(1);
  // Egg2 belongs to the second step, so its arrival is remembered but ends nothing yet.
  Drag({-3, 4}, {3, 0});
  EXPECT_EQ(Heard(), "");
  Drag({-3, 0}, {3, 0});
  // Egg1 ends the first step. The second then finds its only egg already there and ends without
  // another touch.
  EXPECT_EQ(Heard(), "first second");
}

TEST_F(PlacingTest, AQuickPickWhileTheLastItemOfAGroupsStepStillPoursCostsNoHeart) {
  SceneObject& level = Make("", R"json(
    "Pot": { "at": [3, 0], "children": { "Heap": { "picture": "droplet", "alpha": 0 } } },
    "Stream": {},
    "Jar#": { "repeat": [{ "at": [-3, 0] }, { "at": [-3, 4] }, { "at": [-3, -4] }], "picture": "spoon",
      "size": [2, 2], "collider": "box", "Tovari::Bowl": { "_positionInterac": "Pot", "_milkPosition": "Pot",
        "_powderAnim": "Stream", "_spriteInBowl": "Heap", "OnBeginDrag": ["Step#.CheckPickItem(.)"] } },
    "Group": { "GroupStep": { "subSteps": "*" }, "children": {
      "Step#": { "repeat": 3, "HandlePickStep": { "_itemStep": ["Jar#"], "isSoundPlaying": false } } } })json");
  level.Find<GroupStep>()->StartStep();
  Frames(1);
  Drag({-3, 4}, {3, 0});  // the first jar is still to come
  EXPECT_EQ(Hearts(), 4);
  Wait(0.3f);
  Drag({-3, 0}, {3, 0});
  // Jar1 is in the pot, but its step still runs, so Jar2 comes a moment too early. It is sent back
  // unpoured, and the hearts stay at 4.
  Drag({-3, 4}, {3, 0});
  EXPECT_EQ(Hearts(), 4);
  EXPECT_EQ(level.FindObject("Jar2")->Position(), Vec3(-3, 4));
  // Only the very next jar is forgiven; Jar3 is two steps ahead and costs a heart.
  Drag({-3, -4}, {3, 0});  // that was the one after the next
  EXPECT_EQ(Hearts(), 3);
}

TEST_F(PlacingTest, PropsAnswerTheFingerAndTheSurfaceUnderThem) {
  SceneObject& level = Make("", R"json(
    "Lid": { "at": [-3, 4], "picture": "spoon", "size": [2, 2], "collider": "box",
      "LidItem": { "OnComplete": ["Ear.Hear(\"open\")"] } },
    "Tap": { "at": [3, 4], "size": [2, 2], "collider": "box",
      "HoldItem": { "OnHold": ["Ear.Hear(\"on\")"], "OnStopHold": ["Ear.Hear(\"off\")"] } },
    "Cup": { "at": [-3, 0], "picture": "spoon", "size": [2, 2], "order": 3, "collider": "box",
      "ItemInterac": { "_positionInterac": "Saucer", "OnInterac": ["Ear.Hear(\"there\")"] } },
    "Saucer": { "at": [3, 0] },
    "Dirt": { "at": [0, -4], "picture": "sponge", "size": [2, 2], "scratch": { "brush": 9 } },
    "Shine": { "picture": "droplet", "alpha": 0, "HandleObjWithProgress": {
      "_isScale": true, "_isFade": true, "_eraseProgress": "Dirt", "_spriteObj": ".", "_transform": "." } },
    "Book": { "picture": "egg", "SpriteSwapAnimation": { "_spriteList": ["egg", "spoon", "droplet"] } })json");
  Frames(1);
  for (int tap = 0; tap < 2; ++tap) Drag({-3, 4.5f}, {-3, 4.5f});
  Wait(0.2f);
  EXPECT_EQ(Heard(), "open");
  EXPECT_FALSE(IsActive(level, "Lid"));
  Drag({3, 4}, {3, 4});
  EXPECT_EQ(Heard(), "on off");

  // The saucer's reach is 1, so 1.9 just misses and 2 counts. The loop starts from wherever the
  // cup now lies, and its second arrival isn't told again.
  Drag({-3, 0}, {1.9f, 0});
  EXPECT_EQ(Heard(), "");
  for (int time = 0; time < 2; ++time) Drag(level.FindObject("Cup")->Position(), {2, 0});
  EXPECT_EQ(Heard(), "there");
  EXPECT_EQ(level.FindObject("Cup")->Get<Picture>()->Order(), 3);

  SceneObject& shine = *level.FindObject("Shine");
  EXPECT_EQ(shine.Scale().x, 0);
  // The brush is large enough to erase the whole card with one scratch. Progress jumps from 0 to
  // 1, and the scale and alpha of Shine follow it.
  level.Find<ScratchCard>()->ScratchAt({0, -4});
  Frames(1);
  EXPECT_EQ(shine.Scale().x, 1);
  EXPECT_EQ(shine.Get<Picture>()->Alpha(), 1);
  Wait(0.6f);
  EXPECT_EQ(level.FindObject("Book")->Get<Picture>()->Image(), Image("droplet"));
}

}  // namespace
