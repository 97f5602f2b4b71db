#pragma once
#include "engine/touch/Collider.h"

// A push button of the level: a stove's switch, a knife, a cap. A press over the interface doesn't count; one
// that did may be released anywhere.
class ButtonObject : public Component {
 public:
  Event<> OnButtonPressed;
  Event<> OnButtonReleased;

  bool IsPressed() const { return _isPressed; }
  void SetInteractable(bool isInteractable);

  void OnColliderDown() override;
  void OnColliderUp() override;

 private:
  bool IsTouched() const;

  bool _isInteractable = true;
  bool _isPressed = false;

  BOOST_DESCRIBE_CLASS(ButtonObject, (Component), (OnButtonPressed, OnButtonReleased, SetInteractable), (),
                       ())
};
