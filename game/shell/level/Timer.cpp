/*
 * Keeps a deadline on the game clock and compares it with the present, so nothing is counted down.
 */
#include "game/shell/level/Timer.h"

#include "engine/scene/Clock.h"

void Timer::SetCooldownTime(float time) {
  cooldownTime = time;
  StartTimer();
}

void Timer::StartTimer() { timer = Clock::Time() + cooldownTime; }

bool Timer::CheckTimer() const { return !isStoppingTime && Clock::Time() >= timer; }

float Timer::GetTimeRemain() const { return static_cast<float>(timer - Clock::Time()); }

void Timer::CancelTimer() {
  timer = Clock::Time();
  isStoppingTime = false;
}

void Timer::StopTimer() {
  if (isStoppingTime || CheckTimer()) return;
  timerStop = Clock::Time();
  isStoppingTime = true;
}

void Timer::ContinueTimer() {
  // Moves the deadline by the time stood still: due at 10, stopped at 7, continued at 12, it is
  // due at 15.
  if (std::exchange(isStoppingTime, false)) timer += Clock::Time() - timerStop;
}
