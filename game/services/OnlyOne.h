#pragma once
#include "engine/scene/World.h"

// Makes the first manager of a kind its instance; a later one ends together with its object. Returns whether
// `manager` is the one.
template <class T>
bool BecomeOnly(Ref<T>& instance, T& manager) {
  if (!instance) instance = manager;
  if (instance == &manager) return true;
  World::Destroy(manager.Object());
  return false;
}
