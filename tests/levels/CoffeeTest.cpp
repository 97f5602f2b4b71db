/*
 * Puts the sugar tongs through presses that lead nowhere and then one full trip from pot to cup.
 * The drag controller must be told to update before it passes the finger on to them.
 */
#include "game/kits/dragstep/Coffee.h"
#include "tests/kits/KitTest.h"

namespace {

using namespace Tovari::Cooking;

class CoffeeTest : public KitTest {};

TEST_F(CoffeeTest, TheTongsKeepTheirOrderAfterIgnoredPressesAndDropOneCubeOnce) {
  SceneObject& level = Make(R"json("Tovari::Core::DragController": { "_items": "Tongs" })json", R"json(
      "Home": {}, "Pot": { "at": [-3, 0] }, "Cup": { "at": [0, 3] },
      "Tongs": { "picture": "spoon", "size": [2, 2], "order": 40,
        "Tovari::Cooking::Coffee::SugarTongs": {
          "_pickUpPos": "Pot", "_dropPos": "Cup", "_backPosition": "Home", "_frontTongs": "Arm",
          "_frontTongAnimation": "Arm", "_srSugar": "Cube", "_goSugarHolding": "Cube",
          "_onDropSugar": ["Ear.Hear(\"plop\")"] },
        "children": { "Cube": { "picture": "ice" }, "Arm": { "picture": "spoon", "TweenPlayer": {} } } })json");
  level.Get<Tovari::Core::DragController>()->SetIsUpdate(true);
  auto& tongs = *level.Find<DragStepItem>();
  Drag({}, {1, 0});
  Hold({});
  // Made interactable again in the middle of a press, the tongs must not take a raised order for
  // their own 40.
  tongs.SetInteractable(true);
  Release();
  EXPECT_EQ(tongs.Object().Get<Picture>()->Order(), 40);

  Hold({});
  Hold({-3, 0});
  Frames(3);
  Hold({0, 3});
  Release();
  // The cube is already in the cup, so a second drag there must not drop another.
  Drag({0, 3}, {0, 3});
  Wait(1);
  EXPECT_EQ(Heard(), "plop");
}

}  // namespace
