/*
 * Plays the scooping step of the real pumpkin level twice over and checks that the spoon's scale
 * after each scoop equals the one it had before the first.
 */
#include "engine/scene/Content.h"
#include "game/shell/level/Step.h"
#include "tests/kits/KitTest.h"

namespace {

class PumpkinTest : public KitTest {};

TEST_F(PumpkinTest, TheSpoonKeepsItsSizeFromScoopToScoop) {
  SceneObject& level = Content::Make("game/levels/PumpkinLevel/level.json");
  for (const Ref<Step>& step : level.FindAll<Step>()) step->InitStep();
  level.FindObject("Scoop")->Get<Step>()->StartStep();
  Wait(1);
  SceneObject& spoon = *level.FindObject("Spoon");
  const float size = spoon.Scale().x;
  for (const char* pulp : {"Pulp1", "Pulp2"}) {
    // Holding the spoon at the opening minus this offset puts its tip, not its origin, on the
    // opening. It is measured again for each pulp, as the spoon has moved in between.
    Vec3 toTip = spoon.FindObject("Tip")->Position() - spoon.Position();
    Hold(spoon.Position());
    for (int frame = 0; frame < 5; ++frame) Hold(level.FindObject("Opening")->Position() - toTip);
    Release();
    Wait(2.5f);
    ASSERT_FALSE(level.FindObject(pulp)->IsActive());
    EXPECT_FLOAT_EQ(spoon.Scale().x, size);
  }
}

}  // namespace
