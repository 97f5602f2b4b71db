#pragma once
#include <string>

#include "engine/scene/Component.h"

// Routines that change scenes behind the present frame. `self` runs them; one that shall outlive the change
// stands on an object that is kept alive.
namespace Framework::SceneUtils {

Task CRLoadSceneAsync(Component& self, std::string sceneName, bool isAdditive = false, bool setActive = false,
                      std::function<void()> onLoadSceneCompleted = {});
Task CRUnloadSceneAsync(Component& self, std::string sceneName,
                        std::function<void()> onUnloadSceneCompleted = {});

// By their place among the game's scenes: the boot scene is 0.
Task CRLoadSceneAsync(Component& self, int sceneBuildIndex, bool isAdditive = false, bool setActive = false,
                      std::function<void()> onLoadSceneCompleted = {});
Task CRUnloadSceneAsync(Component& self, int sceneBuildIndex,
                        std::function<void()> onUnloadSceneCompleted = {});

}  // namespace Framework::SceneUtils

namespace SceneUtils = Framework::SceneUtils;
