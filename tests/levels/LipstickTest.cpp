/*
 * Drags a lipstick mould before and after its step has started, to check that it follows the
 * finger only in the second case and goes home both times.
 */
#include "game/shell/level/Step.h"
#include "tests/kits/KitTest.h"

namespace {

using LipstickTest = KitTest;

TEST_F(LipstickTest, TheMouldStaysPutUntilItsStepAndThenReturnsToItsPlace) {
  SceneObject& level = Make("", R"json(
    "Part": {},
    "Fridge": { "at": [0, 7], "collider": "box", "Tovari::LipstickLevel::Refrigerator": {
      "goClose": "Part", "goOpen": "Part", "goClock": "Part", "goLong": "Part", "goLightOn": "Part", "collider": "." } },
    "Mould": { "at": [2, -4], "collider": "box", "clips": {}, "children": { "Core": { "collider": "box" } },
      "Tovari::LipstickLevel::Pattern": { "detectCollider2D": "Core", "contactFilter": { "layers": ["Fridge"] },
        "goGlass": "Part", "goPatternFull": "Part", "goPatternEmpty": "Part", "goPatternFill": "Part",
        "pourCollider": "Core" } },
    "Store": { "TutorialEventHandler": {}, "Tovari::LipstickLevel::PutPatternToRefrigerator": {
      "tutorialEventHandler": ".", "refrigerator": "Fridge", "pattern": "Mould" } })json");
  SceneObject& mould = *level.FindObject("Mould");
  Step& step = *level.Find<Step>();
  // Init without Start is the state in question: the step knows its mould, but the mould must not
  // move yet.
  step.InitStep();
  for (bool hasStarted : {false, true}) {
    if (hasStarted) step.StartStep();
    Wait(0.1f);
    Hold({2, -4});
    // The finger goes from x = 2 to -2 at y = -4, far below the fridge at y = 7, so the drag
    // cannot count as putting the mould in.
    Hold({-2, -4});
    EXPECT_NEAR(mould.Position().x, hasStarted ? -2 : 2, 0.02f);
    Release();
    Wait(0.3f);
    EXPECT_EQ(mould.Position(), Vec3(2, -4));
  }
}

}  // namespace
