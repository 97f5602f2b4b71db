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
  int number = at + 1 < words.end() ? std::atoi(at[1].c_str()) : 0;
  if (number < 1) throw std::runtime_error(option + " wants a number from 1 on");
  words.erase(at, at + 2);
  return number;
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
