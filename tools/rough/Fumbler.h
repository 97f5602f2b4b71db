#pragma once
#include "tools/rough/Dice.h"
#include "tools/rough/Hand.h"

// One thing that a child with a phone does, from the press to the release. It never leaves or skips the
// level. The same dice choose the same things as long as those are there, whatever else has changed.
class Fumbler {
 public:
  // `near` is the gesture that the play has got to.
  Fumbler(Hand& hand, Dice dice, std::size_t near) : _hand(hand), _dice(dice), _near(near) {}

  // Returns what it did: "drags Broom to Web2, to the left edge".
  std::string Act();

 private:
  struct Spot {
    Vec2 pixel;
    std::string name;
  };
  using Objects = std::vector<Ref<SceneObject>>;

  void Tap();
  void Hold();
  void Flick();
  void Drag();
  void Scrub();
  void Mimic();
  void MixUp();
  void UseShell();
  void Idle();

  void Perform(Gesture gesture);
  void LetGo();
  void VisitSettings();
  bool Press(const Spot& spot, std::string_view verb);

  Spot AnyThing();
  Spot AnyGoal();
  Spot AnyEdge();
  Spot OneOf(const Objects& objects);
  const Gesture& AnyGesture();
  Objects NamedInPlay(bool asGoals);
  Objects Colliders() const;
  Objects Pictures() const;

  Hand& _hand;
  Dice _dice;
  std::size_t _near;
  std::string _told;
};
