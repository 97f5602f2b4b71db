/*
 * Moves the tool of a sub-step in and out, and judges each pick of it. Waking parks the tool aside
 * and remembers its place, ShowTool slides it there, and HideTool shrinks it away. Both motions
 * share toolTween, so the later one kills the earlier.
 */
#include "game/kits/group/SubStep.h"

#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/VibrationManager.h"

CONTENT_TYPE(ToolSubStep);

void ToolSubStep::OnWake() {
  // Read before the tool is parked, or the slide would lead to the parking place.
  defaultToolPos = tool->LocalPosition();
  tool->SetLocalPosition(defaultToolPos.WithX(_parkedX));
  tool->OnlyResetStartPosition();  // else a pause would bring it in
  HeartHandler::Instance().ShowHeart(true);
}

void ToolSubStep::ShowTool() {
  OnPickWrongItem.Add(this, &ToolSubStep::PickWrongItem);
  toolTween.Kill();
  toolTween =
      MoveX(*tool, defaultToolPos.x, 0.5f).Local().OnComplete({this, [this] { tool->ResetStartPosition(); }});
}

void ToolSubStep::CheckPickItem() {
  if (stepState == ::StepState::Playing) {
    PickJudge::Accept(tool);
  } else if (GroupStep::PutBackIfEarly(*this, tool)) {
    // An early pick is announced too, but without the reject and the shake that a wrong one gets.
    OnPickWrongItem.Raise();
  } else {
    PickJudge::Reject(tool);
    OnPickWrong();
    Log::Info(std::to_string(OnPickWrongItem.BoundCount()));
    OnPickWrongItem.Raise();
  }
  VibrationManager::Instance().Vibrate(50);
}

void ToolSubStep::OnPickWrong() {
  _judge.Shake(*tool, PickJudge::WayHome(*tool, isException ? Vec3() : defaultToolPos));
}

void ToolSubStep::HideTool(float delay, Callback<> onComplete) {
  // The tool is disabled at once, though it may stay in view: with a delay of 1 it is gone after
  // 1.36 seconds. The heart handler is told without waiting for that.
  tool->Disable();
  toolTween.Kill();
  toolTween =
      Scale(*tool, 0, 0.36f).Delay(delay).Ease(EEase::InBack).OnComplete({this, [this, onComplete] {
                                                                            tool->Object().SetActive(false);
                                                                            onComplete();
                                                                          }});
  HeartHandler::Instance().ReadyForNextStep();
}

namespace CleanHeadphone {

CONTENT_TYPE(SubStep);

void SubStep::ShowTool() {
  tool->SetInteractable(false);
  ToolSubStep::ShowTool();
}

void SubStep::OnWake() {
  ToolSubStep::OnWake();
  groupStep = Object().FindAbove<GroupStepBase>();
}

}  // namespace CleanHeadphone

namespace MakingNecklace {
CONTENT_TYPE(SubStep);
}
