#include "game/kits/group/GroupStep.h"

#include "game/kits/group/SubStep.h"

CONTENT_TYPE(GroupStep);
CONTENT_TYPE(GroundStep);

void GroupStep::InitStep() {
  Step::InitStep();
  for (auto& step : subSteps) step->InitStep();
}

void GroupStep::StartStep() {
  Step::StartStep();
  InitStep();
  if (subSteps.empty()) return;
  currentStepIndex = 0;
  currentStep = subSteps.front();
  currentStep->StartStep();
}

void GroupStep::NextSubStep() {
  if (currentStepIndex + 1 >= static_cast<int>(subSteps.size())) return EndStep();
  currentStep = subSteps[++currentStepIndex];
  currentStep->StartStep();
}

void GroupStep::SetToolsInteractable(bool isInteractable, const ToolDrag* except) {
  for (auto& step : subSteps) {
    auto* subStep = dynamic_cast<CleanHeadphone::SubStep*>(&*step);
    if (subStep && subStep->tool && subStep->tool.OrNull() != except)
      subStep->tool->SetInteractable(isInteractable);
  }
}

void GroupStep::OnEnabled() {
  for (auto& step : subSteps) step->OnEndStep.Add(this, &GroupStep::NextSubStep);
}

void GroupStep::OnDisabled() {
  for (auto& step : subSteps) {
    if (step) step->OnEndStep.Remove(this, &GroupStep::NextSubStep);
  }
}

namespace CleanHeadphone {

CONTENT_TYPE(GroupStepBase);

void GroupStepBase::NextSubStep() {
  currentStep->OnEndStep.Remove(this, &GroupStep::NextSubStep);
  GroupStep::NextSubStep();
}

}  // namespace CleanHeadphone
