/*
 * Tries out the statue level's wrapper and brushes on small scenes with a painting controller on
 * the root. Each test moves a finger frame by frame, since contacts and tears are noticed while
 * frames run, and then checks the hearts or the objects that are left.
 */
#include "game/levels/StatueLevel/Painting.h"
#include "tests/kits/KitTest.h"

namespace {

class StatueTest : public KitTest {};

TEST_F(StatueTest, AWrapperTearsOnlyAfterItsTap) {
  SceneObject& level = Make(R"json("Tovari::Painting::PaintingController": {})json", R"json(
    "Paper": { "zone": [2, 2], "collider": "box",
               "Tovari::Paper": { "_paintingController": "/", "_paperSprite": "." } },
    "Sleeve": { "children": { "Wrapper": {
      "Vessar::Tearable": {
        "_maskTransform": "Tear", "_endTransformMask": "End", "_pieceTransform": "Curl",
        "_endTransformPiece": "End", "_paperAni": "Tearing" },
      "children": {
        "Tear": { "at": [0, 2] }, "End": {}, "Tearing": {}, "Curl": { "zone": [1, 1], "body": true } } } } })json");
  // Twelve frames of 0.8 each take the finger from y 0 down to -8.8, far past the paper's lower
  // edge at -1.
  auto pullDown = [] {
    for (int frame = 0; frame < 12; ++frame) Hold({0, -0.8f * static_cast<float>(frame)});
    Release();
  };

  // It begins on the paper, in a step that has no wrapper.
  pullDown();
  // Tear still stands where the template put it, so the pull has not moved the mask.
  EXPECT_EQ(level.FindObject("Tear")->Position().y, 2);

  // This call is what the tap leads to; after it the same pull tears the wrapper.
  level.Find<Vessar::Tearable>()->OnPlayAnimationPaper();
  pullDown();
  EXPECT_FALSE(level.FindObject("Wrapper"));
  // Curl was a child of the wrapper and is still found after that is gone, so it must have been
  // taken out first to fall by itself.
  EXPECT_TRUE(level.FindObject("Curl")->Get<Body>()->IsFalling());
}

TEST_F(StatueTest, ADryBrushCostsAHeartOnlyInTheHand) {
  Make(R"json("Tovari::Painting::PaintingController": {})json", R"json(
    "Panda": { "zone": [2, 2], "collider": "box", "Tovari::Statue": { "_painController": "/" } },
    "Brush": { "at": [0, -4], "zone": [1, 1], "collider": "box", "tag": "Painting/Brush", "body": true,
               "Vessar::Draggable": { "_returnToStartPosition": true } })json");

  // It glides home across the statue.
  Drag({0, -4}, {0, 4});
  Wait(1);
  // The drag passes over the statue between two frames and the way home crosses it with no finger
  // down, so all five hearts remain.
  EXPECT_EQ(Hearts(), 5);

  Hold({0, -4});
  Hold({0, 0});
  // The brush now rests on the statue in the hand, and a few frames let the contact be noticed.
  Frames(3);
  EXPECT_EQ(Hearts(), 4);
}

TEST_F(StatueTest, AWrongPotOnTheWayCostsOneHeart) {
  // Touching the pot runs its OnCollisionBrush list, which calls CheckColorByIndex() on the brush.
  Make(R"json("Tovari::Painting::PaintingController": {})json", R"json(
    "Panda": { "at": [0, 3], "zone": [2, 2], "collider": "box",
               "Tovari::Statue": { "_painController": "/" } },
    "Pot": { "collider": { "radius": 0.5 },
             "Tovari::Painting::CollisionColor": { "OnCollisionBrush": ["Brush.CheckColorByIndex()"] } },
    "Brush": { "at": [0, -4], "zone": [1, 1], "collider": "box", "tag": "Painting/Brush", "body": true,
               "Vessar::Draggable": {},
               "Tovari::Painting::ItemPainting": {
                 "_postion": [0, -4], "_paintingController": "/", "_indexItemStep": 1 } })json");

  // The brush goes from its place over the pot at (0, 0) to the statue at (0, 3) in a single grip.
  // Both touches could cost a heart, but together they may cost only one.
  for (Vec2 place : {Vec2(0, -4), Vec2(0, 0), Vec2(0, 3)}) {
    Hold(place);
    Frames(3);
  }
  EXPECT_EQ(Hearts(), 4);
}

}  // namespace
