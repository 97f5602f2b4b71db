#pragma once
#include <string>
#include <string_view>

#include "engine/scene/Describe.h"

// A sound by its name, made from a small recipe. Every name has one, so that none is silent.
class SoundClip {
 public:
  SoundClip() = default;
  explicit SoundClip(std::string_view name);
  explicit operator bool() const { return !_name.empty(); }
  const std::string& Name() const { return _name; }
  float Length() const;  // seconds, also without a sound card
  bool operator==(const SoundClip&) const = default;

 private:
  std::string _name;
};

// A template names the sound.
template <>
struct FieldTraits<SoundClip> : PlainTraits<SoundClip> {
  static void Read(SoundClip& clip, const Json& json, ContentReader& reader) {
    std::string name;
    ReadField(name, json, reader);
    clip = SoundClip(name);
  }
};

// Plays one clip at a time. Time is measured on the game's real clock, also without a sound card; sounds keep
// their speed whatever the time scale.
class SoundPlayer : public Component {
 public:
  SoundClip Clip() const { return _clip; }
  void SetClip(SoundClip clip);
  // Counts as playing during the delay.
  void Play(float delay = 0);
  void Stop();
  void Pause();
  void Resume();
  bool IsPlaying() const;

  bool Loops() const { return _loops; }
  void SetLoops(bool loops) { _loops = loops; }
  float Volume() const { return _volume; }
  void SetVolume(float volume);
  bool IsMuted() const { return _muted; }
  void SetMuted(bool muted);

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  SoundClip _clip;
  bool _loops = false;
  bool _playsWhenShown = false;
  float _volume = 1;
  bool _muted = false;

  BOOST_DESCRIBE_CLASS(SoundPlayer, (Component), (Stop, Pause, Resume, SetMuted), (),
                       (_clip, _loops, _playsWhenShown, _volume, _muted))
};
