/*
 * Checks the Easter cake's oven and dough where events overlap or come late. The oven and the
 * first step are driven by direct calls with waits between them, the flat dough by the finger.
 * What matters is that a step ends once, and that a heart is lost for a real mistake but not for
 * an interruption.
 */
#include "game/levels/EasterCakeLevel/Baking.h"
#include "game/levels/EasterCakeLevel/Dough.h"
#include "game/shell/level/LevelManager.h"
#include "tests/kits/KitTest.h"

namespace {

using EasterCakeTest = KitTest;

TEST_F(EasterCakeTest, TheDoorOpensAfterToppingWasPouredIntoTheShutOven) {
  SceneObject& level = Make("", R"json(
    "Spare": {},
    "Button": { "collider": "box", "EasterMakingCakeLevel::BakerButton": {} },
    "Topping": { "active": false, "EasterMakingCakeLevel::BowlDraggable": {} },
    "Pan": { "group": true, "collider": "box", "EasterMakingCakeLevel::PanDraggable": {
      "_goFirstLayer": "Spare", "_goBakedFirstLayer": "Spare", "_goBakedPurpleLayer": "Spare",
      "_bowlDraggable": "Topping", "_tfLowPos": "Spare" } },
    "Oven": { "EasterMakingCakeLevel::BakerMachine": { "_pan": "Pan", "_goDoorOpen": "Spare",
      "_goDoorClose": "Spare", "_openButton": "Button", "_closeButton": "Button", "_bakeButton": "Button" } })json");
  auto oven = level.Find<EasterMakingCakeLevel::BakerMachine>();
  Frames(2);
  oven->PutCakeIn();
  // The topping is poured while the door is shut with the pan inside. After 0.6 seconds the door
  // must still open, at no cost in hearts.
  level.Find<EasterMakingCakeLevel::PanDraggable>()->AddPurpleLayer();
  Wait(0.6f);
  oven->OpenDoor();
  EXPECT_TRUE(oven->IsOpen());
  EXPECT_EQ(Hearts(), 5);
}

TEST_F(EasterCakeTest, ALidShutWhileThePropsLeaveDoesNotEndTheDoughAgain) {
  SceneObject& level = Make("", R"json(
    "Dish": {},
    "Pin": { "EasterMakingCakeLevel::RollingPinDraggable": {} },
    "Blender": { "active": false, "collider": "box", "EasterMakingCakeLevel::BlenderMachine": { "Step": "GetMixOut" } },
    "Dough": { "EasterMakingCakeLevel::MakingCakeStep1": { "_blender": "Blender", "_rollingPin": "Pin",
      "_tfFlyLeft": "Dish", "OnStepEnded": ["Ear.Hear(\"ended\")"] } })json");
  auto step = level.Find<EasterMakingCakeLevel::MakingCakeStep1>();
  step->OnRollingDone();
  Wait(1.8f);
  // Rolling has already ended the step and the props are on their way out. A lid that closes now
  // must not start the ending again.
  step->OnLidClosed();
  Wait(0.4f);
  // A second ending would set the dish moving once more, so it must have no tweens left.
  EXPECT_FALSE(HasTweens(*level.FindObject("Dish")));
  Wait(1);
  EXPECT_EQ(Heard(), "ended");
}

TEST_F(EasterCakeTest, WhoIsMadeToLetGoHasMadeNoMistake) {
  SceneObject& level = Make("", R"json(
    "Spare": {},
    "Topping": { "active": false, "EasterMakingCakeLevel::BowlDraggable": {} },
    "Pan": { "at": [5, 0], "group": true, "collider": "box", "EasterMakingCakeLevel::PanDraggable": {
      "_goFirstLayer": "Spare", "_goBakedFirstLayer": "Spare", "_goBakedPurpleLayer": "Spare",
      "_bowlDraggable": "Topping" } },
    "Dough": { "collider": "box", "EasterMakingCakeLevel::FlatDoughDraggable": { "_pan": "Pan" } })json");
  SceneObject& dough = *level.FindObject("Dough");
  // Takes the dough to (2, 0), short of the pan at (5, 0), runs the interruption and then lifts
  // the finger. In each case the dough must be back at its start.
  auto letGo = [&](auto interrupt) {
    Hold({});
    Hold({2, 0});
    EXPECT_EQ(dough.Position(), Vec3(2, 0));
    interrupt();
    Release();
    EXPECT_EQ(dough.Position(), Vec3());
  };
  // Losing the focus and pausing both end the drag from outside, so neither may cost a heart.
  letGo([] { World::AppFocus(false); });
  letGo([] { LevelManager::Instance().PauseTime(); });
  LevelManager::Instance().ContinueTime();
  EXPECT_EQ(Hearts(), 5);
  Wait(0.8f);  // no longer the same hasty finger
  // With nothing to interrupt it, the same release is the player's own miss and takes the hearts
  // from 5 to 4.
  letGo([] {});
  EXPECT_EQ(Hearts(), 4);
}

}  // namespace
