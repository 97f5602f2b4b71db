/*
 * Pours a bowl out: it moves to its place, tilts, fades in the other vessel's contents with sound
 * and effect, and tilts back.
 */
#include "game/kits/picking/Bowl.h"

#include "game/kits/common/LoopSounds.h"

namespace Tovari {

CONTENT_TYPE(Bowl);

void Bowl::OnInterac() {
  SetInteractable(false);
  Run(Pour());
}

Task Bowl::Pour() {
  co_await Move(*this, _milkPosition->LocalPosition(), 0.3f).Local();
  co_await Turn(*this, _rotationValue, 0.2f);
  LoopSounds::Of(*this).Play(_sound);
  _powderAnim->SetActive(true);
  OnPour.Raise();
  co_await Fade(*_spriteInBowl, 1, _duration);
  LoopSounds::Of(*this).Stop(_sound);
  _powderAnim->SetActive(false);
  co_await Turn(*this, 0, 0.2f);
  // Not awaited, so completion is told even while the bowl is still on its way home.
  ReturnToStartPosition();
  OnCompleteStep.Raise();
}

}  // namespace Tovari
