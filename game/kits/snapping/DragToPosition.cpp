/*
 * Finishes a held item once it comes near a place: a check in each frame locks it, moves it where
 * needed and tells the listeners through `DoneAction`. `_done` links this to the release, which
 * sends an unfinished item back to `_cachedPosition`.
 */
#include "game/kits/snapping/DragToPosition.h"

#include "game/kits/common/GlideHome.h"
#include "game/kits/common/LiesOn.h"
#include "game/shell/level/VibrationManager.h"

namespace Tovari::Brelmo {

CONTENT_TYPE(DragToPosition);
CONTENT_TYPE(DraggableBasePlate);
CONTENT_TYPE(DraggableSoapBottle);

void DragToPosition::SetInteractable(bool value) {
  DraggableItem::SetInteractable(value);
  _done = !value;
}

void DragToPosition::Offer() {
  SetNewFallbackPosition(Position());
  SetInteractable(true);
}

void DragToPosition::DoneAction() {
  if (_hasVibrate) VibrationManager::Instance().Vibrate(150, 100);
  _doneAction.Raise();
}

void DragToPosition::SnapToPosition(Callback<> callback) {
  Move(*this, _destination->Position(), 0.2f).OnComplete(std::move(callback));
}

void DragToPosition::OnFirstFrame() {
  // Replaces a fallback set before the first frame, so `SetNewFallbackPosition` and `Offer` last
  // only from here on.
  _cachedPosition = Position();
  _done = false;
}

void DragToPosition::OnFrame() {
  DraggableItem::OnFrame();
  if (IsHeldNear(_destination)) Snap();
  KeepInLimit();
}

void DragToPosition::OnColliderUp() {
  DraggableItem::OnColliderUp();
  if (!_done) GlideHome::To(*this, _cachedPosition);
}

bool DragToPosition::IsHeldNear(const Ref<SceneObject>& place) const {
  return IsDragging() && place && WayTo(*this, *place) < _distance;
}

void DragToPosition::LockAsDone() {
  // Set ahead of `SetInteractable`, which writes it only after its base call: a release during
  // that call already finds the item done.
  _done = true;
  SetInteractable(false);
}

void DragToPosition::Snap() {
  LockAsDone();
  SnapToPosition({this, [this] { DoneAction(); }});
}

void DragToPosition::KeepInLimit() {
  if (_isLimit && IsDragging()) KeepInBox(_tfLimitTopRight, _tfLimitBotLeft);
}

void DraggableBasePlate::DoneAction() {
  if (!_canFlyOut) return DragToPosition::DoneAction();
  // Names the base version, since the virtual call would come back here and start the flight
  // again.
  Callback<> tell{this, [this] { DragToPosition::DoneAction(); }};
  Move(*this, _tfFlyoutPos->Position(), 1).Ease(EEase::Linear).OnComplete(tell);
}

void DraggableBasePlate::OnFrame() {
  DragToPosition::OnFrame();
  // Measured from the fallback: a distance of 1.5 is not enough yet, 1.6 is.
  if (!_isPullOut || !IsDragging() || Distance(Position(), _cachedPosition) <= 1.5f) return;
  LockAsDone();
  DoneAction();
}

void DraggableBasePlate::OnColliderDown() {
  DragToPosition::OnColliderDown();
  AudioManager::Instance().PlaySound(ESound::lhtd_Dettach_Base);
}

void DraggableSoapBottle::OnFrame() {
  // Skips `DragToPosition::OnFrame`, which would snap to the first place again regardless of
  // `_ignoreFirst`.
  DraggableItem::OnFrame();
  if (IsHeldNear(_destination) && !std::exchange(_ignoreFirst, true)) Snap();
  KeepInLimit();
  if (!_hasMultipleDestination) return;
  TryReach(_secondDestination, _ignoreSecond);
  TryReach(_thirdDestination, _ignoreThird);
}

void DraggableSoapBottle::TryReach(const Ref<SceneObject>& place, bool& isReached) {
  if (isReached || !IsHeldNear(place)) return;
  // Ends the hold, so a further place can only be reached after the item is armed and taken again.
  LockAsDone();
  DoneAction();
  isReached = true;
}

}  // namespace Tovari::Brelmo
