/*
 * Lays a spoon in a bowl, where it kneads dough whose alpha shows the progress, and checks that a
 * finger on a button holds the kneading up without ending it.
 */
#include "engine/draw/Picture.h"
#include "tests/kits/KitTest.h"

namespace {

using MooncakeBoxTest = KitTest;

TEST_F(MooncakeBoxTest, TheKneadingSpoonGoesOnAfterTheFingerHasBeenOnAButton) {
  SceneObject& level = Make("", R"json(
    "Button": { "at": [0, 4], "zone": [1, 1], "hits": true },
    "Bowl": { "zone": [1, 1], "collider": "box", "children": { "Dough": { "zone": [1, 1], "alpha": 0 } },
      "Tovari::MoonCakeLevel::Step1::MainBow": { "_spoon": "Spoon", "_addFlourLiquid": "Flour",
        "_dough": "Dough", "_kneadCompleteProgress": 1 } },
    "Flour": { "at": [2, -3], "zone": [1, 1], "LevelUtilities::Draggable": {},
      "Tovari::MoonCakeLevel::Step1::CommonBowl": {} },
    "Spoon": { "at": [0, -3], "zone": [1, 1], "collider": "box", "body": true, "LevelUtilities::Draggable": {},
      "Tovari::MoonCakeLevel::Step1::Spoon": { "flourBowl": "Flour" } },
    "Begin": { "active": false, "shown": ["Spoon:Spoon.SetInteractable(true)"] })json");
  const Picture& dough = *level.FindObject("Dough")->Get<Picture>();
  // Showing this object raises the event that lets the spoon be used. The spoon is then put right
  // into the bowl at the origin.
  level.FindObject("Begin")->SetActive(true);
  level.FindObject("Spoon")->SetPosition({});
  Wait(0.2f);

  Hold({0, 4});
  float before = dough.Alpha();
  // Kneading must have begun, or an alpha that stays the same would prove nothing.
  ASSERT_GT(before, 0);
  Wait(0.3f);
  EXPECT_FLOAT_EQ(dough.Alpha(), before);
  Release();
  // No new touch follows the release: the spoon has to go on by itself until the dough is
  // complete.
  Wait(1);
  EXPECT_FLOAT_EQ(dough.Alpha(), 1);
}

}  // namespace
