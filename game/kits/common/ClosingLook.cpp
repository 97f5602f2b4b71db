/*
 * Wins the level at once, then returns a tween that waits half a second and moves and zooms the
 * camera together for 0.8 seconds.
 */
#include "game/kits/common/ClosingLook.h"

#include "engine/draw/Camera.h"
#include "game/framework/AudioManager.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/LevelManager.h"

Tween WinWithClosingLook(Component& level, Vec2 place, EEase zoom) {
  AudioManager::Instance().PlaySound(ESound::SFX_Win);
  LevelManager::Instance().WinLevel(2);
  Camera& camera = CameraController::Instance().Camera();
  return Sequence(level)
      .Wait(0.5f)
      .Then(Move(camera, Vec3(place).WithZ(-10), 0.8f))
      .With(Zoom(camera, 4.5f, 0.8f).Ease(zoom));
}
