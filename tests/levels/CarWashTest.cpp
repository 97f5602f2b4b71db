/*
 * Checks the scratch steps of the car wash: blobs that must first come out and then be wiped, and
 * a floor cleaned with a vacuum. The brushes, at 4, are larger than the pictures, at 2, so a
 * single touch finishes a card. That lets the tests count exact events without rubbing.
 */
#include "game/levels/CarWashLevel/MultiScratchCardManager.h"
#include "game/levels/CarWashLevel/ScratchSteps.h"
#include "game/shell/level/LevelManager.h"
#include "tests/kits/KitTest.h"

namespace {

using namespace CarWashLevel;

class CarWashTest : public KitTest {};

TEST_F(CarWashTest, BlobsComeOutUnderTheFingerAndAreCountedOnce) {
  SceneObject& level = Make(
      R"json("CarWashLevel::MultiScratchCardManager": {
      "_scratches": "Blob*", "OnAllSpriteEnabled": ["Ear.Hear(\"out\")"], "OnScratchComplete": ["Ear.Hear(\"wiped\")"] })json",
      R"json("Blob#": { "repeat": 2, "spread": [6, 0], "picture": "cookie", "width": 2, "collider": "box",
      "scratch": { "brush": 4 }, "CarWashLevel::Scratch": {} })json");
  auto& blobs = *level.Get<MultiScratchCardManager>();
  Ref<Scratch> left = level.FindObject("Blob1")->Get<Scratch>();
  Ref<Scratch> right = level.FindObject("Blob2")->Get<Scratch>();
  blobs.Init();
  Frames(2);
  Hold({-3, 0});
  // The finger rests on the left blob, but the colliders are not on yet, so it must not come out.
  EXPECT_EQ(blobs.NumSpriteEnable(), 0);
  // Switching the colliders on under a resting finger is enough; no new press is needed.
  blobs.ToggleCollider(true);
  Frames(3);
  EXPECT_EQ(blobs.NumSpriteEnable(), 1);
  EXPECT_FALSE(level.FindObject("Blob1")->Get<Collider>()->IsEnabled());
  left->EnableInput(true);
  Frames(3);
  EXPECT_EQ(blobs.NumScratchComplete(), 1);
  // The right blob takes scratches before it has come out. One touch then does both, and each
  // count must rise by just one, to 2.
  right->EnableInput(true);
  Hold({3, 0});
  Frames(3);
  EXPECT_EQ(blobs.NumSpriteEnable(), 2);
  EXPECT_EQ(blobs.NumScratchComplete(), 2);
  EXPECT_EQ(Heard(), "out wiped");
  Release();
}

TEST_F(CarWashTest, APauseTakesTheVacuumOutOfTheHandAndAFinishedFloorCounts) {
  SceneObject& level =
      Make(R"json("CarWashLevel::CarWashLevelController": { "_rootLevel": "Wash", "_steps": "Floor" })json",
           R"json("Wash": { "children": { "Floor": {
      "active": false, "CarWashLevel::CarWashVacuumCarStep": { "_tool": "Vacuum", "_scratchCard": "Dust" }, "children": {
        "Dust": { "at": [1, 3], "picture": "cookie", "width": 2, "scratch": { "brush": 4 } },
        "Vacuum": { "at": [1, -3], "picture": "spoon", "size": [2, 2], "CarWashLevel::CarWashTool": {} } } } } })json");
  auto& wash = *level.Get<CarWashLevelController>();
  Ref<CarWashTool> vacuum = level.Find<CarWashTool>();
  wash.Play();
  wash.ChangeStep(ECarWashStepType::VacuumCar, 0.1f);
  Wait(0.3f);
  Hold({1, -3});
  EXPECT_FALSE(vacuum->IsBeingHeld()) << "it still slides in";
  Release();
  Wait(0.5f);
  Hold({1, -3});
  EXPECT_TRUE(vacuum->IsBeingHeld());
  Hold({1, 3});
  Frames(2);
  // No frame runs before the next check, so the pause itself must take the vacuum away and put it
  // back at its start.
  LevelManager::Instance().PauseTime();
  EXPECT_FALSE(vacuum->IsBeingHeld());
  EXPECT_EQ(vacuum->LocalPosition(), Vec3(1, -3));
  EXPECT_TRUE(level.FindObject("Floor")->IsActive());
  // Time is never continued here. The floor was finished before the pause, so its step must still
  // close.
  Wait(0.6f);
  EXPECT_FALSE(level.FindObject("Floor")->IsActive());
  Release();
}

}  // namespace
