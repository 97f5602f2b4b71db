/*
 * Defines the types of the congee level, which take their behaviour from shared base classes; only
 * the stopping of the level's sounds is its own.
 */
#include "game/framework/AudioManager.h"
#include "game/kits/ingredients/DishLevel.h"
#include "game/kits/phase/StepBasePhase2.h"

namespace Tovari::MakeCongeeLevel {

// Rice congee is cooked in a clay pot, and served in steamed pears.
class MakeCongeeStepController : public Cooking::QoxCommon::DishLevel {
 public:
  void StopAllSoundInLevel() override {
    using enum ESound;
    // A sound missing from this list plays on, so a new one in the level has to be added here. The
    // base version isn't called.
    for (ESound sound : {SFX_Steam, SFX_Boiling, SFX_Stove_Btn, SFX_Place_Fruit, SFX_Pick_Fruit,
                         SFX_Place_Glass, SFX_Pick_Glass})
      AudioManager::Instance().StopSound(sound);
  }

  BOOST_DESCRIBE_CLASS(MakeCongeeStepController, (Cooking::QoxCommon::DishLevel), (), (), ())
};
CONTENT_TYPE(MakeCongeeStepController);

class CookIngredients : public StepBasePhase2 {
  BOOST_DESCRIBE_CLASS(CookIngredients, (StepBasePhase2), (), (), ())
};
CONTENT_TYPE(CookIngredients);

class SteamCongee : public StepBasePhase2 {
  BOOST_DESCRIBE_CLASS(SteamCongee, (StepBasePhase2), (), (), ())
};
CONTENT_TYPE(SteamCongee);

}  // namespace Tovari::MakeCongeeLevel
