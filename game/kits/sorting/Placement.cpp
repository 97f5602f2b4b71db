/*
 * Holds the shared steps of a drop: finding a point, finding an uncluttered place, counting and
 * moving. Points carry the state, since a destroyed one no longer counts as free. Counting runs as
 * a task on the thing and waits until a step can take the report.
 */
#include "game/kits/sorting/Placement.h"

#include "engine/base/Random.h"
#include "engine/scene/World.h"
#include "game/kits/common/LiesOn.h"
#include "game/kits/condition/StepConditionDetector.h"
#include "game/kits/sorting/SortingDrag.h"

namespace Placement {
namespace {

bool IsFree(const Ref<SceneObject>& point) { return point && point->IsLiving(); }

// Areas are summed per neighbour, so where two neighbours overlap each other the spot counts
// twice.
float Covered(const Bounds& area, const std::vector<Bounds>& lying) {
  float sum = 0;
  for (const Bounds& other : lying) {
    const float wide = std::min(area.max.x, other.max.x) - std::max(area.min.x, other.min.x);
    const float high = std::min(area.max.y, other.max.y) - std::max(area.min.y, other.min.y);
    // Without the limits at 0, a gap on both axes would give two negatives and a positive area. An
    // overlap of 1 by 0.5 adds 0.5.
    sum += std::max(wide, 0.0f) * std::max(high, 0.0f);
  }
  return sum;
}

bool IsAnyStepCounting() {
  const auto& step = Vessar::ConditionStep::Current;
  // A step may still be `Playing` when it is completed or ending, so the state alone isn't enough.
  return step && step->StepState() == StepState::Playing && !step->IsStepCompleted() && !step->IsEnding();
}

Task CountForRunningStep(Component& /*owner*/) {
  if (!IsAnyStepCounting()) co_await Until(IsAnyStepCounting);
  Vessar::StepConditionDetector::CountAction.Raise();
}

}  // namespace

Ref<SceneObject> FirstFree(const Points& points) {
  auto found = std::ranges::find_if(points, IsFree);
  return found == points.end() ? nullptr : *found;
}

Ref<SceneObject> FirstInReach(const Points& points, const SceneObject& thing, float distance) {
  Ref<SceneObject> covered;  // the nearest of those
  float least = 0;
  for (const auto& point : points) {
    if (!IsFree(point)) continue;
    float way = FlatDistance(thing.Position(), point->Position());
    // The first in the list wins, not the nearest: with a `distance` of 0.5, ways of 0.4 and then
    // 0.2 return the first.
    if (way <= distance) return point;
    // Beyond that distance, a point that the thing covers is kept as a fallback, the nearest of
    // them.
    if (WayTo(thing, *point) > 0 || (covered && way >= least)) continue;
    covered = point;
    least = way;
  }
  return covered;
}

Bounds Covers(const Picture& thing, const std::optional<Vec2>& landing) {
  return landing ? Bounds::Around(*landing, thing.Box().Size()) : thing.WorldBounds();
}

Vec3 Clearest(Vec2 size, const std::vector<Bounds>& lying, const std::function<Vec3()>& draw) {
  constexpr int kTries = 30;
  Vec3 best = draw();
  float least = Covered(Bounds::Around(best.XY(), size), lying);
  // The first draw is already made, so there are at most 30. Covered areas of 1.2, 0.5 and 0 end
  // the search at the third.
  for (int i = 1; i < kTries && least > 0; ++i) {
    const Vec3 place = draw();
    const float covered = Covered(Bounds::Around(place.XY(), size), lying);
    if (covered >= least) continue;
    best = place;
    least = covered;
  }
  return best;
}

void Count(Component& thing) { thing.Run(CountForRunningStep(thing)); }

void Jiggle(SortingDrag& thing) {
  // This also drops the grip, so finger and hop don't both move it.
  thing.SetInteractable(false);
  Vec3 hop(Random::Range(-0.3f, 0.3f), Random::Range(-0.3f, 0.3f));
  Move(thing, thing.Position() + hop, 0.3f).OnComplete({&thing, [&thing] { thing.SetInteractable(true); }});
}

Tween Take(Component& thing, SceneObject& point) {
  Count(thing);
  thing.SetPosition(point.Position());
  // Its position has been read by now; from here on the searches skip it.
  World::Destroy(point);
  return Turn(thing, 0, 0.2f).Ease(EEase::Linear);
}

Tween TurnAskew(SceneObject& thing, float seconds) {
  return Turn(thing, static_cast<float>(Random::Range(-10, 10)), seconds);
}

}  // namespace Placement
