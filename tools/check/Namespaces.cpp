/*
 * Finds types of levels that stand in no named namespace, or whose full name also occurs in
 * another folder of the game. It reads the sources line by line: counted braces tell which
 * namespaces are open, and each definition gets their names as its prefix. The types of the whole
 * game are gathered first and compared afterwards, so a level's type is also held against those of
 * kits and shell, though only levels get mistakes.
 */
#include <fmt/format.h>

#include <map>
#include <regex>
#include <sstream>

#include "tools/check/Mistakes.h"

// The linker takes two enumerations or records of one name for the same, and says nothing.
namespace {

struct Defined {
  std::string name;  // in full
  std::string file;
  int line;

  // A view into `file`, so it must not outlive this record.
  std::string_view Folder() const { return std::string_view(file).substr(0, file.rfind('/')); }
};

// How many more it opens than it closes, outside of texts and comments.
int BracesOpenedBy(std::string_view line) {
  int count = 0;
  bool isInText = false;
  for (std::size_t i = 0; i < line.size(); ++i) {
    if (!isInText && line.substr(i).starts_with("//")) break;
    // A character literal such as '{' or '"' must neither count as a brace nor begin a text: `if
    // (c == '{') {` opens one, not two.
    bool isLetter = i > 0 && line[i - 1] == '\'' && line.substr(i + 1).starts_with('\'');
    if (line[i] == '\\') {
      ++i;
    } else if (line[i] == '"' && (isInText || !isLetter)) {
      isInText = !isInText;
    } else if (!isInText && !isLetter) {
      count += (line[i] == '{') - (line[i] == '}');
    }
  }
  return count;
}

// It relies on the layout: what stands directly in a namespace begins its line.
void AddTypesOf(const Source& code, std::vector<Defined>& types) {
  static const std::regex opening(R"(^namespace ([\w:]*) ?\{)");
  static const std::regex definition(R"(^(?:class|struct|union|enum(?: class)?) (\w+)(?: final)? [:{])");
  std::vector<std::string> open;  // a namespace's name with its colons; nothing for other braces
  std::istringstream text(code.text);
  int number = 0;
  for (std::string line; std::getline(text, line);) {
    ++number;
    std::smatch found;
    bool mayBeOne = !line.empty() && std::string_view("cnsue").find(line[0]) != std::string_view::npos;
    if (mayBeOne && std::regex_search(line, found, definition))
      types.push_back({fmt::format("{}{}", fmt::join(open, ""), found.str(1)), code.file, number});
    std::size_t depth = open.size();
    // Entries added here are empty and join as nothing, so a class body or an unnamed namespace
    // only holds its place until its brace closes. After "namespace a::b {" the entry becomes
    // "a::b::", and "struct C {" on a later line gives "a::b::C".
    open.resize(static_cast<std::size_t>(std::max(0, static_cast<int>(depth) + BracesOpenedBy(line))));
    if (mayBeOne && open.size() > depth && std::regex_search(line, found, opening) && found.length(1) > 0)
      open[depth] = found.str(1) + "::";
  }
}

}  // namespace

Mistakes MistakesOfNamespaces(const std::vector<Source>& sources) {
  std::vector<Defined> types;
  for (const Source& source : sources) {
    if (IsCode(source) && source.file.starts_with("game/")) AddTypesOf(source, types);
  }
  // Keys and pointers refer into `types`, which must not grow any more from here on.
  std::multimap<std::string_view, const Defined*> byName;
  for (const Defined& type : types) byName.emplace(type.name, &type);

  Mistakes mistakes;
  for (const Defined& type : types) {
    if (!type.file.starts_with("game/levels/")) continue;
    auto tell = [&](const std::string& what) {
      mistakes.push_back(fmt::format("{}:{}: {} {}", type.file, type.line, type.name, what));
    };
    if (type.name.find("::") == std::string::npos) {
      tell("belongs into its level's namespace");
      continue;
    }
    auto [first, last] = byName.equal_range(type.name);
    auto other =
        std::find_if(first, last, [&](const auto& one) { return one.second->Folder() != type.Folder(); });
    if (other != last)
      tell("is also in " + other->second->file + ": take the folder's name as the namespace");
  }
  return mistakes;
}
