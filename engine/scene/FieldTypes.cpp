/*
 * Fills C++ values from JSON and copies them for clones, driven by the tables of FieldType.
 * ReadFields finds the field for a key and calls the `read` of its type; lists, optionals and
 * records call on from there to their elements, down to the ReadField overloads. CopyFields walks
 * the same tables over bases and fields. Wrong input ends in reader.Fail, which doesn't return, so
 * what was set before the mistake stays set.
 */
#include "engine/scene/FieldTypes.h"

#include <nlohmann/json.hpp>

#include "engine/scene/Content.h"
#include "engine/scene/ContentLookup.h"

namespace {

std::string Shown(const Json& json) {
  // With `replace`, broken UTF-8 is shown with a substitute character; by default dump would
  // throw, and the real message would be lost.
  std::string text = json.dump(-1, ' ', false, Json::error_handler_t::replace);
  constexpr std::size_t kLongest = 60;
  return text.size() > kLongest ? text.substr(0, kLongest) + "…" : text;
}

[[noreturn]] void FailKind(const char* wanted, const Json& json, ContentReader& reader) {
  reader.Fail("wants " + std::string(wanted) + ", not " + Shown(json));
}

}  // namespace

void FailField(const std::string& what, ContentReader& reader) { reader.Fail(what); }

void ReadField(bool& value, const Json& json, ContentReader& reader) {
  if (!json.is_boolean()) FailKind("true or false", json, reader);
  value = json.get<bool>();
}

void ReadField(double& value, const Json& json, ContentReader& reader) {
  if (!json.is_number()) FailKind("a number", json, reader);
  value = json.get<double>();
  // Beyond this, lengths and areas soon are no numbers any more.
  if (std::abs(value) > 1e9) reader.Fail("the number is too big");
}

void ReadField(std::int64_t& value, const Json& json, ContentReader& reader) {
  // 2.0 is refused here: the JSON library keeps it as a floating-point number.
  if (!json.is_number_integer()) FailKind("a whole number", json, reader);
  value = json.get<std::int64_t>();
}

void ReadField(std::string& value, const Json& json, ContentReader& reader) {
  // A copy's number may stand for a text.
  if (json.is_number_integer()) {
    value = json.dump();
  } else if (json.is_string()) {
    value = json.get<std::string>();
  } else {
    FailKind("a text", json, reader);
  }
}

namespace {

// Between `least` and `most` numbers.
std::vector<float> Numbers(const Json& json, std::size_t least, std::size_t most, const char* wanted,
                           ContentReader& reader) {
  // Callers may index the first `least` numbers without asking for the size; beyond that they must
  // check. Reading through the double overload applies its limit of 1e9 here too.
  std::vector<float> numbers;
  if (!json.is_array() || json.size() < least || json.size() > most) FailKind(wanted, json, reader);
  for (const Json& one : json) {
    if (!one.is_number()) FailKind(wanted, json, reader);
    double number = 0;
    ReadField(number, one, reader);
    numbers.push_back(static_cast<float>(number));
  }
  return numbers;
}

}  // namespace

void ReadField(Vec2& value, const Json& json, ContentReader& reader) {
  std::vector<float> numbers = Numbers(json, 2, 2, "two numbers", reader);
  value = {numbers[0], numbers[1]};
}

void ReadField(Vec3& value, const Json& json, ContentReader& reader) {
  std::vector<float> numbers = Numbers(json, 2, 3, "two or three numbers", reader);
  value = {numbers[0], numbers[1], numbers.size() > 2 ? numbers[2] : 0};
}

void ReadField(Color& value, const Json& json, ContentReader& reader) {
  const char* wanted = "a colour such as \"#ff8a73\", or three or four numbers";
  if (!json.is_string()) {
    std::vector<float> numbers = Numbers(json, 3, 4, wanted, reader);
    value = {numbers[0], numbers[1], numbers[2], numbers.size() > 3 ? numbers[3] : 1};
    return;
  }
  std::string text = json.get<std::string>();
  bool isHex = text.starts_with('#') && (text.size() == 7 || text.size() == 9) &&
               text.find_first_not_of("0123456789abcdefABCDEF", 1) == std::string::npos;
  if (!isHex) FailKind(wanted, json, reader);
  // The digits were checked above, so stoul finds a number, and eight hex digits fit into 32 bits.
  auto number = static_cast<unsigned>(std::stoul(text.substr(1), nullptr, 16));
  // "#ff8a7380" is 0xff8a7380: shifting by 8 leaves the colour 0xff8a73, and the last byte, 128,
  // gives an alpha of 128 / 255, about 0.5.
  value = text.size() == 7 ? Color::Hex(number) : Color::Hex(number >> 8, (number & 255) / 255.0f);
}

