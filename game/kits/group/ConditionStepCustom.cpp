#include "game/kits/group/ConditionStepCustom.h"

CONTENT_TYPE(ConditionStepCustom);

void ConditionStepCustom::StartStep() {
  ToolStep::StartStep();
  Current = *this;
}
