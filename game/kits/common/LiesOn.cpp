/*
 * Judges where a carried thing is by comparing points and boxes in the world. `WorkingEnd` finds
 * the point a tool works with, if it has one, and `SeenBox` gives the box of what is seen; the
 * public functions combine the two.
 */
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

// Its tip, or its own place where that isn't the middle of its picture.
std::optional<Vec2> WorkingEnd(const SceneObject& thing) {
  // In a picture 2 wide, a pivot more than 0.3 to the side of the middle counts as a working end.
  constexpr float kOffMiddle = 0.15f;  // of the picture
  Ref<SceneObject> tip = Forms::TipOf(thing);
  if (tip && tip->LocalPosition().XY() != Vec2()) return tip->Position().XY();
  const Bounds own = SeenBox(thing);
  const Vec2 place = thing.Position().XY(), off = place - own.Center(), most = own.Size() * kOffMiddle;
  return std::abs(off.x) > most.x || std::abs(off.y) > most.y ? std::optional(place) : std::nullopt;
}

}  // namespace

Vec2 HeadOf(const SceneObject& thing) { return WorkingEnd(thing).value_or(SeenBox(thing).Center()); }

bool LiesOn(const SceneObject& thing, const Picture& area) {
  return area.WorldBounds().Contains(HeadOf(thing));
}

bool IsHeldOver(const SceneObject& vessel, const Picture& area) {
  const Bounds own = SeenBox(vessel), goal = area.WorldBounds();
  const Vec2 middle = own.Center();
  // The foot has only an upper limit, one `ScreenUnit` above the area's top; from below, the
  // vessel is limited by its middle.
  return middle.x >= goal.min.x && middle.x <= goal.max.x && middle.y >= goal.min.y &&
         own.min.y <= goal.max.y + Forms::ScreenUnit();
}

float WayTo(const SceneObject& thing, const SceneObject& place) {
  const Bounds goal = SeenBox(place), own = SeenBox(thing);
  // A place with a `Silhouette` is compared with the thing's middle, even if the thing has a tip.
  const bool worksByHead = WorkingEnd(thing) && !place.Get<Silhouette>();
  Vec2 size = worksByHead ? goal.Size() : own.Size();
  if (!goal.IsEmpty()) size = {std::min(size.x, goal.Size().x), std::min(size.y, goal.Size().y)};
  const float most = kMostBeside * Forms::ScreenUnit();
  // A thing of 1 by 1 without a working end, over a place of 2 by 2, gets a reach of 0.3: its
  // middle may be that far from the place's middle on each axis. `most` keeps large things from
  // arriving too early.
  const Vec2 reach(std::min(size.x * kCovered, most), std::min(size.y * kCovered, most));
  if (Bounds::Around(goal.Center(), reach * 2).Contains(worksByHead ? HeadOf(thing) : own.Center())) return 0;
  // Measured between the objects' own positions, not between the points compared above.
  return FlatDistance(thing.Position(), place.Position());
}
