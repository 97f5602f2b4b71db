/*
 * Runs a sound player as a reusable voice. Begin marks the voice busy and sets up the player; Free
 * clears the busy and resting flags and stops the pending routine. One-shots free themselves when
 * the player falls silent, loops on Stop or after a set time.
 */
#include "game/framework/AudioChannels.h"

#include "game/framework/DelayedCallExtension.h"

namespace Framework {

void AudioChannel::OnWake() {
  if (!Source) Source = Object().GetOrAdd<SoundPlayer>();
}

void AudioChannel::Begin(const SoundClip& clip, bool loops, float volume, float delay, bool mute) {
  IsPlay = true;
  Source->SetClip(clip);
  Source->SetLoops(loops);
  Source->SetVolume(volume);
  Source->SetMuted(mute);
  Source->Play(delay);
}

void AudioChannel::Free() {
  IsPlay = _rests = false;
  _routine.Stop();
}

void SoundChannel::Play(ESound soundKey, const SoundClip& clip, float volume, float delay, bool isMuteSound) {
  SoundKey = soundKey;
  Begin(clip, false, volume, delay, isMuteSound);
  _routine = StartRoutine(StopWhenOver());
}

void SoundChannel::PlayLoop(ESound soundKey, const SoundClip& clip, float volume, float delay,
                            bool isSetTimeStop, float timeStop, bool isMuteSound) {
  SoundKey = soundKey;
  Begin(clip, true, volume, delay, isMuteSound);
  // With a `delay` of 1 and a `timeStop` of 3 the loop stops 4 seconds after this call.
  if (isSetTimeStop) _routine = InvokeDelay(*this, delay + timeStop, [this] { Stop(); });
}

void SoundChannel::Stop() {
  Free();
  Source->Stop();
  _ignoresRests = false;
}

void SoundChannel::SetResting(bool rests) {
  bool canRest = IsPlay && Source->Loops() && !_ignoresRests;
  // A resting loop has IsPlay false, so a second rest changes nothing. Going on needs `_rests`,
  // which Free clears, so a stopped channel is not resumed.
  if (rests ? !canRest : !_rests) return;
  _rests = rests;
  IsPlay = !rests;
  rests ? Source->Pause() : Source->Resume();
}

void SoundChannel::PlayThroughRests() {
  SetResting(false);
  _ignoresRests = true;
}

Task SoundChannel::StopWhenOver() {
  co_await Until([this] { return !Source->IsPlaying(); });
  Stop();
}

void MusicChannel::Play(EMusic musicKey, const SoundClip& clip, float volume, bool isMuteMusic, float delay) {
  MusicKey = musicKey;
  Begin(clip, true, volume, delay, isMuteMusic);
}

void MusicChannel::Stop() { Free(); }

CONTENT_TYPE(AudioChannel);
CONTENT_TYPE(SoundChannel);
CONTENT_TYPE(MusicChannel);

}  // namespace Framework
