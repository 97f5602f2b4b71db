#pragma once
#include "tools/rough/Dice.h"
#include "tools/storm/Watch.h"

// One thing that a restless player does around a level: presses any button that is within reach, swipes over
// what has opened, turns the phone, is called away. The same dice choose the same buttons as long as those
// are there.
class Gust {
 public:
  Gust(GameRun& game, Watch& watch, Dice dice) : _game(game), _watch(watch), _dice(dice) {}

  // Returns what it did: "presses Settings/SkipButton".
  std::string Act();
  // Closes whatever is open, until the level plays again, is won or is left.
  void Calm();

 private:
  struct Choice {
    Ref<SceneObject> button;
    std::string name;  // "Settings/Close"
    Vec2 pixel;
  };
  std::vector<Choice> Choices() const;
  // The level must rest under what is open.
  void LookUnder(const std::vector<Choice>& choices);
  std::string PressAny();
  std::string Swipe();
  std::string Resize();
  std::string LeaveApp();
  void Tap(Vec2 pixel);

  GameRun& _game;
  Watch& _watch;
  Dice _dice;
};
