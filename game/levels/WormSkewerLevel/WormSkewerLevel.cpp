#include "game/framework/AudioManager.h"
#include "game/kits/ingredients/DishLevel.h"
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

  void StopAllSoundInLevel() override {
    using enum ESound;
    for (ESound sound : {SFX_Attach_Worm, SFX_Bamboo_Cutting, SFX_Eat_Worm, SFX_Fire_Grilled, SFX_Matchstick,
                         SFX_Pickup_Worm, Worm_Put_Up, SFX_Soap_Spawn, SFX_Sprinkling_Spice, SFX_Water_Spray})
      AudioManager::Instance().StopSound(sound);
  }

  BOOST_DESCRIBE_CLASS(WormLevelStepController, (::Cooking::QoxCommon::DishLevel), (), (), ())
};
CONTENT_TYPE(WormLevelStepController);

}  // namespace Tovari::CoconutWormLevel
