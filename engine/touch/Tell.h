#pragma once
#include "engine/base/Guard.h"
#include "engine/scene/SceneObject.h"

// Calls a hook of all components on the object that `hears` accepts, in order. Hooks may change anything
// meanwhile: each is asked again when its turn comes, and those that were just added aren't meant.
template <class Hears, class Hook>
void TellAll(SceneObject& object, Hears hears, Hook hook) {
  std::size_t count = object.Components().size();
  for (std::size_t i = 0; i < count; ++i) {
    Component& component = *object.Components()[i];
    if (hears(component)) Guard(&component, [&] { hook(component); });
  }
}
