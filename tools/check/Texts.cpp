/*
 * Checks pictures, includes and the table of levels. Pictures are walked tag by tag, and the first
 * fault of a tag is told with its line. Includes are judged by the floor numbers of the two files,
 * with stricter rules for kits and levels. The table is parsed as JSON and compared both ways with
 * the folders of the levels.
 */
#include <fmt/format.h>
#include <nlohmann/json.hpp>

#include <set>

#include "engine/draw/SvgText.h"
#include "engine/scene/Describe.h"
#include "game/shell/Define.h"
#include "tools/check/Mistakes.h"

// The mistakes that show in a file's text alone.
namespace {

constexpr std::size_t kNone = std::string_view::npos;

std::string At(const Source& source, std::size_t place, const std::string& what) {
  auto line = std::ranges::count(std::string_view(source.text).substr(0, place), '\n') + 1;
  return fmt::format("{}:{}: {}", source.file, line, what);
}

// ---- Pictures

// What stands between "<" and ">".
struct Tag {
  std::string_view text;

  // A closing tag begins with the slash, so its name is empty and it isn't told a second time.
  std::string_view Name() const { return text.substr(0, text.find_first_of(" \t\r\n/")); }
  std::optional<std::string_view> Value(std::string_view attribute) const {
    std::string begin = fmt::format("{}=", attribute);
    // The space before the attribute keeps "r=" from being found inside "fr=". The value runs to
    // the next quote of the kind that opened it.
    for (std::size_t at = text.find(begin, 1); at != kNone; at = text.find(begin, at + 1)) {
      std::string_view quoted = text.substr(at + begin.size());
      if (std::isspace(static_cast<unsigned char>(text[at - 1])) && !quoted.empty())
        return quoted.substr(1, quoted.find(quoted[0], 1) - 1);
    }
    return {};
  }
};

std::string MistakeOf(const Tag& tag) {
  for (const char* name :
       {"text", "use", "filter", "clipPath", "mask", "pattern", "image", "symbol", "marker"}) {
    if (tag.Name() == name) return fmt::format("<{}> is not drawn: use plain shapes", name);
  }
  // Without userSpaceOnUse the coordinates are shares of the shape. A 0 is the same either way and
  // passes, as does an attribute that is absent; "0.5" is told to become "50%".
  if (!tag.Name().ends_with("Gradient") || tag.Value("gradientUnits") == "userSpaceOnUse") return {};
  for (const char* name : {"x1", "y1", "x2", "y2", "cx", "cy", "r", "fx", "fy"}) {
    std::string value(tag.Value(name).value_or("0"));
    if (double share = std::atof(value.c_str()); share != 0 && !value.ends_with('%'))
      return fmt::format("a gradient with {0}=\"{1}\" draws flat: write {0}=\"{2:g}%\"", name, value,
                         share * 100);
  }
  return {};
}

// ---- Rooms

// From the bottom up. Rooms of one floor may include each other.
constexpr std::pair<std::string_view, int> kFloors[] = {
    {"engine/", 0},     {"game/framework/", 1}, {"game/publisher/", 2}, {"game/services/", 2},
    {"game/shell/", 3}, {"game/kits/", 4},      {"game/levels/", 5}};
constexpr int kKits = 4;
constexpr int kLevels = 5;
constexpr int kRoof = 6;  // the programs

// Whatever is in no listed room counts as lying above them all, so no room may include it.
int FloorOf(std::string_view file) {
  auto room = std::ranges::find_if(kFloors, [&](const auto& one) { return file.starts_with(one.first); });
  return room == std::end(kFloors) ? kRoof : room->second;
}

std::string_view LevelFolderOf(std::string_view file) {
  // Searching behind the prefix finds the slash after the level's own name:
  // "game/levels/pond/Frog.cpp" gives "game/levels/pond".
  return file.substr(0, file.find('/', std::string_view("game/levels/").size()));
}

// Gives the reason against an include, or null if it is allowed. The floors alone would let a kit
// include all of the shell, 3 against 4, so the last test still refuses it what lies outside
// level/ and Define.h.
const char* WhyNotInclude(std::string_view file, std::string_view included) {
  int floor = FloorOf(file);
  if (included.find("..") != kNone || included.find('/') == kNone)
    return "name it by its way from the top folder";
  if (FloorOf(included) > floor) return "a room includes only rooms above it in the README's list";
  if (floor == kLevels && FloorOf(included) == kLevels && LevelFolderOf(file) != LevelFolderOf(included))
    return "what two levels need stands in a kit";
  bool isPrivate = included.starts_with("game/shell/") && !included.starts_with("game/shell/level/") &&
                   included != "game/shell/Define.h";
  if (isPrivate && (floor == kKits || floor == kLevels))
    return "of the shell, kits and levels touch only level/";
  return nullptr;
}

}  // namespace

