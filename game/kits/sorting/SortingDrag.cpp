/*
 * Supplies the grip and the events on which the sorting drags build. Derived classes decide when
 * to begin, follow and end; the grip is held whenever listeners are called from here.
 */
#include "game/kits/sorting/SortingDrag.h"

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
  // Turning it on lets go as well, and `OnEndDrag` isn't raised.
  _grip.LetGo();
}

bool SortingDrag::IsOverUi() { return UIManager::Instance().IsPointerOverUIObject(); }

void SortingDrag::BeginDrag() {
  _grip.Take(Position(), GetMouseWorldPos());
  OnBeginDrag.Raise();
}

void SortingDrag::EndDrag() {
  OnEndDrag.Raise();
  _grip.LetGo();
}

void SortingDrag::FollowFinger(const Ref<SceneObject>& topLeft, const Ref<SceneObject>& botRight) {
  _grip.Follow(*this, GetMouseWorldPos());
  // The limits come after the move, or the finger could pull it past them.
  KeepBetween(*this, topLeft, botRight);
}
