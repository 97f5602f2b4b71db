/*
 * Plays a row of sub-steps as one step. Starting the group initialises all of them and starts the
 * first; the end of a sub-step leads through NextSubStep to the one after it, and the group ends
 * when StepRow has none left to start. The current step and its index also tell whether a tool was
 * taken just too early.
 */
#include "game/kits/group/GroupStep.h"

#include "game/kits/group/SubStep.h"
#include "game/kits/picking/HandlePickStep.h"
#include "game/shell/level/StepRow.h"

CONTENT_TYPE(GroupStep);
CONTENT_TYPE(GroundStep);

namespace {

// All that the player does for it is done.
bool IsPlayingOut(const Step& step) {
  auto* picking = dynamic_cast<const HandlePickStep*>(&step);
  return step.IsEnding() || (picking && picking->HasAllItems());
}

}  // namespace

bool GroupStep::IsUpNext(const Step& step) {
  Ref<GroupStep> group = step.Object().FindAbove<GroupStep>();
  if (!group || !group->currentStep || !IsPlayingOut(*group->currentStep)) return false;
  // With three sub-steps and index 2, next is 3, so nothing matches behind the last one.
  const size_t next = group->currentStepIndex + 1;
  return next < group->subSteps.size() && group->subSteps[next].OrNull() == &step;
}

bool GroupStep::PutBackIfEarly(const Step& step, const Ref<ToolDrag>& tool) {
  if (!IsUpNext(step)) return false;
  if (tool) {
    tool->SetIsDragging(false);
    tool->OnTimeout();
  }
  return true;
}

void GroupStep::InitStep() {
  Step::InitStep();
  for (auto& step : subSteps) step->InitStep();
}

void GroupStep::StartStep() {
  Step::StartStep();
  InitStep();
  StepRow::Start(subSteps, 0, currentStepIndex, currentStep);
}

void GroupStep::NextSubStep() {
  if (!StepRow::Start(subSteps, currentStepIndex + 1, currentStepIndex, currentStep)) EndStep();
}

void GroupStep::SetToolsInteractable(bool isInteractable, const ToolDrag* except) {
  for (auto& step : subSteps) {
    // Sub-steps of other kinds are passed over, those of MakingNecklace too, and so are those
    // without a tool.
    auto* subStep = dynamic_cast<CleanHeadphone::SubStep*>(&*step);
    if (subStep && subStep->tool && subStep->tool.OrNull() != except)
      subStep->tool->SetInteractable(isInteractable);
  }
}

void GroupStep::OnEnabled() { StepRow::Listen(subSteps, {this, &GroupStep::NextSubStep}); }

void GroupStep::OnDisabled() { StepRow::StopListening(subSteps, {this, &GroupStep::NextSubStep}); }

namespace CleanHeadphone {

CONTENT_TYPE(GroupStepBase);
CONTENT_TYPE(ToolGroup);

void GroupStepBase::NextSubStep() {
  // Must come before the base call, which moves currentStep on. Without it, a second end of the
  // same sub-step would skip one.
  currentStep->OnEndStep.Remove(this, &GroupStep::NextSubStep);
  GroupStep::NextSubStep();
}

void GroupStepBase::ShowTools() {
  for (auto& step : subSteps) {
    if (auto* subStep = dynamic_cast<SubStep*>(&*step)) subStep->ShowTool();
  }
}

void ToolGroup::StartStep() {
  GroupStepBase::StartStep();
  ShowTools();
}

}  // namespace CleanHeadphone
