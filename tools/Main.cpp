/*
 * Runs the tool that the first word names, with the words after it. Each Command object enters
 * itself into one map as it is constructed, so a tool needs no mention here. What the tool returns
 * is the exit code; an exception gives its message and 1, an unknown name the list of tools and 2.
 */
#include <charconv>
#include <cstdio>
#include <exception>
#include <map>

#include "engine/scene/Describe.h"
#include "tools/Command.h"

namespace {

struct Entry {
  const char* purpose;
  int (*run)(const Command::Words& words);
};

std::map<std::string, Entry>& AllCommands() {
  // Made at its first use, because Commands in other files are constructed before main in no
  // certain order.
  static auto& commands = *new std::map<std::string, Entry>;
  return commands;
}

}  // namespace

Command::Command(const char* name, const char* purpose, int (*run)(const Words& words)) {
  AllCommands()[name] = {purpose, run};
}

std::optional<int> Command::TakeNumber(Words& words, const std::string& option) {
  auto at = std::ranges::find(words, option);
  if (at == words.end()) return {};
  // An option at the very end gets an empty word, which fails below like any other that is no
  // number.
  std::string word = at + 1 < words.end() ? at[1] : "";
  int number = 0;
  auto [end, fault] = std::from_chars(word.data(), word.data() + word.size(), number);
  // The whole word must be read: "12" passes, while "12x", "0" and "-3" throw.
  if (fault != std::errc() || end != word.data() + word.size() || number < 1)
    throw std::runtime_error(option + " wants a number from 1 on");
  words.erase(at, at + 2);
  return number;
}

bool Command::TakeFlag(Words& words, const std::string& option) { return std::erase(words, option) > 0; }

void Command::WantNoMore(const Words& words) {
  if (!words.empty()) throw std::runtime_error("it doesn't know what \"" + words.front() + "\" means");
}

int main(int count, char** words) {
  auto command = AllCommands().find(count > 1 ? words[1] : "");
  if (command == AllCommands().end()) {
    std::puts("workbench COMMAND …");
    for (const auto& [name, entry] : AllCommands()) std::printf("  %-10s %s\n", name.c_str(), entry.purpose);
    return 2;
  }
  try {
    AllContentTypes();  // a class that is described wrongly would else be told of by every template
    return command->second.run(Command::Words(words + 2, words + count));
  } catch (const std::exception& fault) {
    std::fprintf(stderr, "%s\n", fault.what());
    return 1;
  }
}
