/*
 * Checks the props of the Easter bakery by calling their methods directly: an oven that waits for
 * its buttons, pan and door, a jar with a lid, and piped cream. The oven test depends on the order
 * of its calls, since baking starts with whichever condition is met last.
 */
#include "game/levels/EasterBakeryLevel/Props.h"
#include "tests/kits/KitTest.h"

namespace {

using EasterBakeryTest = KitTest;

TEST_F(EasterBakeryTest, ButtonsPressedEarlyBakeOnceThePanIsInAndTheDoorIsShut) {
  SceneObject& level = Make("", R"json(
    "Lamp#": { "repeat": 3 },
    "Button": { "zone": [1, 1], "button": [] },
    "Pan": { "group": true, "MakingCakeLevel::Pan": {} },
    "Oven": { "MakingCakeLevel::Oven": { "_btnDoor": "Button", "_goDoorOpen": "Lamp1", "_goDoorShut": "Lamp2",
      "_lamps": "Lamp*", "OnStartBake": ["Ear.Hear(\"bakes\")"] } })json");
  auto oven = level.Find<MakingCakeLevel::Oven>();
  auto pressAll = [&] {
    oven->ClickButton1();
    oven->ClickButton2();
    oven->ClickButton3();
  };
  // The buttons are pressed with no pan inside. They must be remembered, as they are not pressed
  // again before baking starts.
  pressAll();
  oven->ClickDoor();
  oven->SetPan(level.Find<MakingCakeLevel::Pan>());
  EXPECT_EQ(Heard(), "");
  // The first click opened the door for the pan; this one shuts it and so meets the last
  // condition.
  oven->ClickDoor();
  oven->DoneCook();
  // After baking is done, the same buttons must not start it a second time.
  pressAll();
  EXPECT_EQ(Heard(), "bakes");
}

TEST_F(EasterBakeryTest, APauseLeavesAnUntouchedLidShut) {
  SceneObject& level = Make("", R"json(
    "Lid": { "group": true, "MakingCakeLevel::Lid": {} },
    "Jar": { "MakingCakeLevel::Salt": { "lid": "Lid" } })json");
  auto jar = level.Find<MakingCakeLevel::OpenObject>();
  jar->Init();
  // The release comes without a drag before it, as it can on a pause.
  level.Find<MakingCakeLevel::Lid>()->OnReleaseDrag();
  EXPECT_FALSE(jar->IsOpen());
}

TEST_F(EasterBakeryTest, PipingTakesAsLongAtAnyPace) {
  // Sixty frames of 1/60 and fifteen of 1/15 both make one second. The blob must grow from 0.2 to
  // 0.8 either way, so growth has to follow time and not the number of calls.
  for (int perSecond : {60, 15}) {
    SceneObject& level = Make("", R"json(
      "Rosette": { "collider": "circle", "MakingCakeLevel::Cream": { "_model": "Blob" },
                   "children": { "Blob": { "scale": 0.2 } } })json");
    for (int i = 0; i < perSecond; ++i) {
      World::Frame(1.0f / static_cast<float>(perSecond));
      level.Find<MakingCakeLevel::Cream>()->DoApplyCream();
    }
    EXPECT_NEAR(level.FindObject("Blob")->Scale().x, 0.8f, 0.01f) << perSecond;
  }
}

}  // namespace
