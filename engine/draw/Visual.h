#pragma once
#include "engine/scene/Describe.h"

// The upright box around a box that is turned and scaled.
Bounds BoundsOf(const SceneObject::Affine& place, const Bounds& box);

// Whether a picture shows inside or outside the masks that lie over it.
enum class EMasking { None, Inside, Outside };
BOOST_DESCRIBE_ENUM(EMasking, None, Inside, Outside)

class Painter;

// Whatever can be seen: pictures, text, lines, effects, groups. Order decides what lies on top, then z (the
// smaller is nearer), then the place in the template, later on top. Under a `DrawGroup` the group's order
// comes first.
class Visual : public Component {
 public:
  int Order() const { return _order; }
  void SetOrder(int order) { _order = order; }
  Color Tint() const { return _tint; }
  void SetTint(Color tint) { _tint = tint; }
  float Alpha() const { return _tint.a; }
  void SetAlpha(float alpha) { _tint.a = alpha; }
  EMasking Masking() const { return _masking; }
  void SetMasking(EMasking masking) { _masking = masking; }
  // Its box in the world, also while hidden and without a window.
  virtual Bounds WorldBounds() const { return {}; }
  // Puts itself on the screen.
  virtual void Draw(Painter& /*painter*/) const {}
  // Gets ready what it would draw, also while it is hidden or out of sight.
  virtual void Load(Painter& /*painter*/) const {}

 protected:
  int _order = 0;
  Color _tint;
  EMasking _masking = EMasking::None;

 private:
  friend class DrawTree;
  int _place = -1;  // in the order of drawing, while it is shown

  BOOST_DESCRIBE_CLASS(Visual, (Component), (SetOrder, SetAlpha), (_order, _tint, _masking), ())
};
