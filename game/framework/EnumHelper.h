#pragma once
#include <map>

#include "engine/scene/FieldTypes.h"

namespace Framework {

// Tables of an enumeration's values and names.
namespace EnumHelper {

template <class T>
std::map<int, std::string> ConvertToDictionaryKeyInt() {
  std::map<int, std::string> names;
  for (const auto& [value, name] : EnumNames<T>::All()) {
    if (!names.emplace(static_cast<int>(value), name).second) {
      throw std::invalid_argument(std::string("A value has a second name: ") + name);
    }
  }
  return names;
}

template <class T>
std::map<std::string, int> ConvertToDictionaryKeyString() {
  std::map<std::string, int> values;
  for (const auto& [value, name] : EnumNames<T>::All()) values[name] = static_cast<int>(value);
  return values;
}

// Negative values come last.
template <class T>
std::vector<int> ConvertToListInt() {
  std::vector<int> values;
  for (const auto& [value, name] : EnumNames<T>::All()) values.push_back(static_cast<int>(value));
  std::ranges::sort(values, {}, [](int value) { return static_cast<unsigned>(value); });
  return values;
}

}  // namespace EnumHelper

namespace TypeExtensions {

// Whether a template can set a field of this type.
template <class T>
constexpr bool IsEngineSerializable() {
  return !std::is_abstract_v<T> && requires { sizeof(FieldTraits<T>); };
}

}  // namespace TypeExtensions
}  // namespace Framework
