#pragma once
#include "game/kits/rubbing/PlaySoundStep.h"

namespace QuilMar::HandBag {

// On a surface with a collider: once it is armed, the phone buzzes while any collider is on it. It is silent.
class SetVibration : public PlaySoundStep {
 public:
  void SetSVibrate(bool value);
  void SetNoVibrate();

  void OnDisabled() override;
  void OnTriggerEnter(Collider& other) override;
  void OnTriggerStay(Collider&) override {}
  void OnTriggerExit(Collider& other) override;

 private:
  bool _isVibrate = false;    // entering starts it
  bool _isNoVibrate = false;  // leaving stops it

  BOOST_DESCRIBE_CLASS(SetVibration, (PlaySoundStep), (SetSVibrate, SetNoVibrate), (),
                       (_isVibrate, _isNoVibrate))
};

}  // namespace QuilMar::HandBag
