#pragma once
#include <string_view>

#include <nlohmann/json.hpp>

// Reads what was stored or came from outside. Discarded when it is no JSON, or nested deeper than anybody
// means it.
nlohmann::ordered_json ParseSafely(std::string_view text, bool hasComments = false);
