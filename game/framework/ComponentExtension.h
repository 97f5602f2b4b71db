#pragma once
#include "engine/scene/SceneObject.h"

namespace Framework::ComponentExtension {

// Gives another object a component with the same described fields, or sets those of the one it has.
Component& CopyComponent(const Component& original, SceneObject& destination);
template <class T>
T& CopyComponent(const T& original, SceneObject& destination) {
  return static_cast<T&>(CopyComponent(static_cast<const Component&>(original), destination));
}

}  // namespace Framework::ComponentExtension
