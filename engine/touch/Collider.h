#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/draw/Picture.h"
#include "engine/scene/Describe.h"
#include "engine/touch/Body.h"

enum class EShape { Box, Circle, Capsule, Polygon, Outline };  // the outline of the object's picture
BOOST_DESCRIBE_ENUM(EShape, Box, Circle, Capsule, Polygon, Outline)

// Which colliders an overlap looks for: all, or those on these layers.
struct OverlapFilter {
  std::vector<std::string> layers;
  BOOST_DESCRIBE_CLASS(OverlapFilter, (), (layers), (), ())
};

struct WorldShape;

// The part of an object that can be touched and met. Where no size is set, it takes its picture's. It turns
// and scales with its object. Switched off, or on a hidden object, it holds nothing and meets nothing.
class Collider : public Component {
 public:
  // Running colliders that overlap this one right now, nearest first; never those of its own object, or that
  // the same body carries. Places set in this very frame count, and it works while the game is paused.
  std::vector<Ref<Collider>> Overlaps(const OverlapFilter& filter = {}) const;
  bool Touches(const Collider& other) const;
  bool Contains(Vec3 worldPoint) const;
  // Its box in the world, also while it is off or hidden.
  Bounds WorldBounds() const;

  EShape Shape() const { return _shape; }
  void SetShape(EShape shape);
  // In units of the object.
  Vec2 Size() const;
  void SetSize(Vec2 size);
  float Radius() const;
  void SetRadius(float radius);
  Vec2 Offset() const { return _offset; }
  void SetOffset(Vec2 offset);
  // The corners of a polygon, in order; it may be hollow.
  void SetPoints(std::vector<Vec2> points);
  // A trigger lets falling bodies through; others hold them.
  bool IsTrigger() const { return _isTrigger; }
  void SetTrigger(bool isTrigger) { _isTrigger = isTrigger; }

  // ---- For the rooms of the engine

  // As it stands in the world now.
  const WorldShape& InWorld() const;
  // The running body, here or above, that it moves with; null if there is none.
  const Body* Carrier() const;

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  struct Cache;
  bool MovesWith(const Collider& other) const;

  EShape _shape = EShape::Box;
  Vec2 _size;
  float _radius = 0;
  Vec2 _offset;
  std::vector<Vec2> _points;
  bool _isTrigger = true;
  mutable std::shared_ptr<Cache> _cache;

  BOOST_DESCRIBE_CLASS(Collider, (Component), (SetTrigger, SetRadius), (),
                       (_shape, _size, _radius, _offset, _points, _isTrigger))
};
