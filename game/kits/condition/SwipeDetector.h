#pragma once
#include "engine/scene/Describe.h"

enum class SwipeDirection { None, Left, Right, Up, Down };
BOOST_DESCRIBE_ENUM(SwipeDirection, None, Left, Right, Up, Down)

// Waits for one swipe, anywhere on the screen. A swipe the wrong way is over too: the next press begins anew.
class SwipeDetector : public Component {
 public:
  Event<> _onSwipe;
  Event<> OnSwipe;

  void OnFrame() override;

 private:
  SwipeDirection _direction = SwipeDirection::None;
  float _minDistanceForSwipe = 0.5f;  // in pixels
  bool _autoDisable = false;
  Vec2 _fingerDownPosition;
  bool _check = false;

  BOOST_DESCRIBE_CLASS(SwipeDetector, (Component), (_onSwipe), (),
                       (_direction, _minDistanceForSwipe, _autoDisable))
};
