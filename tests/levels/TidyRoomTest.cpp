/*
 * Drags a drum in a room-sorting level while a button of the interface covers part of it, and
 * checks that the drum gets back its drawing order and its angle wherever the drag begins or ends.
 */
#include "engine/draw/Picture.h"
#include "game/shell/level/GameLevel.h"
#include "tests/kits/KitTest.h"

namespace {

class TidyRoomTest : public KitTest {};

TEST_F(TidyRoomTest, AThingLiesAsBeforeWhenItsDragBeginsOrEndsOnTheInterface) {
  SceneObject& level = Make(R"json(
    "Quorin::Level::RoomSort::DragController": {},
    "Quorin::Level::RoomSort::RoomSortLevelController": { "_items": "Drum" })json",
                            R"json(
    "Button": { "at": [-1, 0], "zone": [1, 1], "hits": true },
    "Drum": { "picture": "drum", "size": [3, 3], "Quorin::Level::RoomSort::RoomSortItem": {
      "_isDraggable": true, "_correctItemData": { "LocalPosition": [0, 4] },
      "_baseItemData": { "Rotation": [0, 0, 30], "SortingOrder": 20 } } })json");
  level.Find<GameLevel>()->Play();
  const Picture& drum = *level.FindObject("Drum")->Get<Picture>();

  // The button covers x -1.5 to -0.5 and the drum -1.5 to 1.5, so this drag begins on both.
  Drag({-1, 0}, {2, 0});
  EXPECT_NEAR(drum.Position().x, 2, 0.01f);
  EXPECT_EQ(drum.Order(), 20);

  Hold({2, 0});
  // A held thing is drawn 100 higher, here 20 + 100, and must come back to 20 even when it is let
  // go over the button.
  EXPECT_EQ(drum.Order(), 120);
  Hold({-1, 0});
  Release();
  EXPECT_EQ(drum.Order(), 20);
  EXPECT_NEAR(drum.Object().Angle(), 30, 0.01f);
}

}  // namespace
