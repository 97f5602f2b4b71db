/*
 * Watches a dragged thing each frame, and once its check point is over the target, flies it into
 * place. The landing swaps the thing for the target object and ends or counts the step.
 */
#include "game/kits/placing/StepDraggableToTarget.h"

#include "game/shell/level/CameraController.h"

CONTENT_TYPE(StepDraggableToTarget);

void StepDraggableToTarget::OnFrame() {
  if (stepState != ::StepState::Playing || !draggable->IsDragging()) return;
  if (CameraController::IsWithinBounds(*targetSr, checkPos->Position(), _expandBounds))
    MoveToTarget({this, &StepDraggableToTarget::OnMoveCompleted});
}

void StepDraggableToTarget::MoveToTarget(Callback<> onCompleted) {
  draggable->SetInteractable(false);
  // Older motions would pull against the two started here.
  KillTweens(*draggable);
  Turn(*draggable, targetObject->Angle(), moveSpeed);
  // Turn and move take equally long, so one callback serves both.
  Move(*draggable, targetObject->Position(), moveSpeed).OnComplete(std::move(onCompleted));
}

void StepDraggableToTarget::OnMoveCompleted() {
  draggable->Object().SetActive(false);
  // It is already hidden, so the jump home isn't seen.
  draggable->ReturnToStartPosition();
  draggable->Object().SetAngle(0);
  targetObject->SetActive(true);
  isEndStepSelf ? EndStep() : Count();
}
