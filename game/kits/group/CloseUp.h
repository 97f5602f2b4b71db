#pragma once
#include "game/kits/group/GroupStep.h"

// For groups that move in on a part of the thing, and then show a larger picture of it instead.
namespace CloseUp {

// The camera jumps there.
void Frame(Vec2 place, float size);
// In a second, to a size of 2.
void ZoomIn(Vec2 place, Callback<> onArrived);
// The tools of all sub-steps that have one slide in together.
void ShowTools(const std::vector<Ref<Step>>& subSteps);

}  // namespace CloseUp
