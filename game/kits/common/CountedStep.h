#pragma once
#include "game/shell/level/Step.h"

// What the steps share that wait for a number of conditions. A family adds its counter, its `Current`, and
// the order in which a start goes.
class CountedStep : public Step {
 public:
  int ConditionCount = 1;
  Event<> OnStepStarted;
  Event<> OnStepEnded;

  void StartStep() override;
  // All conditions are met.
  bool IsStepCompleted() const { return _isStepCompleted; }
  virtual void EndStepAndGoToNextStep();
  // Reports one condition after a while of real time.
  void DirectlyCountAsCondition(float delay);
  // From now on the last condition only marks the step as completed, and the drop of a tool ends it.
  void SetEndStepCondition();
  // A tool asks whether its turn has come. The plain steps never answer.
  virtual void TryCheckIfNeedCorrectTool(SceneObject& /*tool*/, Callback<bool> /*callback*/) {}

 protected:
  // Reports one condition to the family's counter.
  virtual void Count() = 0;
  void Finish() override;
  // Tells the end, and hands over to the level after the step's delay, in real time.
  void HandOver();

  bool _endStep = true;  // the last condition ends the step at once
  bool _autoDisableWhenStepEnd = true;
  bool _autoEnableWhenStepStart = true;
  bool _playEndStepSound = true;
  float _delayToNextStep = 0;
  bool _isStepCompleted = false;

  BOOST_DESCRIBE_CLASS(CountedStep, (Step),
                       (ConditionCount, OnStepStarted, OnStepEnded, EndStepAndGoToNextStep,
                        SetEndStepCondition, DirectlyCountAsCondition),
                       (_endStep, _autoDisableWhenStepEnd, _autoEnableWhenStepStart, _playEndStepSound,
                        _delayToNextStep),
                       ())
};
