/*
 * Puts an object in its new place at once and lets its drawing catch up. The old position less the
 * new one is the first shift of the drawing, and a tween takes it down to nothing in 0.2 seconds.
 */
#include "game/kits/common/GlideHome.h"

#include "engine/draw/Displacement.h"
#include "game/framework/LevelRest.h"

CONTENT_TYPE(GlideHome);

void GlideHome::To(SceneObject& object, Vec3 place) {
  // Must be read before the object is moved, or the way would be zero.
  const Vec2 last = object.Position().XY();
  object.SetPosition(place);
  From(object, last);
}

void GlideHome::ToLocal(SceneObject& object, Vec3 place) {
  const Vec2 last = object.Position().XY();
  object.SetLocalPosition(place);
  From(object, last);
}

void GlideHome::From(SceneObject& object, Vec2 last) {
  if (!LevelRest::IsOn() && object.IsShown())
    object.GetOrAdd<GlideHome>().Begin(last - object.Position().XY());
}

void GlideHome::OnDisabled() {
  _way.Kill();
  _shift = {};
  Displacement::Clear(*this);
}

void GlideHome::Begin(Vec2 way) {
  // With a shift of 1 left and a new way of 2, the drawing starts 3 away, just where it was last
  // seen.
  way += _shift;  // it may still be on its way
  auto show = [this, way](float left) {
    _shift = way * left;
    Displacement::Set(*this, Object(), Displacement::Around({}, 1, _shift));
  };
  show(1);
  _way.Kill();
  _way = Animate(*this, 1, 0, 0.2f, show).OnComplete({this, [this] { Displacement::Clear(*this); }});
}
