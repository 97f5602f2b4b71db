/*
 * Turns names into sounds and plays them, with `None` as silence, so that an unknown name costs a
 * line in the log and not an exception.
 */
#include "game/kits/common/SoundNamed.h"

#include "game/framework/AudioManager.h"
#include "game/framework/FrameWorkUtility.h"

ESound SoundNamed(std::string_view name) {
  if (name.empty()) return ESound::None;
  try {
    return FrameWorkUtility::ToEnum<ESound>(name);
  } catch (const std::invalid_argument& fault) {
    Log::Error(fault.what());
    return ESound::None;
  }
}

void PlayIfAny(ESound sound) {
  if (sound != ESound::None) AudioManager::Instance().PlaySound(sound);
}
