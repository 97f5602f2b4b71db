/*
 * Changes how draggables are drawn while they are held and puts that back afterwards.
 * DraggableExtend listens to the draggable on its own object: the begin lifts, the end starts the
 * shrinking, and order and shadow are restored at once or, for a draggable that returns to its
 * start, with its event of arrival. The second class is itself a draggable; it takes its order
 * from a counter that all its objects share, and is kept between two markers.
 */
#include "game/kits/lifting/DraggableExtend.h"

#include "engine/draw/Shapes.h"
#include "game/kits/common/KeepBetween.h"

CONTENT_TYPE(DraggableExtend);

void DraggableExtend::OnWake() {
  _draggable = Object().Get<Vessar::Draggable>();
  _defaultScale = Object().Scale();
  // A group comes before a single picture: only one of them is remembered as the object's own.
  if (Ref<DrawGroup> group = Object().Get<DrawGroup>()) {
    _own.Remember(*group);
  } else if (Ref<Picture> picture = Object().Get<Picture>()) {
    _own.Remember(*picture);
  }
  if (_includeChildren) _children.RememberBelow(Object());
}

void DraggableExtend::OnEnabled() {
  _draggable->OnBeginDrag.Add(this, &DraggableExtend::OnBeginDragCallback);
  _draggable->OnEndDrag.Add(this, &DraggableExtend::OnEndDragCallback);
  _draggable->OnReturnToStartPosition.Add(this, &DraggableExtend::OnReturnToStartPositionCallback);
}

void DraggableExtend::OnDisabled() {
  if (!_draggable) return;
  _draggable->OnBeginDrag.Remove(this, &DraggableExtend::OnBeginDragCallback);
  _draggable->OnEndDrag.Remove(this, &DraggableExtend::OnEndDragCallback);
  _draggable->OnReturnToStartPosition.Remove(this, &DraggableExtend::OnReturnToStartPositionCallback);
  // No events arrive from here on, so a lift is ended by hand. This call restores order and shadow
  // only for a draggable that stays where it is dropped; the next line does it for one that
  // returns.
  OnEndDragCallback();
  if (_draggable->ReturnToStartPos()) OnReturnToStartPositionCallback();
}

// A tool that is refused, or that a pause takes out of the hand, is home at once and doesn't tell.
void DraggableExtend::OnFrame() {
  // A glide home still has a tween, so it isn't cut short here.
  if (_isLifted && !_draggable->IsDragging() && !HasTweens(Object())) OnReturnToStartPositionCallback();
}

void DraggableExtend::OnBeginDragCallback() {
  _isLifted = true;
  if (_shadowObject) _shadowObject->SetActive(false);
  if (_isScale) _scaleTween = Scale(*this, _defaultScale * _scaleFactor, 0.2f);
  if (!_sortingOrder) return;
  // It may have been taken again on its way home.
  if (_draggable->ReturnToStartPos()) ResetSortingOrder();
  int raise = _isForceOrder ? _forceOrder : ORDER;
  ForceSortingOrder(raise, raise);
}

void DraggableExtend::OnEndDragCallback() {
  _scaleTween.Kill();
  if (_isScale) _scaleTween = Scale(*this, _defaultScale, 0.2f);
  if (!_draggable->ReturnToStartPos()) OnReturnToStartPositionCallback();
}

void DraggableExtend::OnReturnToStartPositionCallback() {
  _isLifted = false;
  ResetSortingOrder();
  if (_shadowObject) _shadowObject->SetActive(true);
}

void DraggableExtend::ResetSortingOrder() {
  if (!_sortingOrder) return;
  _own.Restore();
  _children.Restore();
}

void DraggableExtend::ForceSortingOrder(int orderParent, int orderChild) {
  _own.Raise(orderParent);
  _children.Raise(orderChild);
}

namespace LevelVacuumSuction {

CONTENT_TYPE(Draggable);

Draggable& Draggable::SetSortingOrder(int order) {
  _spriteRenderer->SetOrder(order);
  return *this;
}

Draggable& Draggable::SetOrder(bool order) {
  _order = order;
  return *this;
}

Draggable& Draggable::ResetDefaultOrder() {
  _defaultOrder = _spriteRenderer->Order();
  return *this;
}

Draggable& Draggable::SetScale(bool isScale) {
  _scale = isScale;
  return *this;
}

void Draggable::OnWake() {
  Vessar::Draggable::OnWake();
  if (_order) ResetDefaultOrder();
  GlobalOrder = 10;
}

void Draggable::OnColliderDown() {
  Vessar::Draggable::OnColliderDown();
  // After a wake has set the counter to 10, the first pick gets 11 and the next 12, whichever
  // object it is.
  if (_order) SetSortingOrder(++GlobalOrder);
}

void Draggable::OnColliderUp() {
  Vessar::Draggable::OnColliderUp();
  if (_order) SetSortingOrder(_defaultOrder);
}

void Draggable::OnFrame() {
  Vessar::Draggable::OnFrame();
  // The markers bind the object only in the hand, not on a way home.
  if (IsDragging()) KeepBetween(*this, _limitTopLeft, _limitBotRight);
}

}  // namespace LevelVacuumSuction
