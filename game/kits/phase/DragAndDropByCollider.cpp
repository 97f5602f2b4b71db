/*
 * Turns press, drag and release on a collider into the three drag events. The object's own scaling
 * and following are listeners too, added by InitCallback. A stop is only a flag, which the next
 * drag frame reads and turns into an end.
 */
#include "game/kits/phase/DragAndDropByCollider.h"

CONTENT_TYPE(DragAndDropByCollider);

void DragAndDropByCollider::InitCallback() {
  SetCallbackWithAction({this, &DragAndDropByCollider::OnBeginDrag}, {this, &DragAndDropByCollider::OnDrag},
                        {this, &DragAndDropByCollider::OnEndDrag});
}

void DragAndDropByCollider::RemoveAllEvent() {
  DraggableObject::RemoveAllEvent();
  RemoveAllDoneEvent();
}

void DragAndDropByCollider::OnFirstFrame() {
  if (autoInitEvent) InitCallback();
}

void DragAndDropByCollider::OnColliderDown() {
  if (!canHoverUIOnBeginDrag && IsPointerOverUIObject()) return;
  isStop = false;
  onBeginDrag.Raise();
  // Only now: a reset that a listener has asked for belonged to the pick before.
  _wayHome.Arm();
}

void DragAndDropByCollider::OnColliderDrag() {
  if (!canHoverUIOnDrag && IsPointerOverUIObject()) isStop = true;
  if (isStop) return OnColliderUp();
  onDrag.Raise();
}

void DragAndDropByCollider::OnColliderUp() {
  // The grip goes even when the interface under the pointer keeps onEndDrag from being raised.
  _grip.LetGo();
  if (canHoverUIOnEndDrag || !IsPointerOverUIObject()) onEndDrag.Raise();
}

void DragAndDropByCollider::OnBeginDrag() {
  _heldScale.Raise(Object(), scaleWhenDrag);
  CalculateOffset();
}

void DragAndDropByCollider::OnDrag() {
  FollowPointer();
  CheckCollider();
}
