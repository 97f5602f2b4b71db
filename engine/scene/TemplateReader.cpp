/*
 * Builds living objects from template nodes in two passes. Fill first makes the objects, attaches
 * their components and runs the makers of their other keys; reading of component fields is put off
 * with Later, since a field may name an object that comes further down. RunLater then does the
 * waiting work and lets FindPartners look up references that have a usual name. Throughout,
 * `_here` and `_keys` say what is being read, so that Try can note a mistake with its place and go
 * on.
 */
#include "engine/scene/TemplateReader.h"

#include <nlohmann/json.hpp>
#include <set>

#include "engine/scene/Foreign.h"
#include "engine/scene/WorldKeeper.h"

namespace {

// A key may concern several rooms.
using KeyMakers = std::map<std::string, std::vector<Content::KeyMaker>, std::less<>>;
// Made on first use and never destroyed, so that Content::Keys constants can register themselves
// during static initialisation, in whatever order that runs.
KeyMakers& AllKeyMakers() {
  static KeyMakers& makers = *new KeyMakers;
  return makers;
}

// Fill asks this before it looks for key makers, so a registered key must not start with a capital
// or contain "::". The cast is needed because std::isupper is undefined for negative values.
bool IsClassName(std::string_view key) {
  return !key.empty() && (std::isupper(static_cast<unsigned char>(key[0])) || key.find("::") != key.npos);
}

std::vector<std::string> NamesOfClasses() {
  std::vector<std::string> names;
  for (const ContentType* type : AllContentTypes()) {
    if (type->make) names.push_back(type->name);
  }
  return names;
}

// ---- Place, and the other keys that belong to every object

void MakePlace(SceneObject& object, const Json& node, ContentReader& reader) {
  Vec3 place;
  if (ReadKey(place, node, "at", reader)) object.SetLocalPosition(place);
  reader.Under("angle", [&] {
    auto angle = node.find("angle");
    if (angle == node.end()) return;
    Vec3 angles;
    // A single number is a turn about z.
    angle->is_array() ? ReadValue(angles, *angle, reader) : ReadValue(angles.z, *angle, reader);
    object.SetLocalAngles(angles);
  });
  reader.Under("scale", [&] {
    auto scale = node.find("scale");
    if (scale == node.end()) return;
    // A number scales all axes alike: 2 gives (2, 2, 2). A list of two leaves depth alone: [2, 3]
    // gives (2, 3, 1).
    Vec3 factors(1, 1, 1);
    if (scale->is_array()) {
      ReadValue(factors, *scale, reader);
      if (scale->size() == 2) factors.z = 1;
    } else {
      ReadValue(factors.x, *scale, reader);
      factors = {factors.x, factors.x, factors.x};
    }
    object.SetScale(factors);
  });
  bool active = true;
  if (ReadKey(active, node, "active", reader)) object.SetActive(active);
  std::string name;
  if (ReadKey(name, node, "tag", reader)) object.SetTag(name);
  if (ReadKey(name, node, "layer", reader)) object.SetLayer(name);
}

const Content::Keys placeKeys({"at", "angle", "scale", "active", "tag", "layer"}, &MakePlace);

}  // namespace

// A name without a maker is still registered: Fill then accepts the key and does nothing with it.
Content::Keys::Keys(std::vector<std::string> names, KeyMaker make) {
  for (std::string& name : names) {
    std::vector<KeyMaker>& makers = AllKeyMakers()[std::move(name)];
    if (make) makers.push_back(make);
  }
}

// For an object Door below the root Room and the keys Hinge and angle, the place reads "Room/Door:
// Hinge.angle". The climb stops at a root of this build, so parents outside the template don't
// show.
void TemplateReader::Note(const char* what) {
  std::string place;
  for (const SceneObject* object = _here; object; object = object->Parent()) {
    place = object->Name() + (place.empty() ? "" : "/") + place;
    if (std::ranges::find(_roots, object) != _roots.end()) break;
  }
  for (std::size_t i = 0; i < _keys.size(); ++i) place += (i == 0 ? ": " : ".") + _keys[i];
  _tally.AddMistake(place + ": " + what);
}

