#pragma once
#include "game/framework/AudioManager.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/condition/Draggable.h"
#include "game/shell/level/VibrationManager.h"

// How the views and tools of this level come and go.
namespace Level3::EarTreatment {

constexpr float kOffScreen = 7;

inline void Buzz() { VibrationManager::Instance().Vibrate(60); }

// To an x of its parent, in place of whatever moves it.
inline Tween SlideTo(SceneObject& object, float x, float seconds) {
  KillTweens(object);
  return MoveX(object, x, seconds).Local();
}

inline Tween ShrinkAway(SceneObject& object) {
  KillTweens(object);
  return Scale(object, 0, 0.36f).Ease(EEase::InBack);
}

}  // namespace Level3::EarTreatment
