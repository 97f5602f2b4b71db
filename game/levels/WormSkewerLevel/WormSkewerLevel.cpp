#include "game/framework/AudioManager.h"
#include "game/kits/ingredients/DishLevel.h"
#include "game/kits/skewers/Skewers.h"
#include "game/shell/level/CameraController.h"

namespace Tovari::CoconutWormLevel {

// Coconut worms are washed, skewered and grilled over a campfire. The eating step calls the win.
class WormLevelStepController : public ::Cooking::QoxCommon::DishLevel {
 public:
  void StartLevel() override {
    CameraController& camera = CameraController::Instance();
    camera.SetPosition(0, 0);
    camera.SetSize(5, false);
    GameLevel::StartLevel();
  }

  void StopAllSoundInLevel() override { CoconutWorms::StopSounds(); }

  BOOST_DESCRIBE_CLASS(WormLevelStepController, (::Cooking::QoxCommon::DishLevel), (), (), ())
};
CONTENT_TYPE(WormLevelStepController);

}  // namespace Tovari::CoconutWormLevel
