#pragma once
#include <bit>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include <boost/describe.hpp>
#include <boost/mp11.hpp>
#include <nlohmann/json.hpp>

#include "engine/base/Event.h"
#include "engine/scene/SceneObject.h"

// How classes tell templates what they are made of.
//
// A class lists its bases, fields and operations with BOOST_DESCRIBE_CLASS, and once, in a .cpp, registers
// under its full name with CONTENT_TYPE(Class). What is described can be set (fields) and called (operations)
// by a template, and is what a clone takes over. Overloaded operations need the form `(void(int)) Play`.
// Every base must be described too.
//
// A field may be a number, bool, text, enumeration, vector, colour, picture, `Ref`, `Template`, `Event`, a
// described record, or a std::vector, std::array or std::optional of these. A record is described like a
// class, BOOST_DESCRIBE_CLASS(Record, (), (fields), (), ()) inside it; BOOST_DESCRIBE_STRUCT works only
// behind it.

using Json = nlohmann::ordered_json;

class ContentReader;
class ContentCopier;

// Reads and copies the values of one C++ type. There is one for each type of field, not for each field.
struct FieldType {
  virtual ~FieldType() = default;
  virtual void Read(void* value, const Json& json, ContentReader& reader) const = 0;
  virtual void Copy(void* to, const void* from, ContentCopier& copier) const = 0;
  virtual std::shared_ptr<void> Make() const = 0;
};
using FieldTypeGetter = const FieldType& (*)();

struct ContentField {
  const char* name;
  std::ptrdiff_t offset;
  FieldTypeGetter type;
  void* In(void* owner) const { return static_cast<char*>(owner) + offset; }
  const void* In(const void* owner) const { return static_cast<const char*>(owner) + offset; }
};

struct ContentOperation {
  const char* name;
  std::vector<FieldTypeGetter> arguments;
  void (*call)(void* owner, void* const* arguments);
};

struct ContentType;
using ContentTypeGetter = const ContentType& (*)();

struct ContentBase {
  ContentTypeGetter type;
  std::ptrdiff_t offset;
};

// A described class. Fields and operations are its own; those of its bases stand with the bases.
struct ContentType {
  std::string name;
  std::vector<ContentBase> bases;
  std::vector<ContentField> fields;
  std::vector<ContentOperation> operations;
  std::unique_ptr<Component> (*make)() = nullptr;  // none for abstract classes and records
  void* (*from)(Component& component) =
      nullptr;  // the start of the class inside a component; null if it isn't one
};

std::string NameOfType(const std::type_info& type);

namespace Describing {

// Where a member lies is what a pointer to it holds.
template <class Member, class Owner>
std::ptrdiff_t OffsetOf(Member Owner::*member) {
  return std::bit_cast<std::ptrdiff_t>(member);
}

template <class Base, class Derived>
std::ptrdiff_t OffsetOfBase() {
  auto* derived = reinterpret_cast<Derived*>(std::uintptr_t{4096});  // never read, only shifted
  return reinterpret_cast<char*>(static_cast<Base*>(derived)) - reinterpret_cast<char*>(derived);
}

}  // namespace Describing

// How one type is read and copied. Rooms add their own types by specialising it:
//   static void Read(T& value, const Json& json, ContentReader& reader);
//   static void Copy(T& to, const T& from, ContentCopier& copier);
template <class T, class = void>
struct FieldTraits;

template <class T>
const FieldType& FieldTypeOf() {
  struct Type final : FieldType {
    void Read(void* value, const Json& json, ContentReader& reader) const override {
      FieldTraits<T>::Read(*static_cast<T*>(value), json, reader);
    }
    void Copy(void* to, const void* from, ContentCopier& copier) const override {
      FieldTraits<T>::Copy(*static_cast<T*>(to), *static_cast<const T*>(from), copier);
    }
    std::shared_ptr<void> Make() const override { return std::make_shared<T>(); }
  };
  static const Type type;
  return type;
}

namespace Describing {

template <class T>
struct Argument {
  using Stored = std::remove_cvref_t<T>;
  static T Pass(void* stored) { return *static_cast<Stored*>(stored); }
};
// A component that is passed as a reference is kept as a `Ref`.
template <class T>
requires std::derived_from<T, Living>
struct Argument<T&> {
  using Stored = Ref<T>;
  static T& Pass(void* stored) { return **static_cast<Stored*>(stored); }
};

template <auto Operation>
struct Caller;
template <class R, class C, class... Args, R (C::*Operation)(Args...)>
struct Caller<Operation> {
  static ContentOperation Describe(const char* name) {
    return {
        name, {&FieldTypeOf<typename Argument<Args>::Stored>...}, [](void* owner, void* const* arguments) {
          [&]<std::size_t... I>(std::index_sequence<I...>) {
            static_cast<void>((static_cast<C*>(owner)->*Operation)(Argument<Args>::Pass(arguments[I])...));
          }
          (std::index_sequence_for<Args...>());
        }};
  }
};

template <class T, class D>
void AddMember(ContentType& type) {
  if constexpr (std::is_member_function_pointer_v<std::remove_cvref_t<decltype(D::pointer)>>) {
    type.operations.push_back(Caller<D::pointer>::Describe(D::name));
  } else {
    using Field = std::remove_reference_t<decltype(std::declval<T&>().*D::pointer)>;
    type.fields.push_back({D::name, OffsetOf(D::pointer), &FieldTypeOf<Field>});
  }
}

}  // namespace Describing

template <class T>
const ContentType& ContentTypeOf() {
  static const ContentType type = [] {
    ContentType made;
    made.name = NameOfType(typeid(T));
    using namespace boost::describe;
    [&]<template <class...> class List, class... Base>(List<Base...>) {
      (made.bases.push_back(
           {&ContentTypeOf<typename Base::type>, Describing::OffsetOfBase<typename Base::type, T>()}),
       ...);
    }(describe_bases<T, mod_any_access>());
    [&]<template <class...> class List, class... Member>(List<Member...>) {
      (Describing::AddMember<T, Member>(made), ...);
    }(boost::mp11::mp_append<describe_members<T, mod_any_access>,
                             describe_members<T, mod_any_access | mod_function>>());
    if constexpr (std::derived_from<T, Component>) {
      if constexpr (std::is_default_constructible_v<T>) {
        made.make = []() -> std::unique_ptr<Component> { return std::make_unique<T>(); };
      }
      made.from = [](Component& component) -> void* { return dynamic_cast<T*>(&component); };
    }
    return made;
  }();
  return type;
}

// Makes a class known by its full name. A name given twice stops the start: the linker would merge the two
// silently.
struct ContentRegistration {
  ContentRegistration(const std::type_info& type, ContentTypeGetter getter, const char* file);
};

#define CONTENT_TYPE_NAME_(line) contentTypeOfLine##line
#define CONTENT_TYPE_NAME(line) CONTENT_TYPE_NAME_(line)
#define CONTENT_TYPE(...)                                                        \
  [[maybe_unused]] static const ContentRegistration CONTENT_TYPE_NAME(__LINE__)( \
      typeid(__VA_ARGS__), &ContentTypeOf<__VA_ARGS__>, __FILE__)

// The registered class of this full name; null if there is none.
const ContentType* FindContentType(std::string_view name);
std::vector<const ContentType*> AllContentTypes();

#include "engine/scene/FieldTypes.h"  // how numbers, references, events, lists and records are read
