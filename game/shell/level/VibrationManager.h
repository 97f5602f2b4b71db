#pragma once
#include "game/framework/MonoSingleton.h"

namespace Framework {

// Lets the phone vibrate, as long as the player wants it.
class VibrationManager : public MonoSingleton<VibrationManager> {
 public:
  enum class EHapticType {
    Selection,
    Success,
    Warning,
    Failure,
    LightImpact,
    MediumImpact,
    HeavyImpact,
    RigidImpact,
    SoftImpact,
    None,
  };

  static inline Event<bool> OnStatusChanged;
  static constexpr const char* SaveKey = "VibrationManager";

  // Where the switch lives: in the key-value store, or in the player's record.
  bool IsKeyValueSave = false;

  bool IsVibrationOn() const;
  void SetIsVibrationOn(bool isOn);

  // The amplitude goes from 1 to 255; -1 is the device's own.
  void Vibrate(std::int64_t milliseconds = 150, int amplitude = -1);
  // Pulse after pulse until `StopVibrate`, with a break while the level rests.
  void VibrateLoop(std::int64_t timeEachVibrate = 100, int amplitude = 100);
  void StopVibrate();
  // Only reads the switch: the device has no finer touches.
  void Haptic(EHapticType type);

 private:
  Task RepeatVibration(std::int64_t timeEachVibrate, int amplitude);

  Running _loopVibrateRoutine;

  BOOST_DESCRIBE_CLASS(VibrationManager, (MonoSingleton<VibrationManager>),
                       (IsKeyValueSave, SetIsVibrationOn, Vibrate, VibrateLoop, StopVibrate), (), ())
};

}  // namespace Framework

using Framework::VibrationManager;
