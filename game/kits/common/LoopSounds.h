#pragma once
#include "game/framework/AudioManager.h"

// What an object sounds like while it works: a flame, a motor, running water. The sounds go on until they are
// stopped. They fall silent while the level rests or the object is hidden, and end with it.
class LoopSounds : public Component {
 public:
  static LoopSounds& Of(SceneObject& object) { return object.GetOrAdd<LoopSounds>(); }

  // Changes nothing while it already does.
  void Play(ESound sound, float volume = 1);
  // For what is heard as it goes its way, such as a stirring spoon: silent while the finger holds it still.
  void Rub(ESound sound);
  void Stop(ESound sound);
  void StopAll();
  // Also while it is only silent.
  bool IsPlaying(ESound sound) const;

  void OnFrame() override;
  void OnEnabled() override { Update(); }
  void OnDisabled() override { Update(); }

 private:
  struct Voice {
    ESound sound;
    float volume = 1;
    bool rubs = false;
    Ref<Framework::SoundChannel> channel;  // while it can be heard
  };
  void Begin(const Voice& voice);
  void Update();
  static bool HasChannel(const Voice& voice);
  static void Silence(Voice& voice);

  std::vector<Voice> _voices;
  Vec2 _pixel;
  double _movedAt = 0;
  bool _isMoving = false;

  BOOST_DESCRIBE_CLASS(LoopSounds, (Component), (Stop, StopAll), (), ())
};
