#pragma once
#include "game/kits/phase/TutorialEventHandler.h"
#include "game/shell/level/Step.h"

// A step that tells its template when it starts and when its end begins.
class StepBase : public Step {
 public:
  Event<> OnStartStep;
  Event<> OnStepEnding;

  void StartStep() override;

 protected:
  void Finish() override;

  Ref<TutorialEventHandler> tutorialEventHandler;  // its hint, which the step itself shows and hides
  bool isInteractionDone = false;                  // for the steps: the player has done his part

  BOOST_DESCRIBE_CLASS(StepBase, (Step), (OnStartStep, OnStepEnding), (tutorialEventHandler), ())
};
