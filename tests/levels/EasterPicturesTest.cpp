/*
 * Drives a colouring region and a box of pieces through simulated touches, on small levels written
 * as JSON. MakeRegion builds the colouring level and brings it to the point where the pencil is
 * taken, and two tests then hold strokes on the region and ask its card whether input is on. The
 * last test taps a box in quick succession and counts which children have changed their parent.
 * The waits between touches are part of what is tested, since they decide which animation a touch
 * falls into.
 */
#include "engine/scratch/ScratchCard.h"
#include "tests/kits/KitTest.h"

namespace {

class EasterColouringTest : public KitTest {
 protected:
  // One region in the middle with its pencil taken, and a button of the interface at the right.
  ScratchCard& MakeRegion() {
    SceneObject& level = Make("", R"json(
      "Row": { "children": { "Pencil": { "at": [0, -6], "zone": [2, 2], "collider": "box",
                                         "EasterColouringLevel::Pencil": { "_id": 1 } } } },
      "Button": { "at": [4, 0], "zone": [2, 2], "hits": true },
      "Egg": { "at": [0, -0.8], "shown": ["StartStep()"],
        "EasterColouringLevel::Drawing": { "_sortingGroup": "Veil", "_toolEggStep1": "Row", "_drawingList": "." },
        "EasterColouringLevel::DrawingScratch": { "ScratchList": "Region", "ListBorderDraw": "Region" },
        "children": {
          "Veil": { "active": false, "group": true },
          "Region": { "picture": "egg", "size": [4, 4], "group": true, "collider": "box", "scratch": "restore",
            "EasterColouringLevel::DrawWrongCorrect": { "_id": 1, "_scratchCardManager": "." } } } })json");
    // The level gets 2.5 seconds to arrive before the press at (0, -6), the pencil's place. A
    // stroke made before that press would have no pencil to colour with.
    Wait(2.5f);
    Hold({0, -6});
    Release();
    return *level.Find<ScratchCard>();
  }
};

TEST_F(EasterColouringTest, AReleaseOverTheInterfaceEndsTheStroke) {
  ScratchCard& card = MakeRegion();
  Hold({});
  ASSERT_TRUE(card.IsInputOn());
  // The finger slides from the region, which is 4 wide, to the button at x = 4 without lifting, so
  // the release falls on the interface and not on the picture.
  Hold({4, 0});
  Release();
  Wait(0.4f);
  EXPECT_FALSE(card.IsInputOn());
  EXPECT_FLOAT_EQ(card.Object().Scale().x, 1);
}

TEST_F(EasterColouringTest, AStrokeRightAfterAnotherColoursToo) {
  ScratchCard& card = MakeRegion();
  Hold({});
  Release();
  // There is no wait after the release, so the second stroke begins while the first one may still
  // be settling.
  Hold({});
  EXPECT_TRUE(card.IsInputOn());
}

using EasterPictureTest = KitTest;

TEST_F(EasterPictureTest, QuickTapsThrowFourPiecesEachAndLeaveTheBoxItsShape) {
  SceneObject& level = Make("", R"json(
    "Thrown": { "at": [0, 4] },
    "Reach": { "LimitObjectHolder": { "_tfMin": "Thrown", "_tfMax": "Thrown" } },
    "Box": { "scale": 0.5, "zone": [4, 4], "collider": "box", "QoxCommon::Button2D": {},
      "PictureLevel::Box": { "_pieceList": "*", "_parentAfterThrow": "Thrown" },
      "children": { "Piece#": { "repeat": 10, "PictureLevel::Piece": {},
                                "LimitMovementArea": { "_enabled": false, "_limitObjectHolder": "Reach" } } } },
    "Step": { "shown": ["StartStep()"],
      "PictureLevel::AssemblingPieces": { "_box": "Box", "_tfMin": "Thrown", "_tfMax": "Thrown" } })json");
  auto tap = [](float seconds) {
    Hold({});
    Release();
    Wait(seconds);
  };
  SceneObject& box = *level.FindObject("Box");
  // The second tap follows after 0.05 seconds, while the first throw is still under way. Both must
  // count in full: 10 pieces less 4 and 4 leaves the 2 expected below.
  tap(0.05f);
  tap(0.5f);
  EXPECT_EQ(box.ChildCount(), 2);
  EXPECT_FLOAT_EQ(box.Scale().y, 0.5f);
  // Just 2 pieces are left for the third tap, so it throws fewer than four, and the emptied box
  // goes inactive.
  tap(0.5f);
  EXPECT_EQ(level.FindObject("Thrown")->ChildCount(), 10);
  EXPECT_FALSE(box.IsActive());
}

}  // namespace
