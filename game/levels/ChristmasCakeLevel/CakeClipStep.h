#pragma once
#include "game/kits/common/SoundNamed.h"
#include "game/kits/ingredients/BringSteps.h"

namespace ChristmasCakeLevel {

// Things are taken and put back without a sound here.
inline constexpr ::Cooking::QoxCommon::BringSounds kSilent{ESound::None, ESound::None};

// Several steps share a player and its relay, so each leaves that without listeners.
class CakeClipStep : public ::Cooking::QoxCommon::ClipStep {
 protected:
  void PlayOnCue(ESound sound) {
    Relay().OnPlaySoundEvent.Add({this, [sound] { PlayIfAny(sound); }});
  }

  void Finish() override {
    Relay().OnPlaySoundEvent.RemoveAll();
    Relay().OnEndEvent.RemoveAll();
    ClipStep::Finish();
  }

  BOOST_DESCRIBE_CLASS(CakeClipStep, (::Cooking::QoxCommon::ClipStep), (), (), ())
};

}  // namespace ChristmasCakeLevel
