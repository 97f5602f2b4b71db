#pragma once
#include <string>

// What the game reported to the services outside.
class ReportedEvents {
 public:
  // Since the last call, one a line: "level_start level=7".
  std::string Take();

 private:
  std::size_t _read = 0;
};
