/*
 * Changes, parses and converts dates that carry no zone. Only UnixTimeToDateTime consults the
 * device's zone; the other functions work on the calendar and clock values as they stand.
 */
#include "game/framework/TimeUtilities.h"

#include <iomanip>
#include <sstream>
#include <stdexcept>

namespace Framework {

using namespace std::chrono;

DateTime DateTimeExtension::ChangeTime(DateTime dateTime, int hours, int minutes, int seconds,
                                       int milliseconds) {
  // The limit itself is excluded, so 23:59:59.999 passes while 24:00 and a second of 60 throw.
  auto isBelow = [](int value, int limit) { return value >= 0 && value < limit; };
  if (!isBelow(hours, 24) || !isBelow(minutes, 60) || !isBelow(seconds, 60) || !isBelow(milliseconds, 1000)) {
    throw std::out_of_range("That is no time of day");
  }
  // floor goes back to midnight of the same day even before 1970, where a plain cast would round
  // towards zero and land on the next day.
  return floor<days>(dateTime) + std::chrono::hours(hours) + std::chrono::minutes(minutes) +
         std::chrono::seconds(seconds) + std::chrono::milliseconds(milliseconds);
}

DateTime TimeUtilities::ConvertTimeString(const std::string& timeString) {
  // The patterns go from the longest to the shortest, and "12/31/2025" gets through to the third.
  // Each try needs a new stream, as a failed one has used up text and stays in its failed state.
  for (const char* pattern : {"%m/%d/%Y %H:%M:%S", "%m/%d/%Y %H:%M", "%m/%d/%Y"}) {
    std::istringstream text(timeString);
    std::tm parts{};
    // Text left over after the pattern counts as a mismatch, so a date with a wrong tail isn't
    // accepted by a shorter pattern.
    if (!(text >> std::get_time(&parts, pattern)) || text.peek() != std::char_traits<char>::eof()) continue;
    // std::tm counts years from 1900 and months from 0: December 2025 arrives as 125 and 11.
    year_month_day day(year(parts.tm_year + 1900), month(parts.tm_mon + 1), std::chrono::day(parts.tm_mday));
    // Catches days the month lacks, such as 02/30. A shorter pattern would read the same date, so
    // the loop ends and the throw follows.
    if (!day.ok()) break;
    return local_days(day) + hours(parts.tm_hour) + minutes(parts.tm_min) + seconds(parts.tm_sec);
  }
  throw std::invalid_argument("\"" + timeString + "\" is no date");
}

}  // namespace Framework

namespace FrameWorkUtility {

// Counts from 1970-01-01 00:00 on the same zoneless clock, so 01:00 on that day gives 3600 on any
// device.
std::int64_t DateTimeToUnix(Framework::DateTime MyDateTime) {
  return std::chrono::duration_cast<std::chrono::seconds>(MyDateTime.time_since_epoch()).count();
}

Framework::DateTime UnixTimeToDateTime(std::int64_t unixtime) {
  std::time_t time = unixtime;
  std::tm local{};
  localtime_r(&time, &local);
  // tm_gmtoff is the zone's offset in seconds at that very moment, daylight saving included. Seven
  // hours east of UTC, 0 becomes 07:00 on 1970-01-01.
  return Framework::DateTime(std::chrono::seconds(unixtime + local.tm_gmtoff));
}

// Counts midnights passed, not spans of 24 hours: from 23:59 to 00:01 the next day is 1. Negative
// if `to` lies on an earlier day.
std::chrono::days GetTimeSpan(Framework::DateTime to, Framework::DateTime from) {
  using std::chrono::days;
  return std::chrono::floor<days>(to) - std::chrono::floor<days>(from);
}

}  // namespace FrameWorkUtility
