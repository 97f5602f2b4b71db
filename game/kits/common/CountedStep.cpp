/*
 * Takes a step from its start to its end and on to the level. Listeners of `OnStepEnded` hear of
 * the end at once, while the level gets the step only after `_delayToNextStep`.
 */
#include "game/kits/common/CountedStep.h"

#include "game/framework/AudioManager.h"

CONTENT_TYPE(CountedStep);

void CountedStep::EndStepAndGoToNextStep() {
  _isStepCompleted = true;
  if (_endStep) EndStep();
}

void CountedStep::SetEndStepCondition() {
  _endStep = false;
  _autoDisableWhenStepEnd = false;
}

void CountedStep::StartStep() {
  if (_autoEnableWhenStepStart) Object().SetActive(true);
  Step::StartStep();
}

void CountedStep::DirectlyCountAsCondition(float delay) {
  AfterReal(delay, [this] { Count(); });
}

void CountedStep::Finish() {
  if (_playEndStepSound) AudioManager::Instance().PlaySound(ESound::SFX_Blink);
  HandOver();
}

void CountedStep::HandOver() {
  OnStepEnded.Raise();
  AfterReal(_delayToNextStep, [this] {
    // Named with its class, since a plain `Finish()` would come back to the override above and
    // hand over again.
    Step::Finish();
    if (_autoDisableWhenStepEnd) Object().SetActive(false);
  });
}
