#include "engine/base/SafeJson.h"

nlohmann::ordered_json ParseSafely(std::string_view text, bool hasComments) {
  using Json = nlohmann::ordered_json;
  // Copying a value calls itself at each level, until the stack is full.
  auto check = [](int depth, Json::parse_event_t, Json&) {
    return depth < 100 ? true : throw std::runtime_error("nested too deep");
  };
  try {
    return Json::parse(text, check, true, hasComments);
  } catch (const std::exception&) {
    return Json::value_t::discarded;
  }
}
