/*
 * Gathers the small calls for sound, vibration, hints and visibility that the steps share, and two
 * helpers that act when a tween ends. It also holds a draggable item that takes its shadow away
 * while it is carried.
 */
#pragma once
#include "engine/motion/Tween.h"
#include "game/kits/snapping/DragToPosition.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/VibrationManager.h"

// What the steps of the drink do again and again.
namespace Tovari::Brelmo::BobaTea {

using Place = Ref<SceneObject>;

inline void Play(ESound sound, float delay = 0) { AudioManager::Instance().PlaySound(sound, 1, delay); }
inline void Silence(ESound sound) { AudioManager::Instance().StopSound(sound); }
inline void Buzz() { VibrationManager::Instance().Vibrate(150, 100); }
inline void NextHint() { LevelManager::Instance().CurLevelInstance()->TryNextHint(); }

inline void Hide(std::initializer_list<SceneObject*> objects) {
  for (SceneObject* object : objects) object->SetActive(false);
}

inline void Show(std::initializer_list<SceneObject*> objects) {
  for (SceneObject* object : objects) object->SetActive(true);
}

inline void HideAfter(Tween tween, SceneObject& object) {
  tween.OnComplete({&object, [&object] { object.SetActive(false); }});
}

// The item is offered only on arrival, so it can't be grabbed on its way in. The tween is returned
// for the caller to build on.
inline Tween OfferAfter(Tween way, DragToPosition& item) {
  return way.OnComplete({&item, &DragToPosition::Offer});
}

// Its shadow is gone while it is off the counter.
class ShadowedItem : public DragToPosition {
 public:
  void OnColliderDown() override {
    DragToPosition::OnColliderDown();
    _goShadow->SetActive(false);
  }

  void OnColliderUp() override {
    DragToPosition::OnColliderUp();
    // The base class handles the drop first, so `_done` is read as the drop left it. A placed item
    // keeps its shadow hidden.
    if (!_done) _goShadow->SetActive(true);
  }

 private:
  Place _goShadow;

  BOOST_DESCRIBE_CLASS(ShadowedItem, (DragToPosition), (), (), (_goShadow))
};

}  // namespace Tovari::Brelmo::BobaTea
