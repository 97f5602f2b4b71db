#pragma once
#include "game/kits/common/ToolDrag.h"

// How a step brings a tray, a tool or a whole view from the side, and takes it away. Places are in the
// parent's space: under a parent of scale 2, an x of 6 lies beyond the widest screen.
namespace Trays {

// Puts it aside, and tells where it stood.
Vec3 Park(SceneObject& tray, float x = 6);
// The tool on it is locked on the way, and at home where it arrives.
Tween SlideIn(SceneObject& tray, float x, ToolDrag& tool);
// These two hide it in the end.
Tween SlideOut(SceneObject& tray, float x = -6, float delay = 0);
Tween ShrinkAway(SceneObject& tray, float delay, Callback<> onGone = {});

}  // namespace Trays
