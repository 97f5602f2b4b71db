/*
 * Sets up the camera and the sounds of the candied fruit level, and registers its controller and
 * the step that lays out the fruit.
 */
#include "game/kits/phase/StepBasePhase2.h"
#include "game/kits/pouring/StallController.h"
#include "game/shell/level/CameraController.h"

namespace Tovari::TanghuluLevel {

// Fruit is threaded on sticks, glazed with boiling sugar, and planted in a stand of straw.
class TanghuluStepController : public Pouring::StallController {
 public:
  void StartLevel() override {
    // The camera is placed and sized before the level starts, so the first step already runs in
    // the final view.
    CameraController::Instance().SetPosition(0, 0);
    CameraController::Instance().SetSize(5, true);
    GameLevel::StartLevel();
  }

  void StopAllSoundInLevel() override {
    using enum ESound;
    // A sound that a step of this level starts has to be listed here too, or it can play on after
    // the level is silenced.
    StopSounds({Tanghulu_Attach, Tanghulu_Boiling, Tanghulu_Painting, Tanghulu_Skewer, Tanghulu_Stick,
                Tanghulu_SugarPouring, Tanghulu_Water_Pouring});
  }

  BOOST_DESCRIBE_CLASS(TanghuluStepController, (Pouring::StallController), (), (), ())
};
CONTENT_TYPE(TanghuluStepController);

class SetupFruits : public StepBasePhase2 {
  BOOST_DESCRIBE_CLASS(SetupFruits, (StepBasePhase2), (), (), ())
};
CONTENT_TYPE(SetupFruits);

}  // namespace Tovari::TanghuluLevel
