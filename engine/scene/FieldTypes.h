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
[[noreturn]] void FailField(const std::string& what, ContentReader& reader);

template <class T>
struct PlainTraits {
  static void Copy(T& to, const T& from, ContentCopier&) { to = from; }
};

template <class T>
struct FieldTraits<
    T, std::enable_if_t<std::is_same_v<T, bool> || std::is_same_v<T, std::string> ||
                        std::is_same_v<T, Vec2> || std::is_same_v<T, Vec3> || std::is_same_v<T, Color>>>
    : PlainTraits<T> {
  static void Read(T& value, const Json& json, ContentReader& reader) { ReadField(value, json, reader); }
};

template <class T>
struct FieldTraits<T, std::enable_if_t<std::is_arithmetic_v<T> && !std::is_same_v<T, bool>>>
    : PlainTraits<T> {
  static void Read(T& value, const Json& json, ContentReader& reader) {
    std::conditional_t<std::is_floating_point_v<T>, double, std::int64_t> wide{};
    ReadField(wide, json, reader);
    value = static_cast<T>(wide);
  }
};

// ---- Enumerations, by the names of their values. One with more values than can be described specialises
// this.

template <class E>
struct EnumNames {
  static std::vector<std::pair<E, const char*>> All() {
    std::vector<std::pair<E, const char*>> names;
    boost::mp11::mp_for_each<boost::describe::describe_enumerators<E>>(
        [&](auto entry) { names.emplace_back(entry.value, entry.name); });
    return names;
  }
};

template <class E>
const char* NameOf(E value) {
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
    if (name == text) return one;
  }
  return {};
}

template <class E>
struct FieldTraits<E, std::enable_if_t<std::is_enum_v<E>>> : PlainTraits<E> {
  static void Read(E& value, const Json& json, ContentReader& reader) {
    std::string text;
    ReadField(text, json, reader);
    if (auto found = EnumNamed<E>(text)) {
      value = *found;
    } else {
      FailField("\"" + text + "\" is no " + NameOfType(typeid(E)), reader);
    }
  }
};

// ---- References

// What a field of type T wants of an object: itself, or its component.
template <class T>
Living* PartOf(SceneObject& object) {
  if constexpr (std::is_same_v<T, SceneObject>) {
    return &object;
  } else {
    return dynamic_cast<Living*>(object.Get<T>().OrNull());
  }
}

// One name gives one part, or fails; a wildcard gives any number.
std::vector<Living*> FindParts(const Json& json, Living* (*part)(SceneObject&), bool many,
                               const std::type_info& type, ContentReader& reader);
Living* CopiedPart(Living* original, ContentCopier& copier);

template <class T>
struct FieldTraits<Ref<T>> {
  static void Read(Ref<T>& value, const Json& json, ContentReader& reader) {
    if (json.is_null()) {
      value = nullptr;
    } else {
      value = dynamic_cast<T*>(FindParts(json, &PartOf<T>, false, typeid(T), reader).front());
    }
  }
  static void Copy(Ref<T>& to, const Ref<T>& from, ContentCopier& copier) {
    to = from ? Ref<T>(dynamic_cast<T*>(CopiedPart(dynamic_cast<Living*>(from.OrNull()), copier))) : from;
  }
};

// Things to make more of. The field names an object of the template, which stays hidden and never wakes, or a
// file.
template <class T>
class Template {
 public:
  explicit operator bool() const { return static_cast<bool>(_prototype); }
  // A new, shown one; at the prototype's place unless a parent is given, then at the same place below that.
  T& Make(SceneObject* parent = nullptr) const;
  const T* operator->() const { return _prototype.operator->(); }

 private:
  friend struct FieldTraits<Template<T>>;
  Ref<T> _prototype;
};

SceneObject& MakeFromPrototype(const SceneObject& prototype, SceneObject* parent);

template <class T>
T& Template<T>::Make(SceneObject* parent) const {
  const T& prototype = *_prototype;
  const SceneObject& object = [&]() -> const SceneObject& {
    if constexpr (std::is_same_v<T, SceneObject>) {
      return prototype;
    } else {
      return prototype.Object();
    }
  }();
  SceneObject& made = MakeFromPrototype(object, parent);
  if constexpr (std::is_same_v<T, SceneObject>) {
    return made;
  } else {
    return *made.Get<T>();
  }
}

template <class T>
struct FieldTraits<Template<T>> {
  static void Read(Template<T>& value, const Json& json, ContentReader& reader) {
    FieldTraits<Ref<T>>::Read(value._prototype, json, reader);
  }
  static void Copy(Template<T>& to, const Template<T>& from, ContentCopier& copier) {
    FieldTraits<Ref<T>>::Copy(to._prototype, from._prototype, copier);
  }
};

