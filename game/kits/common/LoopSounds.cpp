/*
 * Keeps a list of the sounds that an object should make, apart from the channels on which they are
 * heard. `Play` and `Rub` add a voice, and `Update` gives it a channel or silences it, as the
 * object's state and the finger demand. A silenced voice stays in the list and can be heard again
 * later.
 */
#include "game/kits/common/LoopSounds.h"

#include "engine/touch/Pointer.h"

CONTENT_TYPE(LoopSounds);

void LoopSounds::Play(ESound sound, float volume) { Begin({.sound = sound, .volume = volume}); }
void LoopSounds::Rub(ESound sound) { Begin({.sound = sound, .rubs = true}); }

void LoopSounds::Begin(const Voice& voice) {
  // A second call for a listed sound changes neither its volume nor whether it rubs.
  if (voice.sound == ESound::None || IsPlaying(voice.sound)) return;
  _voices.push_back(voice);
  Update();
}

void LoopSounds::OnFrame() {
  constexpr double kLongestPause = 0.15;  // a slow finger doesn't come to another pixel in every frame
  if (std::exchange(_pixel, Pointer::Position()) != Pointer::Position()) _movedAt = Clock::Time();
  // If the pixel last changed at 10.0, the finger counts as moving until 10.15.
  bool isMoving = Clock::Time() < _movedAt + kLongestPause;
  if (std::exchange(_isMoving, isMoving) == isMoving) return;
  // A voice that lost its channel to others is dropped, so that it can be begun anew. One without
  // a channel is only silent and stays.
  std::erase_if(_voices, [](const Voice& voice) { return voice.channel && !HasChannel(voice); });
  Update();
}

void LoopSounds::Stop(ESound sound) {
  std::erase_if(_voices, [&](Voice& voice) {
    if (voice.sound != sound) return false;
    // Must come before the voice is erased, since the voice holds the way to its channel.
    Silence(voice);
    return true;
  });
}

void LoopSounds::StopAll() {
  for (Voice& voice : _voices) Silence(voice);
  _voices.clear();
}

bool LoopSounds::IsPlaying(ESound sound) const {
  return std::ranges::any_of(_voices, [&](const Voice& voice) { return voice.sound == sound; });
}

void LoopSounds::Update() {
  for (Voice& voice : _voices) {
    if (!IsRunning() || (voice.rubs && !_isMoving)) {
      Silence(voice);
    } else if (!voice.channel) {
      voice.channel = AudioManager::Instance().PlaySound(voice.sound, voice.volume, 0, true);
    }
  }
}

// The channel may have been stopped by others and serve another sound by now.
bool LoopSounds::HasChannel(const Voice& voice) {
  return voice.channel && !voice.channel->IsFree() && voice.channel->SoundKey == voice.sound;
}

void LoopSounds::Silence(Voice& voice) {
  // Without the check this could cut off another sound that has taken over the channel.
  if (HasChannel(voice)) voice.channel->Stop();
  voice.channel = {};
}
