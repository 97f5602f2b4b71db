/*
 * Turns collider touches into press and release events, and remembers in between whether the press
 * counted.
 */
#include "game/kits/controls/ButtonObject.h"

#include "engine/touch/Pointer.h"

CONTENT_TYPE(ButtonObject);

void ButtonObject::SetInteractable(bool isInteractable) {
  Object().Get<Collider>()->SetEnabled(isInteractable);
  _isInteractable = isInteractable;
}

bool ButtonObject::IsTouched() const { return _isInteractable && !Pointer::IsOverUi(); }

void ButtonObject::OnColliderDown() {
  if (!IsTouched()) return;
  _isPressed = true;
  OnButtonPressed.Raise();
}

void ButtonObject::OnColliderUp() {
  bool wasPressed = std::exchange(_isPressed, false);
  // A release over the interface counts only after a press that counted; off the interface it
  // needs no such press.
  if (!IsTouched() && !(wasPressed && _isInteractable)) return;
  OnButtonReleased.Raise();
}
