/*
 * Wiggles a spoon until it is taken, tells whether it has moved since, and puts it away.
 */
#include "game/kits/ingredients/StirringSpoon.h"

namespace Tovari::MakeCongeeLevel {

CONTENT_TYPE(Spoon);

void SpoonStir::Wiggle(Living& step, Spoon& spoon) {
  Sequence wiggle(step);
  wiggle.Then(Turn(spoon, -5, 0.5f).Local().Ease(EEase::Linear).Loops(2, ELoop::BackAndForth)).Wait(0.2f);
  _shakeSequence = wiggle.Loops(-1, ELoop::BackAndForth);
}

void SpoonStir::Take(Spoon& spoon) {
  _shakeSequence.Kill();
  // The killed wiggle may have stopped at a slant; this sets the spoon upright at once.
  Turn(spoon, 0, 0).Local();
  _previousPosition = spoon.Position();
}

bool SpoonStir::HasMoved(const Spoon& spoon) {
  Vec3 way = spoon.Position() - _previousPosition;
  // Compares squared lengths, so 1e-10 means a way of 0.00001. A shorter one leaves
  // _previousPosition alone, so slow movement adds up until it counts.
  if (way.x * way.x + way.y * way.y + way.z * way.z < 1e-10f) return false;
  _previousPosition = spoon.Position();
  return true;
}

void SpoonStir::PutAway(Spoon& spoon, Callback<> onArrival) {
  spoon.ForceStopDrag();
  spoon.SetActiveDrag(false);
  spoon.RemoveAllEvent();
  spoon.ResetPosition(false, std::move(onArrival));
}

}  // namespace Tovari::MakeCongeeLevel
