#include "game/kits/pouring/StallController.h"

#include "game/framework/AudioManager.h"

namespace Tovari::Pouring {

CONTENT_TYPE(StallController);

void StallController::EndLevel() {
  fxEndLevel->Play();
  AudioManager::Instance().PlaySound(ESound::SFX_Blink);
  StepController::EndLevel();
}

void StallController::OnLevelStateChange(ELevelState state) {
  if (state == ELevelState::Pause) ReleaseAllDrag();
  if (state == ELevelState::Lose) StopAllSoundInLevel();
}

void StallController::StopSounds(std::initializer_list<ESound> sounds) {
  for (ESound sound : sounds) AudioManager::Instance().StopSound(sound);
}

}  // namespace Tovari::Pouring
