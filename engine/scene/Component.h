#pragma once
#include <functional>
#include <string>

#include <boost/describe.hpp>

#include "engine/base/Callback.h"
#include "engine/base/Maths.h"
#include "engine/base/Ref.h"
#include "engine/scene/Task.h"

class SceneObject;

// One piece of behaviour on a scene object. Hooks run in template order, parents first, and an exception in
// one is logged while the frame goes on. A disabled component, or one on a hidden object, gets no frame and
// no touch; its operations still work.
class Component : public Living {
 public:
  // Where a component is wanted, its object is meant: `Move(*_spoon, …)`.
  operator SceneObject&() const { return *_object; }
  SceneObject& Object() const { return *_object; }
  std::string Path() const override;
  bool IsLiving() const override;

  // Its own switch.
  bool IsEnabled() const { return _enabled; }
  void SetEnabled(bool enabled);
  // Enabled, on an object that is shown.
  bool IsRunning() const;

  // The object's place, for short.
  Vec3 Position() const;
  void SetPosition(Vec3 position);
  Vec3 LocalPosition() const;
  void SetLocalPosition(Vec3 position);

  // Runs the task up to its first wait, then with the frames. It goes on while the object is hidden.
  Running Run(Task task);
  // The same, but it ends for good when the object is hidden.
  Running StartRoutine(Task task);
  // Calls the function after some game time, or real time; hidden or not. It never runs inside this call.
  Running After(float seconds, std::function<void()> function);
  Running AfterReal(float seconds, std::function<void()> function);

  // ---- The hooks. A class overrides what it needs.

  // Once, inside the first activation of its object.
  virtual void OnWake() {}
  // Whenever it begins to run, and stops running.
  virtual void OnEnabled() {}
  virtual void OnDisabled() {}
  // Once, before its first frame: after whoever made the object has gone on.
  virtual void OnFirstFrame() {}
  virtual void OnFrame() {}
  // Every 1/60 s of game time.
  virtual void OnPhysicsStep() {}
  // Once, when it is destroyed, if it ever woke.
  virtual void OnTeardown() {}
  // The app goes to the background or comes back; loses or gets the focus; ends.
  virtual void OnAppPause(bool /*paused*/) {}
  virtual void OnAppFocus(bool /*focused*/) {}
  virtual void OnAppQuit() {}

  // The finger on the object's own collider. Up comes to the pressed object wherever the finger is by then.
  virtual void OnColliderDown() {}
  virtual void OnColliderDrag() {}  // every frame while held, moved or not
  virtual void OnColliderUp() {}
  virtual void OnColliderClick() {}  // released over it

  // The finger on the object's picture, where that takes hits: the interface.
  virtual void OnPointerDown() {}
  virtual void OnPointerUp() {}
  virtual void OnPointerEnter() {}
  virtual void OnPointerExit() {}
  virtual void OnPointerClick() {}

  // Another object's collider begins to overlap this one's, still does (every physics step), and no longer
  // does.
  virtual void OnTriggerEnter(class Collider& /*other*/) {}
  virtual void OnTriggerStay(class Collider& /*other*/) {}
  virtual void OnTriggerExit(class Collider& /*other*/) {}

 private:
  friend class SceneObject;
  friend class WorldKeeper;

  SceneObject* _object = nullptr;
  bool _enabled = true;
  bool _awake = false;
  bool _running = false;  // OnEnabled has run, OnDisabled hasn't yet
  bool _hadFirstFrame = false;
  bool _destroyed = false;

  BOOST_DESCRIBE_CLASS(Component, (), (SetEnabled), (), (_enabled))
};
