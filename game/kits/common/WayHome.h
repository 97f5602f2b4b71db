#pragma once
#include "engine/motion/Tween.h"

// Sends an object back to where it belongs, once in each pick.
class WayHome {
 public:
  Vec3 home;
  // Whether it can be taken again once it has arrived: what was said last holds.
  bool isActiveAtHome = false;

  // A new pick: it may go home again.
  void Arm() { _isTaken = false; }
  // False where it already went home in this pick. Whoever gets true sends it off with `Go`.
  bool Take() { return !std::exchange(_isTaken, true); }
  // Over 0 seconds it arrives inside the call, so that nothing that follows is undone by a late arrival.
  void Go(SceneObject& object, float seconds, Callback<> onArrival) {
    if (seconds > 0) {
      _way = Move(object, home, seconds).OnComplete(std::move(onArrival));
    } else {
      object.SetPosition(home);
      onArrival();
    }
  }
  bool IsUnderWay() const { return _way.IsActive(); }

 private:
  bool _isTaken = false;
  Tween _way;
};
