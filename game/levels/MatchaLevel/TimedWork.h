#pragma once
#include "game/kits/common/HeldWork.h"
#include "game/kits/controls/ButtonObject.h"
#include "game/kits/controls/ProgressBar.h"

namespace Cooking::LevelMatcha {

// Opens the button for four seconds of work on it, which the bar shows. The step says what holds it.
inline HeldWork& BeginTimedWork(Component& step, ButtonObject& button, ::LevelMatcha::ProgressBar& bar) {
  button.SetInteractable(true);
  bar.SetActive(true);
  bar.LoadProgress(4);
  bar.PauseProgress();
  HeldWork& work = HeldWork::Of(step);
  work.OnWorking.Add(&bar,
                     [&bar](bool isWorking) { isWorking ? bar.ResumeProgress() : bar.PauseProgress(); });
  return work;
}

inline void EndTimedWork(Component& step, ButtonObject& button, ::LevelMatcha::ProgressBar& bar) {
  HeldWork::Of(step).End();
  button.SetInteractable(false);
  bar.SetActive(false);
}

}  // namespace Cooking::LevelMatcha
