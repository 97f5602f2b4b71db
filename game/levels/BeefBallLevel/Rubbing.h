#pragma once
#include "game/kits/common/LoopSounds.h"
#include "game/kits/cutscene/SkeletonAnimationHandler.h"

namespace LevelBeefball {

// The paws begin to rub, with a sound that rests during a pause. Tells how long they take.
inline float StartRubbing(SkeletonAnimationHandler& paws) {
  paws.PlayAnimation("idle2", true);
  LoopSounds::Of(paws).Play(ESound::SFX_Oil_Apply);
  return 3 * paws.GetAnimationDuration("idle2");
}

inline void StopRubbingSound(SkeletonAnimationHandler& paws) {
  LoopSounds::Of(paws).Stop(ESound::SFX_Oil_Apply);
}

}  // namespace LevelBeefball
