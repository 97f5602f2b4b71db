#pragma once
#include "engine/sound/Sound.h"
#include "game/framework/Sounds.h"

namespace Framework {

// One voice of the audio manager, on an object of its own.
class AudioChannel : public Component {
 public:
  bool IsPlay = false;  // busy
  Ref<SoundPlayer> Source;

  // Another sound may be played on it.
  bool IsFree() const { return !IsPlay && !_rests; }
  bool IsMute() const { return Source->IsMuted(); }
  void SetMute(bool mute) { Source->SetMuted(mute); }

  void OnWake() override;

 protected:
  void Begin(const SoundClip& clip, bool loops, float volume, float delay, bool mute);
  void Free();

  Running _routine;     // what will stop it by itself
  bool _rests = false;  // with the level: silent, but it keeps its sound

  BOOST_DESCRIBE_CLASS(AudioChannel, (Component), (Source), (), ())
};

class SoundChannel : public AudioChannel {
 public:
  ESound SoundKey = ESound::None;  // the last one played

  // Free again when the clip is over.
  void Play(ESound soundKey, const SoundClip& clip, float volume, float delay, bool isMuteSound);
  // Until it is stopped, or for `timeStop` seconds of game time after the delay.
  void PlayLoop(ESound soundKey, const SoundClip& clip, float volume, float delay, bool isSetTimeStop,
                float timeStop, bool isMuteSound);
  void Stop();
  // A loop falls silent while the level rests, and goes on after it.
  void SetResting(bool rests);
  // This one is to be heard all the same.
  void PlayThroughRests();
  bool PlaysThroughRests() const { return _ignoresRests; }

 private:
  Task StopWhenOver();

  bool _ignoresRests = false;

  BOOST_DESCRIBE_CLASS(SoundChannel, (AudioChannel), (Stop), (), ())
};

class MusicChannel : public AudioChannel {
 public:
  EMusic MusicKey = EMusic::None;

  void Play(EMusic musicKey, const SoundClip& clip, float volume, bool isMuteMusic, float delay = 0);
  // Frees the channel; the track sounds on until the next one takes its place.
  void Stop();

 private:
  BOOST_DESCRIBE_CLASS(MusicChannel, (AudioChannel), (Stop), (), ())
};

}  // namespace Framework
