#pragma once
#include <filesystem>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/Describe.h"

// Templates: scenes, screens, levels and props as JSON with comments.
//
//   { "lists": { "Fruits": ["apple", "pear"] },
//     "FruitLevel": {                                    // the object's name; then its keys:
//       "FruitLevel::Basket": { "_items": "Fruit*", "OnFull": ["/.SetWinLevel(2)", "Lamp.SetActive(true)"] },
//       "children": {
//         "Lamp": { "like": "props/lamp", "at": [0, 5], "active": false },
//         "Fruit-#": { "repeat": "Fruits", "spread": [1.5, 0], "picture": "#" } } } }
//
// A key with a capital or `::` is a component by its full name, with its fields; several of one class stand
// in a list. Small keys belong to the rooms of the engine (see their Keys.cpp). Here live the place (`at`,
// `angle`, `scale`), `active`, `tag`, `layer`, and the calls `shown` and `hidden`.
//
// References are names. The object itself and all below it are searched first, then its parent and all below
// that, and so on up; the first circle with a hit decides, and two hits there are a mistake. What doesn't
// have the component that a field wants is no hit. "A/B" narrows, "." is the object itself, "/" the root; in
// lists also "Foot*", "*" (own children) and "**" (all below). "Bar:Progress" means one component of several.
// A class may name its usual partner: `Ref<Picture> _model = "."`, or "Steam?" where it may be missing; null
// wants none.
//
// Calls: "Pan.SetActive(true)"; without a target they are for the object itself, a manager goes by its class.
// The object's own operations come before its components'. `$` hands on the event's value. Bare words are
// texts, values of enumerations or names of objects.
//
// `repeat` takes a number, a list of differences, or the name of a list. `#` stands for the copy's number or
// word, in keys and values, also in lists of records; a difference may give its word as "#". In copies inside
// copies `##` is the outer one. `spread` sets them in a row and `scatter` all over an area, around `at`.
//
// `like` names another object of the file, or a file beside it or in game/. Objects merge key by key, lists
// are replaced, null removes, and a component takes the place of its base class's.
namespace Content {

// A mistake in a template, with its file, object and key.
class Mistake : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

// Makes the objects of "game/scenes/<name>.json" as roots of the active scene.
void MakeScene(std::string_view name);

// Makes the object that a template file describes: "game/levels/TeaLevel/level.json". Every field and
// reference of the subtree is set first, then the active ones wake. Throws `Mistake`; then nothing is left
// behind.
SceneObject& Make(std::string_view file, SceneObject* parent = nullptr);

// The same for a level that came from outside: any bytes are survived, and it may name only classes that are
// open to it (Foreign.h) and the pictures that it brings.
SceneObject& MakeForeign(const std::filesystem::path& file, SceneObject* parent = nullptr);

// The file's object as plain data, with everything that it is `like` merged in: for facts such as a level's
// icon.
Json Read(std::string_view file);
// The whole of a file from outside as plain data, within bounds. Throws `Mistake`.
Json ReadForeign(const std::filesystem::path& file);

// A copy of a living object with all that is below it, beside the original unless told otherwise. References
// inside it point into the copy, others stay.
SceneObject& Clone(const SceneObject& original, SceneObject* parent = nullptr);

// Every mistake of a file, for the check of all templates.
std::vector<std::string> MistakesOf(const std::filesystem::path& file);

// ---- For the rooms of the engine

// A group of small keys that a room understands: "picture", "width", "tint". `make` runs once for each object
// that has one of them. The components that the template names are there by then, though without their
// values: a maker takes what it needs with `GetOrAdd`, so that a class of the game takes the place of the
// engine's. `node` stays as it is until `Later` has run. Keys without a maker are plain facts, for
// `Read`.
using KeyMaker = void (*)(SceneObject& object, const Json& node, ContentReader& reader);
struct Keys {
  Keys(std::vector<std::string> names, KeyMaker make = nullptr);
};

// A key that stands beside the objects at the top of a file, such as the pictures that a level brings along.
struct FileKey {
  using Take = void (*)(const Json& value, const std::string& folder);
  FileKey(std::string name, Take take);
};

// Finds what is wrong with a call beyond the kinds of its values, such as a clip that its target doesn't
// have. Runs when everything is read; nothing wrong gives an empty text.
struct CallCheck {
  using Check = std::string (*)(Component& target, void* const* arguments);
  CallCheck(ContentTypeGetter type, std::vector<std::string> operations, Check check);
};

}  // namespace Content

