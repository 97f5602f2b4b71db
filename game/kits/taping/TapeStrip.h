#pragma once
#include "engine/draw/Picture.h"
#include "game/kits/condition/Detection.h"

// Where a strip of tape goes. The roll that touches it leaves the hand, runs down from this place or to the
// right while the strip grows, and goes home; that counts one condition.
class TapeStrip : public Vessar::Detectable {
 protected:
  // A strip that lies across turns the roll, and leaves it turned as `restAngle` says.
  struct Turn {
    float angle;
    float restAngle;
  };

  void Unroll(SceneObject& roll, float length, int order, Turn across);
  // The size of its picture when so much of it is laid.
  virtual Vec2 SizeAt(float length) const = 0;

  Ref<Picture> _renderer;
  float _time = 0;
  bool _vertical = true;

  BOOST_DESCRIBE_CLASS(TapeStrip, (Vessar::Detectable), (), (_renderer, _time, _vertical), ())
};
