#pragma once
#include "engine/motion/Tween.h"
#include "game/framework/MonoSingleton.h"

// Moves and zooms the camera that looks at the level. Every size is half the height that a 9:16 screen shows,
// in world units; that frame is whole on every screen, adapted or not. For tweens of your own take
// `Camera()`. All tweens on it end with the level, and their callbacks with them.
class CameraController : public MonoSingleton<CameraController> {
 public:
  void SetPosition(float x, float y);
  // Only an adapted size is remembered as `CurOrthoSize`.
  void SetSize(float size, bool needAdapt);
  void SetSizeHasClamp(float size, bool needAdapt);
  void AdaptResolution(float size, bool hasClamp);

  void DoPosition(float x, float y, float time, Callback<> onCompleted = {});
  void DoLocalMoveX(float posX, float duration, Callback<> onComplete = {});
  void SetSizeWithTween(float size, float duration, float delayTime = 0, Callback<> callback = {});
  // Swings back before it goes (`isTween`), or beyond the end.
  void SetSizeWithTweenUseTween(float size, float duration, float delayTime, bool isTween,
                                Callback<> callback = {});
  // Ends what earlier calls set in motion, where it stands.
  void StopTweens();
  // At rest, upright and in the middle. The size stays.
  void Reset();

  void EnableUICamera(bool value);
  ::Camera& Camera() const;
  float CurAspect() const { return _curAspect; }
  void SetCurAspect(float aspect) { _curAspect = aspect; }
  float AspectScale() const { return _aspectScale; }
  void SetAspectScale(float scale) { _aspectScale = scale; }
  float CurOrthoSize() const { return _curOrthoSize; }
  void SetCurOrthoSize(float size) { _curOrthoSize = size; }

  static Vec3 GetMouseWorldPosition();
  // Whether a point lies on the picture's box, grown by `expandAmount` in width and height. It must lie at
  // the picture's depth.
  static bool IsWithinBounds(const Picture& renderer, Vec3 point, float expandAmount = 0);
  static bool IsWithinBounds(const Picture& renderer, float expandAmount = 0);

  void OnWake() override;

 private:
  float _baseAspect = 1.7777778f;
  Ref<::Camera> _camera;  // the level's, unless a scene names others
  Ref<::Camera> _uiCamera;
  bool _isInvert = false;
  float _curAspect = 0;
  float _aspectScale = 1;
  float _curOrthoSize = 0;

  BOOST_DESCRIBE_CLASS(CameraController, (MonoSingleton<CameraController>),
                       (SetPosition, SetSize, SetSizeHasClamp, EnableUICamera), (),
                       (_baseAspect, _camera, _uiCamera, _isInvert))
};
