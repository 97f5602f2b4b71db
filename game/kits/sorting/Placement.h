#pragma once
#include <functional>

#include "engine/draw/Picture.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Describe.h"

class SortingDrag;

// The moves of which drop rules are made.
namespace Placement {

using Points = std::vector<Ref<SceneObject>>;

// Points are used up by destroying them. Both are empty where there is no such point.
Ref<SceneObject> FirstFree(const Points& points);
Ref<SceneObject> FirstInReach(const Points& points, const SceneObject& thing, float distance);
// What a thing covers where it lies or, on its way out of a box, where it will land.
Bounds Covers(const Picture& thing, const std::optional<Vec2>& landing);
// One of a few places that `draw` gives: where a thing of this size covers the least of what lies there.
Vec3 Clearest(Vec2 size, const std::vector<Bounds>& lying, const std::function<Vec3()>& draw);
// Reports one condition. A thing placed while one step hands over to the next counts for the next.
void Count(Component& thing);
// A small hop to the side, during which it can't be taken.
void Jiggle(SortingDrag& thing);
// The thing counts, jumps onto the point and uses it up. The tween turns it upright.
Tween Take(Component& thing, SceneObject& point);
// To a random whole angle from -10 to 9.
Tween TurnAskew(SceneObject& thing, float seconds);

}  // namespace Placement
