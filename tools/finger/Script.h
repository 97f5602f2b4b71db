#pragma once
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Maths.h"

// Something that a play looks at: "Steam", "no Lid", "Arrow left of Green", "{Jug._level} > 0.5".
struct Condition {
  std::string subject;
  std::string test;  // empty where the subject only has to be seen, or a value to be set
  std::string other;
  bool isDenied = false;

  std::string Text() const;
};

// One line of a play: "Carry: drag Scoop/Tip to Plate to Pot, again". docs/plays.md tells what each does.
struct Gesture {
  int line = 0;
  std::string step;  // the step it waits for; empty to go on within the last one
  std::string verb;
  std::vector<std::string> things;  // what is pressed; places come after the first
  Vec2 by;                          // drag … by, swipe
  double seconds = -1;              // how long it lasts
  std::string text;                 // read … "text"; the way of a swipe
  bool again = false;               // until the step is over
  bool wrong = false;               // a mistake made on purpose: it costs a heart, and no picture shows it
  bool spare = false;               // a good play leaves it out: it undoes what fumbling may have done
  bool bare = false;                // no tool: the finger itself goes to the places
  bool along = false;               // through the places without a rest
  bool slowly = false;
  bool backwards = false;  // stirs against the clock
  float radius = 0;        // of stirring; 0 takes it from the vessel
  std::optional<Condition> onlyIf;
  std::optional<Condition> when;
  std::optional<Condition> until;  // also what `see` waits for

  // Only the end of its step would stop it.
  bool NeedsStep() const;
};

// For messages: "drag Scoop/Tip Plate Pot".
std::string TextOf(const Gesture& gesture);

struct ScriptMistake : std::runtime_error {
  using std::runtime_error::runtime_error;
};

// Throws `ScriptMistake` with the line.
std::vector<Gesture> ReadScript(std::string_view text);
