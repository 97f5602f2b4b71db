/*
 * Checks the draggable things of several sorting levels together with the steps that judge them.
 * The scenes are small JSON pieces, and the tests look at hearts, positions, drawing order and
 * completion after simulated drags. Most of the cases repeat or interrupt something, to show that
 * a count or a change of order is applied once.
 */
#include "game/kits/condition/StepConditionDetector.h"
#include "game/kits/sorting/FlowerDraggable.h"
#include "game/kits/sorting/WorldDraggable.h"
#include "game/shell/level/GameLevel.h"
#include "game/shell/level/LevelManager.h"
#include "tests/kits/KitTest.h"

namespace {

using SortingTest = KitTest;

TEST_F(SortingTest, AFlowerOutOfTurnGoesBackToWhereItWoke) {
  SceneObject& level = Make("", R"json(
    "Sort": { "Tovari::Step3Sort": {} },
    "Flower": { "at": [2, 3], "picture": "tulip", "size": [2, 2], "collider": "box",
                "EvecheriaSort::ItemDraggable": { "_step3Sort": "Sort" } })json");
  SceneObject& flower = *level.FindObject("Flower");
  Drag({2, 3}, {0, 0});
  Wait(0.4f);
  // The step has not started, so the drop counts as a mistake: one of five hearts goes and the
  // flower returns.
  EXPECT_EQ(Hearts(), 4);
  EXPECT_EQ(flower.Position(), Vec3(2, 3));
  // Once the step runs, the same drag is accepted, so the hearts stay at 4 and the flower stays
  // near the drop.
  level.Find<Tovari::Step3Sort>()->StartStep();
  Drag({2, 3}, {0, 0});
  EXPECT_EQ(Hearts(), 4);
  EXPECT_LT(FlatDistance(flower.Position(), Vec3()), 0.05f);
}

TEST_F(SortingTest, AThingThatCountsItselfAndTellsItsStepCountsOnce) {
  SceneObject& level =
      Make(R"json("GameLevel": { "stepList": "Sort" }, "Vessar::StepConditionDetector": {})json",
           R"json("Sort": { "Tovari::Step3Sort": { "ConditionCount": 2 } })json");
  level.Get<GameLevel>()->Play();
  auto& step = *level.Find<Tovari::Step3Sort>();
  StepConditionDetector::CountAction.Raise();
  // The raised action and this call fall in one frame and count as one of the two needed. After a
  // frame has passed, the next call counts again and completes the step.
  step.OnDone();
  EXPECT_FALSE(step.IsStepCompleted());
  Frames(1);
  step.OnDone();
  EXPECT_TRUE(step.IsStepCompleted());
}

TEST_F(SortingTest, AFlowerIsLoweredOnceForEachRaise) {
  SceneObject& level = Make("", R"json(
    "Spot": { "at": [4, 4] },
    "Flower": { "picture": "tulip", "size": [2, 2], "order": 5, "collider": "box",
                "LevelMedicineSort::ItemDraggable": {},
                "FlowerLevel::FlowerSort": { "correctPoints": "Spot" } })json");
  const Picture& flower = *level.FindObject("Flower")->Get<Picture>();
  auto pause = [] {
    LevelManager::Instance().PauseTime();
    LevelManager::Instance().ContinueTime();
  };
  // Nothing has been raised yet, so this pause must not take 20 off the order and leave -15.
  pause();
  EXPECT_EQ(flower.Order(), 5);
  Hold({});
  EXPECT_EQ(flower.Order(), 25);
  // The pause lowers the held flower from 25 to 5; the release that follows must not lower it a
  // second time.
  pause();
  EXPECT_EQ(flower.Order(), 5);
  Release();
  EXPECT_EQ(flower.Order(), 5);
  Drag({}, {1, 0});
  EXPECT_EQ(flower.Order(), 5);
}

TEST_F(SortingTest, APictureForTheMapKeepsItsSizeAndWhatItsListenerGaveIt) {
  SceneObject& level = Make("", R"json(
    "Thing": { "picture": "tulip", "size": [2, 2], "scale": 0.5, "order": 2, "collider": "box",
               "LevelWorldSort::ItemDraggable": { "_rotate": true, "_scale": true } })json");
  auto& item = *level.Find<LevelWorldSort::ItemDraggable>();
  Drag({}, {});
  Wait(0.2f);
  EXPECT_FLOAT_EQ(item.Object().Scale().x, 0.5f);
  // The listener changes the order during the end of the drag. Its 9 must outlast the item's own
  // tidying up, which would otherwise bring back the 2.
  item.SetSortingOrder(true).OnEndDrag.Add(
      &item, [&] { item.SetIsRotating(false).SetSortingOrder(false, 9).Disable(); });
  Hold({});
  Wait(0.2f);
  EXPECT_EQ(level.Find<Picture>()->Order(), 6);
  Release();
  Wait(0.2f);
  EXPECT_EQ(level.Find<Picture>()->Order(), 9);
  // The remainder is the distance to the nearest full turn, so 359.995 degrees passes just as
  // 0.005 does.
  EXPECT_NEAR(std::remainder(item.Object().Angle(), 360.0f), 0, 0.01f);
}

}  // namespace
