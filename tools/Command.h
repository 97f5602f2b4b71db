#pragma once
#include <optional>
#include <string>
#include <vector>

// One thing that the workbench can do. It stands in a file of its own and makes itself known there:
//   const Command check("check", "tells every mistake in the game's templates", &RunCheck);
struct Command {
  using Words = std::vector<std::string>;

  // `run` gets the words behind the name, and returns what the program returns: 0 when all is well.
  Command(const char* name, const char* purpose, int (*run)(const Words& words));

  // Takes an option and its number out of the words: "--runs 3".
  static std::optional<int> TakeNumber(Words& words, const std::string& option);
  // The same for one that stands alone: "--tell".
  static bool TakeFlag(Words& words, const std::string& option);
  // For what is left when a command has taken all that it knows: throws if that is anything.
  static void WantNoMore(const Words& words);
};
