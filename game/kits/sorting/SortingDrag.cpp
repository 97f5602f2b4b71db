#include "game/kits/sorting/SortingDrag.h"

#include "engine/touch/Pointer.h"
#include "game/framework/UIManager.h"
#include "game/kits/common/KeepBetween.h"

CONTENT_TYPE(SortingDrag);

Vec3 SortingDrag::GetMouseWorldPos() { return Pointer::WorldPosition(); }

void SortingDrag::Disable() {
  collider2d->SetEnabled(false);
  SetEnabled(false);
}

void SortingDrag::SetInteractable(bool isInteractable) {
  collider2d->SetEnabled(isInteractable);
  isDragging = false;
}

bool SortingDrag::IsOverUi() { return UIManager::Instance().IsPointerOverUIObject(); }

void SortingDrag::BeginDrag() {
  offset = Position() - GetMouseWorldPos();
  OnBeginDrag.Raise();
  isDragging = true;
}

void SortingDrag::EndDrag() {
  OnEndDrag.Raise();
  isDragging = false;
}

void SortingDrag::FollowFinger(const Ref<SceneObject>& topLeft, const Ref<SceneObject>& botRight) {
  SetPosition(GetMouseWorldPos() + offset);
  KeepBetween(*this, topLeft, botRight);
}
