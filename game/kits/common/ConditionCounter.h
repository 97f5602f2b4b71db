#pragma once
#include "engine/scene/Describe.h"

// Stands on the level's root and counts down the conditions that the running step waits for; the last one
// ends the step. Whoever has met a condition reports it without knowing the step. Each family of steps has
// its own counter and its own `TStep::Current`.
template <class TStep>
class ConditionCounter : public Component {
 public:
  // Reports one met condition.
  static inline Event<> CountAction;
  // Tells how many conditions the starting step waits for.
  static inline Event<int> SetConditionCountAction;

  // From now on the conditions are this step's.
  static void CountFor(TStep& step) {
    SetConditionCountAction.Raise(step.ConditionCount);
    TStep::Current = step;
  }

  void SetConditionCount(int count) { _conditionCount = count; }
  // Further reports go below zero and end nothing.
  void OnCount() {
    if (_conditionCount-- == 1 && TStep::Current) TStep::Current->EndStepAndGoToNextStep();
  }

  void OnWake() override {
    CountAction.Add(this, &ConditionCounter::OnCount);
    SetConditionCountAction.Add(this, &ConditionCounter::SetConditionCount);
  }
  // The next level may start while this one's memory is still good.
  void OnTeardown() override {
    CountAction.Remove(this, &ConditionCounter::OnCount);
    SetConditionCountAction.Remove(this, &ConditionCounter::SetConditionCount);
  }

 private:
  int _conditionCount = 0;

  BOOST_DESCRIBE_CLASS(ConditionCounter, (Component), (OnCount, SetConditionCount), (), (_conditionCount))
};
