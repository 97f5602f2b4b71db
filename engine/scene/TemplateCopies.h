#pragma once
#include "engine/scene/TemplateFile.h"

// Writes out the copies that a file asks for: `repeat`, `spread`, `scatter`, and the `#` in them.
class TemplateCopies {
 public:
  TemplateCopies(const Json& lists, TemplateTally& tally) : _lists(lists), _tally(tally) {}

  std::vector<TemplateNode> Objects(const Json& objects);

 private:
  void Add(const std::string& name, const Json& keys, std::vector<TemplateNode>& into);
  Json Value(const Json& value);
  // What each copy adds, with its number or word under "#".
  std::vector<Json> Differences(const Json& repeat);
  // Hands on the name and the keys of each copy.
  using Take = std::function<void(const std::string& name, const Json& keys)>;
  void Copy(const std::string& name, const Json& keys, const Take& take);

  const Json& _lists;
  TemplateTally& _tally;
  std::string _place;
  int _depth = 0;  // of copies inside copies
};
