#pragma once
#include <typeinfo>
#include <unordered_map>

#include "engine/scene/Component.h"

// A `dynamic_cast` for what asks many components in every frame: the answer "no", which takes longest to
// find, is found once for each class.
template <class T>
T* QuickCast(Component& component) {
  static auto& fits = *new std::unordered_map<const std::type_info*, bool>;
  auto [known, isNew] = fits.try_emplace(&typeid(component));
  if (isNew) known->second = dynamic_cast<T*>(&component);
  if (!known->second) return nullptr;
  if constexpr (std::is_base_of_v<Component, T>) {
    return static_cast<T*>(&component);
  } else {
    return dynamic_cast<T*>(&component);
  }
}
