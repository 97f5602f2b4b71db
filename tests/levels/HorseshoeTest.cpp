#include "engine/draw/Effect.h"
#include "engine/scratch/ScratchCard.h"
#include "game/framework/AudioManager.h"
#include "tests/kits/KitTest.h"

namespace {

class HorseshoeTest : public KitTest {
 protected:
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
  Hold({0, -4});
  EXPECT_TRUE(Sounds(ESound::step2_sound_HorseShoe));
  EXPECT_TRUE(rust.IsInputOn());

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
  auto rub = [&] {
    for (int i = 0; i < 20; ++i) Hold({static_cast<float>(i) * 0.05f, 2});
  };
  Hold({2, -4});
  rub();
  expectGrinding(true);
  for (int i = 0; i < 30; ++i) Hold({0, 2});
  expectGrinding(false);
  rub();
  expectGrinding(true);
  for (int i = 0; i < 3; ++i) Hold({0, -4});
  expectGrinding(false);
}

}  // namespace