void TemplateReader::Slip(std::string_view key, const std::string& what) {
  if (_tally.limits.tellsSlips) Under(key, [&] { Fail(what); });
}

void TemplateReader::Under(std::string_view key, const std::function<void()>& read) {
  _keys.emplace_back(key);
  Try(read);
  _keys.pop_back();
}

void TemplateReader::Try(const std::function<void()>& read) {
  std::size_t depth = _keys.size();
  try {
    read();
  } catch (const TemplateTally::GivenUp&) {
    throw;
  } catch (const std::exception& fault) {
    Note(fault.what());
  }
  _keys.resize(depth);
}

bool TemplateReader::MayName(const ContentType& type) const {
  return !_tally.limits.isForeign || Foreign::MayHave(type);
}

// Whatever a file asks for, it can't keep the game busy for ever.
NameSearch TemplateReader::Names() {
  _tally.CountLooks(_objects);
  return {*_here, _roots};
}

// Remembers the object and keys of this moment, so that a mistake made later is still told with
// the right place. What `connect` refers to must last until Build has run it.
void TemplateReader::Later(std::function<void()> connect) {
  _later.push_back({_here, _keys, std::move(connect)});
}

// The nodes must outlive this call, since waiting work refers to their JSON. A reader serves one
// Build: `_roots` is never emptied, and `_roots[i]` has to belong to `nodes[i]`.
std::vector<SceneObject*> TemplateReader::Build(const std::vector<TemplateNode>& nodes, SceneObject* parent) {
  if (!nodes.empty()) _facts = nodes.front().keys;
  // All roots exist before the first is filled, so a search for names covers them all.
  for (const TemplateNode& node : nodes) _roots.push_back(&WorldKeeper::BeginBuild(node.name, parent));
  try {
    for (std::size_t i = 0; i < nodes.size(); ++i) Fill(*_roots[i], nodes[i]);
    RunLater();
  } catch (const TemplateTally::GivenUp& reason) {
    // Added directly, because AddMistake may itself give up. What was built so far is returned.
    _tally.mistakes.emplace_back(reason.what());
  } catch (...) {
    for (SceneObject* root : _roots) World::Destroy(*root);
    throw;
  }
  return _roots;
}

void TemplateReader::Fill(SceneObject& object, const TemplateNode& node) {
  _here = &object;
  ++_objects;
  _tally.CountObject();
  _tally.CountLetters(node.keys);
  std::vector<Content::KeyMaker> makers;
  for (const auto& [key, value] : node.keys.items()) {
    if (IsClassName(key)) {
      AddComponent(key, value);
      continue;
    }
    auto known = AllKeyMakers().find(key);
    if (known == AllKeyMakers().end()) {
      Under(key, [&] {
        std::vector<std::string> names;
        for (const auto& [name, make] : AllKeyMakers()) names.push_back(name);
        Fail("there is no such key" + NearName(_keys.back(), names));
      });
      continue;
    }
    for (Content::KeyMaker make : known->second) {
      // One maker may stand behind several keys but runs once per object: "at" and "scale"
      // together call MakePlace a single time. Makers run after the loop, when the object's
      // components are attached.
      if (std::ranges::find(makers, make) == makers.end()) makers.push_back(make);
    }
  }
  for (Content::KeyMaker make : makers) {
    Try([&] { make(object, node.keys, *this); });
  }
  for (const TemplateNode& child : node.children) {
    Fill(World::NewObject(child.name, &object), child);
    // Filling the child has moved `_here`.
    _here = &object;
  }
}

// A list as value attaches one component per entry. Each mistake here skips the class, and the
// rest of the object is still read.
void TemplateReader::AddComponent(const std::string& className, const Json& values) {
  Under(className, [&] {
    const ContentType* type = FindContentType(className);
    if (!type) type = FindContentType(className, _folder);  // the name was made of a copy's word
    if (!type || !type->component) Fail("there is no such class" + NearName(className, NamesOfClasses()));
    if (!MayName(*type)) Fail("a level from outside may not use this class");
    if (!type->make) Fail("is only a base of other classes");
    auto add = [&](const Json& fields) {
      Component& component = _here->Attach(std::unique_ptr<Component>(type->make()));
      Later(
          [this, type, &component, &fields] { ReadFields(type->StartOf(component), *type, fields, *this); });
    };
    if (!values.is_array()) return add(values);
    for (const Json& one : values) add(one);
  });
}

