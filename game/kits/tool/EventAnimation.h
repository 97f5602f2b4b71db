#pragma once
#include "engine/scene/Describe.h"

// Tells that a clip is over: the clip calls `OnDoneAnimation` at its end.
class EventAnimation : public Component {
 public:
  Event<> OnCompleteAnimation;
  void OnDoneAnimation() { OnCompleteAnimation.Raise(); }

  BOOST_DESCRIBE_CLASS(EventAnimation, (Component), (OnCompleteAnimation, OnDoneAnimation), (), ())
};
