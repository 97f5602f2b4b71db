#pragma once
#include "game/kits/phase/MiniStepBase.h"

// A phase: mini steps that are played one after another, with all their tools on the table from the start.
// The level's list holds only the phase. Its own `OnStartStep` comes after its first mini step has started.
class StepBasePhase2 : public StepBase {
 public:
  void InitStep() override;
  void StartStep() override;
  virtual void SetupStep();
  virtual void NextStep();

 protected:
  std::vector<Ref<MiniStepBase>> stepList;
  int currentIndexStep = 0;

  BOOST_DESCRIBE_CLASS(StepBasePhase2, (StepBase), (), (stepList), ())
};
