#include "engine/base/SafeJson.h"

nlohmann::ordered_json ParseSafely(std::string_view text, bool hasComments) {
  using Json = nlohmann::ordered_json;
  using enum Json::parse_event_t;
  constexpr int kDeepest = 100;  // copying a value calls itself at each level, until the stack is full
  // Each key is compared with all before it in its object: so much is 10,000 in one.
  constexpr std::int64_t kMostComparisons = 50'000'000;
  std::array<std::int64_t, kDeepest + 1> keys{};
  std::int64_t comparisons = 0;
  auto check = [&](int depth, Json::parse_event_t event, Json&) {
    if (depth >= kDeepest) throw std::runtime_error("nested too deep");
    if (event == object_start) keys[depth + 1] = 0;
    if (event == key && (comparisons += keys[depth]++) > kMostComparisons)
      throw std::runtime_error("too many keys");
    return true;
  };
  try {
    return Json::parse(text, check, true, hasComments);
  } catch (const std::exception&) {
    return Json::value_t::discarded;
  }
}
