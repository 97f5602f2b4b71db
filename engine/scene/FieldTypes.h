/*
 * Chooses for a C++ type how it is read from JSON and copied, by specialising FieldTraits.
 * FieldTypeOf takes the `type` table of a specialisation, or wraps its Read and Copy if it has
 * none. The tables are mostly constants that point to shared functions working on bare addresses,
 * with small lambdas for what depends on T. Lists, optionals and events point on to the tables of
 * their elements or arguments, so nested types are put together at compile time.
 */
#pragma once
#include <array>
#include <optional>

#include "engine/scene/Describe.h"

// ---- What is simple

void ReadField(bool& value, const Json& json, ContentReader& reader);
void ReadField(double& value, const Json& json, ContentReader& reader);
void ReadField(std::int64_t& value, const Json& json, ContentReader& reader);
void ReadField(std::string& value, const Json& json, ContentReader& reader);
void ReadField(Vec2& value, const Json& json, ContentReader& reader);
void ReadField(Vec3& value, const Json& json, ContentReader& reader);   // two numbers stand at depth 0
void ReadField(Color& value, const Json& json, ContentReader& reader);  // "#ff8a73" or up to four numbers
// Lets the templates below report a mistake without the definition of ContentReader.
[[noreturn]] void FailField(const std::string& what, ContentReader& reader);

template <class T>
struct PlainTraits {
  static void Copy(T& to, const T& from, ContentCopier&) { to = from; }
};

// Compiled once, in FieldTypes.cpp.
template <class T>
struct CommonTraits {
  static void Read(T& value, const Json& json, ContentReader& reader);
  static void Copy(T& to, const T& from, ContentCopier& copier);
  // Because this member exists, FieldTypeOf uses it and doesn't make a table in the including
  // file.
  static const FieldType type;
};
// These full specialisations win over the one for arithmetic types below, which is left with the
// likes of double and short.
template <>
struct FieldTraits<bool> : CommonTraits<bool> {};
template <>
struct FieldTraits<int> : CommonTraits<int> {};
template <>
struct FieldTraits<float> : CommonTraits<float> {};
template <>
struct FieldTraits<std::string> : CommonTraits<std::string> {};
template <>
struct FieldTraits<Vec2> : CommonTraits<Vec2> {};
template <>
struct FieldTraits<Vec3> : CommonTraits<Vec3> {};
template <>
struct FieldTraits<Color> : CommonTraits<Color> {};

template <class T>
struct FieldTraits<T, std::enable_if_t<std::is_arithmetic_v<T>>> : PlainTraits<T> {
  static void Read(T& value, const Json& json, ContentReader& reader) {
    // Whole numbers pass through 64 bits with their sign, so for an unsigned field -1 is still -1
    // when in_range refuses it, and 300 doesn't wrap round in a std::uint8_t.
    std::conditional_t<std::is_floating_point_v<T>, double, std::int64_t> wide{};
    ReadField(wide, json, reader);
    if constexpr (std::is_integral_v<T>) {
      if (!std::in_range<T>(wide)) FailField("the number is too big", reader);
    }
    value = static_cast<T>(wide);
  }
};

// ---- Enumerations, by the names of their values. One with more values than can be described specialises
// this.

template <class E>
struct EnumNames {
  static std::vector<std::pair<E, const char*>> All() {
    std::vector<std::pair<E, const char*>> names;
    // Finds just what BOOST_DESCRIBE_ENUM or its like has listed for E, in that order.
    boost::mp11::mp_for_each<boost::describe::describe_enumerators<E>>(
        [&](auto entry) { names.emplace_back(entry.value, entry.name); });
    return names;
  }
};

template <class E>
const char* NameOf(E value) {
  // Built once for each E. If two enumerators share a value, the first listed gives the name; a
  // value without a name gives an empty text.
  static const auto names = EnumNames<E>::All();
  for (const auto& [one, name] : names) {
    if (one == value) return name;
  }
  return "";
}

template <class E>
std::optional<E> EnumNamed(std::string_view text) {
  static const auto names = EnumNames<E>::All();
  for (const auto& [one, name] : names) {
    // Compared exactly, upper and lower case included.
    if (name == text) return one;
  }
  return {};
}

[[noreturn]] void FailEnum(const std::string& text, const std::type_info& type,
                           const std::vector<std::string>& names, ContentReader& reader);

template <class E>
struct FieldTraits<E, std::enable_if_t<std::is_enum_v<E>>> : PlainTraits<E> {
  static void Read(E& value, const Json& json, ContentReader& reader) {
    std::string text;
    // A whole number is accepted as text, so 2 arrives as "2". No enumerator can be called that,
    // so described enumerations can't be set by number.
    ReadField(text, json, reader);
    if (auto found = EnumNamed<E>(text)) {
      value = *found;
      return;
    }
    std::vector<std::string> names;
    for (const auto& [one, name] : EnumNames<E>::All()) names.emplace_back(name);
    FailEnum(text, typeid(E), names, reader);
  }
  // Written out instead of left to FieldTypeOf, because the ready-made table would lack `nameOf`.
  static constexpr FieldType type{
      .read = [](const FieldType&, void* value, const Json& json,
                 ContentReader& reader) { Read(*static_cast<E*>(value), json, reader); },
      .copy = [](const FieldType&, void* to, const void* from,
                 ContentCopier&) { *static_cast<E*>(to) = *static_cast<const E*>(from); },
      .nameOf = [](const void* value) { return NameOf(*static_cast<const E*>(value)); }};
};

