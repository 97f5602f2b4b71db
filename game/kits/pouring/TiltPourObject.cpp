/*
 * Turns presses on a handle into the tilting of a vessel: a press starts the object's `TiltPour`,
 * letting go stops it, and its stream plays or pauses the fill animation. `OnWake` has to link
 * them first, because the upright event bound there raises `onDone`.
 */
#include "game/kits/pouring/TiltPourObject.h"

namespace Tovari::Pouring {

CONTENT_TYPE(TiltPourObject);
CONTENT_TYPE(LiddedPourObject);

void TiltPourObject::Offer() {
  Object().SetActive(true);
  SetInitPosition();
  SetActiveDrag(true);
}

void TiltPourObject::Withdraw(Callback<> onUpright) {
  Object().SetActive(false);
  SetActiveDrag(false);
  RemoveAllEvent();
  SetCallbackDone(std::move(onUpright));
}

void TiltPourObject::RemoveAllEvent() {
  DragAndDropByEventTrigger::RemoveAllEvent();
  TiltPour::Of(*this).Stop();
}

void TiltPourObject::OnWake() {
  TiltPour& pour = TiltPour::Of(*this).Set(Way());
  pour.OnUpright.Add(this, [this] { onDone.Raise(); });
  pour.OnPouring.Add(this, [this](bool isPouring) {
    isPouring ? _animationPlayHandler->PlayAnimation() : _animationPlayHandler->PauseAnimation();
  });
}

void TiltPourObject::OnPointerDown() {
  if (!CanDrag() || !CanTilt()) return;
  DragAndDropByEventTrigger::OnPointerDown();
  // Read afresh at each press, so a lid that comes off during a hold counts from the next press.
  TiltPour::Of(*this).SetCanPour(CanPour());
  TiltPour::Of(*this).Start();
}

void TiltPourObject::OnPointerUp() {
  if (!CanDrag() || !CanTilt()) return;
  DragAndDropByEventTrigger::OnPointerUp();
  TiltPour::Of(*this).Stop();
  // It has followed the finger, and nobody would find it where that let go.
  ResetPosition(0.0f);
}

}  // namespace Tovari::Pouring
