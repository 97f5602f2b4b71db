#pragma once
#include <map>
#include <memory>

#include "engine/scene/TemplateFile.h"

// Merges into each object what it is `like`: another one of its file, or a file of its folder or of game/.
// Objects merge key by key, lists are replaced, null removes, and a component takes the place of its base
// class's.
class TemplateLikes {
 public:
  explicit TemplateLikes(TemplateTally& tally);
  ~TemplateLikes();

  // The objects of one file, each with its children; `folder` is where the file lies.
  Json Merged(const Json& file, const std::string& folder);
  // Named lists of all the files that took part; the first file's count before the others'.
  const Json& Lists() const { return _lists; }

 private:
  struct Object;
  struct File;

  File& Open(Json json, const std::string& folder);
  Json Merged(Object& object);
  Json MergedWithoutLike(Object& object);
  Object& FindLike(Object& object, const Json& name);
  File* FindFile(const std::string& name, const std::string& folder);

  TemplateTally& _tally;
  std::vector<std::unique_ptr<File>> _files;
  std::map<std::string, File*> _byName;
  Json _lists = Json::object();
};

// Adds the keys of `over` to those of `base`, as `like` does.
void MergeKeys(Json& base, const Json& over);
