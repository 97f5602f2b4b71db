#pragma once
#include <set>

#include "tools/rough/Dice.h"
#include "tools/rough/Hand.h"

// The patient player. Wins a level from wherever it stands, with nothing but its play: goes through the
// gestures of the steps that run, passes over those that can't be done, and does so round after round. Rounds
// that bring nothing new are followed by ones that go about it differently.
class Finisher {
 public:
  Finisher(Hand& hand, Dice dice) : _hand(hand), _dice(dice) {}

  // Plays on until it has been at this gesture or a later one for so many seconds, or has finished it. Stops
  // wherever the finger is then. False when it is stuck before.
  bool PlayUntil(std::size_t gesture, double seconds);
  // The same, to the win or the first fault.
  bool PlayToTheEnd();
  // The gesture that it has got to.
  std::size_t At() const { return _at; }
  // The same in words: "in Frying", "between steps", "at line 7".
  std::string Place() const;
  // When stuck: tries once more, and tells line by line what became of the gestures.
  std::string Explain();

 private:
  enum class EManner {
    InOrder,
    WithSpares,  // also the lines that a good play leaves out
    Tidying,     // first pushes aside whatever lies on a thing
    Crosswise,   // takes each thing to the places of the others too
    LeavingOne,  // leaves out a line that it has done in vain: a door that is open must not be tapped shut
    LeavingSome,
    ComingLate,  // begins somewhere in the middle
  };

  EManner NextManner() const;
  std::vector<bool> LinesToLeaveOut(EManner manner);
  void Round(std::size_t first, EManner manner);
  void AwaitPassage(std::size_t index);
  bool IsDue(std::size_t gesture) const;
  bool AnyRuns() const;
  bool LaterRuns(std::size_t passage) const;
  void Do(EManner manner);
  bool GoesRoundAgain(const Gesture& again);
  void LetItPlay();
  bool Try(Gesture gesture, double patience);
  void TryOtherPlaces();
  void PushAside();
  std::string WhatIsMissing(const Gesture& gesture) const;
  bool GoesOn() const;
  void Frame();
  void NoteWhatIsNew();

  Hand& _hand;
  Dice _dice;
  std::size_t _at = 0;
  bool _isInStride = true;  // the last gesture could be done, so the next is worth waiting for

  std::size_t _breakAt = 0;
  double _breakAfter = 0;
  double _breakTime = 0;

  std::set<std::uint64_t> _seen;  // how the level has stood
  std::size_t _lastHeadway = 0;   // the gesture that last brought something new
  // Since then:
  int _idleRounds = 0;
  int _idleLoops = 0;
  std::set<std::size_t> _doneInVain;
  std::set<std::size_t> _leftOut;
};
