#pragma once
#include "engine/draw/Picture.h"

// Where a carried thing lies is judged by what is seen of it, whichever part of it the finger holds: a tool
// by its head, which is its `Tip` or an uneven pivot, and anything else by the middle of its picture.

// That point, in the world.
Vec2 HeadOf(const SceneObject& thing);
// Whether it lies in the area's box.
bool LiesOn(const SceneObject& thing, const Picture& area);
// Whether it is held over the area to pour into it: its middle within the width of that, and its foot at most
// a little above the rim.
bool IsHeldOver(const SceneObject& vessel, const Picture& area);
// How far it is from its place; none where it is seen to cover the middle of that.
float WayTo(const SceneObject& thing, const SceneObject& place);
