/*
 * Stops each sound in a list that the derived level passes, through the audio manager.
 */
#include "game/kits/pouring/StallController.h"

#include "game/framework/AudioManager.h"

namespace Tovari::Pouring {

CONTENT_TYPE(StallController);

void StallController::StopSounds(std::initializer_list<ESound> sounds) {
  for (ESound sound : sounds) AudioManager::Instance().StopSound(sound);
}

}  // namespace Tovari::Pouring
