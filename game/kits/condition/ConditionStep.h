#pragma once
#include "game/kits/common/CountedStep.h"

namespace Vessar {

// A step that is over when its conditions are met: things touched, cards wiped, items placed. They are
// reported through `StepConditionDetector`, of which the level's root needs one.
class ConditionStep : public CountedStep {
 public:
  // The counting step that started last; the counter ends this one.
  static inline Ref<ConditionStep> Current;

  void StartStep() override;

 protected:
  void Count() override;

  bool _isConditionCount = true;  // off, the step leaves the counter and `Current` alone

  BOOST_DESCRIBE_CLASS(ConditionStep, (CountedStep), (), (_isConditionCount), ())
};

}  // namespace Vessar
