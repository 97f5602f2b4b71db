/*
 * Builds a single cutting step from JSON, shows it through another object's shown list and checks
 * that one short press at the origin starts the cut, which then runs to its end and hides the
 * step.
 */
#include "tests/kits/KitTest.h"

namespace {

using PizzaTest = KitTest;

TEST_F(PizzaTest, ACutterThatCannotStartOffItsLineStartsOnItAndCuts) {
  // The start range of 358 to 359 lies 3 to 4 degrees before the correct 2, counted across the
  // wrap at 360.
  SceneObject& level = Make("", R"json(
    "Cut": { "active": false,
      "PizzaLevel::CutSubStep": { "_correctRotationZ": 2, "_minStartRotationZ": 358, "_maxStartRotationZ": 359,
        "_dashedLine": "Line", "_cutLineSR": "Line", "_playParent": "Aim", "_animationParent": "Roll",
        "_cutter_2": "Roll" },
      "children": { "Line": { "zone": [1, 8] }, "Aim": {}, "Roll": {} } },
    "Begin": { "active": false, "shown": ["Cut.Show()"] })json");
  level.FindObject("Begin")->SetActive(true);
  ASSERT_TRUE(level.FindObject("Aim")->IsShown());

  Hold({0, 0});
  Release();
  EXPECT_TRUE(level.FindObject("Roll")->IsShown());
  Wait(1.3f);
  EXPECT_FALSE(level.FindObject("Cut")->IsShown());
}

}  // namespace
