#pragma once
#include "tools/GameRun.h"
#include "tools/finger/Finger.h"

// A level with the finger that plays it by its play.txt, in a game of its own. With one seed it always
// goes the same way.
struct LevelPlay {
  // The level stands, and the finger waits for `Run`. Throws where there is no play.
  explicit LevelPlay(const std::string& level, std::uint64_t seed = 1);
  // Goes on until the finger is done or stuck, or until `goesOn`, which is asked after each frame, says no.
  void Run(const std::function<bool()>& goesOn = [] { return true; });

  std::vector<Gesture> gestures;
  GameRun game;
  Finger& finger;
};
