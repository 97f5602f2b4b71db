/*
 * Holds the helpers that the steps of this level share for movement, sound, visibility and camera,
 * and the start of the two level classes.
 */
#include "game/levels/MakeupBoxLevel/MakeupBoxLevel.h"

#include "engine/scene/World.h"
#include "game/shell/level/CameraController.h"

namespace Tovari::Brelmo::Level2 {

CONTENT_TYPE(LevelHopTrangDiem);
CONTENT_TYPE(BrelmoTestLevel);

Tween Slide(SceneObject& thing, Vec3 to, float seconds) {
  // The tween is returned so that callers can wait for it or delay it.
  return Move(thing, to, seconds).Ease(EEase::Linear);
}

void Sound(ESound sound) { AudioManager::Instance().PlaySound(sound); }

void SetAllActive(const std::vector<Ref<SceneObject>>& objects, bool isActive) {
  for (const auto& object : objects) object->SetActive(isActive);
}

void LookAt(float y, SceneObject& background) {
  CameraController::Instance().SetPosition(0, y);
  background.SetLocalPosition({0, y, 0});
}

void LevelHopTrangDiem::StartLevel() {
  CameraController::Instance().SetPosition(0, 1);
  CameraController::Instance().SetSize(5, false);
  GameLevel::StartLevel();
}

void BrelmoTestLevel::PlayLevel(int index) {
  if (_currentLevel) World::Destroy(_currentLevel->Object());
  // The index must lie within _levels, because at() throws otherwise. The new level is placed and
  // made active before it is started.
  _currentLevel = _levels.at(index).Make(&Object());
  _currentLevel->SetPosition({});
  _currentLevel->Object().SetActive(true);
  _currentLevel->StartLevel();
}

}  // namespace Tovari::Brelmo::Level2
