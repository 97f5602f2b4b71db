/*
 * Starts a counted step and, if it counts conditions, registers it with `StepConditionDetector`
 * once `OnStepStarted` has been raised; `Count` raises the detector's shared action.
 */
#include "game/kits/condition/ConditionStep.h"

#include "game/kits/condition/StepConditionDetector.h"

namespace Vessar {

CONTENT_TYPE(ConditionStep);
CONTENT_TYPE(StepConditionDetector);

void ConditionStep::StartStep() {
  CountedStep::StartStep();
  OnStepStarted.Raise();
  if (_isConditionCount) StepConditionDetector::CountFor(*this);
}

void ConditionStep::Count() { StepConditionDetector::CountAction.Raise(); }

}  // namespace Vessar
