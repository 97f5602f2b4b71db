#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "engine/scene/Describe.h"

// A described field of a living component, for reading. Good until the frame ends.
struct Field {
  const FieldType* type = nullptr;
  void* at = nullptr;

  // Empty if there is none of this name; of an object, the first that one of its components has.
  static Field Of(Component& component, std::string_view name);
  static Field Of(const SceneObject& object, std::string_view name);
  explicit operator bool() const { return type != nullptr; }

  // Of a record, or of the object that it refers to.
  Field Member(std::string_view name) const;
  // Of a list; empty beyond its ends.
  Field Item(int index) const;

  // What it refers to; null if that is nothing, or it is no reference.
  SceneObject* Object() const;
  // A bool is 0 or 1, a list its length.
  std::optional<double> Number() const;
  // Enumerations, objects and pictures give their names.
  std::string Text() const;
};
