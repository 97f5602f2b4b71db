/*
 * Turns collider touches into events; a one-way object switches itself off after its first press,
 * which silences the release too.
 */
#include "game/kits/condition/Interactable.h"

#include "engine/touch/Pointer.h"

CONTENT_TYPE(Interactable);

void Interactable::OnColliderDown() {
  if (!_active || Pointer::IsOverUi()) return;
  _onMouseDown.Raise();
  if (_oneWay) _active = false;
}

void Interactable::OnColliderUp() {
  if (_active && !Pointer::IsOverUi()) _onMouseUp.Raise();
}
