/*
 * Loads the papaya level, jumps to its care step and puts on the mask, whose countdown is followed
 * by its sound.
 */
#include "engine/scene/Content.h"
#include "game/levels/PapayaLevel/PapayaLevel.h"
#include "tests/kits/KitTest.h"

namespace {

namespace Spa = Tovari::Level::Papaya;

class PapayaTest : public KitTest {};

TEST_F(PapayaTest, TheMasksCountdownBlocksTheJarAndEndsWithTheLevel) {
  SceneObject& level = Content::Make("game/levels/PapayaLevel/level.json");
  auto place = [&](const char* name) { return level.FindObject(name)->Position(); };
  auto isHeard = [] { return AudioManager::Instance().IsSoundPlaying(ESound::SFX_Count_Down); };
  Ref<Spa::LevelController> controller = level.Get<Spa::LevelController>();
  controller->StartLevel();
  Wait(1.1f);
  // Goes straight to the care step once the level has had 1.1 seconds to start.
  controller->ChangeStep(level.FindObject("Care")->Get<Spa::Step>());
  Wait(0.6f);

  Drag(place("Mask"), place("Skin"));
  Wait(0.3f);
  ASSERT_TRUE(isHeard());
  int hearts = Hearts();
  Drag(place("Jar"), place("Skin"));
  // The jar is dragged during the countdown, and this must not cost a heart.
  EXPECT_EQ(Hearts(), hearts);

  // The sound plays outside the level's objects, so it has to be stopped when they are destroyed.
  World::Destroy(level);
  Frames(2);
  EXPECT_FALSE(isHeard());
}

}  // namespace
