/*
 * Checks three tools of the grill levels: a heat gauge, a skewer that is filled piece by piece,
 * and a sauce brush. The gauge is called directly and read through its needle, while the other two
 * start their step and are then worked by touch. Results are read from the hearts that are left
 * and from the words that the steps' events send to the Ear, which Heard returns.
 */
#include "game/kits/controls/ProgressGrill.h"
#include "game/shell/level/Step.h"
#include "tests/kits/KitTest.h"

namespace {

class GrillingTest : public KitTest {};

TEST_F(GrillingTest, TheGaugeKeepsItsEndsAndRestsAfterAPunishment) {
  SceneObject& level = Make(R"("GameLevel": {})", R"(
      "Gauge": { "ProgressGrill": { "_validZone": [50, 80], "_speedDecrease": 10, "_inscreaseProgressValue": 30 },
        "children": { "Track": { "zone": [100, 1] }, "Needle": {} } })");
  ProgressGrill& gauge = *level.Find<ProgressGrill>();
  auto heat = [&] { return level.FindObject("Needle")->LocalPosition().x; };
  // On a track 100 wide, half is 50, the lower end of the valid zone. Adding 30 gives 80, its
  // upper end, and both ends count as valid. Another 30 would make 110, so the needle stops at
  // 100.
  gauge.SetBarNormalized(0.5f);
  EXPECT_TRUE(gauge.IsValid());
  gauge.Add();
  EXPECT_TRUE(gauge.IsValid());
  gauge.Add();
  EXPECT_EQ(heat(), 100);

  gauge.SetActive(true);
  gauge.Punish();
  // The gauge is active and loses heat with time, yet 0.4 seconds after the punishment the needle
  // has not moved, though the heart is already gone.
  Wait(0.4f);
  EXPECT_EQ(heat(), 100);
  EXPECT_EQ(Hearts(), 4);
  // By 1.5 seconds in all, the rest is over and the needle has come down to about 40, below the
  // valid zone.
  Wait(1.1f);
  EXPECT_NEAR(heat(), 40, 1);
}

// The skewer wants two pieces of pork and the loop drags three, one straight after the other. The
// third finds it full and must neither raise OnSkewerFull again nor cost a heart. The same two
// slots serve as hints, ingredients and sauces to keep the level small.
TEST_F(GrillingTest, QuickPiecesFillASkewerOnceAndOneTooManyCostsNothing) {
  SceneObject& level = Make(R"("GameLevel": {})", R"json(
      "Bare": { "at": [0, 3], "collider": "box", "BBQLevel::SkewerHint": { "_ingredientTypeList": ["Pork", "Pork"],
          "_hintList": "Slot*", "_ingredientList": "Slot*", "_tfStartSkewer": ".", "_goNextMark": "Next" } },
      "Next": {},
      "Twin": { "collider": { "radius": 1, "off": true }, "BBQLevel::SkewerWithSauce": {
          "_ingredientList": "Slot*", "_sauceList": "Slot*" } },
      "Slot#": { "repeat": 2, "picture": "carrot", "BBQLevel::IngredientSkewer": {} },
      "Card": { "BBQLevel::PopupHint": { "_hintSpriteList": "Slot*" } },
      "Supply": { "BBQLevel::IngredientPlate": { "_ingredientList": "Bit*" }, "children": { "Bit#": { "repeat": 2 } } },
      "Take": { "collider": "box", "children": { "Carried": { "picture": "carrot" } }, "BBQLevel::IngredientDrag": {
          "model": "Carried", "detectCollider2D": ".", "contactFilter": { "layers": ["Bare"] } } },
      "Thread": { "BBQLevel::SkewerIngredients": { "_skewerPrepareList": "Bare", "_skewerSauceList": "Twin",
          "_skewerGrillList": "Twin", "_popupHint": "Card", "OnSkewerFull": ["Ear.Hear(\"full\")"],
          "_ingredientHandleList": [{ "IngredientDrag": "Take", "Plate": "Supply" }],
          "_spriteDic": { "Pork": "carrot" }, "_spriteSauceDic": { "Pork": "carrot" } } })json");
  level.Find<Step>()->StartStep();
  Wait(0.6f);
  for (int pick = 0; pick < 3; ++pick) Drag({}, {0, 3});
  Wait(1);
  // Compared with everything that was heard, so a second call of the event would fail too.
  EXPECT_EQ(Heard(), "full");
  EXPECT_EQ(Hearts(), 5);
}

TEST_F(GrillingTest, ABrushThatIsLetGoOnTheShellStillFillsIt) {
  SceneObject& level = Make(R"("GameLevel": {})", R"json(
      "Dip": { "at": [2, 0], "zone": [1, 1] }, "Shell": { "at": [0, 3], "zone": [1, 1] },
      "Topping": { "picture": "carrot", "active": false },
      "Brush": { "collider": "box", "Vessar::Draggable": {}, "children": { "Load": { "picture": "carrot" } } },
      "Spread": { "LevelScallop::StepSpreadSauce": { "_draggable": "Brush", "_bowlSr": "Dip",
          "_sauceInTool": "Load", "_slots": [{ "TargetSr": "Shell", "EquipObject": "Topping" }],
          "_isConditionCount": false, "OnStepEnded": ["Ear.Hear(\"done\")"] } })json");
  level.Find<Step>()->StartStep();
  // One stroke takes the brush at the origin, dips it in the bowl at (2, 0) and brings it over the
  // shell at (0, 3). Two frames at each stop let the step notice where the brush is.
  for (Vec3 point : {Vec3(), Vec3(2, 0), Vec3(0, 3)}) {
    Hold(point);
    Frames(2);
  }
  Release();
  // The release itself ends nothing yet. The end of the step is heard within the next 0.3 seconds,
  // and by then the topping is shown.
  EXPECT_EQ(Heard(), "");
  Wait(0.3f);
  EXPECT_EQ(Heard(), "done");
  EXPECT_TRUE(level.FindObject("Topping")->IsActive());
}

}  // namespace
