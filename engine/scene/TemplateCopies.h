#pragma once
#include "engine/scene/TemplateFile.h"

// Writes out the copies that a file asks for: `repeat`, `spread`, `scatter`, and the `#` in them.
class TemplateCopies {
 public:
  TemplateCopies(const Json& lists, std::vector<std::string>& mistakes, std::size_t mostValues)
      : _lists(lists), _mistakes(mistakes), _mostValues(mostValues) {}

  std::vector<TemplateNode> Objects(const Json& objects);

 private:
  void Add(const std::string& name, const Json& keys, std::vector<TemplateNode>& into);
  Json Value(const Json& value);
  // What each copy adds, with its number or word under "#".
  std::vector<Json> Differences(const Json& repeat);
  // The keys and the name of each copy.
  std::vector<std::pair<std::string, Json>> Copies(const std::string& name, const Json& keys);
  void Count(const Json& value);

  const Json& _lists;
  std::vector<std::string>& _mistakes;
  std::size_t _mostValues;
  std::size_t _values = 0;
  std::string _place;
};