// ---- Events: a call or a list of calls

// A call that a template bound, kept so that a clone can bind the same.
struct BoundCall {
  virtual ~BoundCall() = default;
  virtual const Living* Target() const = 0;
  virtual void Call(void* const* passed) const = 0;
  virtual std::shared_ptr<const BoundCall> CopiedBy(ContentCopier& copier) const = 0;
};
std::vector<std::shared_ptr<const BoundCall>> ReadCalls(const Json& json, std::vector<FieldTypeGetter> passes,
                                                        ContentReader& reader);

template <class... Args>
struct FieldTraits<Event<Args...>> {
  static void Read(Event<Args...>& event, const Json& json, ContentReader& reader) {
    for (auto& call : ReadCalls(json, {&FieldTypeOf<std::remove_cvref_t<Args>>...}, reader))
      Bind(event, call);
  }
  static void Copy(Event<Args...>& to, const Event<Args...>& from, ContentCopier& copier) {
    for (const auto& call : from.BoundCalls())
      Bind(to, std::static_pointer_cast<const BoundCall>(call)->CopiedBy(copier));
  }

 private:
  static void Bind(Event<Args...>& event, std::shared_ptr<const BoundCall> call) {
    event.Bind(
        Callback<Args...>(const_cast<Living*>(call->Target()),
                          [call](Args... args) {
                            void* passed[] = {const_cast<void*>(static_cast<const void*>(&args))..., nullptr};
                            call->Call(passed);
                          }),
        call);
  }
};

// ---- Lists and records

template <class T>
struct IsRef : std::false_type {};
template <class T>
struct IsRef<Ref<T>> : std::true_type {
  using Target = T;
};

template <class T>
struct FieldTraits<std::vector<T>> {
  static void Read(std::vector<T>& list, const Json& json, ContentReader& reader) {
    list.clear();
    auto readOne = [&](const Json& entry) {
      if constexpr (IsRef<T>::value) {
        using Target = typename IsRef<T>::Target;
        if (entry.is_null()) {
          list.emplace_back();
          return;
        }
        for (Living* part : FindParts(entry, &PartOf<Target>, true, typeid(Target), reader)) {
          list.push_back(dynamic_cast<Target*>(part));
        }
      } else {
        T value{};
        FieldTraits<T>::Read(value, entry, reader);
        list.push_back(std::move(value));
      }
    };
    if (!json.is_array()) return readOne(json);
    for (const Json& entry : json) readOne(entry);
  }
  static void Copy(std::vector<T>& to, const std::vector<T>& from, ContentCopier& copier) {
    to.clear();
    for (const auto& one : from) {
      T copy{};
      FieldTraits<T>::Copy(copy, one, copier);
      to.push_back(std::move(copy));
    }
  }
};

template <class T, std::size_t N>
struct FieldTraits<std::array<T, N>> {
  static void Read(std::array<T, N>& list, const Json& json, ContentReader& reader) {
    if (!json.is_array() || json.size() > N)
      FailField("wants a list of at most " + std::to_string(N), reader);
    for (std::size_t i = 0; i < json.size(); ++i) FieldTraits<T>::Read(list[i], json[i], reader);
  }
  static void Copy(std::array<T, N>& to, const std::array<T, N>& from, ContentCopier& copier) {
    for (std::size_t i = 0; i < N; ++i) FieldTraits<T>::Copy(to[i], from[i], copier);
  }
};

template <class T>
struct FieldTraits<std::optional<T>> {
  static void Read(std::optional<T>& value, const Json& json, ContentReader& reader) {
    value.reset();
    if (!json.is_null()) FieldTraits<T>::Read(value.emplace(), json, reader);
  }
  static void Copy(std::optional<T>& to, const std::optional<T>& from, ContentCopier& copier) {
    to.reset();
    if (from) FieldTraits<T>::Copy(to.emplace(), *from, copier);
  }
};

// The fields of a described class or record, read from an object's keys and copied one by one.
void ReadFields(void* owner, const ContentType& type, const Json& json, ContentReader& reader);
void CopyFields(void* to, const void* from, const ContentType& type, ContentCopier& copier);

template <class T>
struct FieldTraits<T,
                   std::enable_if_t<std::is_class_v<T> && boost::describe::has_describe_members<T>::value>> {
  static void Read(T& value, const Json& json, ContentReader& reader) {
    ReadFields(&value, ContentTypeOf<T>(), json, reader);
  }
  static void Copy(T& to, const T& from, ContentCopier& copier) {
    CopyFields(&to, &from, ContentTypeOf<T>(), copier);
  }
};
