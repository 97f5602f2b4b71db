#pragma once
#include "engine/touch/Pointer.h"

// Tells a shake of the device from a tilt: only what differs from the slow average of its acceleration
// counts. The average moves by a fixed share at each reading, so read it once a frame or once a physics step.
class ShakeFilter {
 public:
  // The device rests as it is held now. `threshold` is in g.
  void Begin(float threshold, float lowPassFilterFactor) {
    _squaredThreshold = threshold * threshold;
    _factor = Clamp01(lowPassFilterFactor);
    _lowPassValue = Pointer::Acceleration();
  }

  // Whether it is being shaken.
  bool Read() {
    Vec3 acceleration = Pointer::Acceleration();
    _lowPassValue = _lowPassValue + (acceleration - _lowPassValue) * _factor;
    Vec3 jolt = acceleration - _lowPassValue;
    return jolt.x * jolt.x + jolt.y * jolt.y + jolt.z * jolt.z >= _squaredThreshold;
  }

 private:
  float _squaredThreshold = 4;
  float _factor = 0;
  Vec3 _lowPassValue;
};
