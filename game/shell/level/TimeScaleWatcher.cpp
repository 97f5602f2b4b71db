#include "game/shell/level/TimeScaleWatcher.h"

#include "engine/scene/Clock.h"

void TimeScaleWatcher::ChangeTimeScale(float timescale) {
  Clock::SetTimeScale(timescale);
  OnChangeTimeScale.Raise(timescale);
}
