#pragma once
#include <span>

#include "engine/draw/Canvas.h"
#include "engine/draw/Visual.h"

// What is shown, from the back to the front: in the level, or on the interface, which lies over it.
std::span<Visual* const> DrawOrder(ECanvas where);

// Whether `a` lies before `b`. An object without a picture counts as its front-most child.
bool IsInFront(const SceneObject& a, const SceneObject& b);
