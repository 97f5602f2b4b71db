#pragma once
#include "engine/sound/Sound.h"
#include "game/framework/Sounds.h"
#include "game/shell/level/LevelManager.h"

// The sounds of a cut-scene, each after a delay of its own. They wait while the player is asked whether to
// skip the scene.
class TimedSounds : public Component {
 public:
  static TimedSounds& Of(SceneObject& object) { return object.GetOrAdd<TimedSounds>(); }

  // Delays count game time. Without a `playTime` the clip plays out.
  void Play(ESound sound, float delay, bool isLoop = false, std::optional<float> playTime = {});
  // Ends those that play and those still to come.
  void StopAll();

 private:
  Task PlayLater(ESound sound, float delay, bool isLoop, std::optional<float> playTime);
  void Pause(bool isPaused);

  std::vector<Ref<SoundPlayer>> _players;
  std::vector<Running> _routines;

  BOOST_DESCRIBE_CLASS(TimedSounds, (Component), (StopAll), (), ())
};
