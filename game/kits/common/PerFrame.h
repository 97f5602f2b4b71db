#pragma once
#include "engine/scene/Clock.h"

// For what grows by an amount in each frame: that holds at 60 frames a second, and any other pace comes as
// far in the same time.
inline float PerFrame(float amount) { return amount * Clock::DeltaTime() / Clock::kFrame; }
