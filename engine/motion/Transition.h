#pragma once
#include "engine/base/Callback.h"

// Covers the screen, lets the scene change behind the cover, and opens it again.
namespace Transition {

// False, and nothing is called, while another one runs. `onCovered` runs when nothing can be seen, `onDone`
// when all is.
bool Run(Callback<> onCovered, Callback<> onDone = {}, float delay = 0);
bool IsRunning();
// Drops the running one; its callbacks are not called.
void Clear();

}  // namespace Transition
