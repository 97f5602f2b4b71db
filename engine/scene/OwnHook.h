#pragma once
#include "engine/scene/Component.h"

// Whether a component's class answers a hook itself. Ask once for each class: then resting components cost
// nothing.
template <class... Args>
bool HasOwnHook(Component& component, void (Component::*hook)(Args...)) {
  static Component plain;
#pragma GCC diagnostic push
#pragma GCC diagnostic ignored "-Wpmf-conversions"
  return reinterpret_cast<void*>(component.*hook) != reinterpret_cast<void*>(plain.*hook);
#pragma GCC diagnostic pop
}