Mistakes MistakesOfSvg(const Source& svg) {
  Mistakes mistakes;
  std::string_view text = svg.text;
  if (!SvgText::BoxOf(text)) mistakes.push_back(At(svg, 0, "it has no viewBox"));
  for (std::size_t at = text.find('<'); at != kNone;) {
    // A comment ends only at its own mark, so tags within it don't count. If the end is missing,
    // `end` is npos: the tag takes the rest of the text and the walk stops.
    std::size_t end = text.find(text.substr(at).starts_with("<!--") ? "-->" : ">", at);
    std::string mistake = MistakeOf({text.substr(at + 1, end - at - 1)});
    if (!mistake.empty()) mistakes.push_back(At(svg, at, mistake));
    at = text.find('<', end);
  }
  return mistakes;
}

Mistakes MistakesOfCode(const Source& code) {
  constexpr std::string_view kInclude = "#include \"";
  Mistakes mistakes;
  std::string_view text = code.text;
  for (std::size_t at = text.find(kInclude); at != kNone; at = text.find(kInclude, at + 1)) {
    // Must begin its line, or the text in `kInclude` above would count as an include.
    if (at > 0 && text[at - 1] != '\n') continue;
    std::string_view included = text.substr(at + kInclude.size());
    included = included.substr(0, included.find('"'));
    if (const char* why = WhyNotInclude(code.file, included))
      mistakes.push_back(At(code, at, fmt::format("includes {}: {}", included, why)));
  }
  return mistakes;
}

Mistakes MistakesOfTable(const Source& table, const std::vector<std::string>& folders) {
  Mistakes mistakes;
  auto tell = [&](const std::string& what) { mistakes.push_back(table.file + ": " + what); };
  std::set<int> ids;
  std::set<std::string> levels;
  try {
    for (const Json& line : Json::parse(table.text, nullptr, true, true)) {
      int id = line.at("id");
      if (ids.empty() && id != Define::Constant::DEFAULT_LEVEL_ID) tell("a new player begins with the id 1");
      // Compares with the highest id so far: after 1 and 3, a 2 is out of order, while a second 1
      // is told only as standing twice.
      if (!ids.empty() && id < *ids.rbegin() && !ids.contains(id))
        tell(fmt::format("the id {} is out of order", id));
      if (!ids.insert(id).second) tell(fmt::format("the id {} stands twice", id));
      if (line.contains("link")) continue;
      std::string level = line.at("level");
      if (!levels.insert(level).second) tell(level + " stands twice");
      if (std::ranges::count(folders, level) == 0) tell(level + " has no folder");
    }
  } catch (const Json::exception& fault) {
    tell(fault.what());
    // The rest of the table is unread, so its folders would be told as having no line.
    return mistakes;
  }
  for (const std::string& folder : folders) {
    if (!levels.contains(folder)) tell(folder + " has no line, so nobody would get to play it");
  }
  return mistakes;
}