// ---- References

void ReadReference(const FieldType& type, void* value, const Json& json, ContentReader& reader);
void CopyReference(const FieldType& type, void* to, const void* from, ContentCopier& copier);

namespace Describing {

template <class T>
constexpr FieldType ReferenceType() {
  FieldType type{&ReadReference, &CopyReference};
  type.target = &typeid(T);
  // A reference to a whole object leaves `part` null, which is how CopyReference tells the two
  // kinds apart.
  if constexpr (!std::is_same_v<T, SceneObject>) {
    // The cast also reaches an interface beside Component. The result is the address of the T,
    // which may differ from the component's, so it must not be cast back to Component.
    type.part = [](Component& component) -> void* { return dynamic_cast<T*>(&component); };
  }
  return type;
}

}  // namespace Describing

template <class T>
struct FieldTraits<Ref<T>> {
  static constexpr FieldType type = Describing::ReferenceType<T>();
  static void Read(Ref<T>& value, const Json& json, ContentReader& reader) {
    // The cast finds AnyRef inside Ref<T> wherever it lies; the table's functions, given a bare
    // address, expect it at the start.
    ReadReference(type, static_cast<AnyRef*>(&value), json, reader);
  }
  static void Copy(Ref<T>& to, const Ref<T>& from, ContentCopier& copier) {
    CopyReference(type, static_cast<AnyRef*>(&to), static_cast<const AnyRef*>(&from), copier);
  }
};

// Things to make more of. The field names an object of the template, which stays hidden and never wakes, or a
// file.
template <class T>
class Template {
 public:
  Template() = default;
  Template(const char* usualName) : _prototype(usualName) {}

  explicit operator bool() const { return static_cast<bool>(_prototype); }
  // A new, shown one; at the prototype's place unless a parent is given, then at the same place below that.
  T& Make(SceneObject* parent = nullptr) const;
  const T* operator->() const { return _prototype.operator->(); }

 private:
  friend struct FieldTraits<Template<T>>;
  // The shared functions take the address of a Template for that of an AnyRef, so this has to stay
  // the first member, and the class must not become virtual.
  Ref<T> _prototype;
};

SceneObject& MakeFromPrototype(const SceneObject& prototype, SceneObject* parent);
void ReadPrototype(const FieldType& type, void* value, const Json& json, ContentReader& reader);

template <class T>
T& Template<T>::Make(SceneObject* parent) const {
  if constexpr (std::is_same_v<T, SceneObject>) {
    return MakeFromPrototype(*_prototype, parent);
  } else {
    // The whole object that holds the prototype is made anew, and the component of the same type
    // is fetched from the new object.
    return *MakeFromPrototype(_prototype->Object(), parent).template Get<T>();
  }
}

template <class T>
struct FieldTraits<Template<T>> {
  static constexpr FieldType type = [] {
    FieldType made = Describing::ReferenceType<T>();
    // Differs from a Ref in reading alone; copying and `target` stay. ReadList compares this
    // pointer to keep templates out of its search for many parts.
    made.read = &ReadPrototype;
    return made;
  }();
};

// ---- Events: a call or a list of calls

// A call that a template bound, kept so that a clone can bind the same.
struct BoundCall {
  virtual ~BoundCall() = default;
  // Whose end makes it silent.
  virtual const Living* Target() const = 0;
  // `passed` points to the event's values in the order of `passes`, in the form in which Argument
  // stores them.
  virtual void Call(void* const* passed) const = 0;
  virtual std::shared_ptr<const BoundCall> CopiedBy(ContentCopier& copier) const = 0;
};
using BoundCallPointer = std::shared_ptr<const BoundCall>;
// `passes` are the types of what the event hands on.
std::vector<BoundCallPointer> ReadCalls(const Json& json, std::span<const ArgumentType> passes,
                                        ContentReader& reader);

void ReadEvent(const FieldType& type, void* value, const Json& json, ContentReader& reader);
void CopyEvent(const FieldType& type, void* to, const void* from, ContentCopier& copier);

