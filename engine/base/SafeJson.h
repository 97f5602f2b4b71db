#pragma once
#include <string_view>

#include <nlohmann/json.hpp>

// Reads what was stored or came from outside. Discarded when it is no JSON, nested deeper than anybody means
// it, or has more keys in one object than can be read at once: about 10,000.
nlohmann::ordered_json ParseSafely(std::string_view text, bool hasComments = false);
