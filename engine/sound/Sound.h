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
  float Length() const { return _length; }  // seconds, also without a sound card
  bool operator==(const SoundClip& other) const { return _name == other._name; }

 private:
  std::string _name;
  float _length = 0;
};

template <>
struct FieldTraits<SoundClip> : PlainTraits<SoundClip> {
  static void Read(SoundClip& clip, const Json& json, ContentReader& reader);
};

// Plays a clip once, for those who have no player of their own. The game takes this over, so that its
// switches hold for every sound.
void PlayOnce(const SoundClip& clip);
void SetOncePlayer(Callback<const SoundClip&> player);

// Plays one clip at a time. Time is measured on the game's real clock, also without a sound card; sounds keep
// their speed whatever the time scale. It falls silent when its object is hidden.
class SoundPlayer : public Component {
 public:
  const SoundClip& Clip() const { return _clip; }
  void SetClip(SoundClip clip);  // ends the present one
  // From the beginning; counts as playing during the delay.
  void Play(float delay = 0);
  void Stop();
  void Pause();
  void Resume();
  bool IsPlaying() const;  // not while it is paused

  bool Loops() const { return _loops; }
  void SetLoops(bool loops) { _loops = loops; }  // from the next `Play` on
  float Volume() const { return _volume; }
  void SetVolume(float volume);
  bool IsMuted() const { return _muted; }
  void SetMuted(bool muted);

  void OnEnabled() override;
  void OnDisabled() override;
  void OnAppPause(bool paused) override;

 private:
  void ApplyVolume() const;

  SoundClip _clip;
  bool _loops = false;
  bool _playsWhenShown = false;
  float _volume = 1;
  bool _muted = false;

  std::uint64_t _voice = 0;
  double _endsAt = 0;  // on the real clock; how much is left while paused
  bool _playing = false;
  bool _paused = false;

  BOOST_DESCRIBE_CLASS(SoundPlayer, (Component), (Stop, Pause, Resume, SetMuted, SetVolume), (),
                       (_clip, _loops, _playsWhenShown, _volume, _muted))
};
