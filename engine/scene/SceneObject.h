#pragma once
#include <memory>
#include <span>
#include <string>
#include <vector>

#include "engine/scene/Component.h"

// A named place in the world that carries components and children.
class SceneObject final : public Living {
 public:
  SceneObject(std::string name, SceneObject* parent);
  ~SceneObject() override;

  const std::string& Name() const { return _name; }
  void SetName(std::string name) { _name = std::move(name); }
  const std::string& Tag() const { return _tag; }
  void SetTag(std::string tag) { _tag = std::move(tag); }
  // What overlap filters look for; the object's own name unless it was given one.
  const std::string& Layer() const { return _layer.empty() ? _name : _layer; }
  void SetLayer(std::string layer) { _layer = std::move(layer); }
  // The names from the root down to here.
  std::string Path() const override;

  // ---- Place. Angles are Euler angles in degrees; the turn in the plane is the one about z. Scales of zero
  // are legal.

  Vec3 Position() const;
  void SetPosition(Vec3 position);
  Vec3 LocalPosition() const { return _position; }
  void SetLocalPosition(Vec3 position);
  Vec3 Angles() const;
  void SetAngles(Vec3 angles);
  Vec3 LocalAngles() const { return _angles; }
  void SetLocalAngles(Vec3 angles);
  float Angle() const { return Angles().z; }
  void SetAngle(float angle) { SetAngles({Angles().x, Angles().y, angle}); }
  // Always the object's own; the world's is for reading only.
  Vec3 Scale() const { return _scale; }
  void SetScale(Vec3 scale);
  void SetScale(float scale) { SetScale({scale, scale, scale}); }
  Vec3 WorldScale() const;
  // Its own upward way in the world.
  Vec3 Up() const;

  Vec3 ToWorld(Vec3 localPoint) const;
  Vec3 ToLocal(Vec3 worldPoint) const;
  // The flat part of the world transform: a point p goes to origin + right * p.x + up * p.y.
  struct Affine {
    Vec2 right{1, 0};
    Vec2 up{0, 1};
    Vec2 origin;
    float depth = 0;
    Vec2 Apply(Vec2 point) const { return origin + Turn(point); }
    Vec2 Turn(Vec2 way) const { return right * way.x + up * way.y; }  // whatever the place
    bool operator==(const Affine&) const = default;
  };
  const Affine& WorldTransform() const;

  // ---- Tree

  SceneObject* Parent() const { return _parent; }
  // Moves it under another parent, at the end of its children; null makes it a root of the world.
  void SetParent(SceneObject* parent, bool keepWorldPlace = true);
  std::span<SceneObject* const> Children() const { return _children; }
  int ChildCount() const { return static_cast<int>(_children.size()); }
  // An index that isn't there gives an empty reference.
  Ref<SceneObject> Child(int index) const;
  int SiblingIndex() const;
  void SetSiblingIndex(int index);
  bool IsBelow(const SceneObject& other) const;  // also true for the object itself
  // The first object of this name at or below this one, hidden ones included.
  Ref<SceneObject> FindObject(std::string_view name) const;

  // ---- Switches

  bool IsActive() const { return _active; }  // its own switch
  void SetActive(bool active);
  bool IsShown() const { return _shown; }  // active like everything above it
  bool IsLiving() const override { return !_destroyed; }
  bool IsEnding() const;  // being destroyed, or below something that is

  // ---- Components. `T` may be a base class or an interface; hidden objects are searched too.

  // Adds a component; on a shown object it wakes at once.
  template <class T>
  T& Add() {
    auto component = std::make_unique<T>();
    T& added = *component;
    Attach(std::move(component));
    return added;
  }
  // Takes over a component that was made by its name.
  Component& Attach(std::unique_ptr<Component> component);
  std::span<const std::unique_ptr<Component>> Components() const { return _components; }

  // On this very object.
  template <class T>
  Ref<T> Get() const {
    for (const auto& component : _components) {
      if (T* found = As<T>(*component)) return *found;
    }
    return {};
  }
  template <class T>
  T& GetOrAdd() {
    Ref<T> found = Get<T>();
    return found ? *found : Add<T>();
  }
  // The first here or below.
  template <class T>
  Ref<T> Find() const {
    if (Ref<T> found = Get<T>()) return found;
    for (SceneObject* child : _children) {
      if (Ref<T> found = child->Find<T>()) return found;
    }
    return {};
  }
  // All here and below, in template order.
  template <class T>
  std::vector<Ref<T>> FindAll() const {
    std::vector<Ref<T>> found;
    Collect(found);
    return found;
  }
  // The nearest here or above.
  template <class T>
  Ref<T> FindAbove() const {
    for (const SceneObject* object = this; object; object = object->_parent) {
      if (Ref<T> found = object->Get<T>()) return found;
    }
    return {};
  }

 private:
  friend class WorldKeeper;
  friend class Component;

  template <class T>
  static T* As(Component& component) {
    return component.IsLiving() ? dynamic_cast<T*>(&component) : nullptr;
  }
  template <class T>
  void Collect(std::vector<Ref<T>>& found) const {
    for (const auto& component : _components) {
      if (T* one = As<T>(*component)) found.push_back(*one);
    }
    for (SceneObject* child : _children) child->Collect(found);
  }
  void PlaceChanged();
  Affine LocalTransform() const;

  std::string _name;
  std::string _tag;
  std::string _layer;
  Vec3 _position;
  Vec3 _angles;
  Vec3 _scale{1, 1, 1};
  SceneObject* _parent = nullptr;
  std::vector<SceneObject*> _children;
  std::vector<std::unique_ptr<Component>> _components;
  mutable Affine _world;
  mutable bool _worldIsKnown = false;
  bool _active = true;
  bool _shown = false;
  bool _ending = false;
  bool _destroyed = false;
  bool _building = false;  // a template is being put together below: nothing wakes yet

  BOOST_DESCRIBE_CLASS(SceneObject, (), (SetActive, SetTag, SetLayer, SetAngle), (), ())
};
