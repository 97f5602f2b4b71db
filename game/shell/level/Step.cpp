#include "game/shell/level/Step.h"

#include "game/framework/AudioManager.h"

CONTENT_TYPE(Step);

void Step::StartStep() {
  _isEnding = false;
  stepState = ::StepState::Playing;
}

void Step::EndStep() {
  if (std::exchange(_isEnding, true)) return;
  Finish();
}

void Step::Finish() {
  constexpr ESound kSound = ESound::MoonCake_StepDone;
  SoundClip clip = AudioManager::Instance().GetSoundAudioClip(kSound);
  if (!isSoundPlaying || !clip) return TellDone();
  AudioManager::Instance().PlaySound(kSound);
  AfterReal(clip.Length(), [this] { TellDone(); });
}

void Step::TellDone() {
  stepState = ::StepState::Done;
  OnEndStep.Raise();
}
