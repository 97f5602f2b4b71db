#pragma once
#include <string>

#include "engine/base/Log.h"

// What the log says while this one lives: warnings and errors, one a line.
class HeardLog {
 public:
  HeardLog() {
    Log::Listen([this](Log::Level level, std::string_view text) {
      if (level != Log::Level::Info) _text.append(text) += '\n';
    });
  }
  ~HeardLog() { Log::Listen(nullptr); }

  // And forgets it.
  std::string Take() { return std::exchange(_text, {}); }

 private:
  std::string _text;
};
