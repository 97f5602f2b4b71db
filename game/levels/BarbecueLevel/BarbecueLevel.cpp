#include "game/framework/AudioManager.h"
#include "game/kits/ingredients/DishLevel.h"

namespace BBQLevel {

// Pork, carrot and okra are cut, threaded, sauced, grilled over fanned coals, and served.
class CookingBBQLevel : public ::Cooking::QoxCommon::DishLevel {
 public:
  void StopAllSoundInLevel() override {
    using enum ESound;
    for (ESound sound : {SFX_BBQ_Drop, SFX_BBQ_Knife, SFX_Place, SFX_Coal, SFX_Juicy_Splash, SFX_Sauce_Apply,
                         SFX_Cat_Happy, SFX_Cat_Drooling})
      AudioManager::Instance().StopSound(sound);
  }

  BOOST_DESCRIBE_CLASS(CookingBBQLevel, (::Cooking::QoxCommon::DishLevel), (), (), ())
};
CONTENT_TYPE(CookingBBQLevel);

}  // namespace BBQLevel
