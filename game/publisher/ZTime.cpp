/*
 * Converts between seconds since 1970, calendar fields and text. `Fields` and `SecondsOf` are the
 * two directions, each for local time or UTC, and the rest is built on them.
 */
#include "game/publisher/ZTime.h"

#include <chrono>
#include <ctime>
#include <nlohmann/json.hpp>
#include <stdexcept>

#include "engine/scene/Clock.h"

namespace {

constexpr std::int64_t kDaySeconds = 86400;

std::tm Fields(const ZDateTime& time) {
  std::time_t seconds = time.seconds;
  std::tm fields{};
  time.isLocal ? localtime_r(&seconds, &fields) : gmtime_r(&seconds, &fields);
  return fields;
}

std::int64_t SecondsOf(std::tm fields, bool isLocal) {
  // Lets `mktime` find out whether daylight saving holds on that date, as an edited date may lie
  // on the other side of a change.
  fields.tm_isdst = -1;
  return isLocal ? std::mktime(&fields) : timegm(&fields);
}

std::string Format(const std::tm& fields, const char* format) {
  char text[32];
  return {text, std::strftime(text, sizeof text, format, &fields)};
}

}  // namespace

ZDateTime ZDateTime::Date() const {
  std::tm fields = Fields(*this);
  fields.tm_hour = fields.tm_min = fields.tm_sec = 0;
  return {SecondsOf(fields, isLocal), isLocal};
}

std::int64_t ZDateTime::DayNumber() const {
  std::tm fields = Fields(*this);
  // The local date is counted as if it were UTC, where each day has exactly 86400 seconds, so a
  // daylight saving change can't shift the result. 2024-01-31 gives 19753 in any zone.
  fields.tm_hour = fields.tm_min = fields.tm_sec = 0;
  return SecondsOf(fields, false) / kDaySeconds;
}

std::string ZDateTime::ToText() const {
  std::string text = Format(Fields(*this), "%Y-%m-%d %H:%M:%S%z");
  // `%z` writes "+0700"; the colon goes before the last two digits and makes it "+07:00".
  return text.insert(text.size() - 2, ":");
}

void to_json(nlohmann::ordered_json& json, const ZDateTime& time) { json = time.ToText(); }
void from_json(const nlohmann::ordered_json& json, ZDateTime& time) {
  time = ZTime::StringToDate(json.get_ref<const std::string&>());
}

namespace ZTime {

std::int64_t CurrentTimeMillis() { return Clock::UtcMillis(); }
std::int64_t CurrentTimeSec() { return Clock::UtcMillis() / 1000; }
std::int64_t CurrentTimeNano() {
  return std::chrono::duration_cast<std::chrono::nanoseconds>(
             std::chrono::steady_clock::now().time_since_epoch())
             .count() /
         100 * 100;
}

ZDateTime Now() { return {CurrentTimeSec(), true}; }

std::string DateToString(ZDateTime time) { return Format(Fields(time), "%Y-%m-%d"); }

ZDateTime StringToDate(std::string_view text) {
  std::tm fields{};
  // `strptime` needs a terminating zero, which a `string_view` doesn't promise.
  std::string copy(text);
  // The zone may be missing; then the player's own is meant.
  if (const char* rest = strptime(copy.c_str(), "%Y-%m-%d %H:%M:%S", &fields)) {
    if (!*rest) return {SecondsOf(fields, true), true};
    std::tm zone = fields;
    // The fields are read as UTC and the offset is taken off: 13:45:10+07:00 becomes 06:45:10 UTC.
    // Anything left after the zone leads to the throw below.
    if (const char* end = strptime(rest, "%z", &zone); end && !*end)
      return {SecondsOf(fields, false) - zone.tm_gmtoff, true};
  } else if (const char* end = strptime(copy.c_str(), "%Y-%m-%d", &fields); end && !*end) {
    return {SecondsOf(fields, true), true};
  }
  throw std::runtime_error("\"" + copy + "\" is no date");
}

// Counts UTC days, unlike `DayNumber`, which follows the calendar of the given time.
std::int64_t DateSinceEpoch(std::int64_t millis) { return millis / (kDaySeconds * 1000); }

}  // namespace ZTime
