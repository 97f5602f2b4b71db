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
  if (!IsTouched()) return;
  _isPressed = false;
  OnButtonReleased.Raise();
}
