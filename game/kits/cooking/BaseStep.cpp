/*
 * Shows the step's object at the start, ends the step once enough is counted, and finishes the
 * base step only after a delay, while its sounds are also noted at the level.
 */
#include "game/kits/cooking/BaseStep.h"

#include "game/framework/AudioManager.h"

CONTENT_TYPE(BaseStep);

void BaseStep::StartStep() {
  if (_autoEnableWhenStepStart) Object().SetActive(true);
  OnStartStep.Raise();
  Step::StartStep();
  EndWhenCounted();
}

void BaseStep::Finish() {
  // A step that is started again counts from zero.
  currentCounting = 0;
  OnStepEnding.Raise();
  After(_delayToNextStep, [this] { ActionAfterDelay(); });
}

void BaseStep::ActionAfterDelay() {
  Step::Finish();
  if (_autoDisableWhenStepEnd) Object().SetActive(false);
}

void BaseStep::AddCounting() {
  if (!_useCountingCondition) return Log::Info("Please set true in field _useCountingCondition");
  ++currentCounting;
  EndWhenCounted();
}

// Counts may have come before it is the step's turn.
void BaseStep::EndWhenCounted() {
  // With a maximum of 3, the third count ends it. The test for more than zero keeps the default
  // maximum of 0 from ending a step that has counted nothing.
  if (stepState == ::StepState::Playing && currentCounting > 0 && currentCounting >= _maxCounting)
    DoneCouting();
}

void BaseStep::PlaySound(ESound sound, bool isLoop) {
  AudioManager::Instance().PlaySound(sound, 1, 0, isLoop);
  baseLevel->AddSound(sound);
}

void BaseStep::StopSound(ESound sound) {
  AudioManager::Instance().StopSound(sound);
  baseLevel->RemoveSound(sound);
}
