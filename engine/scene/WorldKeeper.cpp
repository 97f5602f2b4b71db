/*
 * Runs the life of a tree of objects: decides which are shown, calls the hooks of their
 * components, and ends and frees what is destroyed. UpdateShown takes in a change of switch,
 * parent or building; it marks the subtree first, then wakes and enables it or disables it. Such
 * changes only mark the lists of components to call as out of date, and RunFrames and
 * RunPhysicsStep build them anew from the roots. Per-frame hooks start only after RunFirstFrames
 * has served a component. Destroy calls the last hooks at once but leaves the memory to
 * FreeDestroyed, which belongs outside all hooks and loops.
 */
#include "engine/scene/WorldKeeper.h"

#include <typeindex>
#include <unordered_map>

#include "engine/base/Guard.h"
#include "engine/scene/ContentLookup.h"
#include "engine/scene/OwnHook.h"
#include "engine/scene/Still.h"
#include "engine/scene/TaskKeeper.h"

namespace {

struct Books {
  std::vector<WorldKeeper::Root> roots;
  std::vector<Ref<SceneObject>> destroyedObjects;
  std::vector<Ref<Component>> destroyedComponents;
  // May hold a component twice if it was switched off and on before its first frame;
  // RunFirstFrames skips the second entry by `_hadFirstFrame`.
  std::vector<Ref<Component>> beforeFirstFrame;
  std::vector<Component*> frames;
  std::vector<Component*> physicsSteps;
  bool orderIsKnown = false;
  std::uint64_t orderVersion = 0;
};

// Outlives every static object.
Books& AllBooks() {
  static Books& books = *new Books;
  return books;
}

struct Overrides {
  bool frame;
  bool physicsStep;
};

// Which per-frame hooks a class has: the others are never called, so that resting components cost nothing.
const Overrides& OverridesOf(Component& component) {
  static std::unordered_map<std::type_index, Overrides> known;
  auto [entry, isNew] = known.try_emplace(typeid(component));
  if (isNew) {
    entry->second = {HasOwnHook(component, &Component::OnFrame),
                     HasOwnHook(component, &Component::OnPhysicsStep)};
  }
  return entry->second;
}

}  // namespace

std::vector<WorldKeeper::Root>& WorldKeeper::Roots() { return AllBooks().roots; }

void WorldKeeper::AddRoot(SceneObject& object) { Roots().push_back({&object, World::ActiveScene()}); }

void WorldKeeper::RemoveRoot(const SceneObject& object) {
  std::erase_if(Roots(), [&](const Root& root) { return root.object == &object; });
}

void WorldKeeper::UpdateShown(SceneObject& object) {
  bool parentIsShown = !object._parent || object._parent->_shown;
  bool shown = parentIsShown && object._active && !object._building && !object._ending;
  // An object switched on below a hidden parent ends here, still hidden; when the parent is shown,
  // SetShown reads the object's own switch again and brings it up.
  if (shown == object._shown) return;
  // The whole subtree is marked before the first hook runs, so a hook that asks about another
  // object below finds its new state. Wake goes through all of it before Enable starts.
  SetShown(object, parentIsShown);
  OrderChanged();
  if (shown) {
    Wake(object);
    Enable(object);
  } else {
    Disable(object);
  }
}

void WorldKeeper::SetShown(SceneObject& object, bool parentIsShown) {
  object._shown = parentIsShown && object._active && !object._building && !object._ending;
  for (SceneObject* child : object._children) SetShown(*child, object._shown);
}

// Hooks may add, move and hide objects: loops go by index and look again each time.
void WorldKeeper::Wake(SceneObject& object) {
  for (std::size_t i = 0; i < object._components.size() && object._shown; ++i) {
    Component& component = *object._components[i];
    if (component._awake || component._destroyed) continue;
    // Set before the call, so that a hook which hides and shows its own object isn't woken a
    // second time.
    component._awake = true;
    Guard(&component, [&] { component.OnWake(); });
  }
  for (std::size_t i = 0; i < object._children.size() && object._shown; ++i) Wake(*object._children[i]);
}

