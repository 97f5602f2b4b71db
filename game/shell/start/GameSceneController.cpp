/*
 * Swaps the level that hangs under one parent: the camera is put back, the old children go, then
 * the new level is made and played.
 */
#include "game/shell/start/GameSceneController.h"

#include "game/shell/level/CameraController.h"
#include "game/shell/level/GameLevel.h"

CONTENT_TYPE(GameSceneController);

GameLevel& GameSceneController::InstantiateLevel(const ::LevelTemplate& levelTemplate) {
  CameraController::Instance().StopTweens();
  CameraController::Instance().SetPosition(0, 0);
  DestroyLevel();
  GameLevel& level = levelTemplate.Make(*_levelParent);
  level.Play();
  return level;
}

void GameSceneController::DestroyLevel() {
  std::span<SceneObject* const> children = _levelParent->Children();
  // A copy is walked, since destroying a child may change the list under the span.
  for (SceneObject* child : std::vector(children.begin(), children.end())) World::Destroy(*child);
}
