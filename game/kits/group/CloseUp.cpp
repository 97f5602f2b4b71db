/*
 * Moves the level camera to a place, either at once through its controller or by two one-second
 * tweens run side by side; the callback hangs on the move, not the zoom.
 */
#include "game/kits/group/CloseUp.h"

#include "engine/draw/Camera.h"
#include "engine/motion/Tween.h"
#include "game/shell/level/CameraController.h"

namespace CloseUp {

void Frame(Vec2 place, float size) {
  CameraController::Instance().SetPosition(place.x, place.y);
  CameraController::Instance().SetSize(size, false);
}

void ZoomIn(Vec2 place, Callback<> onArrived) {
  Camera& camera = CameraController::Instance().Camera();
  Zoom(camera, 2, 1).Ease(EEase::InOutSine);
  Move(camera, Vec3(place).WithZ(-10), 1).OnComplete(std::move(onArrived));
}

}  // namespace CloseUp
