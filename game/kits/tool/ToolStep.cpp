/*
 * Starts a tool's step by telling the heart handler, its own listeners and the condition counter,
 * and judges whether the tool was picked at the right time.
 */
#include "game/kits/tool/ToolStep.h"

#include "game/kits/condition/StepConditionDetector.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/VibrationManager.h"

CONTENT_TYPE(ToolStep);

void ToolStep::StartStep() {
  CountedStep::StartStep();
  HeartHandler::Instance().ReadyForNextStep();
  OnStepStarted.Raise();
  StepConditionDetector::SetConditionCountAction.Raise(ConditionCount);
}

void ToolStep::Count() { StepConditionDetector::CountAction.Raise(); }

void ToolStep::CheckPickItem() {
  if (stepState == ::StepState::Playing) {
    PickJudge::Accept(Tool());
    VibrationManager::Instance().Vibrate(50);
    return;
  }
  PickJudge::Reject(Tool());
  // A step may have no tool, and then only the wrong pick is reported.
  if (Tool()) OnToolSentHome();
  OnPickWrong();
}
