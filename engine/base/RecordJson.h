#pragma once
#include <concepts>
#include <stdexcept>

#include <boost/describe.hpp>
#include <boost/mp11.hpp>
#include <nlohmann/json.hpp>

#include "engine/base/Records.h"
#include "engine/base/Ref.h"
#include "engine/base/SafeJson.h"

template <class T>
concept PlainRecord =
    std::is_class_v<T> && boost::describe::has_describe_members<T>::value && !std::derived_from<T, Living>;

// Whatever describes its fields converts to JSON and back, also inside others and in lists. A field that is
// no plain data, such as a picture, is left out. In reading, unknown keys are skipped, missing ones leave the
// field as it is, and a wrong kind of value throws; numbers, switches and enumerations may also stand as
// text, as the cells of a table do.
template <PlainRecord T>
struct nlohmann::adl_serializer<T, void> {
  using Fields =
      boost::describe::describe_members<T, boost::describe::mod_any_access | boost::describe::mod_inherited>;

  template <class AnyJson>
  static void to_json(AnyJson& json, const T& record) {
    json = AnyJson::object();
    boost::mp11::mp_for_each<Fields>([&](auto field) {
      if constexpr (requires { AnyJson(record.*field.pointer); }) json[field.name] = record.*field.pointer;
    });
  }

  template <class AnyJson>
  static void from_json(const AnyJson& json, T& record) {
    if (!json.is_object()) throw std::runtime_error("a record was expected");
    boost::mp11::mp_for_each<Fields>([&](auto field) {
      auto found = json.find(field.name);
      if (found == json.end()) return;
      auto& value = record.*field.pointer;
      using Value = std::remove_cvref_t<decltype(value)>;
      if constexpr (std::is_arithmetic_v<Value> || std::is_enum_v<Value>) {
        ReadSimple(value, found->is_string() ? FromText<Value, AnyJson>(*found) : *found, field.name);
      } else if constexpr (requires { found->get_to(value); }) {
        found->get_to(value);
      }
    });
  }

 private:
  template <class Value, class AnyJson>
  static AnyJson FromText(std::string text) {
    if constexpr (std::is_enum_v<Value>) {
      AnyJson number = text;
      boost::mp11::mp_for_each<boost::describe::describe_enumerators<Value>>([&](auto entry) {
        if (text == entry.name) number = static_cast<int>(entry.value);
      });
      return number;
    } else {
      for (char& letter : text) letter = static_cast<char>(std::tolower(static_cast<unsigned char>(letter)));
      return AnyJson::parse(text);  // "TRUE" is true
    }
  }

  template <class Value, class AnyJson>
  static void ReadSimple(Value& value, const AnyJson& json, const char* name) {
    if (!std::is_floating_point_v<Value> && json.is_number_float()) {
      throw std::runtime_error(std::string(name) + " is no whole number");
    }
    json.get_to(value);
  }
};

template <class T>
std::string WriteRecord(const T& record) {
  using nlohmann::ordered_json;
  return ordered_json(record).dump(-1, ' ', false, ordered_json::error_handler_t::replace);
}

template <class T>
T ReadRecord(std::string_view text) {
  nlohmann::ordered_json json = ParseSafely(text);
  if (json.is_discarded()) throw std::runtime_error("no JSON");
  return json.template get<T>();
}
