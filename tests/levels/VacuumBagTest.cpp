/*
 * Puts an item's picture into a zip bag, sets the bag's sorting orders and ends its drag by a
 * direct call to OnTimeout(), then checks that the sealed picture keeps the order it was given.
 */
#include "game/levels/VacuumBagLevel/VacuumBagLevel.h"
#include "tests/kits/KitTest.h"

namespace {

using namespace Quilmar::LevelVacuumSuction;
using VacuumBagTest = KitTest;

TEST_F(VacuumBagTest, APauseLeavesASealedBagUnderTheMachinesLid) {
  SceneObject& level = Make("", R"json(
    "Item": { "at": [0, 5], "picture": "carrot", "order": 5, "collider": "box",
      "LevelVacuumSuction::Draggable": {} },
    "Bag": { "picture": "carrot", "collider": "box", "LevelVacuumSuction::Draggable": {},
      "Quilmar::LevelVacuumSuction::Zip": { "_fx": "Twinkle" },
      "children": { "Sealed": { "picture": "carrot" }, "Twinkle": { "effect": "sparkle" } } })json");
  Zip& bag = *level.Find<Zip>();
  bag.SetItemSprite(*level.FindObject("Item")->Get<Quilmar::LevelVacuumSuction::Draggable>());
  // The item draws at 5, but the sealed picture has to follow the first number here, 2, also after
  // the timeout.
  bag.SetSortingOrder(2, 1);
  bag.ZipDraggable().OnTimeout();
  EXPECT_EQ(level.FindObject("Sealed")->Get<Picture>()->Order(), 2);
}

}  // namespace
