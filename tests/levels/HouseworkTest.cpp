/*
 * Tries out household levels at the moments when a drag or a timer is cut short: by a pause, by
 * the end of the level or by a drop in the wrong place. Small levels are written as JSON, and the
 * ladle test loads the whole shoe level. The checks compare what the player would see, such as
 * order, size, place and tint, before and after the interruption.
 */
#include "engine/scene/Content.h"
#include "engine/scene/World.h"
#include "game/kits/condition/Detection.h"
#include "game/kits/phase/DragAndDropByCollider.h"
#include "tests/kits/KitTest.h"

namespace {

using HouseworkTest = KitTest;

TEST_F(HouseworkTest, APauseLeavesThingsOnTheSofaAtTheirOwnOrder) {
  SceneObject& level = Make("", R"json(
    "Toy": { "zone": [1, 1], "order": 14, "collider": "box", "DragAndDropByCollider": {} },
    "Gather": { "SofaLevel::RemoveItems": { "_dragObjectList": "Toy" } })json");
  level.Find<Step>()->InitStep();
  level.Find<Step>()->StartStep();
  DragAndDropByCollider& toy = *level.Find<DragAndDropByCollider>();
  // Called directly and without a pick before it, as a pause would do. An order that was not
  // raised must not be lowered, so it stays at 14.
  toy.OnColliderUp();
  EXPECT_EQ(toy.Model().Order(), 14);
}

TEST_F(HouseworkTest, AFallingStoneCountsOnceAndNotAfterItsLevel) {
  for (bool isLeft : {false, true}) {
    SceneObject& level = Make("", R"json(
      "Stone": { "collider": "circle", "body": true, "PlaySound": {},
                 "Vessar::LevelShoe::Stone": { "_sound": ".", "_count": 1 } })json");
    int counted = 0;
    // The count comes through a shared action, so the listener is removed at the end of each
    // round. It refers to the local counted of that round.
    Listener listener = StepConditionDetector::CountAction.Add(&level, [&counted] { ++counted; });
    level.Find<Vessar::Detectable>()->Detect();
    level.Find<Vessar::Detectable>()->Detect();
    // Detecting the stone does not count at once. If the stone is destroyed before its delay has
    // passed, the count must stay at 0, and otherwise two detections give 1.
    if (isLeft) World::Destroy(*level.FindObject("Stone"));
    Wait(2.5f);
    StepConditionDetector::CountAction.Remove(listener);
    EXPECT_EQ(counted, isLeft ? 0 : 1);
  }
}

TEST_F(HouseworkTest, ALadleLetGoDuringAPauseStirsNoMore) {
  SceneObject& level = Content::Make("game/levels/ShoeLevel/level.json");
  Frames(2);
  level.FindObject("AtTub")->SetActive(true);
  level.FindObject("Mix")->SetActive(true);
  Frames(2);
  Drag(level.FindObject("Ladle")->Position(), level.FindObject("ForLadle")->Position());
  Picture& suds = *level.FindObject("Water")->Get<Picture>();
  // Stirring changes the tint of the water, so a tint that differs after 0.2 seconds means that
  // stirring goes on.
  auto isStirred = [&suds] {
    Color before = suds.Tint();
    Wait(0.2f);
    return !(suds.Tint() == before);
  };
  Hold(level.FindObject("Handle")->Position());
  EXPECT_TRUE(isStirred());
  // A panel of 30 by 30 with order 999 lies over everything while time stands still, so the
  // release falls on it and not on the handle.
  SceneObject& settings = Make("", R"json("Panel": { "zone": [30, 30], "hits": true, "order": 999 })json");
  Clock::SetTimeScale(0);
  Release();
  // The panel goes and the clock runs again before the check, since with time stopped the tint
  // could not change in any case.
  World::Destroy(settings);
  Clock::SetTimeScale(1);
  EXPECT_FALSE(isStirred());
}

TEST_F(HouseworkTest, AThingDroppedInAWrongPlaceComesBackAtItsOwnSize) {
  SceneObject& level = Make("", R"json(
    "Place": { "at": [0, 5] },
    "Clock": { "zone": [2, 2], "collider": "box", "Tovari::EasterCleanLevel::ItemDraggable": {},
               "Tovari::EasterCleanLevel::Step1SortingItem": { "correctPoints": "Place" } },
    "Tidy": { "PlaySound": {}, "Tovari::EasterCleanLevel::EasterCleanStep1Sort": {
      "_sortingItemList": "Clock", "_pickUpSound": ".", "_correctPositionSound": "." } })json");
  level.Find<Step>()->StartStep();
  SceneObject& clock = *level.FindObject("Clock");
  Hold({0, 0});
  Hold({3, 0});
  Wait(0.6f);
  // Makes sure that the clock has grown in the hand. Without this the size check after the return
  // would prove nothing.
  ASSERT_GT(clock.Scale().x, 1.05f);
  Release();
  Wait(0.6f);
  EXPECT_NEAR(clock.Scale().x, 1, 0.001f);
  EXPECT_NEAR(clock.Position().x, 0, 0.001f);
}

}  // namespace
