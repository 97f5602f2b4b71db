#pragma once
#include "engine/motion/Tween.h"

// Makes an object bigger while it is held: once, however often its pick begins, and back once.
class HeldScale {
 public:
  void Raise(SceneObject& object, float factor) {
    if (std::exchange(_isRaised, true)) return;
    _factor = factor;
    object.SetScale(object.Scale() * _factor);
  }
  void Restore(SceneObject& object) {
    if (std::exchange(_isRaised, false)) object.SetScale(object.Scale() / _factor);
  }

 private:
  float _factor = 1;
  bool _isRaised = false;
};

// The same as a short movement, from and to a scale that the object remembers. Its depth becomes 0.
inline Tween GrowInHand(SceneObject& object, Vec2 restScale) { return Scale(object, restScale * 1.1f, 0.2f); }
inline Tween ShrinkBack(SceneObject& object, Vec2 restScale, float seconds = 0.2f) {
  return Scale(object, Vec3(restScale), seconds);
}
