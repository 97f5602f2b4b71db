#pragma once
#include <concepts>
#include <stdexcept>
#include <string>
#include <string_view>

#include <boost/describe.hpp>
#include <boost/mp11.hpp>
#include <nlohmann/json.hpp>

#include "engine/base/Ref.h"

// Plain records as JSON: whatever describes its fields converts both ways, also inside
// others and in lists. Keys stand in the order of the fields; a field that is no plain data, such as a
// picture, is left out. In reading, unknown keys are skipped, missing ones leave the field as it is, and a
// wrong kind of value throws.

template <class T>
concept PlainRecord =
    std::is_class_v<T> && boost::describe::has_describe_members<T>::value && !std::derived_from<T, Living>;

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
      if constexpr (std::is_integral_v<std::remove_cvref_t<decltype(value)>>) {
        if (found->is_number_float())
          throw std::runtime_error(std::string(field.name) + " is no whole number");
      }
      if constexpr (requires { found->get_to(value); }) found->get_to(value);
    });
  }
};

// Without blanks or line breaks.
template <PlainRecord T>
std::string WriteRecord(const T& record) {
  using nlohmann::ordered_json;
  return ordered_json(record).dump(-1, ' ', false, ordered_json::error_handler_t::replace);
}

// Throws where the text is no such record.
template <PlainRecord T>
T ReadRecord(std::string_view text) {
  return nlohmann::ordered_json::parse(text).get<T>();
}
