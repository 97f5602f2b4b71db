/*
 * Lets a prop be carried by the finger and sent back to a saved place. A press takes the grip,
 * each frame raises the drag event and then follows the finger, and the release raises the end
 * events and may start the way home. While it travels it can't be taken; on arrival it gets the
 * state kept in `_wayHome.isActiveAtHome`. The second class adds an overlap test to each held
 * frame.
 */
#include "game/kits/cooking/BaseDrag.h"

CONTENT_TYPE(BaseDrag);
CONTENT_TYPE(DragDetectByCollider);

void BaseDrag::OnWake() { _grip.LetGoAtRest(this, &BaseDrag::BreakOff); }

void BaseDrag::BreakOff() {
  ForceStopDrag();
  BackToOriginScale();
  // Without a saved place there is no home to go to, so it stays where it was let go.
  if (_isSavedPosition) ResetPosition();
}

Collider& BaseDrag::DragCollider() {
  // Looked up on first use, so an assigned collider is kept and callers needn't wait for `OnWake`.
  if (!dragCollider) dragCollider = Object().Get<Collider>();
  return *dragCollider;
}

void BaseDrag::SetActiveDrag(bool isActive) {
  // Kept for the arrival as well, so a call made during the way home still decides whether the
  // prop can be taken there.
  _wayHome.isActiveAtHome = isActive;
  canDrag = isActive;
  DragCollider().SetEnabled(isActive);
  if (!isActive) _grip.LetGo();
}

void BaseDrag::SavePosition() {
  _wayHome.SetHome(Position().XY());
  _isSavedPosition = true;
}

void BaseDrag::AddEvents(Callback<> beginDrag, Callback<> drag, Callback<> endDrag) {
  if (beginDrag) _onBeginDrag.Add(std::move(beginDrag));
  if (drag) _onDrag.Add(std::move(drag));
  if (endDrag) _onEndDrag.Add(std::move(endDrag));
}

void BaseDrag::RemoveEvents(const Callback<>& beginDrag, const Callback<>& drag, const Callback<>& endDrag) {
  if (beginDrag) _onBeginDrag.Remove(beginDrag);
  if (drag) _onDrag.Remove(drag);
  if (endDrag) _onEndDrag.Remove(endDrag);
}

void BaseDrag::RemoveAllEvents() {
  BackToOriginScale();
  _grip.StayAtRest();
  for (Event<>* event : {&_onBeginDrag, &_onDrag, &_onEndDrag, &_onBeginDragEditor, &_onEndDragEditor}) {
    event->RemoveAll();
  }
}

void BaseDrag::CalculateOffset() { isOffsetWithMouse ? _grip.Take(Position().XY()) : _grip.TakeByMiddle(); }

void BaseDrag::OnColliderDown() {
  if (!canDrag || Pointer::IsOverUi()) return;
  CalculateOffset();
  _wayHome.Arm();
  _onBeginDrag.Raise();
  _onBeginDragEditor.Raise();
  // A listener may have let it go again: then there is nothing to undo later.
  if (IsDragging() && useScaleWhenDrag) _heldScale.Raise(Object(), _scaleWhenDrag);
}

void BaseDrag::OnFrame() {
  if (!IsDragging()) return;
  _onDrag.Raise();
  // Asked again, since a listener of the drag event may have let the prop go.
  if (IsDragging()) _grip.Follow(*this);
}

// The release won't reach it: shown again, it would still hang on the finger.
void BaseDrag::OnDisabled() {
  ForceStopDrag();
  BackToOriginScale();
}

// A release over the interface is a release too: otherwise the prop would stick to the finger.
void BaseDrag::OnColliderUp() {
  if (!canDrag) return;
  _grip.LetGo();
  _onEndDrag.Raise();
  _onEndDragEditor.Raise();
  BackToOriginScale();
  // Comes after the listeners: one that switches dragging off also disables the collider, and the
  // prop then stays locked at home.
  if (autoResetPos) ResetPosition();
}

void BaseDrag::ForceReleaseDrag() {
  ForceStopDrag();
  // Runs the ordinary release, with its end events and automatic return, but only while `canDrag`
  // holds.
  OnColliderUp();
}

void BaseDrag::ResetPosition(Callback<> callback) { ResetPosition(_defaultResetTime, std::move(callback)); }

void BaseDrag::ResetPosition(float duration, Callback<> callback) {
  ResetPosition(DragCollider().IsEnabled(), duration, std::move(callback));
}

void BaseDrag::ResetPosition(bool isActiveDrag, Callback<> callback) {
  ResetPosition(isActiveDrag, _defaultResetTime, std::move(callback));
}

void BaseDrag::ResetPosition(bool isActiveDrag, float duration, Callback<> callback) {
  // If the way home can't be taken, nothing moves and the callback isn't called.
  if (!_wayHome.Take()) return;
  SetActiveDrag(false);
  // Must follow `SetActiveDrag(false)`, which has just overwritten it with false; otherwise the
  // prop would arrive locked.
  _wayHome.isActiveAtHome = isActiveDrag;
  _wayHome.Go(Object(), duration, {this, [this, callback] {
                                     // Set before the callback, so that the callback can still
                                     // change it.
                                     SetActiveDrag(_wayHome.isActiveAtHome);
                                     callback();
                                     OnResetPosDone.Raise();
                                   }});
}

void DragDetectByCollider::OnFrame() {
  if (!IsDragging()) return;
  // Moves the prop first, so the overlap is tested at its new place. The result is reported in
  // each held frame, also when nothing is touched.
  BaseDrag::OnFrame();
  if (!_detectCollider) return;
  results = _detectCollider->Overlaps(_contactFilter);
  OnCheckDetect.Raise(!results.empty());
}
