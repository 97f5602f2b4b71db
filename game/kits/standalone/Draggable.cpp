/*
 * Lets a tool be picked up above earlier picks, and on release either ends the current step or
 * sends it home.
 */
#include "game/kits/standalone/Draggable.h"

#include "engine/draw/Shapes.h"
#include "game/kits/standalone/ConditionStep.h"

namespace StepSystem {

CONTENT_TYPE(Draggable);

void Draggable::OnWake() {
  ToolDrag::OnWake();
  // The counter is shared by all draggables of this kit, so each one that wakes sets it back.
  GlobalOrder = 100;
}

void Draggable::OnColliderDown() {
  TakeHold();
  ScaleUp();
  if (_order) {
    // A tool drawn in parts is raised through its group; without one, its single sprite is raised.
    Ref<Visual> whole = Object().Get<DrawGroup>();
    if (!whole) whole = _spriteRenderer;
    if (whole) whole->SetOrder(GlobalOrder++);
  }
  OnBeginDrag.Raise();
  _moveTween.Kill();
}

void Draggable::OnColliderUp() {
  if (!IsDragging() || !OwnCollider().IsEnabled()) return;
  OnEndDrag.Raise();
  _grip.LetGo();
  ScaleBack();
  if (!EndStepByDrop()) ReturnToStartPosition();
}

void Draggable::ReturnToStartPosition() {
  if (!_isResetPosition) return;
  _returnToStartPosition ? static_cast<void>(MoveToStart(0.5f)) : JumpToStart();
}

void Draggable::OnTimeout() {
  OnEndDrag.Raise();
  JumpToStart();
  _grip.LetGo();
}

Ref<CountedStep> Draggable::CurrentStep() const { return ConditionStep::Current; }

}  // namespace StepSystem
