#pragma once
#include "game/shell/level/Step.h"

class ToolDrag;

// One step of the level that plays steps of its own, one after another, and ends after the last. The level's
// list holds only the group.
class GroupStep : public Step {
 public:
  // The tool of a group's next step may be taken while the step before has done its work and only its end is
  // still on the way. That is no mistake: it goes back. Tells whether that was so.
  static bool PutBackIfEarly(const Step& step, const Ref<ToolDrag>& tool);

  void InitStep() override;
  void StartStep() override;
  virtual void NextSubStep();
  // Locks or unlocks the tools of all sub-steps that show one.
  void SetToolsInteractive(bool isInteractive) { SetToolsInteractable(isInteractive, nullptr); }

  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  void SetToolsInteractable(bool isInteractable, const ToolDrag* except);

  std::vector<Ref<Step>> subSteps;
  int currentStepIndex = 0;
  Ref<Step> currentStep;

 private:
  static bool IsUpNext(const Step& step);

  BOOST_DESCRIBE_CLASS(GroupStep, (Step), (SetToolsInteractive), (subSteps), ())
};

// Moves on at every end of a sub-step, also at a second one of the same.
class GroundStep : public GroupStep {
  BOOST_DESCRIBE_CLASS(GroundStep, (GroupStep), (), (), ())
};

namespace CleanHeadphone {

// Moves on once for each sub-step.
class GroupStepBase : public GroupStep {
 public:
  void NextSubStep() override;
  using GroupStep::SetToolsInteractable;

 protected:
  // The tools of all sub-steps that have one slide in together.
  void ShowTools();

  BOOST_DESCRIBE_CLASS(GroupStepBase, (GroupStep), (SetToolsInteractable), (), ())
};

// Shows its tools at its start, in the view that it finds.
class ToolGroup : public GroupStepBase {
 public:
  void StartStep() override;

  BOOST_DESCRIBE_CLASS(ToolGroup, (GroupStepBase), (), (), ())
};

}  // namespace CleanHeadphone
