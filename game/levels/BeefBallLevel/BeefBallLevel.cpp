/*
 * Declares the level and its main steps as types of their own. The step classes add no behaviour
 * to StepBasePhase2 and differ from one another only as types, so a change to that base reaches
 * them all.
 */
#include "game/framework/AudioManager.h"
#include "game/kits/ingredients/DishLevel.h"
#include "game/kits/phase/StepBasePhase2.h"

namespace LevelBeefball {

// Beef is seasoned, kneaded, ground, rolled into balls, fried and served.
class BeefBallLevel : public Cooking::QoxCommon::DishLevel {
 public:
  // Stops sounds by their id, whichever step began them. SFX_Oil_Apply, for one, is started by
  // StartRubbing and would otherwise depend on its step reaching StopRubbingSound.
  void StopAllSoundInLevel() override {
    for (ESound sound : {ESound::SFX_Frying, ESound::SFX_Boiling, ESound::SFX_Oil_Apply})
      AudioManager::Instance().StopSound(sound);
  }

 private:
  BOOST_DESCRIBE_CLASS(BeefBallLevel, (Cooking::QoxCommon::DishLevel), (), (), ())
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
