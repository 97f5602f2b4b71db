#pragma once
#include "engine/scene/Clock.h"
#include "game/kits/dragstep/Coffee.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/LevelManager.h"

// What the props and steps of the coffee kitchen have in common.
namespace Tovari::Cooking::Coffee {

inline void Sound(ESound sound) { AudioManager::Instance().PlaySound(sound); }
inline void TurnHint() {
  if (Ref<GameLevel> level = LevelManager::Instance().CurLevelInstance()) level->TryNextHint();
}

// A heart, without the shake of a wrong pick.
inline void BreakHeart() {
  HeartHandler::Instance().Wrong();
  HeartHandler::Instance().ReadyForNextStep();
}

inline void ShowIfAny(const Ref<SceneObject>& view, bool isShown) {
  if (view) view->SetActive(isShown);
}

// Sideways in the world: at once, and within a second.
inline void Park(SceneObject& thing, float by) { thing.SetPosition(thing.Position() + Vec3(by, 0, 0)); }
inline Tween Slide(SceneObject& thing, float by) { return MoveX(thing, thing.Position().x + by, 1); }

// A machine at work, for three seconds.
inline Tween Rattle(SceneObject& machine) {
  return ShakePosition(machine, 3, {0.1f, 0.1f, 0}).Ease(EEase::Linear);
}

// A tool doesn't look for its pick-up place in the frame that begins a new fiftieth of a second. It never
// rests twice in a row: on a slow phone every frame begins one.
class LookTimer {
 public:
  bool RestsThisFrame() {
    _rests = !_rests && Clock::Time() > _nextTimer;
    if (_rests) _nextTimer = Clock::Time() + 0.02;
    return _rests;
  }

 private:
  double _nextTimer = 0;
  bool _rests = false;
};

}  // namespace Tovari::Cooking::Coffee
