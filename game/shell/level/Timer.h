#pragma once
#include "engine/scene/Describe.h"

// A span of game time that somebody looks at every frame.
class Timer {
 public:
  // Remembers the span and starts it.
  void SetCooldownTime(float cooldownTime);
  void StartTimer();
  void RefreshTimer() { StartTimer(); }
  // True once the span is over; never while stopped.
  bool CheckTimer() const;
  float GetTimeRemain() const;
  // Over at once.
  void CancelTimer();
  void StopTimer();
  void ContinueTimer();
  bool IsStoppingTime() const { return isStoppingTime; }
  float GetCooldownTime() const { return cooldownTime; }

 private:
  double timer = 0;  // the deadline, in game time
  float cooldownTime = 0;
  double timerStop = 0;
  bool isStoppingTime = false;

  BOOST_DESCRIBE_CLASS(Timer, (), (), (), (timer, cooldownTime, timerStop, isStoppingTime))
};
