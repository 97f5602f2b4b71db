#pragma once
#include "engine/scene/Describe.h"

// Keeps an object inside the rectangle between two corners. Either may be missing: then nothing holds it
// there.
inline void KeepBetween(SceneObject& object, const Ref<SceneObject>& topLeft,
                        const Ref<SceneObject>& botRight) {
  Vec2 place = object.Position().XY();
  Vec2 inside = place;
  if (topLeft) {
    Vec3 corner = topLeft->Position();
    inside = {std::max(inside.x, corner.x), std::min(inside.y, corner.y)};
  }
  if (botRight) {
    Vec3 corner = botRight->Position();
    inside = {std::min(inside.x, corner.x), std::max(inside.y, corner.y)};
  }
  if (inside != place) object.SetPosition(inside);
}
