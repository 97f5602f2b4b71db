/*
 * Raises a flower or leaf while it is held and decides at the drop whether it settles on a point.
 * A hit counts, fixes its order and disables the drag; a miss tilts it and takes the raise back.
 */
#include "game/kits/sorting/LeafDrop.h"

#include "game/framework/AudioManager.h"
#include "game/shell/level/VibrationManager.h"

CONTENT_TYPE(LeafDrop);

namespace {
constexpr int kRaise = 20;
}

void LeafDrop::OnWake() {
  _fxCorrect = Object().Find<Effect>();
  draggable->OnBeginDrag.Add(this, &LeafDrop::OnBeginDrag);
  draggable->OnEndDrag.Add(this, &LeafDrop::OnEndDrag);
}

void LeafDrop::OnBeginDrag() {
  AudioManager::Instance().PlaySound(ESound::TableSort_Pickup);
  if (_isTop) return;
  image->SetOrder(image->Order() + kRaise);
  _isRaised = true;
}

// Over the interface too, or it would stay above the others, and rise further with the next pick.
void LeafDrop::OnEndDrag() {
  // A turn left from an earlier drop would compete with the new one.
  tween.Kill();
  if (auto point = Placement::FirstInReach(correctPoints, *draggable, distance)) return Place(*point);
  if (Placement::FirstFree(correctPoints)) tween = Placement::TurnAskew(*draggable, 0.1f).Ease(EEase::Linear);
  Lower();
}

void LeafDrop::Lower() {
  // From order 3 a pick gives 23, and this gives 3 again. With `_isUp` the flag is cleared but the
  // 20 stays.
  if (std::exchange(_isRaised, false) && !_isUp) image->SetOrder(image->Order() - kRaise);
}

void LeafDrop::Place(SceneObject& point) {
  if (_fxCorrect) _fxCorrect->Play();
  AudioManager::Instance().PlaySound(ESound::Attach_Leaf);
  VibrationManager::Instance().Vibrate(50);
  tween = Placement::Take(*draggable, point);
  OnDone.Raise();
  // The placed order is absolute, so a later `Lower` must not subtract from it.
  _isRaised = false;
  image->SetOrder(PlacedOrder());
  draggable->Disable();
}
