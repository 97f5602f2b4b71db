/*
 * Resolves `like` by turning each file's JSON into a tree of Objects and merging those on demand.
 * Open builds the tree, whose nodes point into the JSON that their File keeps. Merged(Object)
 * merges the children first, asks FindLike which object is meant, merges that one too and lays its
 * own keys over a copy of it. FindLike searches the object's own file before FindFile opens
 * another. Finished results stay in the Objects, and mistakes end up in the caller's tally.
 */
#include "engine/scene/TemplateLikes.h"

#include <nlohmann/json.hpp>

#include "engine/base/Files.h"
#include "engine/scene/ContentLookup.h"

struct TemplateLikes::Object {
  std::string name;
  // Points into the JSON of `file`, which must not be changed once the tree stands.
  const Json* keys;
  Object* parent;
  File* file;
  std::vector<std::unique_ptr<Object>> children;
  bool isOpen = false;  // while it is being merged
  std::optional<Json> merged;

  std::string Path() const { return parent ? parent->Path() + "/" + name : name; }
};

struct TemplateLikes::File {
  std::string folder;
  Json json;
  std::vector<std::unique_ptr<Object>> objects;
};

namespace {

// The component among the keys whose class is a base of this one.
Json::iterator FindBaseOf(const std::string& className, Json& keys) {
  const ContentType* type = FindContentType(className);
  if (!type) return keys.end();
  for (auto one = keys.begin(); one != keys.end(); ++one) {
    const ContentType* base = FindContentType(one.key());
    if (base && type->IsA(*base)) return one;
  }
  return keys.end();
}

// Rebuilds the whole object, since a key can't be changed in place. Iterators into `keys` are dead
// afterwards.
void Rename(Json& keys, const std::string& from, const std::string& to) {
  Json renamed = Json::object();
  for (auto& [key, value] : keys.items()) renamed[key == from ? to : key] = std::move(value);
  keys = std::move(renamed);
}

// Writes out the names of the classes in an object, its copies and its children. A file means its own
// folder's classes, also where it is merged into a level that has others of the same short names.
void NameClassesFully(Json& keys, const std::string& folder) {
  if (keys.is_array()) {
    for (Json& difference : keys) NameClassesFully(difference, folder);
  }
  if (!keys.is_object()) return;
  // Collected first, because Rename replaces the very object that the loop above walks through.
  std::vector<std::pair<std::string, std::string>> renamed;
  for (auto& [key, value] : keys.items()) {
    if (key == "repeat") NameClassesFully(value, folder);
    if (key == "children" && value.is_object()) {
      for (Json& child : value) NameClassesFully(child, folder);
    }
    const ContentType* type = FindContentType(key, folder);
    if (type && type->name != key) renamed.emplace_back(key, type->name);
  }
  for (const auto& [from, to] : renamed) Rename(keys, from, to);
}

// Children that were to change one of the other object's, and became new ones by a slip of the pen.
void FindMisspelt(const Json& base, const Json& over, const std::string& place,
                  const std::function<void(std::string)>& tell) {
  const Json* known = FindKey(base, "children");
  const Json* children = FindKey(over, "children");
  if (!known || !children || !known->is_object() || !children->is_object()) return;
  for (const auto& [name, child] : children->items()) {
    std::string path = place + "/" + name;
    if (const Json* same = FindKey(*known, name.c_str())) {
      if (same->is_object() && child.is_object()) FindMisspelt(*same, child, path, tell);
      continue;
    }
    for (const auto& [meant, one] : known->items()) {
      // No hint if `over` has the known name as well: where the base has "Lamp" and `over` has
      // both "Lamp" and "Lamps", the second counts as meant.
      if (!children->contains(meant) && IsMisspelt(name, meant))
        tell(path + ": is a new object; did you mean \"" + meant + "\"?");
    }
  }
}

}  // namespace

