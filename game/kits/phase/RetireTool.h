#pragma once
#include "game/kits/phase/DragObjectHelper.h"
#include "game/kits/phase/ScratchSteps.h"

// Once this scratch step has ended, its tool can't be taken any more. Templates may name any mini step:
// others are left alone, and the answer is no.
inline bool RetireToolAfter(MiniStepBase& miniStep, bool fadesAway) {
  if (!dynamic_cast<ScratchStepPhase2*>(&miniStep)) return false;
  miniStep.OnEndStep.Add(&miniStep, [&miniStep, fadesAway] {
    DraggableObject& tool = miniStep.GetDraggableObject(0);
    tool.RemoveAllEvent();
    tool.SetActiveDrag(false);
    if (fadesAway) DragObjectHelper::FadeAway(tool, 0.5f);
  });
  return true;
}
