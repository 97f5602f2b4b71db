#include "game/kits/rubbing/SetVibration.h"

#include "engine/base/Log.h"
#include "game/framework/UIManager.h"
#include "game/shell/level/VibrationManager.h"

namespace QuilMar::HandBag {

CONTENT_TYPE(SetVibration);

void SetVibration::SetSVibrate(bool value) {
  _isVibrate = value;
  _isNoVibrate = true;
}

void SetVibration::SetNoVibrate() {
  _isNoVibrate = true;
  VibrationManager::Instance().StopVibrate();
}

void SetVibration::OnDisabled() {
  VibrationManager::Instance().StopVibrate();
  PlaySoundStep::OnDisabled();
}

void SetVibration::OnTriggerEnter(Collider&) {
  if (!_isVibrate || UIManager::Instance().IsPointerOverUIObject()) return;
  VibrationManager::Instance().VibrateLoop(100, 100);
  Log::Info("Vibrate");
}

// Wherever the finger is: a tool that is let go over a button leaves too.
void SetVibration::OnTriggerExit(Collider&) {
  if (_isNoVibrate) VibrationManager::Instance().StopVibrate();
}

}  // namespace QuilMar::HandBag

namespace Tovari::HandBag {

// On a tool: the phone buzzes while the finger holds it.
class UpdateVibrate : public Component {
 public:
  void OnDisabled() override {
    VibrationManager::Instance().StopVibrate();
    Log::Info(" Stop Vibratee ");
  }
  void OnColliderDown() override {
    if (UIManager::Instance().IsPointerOverUIObject()) return;
    VibrationManager::Instance().VibrateLoop(100, 100);
    Log::Info(" Vibrate ");
  }
  void OnColliderUp() override {
    VibrationManager::Instance().StopVibrate();
    Log::Info(" Stop Vibrate ");
  }

  BOOST_DESCRIBE_CLASS(UpdateVibrate, (Component), (), (), ())
};
CONTENT_TYPE(UpdateVibrate);

}  // namespace Tovari::HandBag
