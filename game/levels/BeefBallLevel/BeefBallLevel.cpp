#include "game/framework/AudioManager.h"
#include "game/kits/phase/StepBasePhase2.h"
#include "game/kits/phase/StepController.h"
#include "game/shell/level/CameraController.h"

namespace LevelBeefball {

// Beef is seasoned, kneaded, ground, rolled into balls, fried and served.
class BeefBallLevel : public QoxCommon::StepController {
 public:
  void StartLevel() override {
    CameraController::Instance().SetPosition(0, 0);
    CameraController::Instance().SetSize(5, true);
    StepController::StartLevel();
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
    for (ESound sound : {ESound::SFX_Frying, ESound::SFX_Boiling, ESound::SFX_Oil_Apply})
      AudioManager::Instance().StopSound(sound);
  }

 private:
  BOOST_DESCRIBE_CLASS(BeefBallLevel, (QoxCommon::StepController), (), (), ())
};
CONTENT_TYPE(BeefBallLevel);

class PutSpiceIntoBeef : public StepBasePhase2 {
  BOOST_DESCRIBE_CLASS(PutSpiceIntoBeef, (StepBasePhase2), (), (), ())
};
CONTENT_TYPE(PutSpiceIntoBeef);

class SpeardOil : public StepBasePhase2 {
  BOOST_DESCRIBE_CLASS(SpeardOil, (StepBasePhase2), (), (), ())
};
CONTENT_TYPE(SpeardOil);

class MakeBeefball : public StepBasePhase2 {
  BOOST_DESCRIBE_CLASS(MakeBeefball, (StepBasePhase2), (), (), ())
};
CONTENT_TYPE(MakeBeefball);

class FryBeefBall : public StepBasePhase2 {
  BOOST_DESCRIBE_CLASS(FryBeefBall, (StepBasePhase2), (), (), ())
};
CONTENT_TYPE(FryBeefBall);

class DecorBeefball : public StepBasePhase2 {
  BOOST_DESCRIBE_CLASS(DecorBeefball, (StepBasePhase2), (), (), ())
};
CONTENT_TYPE(DecorBeefball);

}  // namespace LevelBeefball
