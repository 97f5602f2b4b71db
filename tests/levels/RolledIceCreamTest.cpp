/*
 * Decorates a cup of ice cream in one step that has a piping bag first and loose sweets after it.
 * Start() builds the level and lets the step open; the tests then drag by world position and look
 * at where the bag, the sweets and their holder Treats end up. Treats stands at x 0 while it is
 * needed and moves towards Aside at x 20 when it is done.
 */
#include "game/framework/LevelRest.h"
#include "game/shell/level/Step.h"
#include "tests/kits/KitTest.h"

namespace {

class RolledIceCreamTest : public KitTest {
 protected:
  // The cup is being decorated.
  SceneObject& Start() {
    SceneObject& level = Make("", kTemplate);
    level.Find<Step>()->StartStep();
    // The bag and the sweets are dragged from fixed places, so the opening of the step has to be
    // over first.
    Wait(1.1f);
    return level;
  }

 private:
  // Repeated objects are spread evenly around their place: six sweets 2 apart lie at x -5, -3, -1,
  // 1, 3 and 5, which are the places that the test drags from. Slot* stands for all five slots.
  static constexpr const char* kTemplate = R"json(
    "Cup": { "at": [0, 3], "picture": "ice-cream" },
    "Stand": { "at": [0, 3] },
    "Middle": {},
    "Aside": { "at": [20, 0] },
    "Sparkle": { "effect": "sparkle" },
    "Holder": { "children": {
      "Bag": { "at": [-3, -3], "picture": "candy", "collider": "box", "children": { "Dollop": {} },
        "Tovari::Brelmo::IceCream1::ToppingDraggable": { "_step8": "Decorate", "_tfCheck": "Stand",
          "_goTopping": "Dollop", "_decor": "Cup" } } } },
    "Treats": { "children": {
      "Slot#": { "repeat": 5, "at": [0, 4], "spread": [0.5, 0] },
      "Sweet#": { "repeat": 6, "at": [0, -6], "spread": [2, 0], "picture": "cookie", "collider": "box",
        "Tovari::Brelmo::IceCream1::Decor1": { "_positionInterac": "Stand", "_litsPosInterac": "Slot*",
          "_step8": "Decorate", "_parent": "Cup" } } } },
    "Decorate": { "Tovari::Brelmo::IceCream1::Step8": { "_toppping": "Treats", "_tfCup": "Cup",
      "_tfCupPos": "Stand", "_tfTopping1": "Holder", "_tfTopping2": "Treats", "_tfTopping1Show": "Middle",
      "_tfHidePos": "Aside", "_goBase": "Middle", "_toppingDraggable1": "Bag",
      "_fxBlinkBlink": "Sparkle" } })json";
};

TEST_F(RolledIceCreamTest, ThePipingBagGoesHomeAfterAPause) {
  SceneObject& bag = *Start().FindObject("Bag");
  Hold({-3, -3});
  Hold({-2, 0});
  LevelRest::Hold settings;
  // The level is put at rest while the bag is in the hand, so its way home cannot begin at the
  // release. It waits at y 0 and sets off only after GiveBack().
  settings.Take();
  Release();
  Wait(1);
  EXPECT_EQ(bag.Position().y, 0);
  settings.GiveBack();
  Wait(1);
  EXPECT_EQ(bag.Position().y, -3);
}

TEST_F(RolledIceCreamTest, TheToppingCountsOnceAndTheDecorationsAreStillNeeded) {
  SceneObject& level = Start();
  Drag({-3, -3}, {0, 3});
  // The bag is moved a second time by 0.1, still within reach of the stand. If this counted as
  // another topping, the step would send Treats away before a sweet was placed.
  Drag({0, 3}, {0.1f, 3});
  Wait(0.3f);
  EXPECT_EQ(level.FindObject("Treats")->Position().x, 0);

  // Faster than they fly: each still has a slot of its own, and the sixth stays.
  for (float x : {-5, -3, -1, 1, 3, 5}) Drag({x, -6}, {0, 3});
  Wait(0.3f);
  EXPECT_GT(level.FindObject("Treats")->Position().x, 0);
  SceneObject& cup = *level.FindObject("Cup");
  // Six sweets were dropped on five slots, so one must not become a child of the cup.
  ASSERT_EQ(cup.ChildCount(), 5);
  // Five slots 0.5 apart around 0 give x -1, -0.5, 0, 0.5 and 1, taken in the order of the drops.
  for (int i = 0; i < 5; ++i) EXPECT_NEAR(cup.Child(i)->Position().x, -1 + 0.5 * i, 0.001);
}

}  // namespace
