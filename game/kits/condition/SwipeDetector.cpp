/*
 * Measures the way from the press to the finger in each frame and tells the listeners as soon as
 * it is long enough, without waiting for the release.
 */
#include "game/kits/condition/SwipeDetector.h"

#include "engine/touch/Pointer.h"
#include "game/framework/LevelRest.h"

CONTENT_TYPE(SwipeDetector);

namespace {

// The longer way decides.
SwipeDirection DirectionOf(Vec2 way) {
  // Equal sides count as vertical: (3, 3) is Up.
  if (std::abs(way.x) > std::abs(way.y)) return way.x > 0 ? SwipeDirection::Right : SwipeDirection::Left;
  return way.y > 0 ? SwipeDirection::Up : SwipeDirection::Down;
}

}  // namespace

void SwipeDetector::OnFrame() {
  if (Pointer::IsDown()) {
    _check = !Pointer::IsTaken() && !LevelRest::IsOn();
    _fingerDownPosition = Pointer::Position();
  }
  // The frame of the release still counts, or the last stretch of a quick swipe would be lost.
  _check = _check && (Pointer::IsHeld() || Pointer::IsUp());
  Vec2 way = Pointer::Position() - _fingerDownPosition;
  if (!_check || way.Length() <= _minDistanceForSwipe) return;
  // Cleared before the direction is compared, so each press is judged once.
  _check = false;
  if (DirectionOf(way) != _direction) return;
  OnSwipe.Raise();
  _onSwipe.Raise();
  if (_autoDisable) SetEnabled(false);
}