void TemplateReader::RunLater() {
  // Goes by index and moves each entry out first, since work that calls Later may make the vector
  // reallocate.
  for (std::size_t i = 0; i < _later.size(); ++i) {  // grows meanwhile
    Waiting waiting = std::move(_later[i]);
    _here = waiting.here;
    _keys = std::move(waiting.keys);
    Try(waiting.connect);
  }
  _keys.clear();
  for (SceneObject* root : _roots) {
    for (Ref<Component> component : root->FindAll<Component>()) FindPartners(*component);
  }
}

// Fills references that have a usual name, as if the file had written that name. A "?" at its end
// means that the partner may be missing: "Lamp?" looks for "Lamp" and passes over it silently if
// there is none.
void TemplateReader::FindPartners(Component& component) {
  const ContentType* type = FindContentType(component);
  if (!type) return;
  _here = &component.Object();
  auto find = [&](const FieldType& field, AnyRef& reference, const char* name) {
    if (!reference.UsualName()) return;
    std::string partner = reference.UsualName();
    bool mayBeMissing = partner.ends_with('?');
    if (mayBeMissing) partner.pop_back();
    Under(type->name, [&] {
      Under(name, [&] {
        if (!mayBeMissing || !Names().Find(partner, field).empty())
          field.read(field, &reference, Json(partner), *this);
      });
    });
  };
  VisitReferences(*type, type->StartOf(component), find);
}

// Gives exactly one part, or several if `many` is set and the name has a wildcard. Everything else
// fails, and the message tells apart a name with several meanings, an object that lacks the part,
// and no such object.
std::vector<FoundPart> TemplateReader::Find(const Json& name, const FieldType& reference, bool many) {
  if (!name.is_string()) Fail("wants the name of an object");
  auto text = name.get<std::string>();
  NameSearch names = Names();
  std::vector<FoundPart> found = names.Find(text, reference);
  if (found.size() == 1 || (many && !found.empty() && HasWildcard(text))) return found;
  std::string wanted = reference.part ? NameOfType(*reference.target) : "object";
  if (!found.empty()) {
    std::string paths;
    for (const FoundPart& part : found) paths += (paths.empty() ? "" : " and ") + part.living->Path();
    Fail("\"" + text + "\" may mean " + paths);
  }
  if (!names.Find(text, [](SceneObject&) { return true; }).empty()) Fail("\"" + text + "\" has no " + wanted);
  std::string with = reference.part ? " with a " + wanted : "";
  Fail("there is no object \"" + text + "\"" + with + NearName(text, names.AllNames()));
}

// Objects already built come before files. Either way the prototype is made inactive, as it is
// there only to be copied.
FoundPart TemplateReader::FindPrototype(const Json& name, const FieldType& reference) {
  std::optional<std::string> file;
  if (name.is_string() && !_tally.limits.isForeign &&
      Names().Find(name.get<std::string>(), reference).empty())
    file = FindTemplateFile(name.get<std::string>(), _folder);
  if (!file) {
    FoundPart part = Find(name, reference, false).front();
    auto* component = dynamic_cast<Component*>(part.living);
    (component ? component->Object() : dynamic_cast<SceneObject&>(*part.living)).SetActive(false);
    return part;
  }
  // The file's object hangs below the first root, so it ends together with it.
  SceneObject* prototype = BuildFile(*file, *_roots[0], _tally);
  if (!prototype) Fail("the file " + *file + " can't be used");
  prototype->SetActive(false);
  FoundPart part = PartOf(*prototype, reference);
  if (!part) Fail(*file + " has no " + NameOfType(*reference.target));
  return part;
}
