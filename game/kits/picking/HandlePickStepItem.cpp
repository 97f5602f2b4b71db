/*
 * Lets an item be picked up, carried and dropped, and decides at the release what the drop means.
 * The pick enlarges and lifts it; the release undoes both, then sends it home if it is too far
 * from its spot, or calls Arrive the first time it is close enough. The derived items fill in
 * Arrive: one hides itself and fades in its contents under a lock shared by all items, the other
 * raises an event and may fade out.
 */
#include "game/kits/picking/HandlePickStepItem.h"

#include "engine/touch/Pointer.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/HeldScale.h"
#include "game/shell/level/VibrationManager.h"

CONTENT_TYPE(SpotItem);
CONTENT_TYPE(HandlePickStepItem);
CONTENT_TYPE(HandlePickStepMultiple);
CONTENT_TYPE(ItemInterac);

void SpotItem::OnFirstFrame() {
  Draggable::OnFirstFrame();
  _defaultSorting = _spriteRenderer->Order();
}

// The change is relative, so each raise needs one lowering: order 3 becomes 23 in the hand and 3
// again after it.
void SpotItem::RaiseSortingOder() { _spriteRenderer->SetOrder(_spriteRenderer->Order() + 20); }
void SpotItem::UnRaiseSortingOder() { _spriteRenderer->SetOrder(_spriteRenderer->Order() - 20); }

void SpotItem::ResetSortingAndScale() {
  _spriteRenderer->SetOrder(_defaultSorting);
  ScaleBack();
}

// The release that follows finds nothing held: it must lie as deep as before already.
void SpotItem::OnTimeout() {
  bool wasHeld = IsDragging();
  Draggable::OnTimeout();
  if (wasHeld && !IsDragging()) UnRaiseSortingOder();
}

void SpotItem::OnColliderDown() {
  if (Pointer::IsOverUi() || HandlePickStepItem::_isCanpick) return;
  TakeHold();
  if (_playDragSound) AudioManager::Instance().PlaySound(PickSound());
  ScaleUp();
  RaiseSortingOder();
  OnBeginDrag.Raise();
  // A way home that is still running would pull the item out of the hand.
  _moveTween.Kill();
}

void SpotItem::OnColliderUp() {
  if (!IsDragging()) return;
  UnRaiseSortingOder();
  ScaleBack();
  OnEndDrag.Raise();
  _grip.LetGo();
  if (_isDontCheckInterac) return;
  if (DistanceToSpot() > _distance) return ReturnToStartPosition();
  // The exchange marks the arrival and tells whether it is the first. A later drop close to the
  // spot neither arrives again nor goes home.
  if (!std::exchange(_isInterac, true)) Arrive();
}

void SpotItem::ReturnToStartPosition(Callback<> onCompleted) {
  // An item that can't go back stays where it is, and onCompleted isn't called.
  if (!_canBack) return;
  Callback<> onArrival(this, [this, onCompleted] {
    if (_returnToStartPosition && _playDragSound) AudioManager::Instance().PlaySound(ESound::drop);
    OnReturnToStartPosition.Raise();
    onCompleted();
  });
  if (_returnToStartPosition) {
    MoveToStart(_timeReturnPosition).OnComplete(onArrival);
  } else {
    JumpToStart();
    onArrival();
  }
  if (_scale) _scaleTween = ShrinkBack(*this, _startScale, _timeReturnPosition).Replace();
}

void HandlePickStepItem::OnInterac() {
  if (_isDontCheckInterac) return;
  SetInteractable(false);
  AudioManager::Instance().PlaySound(ESound::SFX_Kimbap_drop_item);
  _spriteRenderer->Object().SetActive(false);
  if (_spriteInBowl) {
    _isCanpick = true;
    Fade(*_spriteInBowl, 1, 0.3f).OnComplete({this, [] { _isCanpick = false; }});
  }
  OnCompleteStep.Raise();
  VibrationManager::Instance().Vibrate(50);
}

void ItemInterac::OnColliderDown() {
  SpotItem::OnColliderDown();
  if (_isRotarion && IsDragging()) Turn(*this, 0, 0.2f).Replace();
}

void ItemInterac::OnColliderUp() {
  // This has to come before the base call, which lets go of the item, so that IsDragging still
  // tells whether it was held.
  if (_isRotarion && IsDragging()) Turn(*this, 90, 0.2f).Replace();
  SpotItem::OnColliderUp();
}

void ItemInterac::Arrive() {
  OnInterac.Raise();
  if (_isFade) Fade(*_spriteRenderer, 0, _timeDofade);
}
