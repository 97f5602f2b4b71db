#pragma once
#include <functional>
#include <string>
#include <string_view>

#include "engine/scene/Clock.h"
#include "engine/scene/SceneObject.h"

// The one world: all objects, and the frame that moves them.
namespace World {

// ---- Objects

// A new, shown, empty object.
SceneObject& NewObject(std::string name, SceneObject* parent = nullptr);
// The same, but nothing in it wakes before `fill` has returned: templates set all their fields first.
SceneObject& Build(std::string name, SceneObject* parent, const std::function<void(SceneObject&)>& fill);
// Hides it at once and runs its last hooks; all that it started ends. Memory and references stay good until
// the frame ends, so code may destroy its own object and run on.
void Destroy(SceneObject& object);
void Destroy(Component& component);
// Makes a root of it that no scene change ends.
void KeepAlive(SceneObject& object);
std::vector<SceneObject*> Roots();

// The first running component of the type, in the whole world.
template <class T>
Ref<T> Find() {
  for (SceneObject* root : Roots()) {
    for (Ref<T> found : root->template FindAll<T>()) {
      if (const auto* component = dynamic_cast<const Component*>(found.OrNull());
          component && component->IsRunning())
        return found;
    }
  }
  return {};
}

// ---- Scenes: templates in the folder game/scenes.

// Ends every object that isn't kept alive, then makes the scene's.
void Load(std::string_view scene);
// Makes the scene's objects beside those that are there.
void Add(std::string_view scene);
bool IsLoaded(std::string_view scene);
// Ends what belongs to this scene.
void Unload(std::string_view scene);
// New objects without a parent belong to this scene.
void SetActiveScene(std::string_view scene);
const std::string& ActiveScene();

// ---- Time

// One frame, in this order. Rooms of the engine add their share with `During`.
enum class Phase {
  FirstFrames,  // OnFirstFrame
  Physics,      // 1/60 s of game time each: OnPhysicsStep, bodies, trigger events
  Touch,        // pointer, collider and interface events
  Tasks,        // what was started with Run
  Frames,       // OnFrame
  Motion,       // tweens, clips, figures, delayed calls
  Routines,     // what was started with StartRoutine
  Draw,
  Cleanup,  // the memory of destroyed objects
};
void During(Phase phase, std::function<void()> share);
void Frame(float realSeconds = Clock::kFrame);

// The app went to the background or came back; got or lost the focus; is about to end.
void AppPause(bool paused);
void AppFocus(bool focused);
void AppQuit();

// Ends everything, kept alive or not: for the end of the app, and between tests.
void Clear();

}  // namespace World
