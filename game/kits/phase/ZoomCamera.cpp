/*
 * Moves the level's camera to a target, if there is one, while its size changes over the same
 * time. The end of the size animation ends the step.
 */
#include "game/kits/phase/ZoomCamera.h"

#include "engine/draw/Camera.h"

CONTENT_TYPE(ZoomCamera);
CONTENT_TYPE(ZoomCamera_2);

void ZoomCamera::StartStep() {
  MiniStepBase::StartStep();
  OnBeforeMoving.Raise();
  Camera& camera = Camera::Level();
  if (_tfMoveTo) Move(camera, _tfMoveTo->Position(), _zoomTime).Ease(_moveType);
  float size = _isAdaptResolution ? AdaptedSize(_cameraSize) : _cameraSize;
  // Tied to this step, so that it never reaches the next level.
  Animate(*this, camera.Size(), size, _zoomTime, [&camera](float value) { camera.SetSize(value); })
      .Ease(_zoomType)
      .OnComplete({this, [this] {
                     EndStep();
                     OnAfterMoving.Raise();
                   }});
}

float ZoomCamera::AdaptedSize(float size) {
  _curAspect = Screen::Aspect();
  constexpr float kUsualAspect = Screen::kUsual.y / Screen::kUsual.x;
  // Were the usual aspect 2 and the base 1.6, the scale would be 1.25, or 0.8 inverted, and a size
  // of 5 would become 6.25 or 4.
  _aspectScale = _isInvert ? _baseAspect / kUsualAspect : kUsualAspect / _baseAspect;
  _curOrthoSize = _aspectScale * size;
  return _curOrthoSize;
}
