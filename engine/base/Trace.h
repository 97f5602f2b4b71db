#pragma once
#include <string_view>

// What the services tell of their usual course. It stands in the log as errors do, so that a device that
// keeps nothing else keeps it too, but the terminal never shows it. A listener who looks for real errors asks
// `IsWriting` first.
class Trace {
 public:
  static void Write(std::string_view text);

  // While one lives, whatever this thread logs belongs to the usual course.
  Trace();
  ~Trace();
  Trace(const Trace&) = delete;
  Trace& operator=(const Trace&) = delete;

  static bool IsWriting();
};
