#pragma once
#include <cstdint>
#include <optional>
#include <span>
#include <string>
#include <tuple>
#include <vector>

#include <boost/describe.hpp>
#include <nlohmann/json_fwd.hpp>

#include "engine/base/Event.h"
#include "engine/scene/SceneObject.h"

// How classes tell templates what they are made of.
//
// A class lists its bases, fields and operations with BOOST_DESCRIBE_CLASS, and once, in a .cpp, registers
// under its full name with CONTENT_TYPE(Class). What is described can be set (fields) and called (operations)
// by a template, and is what a clone takes over. Overloaded operations need the form `(void(int)) Play`. A
// template leaves out the callbacks at the end of an operation's arguments.
// Every base must be described and registered too, abstract ones included.
//
// A field may be a number, bool, text, enumeration, vector, colour, picture, `Ref`, `Template`, `Event`, a
// described record, or a std::vector, std::array or std::optional of these. A record is described like a
// class, BOOST_DESCRIBE_CLASS(Record, (), (fields), (), ()) inside it; BOOST_DESCRIBE_STRUCT works only
// behind it.
//
// Two thousand classes are compiled against this header: for each of them it fills plain tables, and the code
// that reads them stands in .cpp files.

using Json = nlohmann::ordered_json;

class ContentReader;
class ContentCopier;
struct ContentType;
struct ArgumentType;
struct BoundCall;
using ContentTypeGetter = const ContentType& (*)();

// How the values of one C++ type are read and copied.
struct FieldType {
  void (*read)(const FieldType& type, void* value, const Json& json, ContentReader& reader);
  void (*copy)(const FieldType& type, void* to, const void* from, ContentCopier& copier);

  // ---- What shared code needs to know besides: of references …
  const std::type_info* target = nullptr;
  void* (*part)(Component& component) = nullptr;  // what the reference wants of it; none for whole objects
  // … of lists …
  struct Items {
    char* first;
    std::size_t count;
  };
  const FieldType* element = nullptr;
  std::size_t elementSize = 0;
  Items (*items)(void* list) = nullptr;
  void (*resize)(void* list, std::size_t count) = nullptr;  // makes all of them anew
  // … of records …
  ContentTypeGetter record = nullptr;
  // … of enumerations …
  const char* (*nameOf)(const void* value) = nullptr;
  // … and of events.
  std::span<const ArgumentType> passes{};
  void (*bind)(void* event, std::shared_ptr<const BoundCall> call) = nullptr;
};

// How one type is read and copied. Rooms add their own types by specialising it:
//   static void Read(T& value, const Json& json, ContentReader& reader);
//   static void Copy(T& to, const T& from, ContentCopier& copier);
template <class T, class = void>
struct FieldTraits;

namespace Describing {

template <class T>
inline constexpr FieldType ownFieldType{
    [](const FieldType&, void* value, const Json& json, ContentReader& reader) {
      FieldTraits<T>::Read(*static_cast<T*>(value), json, reader);
    },
    [](const FieldType&, void* to, const void* from, ContentCopier& copier) {
      FieldTraits<T>::Copy(*static_cast<T*>(to), *static_cast<const T*>(from), copier);
    }};

}  // namespace Describing

template <class T>
constexpr const FieldType& FieldTypeOf() {
  static_assert(
      requires { sizeof(FieldTraits<T>); },
      "templates can't read this type: describe a record with BOOST_DESCRIBE_CLASS inside it");
  if constexpr (requires { FieldTraits<T>::type; }) {
    return FieldTraits<T>::type;
  } else {
    return Describing::ownFieldType<T>;
  }
}

// ---- Classes

struct ContentField {
  const char* name;
  std::ptrdiff_t offset;
  const FieldType* type;
  void* In(void* owner) const { return static_cast<char*>(owner) + offset; }
  const void* In(const void* owner) const { return static_cast<const char*>(owner) + offset; }
};

