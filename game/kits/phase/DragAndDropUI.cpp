/*
 * Runs a drag from a press on a picture: the press takes the grip and starts a task that calls
 * OnHold once a frame while the grip is held.
 */
#include "game/kits/phase/DragAndDropUI.h"

#include "engine/touch/Pointer.h"

CONTENT_TYPE(DragAndDropUI);
CONTENT_TYPE(DragAndDropByInterface);

void DragAndDropUI::SwitchDrag(bool canDrag) {
  _canDrag = canDrag;
  if (Ref<Picture> picture = Object().Get<Picture>()) picture->SetTakesHits(_canDrag && _takesPresses);
}

void DragAndDropUI::SetTakesPresses(bool takesPresses) {
  _takesPresses = takesPresses;
  // The picture's hits depend on both flags, so the unchanged one is applied again.
  SwitchDrag(_canDrag);
}

void DragAndDropUI::RemoveAllEvent() {
  DraggableObject::RemoveAllEvent();
  _grip.LetGo();
}

void DragAndDropUI::OnPointerDown() {
  if (!_canDrag) return;
  _heldScale.Raise(Object(), scaleWhenDrag);
  CalculateOffset();
  _wayHome.Arm();
  // A task from an earlier pick may still wait for its frame; two would raise onDrag twice a
  // frame.
  _hold.Stop();
  _hold = Run(Hold());
  onBeginDrag.Raise();
}

Task DragAndDropUI::Hold() {
  while (_grip.isHeld) {
    OnHold();
    co_await NextFrame();
    if (!Pointer::IsHeld()) _grip.LetGo();  // a release while it was locked
  }
}

void DragAndDropUI::OnHold() {
  if (!canHoverUI && IsPointerOverUIObject()) return OnPointerUp();
  onDrag.Raise();
  FollowPointer();
  CheckCollider();
}

void DragAndDropUI::OnPointerUp() {
  // While locked, as on the way home, a release raises no end event; Hold lets the grip go
  // instead.
  if (!_canDrag) return;
  BackToOriginScale();
  _grip.LetGo();
  onEndDrag.Raise();
}

void DragAndDropByInterface::OnHold() {
  if (!CanDrag() || !_grip.isHeld) return OnPointerUp();
  DragAndDropUI::OnHold();
}
