/*
 * Changes the order, tilt and size of a thing as it is picked and dropped. One kind is called by
 * the drag itself, the other subscribes to its events. Both take orders through a virtual counter,
 * which gives each namespace its own sequence.
 */
#include "game/kits/sorting/ItemDraggable.h"

#include "game/kits/common/HeldScale.h"
#include "game/kits/sorting/Placement.h"

CONTENT_TYPE(LevelHomeDecor::DragAnimation);
CONTENT_TYPE(LevelHomeDecor::ItemDraggable);
CONTENT_TYPE(LevelHomeDecor::DragAnimationCustom);

namespace LevelMedicineSort {

CONTENT_TYPE(DragAnimation);
CONTENT_TYPE(ItemDraggable);
CONTENT_TYPE(DragAnimationCustom);

void DragAnimation::OnWake() {
  // The counter is shared, so any such thing that wakes later restarts it, and the next pick gets
  // 1.
  if (sortingOrder) RunningOrder() = 0;
  defaultScale = Object().Scale().XY();
}

void DragAnimation::OnBeginDrag() {
  if (sortingOrder) Object().Get<Picture>()->SetOrder(++RunningOrder());
  if (rotate) Turn(*this, 0, 0.2f);
  if (scale) GrowInHand(*this, defaultScale);
}

// It stays in front of what was taken before.
void DragAnimation::OnEndDrag() {
  if (rotate) Placement::TurnAskew(*this, 0.2f);
  if (scale) ShrinkBack(*this, defaultScale);
}

void DragAnimationCustom::OnWake() {
  _itemDraggable->OnBeginDrag.Add(this, &DragAnimationCustom::OnBeginDrag);
  _itemDraggable->OnEndDrag.Add(this, &DragAnimationCustom::OnEndDrag);
  if (sortingOrder) defaultScale = Object().Scale().XY();
  // Reset even without `sortingOrder`; the first pick gets 16.
  RunningOrder() = kFirstOrder;
}

void DragAnimationCustom::OnBeginDrag() {
  if (sortingOrder) Object().Get<Picture>()->SetOrder(++RunningOrder());
  if (rotate) Turn(*this, 0, _rotateTime);
  // Measured from the stored scale, so a pick during the shrinking doesn't add up: 0.5 always
  // grows to 0.55.
  if (scale) Scale(*this, Vec3(defaultScale * 1.1f), _scaleTime);
}

// Over the interface too, or a thing that is placed there would stay big for good.
void DragAnimationCustom::OnEndDrag() {
  if (scale) ShrinkBack(*this, defaultScale, _scaleTime);
}

}  // namespace LevelMedicineSort
