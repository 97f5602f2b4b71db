#pragma once
#include "game/kits/phase/DragAndDropByCollider.h"

namespace Tovari::MakeCongeeLevel {

// Stirs or ladles. It stands upright, since its steps turn it: lean its picture instead.
class Spoon : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(Spoon, (DragAndDropByCollider), (), (), ())
};

// For a step that counts how long its spoon moves. The wiggle ends with the step's object.
class SpoonStir {
 public:
  // Asks to be taken, until it is.
  void Wiggle(Living& step, Spoon& spoon);
  void Take(Spoon& spoon);
  // Since it was taken, or since the last yes.
  bool HasMoved(const Spoon& spoon);
  // Sums of small shares fall a little short of 1: the nearest frame counts.
  static bool IsFull(float progress, float share) { return progress > 1 - share / 2; }
  // Out of the hand and back to its place, for good.
  static void PutAway(Spoon& spoon, Callback<> onArrival);

 private:
  Vec3 _previousPosition;
  Tween _shakeSequence;
};

}  // namespace Tovari::MakeCongeeLevel
