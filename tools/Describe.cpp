/*
 * Prints the fields and operations that templates may use of a class, with declarations and
 * comments cut out of the source text. The ContentType decides which members appear; TextOf finds
 * the class's text by its BOOST_DESCRIBE_CLASS mark, and DeclarationOf picks the lines from it.
 * Describer goes on from the class to its bases and to the records in its fields, and gathers the
 * words of all declarations it prints. TellEnumerations looks enumerations up among those words,
 * so it has to follow Tell. Nothing here parses C++: the patterns rely on how the sources are
 * indented and spaced.
 */
#include <fmt/format.h>

#include <cstdio>
#include <regex>
#include <set>
#include <sstream>

#include "engine/scene/ContentLookup.h"
#include "tools/Command.h"
#include "tools/Sources.h"

// Which members a template may name is the class's own word. Types, defaults and comments come from its
// source.
namespace {

using Lines = std::vector<std::string>;
constexpr std::size_t kNone = std::string::npos;

const std::vector<Source>& AllCode() {
  static const std::vector<Source> code = [] {
    std::vector<Source> sources = SourcesIn({"engine", "game"});
    std::erase_if(sources, [](const Source& source) { return !IsCode(source); });
    return sources;
  }();
  return code;
}

// Without template arguments, since the source writes the class without them: "Slot<int>" becomes
// "Slot".
std::string_view PlainName(const ContentType& type) {
  std::string_view name = ShortName(type.name);
  return name.substr(0, name.find('<'));
}

std::string Trimmed(const std::string& line) {
  // For a blank line the search gives npos, at which substr would throw; the line's size gives an
  // empty string instead.
  return line.substr(std::min(line.find_first_not_of(' '), line.size()));
}

// The comment lines right above a line.
Lines CommentAbove(const Lines& lines, std::size_t line) {
  Lines comment;
  while (line-- > 0 && Trimmed(lines[line]).starts_with("//") && lines[line].find("// ----") == kNone)
    comment.insert(comment.begin(), Trimmed(lines[line]));
  return comment;
}

// Where a class is written.
struct ClassText {
  std::string file;
  Lines comment;
  // From behind the line that opens the class up to its description; empty if that line wasn't
  // found, and then members are told by bare name.
  Lines body;
  std::size_t indent = 0;  // of its members
};

// `end` is where its description begins.
ClassText TextBefore(const Source& source, std::size_t end, std::string_view name) {
  Lines lines;
  std::istringstream text(source.text.substr(0, end));
  for (std::string line; std::getline(text, line);) lines.push_back(line);
  // No semicolon may follow the name, which leaves out forward declarations. Going backwards from
  // the description finds the nearest head first.
  std::regex head(fmt::format(R"(^ *(class|struct) (\w+::)*{}\b[^;]*$)", name));
  for (std::size_t i = lines.size(); i-- > 0;) {
    if (!std::regex_search(lines[i], head)) continue;
    return {source.file, CommentAbove(lines, i),
            Lines(lines.begin() + static_cast<std::ptrdiff_t>(i) + 1, lines.end()),
            lines[i].find_first_not_of(' ') + 2};
  }
  return {source.file};
}

// Of several with one name, that which lists its members and lies nearest to `near`.
ClassText TextOf(const ContentType& type, std::string_view near) {
  // The comma ends the name, so that "Card" doesn't find "CardBox".
  std::string mark = fmt::format("BOOST_DESCRIBE_CLASS({},", PlainName(type));
  ClassText best;
  std::pair<std::ptrdiff_t, std::ptrdiff_t> bestFit{-1, 0};
  for (const Source& source : AllCode()) {
    for (std::size_t at = source.text.find(mark); at != kNone; at = source.text.find(mark, at + 1)) {
      std::string listed = source.text.substr(at, source.text.find("};", at) - at);
      auto isListed = [&](const auto& member) { return listed.find(member.name) != kNone; };
      // Pairs compare by their first number, the members listed, and only on a tie by the second,
      // the length of the common start of both paths: "game/kits/a.h" and "game/kits/b.h" share 10
      // letters. Starting from -1 lets a class without members be found too.
      std::pair fit(
          std::ranges::count_if(type.fields, isListed) + std::ranges::count_if(type.operations, isListed),
          std::ranges::mismatch(source.file, near).in2 - near.begin());
      if (fit <= bestFit) continue;
      bestFit = fit;
      best = TextBefore(source, at, PlainName(type));
    }
  }
  return best;
}

// Its declarations with their comments; its bare name where the class only hands on a base's member.
Lines DeclarationOf(const std::string& name, bool isOperation, const ClassText& text) {
  // For a field "speed" at indent 2 this is "^ {2}[^ /][^=(/]*[ &*]speed( =|[;{])". The exact
  // indent passes over what stands deeper, such as function bodies; no "=", "(" or "/" before the
  // name keeps out uses in defaults, parameters and comments.
  std::regex declares(fmt::format(R"(^ {{{}}}[^ /][^=(/]*[ &*]{}{})", text.indent, name,
                                  isOperation ? R"(\()" : "( =|[;{])"));
  Lines told;
  for (std::size_t i = 0; i < text.body.size(); ++i) {
    if (!std::regex_search(text.body[i], declares)) continue;
    std::ranges::move(CommentAbove(text.body, i), std::back_inserter(told));
    std::string line = Trimmed(text.body[i]);
    // Joins a declaration that runs over several lines; the outer loop then goes on behind it.
    while (line.find_first_of(";{") == kNone && i + 1 < text.body.size())
      line += " " + Trimmed(text.body[++i]);
    // Cuts a function's body: "int Count() const { return _count; }" becomes "int Count() const;",
    // and a comment behind it stays. Fields keep their braces, which hold defaults.
    static const std::regex body(R"( \{( .* \})?(?=$| +//))");
    told.push_back(isOperation ? std::regex_replace(line, body, ";") : line);
  }
  return told.empty() ? Lines{name + (isOperation ? "(…)" : "")} : told;
}

class Describer {
 public:
  void Tell(const ContentType& type, std::string near, const char* role = "") {
    // Also ends the recursion where a record leads back to itself.
    if (!_told.insert(type.name).second) return;
    // A type that isn't found under its own name keeps the caller's file as `near`, so the search
    // prefers a namesake close to the class that led here.
    if (FindContentType(type.name) == &type) near = FileOfType(type);
    ClassText text = TextOf(type, near);
    bool isFirst = _told.size() == 1;
    // A base that opens nothing gets no heading, but its own bases are still visited below.
    if (isFirst || !type.fields.empty() || !type.operations.empty()) {
      std::printf("%s%s%s  (%s)\n", isFirst ? "" : "\n", role, type.name.c_str(), text.file.c_str());
      if (isFirst || type.name != "Component") Print(text.comment, "");
    }
    if (isFirst && type.component && !type.make) std::puts("It is only a base of other classes.");
    TellMembers("fields", type.fields, text);
    TellMembers("operations", type.operations, text);
    for (const ContentBase& base : type.bases) Tell(*base.type, text.file, "from ");
    for (const ContentField& field : type.fields) {
      // Goes through lists of lists down to what they hold in the end.
      const FieldType* inner = field.type;
      while (inner->element) inner = inner->element;
      if (inner->record) Tell(inner->record(), text.file, "the record ");
    }
  }

