/*
 * Turns loosely typed JSON values into flags, numbers and texts, and finds members by name. Each
 * Read function tries the value's own type first, then the conversions it allows, and ends in
 * Fail, which throws with the value in the message.
 */
#include "game/publisher/JsonUtil.h"

#include "engine/base/SafeJson.h"

#include <strings.h>

#include <charconv>

namespace JsonUtil {
namespace {

[[noreturn]] void Fail(const Json& value, const char* wanted) {
  throw std::runtime_error(ToJson(value) + " is no " + wanted);
}

template <class T>
std::optional<T> Parse(std::string_view text) {
  T value{};
  auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
  // The entire text must be the number: "12abc", " 12" and "+12" give nothing, and so does a
  // number that overflows T.
  return error == std::errc() && end == text.data() + text.size() ? std::optional(value) : std::nullopt;
}

bool IsSameWithoutCase(const std::string& one, std::string_view other) {
  // Sizes are compared first, since strncasecmp looks at no more than the given length and would
  // take a mere prefix for a match.
  return one.size() == other.size() && strncasecmp(one.data(), other.data(), one.size()) == 0;
}

}  // namespace

std::string ToJson(const Json& value) {
  // Bytes that are no text must not keep the rest from being written.
  return value.dump(-1, ' ', false, Json::error_handler_t::replace);
}

Json ParseAnswer(const std::string& text) { return ParseSafely(text); }

bool ReadFlag(const Json& value) {
  if (value.is_boolean()) return value.get<bool>();
  // Any integer but 0 is true. The number 1.0 and the text "1" are refused.
  if (value.is_number_integer()) return value != 0;
  if (value.is_string()) {
    const auto& text = value.get_ref<const std::string&>();
    if (IsSameWithoutCase(text, "true")) return true;
    if (IsSameWithoutCase(text, "false")) return false;
  }
  Fail(value, "flag");
}

std::int64_t ReadInteger(const Json& value) {
  // A number with a fraction part, even 3.0, is not taken as whole.
  if (value.is_number_integer()) return value.get<std::int64_t>();
  if (value.is_string()) {
    if (auto number = Parse<std::int64_t>(value.get_ref<const std::string&>())) return *number;
  }
  Fail(value, "whole number");
}

double ReadNumber(const Json& value) {
  if (value.is_number()) return value.get<double>();
  if (value.is_string()) {
    if (auto number = Parse<double>(value.get_ref<const std::string&>())) return *number;
  }
  Fail(value, "number");
}

std::string ReadText(const Json& value) {
  if (value.is_string()) return value.get<std::string>();
  // Gives the JSON spelling, such as "true" or "1.5"; null, lists and objects fail.
  if (value.is_boolean() || value.is_number()) return value.dump();
  Fail(value, "text");
}

const Json* FindMember(const Json& object, std::string_view name) {
  // An exact match wins over an earlier member that differs in case. The pointer leads into
  // `object` and is good only while that lives unchanged.
  if (auto found = object.find(name); found != object.end()) return &*found;
  for (const auto& [key, value] : object.items()) {
    if (IsSameWithoutCase(key, name)) return &value;
  }
  return nullptr;
}

}  // namespace JsonUtil
