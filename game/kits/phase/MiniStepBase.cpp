#include "game/kits/phase/MiniStepBase.h"

#include "engine/base/Trace.h"
#include "game/kits/phase/DragAndDropUI.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/VibrationManager.h"

CONTENT_TYPE(MiniStepBase);

namespace {

void PutBack(DraggableObject& draggableObject) {
  draggableObject.ForceStopDrag();
  if (auto* drag = dynamic_cast<DragAndDropUI*>(&draggableObject)) drag->OnReleaseDrag();
  draggableObject.ResetPosition(true);
  draggableObject.BackToOriginScale();
}

// None can be taken any more: what they did is still to be seen.
bool AreUsedUp(const std::vector<Ref<DraggableObject>>& tools) {
  return std::ranges::none_of(
      tools, [](const auto& tool) { return tool && tool->Object().IsShown() && tool->IsActiveDrag(); });
}

}  // namespace

void MiniStepBase::InitStep() {
  Step::InitStep();
  for (const auto& draggable : draggableObjects) {
    draggable->SetCallbackWithAction({this, [this, draggable] { JudgePick(*draggable); }}, {}, {});
  }
}

void MiniStepBase::StartStep() {
  StepBase::StartStep();
  SubcribeEventDrag();
}

// A win that is bound to the ending is recorded before the next mini step begins, and only once.
void MiniStepBase::Finish() {
  RemoveEventDrag();
  OnStepEnding.Raise();
  Step::Finish();
}

void MiniStepBase::JudgePick(DraggableObject& draggableObject) {
  if (stepState == ::StepState::Playing) return CorrectObject();
  // A step without tools says by itself when there is nothing to do in it; some never have anything.
  auto isIdle = [](const MiniStepBase& step) {
    return step.draggableObjects.empty() ? step.isInteractionDone : AreUsedUp(step.draggableObjects);
  };
  const MiniStepBase* before = _before.OrNull();
  while (before && before->stepState == ::StepState::None && before->draggableObjects.empty() &&
         isIdle(*before))
    before = before->_before.OrNull();
  bool isUpNext = stepState == ::StepState::None && before &&
                  (before->IsEnding() || (before->stepState == ::StepState::Playing && isIdle(*before)));
  isUpNext ? PutBack(draggableObject) : WrongObject(draggableObject);
}

void MiniStepBase::CorrectObject() {
  HeartHandler::Instance().Correct();
  VibrationManager::Instance().Vibrate();
}

void MiniStepBase::WrongObject(DraggableObject& draggableObject) {
  Trace::Write("Wrong Object");
  HeartHandler::Instance().Wrong();
  PutBack(draggableObject);
}

void MiniStepBase::SetActiveAllDrag(bool canDrag) {
  for (auto& draggable : draggableObjects) draggable->SetActiveDrag(canDrag);
}

void MiniStepBase::SavePositionAndActiveDrag() {
  for (auto& draggable : draggableObjects) {
    draggable->SetInitPosition();
    draggable->SetActiveDrag(true);
  }
}
