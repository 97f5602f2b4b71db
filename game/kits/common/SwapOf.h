#pragma once
#include "engine/scene/SceneObject.h"

// What a transition mostly does behind its cover: it hides one part of the scene and shows the next.
inline Callback<> SwapOf(Component& owner, Ref<SceneObject> before, Ref<SceneObject> next) {
  return {&owner, [before, next] {
            before->SetActive(false);
            next->SetActive(true);
          }};
}
