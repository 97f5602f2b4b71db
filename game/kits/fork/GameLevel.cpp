/*
 * Plays a list of steps in order: each step's OnEndStep calls NextStep, which starts the following
 * one or ends the level after the last.
 */
#include "game/kits/fork/GameLevel.h"

namespace ExportFoot {

CONTENT_TYPE(GameLevel);

void GameLevel::InitAllStep() {
  for (auto& step : stepList) step->InitStep();
}

void GameLevel::StartLevel() {
  InitAllStep();
  if (stepList.empty()) return;
  currentStepIndex = 0;
  currentStep = stepList.front();
  currentStep->StartStep();
}

void GameLevel::NextStep() {
  // With three steps, index 2 gives 3 >= 3: the level ends and the index stays.
  if (currentStepIndex + 1 >= static_cast<int>(stepList.size())) return EndLevel();
  currentStep = stepList[++currentStepIndex];
  currentStep->StartStep();
}

void GameLevel::OnEnabled() {
  for (auto& step : stepList) step->OnEndStep.Add(this, &GameLevel::NextStep);
}

void GameLevel::OnDisabled() {
  for (auto& step : stepList) {
    if (step) step->OnEndStep.Remove(this, &GameLevel::NextStep);
  }
}

}  // namespace ExportFoot
