#pragma once
#include "game/levels/RiceRollLevel/LevelKimbap.h"

namespace LevelKimbap {

// Plays steps of its own one after another, while all their bowls stand on the table.
class GroupStepBase : public Step {
 public:
  void InitStep() override;
  void StartStep() override;
  // Hides what its steps have laid out.
  virtual void DisableAllPoint();

  void OnWake() override { levelKimbap = Object().FindAbove<LevelKimbap>(); }
  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  virtual void NextSubStep();
  // False where the step at this place has none.
  bool ShowBowlOf(std::size_t index);
  Task ShowBowls();

  std::vector<Ref<Step>> subSteps;
  int currentStepIndex = 0;
  Ref<Step> currentStep;
  Ref<LevelKimbap> levelKimbap;

  BOOST_DESCRIBE_CLASS(GroupStepBase, (Step), (), (subSteps, currentStep), ())
};

}  // namespace LevelKimbap
