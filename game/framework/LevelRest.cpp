/*
 * Counts the holds taken across the game, and apart from them those that stop time, so that
 * overlapping holds end the rest only when the last is given back.
 */
#include "game/framework/LevelRest.h"

#include <utility>

#include "engine/scene/Clock.h"

namespace {

int holds = 0;
int timeHolds = 0;

void CountTimeHolds(int change) {
  int before = std::exchange(timeHolds, timeHolds + change);
  if (before == 0) Clock::SetTimeScale(0);
  if (timeHolds == 0) Clock::SetTimeScale(1);
}

}  // namespace

bool LevelRest::IsOn() { return holds > 0; }

void LevelRest::Hold::Take(bool stopsTime) {
  // The flag lets a hold count once at most, however often it is taken.
  if (std::exchange(_isTaken, true)) return;
  // Remembered so that GiveBack subtracts exactly what was added here.
  _stopsTime = stopsTime;
  if (_stopsTime) CountTimeHolds(1);
  if (++holds == 1) OnChange.Raise(true);
}

void LevelRest::Hold::GiveBack() {
  if (!std::exchange(_isTaken, false)) return;
  if (_stopsTime) CountTimeHolds(-1);
  if (--holds == 0) OnChange.Raise(false);
}
