#include "game/kits/common/GlideHome.h"

#include "engine/draw/Displacement.h"
#include "game/framework/LevelRest.h"

CONTENT_TYPE(GlideHome);

void GlideHome::From(SceneObject& object, Vec2 last) {
  if (!LevelRest::IsOn()) object.GetOrAdd<GlideHome>().Begin(last - object.Position().XY());
}

void GlideHome::OnDisabled() {
  _way.Kill();
  Displacement::Clear(*this);
}

void GlideHome::Begin(Vec2 way) {
  auto show = [this, way](float left) {
    Displacement::Set(*this, Object(), Displacement::Around({}, 1, way * left));
  };
  show(1);
  _way.Kill();
  _way = Animate(*this, 1, 0, 0.2f, show).OnComplete({this, [this] { Displacement::Clear(*this); }});
}
