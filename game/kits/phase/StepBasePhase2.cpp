/*
 * Plays a list of mini steps in order. Each one's OnEndStep leads to NextStep, which starts the
 * following one or, after the last, ends the phase.
 */
#include "game/kits/phase/StepBasePhase2.h"

#include "game/shell/level/HeartHandler.h"

CONTENT_TYPE(StepBasePhase2);

void StepBasePhase2::InitStep() {
  Step::InitStep();
  currentIndexStep = 0;
  SetupStep();
  for (auto& miniStep : stepList) {
    miniStep->SetActiveAllDrag(false);
    miniStep->InitStep();
  }
}

void StepBasePhase2::SetupStep() {
  for (std::size_t i = 0; i < stepList.size(); ++i) {
    stepList[i]->OnEndStep.Add(this, &StepBasePhase2::NextStep);
    if (i > 0) stepList[i]->ComeAfter(stepList[i - 1]);
  }
}

void StepBasePhase2::StartStep() {
  for (auto& miniStep : stepList) miniStep->SavePositionAndActiveDrag();
  // The list must not be empty, since at throws then.
  stepList.at(0)->StartStep();
  StepBase::StartStep();
}

void StepBasePhase2::NextStep() {
  HeartHandler::Instance().ReadyForNextStep();
  // With three mini steps the last index is 2: 2 + 1 < 3 fails, and the phase ends.
  if (currentIndexStep + 1 < static_cast<int>(stepList.size())) {
    stepList[++currentIndexStep]->StartStep();
  } else {
    EndStep();
  }
}
