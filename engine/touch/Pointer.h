#pragma once
#include <string_view>

#include "engine/base/Maths.h"
#include "engine/base/Ref.h"

class SceneObject;

// The one finger: the mouse, or the first touch. Pixels from the lower left; the last position stays after
// the release.
namespace Pointer {

Vec2 Position();
bool IsDown();  // pressed in this frame
bool IsHeld();
bool IsUp();  // released in this frame
// Where it points at in the level's world, at depth 0.
Vec3 WorldPosition();
// Where it points at in the space that the object stands in: the level's world, or the interface's canvas.
Vec3 PositionFor(const SceneObject& object);
// Whether a picture that takes hits lies under it: any, or one whose object or a parent is on this layer.
bool IsOverUi(std::string_view layer = "");

// Whether the interface took the press that is held: nothing in the level should follow the finger then.
bool IsTaken();
// The object whose picture took the press, until the release.
Ref<SceneObject> PressedPicture();
// Whom a press at this pixel would reach; empty where the level looks for the finger by itself.
Ref<SceneObject> TargetAt(Vec2 pixel);
// How far the mouse wheel was turned in this frame, in notches; up is positive.
float Wheel();
// The finger turned out to scroll: the pressed picture is let go at once, and no click will come.
void DropClick();

// The device's acceleration in g; a resting phone gives (0, -1, 0). On a desktop the key S, or quick strokes
// with the right button held, shake it.
Vec3 Acceleration();

// What the window and the plays feed: where the finger is from now on, and whether it presses. A press and a
// release between two frames reach the game in two frames. The finger never leaves the screen: it stops just
// inside the edge.
void Feed(Vec2 position, bool held);
void FeedWheel(float notches);
void FeedAcceleration(Vec3 acceleration);
void FeedShake(bool key, bool rightButton);

// Forgets everything that was fed: between tests.
void Reset();

}  // namespace Pointer
