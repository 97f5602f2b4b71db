/*
 * Checks two tools of the cat paw level where their timing is awkward: scissors used before their
 * step has started, and a spray let go over a button. The controller's current step index is set
 * to the tool's own, so each tool can be used without playing the steps before it.
 */
#include "engine/scratch/ScratchCard.h"
#include "game/framework/AudioManager.h"
#include "game/shell/level/Step.h"
#include "tests/kits/KitTest.h"

namespace {

class CatPawTest : public KitTest {};

TEST_F(CatPawTest, ClawsThatAreCutBeforeTheirStepStartsCount) {
  SceneObject& level =
      Make(R"json("QuilMar::FootCat::FootCatController": { "_currentStepIndex": 1 })json", R"json(
    "Claw#": { "repeat": 5, "at": [0, 3], "zone": [1, 1], "collider": "box",
      "QuilMar::FootCat::NailItem": {} },
    "Scissors": { "zone": [1, 1], "collider": "box", "body": true, "tag": "FootCat/Scissors",
      "QuilMar::FootCat::Item1": { "_indexStep": 1, "_nailItem": "Claw*", "_step2": "Clip",
        "_listSpriteScissors": ["scissors", "scissors"] } },
    "Clip": { "QuilMar::FootCat::Step2": { "_item1": "Scissors", "_scratchStep2": "." } })json");
  Step& clip = *level.Find<Step>();
  clip.InitStep();
  Frames(1);
  Hold({0, 0});
  // The five claws share one spot, so the scissors reach them all by staying there for three
  // frames.
  for (int frame = 0; frame < 3; ++frame) Hold({0, 3});
  Release();
  Wait(1);
  // The claws are cut, but the step has only been initialised. It must remember them and end soon
  // after it starts, with no further cut.
  EXPECT_FALSE(clip.IsEnding());
  clip.StartStep();
  Frames(2);
  EXPECT_TRUE(clip.IsEnding());
}

TEST_F(CatPawTest, AToolThatIsLetGoOverAButtonStopsWorkingAndGoesHome) {
  SceneObject& level =
      Make(R"json("QuilMar::FootCat::FootCatController": { "_currentStepIndex": 4 })json", R"json(
    "Suds": { "at": [0, -3], "picture": "soap", "scratch": "erase" },
    "Button": { "at": [0, 4], "zone": [1, 1], "hits": true },
    "Spray": { "zone": [1, 1], "collider": "box", "children": { "Mist": { "effect": "spray" } },
      "QuilMar::FootCat::Item4": { "_indexStep": 4, "_scratchCard": "Suds", "_fxSmoke": "Mist" } })json");
  Hold({0, 0});
  Hold({0, 2});
  // The button takes the finger here. The spray stays near y = 2 and keeps working, so the coming
  // release happens outside its reach but must still stop it.
  Hold({0, 4});
  ASSERT_TRUE(level.Find<ScratchCard>()->IsInputOn());
  ASSERT_NEAR(level.FindObject("Spray")->Position().y, 2, 0.05f);
  Release();
  Wait(1);
  EXPECT_FALSE(level.Find<ScratchCard>()->IsInputOn());
  EXPECT_FALSE(AudioManager::Instance().IsSoundPlaying(ESound::step4_xit_cat));
  EXPECT_NEAR(level.FindObject("Spray")->Position().y, 0, 0.01f);
}

}  // namespace
