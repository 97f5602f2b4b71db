/*
 * Ties the tool's drag events to the step's callbacks from StartStep until LockTool, so that drags
 * outside the step reach neither of them.
 */
#include "game/levels/TeaLevel/ToolStep.h"

namespace Cooking::LevelTea {

CONTENT_TYPE(ToolStep);

void ToolStep::InitStep() {
  ConditionStep::InitStep();
  _draggable->SetCantBack();
}

void ToolStep::StartStep() {
  ConditionStep::StartStep();
  _draggable->SetCanBack();
  _draggable->ResetStartPosition();
  _draggable->OnBeginDrag.Add(this, &ToolStep::OnBeginDragCallback);
  _draggable->OnEndDrag.Add(this, &ToolStep::OnEndDragCallback);
}

void ToolStep::Finish() {
  ConditionStep::Finish();
  LockTool();
}

void ToolStep::TurnTool(Vec3 angles) {
  // A quick grab and drop would otherwise leave two turns pulling at the tool.
  KillTweens(*_draggable);
  TurnTo(*_draggable, angles, 0.2f);
}

void ToolStep::LockTool() {
  _draggable->SetInteractable(false);
  _draggable->OnBeginDrag.Remove(this, &ToolStep::OnBeginDragCallback);
  _draggable->OnEndDrag.Remove(this, &ToolStep::OnEndDragCallback);
}

}  // namespace Cooking::LevelTea
