#pragma once
#include <string_view>

#include "engine/base/Maths.h"

class Camera;

// The one finger: the mouse, or the first touch. Pixels from the lower left; the last position stays after
// the release.
namespace Pointer {

Vec2 Position();
bool IsDown();  // pressed in this frame
bool IsHeld();
bool IsUp();  // released in this frame
// Where it points at in the level's world, at depth 0.
Vec3 WorldPosition();
// Whether a picture that takes hits lies under it: any, or one whose object or a parent is on this layer.
bool IsOverUi(std::string_view layer = "");

// The device's acceleration in g; a resting phone gives (0, -1, 0). On a desktop the key S, or quick strokes
// with the right button held, shake it.
Vec3 Acceleration();

// What the window and the plays feed: where the finger is from now on, and whether it presses.
void Feed(Vec2 position, bool held);
void FeedAcceleration(Vec3 acceleration);

}  // namespace Pointer
