/*
 * Runs each sound as a coroutine that waits, gives the object a player of its own and, with a play
 * time, stops it again. The two lists let `StopAll` reach the sounds still waiting as well as
 * those that play.
 */
#include "game/kits/common/TimedSounds.h"

#include "game/framework/AudioManager.h"

CONTENT_TYPE(TimedSounds);

void TimedSounds::Play(ESound sound, float delay, bool isLoop, std::optional<float> playTime) {
  LevelManager::Instance().SetPauseSoundEvent({this, &TimedSounds::Pause});
  _routines.push_back(Run(PlayLater(sound, delay, isLoop, playTime)));
}

void TimedSounds::StopAll() {
  LevelManager::Instance().RemovePauseSoundEvent();
  // Routines end before the players go, so that none wakes up later to stop a player already
  // destroyed.
  for (const Running& routine : std::exchange(_routines, {})) routine.Stop();
  for (const auto& player : std::exchange(_players, {})) World::Destroy(*player);
}

Task TimedSounds::PlayLater(ESound sound, float delay, bool isLoop, std::optional<float> playTime) {
  co_await Seconds(delay);
  SoundPlayer& player = Object().Add<SoundPlayer>();
  _players.push_back(player);
  player.SetClip(AudioManager::Instance().GetSoundAudioClip(sound));
  player.SetLoops(isLoop);
  player.SetMuted(AudioManager::Instance().IsMuteSound());
  player.Play();
  if (!playTime) co_return;
  co_await Seconds(*playTime);
  player.Stop();
}

void TimedSounds::Pause(bool isPaused) {
  // A sound still in its delay has no player yet, so this doesn't touch it.
  for (const auto& player : _players) isPaused ? player->Pause() : player->Resume();
}
