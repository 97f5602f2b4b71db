#include "game/kits/phase/StepController.h"

#include "game/framework/LevelRest.h"
#include "game/shell/level/LevelManager.h"

namespace QoxCommon {

CONTENT_TYPE(StepController);

void StepController::EndLevel() {
  StopAllSoundInLevel();
  GameLevel::EndLevel();
}

void StepController::ReleaseAllDrag() {
  for (auto& drag : dragUIList) {
    if (!drag->CanDrag()) continue;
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

void StepController::StartCutscene(bool canSkipCutscene) {
  LevelManager::Instance().StartCutscene(canSkipCutscene);
}

void StepController::EndCutscene() { LevelManager::Instance().EndCutscene(); }

void StepController::SetWinLevel(float timeDelay) { LevelManager::Instance().WinLevel(timeDelay); }

void StepController::SetWinLevelWithoutOutro(float timeDelay) {
  LevelManager::Instance().WinLevelWithoutOutro(timeDelay);
}

void StepController::OnWake() {
  LevelRest::OnChange.Add(this, [this](bool rests) {
    if (rests) ReleaseAllDrag();
  });
}

}  // namespace QoxCommon
