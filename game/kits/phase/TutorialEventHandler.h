#pragma once
#include "engine/scene/Describe.h"

// Shows a step's hint, and shows it again when the player has done nothing for a while.
class TutorialEventHandler : public Component {
 public:
  float TutorialDisappearTime = 5;
  Event<> OnPlayTutorial;
  Event<> OnEndTutorial;

  void PlayTutorial() { OnPlayTutorial.Raise(); }
  void EndTutorial() { OnEndTutorial.Raise(); }
  // A second count replaces the first.
  void StartCounting();
  void StopCounting() { countingRoutine.Stop(); }

 private:
  Task Count();

  Running countingRoutine;

  BOOST_DESCRIBE_CLASS(TutorialEventHandler, (Component),
                       (TutorialDisappearTime, OnPlayTutorial, OnEndTutorial, PlayTutorial, EndTutorial,
                        StartCounting, StopCounting),
                       (), ())
};
