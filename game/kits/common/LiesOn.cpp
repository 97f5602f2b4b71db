#include "game/kits/common/LiesOn.h"

#include "engine/draw/Silhouette.h"
#include "game/kits/forms/Seen.h"
#include "game/kits/forms/Tool.h"

namespace {

constexpr float kCovered = 0.3f;     // of the smaller of both, to each side
constexpr float kMostBeside = 1.3f;  // in lengths for a camera of 10

Bounds SeenBox(const SceneObject& object) {
  Ref<Picture> own = object.Get<Picture>();
  return own && own->Image() ? own->WorldBounds() : Forms::SeenBounds(object);
}

Ref<SceneObject> WorkingEnd(const SceneObject& thing) {
  Ref<SceneObject> tip = Forms::TipOf(thing);
  return tip && tip->LocalPosition().XY() != Vec2() ? tip : nullptr;
}

}  // namespace

Vec2 HeadOf(const SceneObject& thing) {
  Ref<SceneObject> tip = WorkingEnd(thing);
  return tip ? tip->Position().XY() : SeenBox(thing).Center();
}

bool LiesOn(const SceneObject& thing, const Picture& area) {
  return area.WorldBounds().Contains(HeadOf(thing));
}

float WayTo(const SceneObject& thing, const SceneObject& place) {
  const Bounds goal = SeenBox(place), own = SeenBox(thing);
  const bool worksByHead = WorkingEnd(thing) && !place.Get<Silhouette>();
  Vec2 size = worksByHead ? goal.Size() : own.Size();
  if (!goal.IsEmpty()) size = {std::min(size.x, goal.Size().x), std::min(size.y, goal.Size().y)};
  const float most = kMostBeside * Forms::ScreenUnit();
  const Vec2 reach(std::min(size.x * kCovered, most), std::min(size.y * kCovered, most));
  if (Bounds::Around(goal.Center(), reach * 2).Contains(worksByHead ? HeadOf(thing) : own.Center())) return 0;
  return FlatDistance(thing.Position(), place.Position());
}
