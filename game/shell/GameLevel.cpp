/*
 * Runs the steps of a level in list order. OnEnabled hangs NextStep on the end of every step,
 * StartLevel readies them all and starts the first, and each end then starts the following one
 * until EndLevel. Hints are read from the current level's config, with an index that InitAllStep
 * sets back.
 */
#include "game/shell/GameLevel.h"

#include "game/shell/LevelManager.h"

CONTENT_TYPE(BaseLevel);
CONTENT_TYPE(GameLevel);

void GameLevel::InitAllStep() {
  currentHintIndex = 0;
  for (const auto& step : stepList) step->InitStep();
}

void GameLevel::StartLevel() {
  InitAllStep();
  if (stepList.empty()) return;
  currentStepIndex = 0;
  currentStep = stepList.front();
  currentStep->StartStep();
}

void GameLevel::NextStep() {
  // With three steps and index 2, 2 + 1 reaches the size, so the level ends.
  if (currentStepIndex + 1 >= static_cast<int>(stepList.size())) return EndLevel();
  currentStep = stepList[++currentStepIndex];
  currentStep->StartStep();
}

void GameLevel::TryNextHint() {
  if (currentHintIndex < static_cast<int>(GetFullHint().size())) ++currentHintIndex;
}

Image GameLevel::GetCurrentHint() {
  std::vector<Image> hints = GetFullHint();
  if (hints.empty()) return {};
  // Past the last one the first comes again, as in the hint popup.
  return hints[currentHintIndex < static_cast<int>(hints.size()) ? currentHintIndex : 0];
}

std::vector<Image> GameLevel::GetFullHint() {
  const LevelConfig* config = LevelManager::Instance().CurLevelConfig();
  return config ? config->HintIcons : std::vector<Image>();
}

void GameLevel::OnEnabled() {
  for (const auto& step : stepList) step->OnEndStep.Add(this, &GameLevel::NextStep);
}

void GameLevel::OnDisabled() {
  for (const auto& step : stepList) {
    // A step may be gone by now, so each reference is tested first.
    if (step) step->OnEndStep.Remove(this, &GameLevel::NextStep);
  }
}
