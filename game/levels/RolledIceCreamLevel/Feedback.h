/*
 * Shorthands for sound, vibration and the next hint; the object given for a hint must sit below a
 * GameLevel, whose lookup is used unchecked.
 */
#pragma once
#include "game/framework/AudioManager.h"
#include "game/shell/level/GameLevel.h"
#include "game/shell/level/VibrationManager.h"

namespace Tovari::Brelmo::IceCream1 {

inline void Play(ESound sound) { AudioManager::Instance().PlaySound(sound); }
inline void Buzz() { VibrationManager::Instance().Vibrate(150, 100); }
inline void TurnHint(const SceneObject& inLevel) { inLevel.FindAbove<GameLevel>()->TryNextHint(); }

}  // namespace Tovari::Brelmo::IceCream1
