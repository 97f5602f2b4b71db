/*
 * Plays sounds after a delay, each in a coroutine of its own that adds a sound player to this
 * object once the delay is over. The coroutines and the players are kept in two lists, through
 * which the sounds are ended, or paused and resumed with the level's rest.
 */
#include "game/kits/cutscene/TimedSounds.h"

#include "game/framework/AudioManager.h"
#include "game/framework/LevelRest.h"
#include "game/kits/common/SoundNamed.h"

CONTENT_TYPE(TimedSounds);

void TimedSounds::OnWake() { LevelRest::OnChange.Add(this, &TimedSounds::Pause); }

void TimedSounds::Play(ESound sound, float delay, bool isLoop, std::optional<float> playTime) {
  if (sound == ESound::None) return;
  _routines.push_back(Run(PlayLater(sound, delay, isLoop, playTime)));
}

void TimedSounds::Play(const std::vector<SoundCutscene>& sounds) {
  for (const SoundCutscene& sound : sounds) {
    // `PlayTime` counts only with `IsStopManually`. With a delay of 1 and a play time of 2, the
    // sound starts after 1 second and is stopped after 3.
    Play(SoundNamed(sound.SoundName), sound.DelayTime, false,
         sound.IsStopManually ? std::optional(sound.PlayTime) : std::nullopt);
  }
}

void TimedSounds::Stop(ESound sound) {
  for (const Voice& voice : _voices) {
    if (voice.sound == sound) voice.player->Stop();
  }
}

void TimedSounds::StopAll() {
  // The coroutines have to go along with the players: one that still waits out its `playTime`
  // would later call `Stop` on a player destroyed below.
  for (const Running& routine : std::exchange(_routines, {})) routine.Stop();
  for (const Voice& voice : std::exchange(_voices, {})) World::Destroy(*voice.player);
}

Task TimedSounds::PlayLater(ESound sound, float delay, bool isLoop, std::optional<float> playTime) {
  co_await Seconds(delay);
  SoundPlayer& player = Object().Add<SoundPlayer>();
  _voices.push_back({sound, player});
  player.SetClip(AudioManager::Instance().GetSoundAudioClip(sound));
  player.SetLoops(isLoop);
  player.SetMuted(AudioManager::Instance().IsMuteSound());
  player.Play();
  if (!playTime) co_return;
  co_await Seconds(*playTime);
  player.Stop();
}

void TimedSounds::Pause(bool isPaused) {
  for (const Voice& voice : _voices) isPaused ? voice.player->Pause() : voice.player->Resume();
}
