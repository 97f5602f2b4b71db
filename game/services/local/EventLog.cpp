/*
 * Appends reported events to events.jsonl as one JSON object a line, stamped with the game clock's
 * UTC time. Before an event is written, a file that has grown too long is moved aside, so the
 * append that follows starts a new one.
 */
#include "game/services/local/EventLog.h"

#include <fmt/chrono.h>

#include <fstream>
#include <nlohmann/json.hpp>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/scene/Clock.h"

namespace EventLog {
namespace {

// Keeps the file short enough to be read: the lines before go to events.old.jsonl.
void BeginAnewIfLong(const Files::Path& file) {
  constexpr std::uintmax_t kLongest = 1 << 20;
  std::error_code missing;
  // The size is checked before the write, so the last line may carry the file past 1 MiB. A file
  // that doesn't exist yet sets the error code and is left to the stream to create.
  if (std::uintmax_t size = std::filesystem::file_size(file, missing); missing || size < kLongest) return;
  // With an error code, a failed rename doesn't throw: logging then goes on in the long file.
  std::filesystem::rename(file, Files::DataFolder() / "events.old.jsonl", missing);
}

}  // namespace

void Write(const std::string& service, const std::string& event, const nlohmann::ordered_json& parameters) {
  Files::Path file = Files::DataFolder() / "events.jsonl";
  BeginAnewIfLong(file);
  nlohmann::ordered_json line{
      {"time", fmt::format("{:%FT%TZ}", fmt::gmtime(static_cast<std::time_t>(Clock::UtcMillis() / 1000)))},
      {"service", service},
      {"event", event}};
  if (!parameters.empty()) line["parameters"] = parameters;
  std::ofstream log(file, std::ios::app);
  // The replacing handler keeps text that isn't valid UTF-8 from making dump throw.
  log << line.dump(-1, ' ', false, nlohmann::ordered_json::error_handler_t::replace) << '\n';
  if (!log.flush()) Log::Warning("events.jsonl can't be written");
}

}  // namespace EventLog
