/*
 * Lets the pointer pick up, carry and release an object, and has a detector report marked objects
 * that touch it. A press takes the grip, each frame follows it, and a release goes through `Drop`,
 * which raises the end event and may send the object home. Switching the object off lets go of the
 * grip without a drop, so no end event comes.
 */
#include "game/kits/detecting/Draggable.h"

#include "engine/touch/Body.h"
#include "game/framework/AudioManager.h"

namespace LevelKimbap {

CONTENT_TYPE(Detectable);
CONTENT_TYPE(Detector);
CONTENT_TYPE(Draggable);

void Detector::See(Collider& other, bool isInside) {
  Ref<Detectable> detectable = other.Object().Get<Detectable>();
  if (!detectable) return;
  // Both fields are set before the event is raised, so a listener that asks `CanDetected` gets the
  // new answer.
  _detectable = detectable;
  _canDetected = isInside;
  (isInside ? _onTriggerEnter : _onTriggerExit).Raise();
}

void Draggable::OnWake() {
  if (_returnToStartPosition) SetStartPosition(Position());
  if (_canDetectWithDetectable) {
    Object().GetOrAdd<Body>();
    _detector = Object().GetOrAdd<LevelKimbap::Detector>();
  }
  if (_scale) _startLocalScale = Object().Scale().XY();
}

void Draggable::SetInteractable(bool isInteractable) {
  if (!isInteractable) _grip.LetGo();
  Object().Get<Collider>()->SetEnabled(isInteractable);
}

void Draggable::Disable() {
  SetInteractable(false);
  SetEnabled(false);
}

void Draggable::Enable() {
  SetEnabled(true);
  _grip.LetGo();
  SetInteractable(true);
}

void Draggable::OnColliderDown() {
  if (Pointer::IsOverUi()) return;
  // The object can be caught on its way home, and the tween would otherwise pull it from the
  // finger.
  _wayHome.Kill();
  if (_scale) GrowInHand(*this, _startLocalScale);
  AudioManager::Instance().PlaySound(ESound::wqp_Pickup_Ice_Cream);
  if (_center) {
    _grip.TakeByMiddle();
  } else {
    _grip.Take(Position());
    _grip.offset.y += 0.7f;
  }
  OnBeginDrag.Raise();
  AudioManager::Instance().PlaySound(ESound::SFX_Pick_Fruit);
}

void Draggable::OnFrame() {
  if (!_grip.isHeld) return;
  // Ends the drag as a release would. The real release then finds the grip empty in
  // `OnColliderUp`, so `OnEndDrag` is raised once.
  if (Pointer::IsOverUi()) return Drop();
  _grip.Follow(*this);
}

void Draggable::OnColliderUp() {
  if (_grip.isHeld) Drop();
}

void Draggable::Drop() {
  if (_scale) ShrinkBack(*this, _startLocalScale, 0.1f).Replace();
  // Raised before the way home begins: listeners find the object where it was dropped and can
  // still call `SetReturnToStartPosition`.
  OnEndDrag.Raise();
  if (_returnToStartPosition) ReturnToStartPosition();
  _grip.LetGo();
}

void Draggable::ReturnToStartPosition() {
  _wayHome = Move(*this, _startPosition, 0.2f);
  _wayHome.OnComplete({this, [this] {
                         OnCompleteMoveStartPosition.Raise();
                         OnCompleteResetStartPosition();
                       }});
}

}  // namespace LevelKimbap