template <class... Args>
struct EventTraits {
  // The table below holds a span of these, so they need static storage.
  static constexpr std::array<ArgumentType, sizeof...(Args)> kPasses{
      Describing::argumentType<typename Describing::Argument<Args>::Stored>...};
  static constexpr FieldType type{
      .read = &ReadEvent,
      .copy = &CopyEvent,
      .passes = kPasses,
      .bind = [](void* event, BoundCallPointer call) {
        // Target promises not to change the owner, but Callback is given it without const.
        auto* owner = const_cast<Living*>(call->Target());
        auto run = [call = call.get()](Args... args) {  // the event keeps the call as long as this
          // Copies the arguments into their stored form, where an object passed by reference or
          // pointer becomes a Ref. They last until the call returns, so a receiver must not keep
          // the addresses.
          std::tuple<typename Describing::Argument<Args>::Stored...> stored(args...);
          std::apply(
              [&](auto&... value) {
                // The null at the end also keeps the array from being empty for Event<>, which C++
                // doesn't allow.
                void* passed[] = {&value..., nullptr};
                call->Call(passed);
              },
              stored);
        };
        // `run` has taken its bare pointer before the move. It stays good because the shared_ptr
        // goes into the event together with the callback.
        static_cast<Event<Args...>*>(event)->Bind(Callback<Args...>(owner, run), std::move(call));
      }};
};
template <class... Args>
struct FieldTraits<Event<Args...>> : EventTraits<Args...> {};

// Compiled once, in FieldTypes.cpp.
template <class... Args>
struct CommonEventTraits {
  // Another event type gets the same treatment with a specialisation below and an instantiation in
  // FieldTypes.cpp; without the latter the linker misses this member.
  static const FieldType type;
};
template <>
struct FieldTraits<Event<>> : CommonEventTraits<> {};
template <>
struct FieldTraits<Event<bool>> : CommonEventTraits<bool> {};
template <>
struct FieldTraits<Event<int>> : CommonEventTraits<int> {};
template <>
struct FieldTraits<Event<float>> : CommonEventTraits<float> {};
template <>
struct FieldTraits<Event<std::string>> : CommonEventTraits<std::string> {};

// ---- Lists and records

void ReadList(const FieldType& type, void* value, const Json& json, ContentReader& reader);
void CopyList(const FieldType& type, void* to, const void* from, ContentCopier& copier);
void ReadOptional(const FieldType& type, void* value, const Json& json, ContentReader& reader);

template <class T>
struct FieldTraits<std::vector<T>> {
  // The shared code steps from element to element by `elementSize` and knows nothing of T.
  // `resize` needs a T that can be made without arguments.
  static constexpr FieldType type{
      .read = &ReadList,
      .copy = &CopyList,
      .element = &FieldTypeOf<T>(),
      .elementSize = sizeof(T),
      .items =
          [](void* value) {
            auto& list = *static_cast<std::vector<T>*>(value);
            return FieldType::Items{reinterpret_cast<char*>(list.data()), list.size()};
          },
      .resize = [](void* value,
                   std::size_t count) { *static_cast<std::vector<T>*>(value) = std::vector<T>(count); }};
};

template <class T, std::size_t N>
struct FieldTraits<std::array<T, N>> {
  // Leaving out `resize` is what marks the length as fixed for ReadList and CopyList.
  static constexpr FieldType type{.read = &ReadList,
                                  .copy = &CopyList,
                                  .element = &FieldTypeOf<T>(),
                                  .elementSize = sizeof(T),
                                  .items = [](void* value) {
                                    return FieldType::Items{static_cast<char*>(value), N};
                                  }};
};

template <class T>
struct FieldTraits<std::optional<T>> {
  // Treated as a list of no or one element, so CopyList serves here too: it resizes to 0 or 1 and
  // copies what is there.
  static constexpr FieldType type{
      .read = &ReadOptional,
      .copy = &CopyList,
      .element = &FieldTypeOf<T>(),
      .elementSize = sizeof(T),
      .items =
          [](void* value) {
            auto& one = *static_cast<std::optional<T>*>(value);
            // The null address goes with a count of 0, so loops over the items don't touch it.
            return one ? FieldType::Items{reinterpret_cast<char*>(&*one), 1} : FieldType::Items{nullptr, 0};
          },
      .resize =
          [](void* value, std::size_t count) {
            auto& one = *static_cast<std::optional<T>*>(value);
            // emplace returns a reference; the cast to void gives both branches the same type. The
            // new value replaces an old one, defaults included.
            count == 0 ? one.reset() : static_cast<void>(one.emplace());
          }};
};

// Has no `type`, since packed bits offer no element addresses for `items`. FieldTypeOf wraps Read
// and the inherited Copy instead.
template <>
struct FieldTraits<std::vector<bool>> : PlainTraits<std::vector<bool>> {
  static void Read(std::vector<bool>& list, const Json& json, ContentReader& reader);
};

// The fields of a described class or record, read from an object's keys and copied one by one.
void ReadFields(void* owner, const ContentType& type, const Json& json, ContentReader& reader);
// Both addresses must be the start of an object of the class that `type` describes, since offsets
// are added without a check.
void CopyFields(void* to, const void* from, const ContentType& type, ContentCopier& copier);
void ReadRecordField(const FieldType& type, void* value, const Json& json, ContentReader& reader);
void CopyRecordField(const FieldType& type, void* to, const void* from, ContentCopier& copier);

template <class T>
struct FieldTraits<T,
                   std::enable_if_t<std::is_class_v<T> && boost::describe::has_describe_members<T>::value>> {
  // Holds the getter and not the ContentType itself, which has vectors and is built at run time,
  // while this table is a constant.
  static constexpr FieldType type{
      .read = &ReadRecordField, .copy = &CopyRecordField, .record = &ContentTypeOf<T>};
};
