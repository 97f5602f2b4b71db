#pragma once
#include "game/kits/common/ConditionCounter.h"
#include "game/kits/common/CountedStep.h"

// A condition kit that stands on its own, for levels that run themselves. It counts apart from the other one,
// and asks neither hearts nor the interface.
namespace StepSystem {

// Always counts, and ends without a sound of its own.
class ConditionStep : public CountedStep {
 public:
  static inline Ref<ConditionStep> Current;

  void StartStep() override;

 protected:
  void Count() override;
  void Finish() override { HandOver(); }

  BOOST_DESCRIBE_CLASS(ConditionStep, (CountedStep), (), (), ())
};

class StepConditionDetector : public ConditionCounter<ConditionStep> {
  BOOST_DESCRIBE_CLASS(StepConditionDetector, (ConditionCounter<ConditionStep>), (), (), ())
};

}  // namespace StepSystem
