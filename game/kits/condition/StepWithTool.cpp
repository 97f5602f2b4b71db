/*
 * Ties the tool's way back and its drag listeners to the life of the step: no return before the
 * start, listeners from the start to the finish.
 */
#include "game/kits/condition/StepWithTool.h"

namespace Vessar {

CONTENT_TYPE(StepWithTool);

void StepWithTool::InitStep() {
  ConditionStep::InitStep();
  _draggable->SetCantBack();
}

void StepWithTool::StartStep() {
  ConditionStep::StartStep();
  _draggable->SetCanBack();
  // Home is where the tool lies when the step starts, which may differ from its place at
  // `InitStep`.
  _draggable->ResetStartPosition();
  _draggable->OnBeginDrag.Add(this, &StepWithTool::OnBeginDragCallback);
  _draggable->OnEndDrag.Add(this, &StepWithTool::OnEndDragCallback);
}

void StepWithTool::Finish() {
  ConditionStep::Finish();
  LockTool();
}

void StepWithTool::TurnTool(Vec3 angles, float seconds) { TurnTo(*_draggable, angles, seconds).Replace(); }

void StepWithTool::LockTool() {
  _draggable->SetInteractable(false);
  // Takes away only this step's two listeners; others on the tool stay.
  _draggable->OnBeginDrag.Remove(this, &StepWithTool::OnBeginDragCallback);
  _draggable->OnEndDrag.Remove(this, &StepWithTool::OnEndDragCallback);
}

}  // namespace Vessar
