#pragma once

// Stops the time of the level and lets it go on, for whoever has no `LevelRest::Hold` of his own.
class TimeScaleWatcher {
 public:
  // 0 stands still, 1 is normal. Where somebody else holds the level, its time stands still in any case.
  static void ChangeTimeScale(float timescale);
};
