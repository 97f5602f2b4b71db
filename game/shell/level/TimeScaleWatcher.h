#pragma once
#include "engine/base/Event.h"

// The one way to pause the game and let it go on. What plays looped sounds or runs machines listens.
class TimeScaleWatcher {
 public:
  static inline Event<float> OnChangeTimeScale;

  // 0 stands still, 1 is normal. Tells the listeners even if nothing changes.
  static void ChangeTimeScale(float timescale);
};
