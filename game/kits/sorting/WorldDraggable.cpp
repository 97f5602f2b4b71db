/*
 * Drags a thing and changes its order, tilt and size by its own switches. Setters return the item
 * so calls can be chained. Looks are applied after the events, so what a listener switches off in
 * its callback already holds for that same pick or drop.
 */
#include "game/kits/sorting/WorldDraggable.h"

#include "game/kits/sorting/Placement.h"

namespace LevelWorldSort {

CONTENT_TYPE(ItemDraggable);

ItemDraggable& ItemDraggable::SetIsRotating(bool isRotating) {
  _rotate = isRotating;
  return *this;
}

ItemDraggable& ItemDraggable::SetSortingOrder(bool isSorting, int order) {
  _sortingOrder = isSorting;
  if (order != -1) _spriteRenderer->SetOrder(order);
  return *this;
}

ItemDraggable& ItemDraggable::SetLimit(Ref<SceneObject> topLeft, Ref<SceneObject> botRight) {
  _limitTopLeft = topLeft;
  _limitBotRight = botRight;
  return *this;
}

void ItemDraggable::PlaceAt(const SceneObject& point, int order) {
  SetIsRotating(false).SetSortingOrder(false, order).Disable();
  SetPosition(point.Position());
}

void ItemDraggable::OnWake() {
  if (_spriteRenderer) _defaultSortingOrder = _spriteRenderer->Order();
  _defaultScale = Object().Scale();
  // One counter serves all these items; after a reset the next pick gets 6.
  GlobalOrder = kFirstOrder;
}

void ItemDraggable::OnFrame() {
  if (IsDragging()) FollowFinger(_limitTopLeft, _limitBotRight);
}

void ItemDraggable::OnColliderDown() {
  if (IsOverUi()) return;
  BeginDrag();
  if (_sortingOrder) _spriteRenderer->SetOrder(++GlobalOrder);
  if (_rotate) Turn(*this, 0, _rotateTime);
  if (_scale) Scale(*this, _defaultScale * 1.1f, _scaleTime);
}

void ItemDraggable::OnColliderUp() {
  if (!IsDragging()) return;
  // A listener may call `PlaceAt` in here. The switches it clears keep the lines below from
  // undoing its order and angle, while the scale still returns.
  EndDrag();
  if (_sortingOrder) _spriteRenderer->SetOrder(_defaultSortingOrder);
  if (_rotate) Placement::TurnAskew(*this, _rotateTime);
  if (_scale) Scale(*this, _defaultScale, _scaleTime);
}

}  // namespace LevelWorldSort
