#include "game/kits/phase/DraggableObject.h"
#include "game/shell/level/VibrationManager.h"

// Lets the device buzz when a tool is taken: once, or until it is let go.
class PlayVibration : public Component {
 public:
  void SubcribeEvent() {
    _draggableObject->SetCallbackWithAction({this, &PlayVibration::Begin}, {}, {this, &PlayVibration::End});
  }
  // Hidden in the hand, it tells no end of its drag.
  void OnDisabled() override {
    if (_isVibrationLooping) End();
  }

 private:
  void Begin() {
    _isVibrationLooping ? VibrationManager::Instance().VibrateLoop() : VibrationManager::Instance().Vibrate();
  }
  void End() { VibrationManager::Instance().StopVibrate(); }

  Ref<DraggableObject> _draggableObject;
  bool _isVibrationLooping = false;

  BOOST_DESCRIBE_CLASS(PlayVibration, (Component), (SubcribeEvent), (),
                       (_draggableObject, _isVibrationLooping))
};
CONTENT_TYPE(PlayVibration);
