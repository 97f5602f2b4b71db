#include "game/framework/AudioManager.h"
#include "game/kits/ingredients/DishLevel.h"

namespace BBQLevel {

// Pork, carrot and okra are cut, threaded, sauced, grilled over fanned coals, and served.
class CookingBBQLevel : public ::Cooking::QoxCommon::DishLevel {
 public:
  void OnLevelStateChange(ELevelState state) override {
    auto& audio = AudioManager::Instance();
    if (state == ELevelState::Playing && std::exchange(_isFireSoundOn, false))
      audio.PlaySound(ESound::SFX_Coal, 1, 0, true);
    if (state != ELevelState::Lose && state != ELevelState::Pause) return;
    // A pause may follow the loss, when the coals are silent already.
    _isFireSoundOn |= audio.IsSoundPlaying(ESound::SFX_Coal);
    if (state == ELevelState::Lose) return StopAllSoundInLevel();
    audio.StopSound(ESound::SFX_Coal);
    ReleaseAllDrag();
  }

  void StopAllSoundInLevel() override {
    using enum ESound;
    for (ESound sound : {SFX_BBQ_Drop, SFX_BBQ_Knife, SFX_Place, SFX_Coal, SFX_Juicy_Splash, SFX_Sauce_Apply,
                         SFX_Cat_Happy, SFX_Cat_Drooling})
      AudioManager::Instance().StopSound(sound);
  }

 private:
  bool _isFireSoundOn = false;

  BOOST_DESCRIBE_CLASS(CookingBBQLevel, (::Cooking::QoxCommon::DishLevel), (), (), ())
};
CONTENT_TYPE(CookingBBQLevel);

}  // namespace BBQLevel
