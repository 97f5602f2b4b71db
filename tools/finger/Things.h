#pragma once
#include <optional>
#include <string>

#include "engine/draw/Camera.h"

// What a player can tell about a thing by looking at it.

// The level's, or the interface's.
const Camera& CameraOf(const SceneObject& object);
Vec2 PixelOf(const SceneObject& object);
// The box in which it can be touched and seen; nothing but its place where it has no picture.
Bounds BoxOf(const SceneObject& object);

// Shown, and something of it is on the screen, neither faded out nor shrunk to nothing.
bool IsSeen(const SceneObject& object);
// Whether one of its own components is made to answer a press, locked or not.
bool TakesPresses(const SceneObject& object);
// Its collider is off, or all that would answer a press is switched off.
bool IsLocked(const SceneObject& object);
// Whether a press at this pixel reaches it.
bool IsReachedAt(const SceneObject& object, Vec2 pixel);
// Where a press reaches it; nothing if it is hidden, locked, off the screen or covered.
std::optional<Vec2> PressPoint(const SceneObject& object);
// Why there is none: "is locked".
std::string Obstacle(const SceneObject& object);
