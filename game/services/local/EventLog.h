#pragma once
#include <string>

#include <nlohmann/json_fwd.hpp>

// What was reported to the services outside the game: events.jsonl in the data folder, one JSON line an
// event, in the order in which they were raised.
namespace EventLog {

void Write(const std::string& service, const std::string& event, const nlohmann::ordered_json& parameters);

}  // namespace EventLog
