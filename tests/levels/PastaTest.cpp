/*
 * Interrupts a lid while the box that carries it slides in from the right, and checks that the two
 * arrive together.
 */
#include "game/kits/condition/Draggable.h"
#include "tests/kits/KitTest.h"

namespace {

class PastaTest : public KitTest {};

TEST_F(PastaTest, APauseWhileTheBoxSlidesInLeavesTheLidInIt) {
  SceneObject& level = Make(R"json("Vessar::StepConditionDetector": {})json", R"json(
    "Bowl": { "at": [0, 5], "zone": [2, 2] },
    "Box": { "at": [15, -5], "children": { "Lid": { "collider": "box", "Vessar::Draggable": {} } } },
    "Close": { "Cooking::LevelPasta::StepDragLidBox": {
      "_box": "Box", "draggable": "Lid", "checkPos": "Lid", "targetSr": "Bowl", "targetObject": "Bowl" } })json");
  Vessar::Draggable& lid = *level.Find<Vessar::Draggable>();
  level.Find<Step>()->StartStep();
  Wait(0.5f);
  // Half a second in, the box is still moving. A lid sent back now to a fixed place would be left
  // behind.
  lid.OnTimeout();
  Wait(1);
  EXPECT_NEAR(lid.Position().x, 0, 0.01f);
  // At rest the lid can be taken at the box's final place, (0, -5).
  Hold({0, -5});
  EXPECT_TRUE(lid.IsDragging());
  Release();
}

}  // namespace
