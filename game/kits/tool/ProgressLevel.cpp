/*
 * Shows, hides and fills the bars of a level by their index in `_listProgress`.
 */
#include "game/kits/tool/ProgressLevel.h"

#include "engine/motion/Tween.h"

namespace Cooking {
CONTENT_TYPE(ProgressBar);
}
CONTENT_TYPE(ProgressLevel);

void ProgressLevel::SetActiveProgress(int index, bool isActive) {
  _listProgress.at(index)->Object().SetActive(isActive);
}

void ProgressLevel::FillProgress(int index, float value) {
  // Sets the fill at once, while `SetDoFillAmount` moves it there over `duration`; an index
  // outside the list throws from `at`.
  _listProgress.at(index)->_progress->SetFillAmount(value);
}

void ProgressLevel::SetDoFillAmount(int index, float end, float duration) {
  Fill(*_listProgress.at(index)->_progress, end, duration);
}