// What a reference wants of an object, and where that begins.
struct FoundPart {
  Living* living = nullptr;
  void* start = nullptr;
  explicit operator bool() const { return living != nullptr; }
};

struct NameSearch;

// What reads one template. Field types and key makers use it to find what a name stands for.
class ContentReader {
 public:
  virtual ~ContentReader() = default;

  // The object that is being read.
  virtual SceneObject& Here() = 0;
  // Says where the mistake is, and what it is. Reading goes on after the key, so that all are found at once.
  [[noreturn]] void Fail(const std::string& what) { throw Content::Mistake(what); }
  // What works, but hardly as it is meant, such as a key that does nothing there. Only the check tells it.
  virtual void Slip(std::string_view key, const std::string& what) = 0;
  // Reads what stands under a key; a mistake in it is told with the key and ends only this.
  virtual void Under(std::string_view key, const std::function<void()>& read) = 0;
  // Runs when the whole subtree stands, before anything wakes: the time for references.
  virtual void Later(std::function<void()> connect) = 0;
  // What a name stands for: exactly one part, or any number where `many` is set.
  virtual std::vector<FoundPart> Find(const Json& name, const FieldType& reference, bool many) = 0;
  virtual NameSearch Names() = 0;
  // The same for something to make more of: an object of the template or a file, which never wakes.
  virtual FoundPart FindPrototype(const Json& name, const FieldType& reference) = 0;
  // Files from outside may not name every class.
  virtual bool MayName(const ContentType& type) const = 0;
  // The folder of the file that is being read, for pictures beside it.
  virtual const std::string& Folder() const = 0;
  // The keys of the file's first object: a level's own facts.
  virtual const Json& Facts() const = 0;
};

// Reads a value of any type that a field may have. References need the whole subtree: read them `Later`.
template <class T>
void ReadValue(T& value, const Json& json, ContentReader& reader) {
  const FieldType& type = FieldTypeOf<T>();
  type.read(type, &value, json, reader);
}
// What stands under a key; null if the key isn't there.
const Json* FindKey(const Json& node, const char* key);
// The value of a key, if it is there; else `value` stays and the answer is false.
template <class T>
bool ReadKey(T& value, const Json& node, const char* key, ContentReader& reader) {
  const Json* found = FindKey(node, key);
  if (!found) return false;
  reader.Under(key, [&] { ReadValue(value, *found, reader); });
  return true;
}
// A value of an enumeration, as small keys write it: "inside" for `Inside`.
template <class E>
E WordNamed(std::string word, ContentReader& reader) {
  if (!word.empty()) word[0] = static_cast<char>(std::toupper(static_cast<unsigned char>(word[0])));
  if (std::optional<E> value = EnumNamed<E>(word)) return *value;
  reader.Fail("\"" + word + "\" is no " + NameOfType(typeid(E)));
}
template <class E>
E ReadWord(const Json& json, ContentReader& reader) {
  std::string word;
  ReadValue(word, json, reader);
  return WordNamed<E>(std::move(word), reader);
}

// What copies one subtree: it knows which original became which copy.
class ContentCopier {
 public:
  virtual ~ContentCopier() = default;
  // The copy, where the original is inside the subtree; otherwise the original itself.
  virtual Living* Counterpart(Living* original) const = 0;
};

template <class T>
void CopyValue(T& to, const T& from, ContentCopier& copier) {
  const FieldType& type = FieldTypeOf<T>();
  type.copy(type, &to, &from, copier);
}
