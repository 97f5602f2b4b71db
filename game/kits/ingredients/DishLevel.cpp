/*
 * Sets up the camera before the base starts the level, and plays the closing effect and sound
 * before the base ends it.
 */
#include "game/kits/ingredients/DishLevel.h"

#include "game/framework/AudioManager.h"
#include "game/shell/level/CameraController.h"

namespace Cooking::QoxCommon {

CONTENT_TYPE(DishLevel);

void DishLevel::StartLevel() {
  CameraController::Instance().SetPosition(0, 0);
  CameraController::Instance().SetSize(5, true);
  StepController::StartLevel();
}

void DishLevel::EndLevel() {
  fxEndLevel->Play();
  AudioManager::Instance().PlaySound(ESound::SFX_Blink);
  StepController::EndLevel();
}

}  // namespace Cooking::QoxCommon
