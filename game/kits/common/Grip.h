#pragma once
#include "engine/scene/SceneObject.h"
#include "engine/touch/Pointer.h"
#include "game/framework/LevelRest.h"

// How the finger has a thing: from the press until it lets go. When a thing may be taken, and what its drop
// means, is its own affair. One that is hidden while it is held must let go: no release will reach it.
class Grip {
 public:
  bool isHeld = false;
  Vec3 offset;  // of the thing from the finger

  // It stays as the finger has taken it: it lies at this place now.
  void Take(Vec3 place, Vec3 finger = Pointer::WorldPosition()) {
    isHeld = true;
    offset = place - finger;
  }
  // Its middle comes to the finger, or so far away from it.
  void TakeByMiddle(Vec3 away = {}) {
    isHeld = true;
    offset = away;
  }
  // One frame of the hold.
  void Follow(SceneObject& thing, Vec3 finger = Pointer::WorldPosition()) const {
    thing.SetPosition(finger + offset);
  }
  // Whether it was held.
  bool LetGo() { return std::exchange(isHeld, false); }

  // From now on the owner does this whenever the level begins to rest, held or not.
  template <class T, class M>
  void LetGoAtRest(T* owner, M letGo) {
    StayAtRest();
    _rest = LevelRest::OnChange.Add(owner, [owner, letGo](bool rests) {
      if (rests) (owner->*letGo)();
    });
  }
  void StayAtRest() { LevelRest::OnChange.Remove(std::exchange(_rest, {})); }

 private:
  Listener _rest;
};
