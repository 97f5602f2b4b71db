#pragma once
#include "game/kits/common/GlideHome.h"

// Sends an object back to where it belongs, once in each pick.
class WayHome {
 public:
  // Whether it can be taken again once it has arrived: what was said last holds.
  bool isActiveAtHome = false;

  Vec3 Home() const { return _home; }
  // It belongs here from now on. One that is still on its way home belongs where it was going.
  void SetHome(Vec3 place) {
    if (!IsUnderWay()) _home = place;
  }
  // A new pick: it may go home again.
  void Arm() { _isTaken = false; }
  // False where it already went home in this pick. Whoever gets true sends it off with `Go`.
  bool Take() { return !std::exchange(_isTaken, true); }
  // Over 0 seconds it arrives inside the call, so that nothing that follows is undone by a late arrival.
  void Go(SceneObject& object, float seconds, Callback<> onArrival) {
    if (seconds > 0) {
      _way = Move(object, _home, seconds).OnComplete(std::move(onArrival));
    } else {
      GlideHome::To(object, _home);
      onArrival();
    }
  }
  bool IsUnderWay() const { return _way.IsActive(); }

 private:
  Vec3 _home;
  bool _isTaken = false;
  Tween _way;
};
