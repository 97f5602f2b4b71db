/*
 * Turns the new lines of events.jsonl into plain text and remembers how far it has read.
 */
#include "tests/services/ReportedEvents.h"

#include <nlohmann/json.hpp>
#include <sstream>

#include "engine/base/Files.h"
#include "engine/scene/Describe.h"

std::string ReportedEvents::Take() {
  std::istringstream lines(Files::Read(Files::DataFolder() / "events.jsonl").value_or("").substr(_read));
  std::string told;
  for (std::string line; std::getline(lines, line);) {
    // The 1 is the newline, so a line must be complete when it is read.
    _read += line.size() + 1;
    Json event = Json::parse(line);
    told += event["event"].get<std::string>();
    const auto parameters = event.value("parameters", Json::object());
    // dump() keeps the quotes of strings: value="3", but level=7.
    for (const auto& [name, value] : parameters.items()) told += " " + name + "=" + value.dump();
    told += '\n';
  }
  return told;
}
