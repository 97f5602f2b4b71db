/*
 * Compares, splits and parses short texts such as object names. Matching without regard to case
 * lowers copies of both texts and then compares those. The work is done byte by byte, and the
 * parser answers bad input with 0 instead of an error.
 */
#include "game/framework/StringExtension.h"

#include <charconv>

namespace Framework::StringExtension {
namespace {

std::string Lowered(std::string_view text) {
  std::string lowered(text);
  // The cast to unsigned char is needed because std::tolower is undefined for negative values,
  // which bytes above 127 can be where char is signed.
  for (char& letter : lowered) letter = static_cast<char>(std::tolower(static_cast<unsigned char>(letter)));
  return lowered;
}

// True for a to z only, so capitals, digits and signs all count as not lower when words are split.
bool IsLower(char letter) { return letter >= 'a' && letter <= 'z'; }

}  // namespace

// The order of the texts matters for the Contains types: the second is sought within the first. A
// value outside the enum matches nothing.
bool IsMatchWith(std::string_view text, std::string_view comparedString, EStringMatchType matchType) {
  switch (matchType) {
    case EStringMatchType::Exactly:
      return text == comparedString;
    case EStringMatchType::Exactly_IgnoreCase:
      return Lowered(text) == Lowered(comparedString);
    case EStringMatchType::Contains:
      return Contains(text, comparedString, false);
    case EStringMatchType::Contains_IgnoreCase:
      return Contains(text, comparedString, true);
  }
  return false;
}

// An empty comparedString is found in every text.
bool Contains(std::string_view text, std::string_view comparedString, bool ignoreCase) {
  if (ignoreCase) return Lowered(text).find(Lowered(comparedString)) != std::string::npos;
  return text.find(comparedString) != std::string_view::npos;
}

std::string SplitCamelCase(std::string_view camelCaseString) {
  std::string words;
  for (std::size_t i = 0; i < camelCaseString.size(); ++i) {
    char letter = camelCaseString[i];
    // A word begins at a character that isn't lower case if a lower one stands before or after it.
    // The second case keeps runs of capitals together: "HTTPServer" becomes "HTTP Server", split
    // at the S because an e follows. "level10" becomes "Level 10", as the 0 has no lower
    // neighbour. The first character never gets a space before it.
    bool beginsWord = i > 0 && !IsLower(letter) &&
                      (IsLower(camelCaseString[i - 1]) ||
                       (i + 1 < camelCaseString.size() && IsLower(camelCaseString[i + 1])));
    if (beginsWord) words += ' ';
    words += letter;
  }
  return CapitalizeFirstChar(words);
}

std::string CapitalizeFirstChar(std::string_view input) {
  std::string text(input);
  // An empty text has no first character and is returned as it is.
  if (!text.empty()) text[0] = static_cast<char>(std::toupper(static_cast<unsigned char>(text[0])));
  return text;
}

float TryParseToFloat(std::string_view text) {
  constexpr std::string_view kBlanks = " \t\r\n";
  // For a text of blanks alone the search gives npos, and the smaller size then removes
  // everything. The next line copes with an empty text too, since npos + 1 is 0.
  text.remove_prefix(std::min(text.find_first_not_of(kBlanks), text.size()));
  text = text.substr(0, text.find_last_not_of(kBlanks) + 1);
  // std::from_chars takes no leading plus, so one is dropped. "+-5" keeps its plus and thus fails,
  // instead of being read as -5.
  if (text.starts_with('+') && !text.starts_with("+-")) text.remove_prefix(1);
  float value = 0;
  auto [end, fault] = std::from_chars(text.data(), text.data() + text.size(), value);
  // The whole text must have been used, so "1.5abc" gives 0, as does a number too large for a
  // float.
  return fault == std::errc() && end == text.data() + text.size() ? value : 0;
}

}  // namespace Framework::StringExtension
