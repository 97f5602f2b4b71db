/*
 * Starting the step raises its own event first and then tells the detector to count for it.
 */
#include "game/kits/standalone/ConditionStep.h"

namespace StepSystem {

CONTENT_TYPE(ConditionStep);
CONTENT_TYPE(StepConditionDetector);

void ConditionStep::StartStep() {
  CountedStep::StartStep();
  OnStepStarted.Raise();
  StepConditionDetector::CountFor(*this);
}

void ConditionStep::Count() { StepConditionDetector::CountAction.Raise(); }

}  // namespace StepSystem
