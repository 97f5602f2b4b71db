#include "game/framework/AudioManager.h"
#include "game/kits/ingredients/DishLevel.h"

namespace Tovari::HeadWashingLevel {

// A girl comes in from the garden, and her hair is combed, washed, dried and curled. The template wins it.
class HeadWashingStepController : public ::Cooking::QoxCommon::DishLevel {
 public:
  void StopAllSoundInLevel() override {
    using enum ESound;
    for (ESound sound : {HeadWashing_Attach, HeadWashing_Brush_Clean, HeadWashing_Comb,
                         HeadWashing_Hair_Dryer, HeadWashing_Remove, HeadWashing_Shower,
                         HeadWashing_Soap_Drop, HeadWashing_Towel_Wipe, HeadWashing_Tweezers}) {
      AudioManager::Instance().StopSound(sound);
    }
  }

  BOOST_DESCRIBE_CLASS(HeadWashingStepController, (::Cooking::QoxCommon::DishLevel), (), (), ())
};
CONTENT_TYPE(HeadWashingStepController);

}  // namespace Tovari::HeadWashingLevel
