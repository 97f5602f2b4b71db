#pragma once
#include "engine/motion/Transition.h"

// A transition that is never refused: while another one runs, it waits for that one's end, or its owner's.
inline void TransitionWhenFree(Component& owner, const TransitionSettings& settings, Callback<> onCovered,
                               Callback<> onDone = {}, float delay = 0) {
  if (Transition::Run(settings, delay, onCovered, onDone)) return;
  owner.AfterReal(0, [=, &owner] { TransitionWhenFree(owner, settings, onCovered, onDone, delay); });
}
