#pragma once
#include "engine/motion/Tween.h"
#include "game/framework/Sounds.h"

// A vessel tilts, its stream grows and pulses, and a sound runs, from `Start` until `Stop`. Who holds it is
// not its business: with `HeldWork::OnWorking` bound to `SetPouring` it pours while it is held.
class TiltPour : public Component {
 public:
  struct Way {
    Ref<SceneObject> vessel;
    Ref<SceneObject> stream;  // hidden unless it flows; there may be none
    float angle = 55;         // in the parent's space; upright is 0
    float tiltSeconds = 0.5f;
    Vec3 size{1, 1, 1};  // of the full stream
    float growSeconds = 0.5f;
    Vec3 pulseSize{0.9f, 0.9f, 1};
    float pulseSeconds = 0.2f;  // each way; 0 doesn't pulse
    ESound sound = ESound::None;
    bool soundWaitsForStream = false;  // until that is full; otherwise it begins with it
    float backDelay = 0;
    float backSeconds = 0.5f;
    BOOST_DESCRIBE_CLASS(Way, (),
                         (vessel, stream, angle, tiltSeconds, size, growSeconds, pulseSize, pulseSeconds,
                          sound, soundWaitsForStream, backDelay, backSeconds),
                         (), ())
  };

  // The stream is full; or it was, and has stopped.
  Event<bool> OnPouring;
  // After each way back that wasn't broken off.
  Event<> OnUpright;

  static TiltPour& Of(SceneObject& object) { return object.GetOrAdd<TiltPour>(); }
  // Not while it is tilted.
  TiltPour& Set(Way way);
  // Off, it tilts and nothing flows: the lid is on.
  void SetCanPour(bool canPour) { _canPour = canPour; }

  // Nothing happens where it has already started.
  void Start();
  // The stream ends at once. `onUpright` comes also where it stood upright, but not if it is started again
  // first.
  void Stop(Callback<> onUpright = {});
  // The same without the way back, and without telling of one.
  void StopAtOnce();
  void SetPouring(bool isPouring) { isPouring ? Start() : Stop(); }
  bool IsStarted() const { return _isStarted; }
  bool IsPouring() const { return _isPouring; }

  void OnDisabled() override;

 private:
  void Flow();
  void Pulse();
  void EndStream();

  Way _way;
  bool _canPour = true;
  bool _isStarted = false;
  bool _isPouring = false;
  Tween _turn;
  Tween _flow;

  BOOST_DESCRIBE_CLASS(TiltPour, (Component),
                       (OnPouring, OnUpright, SetCanPour, Start, Stop, StopAtOnce, SetPouring), (),
                       (_way, _canPour))
};
