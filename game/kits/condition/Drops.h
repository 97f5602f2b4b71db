#pragma once
#include "game/kits/condition/Draggable.h"

// For steps in which the finger may reach a place as well as the tool that it carries.
namespace Vessar {

// In the hand, with the finger or the thing's head on the picture's box. Asked at the end of a drag it tells
// a drop there: a pause ends the drags of idle tools too.
bool IsHeldOn(const Draggable& tool, const Picture& target);
// A press began on the picture's box in this frame, and not on the interface above it.
bool IsTapped(const Picture& target);

// It can be taken, and comes back to where it lies now.
void Arm(Draggable& tool);
// Nobody hears of its drags any more, except the template.
void Disarm(Draggable& tool);
// Retired and hidden; `standIn` is shown for it.
void Exchange(Draggable& tool, SceneObject& standIn);

// One part of the scene leaves to the left, and the next comes to the middle. The tween is the second one's.
Tween SlideOver(SceneObject& leaving, SceneObject& coming);

}  // namespace Vessar
