#pragma once
#include "engine/scene/Describe.h"

namespace QoxCommon {}

namespace Tovari::QoxCommon {

// Classes of levels in this namespace mean the kit's classes as well.
using namespace ::QoxCommon;

// Stands beside an animated object: its clips call the operations, steps listen to the events.
class AnimationEvent : public Component {
 public:
  Event<> OnBeginEvent;
  Event<> OnEndEvent;
  Event<> OnPlaySoundEvent;
  Event<> OnStopSoundEvent;

  void StartAnimation() { OnBeginEvent.Raise(); }
  void EndAnimation() { OnEndEvent.Raise(); }
  void PlaySound() { OnPlaySoundEvent.Raise(); }
  void StopSound() { OnStopSoundEvent.Raise(); }

  BOOST_DESCRIBE_CLASS(AnimationEvent, (Component),
                       (OnBeginEvent, OnEndEvent, OnPlaySoundEvent, OnStopSoundEvent, StartAnimation,
                        EndAnimation, PlaySound, StopSound),
                       (), ())
};

}  // namespace Tovari::QoxCommon
