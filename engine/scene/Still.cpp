/*
 * Holds one object as the root of a still part of the scene, and tells whether an object, or the
 * object of a component, is below it.
 */
#include "engine/scene/Still.h"

#include "engine/scene/WorldKeeper.h"

namespace {

Ref<SceneObject>& Kept() {
  static auto& kept = *new Ref<SceneObject>;
  return kept;
}

}  // namespace

void Still::Keep(SceneObject& object) {
  Kept() = object;
  WorldKeeper::OrderChanged();
}

bool Still::Is(const Living& living) {
  if (!Kept()) return false;
  const auto* component = dynamic_cast<const Component*>(&living);
  const auto* object = component ? &component->Object() : dynamic_cast<const SceneObject*>(&living);
  return object && object->IsBelow(*Kept());
}