// ---- The common types, compiled here for all

template <class T>
void CommonTraits<T>::Read(T& value, const Json& json, ContentReader& reader) {
  // Read wide first, so that 3000000000 is reported instead of being cut down to another int.
  if constexpr (std::is_same_v<T, int>) {
    std::int64_t wide = 0;
    ReadField(wide, json, reader);
    if (!std::in_range<int>(wide)) reader.Fail("the number is too big");
    value = static_cast<int>(wide);
  } else if constexpr (std::is_same_v<T, float>) {
    double wide = 0;
    ReadField(wide, json, reader);
    value = static_cast<float>(wide);
  } else {
    ReadField(value, json, reader);
  }
}
template <class T>
void CommonTraits<T>::Copy(T& to, const T& from, ContentCopier&) {
  to = from;
}
template <class T>
const FieldType CommonTraits<T>::type = Describing::ownFieldType<T>;

// The bodies above are visible in this file alone, so a type that the header derives from
// CommonTraits needs its line here, or it won't link.
template struct CommonTraits<bool>;
template struct CommonTraits<int>;
template struct CommonTraits<float>;
template struct CommonTraits<std::string>;
template struct CommonTraits<Vec2>;
template struct CommonTraits<Vec3>;
template struct CommonTraits<Color>;

void FailEnum(const std::string& text, const std::type_info& type, const std::vector<std::string>& names,
              ContentReader& reader) {
  reader.Fail("\"" + text + "\" is no " + NameOfType(type) + NearName(text, names));
}

// ---- References

void ReadReference(const FieldType& type, void* value, const Json& json, ContentReader& reader) {
  // The field comes as a bare address, so AnyRef must lie at the very start of whatever uses this
  // function.
  auto& reference = *static_cast<AnyRef*>(value);
  reference.Clear();
  if (json.is_null()) return;
  // front() relies on Find to deliver at least one part or to fail.
  FoundPart part = reader.Find(json, type, false).front();
  reference.Point(part.start, *part.living);
}

void CopyReference(const FieldType& type, void* to, const void* from, ContentCopier& copier) {
  const auto& original = *static_cast<const AnyRef*>(from);
  auto& copy = *static_cast<AnyRef*>(to);
  copy = original;
  Living* living = original.LivingOrNull();
  Living* counterpart = living ? copier.Counterpart(living) : nullptr;
  // Equal when the reference is empty, both being null, and when the copier gives back the same
  // thing. The plain copy above is then already right.
  if (counterpart == living) return;
  // `part` turns the component into the address of the wanted type, which may differ from the
  // component's own. A reference to a whole object has no `part`.
  if (type.part) {
    copy.Point(type.part(dynamic_cast<Component&>(*counterpart)), *counterpart);
  } else {
    copy.Point(dynamic_cast<SceneObject*>(counterpart), *counterpart);
  }
}

void ReadPrototype(const FieldType& type, void* value, const Json& json, ContentReader& reader) {
  auto& reference = *static_cast<AnyRef*>(value);
  reference.Clear();
  if (json.is_null()) return;
  FoundPart part = reader.FindPrototype(json, type);
  reference.Point(part.start, *part.living);
}

// ---- Events

void ReadEvent(const FieldType& type, void* value, const Json& json, ContentReader& reader) {
  for (BoundCallPointer& call : ReadCalls(json, type.passes, reader)) type.bind(value, std::move(call));
}

// The event keeps its calls without their type, and static_pointer_cast checks nothing: what
// `bind` hands to an event has to be a BoundCall.
void CopyEvent(const FieldType& type, void* to, const void* from, ContentCopier& copier) {
  for (const auto& call : static_cast<const AnyEvent*>(from)->BoundCalls())
    type.bind(to, std::static_pointer_cast<const BoundCall>(call)->CopiedBy(copier));
}

template <class... Args>
const FieldType CommonEventTraits<Args...>::type = EventTraits<Args...>::type;

template struct CommonEventTraits<>;
template struct CommonEventTraits<bool>;
template struct CommonEventTraits<int>;
template struct CommonEventTraits<float>;
template struct CommonEventTraits<std::string>;

// ---- Lists and records

