#pragma once
#include <string>
#include <string_view>

namespace Framework {

// How a name is compared with a searched text.
enum class EStringMatchType { Exactly, Exactly_IgnoreCase, Contains, Contains_IgnoreCase };

namespace StringExtension {

bool IsMatchWith(std::string_view text, std::string_view comparedString,
                 EStringMatchType matchType = EStringMatchType::Exactly);
bool Contains(std::string_view text, std::string_view comparedString, bool ignoreCase);
// "playerHighScore" becomes "Player High Score".
std::string SplitCamelCase(std::string_view camelCaseString);
std::string CapitalizeFirstChar(std::string_view input);
// 0 for what is no number. The decimal sign is a point.
float TryParseToFloat(std::string_view text);

}  // namespace StringExtension
}  // namespace Framework
