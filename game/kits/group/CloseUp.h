#pragma once
#include "engine/base/Callback.h"
#include "engine/base/Maths.h"

// For groups that move in on a part of the thing, and then show a larger picture of it instead.
namespace CloseUp {

// The camera jumps there.
void Frame(Vec2 place, float size);
// In a second, to a size of 2.
void ZoomIn(Vec2 place, Callback<> onArrived);

}  // namespace CloseUp
