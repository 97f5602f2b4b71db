/*
 * Turns the text of a play into a list of gestures, one for each line that has words. A line is
 * cut into words and read from left to right through one cursor: an optional step, the verb, what
 * that verb wants, then the endings common to all verbs. kVerbs leads from a verb to its reader.
 * What does not fit throws a ScriptMistake with the number of the line, so a play is read as a
 * whole or not at all.
 */
#include "tools/finger/Script.h"

#include <algorithm>
#include <array>
#include <charconv>
#include <map>
#include <sstream>

namespace {

// The words of one line and a place in them. The readers share it by reference, and each leaves
// next at the first word it did not use; a copy can look ahead without moving the original.
struct Line {
  int number;
  std::vector<std::string> words;
  std::size_t next = 0;

  [[noreturn]] void Fail(const std::string& what) const {
    throw ScriptMistake("line " + std::to_string(number) + ": " + what);
  }
  bool IsOver() const { return next == words.size(); }
  bool Is(std::string_view word) const { return !IsOver() && words[next] == word; }
  // Before the endings that any gesture may have.
  bool HasMore() const {
    // These words end any list of names, so none of them can be a name itself, not even in quotes:
    // Words has taken those off by then.
    constexpr std::array kEndings{"again", "slowly", "for", "if", "when", "until"};
    return !IsOver() && std::ranges::none_of(kEndings, [this](const char* word) { return Is(word); });
  }
  bool Accept(std::string_view word) {
    if (!Is(word)) return false;
    ++next;
    return true;
  }
  void Expect(const std::string& word) {
    if (!Accept(word)) Fail("wants \"" + word + "\"");
  }
  std::string Take(const char* what) {
    if (IsOver()) Fail(std::string("wants ") + what);
    return words[next++];
  }
  std::string TakeName() {
    if (!HasMore()) Fail("wants a name");
    std::string name = words[next++];
    // Catches a name that a space or comma inside its braces has cut in two; in quotes it stays
    // whole.
    if (std::ranges::count(name, '{') != std::ranges::count(name, '}')) Fail("an open brace in " + name);
    return name;
  }
  double TakePositive(const char* what) {
    double number = TakeNumber(what);
    // Put this way round, it refuses NaN too, which from_chars can read.
    if (!(number >= 0)) Fail(std::string("wants ") + what + " of 0 or more");
    return number;
  }
  double TakeNumber(const char* what) {
    std::string word = Take(what);
    double number = 0;
    auto [end, error] = std::from_chars(word.data(), word.data() + word.size(), number);
    if (error != std::errc() || end != word.data() + word.size()) Fail("\"" + word + "\" is no number");
    return number;
  }
};

// Words, with quoted text as one word; what follows a # is a remark.
std::vector<std::string> Words(const std::string& text, int number) {
  std::vector<std::string> words;
  std::size_t i = 0;
  // A # counts only where a word would begin: "Pan#2" is one word.
  while (i < text.size() && text[i] != '#') {
    if (std::isspace(static_cast<unsigned char>(text[i])) || text[i] == ',') {
      ++i;
    } else if (text[i] == '"') {
      std::size_t end = text.find('"', i + 1);
      if (end == std::string::npos) throw ScriptMistake("line " + std::to_string(number) + ": an open quote");
      words.push_back(text.substr(i + 1, end - i - 1));
      i = end + 1;
    } else {
      std::size_t end = text.find_first_of(" \t,\r", i);
      words.push_back(text.substr(i, end - i));
      i = std::min(end, text.size());
    }
  }
  return words;
}

// If no test follows the subject, test stays empty; Names::Holds then asks whether the thing is
// seen or, for a field, whether it is neither zero nor empty.
Condition ReadCondition(Line& line) {
  Condition condition;
  condition.isDenied = line.Accept("no") || line.Accept("not");
  condition.subject = line.TakeName();
  bool isValue = condition.subject.starts_with('{') && condition.subject.ends_with('}');
  for (const char* test : {"=", "<", ">"}) {
    if (!line.Accept(test)) continue;
    if (!isValue) line.Fail("only a {Thing.field} can be compared");
    condition.test = test;
    condition.other = line.Take("a value");
    return condition;
  }
  for (std::string test : {"left", "right", "above", "below", "on"}) {
    if (!line.Accept(test)) continue;
    if (test == "left" || test == "right") line.Expect("of");
    condition.test = test;
    condition.other = line.TakeName();
    break;
  }
  return condition;
}

// ---- What follows each verb

void ReadThing(Line& line, Gesture& gesture) { gesture.things.push_back(line.TakeName()); }

void ReadPlaces(Line& line, Gesture& gesture) {
  do ReadThing(line, gesture);
  while (line.HasMore());
}

void ReadSeconds(Line& line, Gesture& gesture) {
  if (line.HasMore()) gesture.seconds = line.TakePositive("seconds");
}

// Without a tool the finger comes down on the first place.
void ReadTool(Line& line, Gesture& gesture) {
  gesture.bare = line.Is("over") || line.Is("along") || line.Is("in");
  if (!gesture.bare) return ReadThing(line, gesture);
  // The place is read from a copy of the line, so the caller reads it once more as a place: "rub
  // over Table" gives the things Table, Table. The first thing is thus what is pressed, with a
  // tool or without.
  Line ahead = line;
  ++ahead.next;
  ReadThing(ahead, gesture);
}

void ReadDrag(Line& line, Gesture& gesture) {
  ReadTool(line, gesture);
  gesture.along = line.Accept("along");
  if (gesture.along) return ReadPlaces(line, gesture);
  if (line.Accept("by")) {
    gesture.by.x = static_cast<float>(line.TakeNumber("two numbers"));
    gesture.by.y = static_cast<float>(line.TakeNumber("two numbers"));
    return;
  }
  if (!line.Is("to")) line.Fail("wants \"to\", \"by\" or \"along\"");
  while (line.Accept("to")) ReadThing(line, gesture);
}

void ReadRub(Line& line, Gesture& gesture) {
  ReadTool(line, gesture);
  gesture.along = line.Accept("along");
  if (gesture.along) return ReadPlaces(line, gesture);
  line.Expect("over");
  ReadThing(line, gesture);
}

void ReadWork(Line& line, Gesture& gesture) {
  ReadThing(line, gesture);
  line.Expect("on");
  ReadPlaces(line, gesture);
}

void ReadStir(Line& line, Gesture& gesture) {
  ReadTool(line, gesture);
  if (line.Accept("in")) ReadThing(line, gesture);
  // The order is fixed: vessel, radius, direction. Without a radius Finger::StirRadius works one
  // out.
  if (line.HasMore() && !line.Is("backwards"))
    gesture.radius = static_cast<float>(line.TakePositive("a radius"));
  gesture.backwards = line.Accept("backwards");
}

void ReadHold(Line& line, Gesture& gesture) {
  ReadThing(line, gesture);
  ReadSeconds(line, gesture);
}

void ReadSwipe(Line& line, Gesture& gesture) {
  static const std::map<std::string, Vec2> ways{
      {"left", {-1, 0}}, {"right", {1, 0}}, {"up", {0, 1}}, {"down", {0, -1}}};
  ReadThing(line, gesture);
  gesture.text = line.Take("left, right, up or down");
  auto way = ways.find(gesture.text);
  if (way == ways.end()) line.Fail("\"" + gesture.text + "\" isn't left, right, up or down");
  // "swipe Page left" gives 4 * (-1, 0) = (-4, 0), and "swipe Page up 2" gives (0, 2).
  // Finger::Touch makes each unit at least 100 pixels.
  gesture.by = way->second * (line.HasMore() ? static_cast<float>(line.TakePositive("a length")) : 4.0f);
}

void ReadSee(Line& line, Gesture& gesture) {
  // Kept as the until condition, so an "until" behind it is one condition too many.
  gesture.until = ReadCondition(line);
  gesture.things.push_back(gesture.until->subject);
}

void ReadText(Line& line, Gesture& gesture) {
  ReadThing(line, gesture);
  gesture.text = line.Take("a text");
}

// A verb added here also has to be weighed in NeedsStep, if it can go on without end, and in
// ReadGesture, if it names things without pressing them.
const std::map<std::string, void (*)(Line&, Gesture&)> kVerbs{
    {"tap", &ReadThing},    {"drag", &ReadDrag}, {"rub", &ReadRub},     {"work", &ReadWork},
    {"stir", &ReadStir},    {"hold", &ReadHold}, {"swipe", &ReadSwipe}, {"shake", &ReadSeconds},
    {"wait", &ReadSeconds}, {"see", &ReadSee},   {"read", &ReadText},   {"again", [](Line&, Gesture&) {}}};

// The endings may come in any order. Each kind of condition may stand once, while "for" replaces
// an earlier number: "hold Pan 2 for 3" sets 3 seconds.
void ReadEndings(Line& line, Gesture& gesture) {
  auto readOnce = [&](std::optional<Condition>& condition) {
    if (condition) line.Fail("has a condition too many");
    condition = ReadCondition(line);
  };
  while (!line.IsOver()) {
    if (line.Accept("again")) {
      gesture.again = true;
    } else if (line.Accept("slowly")) {
      gesture.slowly = true;
    } else if (line.Accept("for")) {
      gesture.seconds = line.TakePositive("seconds");
    } else if (line.Accept("if")) {
      readOnce(gesture.onlyIf);
    } else if (line.Accept("when")) {
      readOnce(gesture.when);
    } else if (line.Accept("until")) {
      readOnce(gesture.until);
    } else {
      line.Fail("\"" + line.words[line.next] + "\" is too much");
    }
  }
}

Gesture ReadGesture(Line& line) {
  Gesture gesture{.line = line.number};
  // A step of several words needs quotes around it and its colon, as in "Wash up:". The line must
  // have at least one word, which ReadScript sees to.
  if (line.words.front().ends_with(':')) {
    gesture.step = line.words.front().substr(0, line.words.front().size() - 1);
    ++line.next;
  }
  gesture.spare = line.Accept("spare");
  gesture.wrong = line.Accept("wrong");
  gesture.verb = line.Take("a gesture");
  auto verb = kVerbs.find(gesture.verb);
  if (verb == kVerbs.end()) line.Fail("\"" + gesture.verb + "\" is no gesture");
  verb->second(line, gesture);
  ReadEndings(line, gesture);
  // "wait" and "shake" have no things, so like "see" and "read" they can neither be wrong nor have
  // a "when".
  bool presses = !gesture.things.empty() && gesture.verb != "see" && gesture.verb != "read";
  if (gesture.wrong && (!presses || gesture.again)) line.Fail("a wrong pick presses something, once");
  if (gesture.when && !presses) line.Fail("\"when\" is for gestures that press something");
  return gesture;
}

}  // namespace

