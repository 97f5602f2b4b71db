/*
 * Lets the game run without sound: clips keep their names, volume and muting are remembered, but
 * nothing ever plays, and a named clip lasts 0.3 seconds, SoundRecipe's default.
 */
#include "engine/sound/Sound.h"

SoundClip::SoundClip(std::string_view name) : _name(name) {}
float SoundClip::Length() const { return _name.empty() ? 0 : 0.3f; }
void SoundPlayer::SetClip(SoundClip clip) { _clip = std::move(clip); }
void SoundPlayer::Play(float) {}
void SoundPlayer::Stop() {}
void SoundPlayer::Pause() {}
void SoundPlayer::Resume() {}
bool SoundPlayer::IsPlaying() const { return false; }
void SoundPlayer::SetVolume(float volume) { _volume = volume; }
void SoundPlayer::SetMuted(bool muted) { _muted = muted; }
void SoundPlayer::OnEnabled() {}
void SoundPlayer::OnDisabled() {}
