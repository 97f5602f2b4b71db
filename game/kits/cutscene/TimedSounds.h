#pragma once
#include "engine/scene/Describe.h"
#include "engine/sound/Sound.h"
#include "game/framework/Sounds.h"

// A sound of a cut-scene, as a template lists it.
struct SoundCutscene {
  std::string SoundName;        // of the game's sounds, case ignored
  float DelayTime = 0;          // after the start
  bool IsStopManually = false;  // after `PlayTime`; otherwise it plays out
  float PlayTime = 0;
  BOOST_DESCRIBE_CLASS(SoundCutscene, (), (SoundName, DelayTime, IsStopManually, PlayTime), (), ())
};

// The sounds of a cut-scene, each after a delay of its own. They are none of the audio manager's channels,
// are muted with the game's sounds, and wait while the level rests.
class TimedSounds : public Component {
 public:
  static TimedSounds& Of(SceneObject& object) { return object.GetOrAdd<TimedSounds>(); }

  // Delays count game time. Without a `playTime` the clip plays out.
  void Play(ESound sound, float delay, bool isLoop = false, std::optional<float> playTime = {});
  // A name that is no sound's is logged, and the others play.
  void Play(const std::vector<SoundCutscene>& sounds);
  // Ends it where it plays; where it is still to come, it will.
  void Stop(ESound sound);
  // Ends those that play and those still to come.
  void StopAll();

  void OnWake() override;

 private:
  struct Voice {
    ESound sound;
    Ref<SoundPlayer> player;
  };

  Task PlayLater(ESound sound, float delay, bool isLoop, std::optional<float> playTime);
  void Pause(bool isPaused);

  std::vector<Voice> _voices;
  std::vector<Running> _routines;

  BOOST_DESCRIBE_CLASS(TimedSounds, (Component), (Stop, StopAll), (), ())
};
