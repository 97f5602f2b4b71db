#include "game/kits/common/PlaySound.h"

#include "game/framework/AudioManager.h"
#include "game/shell/level/TimeScaleWatcher.h"

CONTENT_TYPE(PlaySound);

void PlaySound::Play(bool isLoop) {
  if (_isRewind) {
    Stop();
  } else if (AudioManager::Instance().IsSoundPlaying(Sound())) {
    return;
  }
  AudioManager::Instance().PlaySound(Sound(), _volume, _delay, isLoop);
  if (_fxWhenPlaySound) _fxWhenPlaySound->Play();
}

void PlaySound::Stop() {
  _wasPlayingBeforePause = false;
  FallSilent();
}

void PlaySound::FallSilent() {
  AudioManager::Instance().StopSound(Sound());
  if (_fxWhenPlaySound) _fxWhenPlaySound->Stop();
}

void PlaySound::OnWake() {
  LevelManager::Instance().CurLevelState.OnValueChanged.Add(this, &PlaySound::OnLevelStateChange);
  if (_playWhenStart) Play();
}

void PlaySound::OnEnabled() {
  if (_hasCallbackChangeTimeScale)
    TimeScaleWatcher::OnChangeTimeScale.Add(this, &PlaySound::OnChangeTimeScale);
}

void PlaySound::OnDisabled() {
  TimeScaleWatcher::OnChangeTimeScale.Remove(this, &PlaySound::OnChangeTimeScale);
  Stop();
}

// Asked each time: a step may play it before its object was ever shown.
ESound PlaySound::Sound() const { return EnumNamed<ESound>(Object().Name()).value_or(ESound::None); }

void PlaySound::OnLevelStateChange(ELevelState state) {
  if ((state == ELevelState::Lose && _stopWhenLose) || (state == ELevelState::Pause && _stopWhenPause))
    Stop();
}

// Only loops come back.
void PlaySound::OnChangeTimeScale(float timeScale) {
  if (timeScale != 1) {
    // Two pauses may come one on top of the other.
    _wasPlayingBeforePause |= _isLoop && AudioManager::Instance().IsSoundPlaying(Sound());
    FallSilent();
  } else if (std::exchange(_wasPlayingBeforePause, false)) {
    AudioManager::Instance().PlaySound(Sound(), _volume, _delay, _isLoop);
  }
}