  // Those that the members above mention.
  void TellEnumerations() const {
    static const std::regex described(R"(^BOOST_DESCRIBE_(?:NESTED_)?ENUM\((\w+),\s*([^)]*)\))");
    std::set<std::string> told;
    for (const Source& source : AllCode()) {
      const std::string& text = source.text;
      for (std::size_t at = text.find("BOOST_DESCRIBE_"); at != kNone;
           at = text.find("BOOST_DESCRIBE_", at + 1)) {
        // Up to the first ")", line breaks included: "BOOST_DESCRIBE_ENUM(EColor, Red, Blue)" is
        // told as "EColor: Red, Blue".
        std::string line = text.substr(at, text.find(')', at) - at + 1);
        std::smatch match;
        if (!std::regex_search(line, match, described) || !_words.contains(match.str(1))) continue;
        told.insert(match.str(1) + ": " + std::regex_replace(match.str(2), std::regex(R"(\s+)"), " "));
      }
    }
    if (_words.contains("ESound")) told.insert("ESound: see game/framework/Sounds.h");
    if (!told.empty()) std::puts("\nenumerations");
    Print({told.begin(), told.end()}, "    ");
  }

 private:
  static void Print(const Lines& lines, const char* indent) {
    for (const std::string& line : lines) std::printf("%s%s\n", indent, line.c_str());
  }

