#pragma once
#include "engine/motion/Tween.h"
#include "game/kits/flyin/LevelObject.h"
#include "game/shell/level/Step.h"
#include "game/shell/level/VibrationManager.h"

// A prop with a `LevelUtilities::Draggable` on its object, which it switches. It buzzes when it is picked.
template <class T>
class DraggedObject : public LevelObject<T> {
 public:
  void SetInteractable(bool canInteractable) override { _draggable->SetInteractable(canInteractable); }

  void OnEnabled() override {
    Listen(*_draggable, _draggable->OnPickUp, [this] {
      VibrationManager::Instance().Vibrate();
      OnPickUp();
    });
    Listen(*_draggable, _draggable->OnDrop, [this] { OnDrop(); });
  }
  void OnDisabled() override { _listeners.End(); }

 protected:
  virtual void OnPickUp() {}
  virtual void OnDrop() {}
  // Until it is hidden.
  template <class... Args, class F>
  void Listen(Living& teller, Event<Args...>& event, F function) {
    _listeners.Add(&teller, event, this, std::move(function));
  }

  Ref<LevelUtilities::Draggable> _draggable = ".";

 private:
  Listeners _listeners;

  BOOST_DESCRIBE_CLASS(DraggedObject, (LevelObject<T>), (), (_draggable), ())
};

// A step whose props lie below it: it shows them when it starts, and hears of them only while it is shown.
class PropStep : public Step {
 public:
  void StartStep() override {
    Step::StartStep();
    Object().SetActive(true);
  }
  void OnDisabled() override { _listeners.End(); }

 protected:
  template <class S>
  void Listen(Living& teller, Event<>& event, void (S::*method)()) {
    _listeners.Add(&teller, event, static_cast<S*>(this), method);
  }
  void EndAndHide() {
    EndStep();
    Object().SetActive(false);
  }

 private:
  Listeners _listeners;

  BOOST_DESCRIBE_CLASS(PropStep, (Step), (), (), ())
};

// Jumps sideways by this much, and slides back to where it stood.
inline Tween SlideInFrom(SceneObject& object, float way, float seconds) {
  Vec3 home = object.Position();
  object.SetPosition(home.WithX(home.x + way));
  return MoveX(object, home.x, seconds);
}
