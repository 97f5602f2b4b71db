/*
 * Raises, straightens and enlarges an object at the start of a drag and lets go of that at the
 * end, each part switched by its own flag.
 */
#include "game/kits/lifting/DragAnimation.h"

#include "engine/base/Random.h"
#include "game/kits/common/HeldScale.h"

CONTENT_TYPE(DragAnimation);

void DragAnimation::OnBeginDrag() {
  if (sortingOrder) spriteRenderer->SetOrder(spriteRenderer->Order() + 10);
  if (rotate) Turn(*this, 0, 0.2f);
  if (scale) GrowInHand(*this, defaultScale);
}

void DragAnimation::OnEndDrag() {
  // Goes back to the order read at wake instead of subtracting: a picture at 5 rises to 15 and
  // returns to exactly 5.
  if (sortingOrder) spriteRenderer->SetOrder(defaultSortingOrder);
  if (rotate) Turn(*this, static_cast<float>(Random::Range(-10, 10)), 0.2f);
  if (scale) ShrinkBack(*this, defaultScale);
}

void DragAnimation::OnWake() {
  if (!sortingOrder) return;
  spriteRenderer = Object().Get<Picture>();
  defaultSortingOrder = spriteRenderer->Order();
  defaultScale = Object().Scale().XY();
}
