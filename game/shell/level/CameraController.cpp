/*
 * Places, sizes and tweens the level's camera, and tests whether a point lies on a picture. Sizes
 * go to the camera either as given or through AdaptResolution, which also stores the aspect, scale
 * and size it worked out. Moves and zooms are tweens on the camera, which is why StopTweens can
 * end them together.
 */
#include "game/shell/level/CameraController.h"

#include "engine/draw/Camera.h"
#include "engine/touch/Pointer.h"

CONTENT_TYPE(CameraController);

void CameraController::OnWake() {
  MonoSingleton::OnWake();
  // References that the scene has filled stay; only empty ones fall back to the engine's cameras.
  if (!_camera) _camera = ::Camera::Level();
  if (!_uiCamera) _uiCamera = ::Camera::Ui();
}

::Camera& CameraController::Camera() const { return *_camera; }

// Keeps the camera's own depth, since only x and y are given.
void CameraController::SetPosition(float x, float y) { _camera->SetPosition({x, y, _camera->Position().z}); }

void CameraController::SetSize(float size, bool needAdapt) {
  if (needAdapt) return AdaptResolution(size, false);
  _camera->SetSize(size);
}

void CameraController::SetSizeHasClamp(float size, bool needAdapt) {
  if (needAdapt) return AdaptResolution(size, true);
  _camera->SetSize(size);
}

void CameraController::AdaptResolution(float size, bool hasClamp) {
  _curAspect = Screen::Aspect();
  // The size is that of a 9:16 screen; the camera itself sees to every other shape.
  _aspectScale = Screen::kUsual.y / Screen::kUsual.x / _baseAspect;
  // With a 9:16 kUsual and the default base aspect the scale is 1, inverted or not, and the size
  // passes unchanged.
  if (_isInvert) _aspectScale = 1 / _aspectScale;
  _curOrthoSize = _aspectScale * size;
  // The clamp only ever enlarges: at a scale of 0.9 a size of 5 becomes 4.5 and is lifted back to
  // 5.
  if (hasClamp) _curOrthoSize = std::max(_curOrthoSize, size);
  _camera->SetSize(_curOrthoSize);
}

void CameraController::DoPosition(float x, float y, float time, Callback<> onCompleted) {
  MoveX(*_camera, x, time);
  // Both moves take the same time, so one callback on the second is enough.
  MoveY(*_camera, y, time).OnComplete(std::move(onCompleted));
}

void CameraController::DoLocalMoveX(float posX, float duration, Callback<> onComplete) {
  MoveX(*_camera, posX, duration).Local().OnComplete(std::move(onComplete));
}

void CameraController::SetSizeWithTween(float size, float duration, float delayTime, Callback<> callback) {
  Zoom(*_camera, size, duration).Delay(delayTime).OnComplete(std::move(callback));
}

void CameraController::SetSizeWithTweenUseTween(float size, float duration, float delayTime, bool isTween,
                                                Callback<> callback) {
  Zoom(*_camera, size, duration)
      .Delay(delayTime)
      .Ease(isTween ? EEase::InBack : EEase::OutBack)
      .OnComplete(std::move(callback));
}

void CameraController::StopTweens() { KillTweens(*_camera); }

void CameraController::Reset() {
  // Tweens end first, or a running one would carry the camera away from the middle again.
  StopTweens();
  SetPosition(0, 0);
  _camera->Object().SetAngle(0);
}

void CameraController::EnableUICamera(bool value) { _uiCamera->SetEnabled(value); }

Vec3 CameraController::GetMouseWorldPosition() { return Pointer::WorldPosition(); }

bool CameraController::IsWithinBounds(const Picture& renderer, Vec3 point, float expandAmount) {
  constexpr float kSameDepth = 0.001f;
  Bounds bounds = renderer.WorldBounds();
  // Half goes to each side: a box 2 wide with an expandAmount of 1 becomes 3 wide.
  Vec2 growth{expandAmount / 2, expandAmount / 2};
  return Bounds{bounds.min - growth, bounds.max + growth}.Contains(point) &&
         std::abs(point.z - renderer.Position().z) < kSameDepth;
}

bool CameraController::IsWithinBounds(const Picture& renderer, float expandAmount) {
  return IsWithinBounds(renderer, GetMouseWorldPosition(), expandAmount);
}