std::string Condition::Text() const {
  std::string text = (isDenied ? test.empty() ? "no " : "not " : "") + subject;
  if (test.empty()) return text;
  return text + " " + test + (test == "left" || test == "right" ? " of " : " ") + other;
}

// Tells whether only a step can end this gesture. "hold Pan" needs one, "hold Pan 2" does not, and
// "again" does even with a limit of its own. A rub without "along" is not among them, since
// Finger::Rub makes 8 passes at most.
bool Gesture::NeedsStep() const {
  if (again || verb == "again") return true;
  if (until || seconds >= 0 || wrong) return false;
  return verb == "work" || verb == "stir" || verb == "hold" || verb == "shake" || verb == "wait" ||
         (verb == "rub" && along);
}

std::string TextOf(const Gesture& gesture) {
  std::string text = gesture.verb;
  // bare counts as 1 here and skips the double that ReadTool put in front: "rub over Table"
  // becomes "rub Table".
  for (std::size_t i = gesture.bare; i < gesture.things.size(); ++i) text += " " + gesture.things[i];
  return text;
}

std::vector<Gesture> ReadScript(std::string_view text) {
  std::vector<Gesture> gestures;
  std::istringstream lines{std::string(text)};
  std::string content;
  bool hasStep = false;
  for (int number = 1; std::getline(lines, content); ++number) {
    Line line{number, Words(content, number)};
    if (line.words.empty()) continue;
    const Gesture& gesture = gestures.emplace_back(ReadGesture(line));
    // Set before the check, so a step named on this very line counts. It stays true from then on:
    // an endless gesture is refused only ahead of the first step.
    hasStep |= !gesture.step.empty();
    if (!hasStep && gesture.NeedsStep()) line.Fail("would never end: it wants a step, \"until\" or \"for\"");
  }
  return gestures;
}