void WorldKeeper::Enable(SceneObject& object) {
  for (std::size_t i = 0; i < object._components.size() && object._shown; ++i)
    UpdateRunning(*object._components[i]);
  for (std::size_t i = 0; i < object._children.size() && object._shown; ++i) Enable(*object._children[i]);
}

void WorldKeeper::Disable(SceneObject& object) {
  for (std::size_t i = 0; i < object._components.size(); ++i) {
    Component& component = *object._components[i];
    UpdateRunning(component);
    TaskKeeper::EndRoutinesOf(component);
  }
  for (std::size_t i = 0; i < object._children.size(); ++i) Disable(*object._children[i]);
}

void WorldKeeper::UpdateRunning(Component& component) {
  // A component that hasn't woken doesn't run, so OnEnabled can't come before OnWake. Only a
  // change gets past the next line: the two hooks take turns, and a repeated call does nothing.
  bool runs = component._awake && component.IsRunning();
  if (runs == component._running) return;
  component._running = runs;
  OrderChanged();
  if (!runs) {
    Guard(&component, [&] { component.OnDisabled(); });
    return;
  }
  if (!component._hadFirstFrame) AllBooks().beforeFirstFrame.push_back(component);
  Guard(&component, [&] { component.OnEnabled(); });
}

void WorldKeeper::WakeAndEnable(Component& component) {
  if (!component._object->_shown) return;
  if (!component._awake) {
    component._awake = true;
    Guard(&component, [&] { component.OnWake(); });
  }
  UpdateRunning(component);
}

SceneObject& WorldKeeper::BeginBuild(std::string name, SceneObject* parent) {
  auto* object = new SceneObject(std::move(name), nullptr);
  // Set before the parent is, so that joining a shown parent doesn't wake an empty object.
  object->_building = true;
  object->_shown = false;
  if (parent) object->SetParent(parent, false);
  return *object;
}

// Inside a larger build the ancestor is still hidden, so UpdateShown finds no change and the
// waking waits for the outermost FinishBuild.
void WorldKeeper::FinishBuild(SceneObject& object) {
  object._building = false;
  UpdateShown(object);
}

bool WorldKeeper::IsBuilding(const SceneObject& object) {
  return object._building || (object._parent && IsBuilding(*object._parent));
}

SceneObject& WorldKeeper::Build(std::string name, SceneObject* parent,
                                const std::function<void(SceneObject&)>& fill) {
  SceneObject& object = BeginBuild(std::move(name), parent);
  try {
    fill(object);
  } catch (...) {
    Destroy(object);
    throw;
  }
  for (Ref<Component> component : object.FindAll<Component>()) FindUsualPartners(*component);
  FinishBuild(object);
  return object;
}

void WorldKeeper::Destroy(SceneObject& object) {
  if (object._ending) return;
  // Set first: UpdateShown then counts the object as hidden, so running components get OnDisabled
  // before Teardown calls OnTeardown. A second call, even from one of these hooks, returns above.
  object._ending = true;
  UpdateShown(object);
  Teardown(object);
  AllBooks().destroyedObjects.push_back(object);
}

void WorldKeeper::Teardown(SceneObject& object) {
  object._ending = true;
  for (std::size_t i = 0; i < object._components.size(); ++i) {
    Component& component = *object._components[i];
    if (component._destroyed) continue;
    if (component._awake) Guard(&component, [&] { component.OnTeardown(); });
    component._destroyed = true;
  }
  for (std::size_t i = 0; i < object._children.size(); ++i) Teardown(*object._children[i]);
  object._destroyed = true;
}

void WorldKeeper::Destroy(Component& component) {
  if (component._destroyed) return;
  component.SetEnabled(false);
  if (component._awake) Guard(&component, [&] { component.OnTeardown(); });
  component._destroyed = true;
  OrderChanged();
  // It stays in its object's list until FreeDestroyed, which is why Wake, Teardown and AllAwake
  // test `_destroyed`.
  AllBooks().destroyedComponents.push_back(component);
}

