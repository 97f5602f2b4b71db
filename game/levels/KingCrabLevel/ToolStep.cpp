/*
 * Ties one draggable tool to the life of a step. StartStep lets it return to its place and hooks
 * up the drag events, and Finish closes it to the finger and unhooks them. Subclasses thus hear of
 * drags only in between.
 */
#include "game/levels/KingCrabLevel/ToolStep.h"

#include "game/shell/HeartHandler.h"

namespace LevelKingCrab {

CONTENT_TYPE(ToolStep);

void ToolStep::InitStep() {
  ConditionStep::InitStep();
  _draggable->SetCantBack();
}

void ToolStep::StartStep() {
  ConditionStep::StartStep();
  HeartHandler::Instance().ReadyForNextStep();
  _draggable->SetCanBack();
  // Where the tool stands now becomes the place it returns to.
  _draggable->ResetStartPosition();
  _draggable->OnBeginDrag.Add(this, &ToolStep::OnBeginDrag);
  _draggable->OnEndDrag.Add(this, &ToolStep::OnEndDrag);
}

void ToolStep::Finish() {
  ConditionStep::Finish();
  _draggable->SetInteractable(false);
  _draggable->OnBeginDrag.Remove(this, &ToolStep::OnBeginDrag);
  _draggable->OnEndDrag.Remove(this, &ToolStep::OnEndDrag);
}

bool ToolStep::IsToolHeld() const {
  // A step that is ending no longer counts the tool as held, even if the finger still drags it.
  return stepState == ::StepState::Playing && !IsEnding() && _draggable->IsDragging();
}

bool ToolStep::IsTipOn(const Picture& area) const {
  return CameraController::IsWithinBounds(area, _checkPos->Position());
}

void ToolStep::TurnTool(float angle, float seconds) { Turn(*_draggable, angle, seconds).Replace(); }

void ToolStep::EndIfCompleted() {
  if (IsStepCompleted()) EndStep();
}

}  // namespace LevelKingCrab
