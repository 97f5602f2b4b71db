/*
 * Gives one family of drag-step items its level start, its scaling, and a sample scratch item that
 * waits for its turn.
 */
#include "game/kits/dragstep/Coffee.h"

namespace Tovari::Cooking::Coffee {

CONTENT_TYPE(LevelController);
CONTENT_TYPE(Step);
CONTENT_TYPE(Item);
CONTENT_TYPE(EquippableItem);
CONTENT_TYPE(ScratchCardItem);
CONTENT_TYPE(SampleEquippableItem);
CONTENT_TYPE(SampleScratchCardItem);

void LevelController::StartLevel() {
  SetCamera();
  Init();
}

void Item::ScaleTo(float scale) {
  // The earlier tween is ended first, or two would work on the scale at once.
  _tweenScale.Kill();
  _tweenScale = Scale(*this, scale, 0.2f);
}

// Taken again on its way out, it would count twice.
bool SampleScratchCardItem::IsDraggable() {
  // `JudgePick` stands last, so it is called only for a pick that hits the box or the item.
  return !IsSlidingOut() && (IsWithinBounds(*_boxSR) || IsWithinBounds(*_spriteRenderer)) && JudgePick(2);
}

void SampleScratchCardItem::OnScratchProgress(float progress) {
  if (progress == _progress) return;
  PlayScratchSound(ESound::Treasure_Scratch_3);
  _progress = progress;
}

}  // namespace Tovari::Cooking::Coffee
