/*
 * Starts and ends a cooking level and keeps a list of the sounds its steps report, so that these
 * are stopped when the level ends.
 */
#include "game/kits/cooking/BaseLevel.h"

#include "game/framework/AudioManager.h"
#include "game/kits/cooking/BaseStep.h"
#include "game/shell/level/CameraController.h"

namespace Level {

CONTENT_TYPE(BaseLevel);

void BaseLevel::StartLevel() {
  _soundUsingInLevels.clear();
  CameraController::Instance().SetPosition(0, 0);
  CameraController::Instance().SetSizeHasClamp(_startCamSize, true);
  // The steps get their level before the base class starts it, because `BaseStep::PlaySound` uses
  // that reference unchecked.
  SetupAllStep();
  GameLevel::StartLevel();
}

void BaseLevel::SetupAllStep() {
  for (const auto& step : stepList) {
    // An empty entry or a step of another family gives null here and is passed over.
    if (Ref<BaseStep> own = dynamic_cast<BaseStep*>(step.OrNull())) own->SetBaseLevel(*this);
  }
}

void BaseLevel::EndLevel() {
  // Stopped before the blink is played, so that a blink on the list can't cut off this one.
  StopAllSoundPlaying();
  _soundUsingInLevels.clear();
  if (fxEndLevel) fxEndLevel->Play();
  AudioManager::Instance().PlaySound(ESound::SFX_Blink);
  GameLevel::EndLevel();
}

void BaseLevel::AddSound(ESound sound) {
  if (std::ranges::count(_soundUsingInLevels, sound) == 0) _soundUsingInLevels.push_back(sound);
}

void BaseLevel::RemoveSound(ESound sound) { std::erase(_soundUsingInLevels, sound); }

void BaseLevel::StopAllSoundPlaying() {
  for (ESound sound : _soundUsingInLevels) {
    if (AudioManager::Instance().HasSound(sound)) AudioManager::Instance().StopSound(sound);
  }
}

}  // namespace Level
