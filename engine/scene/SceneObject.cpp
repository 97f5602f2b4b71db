/*
 * Keeps the tree of scene objects, their places and their components. An object is either in its
 * parent's list of children or registered as a root with WorldKeeper, and the constructor,
 * destructor and SetParent maintain that. Places are stored relative to the parent; WorldTransform
 * combines them on demand and remembers the result until PlaceChanged clears it for the object and
 * what is below. Changes of the tree, the switch and the components are passed on to WorldKeeper.
 */
#include "engine/scene/SceneObject.h"

#include "engine/scene/ContentLookup.h"
#include "engine/scene/WorldKeeper.h"

SceneObject::SceneObject(std::string name, SceneObject* parent) : _name(std::move(name)), _parent(parent) {
  if (parent) {
    parent->_children.push_back(this);
  } else {
    WorldKeeper::AddRoot(*this);
  }
  _shown = !parent || parent->_shown;
}

SceneObject::~SceneObject() {
  // An object owns its children, which must therefore come from new. The list is emptied and their
  // parent cleared first, so that a dying child doesn't erase itself from the list being walked.
  for (SceneObject* child : std::exchange(_children, {})) {
    child->_parent = nullptr;
    delete child;
  }
  _components.clear();
  if (_parent) std::erase(_parent->_children, this);
  WorldKeeper::RemoveRoot(*this);
}

std::string SceneObject::Path() const { return _parent ? _parent->Path() + "/" + _name : _name; }

// ---- Place

SceneObject::Affine SceneObject::LocalTransform() const {
  // A turn out of the plane shows as a narrower picture, mirrored beyond 90 degrees.
  float width = _scale.x * std::cos(Radians(_angles.y));
  float height = _scale.y * std::cos(Radians(_angles.x));
  float sine = std::sin(Radians(_angles.z));
  float cosine = std::cos(Radians(_angles.z));
  // With scale (2, 1) and a turn of 90 degrees, right becomes (0, 2) and up (-1, 0).
  return {{cosine * width, sine * width}, {-sine * height, cosine * height}, _position.XY(), _position.z};
}

const SceneObject::Affine& SceneObject::WorldTransform() const {
  if (_worldIsKnown) return _world;
  Affine local = LocalTransform();
  if (_parent) {
    // This makes the parent's transform known as well. PlaceChanged relies on it: a known object
    // never lies below an unknown one, so it can stop at the first unknown.
    const Affine& above = _parent->WorldTransform();
    _world = {above.Turn(local.right), above.Turn(local.up), above.Apply(local.origin),
              above.depth + local.depth};
  } else {
    _world = local;
  }
  _worldIsKnown = true;
  return _world;
}

void SceneObject::PlaceChanged() {
  if (!_worldIsKnown) return;  // then nothing below is known either
  _worldIsKnown = false;
  for (SceneObject* child : _children) child->PlaceChanged();
}

Vec3 SceneObject::ToWorld(Vec3 localPoint) const {
  const Affine& world = WorldTransform();
  return Vec3(world.Apply(localPoint.XY())).WithZ(world.depth + localPoint.z);
}

Vec3 SceneObject::ToLocal(Vec3 worldPoint) const {
  const Affine& world = WorldTransform();
  Vec2 way = worldPoint.XY() - world.origin;
  float area = world.right.x * world.up.y - world.right.y * world.up.x;
  Vec3 local = way;  // an object shrunk to nothing has no inside: keep the distance
  if (std::abs(area) > 1e-12f) {
    // Solves way = right * x + up * y. With right (2, 0), up (0, 4) and way (6, 4) the area is 8,
    // which gives x = 24 / 8 = 3 and y = 8 / 8 = 1.
    local = Vec3((way.x * world.up.y - way.y * world.up.x) / area,
                 (way.y * world.right.x - way.x * world.right.y) / area);
  }
  return local.WithZ(worldPoint.z - world.depth);
}

Vec3 SceneObject::Position() const {
  const Affine& world = WorldTransform();
  return {world.origin.x, world.origin.y, world.depth};
}

void SceneObject::SetPosition(Vec3 position) {
  SetLocalPosition(_parent ? _parent->ToLocal(position) : position);
}

void SceneObject::SetLocalPosition(Vec3 position) {
  _position = position;
  PlaceChanged();
}

// Angles add up axis by axis along the parents, and SetAngles subtracts the same sum.
Vec3 SceneObject::Angles() const { return _parent ? _parent->Angles() + _angles : _angles; }