// With Torch derived from Lamp, {"Lamp": {"range": 3}} and over it {"Torch": {"color": 1}} give
// {"Torch": {"range": 3, "color": 1}}: Lamp is renamed, then both objects merge. Only an object as
// value takes a base's place; a null under "Torch" leaves "Lamp" alone.
void MergeKeys(Json& base, const Json& over) {
  for (const auto& [key, value] : over.items()) {
    auto known = base.find(key);
    if (known == base.end() && value.is_object()) {
      known = FindBaseOf(key, base);
      if (known != base.end()) {
        Rename(base, std::string(known.key()), key);
        // Rename has replaced what the old iterator pointed into.
        known = base.find(key);
      }
    }
    if (known == base.end()) {
      base[key] = value;
    } else if (value.is_null()) {
      base.erase(known);
    } else if (known->is_object() && value.is_object()) {
      MergeKeys(*known, value);
    } else {
      *known = value;
    }
  }
}

TemplateLikes::TemplateLikes(TemplateTally& tally) : _tally(tally) {}
TemplateLikes::~TemplateLikes() = default;

Json TemplateLikes::Merged(const Json& file, const std::string& folder) {
  Json merged = Json::object();
  for (const auto& object : Open(file, folder).objects) merged[object->name] = Merged(*object);
  return merged;
}

// Takes the JSON over for good and builds its tree. JSON that is null gives a file without
// objects.
TemplateLikes::File& TemplateLikes::Open(Json json, const std::string& folder) {
  // Files are held by pointer, so the reference and the Objects' `file` stay good while `_files`
  // grows.
  File& file = *_files.emplace_back(std::make_unique<File>(File{folder, std::move(json), {}}));
  if (auto lists = file.json.find("lists"); lists != file.json.end()) {
    for (auto& [name, list] : lists->items()) {
      NameClassesFully(list, folder);
      // The first file to bring a name wins. Merged opens the caller's file before any `like` can
      // open another, so its lists come first.
      if (!_lists.contains(name)) _lists[name] = list;
    }
    // Otherwise "lists" would be taken for an object of the file.
    file.json.erase(lists);
  }
  // Has to come before the tree is built: renaming rebuilds objects, and `keys` would point to
  // what is gone.
  for (Json& object : file.json) NameClassesFully(object, folder);
  auto add = [&](auto& self, const Json& objects, Object* parent,
                 std::vector<std::unique_ptr<Object>>& into) -> void {
    if (!objects.is_object()) return;
    for (const auto& [name, keys] : objects.items()) {
      _tally.CountObject();
      Object& object = *into.emplace_back(std::make_unique<Object>());
      object.name = name;
      object.keys = &keys;
      object.parent = parent;
      object.file = &file;
      if (keys.is_object() && keys.contains("children"))
        self(self, keys["children"], &object, object.children);
    }
  };
  add(add, file.json, nullptr, file.objects);
  return file;
}

// Merges an object once and keeps the result. If its `like` fails, the mistake is noted and the
// object stays with its own keys, because `merged` is replaced only at the very end.
Json TemplateLikes::Merged(Object& object) {
  if (object.merged) return *object.merged;
  // Lets FindLike notice circles. If A is like B and B like A, then merging A opens both, B's
  // `like` fails, and A still gets B's own keys.
  object.isOpen = true;
  Json merged = MergedWithoutLike(object);
  if (const Json* like = merged.is_object() ? FindKey(*object.keys, "like") : nullptr) {
    _tally.Try(object.Path() + ": like", [&] {
      Json base = Merged(FindLike(object, *like));
      if (!base.is_object()) throw Content::Mistake("wants an object");
      _tally.CountValues(base);
      // One object is meant, however often that one is copied.
      for (const char* key : {"repeat", "spread", "scatter"}) base.erase(key);
      // Must happen before the merge, while it can still be told which children are new.
      if (_tally.limits.tellsSlips) {
        FindMisspelt(base, merged, object.Path(),
                     [&](std::string mistake) { _tally.AddMistake(std::move(mistake)); });
      }
      MergeKeys(base, merged);
      merged = std::move(base);
    });
  }
  object.isOpen = false;
  object.merged = merged;
  return merged;
}