// The value of one argument, kept from the time the template is read to the call.
struct ArgumentType {
  const FieldType* type;
  void* (*make)();
  void (*end)(void* value);
};

// A pointer to a member function, whatever its class and type.
struct AnyMethod {
  std::ptrdiff_t words[2];
};

struct ContentOperation {
  const char* name;
  std::span<const ArgumentType> arguments;
  void (*call)(void* owner, AnyMethod method, void* const* arguments);
  AnyMethod method;
};

struct ContentBase {
  const ContentType* type;
  std::ptrdiff_t offset;
};

// A described class. Fields and operations are its own; those of its bases stand with the bases.
struct ContentType {
  ContentType(const std::type_info& type, void (*describe)(ContentType& type));

  // Called by a class that describes itself.
  void Base(const std::type_info& base, std::ptrdiff_t offset, ContentTypeGetter getter);
  void Field(const char* name, std::ptrdiff_t offset, const FieldType& type);
  void Operation(const ContentOperation& operation);

  bool IsA(const ContentType& other) const;
  // Where the class begins, given one of its components.
  void* StartOf(Component& component) const;

  std::string name;
  std::vector<ContentBase> bases;
  std::vector<ContentField> fields;
  std::vector<ContentOperation> operations;
  Component* (*make)() = nullptr;           // none for abstract classes and records
  std::optional<std::ptrdiff_t> component;  // where the component begins inside; nothing if it isn't one
};

// "Cooking::LevelTea::TeaLevel"
std::string NameOfType(const std::type_info& type);

namespace Describing {

template <class Base, class Derived>
std::ptrdiff_t OffsetOfBase() {
  auto* derived = reinterpret_cast<Derived*>(std::uintptr_t{4096});  // never read, only shifted
  return reinterpret_cast<char*>(static_cast<Base*>(derived)) - reinterpret_cast<char*>(derived);
}

// Instances of class templates can't be registered, so a class that is derived from one describes it as well.
template <class T>
inline constexpr ContentTypeGetter getterOfTemplate = nullptr;

template <class T>
struct Argument {
  using Stored = std::remove_cvref_t<T>;
  static T Pass(void* stored) { return static_cast<T>(*static_cast<Stored*>(stored)); }
};
// An object or component that is passed by itself is kept as a `Ref`.
template <class T>
requires std::derived_from<T, Living>
struct Argument<T&> {
  using Stored = Ref<std::remove_const_t<T>>;
  static T& Pass(void* stored) { return **static_cast<Stored*>(stored); }
};
template <class T>
requires std::derived_from<T, Living>
struct Argument<T*> {
  using Stored = Ref<std::remove_const_t<T>>;
  static T* Pass(void* stored) { return static_cast<Stored*>(stored)->OrNull(); }
};

template <class T>
inline constexpr ArgumentType argumentType{&FieldTypeOf<T>(), []() -> void* { return new T(); },
                                           [](void* value) { delete static_cast<T*>(value); }};

template <class T>
inline constexpr bool isCallback = false;
template <class... Args>
inline constexpr bool isCallback<Callback<Args...>> = true;

// Without the callbacks at the end.
template <class... Args>
consteval std::size_t CountOfGiven() {
  std::array<bool, sizeof...(Args) + 1> are{true, isCallback<std::remove_cvref_t<Args>>...};
  std::size_t count = sizeof...(Args);
  while (count > 0 && are[count]) --count;
  return count;
}

template <class T>
struct NoCallback {
  static std::remove_cvref_t<T> Pass(void*) { return {}; }
};

struct AnyClass {};

template <class R, class... Args>
struct Signature {
  static constexpr std::size_t kGiven = CountOfGiven<Args...>();
  template <std::size_t I>
  using Passed = std::tuple_element_t<I, std::tuple<Args...>>;

