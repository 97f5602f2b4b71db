/*
 * Sets the camera and backdrop when the level starts, and puts the shared tool turn back to 0
 * there and at each next step.
 */
#include "game/levels/MooncakeBoxLevel/MooncakeBoxLevel.h"

namespace Tovari::MoonCakeLevel {

CONTENT_TYPE(MoonCakeLevelController);

void MoonCakeLevelController::StartLevel() {
  GameLevel::StartLevel();
  CameraController& camera = CameraController::Instance();
  camera.SetSize(13, false);
  camera.SetPosition(0, 0);
  _backgroundCanvas->SetActive(true);
  CurrentToolOrder = 0;
}

void MoonCakeLevelController::NextStep() {
  GameLevel::NextStep();
  CurrentToolOrder = 0;
}

}  // namespace Tovari::MoonCakeLevel
