/*
 * Ties vibration to the draggable's two drag events. A loop has to be stopped by hand, so both the
 * end of the drag and the disabling of this component do it.
 */
#include "game/kits/condition/Draggable.h"
#include "game/shell/level/VibrationManager.h"

// Lets the device buzz while the draggable on its object is held: once, or all the time.
class VibrateHelper : public Component {
 public:
  void OnWake() override {
    Ref<Vessar::Draggable> draggable = Object().Get<Vessar::Draggable>();
    draggable->OnBeginDrag.Add(this, &VibrateHelper::Begin);
    draggable->OnEndDrag.Add(this, &VibrateHelper::End);
  }
  // Covers a drag whose end never arrives here. It asks the shared manager to stop, whoever
  // started the vibration.
  void OnDisabled() override { VibrationManager::Instance().StopVibrate(); }

 private:
  void Begin() {
    // The single buzz wins: with both flags set there is no loop.
    if (_vibrate) {
      VibrationManager::Instance().Vibrate();
    } else if (_loopVibrate) {
      Log::Info("Loop Vibrate");
      VibrationManager::Instance().VibrateLoop();
    }
  }
  void End() {
    if (!_loopVibrate) return;
    Log::Info("Stop Vibrate");
    VibrationManager::Instance().StopVibrate();
  }

  bool _vibrate = true;
  bool _loopVibrate = false;

  BOOST_DESCRIBE_CLASS(VibrateHelper, (Component), (), (), (_vibrate, _loopVibrate))
};
CONTENT_TYPE(VibrateHelper);
