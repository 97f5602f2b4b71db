#pragma once
#include "game/kits/ingredients/Clock.h"
#include "game/kits/phase/AnimationEvent.h"

namespace Cooking::QoxCommon {

// What the cooking levels know the relay as.
class AnimationEvent : public Tovari::QoxCommon::AnimationEvent {
  BOOST_DESCRIBE_CLASS(AnimationEvent, (Tovari::QoxCommon::AnimationEvent), (), (), ())
};

}  // namespace Cooking::QoxCommon

class AnimationEventHandler : public Tovari::QoxCommon::AnimationEvent {
  BOOST_DESCRIBE_CLASS(AnimationEventHandler, (Tovari::QoxCommon::AnimationEvent), (), (), ())
};
