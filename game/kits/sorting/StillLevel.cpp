/*
 * Sets a fixed camera at the origin for a level and hides its sparkle until the end, when it plays
 * with a sound and the win is reported.
 */
#include "game/kits/sorting/StillLevel.h"

#include "game/framework/AudioManager.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/LevelManager.h"

namespace LevelWorldSort {

CONTENT_TYPE(StillLevel);

void StillLevel::StartLevel() {
  CameraController::Instance().SetPosition(0, 0);
  CameraController::Instance().SetSize(6, false);
  _canvas->SetKind(ECanvas::Level);
  _blingEffect->Object().SetActive(false);
  GameLevel::StartLevel();
}

void StillLevel::EndLevel() {
  GameLevel::EndLevel();
  // Undoes the hiding in `StartLevel` before the effect is played.
  _blingEffect->Object().SetActive(true);
  _blingEffect->Play();
  AudioManager::Instance().PlaySound(ESound::SFX_Blink);
  LevelManager::Instance().WinLevel(2);
}

}  // namespace LevelWorldSort
