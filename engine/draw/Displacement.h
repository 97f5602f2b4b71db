#pragma once
#include "engine/scene/SceneObject.h"

// Draws an object, with all that is below it, elsewhere than it is. Nothing but the drawing knows of it:
// places, homes and colliders stay, so it never gets in the way of whoever else moves the object.
namespace Displacement {

using Shift = SceneObject::Affine;  // takes a point of the world to where it is drawn

// Larger or smaller around a point, and then moved.
Shift Around(Vec2 point, float scale, Vec2 moved = {});

// Holds until `by` clears it or ends. What `lingers` is drawn although it is hidden.
void Set(Living& by, SceneObject& object, const Shift& shift, bool lingers = false);
void Clear(const Living& by);

// With those of everything above it.
Shift Of(const SceneObject& object);
bool Lingers(const SceneObject& object);
bool LingersBelow(const SceneObject& object);

}  // namespace Displacement
