#include "engine/base/Log.h"

#include <cstdio>
#include <mutex>
#include <string>

namespace Log {
namespace {

std::mutex guard;
Listener listener;

void Write(Level level, std::string_view text) {
  static const char* const kNames[] = {"info", "warning", "error"};
  std::scoped_lock lock(guard);
  fmt::print(stderr, "{}: {}\n", kNames[static_cast<int>(level)], text);
  if (listener) listener(level, text);
}

}  // namespace

void Info(std::string_view text) { Write(Level::Info, text); }
void Warning(std::string_view text) { Write(Level::Warning, text); }
void Error(std::string_view text) { Write(Level::Error, text); }

void Listen(Listener next) {
  std::scoped_lock lock(guard);
  listener = std::move(next);
}

}  // namespace Log
