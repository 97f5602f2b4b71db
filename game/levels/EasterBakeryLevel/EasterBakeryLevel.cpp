#include "game/framework/AudioManager.h"
#include "game/kits/phase/StepController.h"
#include "game/shell/level/CameraController.h"

namespace MakingCakeLevel {

// A carrot cake that becomes a little garden, in three phases. The template asks for the win.
class EasterMakingCakeLevel : public QoxCommon::StepController {
 public:
  void StartLevel() override {
    CameraController& camera = CameraController::Instance();
    camera.SetPosition(0, 0);
    camera.SetSize(5, true);
    GameLevel::StartLevel();
  }

  void OnLevelStateChange(ELevelState state) override {
    StepController::OnLevelStateChange(state);
    if (state == ELevelState::Pause) ReleaseAllDrag();
    if (state == ELevelState::Lose) StopAllSoundInLevel();
  }

  void EndLevel() override {
    fxEndLevel->Play();
    AudioManager::Instance().PlaySound(ESound::SFX_Blink);
    StepController::EndLevel();
  }

  BOOST_DESCRIBE_CLASS(EasterMakingCakeLevel, (QoxCommon::StepController), (), (), ())
};
CONTENT_TYPE(EasterMakingCakeLevel);

}  // namespace MakingCakeLevel
