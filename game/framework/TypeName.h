#pragma once
#include <string>
#include <typeinfo>

#include "engine/scene/Describe.h"

// "Tovari.SaveData.UserData": the form in which class names stand in stored files, paths and the log.
inline std::string FullTypeName(const std::type_info& type) {
  std::string name = NameOfType(type);
  for (std::size_t at; (at = name.find("::")) != std::string::npos;) name.replace(at, 2, ".");
  return name;
}
template <class T>
std::string FullTypeName() {
  return FullTypeName(typeid(T));
}
