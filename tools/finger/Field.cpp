/*
 * Reads values out of living components by the name of a field, using the types that describe
 * them. A Field is a type and an address: Of finds the first one, Member and Item lead from it to
 * others, and Number and Text turn the last into a value. A step that finds nothing gives an empty
 * Field, which the next step accepts, so a chain needs no tests in between.
 */
#include "tools/finger/Field.h"

#include <fmt/format.h>

#include "engine/draw/Image.h"
#include "engine/scene/ContentLookup.h"

namespace {

Field FieldIn(const ContentType& type, void* owner, std::string_view name) {
  std::optional<FoundField> found = FindField(type, name);
  if (!found) return {};
  return {found->field->type, found->field->In(static_cast<char*>(owner) + found->offset)};
}

template <class T>
const T* As(const Field& field) {
  // Types are compared by address, so only the exact type matches, without any conversion.
  return field.type == &FieldTypeOf<T>() ? static_cast<const T*>(field.at) : nullptr;
}

}  // namespace

Field Field::Of(Component& component, std::string_view name) {
  const ContentType* type = FindContentType(component);
  return type ? FieldIn(*type, type->StartOf(component), name) : Field();
}

Field Field::Of(const SceneObject& object, std::string_view name) {
  for (const auto& component : object.Components()) {
    if (Field field = Of(*component, name)) return field;
  }
  return {};
}

Field Field::Member(std::string_view name) const {
  if (type && type->record) return FieldIn(type->record(), at, name);
  SceneObject* object = Object();
  return object ? Of(*object, name) : Field();
}

Field Field::Item(int index) const {
  if (!type || !type->element) return {};
  FieldType::Items items = type->items(at);
  // A negative index has to be refused before the cast, which would make it huge.
  if (index < 0 || static_cast<std::size_t>(index) >= items.count) return {};
  return {type->element, items.first + static_cast<std::size_t>(index) * type->elementSize};
}

SceneObject* Field::Object() const {
  if (!type || !type->target) return nullptr;
  Living* living = static_cast<const AnyRef*>(at)->LivingOrNull();
  auto* component = dynamic_cast<Component*>(living);
  // If nothing living is there, null passes through both casts as null.
  return component ? &component->Object() : dynamic_cast<SceneObject*>(living);
}

std::optional<double> Field::Number() const {
  if (const auto* value = As<bool>(*this)) return *value;
  if (const auto* value = As<int>(*this)) return *value;
  if (const auto* value = As<float>(*this)) return *value;
  if (const auto* value = As<double>(*this)) return *value;
  if (type && type->element) return static_cast<double>(type->items(at).count);
  return {};
}

std::string Field::Text() const {
  // Comes before the number, or true would read as "1".
  if (const auto* value = As<bool>(*this)) return *value ? "true" : "false";
  if (const auto* value = As<std::string>(*this)) return *value;
  if (const auto* value = As<Image>(*this)) return std::filesystem::path(value->Name()).stem();
  // A list also ends here and reads as its length; a float of 3.0 reads as "3".
  if (std::optional<double> number = Number()) return fmt::format("{:g}", *number);
  if (type && type->nameOf) return type->nameOf(at);
  return Object() ? Object()->Name() : "";
}
