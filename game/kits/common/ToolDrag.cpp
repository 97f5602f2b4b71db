/*
 * Supplies the moves of a drag, which deriving classes put in order. `_grip` knows whether the
 * tool is held and `OnFrame` makes it follow the finger; `_moveTween` brings it home and
 * `_scaleTween` changes its size. The start is kept in the space that `StartsInParentSpace`
 * chooses, so recording, gliding and jumping must all ask it.
 */
#include "game/kits/common/ToolDrag.h"

#include "game/kits/common/GlideHome.h"
#include "game/kits/common/HeldScale.h"

CONTENT_TYPE(ToolDrag);

void ToolDrag::SetInteractable(bool isInteractable) {
  // Without this `OnFrame` would go on moving the tool after the finger.
  if (!isInteractable) _grip.LetGo();
  OwnCollider().SetEnabled(isInteractable);
}

void ToolDrag::Lock() {
  SetInteractable(false);
  _moveTween.Kill();
  if (_isGrown) ScaleBack();
}

void ToolDrag::ResetStartPosition() {
  if (!_moveTween) RecordStartPosition();  // else it belongs where it is going
  OwnCollider().SetEnabled(true);
}

void ToolDrag::OnTimeout() {
  if (!OwnCollider().IsEnabled()) return;
  // Raised even when nothing is held, because only the collider was asked above.
  OnEndDrag.Raise();
  _grip.LetGo();
  // Read before the tween is completed, since that can put the tool elsewhere; the glide needs the
  // place where it was last.
  const Vec2 last = Position().XY();
  _moveTween.Complete();  // it may be on its way home already
  GlideHome::From(Object(), last);
  if (_canBack) JumpToStart();
  if (_isGrown) ScaleBack();  // the release that follows finds nothing held
}

void ToolDrag::Disable() {
  _grip.StayAtRest();
  SetInteractable(false);
  SetEnabled(false);
}

Vec3 ToolDrag::GetMouseWorldPos() { return Pointer::WorldPosition(); }

void ToolDrag::SetScratchOffset(Vec2 offset, CardBinding& scratchWithDraggable) {
  _scratchWithDraggable = scratchWithDraggable;
  _scratchOffset = offset;
}

void ToolDrag::OnWake() {
  _spriteRenderer = Object().Get<Picture>();
  RecordStartPosition();
  _startScale = Object().Scale().XY();
}

void ToolDrag::OnFirstFrame() {
  if (!_endStepWhenEndDrag) return;
  if (Ref<CountedStep> step = CurrentStep()) step->SetEndStepCondition();
}

void ToolDrag::OnFrame() {
  // It may have been let go while it was hidden.
  if (!Pointer::IsHeld() && _grip.LetGo()) ScaleBack();
  if (IsDragging()) _grip.Follow(*this, GetMouseWorldPos());
}

void ToolDrag::TakeHold() {
  if (_center) return _grip.TakeByMiddle();
  _grip.Take(Position(), GetMouseWorldPos());
  if (_scratchWithDraggable) _scratchWithDraggable->DontCenterScratchOffset(_scratchOffset + _grip.offset);
}

void ToolDrag::ScaleUp() {
  // `Lock` and `OnTimeout` go by this mark, so they don't shrink a tool that no pick has grown.
  _isGrown = _scale;
  if (_scale) _scaleTween = GrowInHand(*this, _startScale);
}

void ToolDrag::ScaleBack() {
  _isGrown = false;
  if (_scale) _scaleTween = ShrinkBack(*this, _startScale);
}

bool ToolDrag::EndStepByDrop() {
  Ref<CountedStep> step = CurrentStep();
  // False makes it an ordinary drop, which the caller finishes. After true the caller must not
  // send the tool home, as it fades out where it lies.
  if (!_endStepWhenEndDrag || !step || !step->IsStepCompleted()) return false;
  SetInteractable(false);
  step->EndStep();
  if (_spriteRenderer) {
    Fade(*_spriteRenderer, 0, 0.2f).OnComplete({this, [this] { Object().SetActive(false); }});
  }
  return true;
}

void ToolDrag::RecordStartPosition() {
  _startPosition = (StartsInParentSpace() ? LocalPosition() : Position()).XY();
}

Tween ToolDrag::MoveToStart(float seconds) {
  _moveTween = Move(*this, _startPosition, seconds);
  return StartsInParentSpace() ? _moveTween.Local() : _moveTween;
}

void ToolDrag::JumpToStart() {
  StartsInParentSpace() ? GlideHome::ToLocal(*this, _startPosition) : GlideHome::To(*this, _startPosition);
}

Collider& ToolDrag::OwnCollider() {
  // Looked up at first need, so that a collider named by the template wins and the switches work
  // before `OnWake` too.
  if (!_collider2d) _collider2d = Object().Get<Collider>();
  return *_collider2d;
}