  static constexpr auto kArguments = []<std::size_t... I>(std::index_sequence<I...>) {
    return std::array<ArgumentType, kGiven>{argumentType<typename Argument<Passed<I>>::Stored>...};
  }
  (std::make_index_sequence<kGiven>());

  // Once for each signature, not for each operation: the bits of the pointer say which one to call.
  static void Call(void* owner, AnyMethod method, [[maybe_unused]] void* const* arguments) {
    auto operation = __builtin_bit_cast(R(AnyClass::*)(Args...), method);
    [&]<std::size_t... I>(std::index_sequence<I...>) {
      static_cast<void>((static_cast<AnyClass*>(owner)->*operation)(
          std::conditional_t<(I < kGiven), Argument<Args>, NoCallback<Args>>::Pass(I < kGiven ? arguments[I]
                                                                                              : nullptr)...));
    }
    (std::index_sequence_for<Args...>());
  }
};

template <class C, class R, class... Args>
Signature<R, Args...> SignatureOf(R (C::*)(Args...));
template <class C, class R, class... Args>
Signature<R, Args...> SignatureOf(R (C::*)(Args...) const);

// An inherited member, seen from the class that lists it.
template <class T, class C, class M>
constexpr M T::*SeenFrom(M C::*member) {
  return member;
}

template <class T, class D>
void Member(ContentType& type) {
  using Pointer = std::remove_cvref_t<decltype(D::pointer)>;
  if constexpr (std::is_member_function_pointer_v<Pointer>) {
    using Called = decltype(SignatureOf(D::pointer));
    type.Operation(
        {D::name, Called::kArguments, &Called::Call, __builtin_bit_cast(AnyMethod, SeenFrom<T>(D::pointer))});
  } else {
    using Value = std::remove_reference_t<decltype(std::declval<T&>().*D::pointer)>;
    type.Field(D::name, __builtin_bit_cast(std::ptrdiff_t, SeenFrom<T>(D::pointer)), FieldTypeOf<Value>());
  }
}

template <class T>
void Describe(ContentType& type) {
  using namespace boost::describe;
  [&]<template <class...> class List, class... Base>(List<Base...>) {
    (type.Base(typeid(typename Base::type), OffsetOfBase<typename Base::type, T>(),
               getterOfTemplate<typename Base::type>),
     ...);
  }(describe_bases<T, mod_any_access>());
  [&]<template <class...> class List, class... D>(List<D...>) {
    (Member<T, D>(type), ...);
  }(describe_members<T, mod_any_access | mod_any_member>());
  if constexpr (std::derived_from<T, Component> && !std::is_abstract_v<T>) {
    type.make = []() -> Component* { return new T; };
  }
}

}  // namespace Describing

template <class T>
const ContentType& ContentTypeOf() {
  static const ContentType type(typeid(T), &Describing::Describe<T>);
  return type;
}

template <template <class...> class L, class... Args>
inline constexpr ContentTypeGetter Describing::getterOfTemplate<L<Args...>> = &ContentTypeOf<L<Args...>>;

// Makes a class known by its full name. A name given twice stops the start: the linker would merge the two
// silently.
struct ContentRegistration {
  ContentRegistration(const std::type_info& type, ContentTypeGetter getter, const char* file);
};

#define CONTENT_TYPE_NAME_(number) contentType##number
#define CONTENT_TYPE_NAME(number) CONTENT_TYPE_NAME_(number)
#define CONTENT_TYPE(...)                                                           \
  [[maybe_unused]] static const ContentRegistration CONTENT_TYPE_NAME(__COUNTER__)( \
      typeid(__VA_ARGS__), &ContentTypeOf<__VA_ARGS__>, __FILE__)

// The registered class of this full name; null if there is none.
const ContentType* FindContentType(std::string_view name);
// The registered class of a component; null if it never registered.
const ContentType* FindContentType(const Component& component);
std::vector<const ContentType*> AllContentTypes();

#include "engine/scene/FieldTypes.h"  // how numbers, references, events, lists and records are read
