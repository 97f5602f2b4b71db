/*
 * Lets a random item come out of a basket, puts it down at once and checks that it rests at its
 * own place in full size.
 */
#include "tests/kits/KitTest.h"

namespace {

using FridgeTest = KitTest;

TEST_F(FridgeTest, AThingThatIsPlacedWhileItStillGrowsInTheHandKeepsItsSize) {
  SceneObject& level = Make("", R"json(
    "Basket": { "at": [0, -4], "zone": [2, 2], "collider": "box",
                "FridgeSort::Basket": { "_items": "Milk" },
                "Interactable": { "_onMouseDown": [".SpawnRandomItem()"] } },
    "Stocked": {},
    "Milk": { "at": [1, 0], "picture": "glass-of-milk", "size": [2, 2], "collider": "box",
              "LevelMedicineSort::DragAnimation": { "scale": true },
              "FridgeSort::FridgeItem": { "autoConnectDragAnimation": true, "frontTransform": "Stocked" } })json");
  // The basket's item list names nothing but the milk, so the random spawn has one possible
  // result.
  SceneObject& milk = *level.FindObject("Milk");
  Hold({0, -4});
  Release();
  Wait(1);
  Hold({});
  // Released without a wait, so the growing in the hand is cut short.
  Release();
  Wait(0.3f);
  EXPECT_EQ(milk.Position(), Vec3(1, 0));
  EXPECT_FLOAT_EQ(milk.Scale().x, 1);
}

}  // namespace
