#pragma once
#include <boost/describe.hpp>

enum class ELevelState { None, Playing, Pause, Win, Lose };
BOOST_DESCRIBE_ENUM(ELevelState, None, Playing, Pause, Win, Lose)

// Easter levels differ in where "home" leads, in the pictures of the hearts, and in that a skip isn't
// recorded.
enum class LevelType { None, Normal, Easter };
BOOST_DESCRIBE_ENUM(LevelType, None, Normal, Easter)

// What the player has lost, and so what he is offered.
enum class ELoss {
  Hearts,       // he may have new ones
  HeartsAgain,  // the same, against the clock
  Level
};
