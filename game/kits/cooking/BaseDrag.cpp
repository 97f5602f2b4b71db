#include "game/kits/cooking/BaseDrag.h"

#include "engine/touch/Pointer.h"
#include "game/framework/UIManager.h"
#include "game/shell/TimeScaleWatcher.h"

CONTENT_TYPE(BaseDrag);
CONTENT_TYPE(DragDetectByCollider);

void BaseDrag::OnWake() { TimeScaleWatcher::OnChangeTimeScale.Add(this, &BaseDrag::OnChangeTimeScale); }

void BaseDrag::OnTeardown() { TimeScaleWatcher::OnChangeTimeScale.Remove(this, &BaseDrag::OnChangeTimeScale); }

void BaseDrag::OnChangeTimeScale(float timeScale) {
  if (timeScale != 0) return;
  ForceStopDrag();
  BackToOriginScale();
  if (_isSavedPosition) ResetPosition();
}

Collider& BaseDrag::DragCollider() {
  if (!dragCollider) dragCollider = Object().Get<Collider>();
  return *dragCollider;
}

void BaseDrag::SetActiveDrag(bool isActive) {
  canDrag = isActive;
  DragCollider().SetEnabled(isActive);
  if (!isActive) isDragging = false;
}

void BaseDrag::SavePosition() {
  _savedPosition = Position().XY();
  _isSavedPosition = true;
}

void BaseDrag::AddEvents(Callback<> beginDrag, Callback<> drag, Callback<> endDrag) {
  if (beginDrag) _onBeginDrag.Add(std::move(beginDrag));
  if (drag) _onDrag.Add(std::move(drag));
  if (endDrag) _onEndDrag.Add(std::move(endDrag));
}

void BaseDrag::RemoveEvents(const Callback<>& beginDrag, const Callback<>& drag, const Callback<>& endDrag) {
  _onBeginDrag.Remove(beginDrag);
  _onDrag.Remove(drag);
  _onEndDrag.Remove(endDrag);
}

void BaseDrag::RemoveAllEvents() {
  BackToOriginScale();
  TimeScaleWatcher::OnChangeTimeScale.Remove(this, &BaseDrag::OnChangeTimeScale);
  for (Event<>* event : {&_onBeginDrag, &_onDrag, &_onEndDrag, &_onBeginDragEditor, &_onEndDragEditor}) {
    event->RemoveAll();
  }
}

void BaseDrag::CalculateOffset() {
  _offset = isOffsetWithMouse ? (Position() - Pointer::WorldPosition()).XY() : Vec2();
}

void BaseDrag::OnColliderDown() {
  if (!canDrag || UIManager::Instance().IsPointerOverUIObject()) return;
  CalculateOffset();
  isDragging = true;
  _isAlreadyReset = false;
  _onBeginDrag.Raise();
  _onBeginDragEditor.Raise();
  // A listener may have let it go again: then there is nothing to hold, and nothing to undo later.
  if (!isDragging || !_isBacktoOrigin) return;
  _isBacktoOrigin = false;
  if (useScaleWhenDrag) Object().SetScale(Object().Scale() * _scaleWhenDrag);
}

void BaseDrag::OnFrame() {
  if (!isDragging) return;
  _onDrag.Raise();
  if (isDragging) SetPosition(Pointer::WorldPosition().XY() + _offset);
}

// A release over the interface is a release too: otherwise the prop would stick to the finger.
void BaseDrag::OnColliderUp() {
  if (!canDrag) return;
  isDragging = false;
  _onEndDrag.Raise();
  _onEndDragEditor.Raise();
  BackToOriginScale();
  if (autoResetPos) ResetPosition();
}

void BaseDrag::ForceReleaseDrag() {
  ForceStopDrag();
  OnColliderUp();
}

void BaseDrag::BackToOriginScale() {
  if (std::exchange(_isBacktoOrigin, true)) return;
  if (useScaleWhenDrag) Object().SetScale(Object().Scale() / _scaleWhenDrag);
}

void BaseDrag::ResetPosition(Callback<> callback) { ResetPosition(_defaultResetTime, std::move(callback)); }

void BaseDrag::ResetPosition(float duration, Callback<> callback) {
  ResetPosition(DragCollider().IsEnabled(), duration, std::move(callback));
}

void BaseDrag::ResetPosition(bool isActiveDrag, Callback<> callback) {
  ResetPosition(isActiveDrag, _defaultResetTime, std::move(callback));
}

void BaseDrag::ResetPosition(bool isActiveDrag, float duration, Callback<> callback) {
  if (std::exchange(_isAlreadyReset, true)) return;
  SetActiveDrag(false);
  Move(*this, _savedPosition, duration).OnComplete({this, [this, isActiveDrag, callback] {
                                                      SetActiveDrag(isActiveDrag);
                                                      callback();
                                                      OnResetPosDone.Raise();
                                                    }});
}

void DragDetectByCollider::OnFrame() {
  if (!isDragging) return;
  BaseDrag::OnFrame();
  if (!_detectCollider) return;
  results = _detectCollider->Overlaps(_contactFilter);
  OnCheckDetect.Raise(!results.empty());
}