Json TemplateLikes::MergedWithoutLike(Object& object) {
  // A child written as null goes through unchanged, so that MergeKeys can remove the base's child
  // of that name.
  if (!object.keys->is_object()) return *object.keys;
  Json merged = Json::object();
  for (const auto& [key, value] : object.keys->items()) {
    if (key == "like") continue;
    if (key == "children" && value.is_object()) {
      Json& children = merged["children"] = Json::object();
      for (const auto& child : object.children) children[child->name] = Merged(*child);
    } else {
      merged[key] = value;
    }
  }
  return merged;
}

// Like references: the nearest circle around the object decides, then files.
TemplateLikes::Object& TemplateLikes::FindLike(Object& object, const Json& name) {
  if (!name.is_string()) throw Content::Mistake("wants a name");
  auto text = name.get<std::string>();
  // "props/tool" gives "tool". Without a slash, rfind gives npos, and adding 1 wraps to 0: the
  // whole text.
  std::string last = text.substr(text.rfind('/') + 1);
  std::vector<Object*> found;
  std::vector<std::string> others;
  auto look = [&](auto& self, const std::vector<std::unique_ptr<Object>>& objects) -> void {
    _tally.CountLooks(objects.size());
    for (const auto& one : objects) {
      // The slashes in front make whole names match: "kit/tool" means "room/kit/tool" but not
      // "room/bigkit/tool". Comparing the last name first saves building most paths.
      bool isNamed = one->name == last && ("/" + one->Path()).ends_with("/" + text);
      if (isNamed && one.get() != &object) found.push_back(one.get());
      if (!isNamed) others.push_back(one->name);
      self(self, one->children);
    }
  };
  // Begins with everything below the parent and goes up one parent at a time; null stands for the
  // whole file. A nearer match hides those further out, so two matches are a mistake only within
  // one circle.
  for (Object* circle = object.parent; found.empty(); circle = circle->parent) {
    others.clear();
    look(look, circle ? circle->children : object.file->objects);
    if (!circle) break;
  }
  if (found.size() > 1)
    throw Content::Mistake("\"" + text + "\" may mean " + found[0]->Path() + " and " + found[1]->Path());
  if (found.empty()) {
    // The folder is that of the file where this `like` is written, not of the file that was asked
    // for first.
    File* file = FindFile(text, object.file->folder);
    if (!file) throw Content::Mistake("there is no object or file \"" + text + "\"" + NearName(text, others));
    if (file->objects.size() != 1) throw Content::Mistake("\"" + text + "\" must hold one object");
    found.push_back(file->objects[0].get());
  }
  if (found[0]->isOpen) throw Content::Mistake("\"" + text + "\" would hold itself");
  return *found[0];
}

// Gives null if there is no such file, and for files from outside, which may name none. Known
// files are kept by path, so different names for one file share one tree.
TemplateLikes::File* TemplateLikes::FindFile(const std::string& name, const std::string& folder) {
  std::optional<std::string> path;
  if (!_tally.limits.isForeign) path = FindTemplateFile(name, folder);
  if (!path) return nullptr;
  auto [known, isNew] = _byName.try_emplace(*path);
  if (!isNew) return known->second;
  // A tally of its own lets each mistake be passed on with the file's path in front.
  TemplateTally tally(_tally.limits);
  Json json = ParseTemplate(Files::Read(Files::Asset(*path)).value_or(""), tally);
  for (const std::string& mistake : tally.mistakes) _tally.AddMistake(*path + ": " + mistake);
  return known->second = &Open(std::move(json), path->substr(0, path->rfind('/')));
}
