#include "game/kits/sorting/ItemDraggable.h"

#include "engine/base/Random.h"
#include "engine/touch/Pointer.h"
#include "game/framework/UIManager.h"
#include "game/kits/common/HeldScale.h"
#include "game/kits/common/KeepBetween.h"

namespace LevelMedicineSort {

CONTENT_TYPE(DragAnimation);
CONTENT_TYPE(ItemDraggable);

void DragAnimation::OnWake() {
  if (sortingOrder) Order = 0;
  defaultScale = Object().Scale().XY();
}

void DragAnimation::OnBeginDrag() {
  if (sortingOrder) Object().Get<Picture>()->SetOrder(++Order);
  if (rotate) Turn(*this, 0, 0.2f);
  if (scale) GrowInHand(*this, defaultScale);
}

// It stays in front of what was taken before.
void DragAnimation::OnEndDrag() {
  if (rotate) Turn(*this, static_cast<float>(Random::Range(-10, 10)), 0.2f);
  if (scale) ShrinkBack(*this, defaultScale);
}

void ItemDraggable::OnWake() {
  if (autoConnectDragAnimation) dragAnimation = Object().Get<DragAnimation>();
}

Vec3 ItemDraggable::GetMouseWorldPos() { return Pointer::WorldPosition(); }

void ItemDraggable::Disable() {
  collider2d->SetEnabled(false);
  SetEnabled(false);
}

void ItemDraggable::SetInteractable(bool isInteractable) {
  collider2d->SetEnabled(isInteractable);
  isDragging = false;
}

void ItemDraggable::OnColliderDown() {
  if (UIManager::Instance().IsPointerOverUIObject()) return;
  offset = Position() - GetMouseWorldPos();
  if (dragAnimation) dragAnimation->OnBeginDrag();
  OnBeginDrag.Raise();
  isDragging = true;
}

void ItemDraggable::OnFrame() {
  if (!isDragging || UIManager::Instance().IsPointerOverUIObject()) return;
  SetPosition(GetMouseWorldPos() + offset);
  KeepBetween(*this, limitTopLeft, limitBotRight);
}

void ItemDraggable::OnColliderUp() {
  if (!isDragging) return;
  if (dragAnimation) dragAnimation->OnEndDrag();
  OnEndDrag.Raise();
  isDragging = false;
}

}  // namespace LevelMedicineSort
