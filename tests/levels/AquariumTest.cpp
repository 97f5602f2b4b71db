/*
 * Runs the real aquarium level to check that the pump's sounds end with the level, and that a tool
 * taken a little early is not punished. Both tests load the level, give it two frames, and start
 * steps by hand instead of playing up to them.
 */
#include "engine/scene/Content.h"
#include "game/framework/AudioManager.h"
#include "game/kits/condition/ConditionStep.h"
#include "tests/kits/KitTest.h"

namespace {

using AquariumTest = KitTest;

TEST_F(AquariumTest, ThePumpFallsSilentWhenTheLevelIsLeft) {
  for (auto [step, sound] : {std::pair{"Drain", ESound::CleanAquarium_water_absorption},
                             std::pair{"Refill", ESound::CleanAquarium_water_pump}}) {
    SceneObject& level = Content::Make("game/levels/AquariumLevel/level.json");
    Frames(2);
    level.FindObject(step)->Get<Step>()->StartStep();
    // Where the pump is in view, it has to be dragged to its spot before it is expected to sound.
    if (level.FindObject("Pump")->IsShown()) {
      Drag(level.FindObject("Pump")->Position(), level.FindObject("PumpSpot")->Position());
    }
    Wait(1);
    EXPECT_TRUE(AudioManager::Instance().IsSoundPlaying(sound)) << step;
    // The level goes while the sound is playing, so nothing but its removal can stop it.
    World::Destroy(level);
    Frames(2);
    EXPECT_FALSE(AudioManager::Instance().IsSoundPlaying(sound)) << step;
  }
}

TEST_F(AquariumTest, TheNextToolTakenWhileThePumpStillWorksCostsNothing) {
  SceneObject& level = Content::Make("game/levels/AquariumLevel/level.json");
  Frames(2);
  // The scraping step is initialised but not started, so its tool is taken while draining still
  // runs. All five hearts must remain.
  level.FindObject("Scrape")->Get<Step>()->InitStep();
  level.FindObject("Drain")->Get<Step>()->StartStep();
  Drag(level.FindObject("Pump")->Position(), level.FindObject("PumpSpot")->Position());
  Wait(1);
  Drag(level.FindObject("Scraper")->Position(), level.FindObject("Tank")->Position());
  EXPECT_EQ(Hearts(), 5);
}

}  // namespace
