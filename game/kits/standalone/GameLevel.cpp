/*
 * Walks a list of steps in order. All of them are initialised before the first one starts, and
 * each call of NextStep starts the one after the current index.
 */
#include "game/kits/standalone/GameLevel.h"

#include "game/shell/level/StepRow.h"

namespace ExportFoot {

CONTENT_TYPE(GameLevel);

void GameLevel::InitAllStep() {
  for (auto& step : stepList) step->InitStep();
}

void GameLevel::StartLevel() {
  InitAllStep();
  StepRow::Start(stepList, 0, currentStepIndex, currentStep);
}

void GameLevel::NextStep() {
  // When no further step could be started, the level is over.
  if (!StepRow::Start(stepList, currentStepIndex + 1, currentStepIndex, currentStep)) EndLevel();
}

void GameLevel::OnEnabled() { StepRow::Listen(stepList, {this, &GameLevel::NextStep}); }

void GameLevel::OnDisabled() { StepRow::StopListening(stepList, {this, &GameLevel::NextStep}); }

}  // namespace ExportFoot
