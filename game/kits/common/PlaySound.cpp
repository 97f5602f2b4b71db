/*
 * Ties a sound to its object: waking may start it, the level's rest may end it, and both go
 * through the shared audio manager by the sound's id alone.
 */
#include "game/kits/common/PlaySound.h"

#include "game/framework/AudioManager.h"
#include "game/framework/LevelRest.h"
#include "game/shell/level/LevelManager.h"

CONTENT_TYPE(PlaySound);

void PlaySound::Play(bool isLoop) {
  if (_isRewind) {
    // Stopping first lets a sound that already runs start again; without `_isRewind` it is left
    // running and the effect isn't played anew.
    Stop();
  } else if (AudioManager::Instance().HasSound(Sound())) {
    return;
  }
  AudioManager::Instance().PlaySound(Sound(), _volume, _delay, isLoop);
  if (_fxWhenPlaySound) _fxWhenPlaySound->Play();
}

void PlaySound::Stop() {
  AudioManager::Instance().StopSound(Sound());
  if (_fxWhenPlaySound) _fxWhenPlaySound->Stop();
}

void PlaySound::OnWake() {
  LevelRest::OnChange.Add(this, &PlaySound::OnRest);
  if (_playWhenStart) Play();
}

// Asked each time: a step may play it before its object was ever shown.
ESound PlaySound::Sound() const { return EnumNamed<ESound>(Object().Name()).value_or(ESound::None); }

void PlaySound::OnRest(bool rests) {
  // Only the beginning of a rest can end the sound; nothing here starts it again afterwards.
  if (!rests) return;
  bool isLost = LevelManager::Instance().CurLevelState.Value() == ELevelState::Lose;
  if (_stopWhenPause || (_stopWhenLose && isLost) || (_hasCallbackChangeTimeScale && !_isLoop)) Stop();
}
