/*
 * Runs a level's steps through StepRow and gives templates calls for cut-scenes and winning.
 * StepRow::Start is handed the index and the current step to work on, and the listeners set in
 * OnEnabled bring each step's end back to NextStep. Hints come from the config that LevelManager
 * holds for the current level.
 */
#include "game/shell/level/GameLevel.h"

#include "game/shell/level/LevelManager.h"
#include "game/shell/level/StepRow.h"
#include "game/shell/progress/LevelConfig.h"

CONTENT_TYPE(BaseLevel);
CONTENT_TYPE(GameLevel);

void GameLevel::InitAllStep() {
  currentHintIndex = 0;
  for (const auto& step : stepList) step->InitStep();
}

void GameLevel::StartLevel() {
  InitAllStep();
  StepRow::Start(stepList, 0, currentStepIndex, currentStep);
}

void GameLevel::NextStep() {
  int next = currentStepIndex + 1;
  // A false result means that no step was started, so the level ends.
  if (!StepRow::Start(stepList, next, currentStepIndex, currentStep)) EndLevel();
}

void GameLevel::TryNextHint() {
  // The index may reach the size but not pass it: with three hints it stops at 3, which
  // GetCurrentHint turns into the first.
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
  // Without a current level there is no config, and the list is empty.
  return config ? config->HintIcons : std::vector<Image>();
}

void GameLevel::StartCutscene(bool canSkipCutscene) {
  LevelManager::Instance().StartCutscene(canSkipCutscene);
}
void GameLevel::EndCutscene() { LevelManager::Instance().EndCutscene(); }
void GameLevel::SetWinLevel(float timeDelay) { LevelManager::Instance().WinLevel(timeDelay); }
void GameLevel::SetWinLevelWithoutOutro(float timeDelay) {
  LevelManager::Instance().WinLevelWithoutOutro(timeDelay);
}

void GameLevel::OnEnabled() { StepRow::Listen(stepList, {this, &GameLevel::NextStep}); }

void GameLevel::OnDisabled() { StepRow::StopListening(stepList, {this, &GameLevel::NextStep}); }
