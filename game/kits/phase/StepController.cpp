/*
 * Silences the level's sounds before it ends, and releases the listed drags when the level rests.
 */
#include "game/kits/phase/StepController.h"

#include "game/framework/LevelRest.h"

namespace QoxCommon {

CONTENT_TYPE(StepController);

void StepController::EndLevel() {
  StopAllSoundInLevel();
  GameLevel::EndLevel();
}

void StepController::ReleaseAllDrag() {
  for (auto& drag : dragUIList) {
    if (!drag->CanDrag()) continue;
    // The drag is stopped first, then its release handler is called directly, since no release by
    // the player brings it about.
    drag->ForceStopDrag();
    drag->OnReleaseDrag();
  }
  for (auto& drag : dragColliderList) {
    if (!drag->IsActiveDrag()) continue;
    drag->ForceStopDrag();
    drag->OnColliderUp();
  }
}

void StepController::StopAllStepLevel() {
  for (auto& step : stepList) step->OnEndStep.Remove(this, &GameLevel::NextStep);
}

void StepController::OnWake() {
  LevelRest::OnChange.Add(this, [this](bool rests) {
    if (rests) ReleaseAllDrag();
  });
}

}  // namespace QoxCommon
