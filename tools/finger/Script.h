#pragma once
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Maths.h"

// One line of a play: "Carry: drag Scoop/Tip to Plate to Pot, again".
struct Gesture {
  int line = 0;
  std::string step;  // the step it waits for; empty to go on within the last one
  std::string verb;
  std::vector<std::string> things;  // what is touched, moved or looked at; places come after the first
  Vec2 by;                          // drag … by
  double seconds = -1;              // hold, shake, wait
  std::string text;                 // read … "text"
  bool again = false;               // until the step is over
  bool wrong = false;               // a mistake made on purpose: it costs a heart, and no picture shows it
};

struct ScriptMistake : std::runtime_error {
  using std::runtime_error::runtime_error;
};

// Throws `ScriptMistake` with the line.
std::vector<Gesture> ReadScript(std::string_view text);
