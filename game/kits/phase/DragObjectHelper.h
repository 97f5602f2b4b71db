#pragma once
#include "game/kits/phase/DraggableObject.h"

enum class MoveType { Straight, Directly };  // along one axis, or both
BOOST_DESCRIBE_ENUM(MoveType, Straight, Directly)
enum class AxisPriority { X, Y };
BOOST_DESCRIBE_ENUM(AxisPriority, X, Y)

namespace DragObjectHelper {

// Fades all its pictures, then hides it. They stay faded.
void FadeAway(DraggableObject& draggable, float duration, Callback<> onCompleted = {});
// To a share of the screen: (0, 0) is the lower left, (1, 1) the upper right.
void MoveObjectInScreen(DraggableObject& draggable, Vec2 point, float duration, MoveType moveType,
                        AxisPriority axisPriority, Callback<> onComplete = {});
void MoveObjectInWorld(DraggableObject& draggable, Vec2 point, float duration, MoveType moveType,
                       AxisPriority axisPriority, Callback<> onComplete = {});

}  // namespace DragObjectHelper
