#include "tools/finger/Script.h"

#include <charconv>
#include <sstream>

namespace {

struct Line {
  int number;
  std::vector<std::string> words;
  std::size_t next = 0;

  [[noreturn]] void Fail(const std::string& what) const {
    throw ScriptMistake("line " + std::to_string(number) + ": " + what);
  }
  bool IsOver() const { return next == words.size(); }
  bool Accept(std::string_view word) {
    if (IsOver() || words[next] != word) return false;
    ++next;
    return true;
  }
  std::string Take(const char* what) {
    if (IsOver()) Fail(std::string("wants ") + what);
    return words[next++];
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

Gesture ReadGesture(Line& line) {
  Gesture gesture{.line = line.number};
  if (line.words.front().ends_with(':')) {
    gesture.step = line.words.front().substr(0, line.words.front().size() - 1);
    ++line.next;
  }
  gesture.verb = line.Take("a gesture");
  const std::string& verb = gesture.verb;
  auto takeThing = [&] { gesture.things.push_back(line.Take("a name")); };
  if (verb == "tap" || verb == "see") {
    takeThing();
  } else if (verb == "drag") {
    takeThing();
    if (line.Accept("by")) {
      gesture.by.x = static_cast<float>(line.TakeNumber("two numbers"));
      gesture.by.y = static_cast<float>(line.TakeNumber("two numbers"));
    }
    while (line.Accept("to")) takeThing();
    if (gesture.things.size() == 1 && gesture.by == Vec2()) line.Fail("wants \"to\" or \"by\"");
  } else if (verb == "rub") {
    takeThing();
    if (!line.Accept("over")) line.Fail("wants \"over\"");
    takeThing();
  } else if (verb == "work") {
    takeThing();
    if (!line.Accept("on")) line.Fail("wants \"on\"");
    do takeThing();
    while (!line.IsOver() && line.words[line.next] != "again");
  } else if (verb == "hold") {
    takeThing();
    if (!line.IsOver() && line.words[line.next] != "again") gesture.seconds = line.TakeNumber("seconds");
  } else if (verb == "swipe") {
    takeThing();
    gesture.text = line.Take("left, right, up or down");
  } else if (verb == "shake" || verb == "wait") {
    gesture.seconds = line.TakeNumber("seconds");
  } else if (verb == "read") {
    takeThing();
    gesture.text = line.Take("a text");
  } else {
    line.Fail("\"" + verb + "\" is no gesture");
  }
  gesture.again = line.Accept("again");
  if (!line.IsOver()) line.Fail("\"" + line.words[line.next] + "\" is too much");
  return gesture;
}

}  // namespace

std::vector<Gesture> ReadScript(std::string_view text) {
  std::vector<Gesture> gestures;
  std::istringstream lines{std::string(text)};
  std::string content;
  for (int number = 1; std::getline(lines, content); ++number) {
    Line line{number, Words(content, number)};
    if (!line.words.empty()) gestures.push_back(ReadGesture(line));
  }
  return gestures;
}
