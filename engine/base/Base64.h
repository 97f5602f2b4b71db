#pragma once
#include <optional>
#include <string>
#include <string_view>

// The standard alphabet, padded with "=", without line breaks.
namespace Base64 {

std::string Encode(std::string_view bytes);
// Nothing where the text is no Base64.
std::optional<std::string> Decode(std::string_view text);

}  // namespace Base64
