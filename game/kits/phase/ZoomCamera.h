#pragma once
#include "engine/motion/Tween.h"
#include "game/kits/phase/MiniStepBase.h"

// Moves and zooms the camera. It serves as a step of a level and as a mini step of a phase.
class ZoomCamera : public MiniStepBase {
 public:
  ZoomCamera() { onlyShows = true; }
  Event<> OnBeforeMoving;
  Event<> OnAfterMoving;  // right after the step's end has begun

  void StartStep() override;

  float CurAspect() const { return _curAspect; }
  float AspectScale() const { return _aspectScale; }
  float CurOrthoSize() const { return _curOrthoSize; }

 protected:
  // As on a 9:16 screen: the camera itself sees to every other shape.
  float AdaptedSize(float size);

  Ref<SceneObject> _tfMoveTo;  // none: the camera stays
  float _cameraSize = 0;
  float _zoomTime = 0;
  float _baseAspect = 16.0f / 9;
  bool _isInvert = false;
  bool _isAdaptResolution = false;
  EEase _zoomType = EEase::Default;
  EEase _moveType = EEase::Default;

 private:
  float _curAspect = 0;
  float _aspectScale = 0;
  float _curOrthoSize = 0;

  BOOST_DESCRIBE_CLASS(ZoomCamera, (MiniStepBase), (OnBeforeMoving, OnAfterMoving),
                       (_tfMoveTo, _cameraSize, _zoomTime, _baseAspect, _isInvert, _isAdaptResolution,
                        _zoomType, _moveType),
                       ())
};

class ZoomCamera_2 : public ZoomCamera {
  BOOST_DESCRIBE_CLASS(ZoomCamera_2, (ZoomCamera), (), (), ())
};
