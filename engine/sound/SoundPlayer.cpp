/*
 * Steers one voice of the output and reckons by the real clock whether it still plays, without
 * asking the output. Play and SetClip begin with Stop, so a player never holds two voices.
 */
#include <limits>

#include "engine/scene/Clock.h"
#include "engine/sound/Sound.h"
#include "engine/sound/SoundOutput.h"

CONTENT_TYPE(SoundPlayer);

void SoundPlayer::SetClip(SoundClip clip) {
  Stop();
  _clip = std::move(clip);
}

void SoundPlayer::Play(float delay) {
  Stop();
  if (!_clip) return;
  _playing = true;
  // Infinity stays infinity when Pause and Resume subtract and add the time.
  _endsAt = _loops ? std::numeric_limits<double>::infinity() : Clock::RealTime() + delay + _clip.Length();
  // Muted, it runs on at volume 0, and can be turned up in the middle.
  _voice = SoundOutput::Start(_clip, delay, _loops, _muted ? 0 : _volume);
}

void SoundPlayer::Stop() {
  SoundOutput::Stop(std::exchange(_voice, 0));
  _playing = _paused = false;
}

void SoundPlayer::Pause() {
  if (!IsPlaying()) return;
  _paused = true;
  // With an end at 12, a pause at 10 leaves 2; resumed at 50, it ends at 52.
  _endsAt -= Clock::RealTime();
  SoundOutput::SetPaused(_voice, true);
}

void SoundPlayer::Resume() {
  if (!_paused) return;
  _paused = false;
  _endsAt += Clock::RealTime();
  SoundOutput::SetPaused(_voice, false);
}

bool SoundPlayer::IsPlaying() const {
  return _playing && !_paused && Clock::RealTime() < _endsAt - 1e-4;  // sums of frames are not exact
}

void SoundPlayer::SetVolume(float volume) {
  _volume = volume;
  ApplyVolume();
}
void SoundPlayer::SetMuted(bool muted) {
  _muted = muted;
  ApplyVolume();
}
void SoundPlayer::ApplyVolume() const { SoundOutput::SetVolume(_voice, _muted ? 0 : _volume); }

void SoundPlayer::OnEnabled() {
  if (_playsWhenShown) Play();
}
void SoundPlayer::OnDisabled() { Stop(); }
void SoundPlayer::OnAppPause(bool paused) { SoundOutput::SetPaused(paused); }
