#include "game/framework/AudioManager.h"
#include "game/kits/ingredients/DishLevel.h"
#include "game/kits/skewers/Skewers.h"
#include "game/shell/level/CameraController.h"

namespace Tovari::CoconutWormLevel {

// Coconut worms are washed, skewered and grilled over a campfire. The eating step calls the win.
class WormLevelStepController : public ::Cooking::QoxCommon::DishLevel {
 public:
  void OnLevelStateChange(ELevelState state) override {
    AudioManager& audio = AudioManager::Instance();
    if (state == ELevelState::Lose) _isFireSoundOn = audio.IsSoundPlaying(ESound::SFX_Fire_Grilled);
    if (state == ELevelState::Pause) ReleaseAllDrag();
    if (state == ELevelState::Playing && _isFireSoundOn)
      audio.PlaySound(ESound::SFX_Fire_Grilled, 0.5f, 0, true);
  }

  void StartLevel() override {
    CameraController& camera = CameraController::Instance();
    camera.SetPosition(0, 0);
    camera.SetSize(5, false);
    GameLevel::StartLevel();
  }

  void StopAllSoundInLevel() override { CoconutWorms::StopSounds(); }

 private:
  bool _isFireSoundOn = false;

  BOOST_DESCRIBE_CLASS(WormLevelStepController, (::Cooking::QoxCommon::DishLevel), (), (), ())
};
CONTENT_TYPE(WormLevelStepController);

}  // namespace Tovari::CoconutWormLevel
