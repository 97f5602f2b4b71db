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
  SwitchDrag(_canDrag);
}

void DragAndDropUI::RemoveAllEvent() {
  DraggableObject::RemoveAllEvent();
  isDragging = false;
}

void DragAndDropUI::OnDisabled() {
  isDragging = false;
  DraggableObject::OnDisabled();
}

void DragAndDropUI::OnPointerDown() {
  if (!_canDrag) return;
  _heldScale.Raise(Object(), scaleWhenDrag);
  CalculateOffset();
  _wayHome.Arm();
  isDragging = true;
  _hold.Stop();
  _hold = Run(Hold());
  onBeginDrag.Raise();
}

Task DragAndDropUI::Hold() {
  while (isDragging) {
    OnHold();
    co_await NextFrame();
    if (!Pointer::IsHeld()) isDragging = false;  // a release while it was locked
  }
}

void DragAndDropUI::OnHold() {
  if (!canHoverUI && IsPointerOverUIObject()) return OnPointerUp();
  onDrag.Raise();
  FollowPointer();
  CheckCollider();
}

void DragAndDropUI::OnPointerUp() {
  if (!_canDrag) return;
  BackToOriginScale();
  isDragging = false;
  onEndDrag.Raise();
}

void DragAndDropByInterface::OnHold() {
  if (!CanDrag() || !isDragging) return OnPointerUp();
  DragAndDropUI::OnHold();
}