  // Not every operation of one name need be open to templates.
  static void TellOverloads(const std::string& name, const std::vector<ContentOperation>& all,
                            const Lines& lines) {
    std::vector<std::size_t> counts;
    for (const ContentOperation& operation : all) {
      if (operation.name == name) counts.push_back(operation.arguments.size());
    }
    auto declares = [](const std::string& line) { return !line.starts_with("//"); };
    // More declarations than open operations means that some are closed to templates: with two of
    // Move in the source and only that with 3 arguments open, the note says 3.
    if (std::ranges::count_if(lines, declares) > std::ssize(counts))
      fmt::print("      (of these, a template may call the one with {} values)\n", fmt::join(counts, " or "));
  }

  template <class Member>
  void TellMembers(const char* title, const std::vector<Member>& members, const ClassText& text) {
    if (!members.empty()) std::printf("  %s\n", title);
    std::set<std::string> names;
    for (const Member& member : members) {
      // DeclarationOf has already returned all overloads of a name at its first turn.
      if (!names.insert(member.name).second) continue;
      Lines lines = DeclarationOf(member.name, std::is_same_v<Member, ContentOperation>, text);
      Print(lines, "    ");
      if constexpr (std::is_same_v<Member, ContentOperation>) TellOverloads(member.name, members, lines);
      for (std::string line : lines) {
        // Words in comments don't count as mentions. The rest is split at whatever isn't a letter
        // or digit, so "Door::EState" yields "EState".
        line = line.substr(0, line.find("//"));
        std::ranges::replace_if(
            line, [](unsigned char letter) { return !std::isalnum(letter); }, ' ');
        std::istringstream words(line);
        _words.insert(std::istream_iterator<std::string>(words), {});
      }
    }
  }

  std::set<std::string> _told;
  std::set<std::string> _words;
};

std::string Small(std::string text) {
  // tolower is undefined for negative values, which a plain char may have.
  for (char& letter : text) letter = static_cast<char>(std::tolower(static_cast<unsigned char>(letter)));
  return text;
}

int RunDescribe(const Command::Words& words) {
  if (words.empty()) throw std::runtime_error("describe CLASS…");
  for (const std::string& word : words) {
    std::vector<const ContentType*> named;
    std::vector<const ContentType*> alike;
    Lines names;
    for (const ContentType* type : AllContentTypes()) {
      // The colons in front make whole names match: "Card" fits "game::Card" but not
      // "ScratchCard".
      if (("::" + type->name).ends_with("::" + word) || "::" + type->name == word) named.push_back(type);
      if (Small(type->name).find(Small(word)) != kNone) alike.push_back(type);
      names.emplace_back(ShortName(type->name));
    }
    // A full name wins over others that merely end with it.
    if (const ContentType* exact = FindContentType(word)) named = {exact};
    if (named.empty() && alike.empty())
      throw std::runtime_error("there is no class " + word + NearName(word, names));
    // Only a single class that matches by name is described. Several, or those that just contain
    // the word in any case, are listed with their files, even if that is one.
    if (named.size() == 1) {
      Describer describer;
      describer.Tell(*named[0], "");
      describer.TellEnumerations();
    } else {
      for (const ContentType* type : named.empty() ? alike : named)
        std::printf("%s  (%s)\n", type->name.c_str(), std::string(FileOfType(*type)).c_str());
    }
    if (words.size() > 1) std::puts("\n");
  }
  return 0;
}

const Command describe("describe",
                       "tells what a template may set and call; a part of a name lists: describe CLASS...",
                       &RunDescribe);

}  // namespace
