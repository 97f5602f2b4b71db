/*
 * Runs the world's frame and keeps track of its scenes, while WorldKeeper and TaskKeeper hold the
 * objects, tasks and routines. Other parts of the engine register work for a phase with During,
 * and Frame runs it at a fixed point. Scenes are told apart by the name kept with each root:
 * loading and unloading destroy roots by that name.
 */
#include "engine/scene/World.h"

#include "engine/base/Guard.h"
#include "engine/base/Http.h"
#include "engine/base/Log.h"
#include "engine/scene/Content.h"
#include "engine/scene/TaskKeeper.h"
#include "engine/scene/WorldKeeper.h"

void LogFault(const Living* who, const char* what) {
  Log::Error(who && !who->Path().empty() ? who->Path() + ": " + what : std::string(what));
}

namespace World {
namespace {

// One list for each Phase; a new Phase needs the 9 raised. Never destroyed, so During works before
// main and until the end.
std::vector<std::function<void()>>& Shares(Phase phase) {
  static auto& shares = *new std::array<std::vector<std::function<void()>>, 9>;
  return shares[static_cast<std::size_t>(phase)];
}

// A share must not call During for the phase that is running, as that may move the vector under
// this loop.
void RunShares(Phase phase) {
  for (const auto& share : Shares(phase)) Guard(nullptr, share);
}

// Scenes that were loaded, in order, and the one that new roots belong to.
struct Scenes {
  std::vector<std::string> loaded;
  std::string active;
};
Scenes& AllScenes() {
  static Scenes& scenes = *new Scenes;
  return scenes;
}

template <class Test>
void DestroyRoots(Test test) {
  // Collected first, so that destroying can't disturb the walk through the roots.
  std::vector<SceneObject*> ending;
  for (const auto& root : WorldKeeper::Roots()) {
    if (test(root.scene)) ending.push_back(root.object);
  }
  for (SceneObject* object : ending) Destroy(*object);
}

void RunPhysics() {
  static double debt = 0;
  debt += Clock::DeltaTime();
  // After a long frame the rest is dropped, so that a slow machine does not fall behind for ever.
  for (int step = 0; debt >= Clock::kFrame - 1e-4 && step < 4; ++step) {
    debt -= Clock::kFrame;
    WorldKeeper::RunPhysicsStep();
    RunShares(Phase::Physics);
  }
  debt = std::min(debt, static_cast<double>(Clock::kFrame));
}

}  // namespace

SceneObject& NewObject(std::string name, SceneObject* parent) {
  return *new SceneObject(std::move(name), parent);
}

SceneObject& Build(std::string name, SceneObject* parent, const std::function<void(SceneObject&)>& fill) {
  return WorldKeeper::Build(std::move(name), parent, fill);
}

void Destroy(SceneObject& object) { WorldKeeper::Destroy(object); }
void Destroy(Component& component) { WorldKeeper::Destroy(component); }

void KeepAlive(SceneObject& object) {
  // Only roots carry a scene, so the object must become one first. An empty scene name is what
  // Load passes over.
  if (object.Parent()) object.SetParent(nullptr);
  for (auto& root : WorldKeeper::Roots()) {
    if (root.object == &object) root.scene.clear();
  }
}

std::vector<SceneObject*> Roots() {
  std::vector<SceneObject*> roots;
  for (const auto& root : WorldKeeper::Roots()) {
    // Destroyed roots stay in the keeper's list until their memory is freed.
    if (root.object->IsLiving()) roots.push_back(root.object);
  }
  return roots;
}

void Load(std::string_view scene) {
  DestroyRoots([](const std::string& name) { return !name.empty(); });
  AllScenes().loaded.clear();
  AllScenes().active = scene;
  Add(scene);
}

// While the scene is made it is the active one, so new roots belong to it. Then the former comes
// back: with "town" active, adding "cave" leaves "town" active. If none was, the new one stays.
void Add(std::string_view scene) {
  std::string before = std::exchange(AllScenes().active, std::string(scene));
  AllScenes().loaded.emplace_back(scene);
  Content::MakeScene(scene);
  AllScenes().active = before.empty() ? std::string(scene) : before;
}

bool IsLoaded(std::string_view scene) {
  return std::ranges::find(AllScenes().loaded, scene) != AllScenes().loaded.end();
}

void Unload(std::string_view scene) {
  DestroyRoots([&](const std::string& name) { return name == scene; });
  std::erase(AllScenes().loaded, scene);
}

void SetActiveScene(std::string_view scene) { AllScenes().active = scene; }
const std::string& ActiveScene() { return AllScenes().active; }

void During(Phase phase, std::function<void()> share) { Shares(phase).push_back(std::move(share)); }

// The clock goes first, since physics reads its time step. Shares follow the engine's own work of
// their phase, except in Motion, where they precede the delayed calls. Physics shares run once per
// step, so perhaps not at all in a frame. Cleanup shares come after the memory is freed and must
// not touch destroyed objects.
void Frame(float realSeconds) {
  Clock::Advance(realSeconds);
  Http::Update();
  WorldKeeper::RunFirstFrames();
  RunShares(Phase::FirstFrames);
  RunPhysics();
  RunShares(Phase::Touch);
  TaskKeeper::UpdateTasks();
  RunShares(Phase::Tasks);
  WorldKeeper::RunFrames();
  RunShares(Phase::Frames);
  RunShares(Phase::Motion);
  TaskKeeper::UpdateCalls();
  TaskKeeper::UpdateRoutines();
  RunShares(Phase::Routines);
  RunShares(Phase::Draw);
  WorldKeeper::FreeDestroyed();
  RunShares(Phase::Cleanup);
}

void AppPause(bool paused) {
  for (Component* component : WorldKeeper::AllAwake())
    Guard(component, [&] { component->OnAppPause(paused); });
}
void AppFocus(bool focused) {
  for (Component* component : WorldKeeper::AllAwake())
    Guard(component, [&] { component->OnAppFocus(focused); });
}
void AppQuit() {
  for (Component* component : WorldKeeper::AllAwake()) Guard(component, [&] { component->OnAppQuit(); });
}

void Clear() {
  // The last made first: a level still calls its managers while it ends.
  std::vector<SceneObject*> roots = Roots();
  for (auto root = roots.rbegin(); root != roots.rend(); ++root) Destroy(**root);
  AllScenes() = {};
  // Frees at once, as no further frame may come. Shares registered with During stay.
  WorldKeeper::FreeDestroyed();
}

}  // namespace World