void WorldKeeper::OrderChanged() {
  AllBooks().orderIsKnown = false;
  ++AllBooks().orderVersion;
}

std::uint64_t WorldKeeper::OrderVersion() { return AllBooks().orderVersion; }

void WorldKeeper::FindOrder() {
  Books& books = AllBooks();
  if (books.orderIsKnown) return;
  books.orderIsKnown = true;
  books.frames.clear();
  books.physicsSteps.clear();
  for (const Root& root : books.roots) FindOrderBelow(*root.object);
}

void WorldKeeper::FindOrderBelow(SceneObject& object) {
  // Leaves out the object with all that is below it. Components of a still object keep `_running`,
  // so they get no OnDisabled.
  if (!object._shown || Still::Is(object)) return;
  for (const auto& component : object._components) {
    if (!component->_running) continue;
    const Overrides& overrides = OverridesOf(*component);
    if (overrides.frame) AllBooks().frames.push_back(component.get());
    if (overrides.physicsStep) AllBooks().physicsSteps.push_back(component.get());
  }
  for (SceneObject* child : object._children) FindOrderBelow(*child);
}

void WorldKeeper::RunFirstFrames() {
  auto& waiting = AllBooks().beforeFirstFrame;
  for (std::size_t i = 0; i < waiting.size(); ++i) {  // grows while hooks make new objects
    Component* component = waiting[i].OrNull();
    // A component switched off before its first frame is dropped here; UpdateRunning enters it
    // again when it is next enabled.
    if (!component || component->_hadFirstFrame || !component->_running) continue;
    component->_hadFirstFrame = true;
    Guard(component, [&] { component->OnFirstFrame(); });
  }
  waiting.clear();
}

// Destroyed components keep their memory until the frame ends, so the plain pointers stay good here.
void WorldKeeper::RunFrames() {
  // A hook that changes the order only clears `orderIsKnown`: the list being walked stays whole,
  // and what was added comes in with the next call.
  FindOrder();
  for (Component* component : AllBooks().frames) {
    // The list may be older than these flags: an earlier hook can have stopped this component, and
    // one enabled after RunFirstFrames must wait for its first frame.
    if (component->_running && component->_hadFirstFrame) Guard(component, [&] { component->OnFrame(); });
  }
}

void WorldKeeper::RunPhysicsStep() {
  FindOrder();
  for (Component* component : AllBooks().physicsSteps) {
    if (component->_running && component->_hadFirstFrame)
      Guard(component, [&] { component->OnPhysicsStep(); });
  }
}

void WorldKeeper::FreeDestroyed() {
  TaskKeeper::DropOrphans();
  Books& books = AllBooks();
  if (books.destroyedObjects.empty() && books.destroyedComponents.empty()) return;
  books.orderIsKnown = false;
  books.frames.clear();
  books.physicsSteps.clear();
  // The list is emptied before the walk, so whatever a destructor destroys goes into a fresh one
  // instead of changing this one.
  for (Ref<Component> component : std::exchange(books.destroyedComponents, {})) {
    if (!component) continue;
    std::erase_if(component->_object->_components,
                  [&](const auto& one) { return one.get() == component.OrNull(); });
  }
  for (Ref<SceneObject> object : std::exchange(books.destroyedObjects, {})) delete object.OrNull();
}

std::vector<Component*> WorldKeeper::AllAwake() {
  std::vector<Component*> found;
  auto collect = [&](auto& self, SceneObject& object) -> void {
    for (const auto& component : object._components) {
      if (component->_awake && !component->_destroyed) found.push_back(component.get());
    }
    for (SceneObject* child : object._children) self(self, *child);
  };
  for (const Root& root : Roots()) collect(collect, *root.object);
  return found;
}
