#pragma once
#include <string>
#include <vector>

#include "engine/scene/Describe.h"

enum class EShape { Box, Circle, Capsule, Polygon, Outline };  // the outline of the object's picture

// Which colliders an overlap looks for: all, or those on these layers.
struct OverlapFilter {
  std::vector<std::string> layers;
  BOOST_DESCRIBE_STRUCT(OverlapFilter, (), (layers))
};

// The part of an object that can be touched and met. Where no size is set, it takes its picture's.
class Collider : public Component {
 public:
  // Shown, enabled colliders that overlap this one right now, nearest first; never those of its own object.
  // Places set in this very frame count, and it works while the game is paused.
  std::vector<Ref<Collider>> Overlaps(const OverlapFilter& filter = {}) const;
  bool Touches(const Collider& other) const;
  bool Contains(Vec3 worldPoint) const;
  Bounds WorldBounds() const;

  EShape Shape() const { return _shape; }
  Vec2 Size() const;
  void SetSize(Vec2 size);
  float Radius() const;
  void SetRadius(float radius);
  Vec2 Offset() const { return _offset; }
  void SetOffset(Vec2 offset) { _offset = offset; }
  // A trigger lets falling bodies through; others hold them.
  bool IsTrigger() const { return _isTrigger; }
  void SetTrigger(bool isTrigger) { _isTrigger = isTrigger; }

 private:
  EShape _shape = EShape::Box;
  Vec2 _size;
  float _radius = 0;
  Vec2 _offset;
  std::vector<Vec2> _points;
  bool _isTrigger = true;

  BOOST_DESCRIBE_CLASS(Collider, (Component), (), (), (_shape, _size, _radius, _offset, _points, _isTrigger))
};

// Lets an object's colliders meet others (of two that overlap, one needs a body), and can let it fall.
class Body : public Component {
 public:
  // Off, it rests where it is put; on, it falls and rests on solid colliders.
  bool IsFalling() const { return _falls; }
  void SetFalling(bool falls);
  float Gravity() const { return _gravity; }
  void SetGravity(float scale) { _gravity = scale; }
  Vec2 Velocity() const;
  void SetVelocity(Vec2 velocity);

 private:
  bool _falls = false;
  float _gravity = 1;

  BOOST_DESCRIBE_CLASS(Body, (Component), (SetFalling, SetGravity), (), (_falls, _gravity))
};
