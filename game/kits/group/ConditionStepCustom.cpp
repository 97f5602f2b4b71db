/*
 * Registers itself as the shared current step once the base has started, and lets `GroupStep` turn
 * back early picks before the usual check.
 */
#include "game/kits/group/ConditionStepCustom.h"

#include "game/kits/group/GroupStep.h"

CONTENT_TYPE(ConditionStepCustom);

void ConditionStepCustom::StartStep() {
  ToolStep::StartStep();
  Current = *this;
}

void ConditionStepCustom::CheckPickItem() {
  if (!GroupStep::PutBackIfEarly(*this, Tool())) ToolStep::CheckPickItem();
}
