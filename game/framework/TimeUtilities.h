#pragma once
#include <chrono>
#include <string>

namespace Framework {

// A date and time of day without a zone.
using DateTime = std::chrono::local_time<std::chrono::milliseconds>;

namespace DateTimeExtension {

// The same day at another time. Throws where that is no time of day.
DateTime ChangeTime(DateTime dateTime, int hours, int minutes, int seconds, int milliseconds);

}  // namespace DateTimeExtension

namespace TimeUtilities {

// "12/31/2025 18:30:00", or without the time. Throws for anything else.
DateTime ConvertTimeString(const std::string& timeString);

}  // namespace TimeUtilities
}  // namespace Framework

namespace FrameWorkUtility {

std::int64_t DateTimeToUnix(Framework::DateTime MyDateTime);
Framework::DateTime UnixTimeToDateTime(std::int64_t unixtime);  // in the device's zone
std::chrono::days GetTimeSpan(Framework::DateTime to, Framework::DateTime from);

}  // namespace FrameWorkUtility
