#pragma once
#include "engine/motion/Tween.h"

// Wins the level with a sound, while the camera goes up close to what was made there.
Tween WinWithClosingLook(Component& level, Vec2 place, EEase zoom = EEase::Default);
