/*
 * Gives the hotpot level its sounds and the types of its three phases. The level adds to DishLevel
 * only a way to silence its cooking sounds and two sounds to be played on request.
 */
#include "game/framework/AudioManager.h"
#include "game/kits/ingredients/DishLevel.h"
#include "game/kits/phase/StepBasePhase2.h"

namespace LevelHotpot {

// Meat is marinated and fried, noodles are cooked in a pot, and somebody hungry waits for all of it.
class HotpotLevel : public Cooking::QoxCommon::DishLevel {
 public:
  // Both sounds are stopped whatever is cooking, so the caller need not know which one is on.
  void StopAllSoundInLevel() override {
    AudioManager::Instance().StopSound(ESound::SFX_Frying);
    AudioManager::Instance().StopSound(ESound::SFX_Boiling);
  }

  // This and the next method are listed in BOOST_DESCRIBE_CLASS, which makes their names part of
  // what reflection sees.
  void PlaySoundBlink() { AudioManager::Instance().PlaySound(ESound::SFX_Blink); }
  void PlaySoundTransition() { AudioManager::Instance().PlaySound(ESound::SFX_Transition_Screen_4); }

 private:
  BOOST_DESCRIBE_CLASS(HotpotLevel, (Cooking::QoxCommon::DishLevel), (PlaySoundBlink, PlaySoundTransition),
                       (), ())
};
CONTENT_TYPE(HotpotLevel);

// Like the two phases below, this has a type of its own but takes all its behaviour from
// StepBasePhase2.
class PanFriedMeat : public StepBasePhase2 {
  BOOST_DESCRIBE_CLASS(PanFriedMeat, (StepBasePhase2), (), (), ())
};
CONTENT_TYPE(PanFriedMeat);

class CookNoodle : public StepBasePhase2 {
  BOOST_DESCRIBE_CLASS(CookNoodle, (StepBasePhase2), (), (), ())
};
CONTENT_TYPE(CookNoodle);

class DecorHotpot : public StepBasePhase2 {
  BOOST_DESCRIBE_CLASS(DecorHotpot, (StepBasePhase2), (), (), ())
};
CONTENT_TYPE(DecorHotpot);

}  // namespace LevelHotpot
