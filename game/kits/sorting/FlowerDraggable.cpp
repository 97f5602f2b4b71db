/*
 * Keeps the count of a sorting step and lets its things be picked only while that step plays. The
 * step notes the frame of each reported condition, so a thing that reports itself and also calls
 * `OnDone` isn't counted twice.
 */
#include "game/kits/sorting/FlowerDraggable.h"

#include "engine/scene/Clock.h"
#include "game/kits/condition/StepConditionDetector.h"
#include "game/shell/level/HeartHandler.h"

namespace Tovari {

CONTENT_TYPE(Step3Sort);

void Step3Sort::InitStep() {
  ConditionStep::InitStep();
  StepConditionDetector::CountAction.Add(this, [this] { _countedInFrame = Clock::Frame(); });
}

// One finger places one thing in a frame.
void Step3Sort::OnDone() {
  // A report in frame 120 makes `OnDone` in frame 120 do nothing; in frame 121 it counts.
  if (_countedInFrame != Clock::Frame()) Count();
}

}  // namespace Tovari

namespace EvecheriaSort {

CONTENT_TYPE(ItemDraggable);

void ItemDraggable::ResetInitPosition() {
  // In the middle of a shake the position is off, and would become a false home.
  if (!_judge.IsShaking()) _postion = LocalPosition().XY();
}

void ItemDraggable::OnWake() {
  AnimatedSortingDrag::OnWake();
  ResetInitPosition();
}

void ItemDraggable::OnColliderDown() {
  if (IsOverUi()) return;
  if (_step3Sort->GetStepState() == StepState::Playing) {
    HeartHandler::Instance().Correct();
    return AnimatedSortingDrag::OnColliderDown();
  }
  HeartHandler::Instance().Wrong();
  _grip.LetGo();
  _judge.Shake(*this, PickJudge::WayHome(*this, _postion));
}

}  // namespace EvecheriaSort
