/*
 * Raises OnStartStep before the base class's start, and OnStepEnding after its finish.
 */
#include "game/kits/phase/StepBase.h"

CONTENT_TYPE(StepBase);

void StepBase::StartStep() {
  OnStartStep.Raise();
  Step::StartStep();
}

void StepBase::Finish() {
  Step::Finish();
  OnStepEnding.Raise();
}