void ReadList(const FieldType& type, void* value, const Json& json, ContentReader& reader) {
  std::vector<const Json*> entries;
  if (json.is_array()) {
    for (const Json& entry : json) entries.push_back(&entry);
  } else {
    // A single value stands for a list of one. An array is always taken apart, though: for a list
    // of Vec2, [3, 4] is two entries that both fail, and [[3, 4]] is one point.
    entries.push_back(&json);
  }
  const FieldType& element = *type.element;
  // Without `resize` the length is fixed. An array of four refuses five entries; given two, it
  // keeps its last two values as they were.
  if (!type.resize && entries.size() > type.items(value).count)
    reader.Fail("wants at most " + std::to_string(type.items(value).count) + " values");

  // Template fields have a `target` as well but read with ReadPrototype, one thing for an entry,
  // so they take the ordinary way below.
  if (element.target && type.resize && element.read == &ReadReference) {
    std::vector<FoundPart> parts;  // a wildcard may stand for any number
    for (const Json* entry : entries) {
      if (entry->is_null()) {
        parts.emplace_back();
      } else {
        for (FoundPart part : reader.Find(*entry, element, true)) parts.push_back(part);
      }
    }
    // The length is known only after the search: an entry that finds three parts, followed by
    // null, makes a list of four whose last reference stays empty.
    type.resize(value, parts.size());
    char* first = type.items(value).first;
    for (std::size_t i = 0; i < parts.size(); ++i) {
      if (parts[i])
        reinterpret_cast<AnyRef*>(first + i * type.elementSize)->Point(parts[i].start, *parts[i].living);
    }
    return;
  }

  if (type.resize) type.resize(value, entries.size());
  // Asked for after resizing, because resizing replaces the storage.
  char* first = type.items(value).first;
  for (std::size_t i = 0; i < entries.size(); ++i) {
    reader.Under(std::to_string(i),
                 [&] { element.read(element, first + i * type.elementSize, *entries[i], reader); });
  }
}

void CopyList(const FieldType& type, void* to, const void* from, ContentCopier& copier) {
  FieldType::Items originals = type.items(const_cast<void*>(from));
  // An std::array has no `resize`; both sides then have the same length by their type.
  if (type.resize) type.resize(to, originals.count);
  char* first = type.items(to).first;
  for (std::size_t i = 0; i < originals.count; ++i) {
    std::size_t offset = i * type.elementSize;
    type.element->copy(*type.element, first + offset, originals.first + offset, copier);
  }
}

void ReadOptional(const FieldType& type, void* value, const Json& json, ContentReader& reader) {
  // Makes a fresh value to read into, or none for null. `items` has an address to give only after
  // this.
  type.resize(value, json.is_null() ? 0 : 1);
  if (!json.is_null()) type.element->read(*type.element, type.items(value).first, json, reader);
}

// The bits of this list have no addresses of their own, so ReadList can't fill it. Unlike there, a
// single value isn't taken for a list.
void FieldTraits<std::vector<bool>>::Read(std::vector<bool>& list, const Json& json, ContentReader& reader) {
  list.clear();
  if (!json.is_array()) FailKind("a list", json, reader);
  for (const Json& entry : json) {
    bool one = false;
    ReadField(one, entry, reader);
    list.push_back(one);
  }
}

void ReadFields(void* owner, const ContentType& type, const Json& json, ContentReader& reader) {
  if (!json.is_object()) FailKind("an object", json, reader);
  // Goes by the keys that are there, so a field without a key keeps its value.
  for (const auto& [key, value] : json.items()) {
    reader.Under(key, [&, &key = key, &value = value] {
      auto found = FindField(type, key);
      if (!found)
        reader.Fail(std::string(ShortName(type.name)) + " has no such field" +
                    NearName(key, NamesOfFields(type)));
      const FieldType& fieldType = *found->field->type;
      // Two steps lead to the field: `found->offset` to the base that declares it, then In to the
      // field. A base at 16 and a field at 8 give owner + 24.
      fieldType.read(fieldType, found->field->In(static_cast<char*>(owner) + found->offset), value, reader);
    });
  }
}

void CopyFields(void* to, const void* from, const ContentType& type, ContentCopier& copier) {
  for (const ContentBase& base : type.bases) {
    CopyFields(static_cast<char*>(to) + base.offset, static_cast<const char*>(from) + base.offset, *base.type,
               copier);
  }
  for (const ContentField& field : type.fields)
    field.type->copy(*field.type, field.In(to), field.In(from), copier);
}

void ReadRecordField(const FieldType& type, void* value, const Json& json, ContentReader& reader) {
  // The getter builds the record's ContentType at its first call, so the record needs no entry in
  // the registry to be read.
  ReadFields(value, type.record(), json, reader);
}
void CopyRecordField(const FieldType& type, void* to, const void* from, ContentCopier& copier) {
  CopyFields(to, from, type.record(), copier);
}
