#include "game/kits/common/LoopSounds.h"

CONTENT_TYPE(LoopSounds);

void LoopSounds::Play(ESound sound, float volume) {
  if (sound == ESound::None || IsPlaying(sound)) return;
  _voices.push_back({sound, volume, {}});
  Update();
}

void LoopSounds::Stop(ESound sound) {
  std::erase_if(_voices, [&](Voice& voice) {
    if (voice.sound != sound) return false;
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
    if (!IsRunning()) {
      Silence(voice);
    } else if (!voice.channel) {
      voice.channel = AudioManager::Instance().PlaySound(voice.sound, voice.volume, 0, true);
    }
  }
}

void LoopSounds::Silence(Voice& voice) {
  Ref<Framework::SoundChannel> channel = std::exchange(voice.channel, {});
  // The channel may have been stopped by others and serve another sound by now.
  if (channel && !channel->IsFree() && channel->SoundKey == voice.sound) channel->Stop();
}
