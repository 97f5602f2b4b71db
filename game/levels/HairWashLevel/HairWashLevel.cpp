#include "game/framework/AudioManager.h"
#include "game/kits/phase/StepController.h"
#include "game/shell/level/CameraController.h"

namespace Tovari::HeadWashingLevel {

// A girl comes in from the garden, and her hair is combed, washed, dried and curled. The template wins it.
class HeadWashingStepController : public QoxCommon::StepController {
 public:
  void StartLevel() override {
    CameraController::Instance().SetPosition(0, 0);
    CameraController::Instance().SetSize(5, true);
    GameLevel::StartLevel();
  }

  void EndLevel() override {
    fxEndLevel->Play();
    AudioManager::Instance().PlaySound(ESound::SFX_Blink);
    StepController::EndLevel();
  }

  void OnLevelStateChange(ELevelState state) override {
    if (state == ELevelState::Pause) ReleaseAllDrag();
    if (state == ELevelState::Lose) StopAllSoundInLevel();
  }

  void StopAllSoundInLevel() override {
    using enum ESound;
    for (ESound sound : {HeadWashing_Attach, HeadWashing_Brush_Clean, HeadWashing_Comb,
                         HeadWashing_Hair_Dryer, HeadWashing_Remove, HeadWashing_Shower,
                         HeadWashing_Soap_Drop, HeadWashing_Towel_Wipe, HeadWashing_Tweezers}) {
      AudioManager::Instance().StopSound(sound);
    }
  }

  BOOST_DESCRIBE_CLASS(HeadWashingStepController, (QoxCommon::StepController), (), (), ())
};
CONTENT_TYPE(HeadWashingStepController);

}  // namespace Tovari::HeadWashingLevel
