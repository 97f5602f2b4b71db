/*
 * Switches five kitchen machines on and off by their clips and reads the result from light and
 * knob. Each machine is loaded from its own file and played in three rounds.
 */
#include <gtest/gtest.h>

#include "engine/motion/Clip.h"
#include "engine/scene/Content.h"
#include "engine/scene/World.h"

namespace {

// Also when one switch follows the other before the knob has come to rest.
TEST(KitchenTest, MachinesGoOnAndOffAnyNumberOfTimes) {
  for (std::string machine : {"stove", "stove-above", "oven", "blender", "mixer"}) {
    SceneObject& prop = Content::Make("game/props/kitchen/" + machine + ".json");
    auto play = [&](const char* clip, int frames) {
      prop.Get<ClipPlayer>()->Play(clip);
      while (frames-- > 0) World::Frame();
    };
    // In the middle round the On clip gets 4 frames, so Off starts from a knob that is still
    // turning.
    for (int frames : {30, 4, 30}) {
      play("On", frames);
      EXPECT_TRUE(prop.FindObject("Light")->IsShown()) << machine;
      // Up().y is the cosine of the knob's tilt: 0.99 is about 8 degrees, and 1 is upright.
      EXPECT_LT(prop.FindObject("Knob")->Up().y, 0.99f) << machine;
      play("Off", 30);
      EXPECT_FALSE(prop.FindObject("Light")->IsShown()) << machine;
      EXPECT_NEAR(prop.FindObject("Knob")->Up().y, 1, 0.001f) << machine;
    }
    World::Clear();
  }
}

}  // namespace
