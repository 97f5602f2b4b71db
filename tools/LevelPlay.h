#pragma once
#include "tools/GameRun.h"
#include "tools/finger/Finger.h"

// A level's play.txt. Throws where there is none.
std::vector<Gesture> PlayOf(const std::string& level);
// A play from one of its gestures on, which waits for its step even if it left that to those before it.
std::vector<Gesture> RestOf(const std::vector<Gesture>& play, std::size_t first);
// One that no change of the scene ends.
Finger& NewFinger();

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
