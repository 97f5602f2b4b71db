/*
 * Binds the shared condition counter to `ConditionStep`, and makes the name usable without its
 * namespace.
 */
#pragma once
#include "game/kits/common/ConditionCounter.h"
#include "game/kits/condition/ConditionStep.h"

namespace Vessar {

class StepConditionDetector : public ConditionCounter<ConditionStep> {
  BOOST_DESCRIBE_CLASS(StepConditionDetector, (ConditionCounter<ConditionStep>), (), (), ())
};

}  // namespace Vessar

using Vessar::StepConditionDetector;
