#include "game/framework/AudioManager.h"
#include "game/kits/ingredients/DishLevel.h"
#include "game/kits/phase/RetireTool.h"
#include "game/kits/phase/StepBasePhase2.h"

namespace ChristmasCakeLevel {

// Strawberry jam is cooked, a cake is built around it, and a tree of cream on top is decorated.
class ChristmasCakeStepController : public Cooking::QoxCommon::DishLevel {
 public:
  void StopAllSoundInLevel() override {
    using enum ESound;
    for (ESound sound : {ChristmasCake_Attach, ChristmasCake_Attach_2, ChristmasCake_Attach_3,
                         ChristmasCake_Cream, ChristmasCake_Machine, ChristmasCake_Put_In,
                         ChristmasCake_Put_in_Jam, ChristmasCake_Skewer, ChristmasCake_Squeeze_Lemon})
      AudioManager::Instance().StopSound(sound);
  }

  BOOST_DESCRIBE_CLASS(ChristmasCakeStepController, (Cooking::QoxCommon::DishLevel), (), (), ())
};
CONTENT_TYPE(ChristmasCakeStepController);

class CookIngredients : public StepBasePhase2 {
  BOOST_DESCRIBE_CLASS(CookIngredients, (StepBasePhase2), (), (), ())
};
CONTENT_TYPE(CookIngredients);

class MakeCake1 : public StepBasePhase2 {
  BOOST_DESCRIBE_CLASS(MakeCake1, (StepBasePhase2), (), (), ())
};
CONTENT_TYPE(MakeCake1);

// A phase in which cream is piped.
class CreamPhase : public StepBasePhase2 {
 public:
  // The tool of a scratch step fades away after it. Other mini steps are left alone.
  void SubcribeScratchStep(MiniStepBase& miniStep) { RetireToolAfter(miniStep, true); }

  BOOST_DESCRIBE_CLASS(CreamPhase, (StepBasePhase2), (SubcribeScratchStep), (), ())
};
CONTENT_TYPE(CreamPhase);

class MakeCake2 : public CreamPhase {
  BOOST_DESCRIBE_CLASS(MakeCake2, (CreamPhase), (), (), ())
};
CONTENT_TYPE(MakeCake2);

class Decorations : public CreamPhase {
  BOOST_DESCRIBE_CLASS(Decorations, (CreamPhase), (), (), ())
};
CONTENT_TYPE(Decorations);

}  // namespace ChristmasCakeLevel
