/*
 * Turns sound and music keys into clips and plays them on pooled channels. A request takes the
 * first free channel in the list or has the pool supply one, then passes it the clip and the
 * current mute switch. Stopping and muting walk the same lists that the pool's callbacks fill.
 * Channels keep their last key after they stop, so questions about a key also check the channel's
 * state.
 */
#include "game/framework/AudioManager.h"

#include "engine/base/Random.h"
#include "game/framework/LevelRest.h"

namespace Framework {
namespace {

// Each enum entry except None becomes a clip of the same name, which is how ClipNamed can find it
// from a key later.
template <class Key>
std::vector<SoundClip> ClipsOfAll() {
  std::vector<SoundClip> clips;
  for (const auto& [key, name] : EnumNames<Key>::All()) {
    if (key != Key::None) clips.emplace_back(name);
  }
  return clips;
}

SoundClip ClipNamed(const std::vector<SoundClip>& clips, const char* name) {
  auto found = std::ranges::find(clips, name, &SoundClip::Name);
  return found == clips.end() ? SoundClip() : *found;
}

// A channel from the pool joins `channels` through the pool's get callback, so later searches see
// it. A resting loop counts as taken.
template <class Channel>
Channel& FreeChannel(const std::vector<Ref<Channel>>& channels, ObjectPool<Channel>& pool) {
  for (const auto& channel : channels) {
    if (channel->IsFree()) return *channel;
  }
  return pool.Get();
}

template <class Channel>
void MuteAll(const std::vector<Ref<Channel>>& channels, bool& isMute, bool value) {
  // Channels begun later are given the switch by their Play call, so only a change has to reach
  // those already listed.
  if (isMute == value) return;
  isMute = value;
  for (const auto& channel : channels) channel->SetMute(value);
}

}  // namespace

AudioManager::AudioManager()
    : _musicClipList(ClipsOfAll<EMusic>()),
      _soundClipList(ClipsOfAll<ESound>()),
      _musicChannelPool(PoolOf(_musicChannels, _musicChannelTemplate)),
      _soundChannelPool(PoolOf(_soundChannels, _soundChannelTemplate)) {}

template <class Channel>
ObjectPool<Channel> AudioManager::PoolOf(std::vector<Ref<Channel>>& channels,
                                         const Template<Channel>& channelTemplate) {
  // The callbacks hold references to the manager's own list and template, which are declared
  // before the pools and so outlive them. The template is looked at when a channel is made, not
  // here, so one that is set after construction still counts.
  return {{
              .create = [this, &channelTemplate]() -> Channel& {
                if (channelTemplate) return channelTemplate.Make(&Object());
                return World::NewObject("Channel", &Object()).template Add<Channel>();
              },
              .get =
                  [&channels](Channel& channel) {
                    channel.Object().SetActive(true);
                    channels.push_back(channel);
                  },
              .release =
                  [&channels](Channel& channel) {
                    channel.Object().SetActive(false);
                    std::erase(channels, Ref(channel));
                  },
              .destroy = [](Channel& channel) { World::Destroy(channel.Object()); },
          },
          true,
          10,
          20};
}

void AudioManager::OnWake() {
  MonoSingleton::OnWake();
  // The sounds of clips follow the player's switch too.
  SetOncePlayer({this, [this](const SoundClip& clip) {
                   // A clip whose name is no sound key still plays, under None.
                   ESound soundKey = EnumNamed<ESound>(clip.Name()).value_or(ESound::None);
                   GetFreeSoundChannel().Play(soundKey, clip, 1, 0, _isMuteSound);
                 }});
  LevelRest::OnChange.Add(this, [this](bool rests) {
    for (const auto& channel : _soundChannels) channel->SetResting(rests);
  });
}

SoundChannel& AudioManager::PlaySound(ESound soundKey, float volume, float delay, bool isLoop,
                                      bool isSetTimeStop, float timeStop) {
  SoundChannel& channel = GetFreeSoundChannel();
  SoundClip clip = GetSoundAudioClip(soundKey);
  if (isLoop) {
    channel.PlayLoop(soundKey, clip, volume, delay, isSetTimeStop, timeStop, _isMuteSound);
    // This has to follow PlayLoop, since SetResting looks at IsPlay and the loop flag set there.
    // During a rest the new loop is paused at once; otherwise the call changes nothing.
    channel.SetResting(LevelRest::IsOn());
  } else {
    channel.Play(soundKey, clip, volume, delay, _isMuteSound);
  }
  return channel;
}

bool AudioManager::IsSoundPlaying(ESound soundKey) const {
  return std::ranges::any_of(
      _soundChannels, [&](const auto& channel) { return channel->IsPlay && channel->SoundKey == soundKey; });
}

bool AudioManager::HasSound(ESound soundKey) const {
  return std::ranges::any_of(_soundChannels, [&](const auto& channel) {
    return !channel->IsFree() && channel->SoundKey == soundKey;
  });
}

void AudioManager::StopSound(ESound soundKey) {
  for (const auto& channel : _soundChannels) {
    if (channel->SoundKey == soundKey) channel->Stop();
  }
}

void AudioManager::StopAllSound() {
  for (const auto& channel : _soundChannels) channel->Stop();
}

void AudioManager::StopAllSoundBut(ESound soundKey) {
  for (const auto& channel : _soundChannels) {
    if (channel->SoundKey != soundKey || channel->Source->Loops()) channel->Stop();
  }
}

MusicChannel& AudioManager::PlayMusic(EMusic musicKey, float volume) {
  MusicChannel& channel = GetFreeMusicChannel();
  channel.Play(musicKey, GetMusicAudioClip(musicKey), volume, _isMuteMusic);
  return channel;
}

void AudioManager::StopMusic(EMusic musicKey) {
  for (const auto& channel : _musicChannels) {
    if (channel->MusicKey == musicKey) return channel->Stop();
  }
}

void AudioManager::SetIsMuteMusic(bool isMute) { MuteAll(_musicChannels, _isMuteMusic, isMute); }
void AudioManager::SetIsMuteSound(bool isMute) { MuteAll(_soundChannels, _isMuteSound, isMute); }

SoundClip AudioManager::GetSoundAudioClip(ESound soundKey) const {
  return ClipNamed(_soundClipList, NameOf(soundKey));
}
SoundClip AudioManager::GetMusicAudioClip(EMusic musicKey) const {
  return ClipNamed(_musicClipList, NameOf(musicKey));
}

SoundChannel& AudioManager::GetFreeSoundChannel() { return FreeChannel(_soundChannels, _soundChannelPool); }
MusicChannel& AudioManager::GetFreeMusicChannel() { return FreeChannel(_musicChannels, _musicChannelPool); }

CONTENT_TYPE(AudioManager);

namespace AudioHelper {

void PlayRandomSound(const std::vector<ESound>& sounds) {
  // The list must hold at least one sound: for an empty one `at` throws std::out_of_range.
  AudioManager::Instance().PlaySound(sounds.at(Random::Range(0, static_cast<int>(sounds.size()))));
}

void PlaySoundIfNotPlaying(ESound soundKey, bool isLoop) {
  // HasSound and not IsSoundPlaying: a loop paused by a rest has IsPlay false, and a second one
  // would be started beside it.
  if (!AudioManager::Instance().HasSound(soundKey))
    AudioManager::Instance().PlaySound(soundKey, 1, 0, isLoop);
}

}  // namespace AudioHelper
}  // namespace Framework
