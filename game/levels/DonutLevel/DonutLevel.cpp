#include "game/framework/AudioManager.h"
#include "game/kits/phase/StepBasePhase2.h"
#include "game/kits/phase/StepController.h"
#include "game/shell/level/CameraController.h"

namespace DonutLevel {

// Batter is mixed, and four doughnuts are cut out, fried, glazed and sprinkled.
class DonutLevel : public QoxCommon::StepController {
 public:
  void StartLevel() override {
    CameraController& camera = CameraController::Instance();
    camera.SetPosition(0, 0);
    camera.SetSize(5, true);
    StepController::StartLevel();
  }

  void EndLevel() override {
    fxEndLevel->Play();
    AudioManager::Instance().PlaySound(ESound::SFX_Blink);
    StepController::EndLevel();
  }

  void OnLevelStateChange(ELevelState state) override {
    AudioManager& audio = AudioManager::Instance();
    if (state == ELevelState::Lose || state == ELevelState::Pause)
      _isFryingSoundOn |= audio.IsSoundPlaying(ESound::SFX_Coal);
    if (state == ELevelState::Lose) StopAllSoundInLevel();
    if (state == ELevelState::Pause) {
      audio.StopSound(ESound::SFX_Coal);
      ReleaseAllDrag();
    }
    // The fryer's switch may have started it again already.
    if (state == ELevelState::Playing && std::exchange(_isFryingSoundOn, false))
      AudioHelper::PlaySoundIfNotPlaying(ESound::SFX_Coal, true);
  }

  void StopAllSoundInLevel() override {
    using enum ESound;
    for (ESound sound :
         {SFX_Blender, SFX_BtnClick, SFX_Donut_paper_detached_1, SFX_Pick_Fruit, SFX_Pick, SFX_Place,
          SFX_Pour_Oil, SFX_Salt_Drop, SFX_Donut_WaterSplash, SFX_Wiping, SFX_Coal,
          SFX_Donut_BottleGlassSmall, SFX_Egg_Cracking, SFX_Cat_Talk, SFX_Cat_Excited, SFX_Cat_Drooling})
      AudioManager::Instance().StopSound(sound);
  }

 private:
  bool _isFryingSoundOn = false;

  BOOST_DESCRIBE_CLASS(DonutLevel, (QoxCommon::StepController), (), (), ())
};
CONTENT_TYPE(DonutLevel);

class MixingIngredients : public StepBasePhase2 {
  BOOST_DESCRIBE_CLASS(MixingIngredients, (StepBasePhase2), (), (), ())
};
CONTENT_TYPE(MixingIngredients);

class MakingDonutFromDough : public StepBasePhase2 {
  BOOST_DESCRIBE_CLASS(MakingDonutFromDough, (StepBasePhase2), (), (), ())
};
CONTENT_TYPE(MakingDonutFromDough);

class FryCake : public StepBasePhase2 {
  BOOST_DESCRIBE_CLASS(FryCake, (StepBasePhase2), (), (), ())
};
CONTENT_TYPE(FryCake);

class DecorDonut : public StepBasePhase2 {
  BOOST_DESCRIBE_CLASS(DecorDonut, (StepBasePhase2), (), (), ())
};
CONTENT_TYPE(DecorDonut);

}  // namespace DonutLevel
