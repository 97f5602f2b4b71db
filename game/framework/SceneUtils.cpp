/*
 * Coroutines that load and unload scenes by name, with overloads that turn a build index into a
 * name. Each checks the name, waits a frame before it touches the world, and calls the callback
 * last. An empty name is logged and ends the task without the callback.
 */
#include "game/framework/SceneUtils.h"

#include "engine/base/Log.h"
#include "engine/scene/World.h"

namespace Framework::SceneUtils {
namespace {

// The position is the build index, so 0 is Boot and 2 is Game; reordering changes what callers
// load.
const std::array<std::string, 3> kScenes = {"Boot", "Home", "Game"};

bool IsNamed(const std::string& sceneName) {
  if (sceneName.empty()) Log::Error("Invalid sceneName: " + sceneName);
  return !sceneName.empty();
}

}  // namespace

// The name and callback are taken by value because the coroutine still needs them after its first
// wait, when the caller's own may be gone.
Task CRLoadSceneAsync(Component&, std::string sceneName, bool isAdditive, bool setActive,
                      std::function<void()> onLoadSceneCompleted) {
  if (!IsNamed(sceneName)) co_return;
  co_await NextFrame();
  if (isAdditive) {
    World::Add(sceneName);
  } else {
    World::Load(sceneName);
  }
  if (setActive) World::SetActiveScene(sceneName);
  if (onLoadSceneCompleted) onLoadSceneCompleted();
}

Task CRUnloadSceneAsync(Component&, std::string sceneName, std::function<void()> onUnloadSceneCompleted) {
  if (!IsNamed(sceneName)) co_return;
  // A scene that isn't loaded counts as done: the callback runs without the wait.
  if (World::IsLoaded(sceneName)) {
    co_await NextFrame();
    World::Unload(sceneName);
  }
  if (onUnloadSceneCompleted) onUnloadSceneCompleted();
}

Task CRLoadSceneAsync(Component& self, int sceneBuildIndex, bool isAdditive, bool setActive,
                      std::function<void()> onLoadSceneCompleted) {
  // Not a coroutine itself, so an index outside the table throws at the call and not within the
  // task.
  return CRLoadSceneAsync(self, kScenes.at(sceneBuildIndex), isAdditive, setActive,
                          std::move(onLoadSceneCompleted));
}

Task CRUnloadSceneAsync(Component& self, int sceneBuildIndex, std::function<void()> onUnloadSceneCompleted) {
  return CRUnloadSceneAsync(self, kScenes.at(sceneBuildIndex), std::move(onUnloadSceneCompleted));
}

}  // namespace Framework::SceneUtils
