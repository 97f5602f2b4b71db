/*
 * Covers a step that pours cups onto plates and a harness that plays one level out of a list. The
 * first test lands cups by touch while an earlier pour still runs and asks whether the step is
 * ending. The second plays the same level twice and looks at the children of the harness.
 */
#include "engine/draw/Camera.h"
#include "game/levels/MakeupBoxLevel/MakeupBoxLevel.h"
#include "tests/kits/KitTest.h"

namespace {

class MakeupBoxTest : public KitTest {};

TEST_F(MakeupBoxTest, ACupThatLandsDuringAPourDoesNotCountTheFirstAgain) {
  SceneObject& level = Make(R"json("camera": 10)json", R"json(
      "Place#": { "repeat": 3, "at": [0, -4], "spread": [3, 0] },
      "Plate#": { "repeat": 3, "spread": [3, 0], "group": true },
      "Other": { "picture": "cookie" },
      "Cup#": { "repeat": 3, "at": [0, -4], "spread": [3, 0], "picture": "cookie", "collider": "box",
        "Tovari::Brelmo::DragToPosition": { "_destination": "Plate#", "_doneAction": ["Fill.OnStep()"] } },
      "Fill": { "Tovari::Brelmo::Level2::Step15": { "_pourings": { "repeat": 3, "_cupDrag": "Cup#",
        "_tfCupPos": "Place#", "_goBase": "Plate#", "_goBaseClean": "Other", "_goCupAnim": "Other",
        "_srMess": "Other" } } })json");
  Step& step = *level.FindObject("Fill")->Get<Step>();
  // Cups stand at x = -3, 0 and 3, with a plate 4 above each, so a single x is enough to bring a
  // cup to its own plate.
  auto pour = [](float x) {
    Hold({x, -4});
    Hold({x, 0});
    Release();
    Wait(0.3f);
  };
  step.InitStep();
  step.StartStep();
  Wait(0.6f);
  pour(-3);
  // This cup lands about 0.3 seconds after the first, during its pour. If the first were then
  // counted again, the two cups would make three and the step would end too early.
  pour(0);
  Wait(2);
  EXPECT_FALSE(step.IsEnding());
  pour(3);
  Wait(2);
  EXPECT_TRUE(step.IsEnding());
}

TEST_F(MakeupBoxTest, TheHarnessKeepsOneLevel) {
  SceneObject& level = Make(R"json("camera": 10)json", R"json(
      "Small": { "at": [2, 2], "active": false, "Tovari::Brelmo::Level2::LevelHopTrangDiem": {} },
      "Harness": { "Tovari::Brelmo::Level2::BrelmoTestLevel": { "_levels": ["Small"] } })json");
  auto& harness = *level.Find<Tovari::Brelmo::Level2::BrelmoTestLevel>();
  harness.PlayLevel(0);
  harness.PlayLevel(0);
  // One frame passes before the children are counted, and just one level may be left.
  Frames(1);
  ASSERT_EQ(harness.Object().ChildCount(), 1);
  // The level is authored inactive at (2, 2), but when played it must be shown at x = 0.
  EXPECT_TRUE(harness.Object().Child(0)->IsShown());
  EXPECT_EQ(harness.Object().Child(0)->Position().x, 0);
  EXPECT_EQ(Camera::Level().Position().y, 1);
}

}  // namespace
