#pragma once
#include <limits>
#include <map>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include <boost/describe.hpp>
#include <boost/mp11.hpp>
#include <nlohmann/json.hpp>

using Json = nlohmann::ordered_json;

// How the publisher layer writes and reads JSON. Writing is compact. Reading is generous: a text that holds a
// number or a flag serves as one, and the other way round. What can't be converted throws.
namespace JsonUtil {

std::string ToJson(const Json& value);
// Reads what came from outside. Discarded when it is no JSON, or nested deeper than anybody means it.
Json ParseAnswer(const std::string& text);

bool ReadFlag(const Json& value);
std::int64_t ReadInteger(const Json& value);
double ReadNumber(const Json& value);
std::string ReadText(const Json& value);
// The member of this name; one that differs only in upper and lower case will do. Null when there is none.
const Json* FindMember(const Json& object, std::string_view name);

template <class T>
void Fill(T& record, const Json& values);

template <class T>
struct Reader {
  static T Read(const Json& value) {
    if constexpr (std::is_same_v<T, Json>) {
      return value;
    } else if constexpr (std::is_same_v<T, bool>) {
      return ReadFlag(value);
    } else if constexpr (std::is_enum_v<T>) {
      return static_cast<T>(Reader<std::underlying_type_t<T>>::Read(value));
    } else if constexpr (std::is_integral_v<T>) {
      std::int64_t number = ReadInteger(value);
      if (!std::in_range<T>(number)) throw std::out_of_range("the number is too large");
      return static_cast<T>(number);
    } else if constexpr (std::is_floating_point_v<T>) {
      return static_cast<T>(ReadNumber(value));
    } else if constexpr (std::is_same_v<T, std::string>) {
      return ReadText(value);
    } else if constexpr (boost::describe::has_describe_members<T>::value) {
      T record;
      Fill(record, value);
      return record;
    } else {
      return value.get<T>();
    }
  }
};
template <class T>
struct Reader<std::optional<T>> {
  static std::optional<T> Read(const Json& value) {
    return value.is_null() ? std::nullopt : std::optional(Reader<T>::Read(value));
  }
};
template <class T>
struct Reader<std::vector<T>> {
  static std::vector<T> Read(const Json& value) {
    if (!value.is_array()) throw std::runtime_error("a list was expected");
    std::vector<T> list;
    for (const Json& one : value) list.push_back(Reader<T>::Read(one));
    return list;
  }
};
template <class T>
struct Reader<std::map<std::string, T>> {
  static std::map<std::string, T> Read(const Json& value) {
    if (!value.is_object()) throw std::runtime_error("an object was expected");
    std::map<std::string, T> map;
    for (const auto& [key, one] : value.items()) map[key] = Reader<T>::Read(one);
    return map;
  }
};

template <class T>
T FromJson(std::string_view text) {
  Json value = ParseAnswer(std::string(text));
  if (value.is_discarded()) throw std::runtime_error("no JSON");
  return Reader<T>::Read(value);
}

// Sets the public fields to which `values` gives a value; the others stay as they are.
template <class T>
void Fill(T& record, const Json& values) {
  if (!values.is_object()) throw std::runtime_error("an object was expected");
  using namespace boost::describe;
  boost::mp11::mp_for_each<describe_members<T, mod_public | mod_inherited>>([&](auto field) {
    auto& value = record.*field.pointer;
    const Json* found = FindMember(values, field.name);
    if (!found || found->is_null()) return;
    try {
      value = Reader<std::remove_cvref_t<decltype(value)>>::Read(*found);
    } catch (const std::exception& fault) {
      throw std::runtime_error(std::string(field.name) + ": " + fault.what());
    }
  });
}

}  // namespace JsonUtil