void SceneObject::SetAngles(Vec3 angles) { SetLocalAngles(_parent ? angles - _parent->Angles() : angles); }

void SceneObject::SetLocalAngles(Vec3 angles) {
  _angles = angles;
  PlaceChanged();
}

void SceneObject::SetScale(Vec3 scale) {
  _scale = scale;
  PlaceChanged();
}

Vec3 SceneObject::WorldScale() const {
  if (!_parent) return _scale;
  Vec3 above = _parent->WorldScale();
  return {above.x * _scale.x, above.y * _scale.y, above.z * _scale.z};
}

Vec3 SceneObject::Up() const { return Turned({0, 1}, Angle()); }

// ---- Tree

void SceneObject::SetParent(SceneObject* parent, bool keepWorldPlace) {
  // IsBelow is also true for the object itself, so that is refused too. It throws before anything
  // has changed.
  if (parent && parent->IsBelow(*this)) throw std::logic_error("an object can't be put below itself");
  // Must be read while the old parent is still set; afterwards the same calls would answer for the
  // new one.
  Vec3 position = Position();
  Vec3 angles = Angles();
  Vec3 scale = WorldScale();
  if (_parent) {
    std::erase(_parent->_children, this);
  } else {
    WorldKeeper::RemoveRoot(*this);
  }
  _parent = parent;
  if (parent) {
    parent->_children.push_back(this);
  } else {
    WorldKeeper::AddRoot(*this);
  }
  PlaceChanged();
  if (keepWorldPlace) {
    Vec3 above = parent ? parent->WorldScale() : Vec3(1, 1, 1);
    // A world scale of 3 under a parent of 2 becomes 1.5 of its own. Under a parent of 0 no share
    // can give it back, so the value is kept undivided.
    auto share = [](float own, float parents) { return parents == 0 ? own : own / parents; };
    SetScale({share(scale.x, above.x), share(scale.y, above.y), share(scale.z, above.z)});
    SetAngles(angles);
    SetPosition(position);
  }
  WorldKeeper::OrderChanged();
  // Whether it is shown depends on what is above it, which has just changed.
  WorldKeeper::UpdateShown(*this);
}

Ref<SceneObject> SceneObject::Child(int index) const {
  return index >= 0 && index < ChildCount() ? Ref<SceneObject>(_children[index]) : Ref<SceneObject>();
}

int SceneObject::SiblingIndex() const {
  if (!_parent) return 0;
  return static_cast<int>(std::ranges::find(_parent->_children, this) - _parent->_children.begin());
}

void SceneObject::SetSiblingIndex(int index) {
  // Roots have no siblings here: their index reads as 0 and setting it does nothing.
  if (!_parent) return;
  auto& siblings = _parent->_children;
  std::erase(siblings, this);
  // The index counts without the object itself: in A, B, C, moving A to 1 gives B, A, C, and 99
  // puts it last.
  index = std::clamp(index, 0, static_cast<int>(siblings.size()));
  siblings.insert(siblings.begin() + index, this);
  WorldKeeper::OrderChanged();
}

bool SceneObject::IsBelow(const SceneObject& other) const {
  for (const SceneObject* object = this; object; object = object->_parent) {
    if (object == &other) return true;
  }
  return false;
}

Ref<SceneObject> SceneObject::FindObject(std::string_view name) const {
  if (_name == name) return const_cast<SceneObject*>(this);
  // Depth first: a match deep below the first child comes before the second child itself.
  for (const SceneObject* child : _children) {
    if (Ref<SceneObject> found = child->FindObject(name)) return found;
  }
  return {};
}

// ---- Switches and components

void SceneObject::SetActive(bool active) {
  if (_active == active) return;
  _active = active;
  WorldKeeper::UpdateShown(*this);
}

bool SceneObject::IsEnding() const { return _ending || (_parent && _parent->IsEnding()); }

Component& SceneObject::Attach(std::unique_ptr<Component> component) {
  Component& added = *component;
  // The owner must be set before the next steps, since the search for partners starts from it.
  added._object = this;
  _components.push_back(std::move(component));
  // Partners are sought before waking, so a component that wakes at once already has them. While a
  // template is being built, the search is left out here.
  if (!WorldKeeper::IsBuilding(*this)) FindUsualPartners(added);
  WorldKeeper::WakeAndEnable(added);
  return added;
}

CONTENT_TYPE(SceneObject);
