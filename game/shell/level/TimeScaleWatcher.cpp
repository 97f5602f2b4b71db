/*
 * Turns a time scale into one hold shared by all callers: zero takes it, other values release it.
 */
#include "game/shell/level/TimeScaleWatcher.h"

#include "engine/scene/Clock.h"
#include "game/framework/LevelRest.h"

void TimeScaleWatcher::ChangeTimeScale(float timescale) {
  static LevelRest::Hold& hold = *new LevelRest::Hold;
  if (timescale == 0) return hold.Take();
  hold.GiveBack();
  if (Clock::TimeScale() > 0) Clock::SetTimeScale(timescale);
}
