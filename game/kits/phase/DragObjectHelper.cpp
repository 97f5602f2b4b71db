/*
 * Starts timed fades and moves of a draggable and reports their end through a callback.
 */
#include "game/kits/phase/DragObjectHelper.h"

#include "engine/draw/Camera.h"

namespace DragObjectHelper {

void FadeAway(DraggableObject& draggable, float duration, Callback<> onCompleted) {
  for (const auto& picture : draggable.Object().FindAll<Picture>()) Fade(*picture, 0, duration);
  // A timer of the same length hides it, so this also happens when it has no pictures.
  draggable.After(duration, [&draggable, onCompleted] {
    draggable.Object().SetActive(false);
    onCompleted();
  });
}

void MoveObjectInScreen(DraggableObject& draggable, Vec2 point, float duration, MoveType moveType,
                        AxisPriority axisPriority, Callback<> onComplete) {
  // The share becomes a world point now; a camera that moves later doesn't shift the goal.
  MoveObjectInWorld(draggable, Camera::Level().ViewToWorld(point).XY(), duration, moveType, axisPriority,
                    std::move(onComplete));
}

void MoveObjectInWorld(DraggableObject& draggable, Vec2 point, float duration, MoveType moveType,
                       AxisPriority axisPriority, Callback<> onComplete) {
  // From (0, 0) to the point (3, 5), Directly ends at (3, 5), Straight with X at (3, 0) and
  // Straight with Y at (0, 5).
  Tween way = moveType == MoveType::Directly    ? Move(draggable, point, duration)
              : axisPriority == AxisPriority::X ? MoveX(draggable, point.x, duration)
                                                : MoveY(draggable, point.y, duration);
  way.OnComplete(std::move(onComplete));
}

}  // namespace DragObjectHelper
