/*
 * Defines the doughnut level and its four phases. The phases add nothing to their base and differ
 * only by type, so the work lies in the steps; the level itself adds the silencing of its sounds.
 */
#include "game/framework/AudioManager.h"
#include "game/kits/ingredients/DishLevel.h"
#include "game/kits/phase/StepBasePhase2.h"

namespace DonutLevel {

// Batter is mixed, and four doughnuts are cut out, fried, glazed and sprinkled.
class DonutLevel : public Cooking::QoxCommon::DishLevel {
 public:
  void StopAllSoundInLevel() override {
    using enum ESound;
    // Only the sounds named here are stopped. Wiping and Coal matter most, as they last as long as
    // the rolling or the frying does and would otherwise run on if the level is left in between. A
    // new lasting sound in a step belongs in this list as well.
    for (ESound sound :
         {SFX_Blender, SFX_BtnClick, SFX_Donut_paper_detached_1, SFX_Pick_Fruit, SFX_Pick, SFX_Place,
          SFX_Pour_Oil, SFX_Salt_Drop, SFX_Donut_WaterSplash, SFX_Wiping, SFX_Coal,
          SFX_Donut_BottleGlassSmall, SFX_Egg_Cracking, SFX_Cat_Talk, SFX_Cat_Excited, SFX_Cat_Drooling})
      AudioManager::Instance().StopSound(sound);
  }

  BOOST_DESCRIBE_CLASS(DonutLevel, (Cooking::QoxCommon::DishLevel), (), (), ())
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
