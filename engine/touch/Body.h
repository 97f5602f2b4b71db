#pragma once
#include "engine/scene/Describe.h"

// Lets the colliders here and below meet others (of two that overlap, one needs a body), and can let the
// object fall.
class Body : public Component {
 public:
  // Off, it rests where it is put; on, it falls and rests on solid colliders.
  bool IsFalling() const { return _falls; }
  void SetFalling(bool falls);
  // A share of the earth's.
  float Gravity() const { return _gravity; }
  void SetGravity(float share) { _gravity = share; }
  // In units a second.
  Vec2 Velocity() const { return _velocity; }
  void SetVelocity(Vec2 velocity) { _velocity = velocity; }

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  bool _falls = false;
  float _gravity = 1;
  Vec2 _velocity;

  BOOST_DESCRIBE_CLASS(Body, (Component), (SetFalling, SetGravity), (), (_falls, _gravity))
};
