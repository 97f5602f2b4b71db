/*
 * Sets up a ring-polishing step with two machines and counts the vibration pulses that reach the
 * device. The fixture builds the level, starts the step and keeps the count in pulses; the tests
 * then pick up a machine in or out of turn and compare hearts, running models and pulses.
 */
#include "engine/base/Device.h"
#include "game/shell/level/Step.h"
#include "game/shell/level/VibrationManager.h"
#include "tests/kits/KitTest.h"

namespace {

// The polisher, whose turn it is, lies at the lower left, the engraver at the lower right.
class RingTest : public KitTest {
 protected:
  void SetUp() override {
    KitTest::SetUp();
    // The repeat entry makes one object per name and puts that name for each # inside it, so the
    // children become PolisherRunning and EngraverRunning.
    level = Make("", R"json(
      "Sparks": { "effect": "sparks" },
      "#": { "repeat": [{ "#": "Polisher", "at": [-2, -6] }, { "#": "Engraver", "at": [2, -6] }],
        "collider": "box", "Tovari::DiamondRingLevel::GrindingMachine": { "_goModelOn": "#Running" },
        "children": { "#Running": { "active": false } } },
      "Band": { "picture": "soap", "width": 1, "scratch": { "brush": 3 } },
      "Work": {
        "Tovari::DiamondRingLevel::MakeBand": { "stepList": "*",
          "_fxSpark1": "Sparks", "_fxSpark2": "Sparks" },
        "children": { "Use#": { "repeat": ["Polisher", "Engraver"],
          "Tovari::DiamondRingLevel::StepType": { "type": "SmoothenBand" },
          "ScratchStepPhase2": { "draggableObjects": "#", "_scratchObject": "#", "_cardList": "Band" } } } })json");
    VibrationManager::Instance().IsKeyValueSave = true;
    // Only pulses of exactly 100 ms are counted. The handler holds this fixture's pointer, so
    // TearDown has to replace it before the fixture is gone.
    Device::OnVibrate([this](int milliseconds, int) { pulses += milliseconds == 100; });
    Step& work = *level->FindObject("Work")->Get<Step>();
    work.InitStep();
    work.StartStep();
    Wait(0.1f);
  }

  void TearDown() override {
    Device::OnVibrate({});
    KitTest::TearDown();
  }

  Ref<SceneObject> level;
  int pulses = 0;
};

TEST_F(RingTest, AMachineThatIsPickedOutOfTurnStaysOff) {
  Hold({2, -6});
  Wait(0.5f);
  // One of the five hearts is lost for the wrong pick, and half a second of holding adds no more.
  EXPECT_EQ(Hearts(), 4);
  EXPECT_FALSE(level->FindObject("EngraverRunning")->IsActive());
  EXPECT_LE(pulses, 1);  // that of the press itself
  Release();
  Wait(0.5f);
  Hold({-2, -6});
  EXPECT_TRUE(level->FindObject("PolisherRunning")->IsActive());
}

TEST_F(RingTest, TheBuzzEndsWithTheStepThoughItsMachineIsInTheHandAgain) {
  Hold({-2, -6});
  // The band is 1 wide and the brush 3, so these two short moves are enough to rub it and finish
  // the step.
  Hold({0, 0});
  Hold({0, 0.1f});
  Release();
  Wait(0.3f);
  // Forget the pulses of the polishing itself; only those of the second grip matter from here.
  pulses = 0;
  Hold(level->FindObject("Polisher")->Position());
  Wait(3);
  // The exchange reads the count and empties it, so the last check sees only pulses that come
  // after the release.
  EXPECT_GT(std::exchange(pulses, 0), 0);
  Release();
  Wait(1);
  EXPECT_EQ(pulses, 0);
}

}  // namespace
