/*
 * Readies the hearts whenever a tool step starts, and gives its subclasses a test of the tool's
 * tip and a way to end a completed step.
 */
#include "game/levels/KingCrabLevel/TipStep.h"

#include "game/shell/level/CameraController.h"
#include "game/shell/level/HeartHandler.h"

namespace LevelKingCrab {

CONTENT_TYPE(TipStep);

void TipStep::StartStep() {
  StepWithTool::StartStep();
  HeartHandler::Instance().ReadyForNextStep();
}

bool TipStep::IsTipOn(const Picture& area) const {
  return CameraController::IsWithinBounds(area, _checkPos->Position());
}

void TipStep::EndIfCompleted() {
  if (IsStepCompleted()) EndStep();
}

}  // namespace LevelKingCrab
