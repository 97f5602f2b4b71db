#pragma once
#include "game/kits/cooking/BaseLevel.h"

// A step of a cooking level: it shows and hides its object, may wait before the next one, and may end after a
// number of counts.
class BaseStep : public Step {
 public:
  Event<> OnStartStep;
  Event<> OnStepEnding;

  void StartStep() override;
  // One more. The count that completes them ends the step.
  virtual void AddCounting();
  virtual void SetMaxCounting(int count) { _maxCounting = count; }
  void SetBaseLevel(Level::BaseLevel& level) { baseLevel = level; }

 protected:
  void Finish() override;
  virtual void ActionAfterDelay();
  virtual void DoneCouting() { EndStep(); }
  void PlaySound(ESound sound, bool isLoop);
  void StopSound(ESound sound);

  int currentCounting = 0;
  Ref<Level::BaseLevel> baseLevel;

 private:
  void EndWhenCounted();

  bool _autoDisableWhenStepEnd = true;
  bool _autoEnableWhenStepStart = true;
  bool _useCountingCondition = false;
  float _delayToNextStep = 0;
  int _maxCounting = 0;

  BOOST_DESCRIBE_CLASS(BaseStep, (Step), (OnStartStep, OnStepEnding, AddCounting, SetMaxCounting), (),
                       (_autoDisableWhenStepEnd, _autoEnableWhenStepStart, _useCountingCondition,
                        _delayToNextStep, _maxCounting, currentCounting))
};
