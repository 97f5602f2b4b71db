/*
 * Puts a level under _levelParent, removes it or holds it still, and stops what it set going
 * elsewhere. Each way out goes through EndWhatItBegan; destroying also resets the camera, while
 * freezing leaves it where it stands.
 */
#include "game/shell/level/GameSceneController.h"

#include "engine/draw/Camera.h"
#include "engine/motion/Transition.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Still.h"
#include "game/framework/AudioManager.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/VibrationManager.h"

CONTENT_TYPE(GameSceneController);

GameLevel& GameSceneController::InstantiateLevel(const ::LevelTemplate& levelTemplate) {
  // The old level goes first, since clearing up afterwards would also stop sounds and transitions
  // that the new one has begun.
  DestroyLevel();
  GameLevel& level = levelTemplate.Make(*_levelParent);
  level.Play();
  return level;
}

void GameSceneController::DestroyLevel() {
  std::span<SceneObject* const> children = _levelParent->Children();
  // Walks a copy, because destroying a child may change the list that the span looks at.
  for (SceneObject* child : std::vector(children.begin(), children.end())) World::Destroy(*child);
  // After the level's last hooks, which may still start something.
  EndWhatItBegan();
  CameraController::Instance().Reset();
}

void GameSceneController::FreezeLevel() {
  if (Ref<SceneObject> level = _levelParent->Child(0)) Still::Keep(*level);
  EndWhatItBegan();
  KillTweens(Camera::Level());
}

void GameSceneController::EndWhatItBegan() {
  Transition::Clear();
  AudioManager::Instance().StopAllSoundBut(ESound::SFX_Tap);  // of the button that led here
  VibrationManager::Instance().StopVibrate();
  LevelManager::Instance().ForgetCutscene();
}
