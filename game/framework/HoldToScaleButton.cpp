/*
 * A press on an interactable button arms the hold, and the next frame applies the larger scale.
 * While held, leaving and entering switch between the resting and the larger scale; release or
 * disabling ends the hold. The resting scale is read once on waking, so it must be right by then.
 */
#include "engine/canvas/Widgets.h"

namespace Framework {

// Enlarges its button while that is held.
class HoldToScaleButton : public Component {
 public:
  void OnWake() override {
    if (!_scaleTarget) _scaleTarget = Object();
    _baseScale = _scaleTarget->Scale();
    _button = Object().Get<Button>();
  }

  void OnPointerDown() override {
    _onHold = _button->IsInteractable();
    _begins = _onHold;
  }
  void OnFrame() override {
    // Waiting for the frame hook lets the press handlers finish first, so the tween they started
    // can be killed before the scale is set.
    if (!std::exchange(_begins, false)) return;
    KillTweens(*_scaleTarget);  // a pressed button dips by itself
    OnPointerEnter();
  }
  void OnPointerEnter() override {
    if (_onHold) _scaleTarget->SetScale(_scaleValue);
  }
  void OnPointerExit() override {
    if (_onHold) _scaleTarget->SetScale(_baseScale);
  }
  void OnPointerUp() override {
    _onHold = false;
    _scaleTarget->SetScale(_baseScale);
  }
  void OnDisabled() override { OnPointerUp(); }

 private:
  Vec3 _scaleValue{1.2f, 1.2f, 1.2f};
  Ref<SceneObject> _scaleTarget;
  Vec3 _baseScale;
  bool _onHold = false;
  bool _begins = false;
  Ref<Button> _button;

  BOOST_DESCRIBE_CLASS(HoldToScaleButton, (Component), (), (), (_scaleValue, _scaleTarget))
};
CONTENT_TYPE(HoldToScaleButton);

}  // namespace Framework
