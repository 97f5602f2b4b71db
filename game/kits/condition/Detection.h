#pragma once
#include "game/kits/common/TagDetection.h"
#include "game/kits/condition/StepConditionDetector.h"

namespace Vessar {

// What a probe touches: a spot, a hook, a bowl. It can count one condition of the running condition step.
class Detectable : public TagDetectable<StepConditionDetector> {
  BOOST_DESCRIBE_CLASS(Detectable, (TagDetectable<StepConditionDetector>), (), (), ())
};

class Detector : public TagDetector<Detectable> {
  BOOST_DESCRIBE_CLASS(Detector, (TagDetector<Detectable>), (), (), ())
};

}  // namespace Vessar
