/*
 * Checks the made sounds in two ways: by their numbers, rendering recipes and measuring loudness,
 * steps and ends, and by playing one in the world frame by frame. Names are the way in, as each is
 * turned into a recipe and a clip, so the first tests go through the names of both enums. No one
 * has to listen, and playing time is counted in frames.
 */
#include "engine/sound/Sound.h"

#include <gtest/gtest.h>

#include "engine/base/Log.h"
#include "engine/scene/World.h"
#include "engine/sound/Synth.h"
#include "game/framework/Sounds.h"

namespace {

TEST(SoundTest, EveryNameHasItsSound) {
  std::string errors;
  Log::Listen([&](Log::Level level, std::string_view text) {
    if (level == Log::Level::Error) errors += std::string(text) + "\n";
  });
  for (const auto& [sound, name] : EnumNames<ESound>::All()) {
    if (sound == ESound::None) continue;
    float length = SoundClip(name).Length();
    EXPECT_TRUE(length >= 0.05f && length <= 8) << name;
  }
  // The playing test below relies on this length.
  EXPECT_EQ(SoundClip("MoonCake_StepDone").Length(), 0.3f);
  EXPECT_EQ(SoundClip().Length(), 0);
  for (const auto& [music, name] : EnumNames<EMusic>::All()) {
    if (music == EMusic::None) continue;
    EXPECT_TRUE(RecipeOf(name).stereo) << name;
    EXPECT_TRUE(SoundClip(name).Length() >= 30 && SoundClip(name).Length() <= 60) << name;
  }
  // The listener writes to a local string, so it has to go before the test ends.
  Log::Listen(nullptr);
  EXPECT_EQ(errors, "");
}

// Of a kind with two lines in the book's names, the reader would keep only the last; and what pours does so
// wherever it is put in.
TEST(SoundTest, NamesCallForTheirKind) {
  // Equal lengths are taken as the sign that the names led to the same kind.
  EXPECT_EQ(SoundClip("shoe_rotnuoc").Length(), SoundClip("Pouring").Length());
  EXPECT_EQ(SoundClip("MilkTea_Pour_In_Cup").Length(), SoundClip("Pouring").Length());
}

// A tap, a chime, water, a machine, a cat, small things that repeat.
TEST(SoundTest, SoundsAreSoftAlikeAndWithoutClicks) {
  for (const char* name :
       {"SFX_Tap", "MoonCake_StepDone", "Pouring", "SFX_Blender", "SFX_Cat_Happy", "SFX_Rice"}) {
    for (bool loops : {false, true}) {
      SCOPED_TRACE(std::string(name) + (loops ? " in a loop" : ""));
      SoundSamples samples = Render(RecipeOf(name), loops);
      float length = RecipeOf(name).length;
      // Whole repeats up to at least 3 seconds: a recipe of 0.7 s is rendered ceil(3 / 0.7) = 5
      // times, which makes 3.5 s.
      if (loops) length *= std::ceil(3 / length);  // in a shorter loop, one hears it pulse
      EXPECT_NEAR(samples.FrameCount(), length * SoundSamples::kRate, 1);
      int peak = 0;
      int steepest = 0;
      double power = 0;
      for (std::size_t i = 0; i < samples.values.size(); ++i) {
        int value = samples.values[i];
        peak = std::max(peak, std::abs(value));
        steepest = std::max(steepest, i ? std::abs(value - samples.values[i - 1]) : 0);
        // Summed as double, since a few squares of loud samples would already overflow an int.
        power += static_cast<double>(value) * value;
      }
      int rms = static_cast<int>(std::sqrt(power / static_cast<double>(samples.values.size())));
      // The peak keeps a sound from being lost or harsh; the mean below keeps all of them about
      // equally loud.
      EXPECT_TRUE(peak > 2500 && peak < 26000) << peak;
      EXPECT_TRUE(rms > 700 && rms < 6000) << rms;
      if (loops) {
        // The jump from the end back to the start may be no larger than the steps within the
        // sound, or each round would click.
        EXPECT_LE(std::abs(samples.values.back() - samples.values.front()), steepest);
      } else {
        // Played once, it has to begin and end close to silence for the same reason.
        EXPECT_LT(std::abs(samples.values.front()), 200);
        EXPECT_LT(std::abs(samples.values.back()), 200);
      }
    }
  }
}

// The output makes one with another chance when a short effect is heard again.
TEST(SoundTest, NoTwoVersionsAreAlike) {
  for (const char* name : {"SFX_Pick", "SFX_Place", "SFX_Cut"}) {
    SoundRecipe again = RecipeOf(name);
    // Only the seed differs, so different samples prove that chance plays a part in the recipe.
    again.seed += 2;
    EXPECT_NE(Render(RecipeOf(name), false).values, Render(again, false).values) << name;
  }
}

TEST(SoundTest, PlaysAsLongAsItsClipAlsoInSilenceAndInAPause) {
  SoundPlayer& player = World::NewObject("player").Add<SoundPlayer>();
  auto frames = [](int count) {
    for (int i = 0; i < count; ++i) World::Frame();
  };
  player.Play();
  EXPECT_FALSE(player.IsPlaying());  // there is no clip
  player.SetClip(SoundClip("MoonCake_StepDone"));
  Clock::SetTimeScale(0);
  // A delay of 0.1 s and a clip of 0.3 s make 0.4 s, or 24 frames of 1/60 s. The player goes by
  // real time, so the time scale of 0 doesn't hold it up.
  player.Play(0.1f);
  frames(23);
  EXPECT_TRUE(player.IsPlaying());
  frames(1);
  EXPECT_FALSE(player.IsPlaying());

  player.Play();
  frames(10);
  player.Pause();
  // Paused frames don't count: 10 before and 8 after make the 18 frames of the clip.
  frames(60);
  EXPECT_FALSE(player.IsPlaying());
  player.Resume();
  frames(7);
  EXPECT_TRUE(player.IsPlaying());
  frames(1);
  EXPECT_FALSE(player.IsPlaying());

  player.SetLoops(true);
  player.Play();
  // More than five lengths of the clip, so only the loop can keep it playing.
  frames(100);
  EXPECT_TRUE(player.IsPlaying());
  player.Object().SetActive(false);
  EXPECT_FALSE(player.IsPlaying());
  Clock::SetTimeScale(1);
  World::Clear();
}

}  // namespace
