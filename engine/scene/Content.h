#pragma once
#include <filesystem>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/Describe.h"

// Templates: scenes, screens, levels and props as JSON with comments.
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

// The same for a level that came from outside: any bytes are survived, and it may name only engine, kit and
// level classes and the pictures that it brings.
SceneObject& MakeForeign(const std::filesystem::path& file, SceneObject* parent = nullptr);

// The file's object as plain data, with everything that it is `like` merged in: for facts such as a level's
// icon.
Json Read(std::string_view file);

// A copy of a living object with all that is below it, beside the original unless told otherwise. References
// inside it point into the copy, others stay.
SceneObject& Clone(const SceneObject& original, SceneObject* parent = nullptr);

// Every mistake of a file, for the check of all templates.
std::vector<std::string> MistakesOf(const std::filesystem::path& file);

// ---- For the rooms of the engine

// A group of small keys that a room understands: "picture", "width", "tint". `make` runs for each object that
// has one of them, before components are made; what needs references is left to `reader.Later`.
using KeyMaker = void (*)(SceneObject& object, const Json& node, ContentReader& reader);
struct Keys {
  Keys(std::vector<std::string> names, KeyMaker make);
};

}  // namespace Content

// What reads one template. Field types and key makers use it to find what a name stands for.
class ContentReader {
 public:
  virtual ~ContentReader() = default;

  // The object whose fields are being read.
  virtual SceneObject& Here() = 0;
  // Says where the mistake is, and what it is.
  [[noreturn]] virtual void Fail(const std::string& what) = 0;
  // Runs when the whole subtree stands, before anything wakes.
  virtual void Later(std::function<void()> connect) = 0;

  // Looks a name up as templates do: here and below, then around each parent; the first circle with a hit
  // decides. `accept` gives what the field wants of an object, or null. With a wildcard there may be many,
  // else exactly one.
  using Accept = std::function<Living*(SceneObject&)>;
  virtual std::vector<Living*> Find(const std::string& name, const Accept& accept) = 0;
  // The folder of the file that is being read, for pictures beside it.
  virtual const std::string& Folder() const = 0;
};

// What copies one subtree: it knows which original became which copy.
class ContentCopier {
 public:
  virtual ~ContentCopier() = default;
  // The copy, where the original is inside the subtree; otherwise the original itself.
  virtual Living* Counterpart(Living* original) const = 0;
};
