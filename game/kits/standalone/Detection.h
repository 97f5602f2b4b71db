#pragma once
#include "game/kits/common/TagDetection.h"
#include "game/kits/standalone/ConditionStep.h"

namespace StepSystem {

// What a probe touches; it counts for this kit's own steps only.
class Detectable : public TagDetectable<StepConditionDetector> {
  BOOST_DESCRIBE_CLASS(Detectable, (TagDetectable<StepConditionDetector>), (), (), ())
};

class Detector : public TagDetector<Detectable> {
  BOOST_DESCRIBE_CLASS(Detector, (TagDetector<Detectable>), (), (), ())
};

}  // namespace StepSystem
