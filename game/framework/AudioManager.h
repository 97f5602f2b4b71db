#pragma once
#include "game/framework/AudioChannels.h"
#include "game/framework/MonoSingleton.h"
#include "game/framework/ObjectPool.h"

namespace Framework {

// Plays every sound effect and music track, each on a channel of its own. Channels are made when all others
// are busy, and used again. Looped sounds rest with the level, also those that begin meanwhile.
class AudioManager : public MonoSingleton<AudioManager> {
 public:
  AudioManager();

  // A loop plays until it is stopped, or with `isSetTimeStop` for `delay` + `timeStop` seconds of game time.
  SoundChannel& PlaySound(ESound soundKey, float volume = 1, float delay = 0, bool isLoop = false,
                          bool isSetTimeStop = false, float timeStop = 0);
  // From the call on, also during the delay. Not while it rests.
  bool IsSoundPlaying(ESound soundKey) const;
  // It plays, or will go on after a rest.
  bool HasSound(ESound soundKey) const;
  void StopSound(ESound soundKey);
  void StopAllSound();
  // That one may ring out, unless it loops.
  void StopAllSoundBut(ESound soundKey);

  MusicChannel& PlayMusic(EMusic musicKey, float volume);
  // Frees the track's channel for the next `PlayMusic`, which replaces the track.
  void StopMusic(EMusic musicKey);

  bool IsMuteMusic() const { return _isMuteMusic; }
  void SetIsMuteMusic(bool isMute);
  bool IsMuteSound() const { return _isMuteSound; }
  void SetIsMuteSound(bool isMute);

  // An empty one where there is none.
  SoundClip GetSoundAudioClip(ESound soundKey) const;
  SoundClip GetMusicAudioClip(EMusic musicKey) const;
  SoundChannel& GetFreeSoundChannel();
  MusicChannel& GetFreeMusicChannel();

  void OnWake() override;

 private:
  template <class Channel>
  ObjectPool<Channel> PoolOf(std::vector<Ref<Channel>>& channels, const Template<Channel>& channelTemplate);

  std::vector<SoundClip> _musicClipList;  // one for each name, unless a scene sets others
  std::vector<SoundClip> _soundClipList;
  Template<MusicChannel> _musicChannelTemplate;  // left out, a channel is just a player
  Template<SoundChannel> _soundChannelTemplate;
  std::vector<Ref<MusicChannel>> _musicChannels;
  std::vector<Ref<SoundChannel>> _soundChannels;
  ObjectPool<MusicChannel> _musicChannelPool;
  ObjectPool<SoundChannel> _soundChannelPool;
  bool _isMuteMusic = false;
  bool _isMuteSound = false;

  BOOST_DESCRIBE_CLASS(AudioManager, (MonoSingleton<AudioManager>),
                       (PlaySound, StopSound, StopAllSound, PlayMusic, StopMusic, SetIsMuteMusic,
                        SetIsMuteSound),
                       (),
                       (_musicClipList, _soundClipList, _musicChannelTemplate, _soundChannelTemplate,
                        _isMuteMusic, _isMuteSound))
};

namespace AudioHelper {

void PlayRandomSound(const std::vector<ESound>& sounds);
void PlaySoundIfNotPlaying(ESound soundKey, bool isLoop = false);

}  // namespace AudioHelper
}  // namespace Framework

using Framework::AudioManager;
namespace AudioHelper = Framework::AudioHelper;
