#include "engine/touch/Pointer.h"

#include "engine/scene/World.h"

namespace Pointer {

Vec2 Position() { return {}; }
bool IsDown() { return false; }
bool IsHeld() { return false; }
bool IsUp() { return false; }
Vec3 WorldPosition() { return {}; }
Vec3 PositionFor(const SceneObject&) { return {}; }
bool IsOverUi(std::string_view) { return false; }
Ref<SceneObject> PressedPicture() { return {}; }
void DropClick() {}
Vec3 Acceleration() { return {0, -1, 0}; }
void Feed(Vec2, bool) {}
void FeedAcceleration(Vec3) {}
void FeedShake(bool, bool) {}
void Reset() {}

}  // namespace Pointer
