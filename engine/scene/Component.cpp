/*
 * Joins a component to its surroundings: its place is its object's, tasks and delays go to
 * TaskKeeper, and whether it lives and runs is worked out from its own flags and the object's
 * state.
 */
#include "engine/scene/Component.h"

#include <typeinfo>

#include "engine/scene/Describe.h"
#include "engine/scene/Still.h"
#include "engine/scene/TaskKeeper.h"
#include "engine/scene/WorldKeeper.h"

std::string Component::Path() const {
  std::string type = NameOfType(typeid(*this));
  return _object ? _object->Path() + ":" + type : type;
}

// Before it has an object, only its own flag counts.
bool Component::IsLiving() const { return !_destroyed && (!_object || _object->IsLiving()); }

void Component::SetEnabled(bool enabled) {
  if (_enabled == enabled) return;
  _enabled = enabled;
  // Only a real change gets here; without an object the flag is just kept.
  if (_object) WorldKeeper::UpdateRunning(*this);
}

bool Component::IsRunning() const {
  return _enabled && !_destroyed && _object && _object->IsShown() && !Still::Is(*_object);
}

// These four go through `_object` untested, so they want an attached component.
Vec3 Component::Position() const { return _object->Position(); }
void Component::SetPosition(Vec3 position) { _object->SetPosition(position); }
Vec3 Component::LocalPosition() const { return _object->LocalPosition(); }
void Component::SetLocalPosition(Vec3 position) { _object->SetLocalPosition(position); }

Running Component::Run(Task task) { return TaskKeeper::Start(*this, task, false); }
Running Component::StartRoutine(Task task) { return TaskKeeper::Start(*this, task, true); }

Running Component::After(float seconds, std::function<void()> function) {
  return TaskKeeper::Delay(*this, seconds, false, std::move(function));
}
Running Component::AfterReal(float seconds, std::function<void()> function) {
  return TaskKeeper::Delay(*this, seconds, true, std::move(function));
}

CONTENT_TYPE(Component);
