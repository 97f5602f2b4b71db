#pragma once
#include "engine/draw/Picture.h"

// Where a carried thing lies is judged by what is seen of it, whichever part of it the finger holds: a tool by
// its head, the child `Tip`, and anything else by the middle of its picture.

// That point, in the world.
Vec2 HeadOf(const SceneObject& thing);
// Whether it lies in the area's box.
bool LiesOn(const SceneObject& thing, const Picture& area);
// How far it is from its place; none where it is seen to cover the middle of that.
float WayTo(const SceneObject& thing, const SceneObject& place);
