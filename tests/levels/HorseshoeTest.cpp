/*
 * Works the tools of a horseshoe level and checks that sound, sparks, vibration and mist stop when
 * they should. MakeGrinder builds a rusty shoe and a grinder for two of the tests, other tests
 * write their own small level, and the last one loads the real level from its file. Tools are
 * moved by repeated Hold calls, because several effects depend on movement from frame to frame and
 * not just on touch.
 */
#include "engine/base/Device.h"
#include "engine/draw/Effect.h"
#include "engine/scene/Content.h"
#include "engine/scratch/ScratchCard.h"
#include "game/framework/AudioManager.h"
#include "game/shell/level/Step.h"
#include "game/shell/level/VibrationManager.h"
#include "tests/kits/KitTest.h"

namespace {

class HorseshoeTest : public KitTest {
 protected:
  // The grinder's two components work on the same scratch card, the one on Rust, and Rust in turn
  // names the grinder as the collider and spray that set off its grinding sound.
  SceneObject& MakeGrinder() {
    return Make(R"json("GameLevel": {})json", R"json(
      "Button": { "at": [-3, -4], "zone": [1, 1], "hits": true },
      "Rust": { "at": [0, 2], "picture": "drum", "size": [3, 3], "scratch": "erase", "collider": "box",
        "QuilMar::HorseShoe::PlaySoundAndFx": {
          "_eSound": "SFX_Grinding", "_colliderName": "Grinder", "_spray": "Grinder:SprayNozzle" } },
      "Grinder": { "at": [2, -4], "picture": "drum", "collider": "box",
        "QuilMar::HorseShoe::DragObject": { "_scratchCard": "Rust", "_isDragging": true, "_isPlaySound2": true },
        "QuilMar::HorseShoe::SprayNozzle": { "_scratchCardInput": "Rust", "_fxGrinder": "Sparks" },
        "children": { "Sparks": { "effect": "sparks" } } })json");
  }
  static bool Sounds(ESound sound) { return AudioManager::Instance().IsSoundPlaying(sound); }
};

TEST_F(HorseshoeTest, AToolThatIsLetGoOverAButtonFallsSilentAndLeavesItsCardAlone) {
  const ScratchCard& rust = *MakeGrinder().Find<ScratchCard>();
  Hold({2, -4});
  // Sliding along y = -4 stays well below the shoe at y = 2, so the sound heard here comes from
  // holding the tool and not from grinding.
  Hold({0, -4});
  EXPECT_TRUE(Sounds(ESound::step2_sound_HorseShoe));
  EXPECT_TRUE(rust.IsInputOn());

  // The release falls on the interface, where the tool must still learn that it was let go: its
  // sound stops and the card's input is off again.
  Hold({-3, -4});
  Release();
  EXPECT_FALSE(Sounds(ESound::step2_sound_HorseShoe));
  EXPECT_FALSE(rust.IsInputOn());
}

TEST_F(HorseshoeTest, SparksFlyOnlyWhileTheGrinderMovesOverTheShoe) {
  const Effect& sparks = *MakeGrinder().Find<Effect>();
  auto expectGrinding = [&](bool isGrinding) {
    EXPECT_EQ(sparks.IsPlaying(), isGrinding);
    EXPECT_EQ(Sounds(ESound::SFX_Grinding), isGrinding);
  };
  // Twenty steps of 0.05 move the grinder from x = 0 to 0.95 at the height of the shoe, which is 3
  // wide, so it stays over the rust for the whole rub.
  auto rub = [&] {
    for (int i = 0; i < 20; ++i) Hold({static_cast<float>(i) * 0.05f, 2});
  };
  Hold({2, -4});
  rub();
  expectGrinding(true);
  // Thirty frames on one spot: the grinder still touches the shoe but rests, so sparks and sound
  // must end.
  for (int i = 0; i < 30; ++i) Hold({0, 2});
  expectGrinding(false);
  rub();
  expectGrinding(true);
  // Leaves the shoe in one jump. This is movement as well, but away from the rust, so three frames
  // are enough for silence.
  for (int i = 0; i < 3; ++i) Hold({0, -4});
  expectGrinding(false);
}

TEST_F(HorseshoeTest, AToolThatIsLetGoOverAButtonStopsBuzzing) {
  Make(R"json("GameLevel": {})json", R"json(
    "Button": { "at": [-3, -4], "zone": [1, 1], "hits": true },
    "Nozzle": { "zone": [1, 1], "collider": "box", "Tovari::HandBag::UpdateVibrate": {} })json");
  VibrationManager::Instance().IsKeyValueSave = true;
  int pulses = 0;
  Device::OnVibrate([&](int, int) { ++pulses; });
  for (int i = 0; i < 20; ++i) Hold({0, 0});
  EXPECT_GT(pulses, 1);

  Hold({-3, -4});
  Release();
  // Starts the count afresh after the release, so that just the pulses of the following half
  // second are counted.
  pulses = 0;
  Wait(0.5f);
  EXPECT_EQ(pulses, 0);
  // Takes the callback away again, because it holds a reference to the local pulses, which is gone
  // when the test returns.
  Device::OnVibrate({});
}

// The lump waits at (0, 5) while the knife stays at the origin, so the two do not touch. Ending
// the trimming step by hand must then swap the lump for the nail all the same.
TEST_F(HorseshoeTest, TheNailComesOutEvenIfTheRazorNeverMetItsLump) {
  SceneObject& level = Make(R"json("GameLevel": {})json", R"json(
    "Lump": { "at": [0, 5], "QuilMar::HorseShoe::DotObject": { "_dot1": true } },
    "Nail": { "active": false, "QuilMar::HorseShoe::DotObject": {} },
    "Sole": { "at": [0, 5], "zone": [1, 1], "collider": "box", "QuilMar::HandBag::SetVibration": {} },
    "Knife": { "picture": "drum", "collider": "box", "Tovari::HorseShoe::Razor_2": {} },
    "Clean": { "Tovari::HorseShoe::CleanHorseShoe": { "stepList": "Trim", "_setVibrationStep3": "Sole",
      "_playSoundStep": "Sole", "_dot1Object": "Lump", "_dot2Object": "Nail" } },
    "Trim": { "Tovari::HorseShoe::StepType": { "type": "Razor" },
      "MiniStepBase": { "draggableObjects": "Knife", "isSoundPlaying": false } })json");
  Step& clean = *level.FindObject("Clean")->Get<Step>();
  clean.InitStep();
  clean.StartStep();
  Frames(2);
  EXPECT_FALSE(level.FindObject("Nail")->IsShown());

  level.FindObject("Trim")->Get<Step>()->EndStep();
  Wait(1);
  EXPECT_TRUE(level.FindObject("Nail")->IsShown());
  EXPECT_FALSE(level.FindObject("Lump")->IsShown());
}

TEST_F(HorseshoeTest, ACanThatIsTakenAgainAsItsStepEndsLeavesNoMist) {
  SceneObject& level = Content::Make("game/levels/HorseshoeLevel/level.json");
  level.FindObject("Soothe")->Get<Step>()->StartStep();
  Wait(1.5f);
  SceneObject& bottle = *level.FindObject("Bottle");
  Vec3 home = bottle.Position();
  Hold(home);
  EXPECT_TRUE(bottle.FindObject("Mist")->IsShown());
  // Filling the card completes the step's work while the bottle is still in the hand. The bottle
  // is then released and taken again without a frame between.
  level.FindObject("Germs")->Get<ScratchCard>()->Fill();
  Release();
  Hold(home);
  Wait(1);
  // The finger is still down here, so the mist has to go because the step is over and not because
  // of a release.
  EXPECT_FALSE(bottle.FindObject("Mist")->IsShown());
}

}  // namespace
