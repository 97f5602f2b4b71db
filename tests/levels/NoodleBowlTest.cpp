/*
 * Loads the noodle level and checks that the hint for holding the oil stays away until the
 * bottle's cap has been tapped.
 */
#include "engine/scene/Content.h"
#include "tests/kits/KitTest.h"

namespace {

using NoodleBowlTest = KitTest;

TEST_F(NoodleBowlTest, OilIsAskedForOnlyOnceItsCapIsOff) {
  SceneObject& level = Content::Make("game/levels/NoodleBowlLevel/level.json");
  SceneObject& bottle = *level.FindObject("OpenOil");
  Frames(2);
  bottle.SetActive(false);  // while it waits
  // Switching the bottle off and on must not count as opening it, even with the range and the oil
  // handle already shown.
  bottle.SetActive(true);
  level.FindObject("Range")->SetActive(true);
  level.FindObject("OilHandle")->SetActive(true);
  EXPECT_FALSE(level.FindObject("HoldOil")->IsShown());

  Hold(bottle.FindObject("Cap")->Position());
  Release();
  EXPECT_TRUE(level.FindObject("HoldOil")->IsShown());
  EXPECT_FALSE(level.FindObject("TapCap")->IsShown());
}

}  // namespace
