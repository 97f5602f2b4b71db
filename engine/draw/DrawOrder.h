#pragma once
#include <vector>

#include "engine/draw/Visual.h"

// What is shown, from the back to the front: the level's first, then the interface's.
const std::vector<Visual*>& DrawOrder();

// Whether `a` lies before `b`. An object without a picture counts as its front-most child.
bool IsInFront(const SceneObject& a, const SceneObject& b);
