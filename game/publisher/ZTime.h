#pragma once
#include <cstdint>
#include <string>
#include <string_view>

#include <nlohmann/json_fwd.hpp>

// A moment, and whether it is read on the player's own clock or in UTC. As JSON it is a text such as
// "2024-01-31 13:45:10+07:00", and comes back on the player's clock.
struct ZDateTime {
  std::int64_t seconds = 0;  // since 1970
  bool isLocal = true;

  ZDateTime ToLocal() const { return {seconds, true}; }
  ZDateTime ToUtc() const { return {seconds, false}; }
  // The midnight before.
  ZDateTime Date() const;
  // Counts calendar days, so that the difference of two is the days between them.
  std::int64_t DayNumber() const;
  std::string ToText() const;
};

void to_json(nlohmann::ordered_json& json, const ZDateTime& time);
void from_json(const nlohmann::ordered_json& json, ZDateTime& time);

namespace ZTime {

std::int64_t CurrentTimeMillis();
std::int64_t CurrentTimeSec();
// A steady timer, for measuring only.
std::int64_t CurrentTimeNano();
ZDateTime Now();                                // on the player's clock
std::string DateToString(ZDateTime time);       // "2024-01-31"
ZDateTime StringToDate(std::string_view text);  // throws when it is none
std::int64_t DateSinceEpoch(std::int64_t millis);

}  // namespace ZTime
