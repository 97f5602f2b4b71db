/*
 * Runs a level as a list of steps that are shown one at a time. An item reports its completion to
 * its step, which counts it, passes the turn to the hearts and, at the exact maximum, asks the
 * level to move on. The level then leaves the present step and enters the next, or wins after the
 * last. `Init` has to come first, since it gives the steps their level and the items their step.
 */
#include "game/kits/dragstep/DragStep.h"

#include "game/framework/IListExtension.h"
#include "game/kits/dragstep/DragStepItem.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/LevelManager.h"

namespace Tovari::Cooking {

CONTENT_TYPE(DragStep);
CONTENT_TYPE(DragStepLevel);

void DragStep::Init(DragStepLevel& controller) {
  _controller = controller;
  for (const auto& item : _items) {
    item->Init(*this);
    item->SetInteractable(false);
  }
}

void DragStep::OnEnter() {
  Object().SetActive(true);
  for (const auto& item : _items) {
    item->SetOnCompletedCallback({this, &DragStep::OnSubStepCompleted});
    item->SetInteractable(true);
  }
  _onStepEnter.Raise();
}

void DragStep::OnExit() {
  Object().SetActive(false);
  for (const auto& item : _items) item->SetOnCompletedCallback({});
  _onStepExit.Raise();
}

void DragStep::CheckGoNextStep() {
  if (_triggerTime == _maxTrigger) GoNextStep();
}

void DragStep::OnSubStepCompleted() {
  // With `_maxTrigger` at 3, the third completion makes this 3 and moves on. The count has to rise
  // before the check, or the step would wait for a fourth.
  ++_triggerTime;
  HeartHandler::Instance().PassTurn();
  CheckGoNextStep();
}

bool DragStep::IsItemLeaving() const {
  return std::ranges::any_of(_items, [](const auto& item) { return item->IsSlidingOut(); });
}

void DragStep::GoNextStep() { _controller->GoNextStep(*this); }

void DragStep::BlockRaycast(bool block) { _controller->BlockRaycast(block); }

void DragStepLevel::OnWake() {
  SetCamera();
  BlockRaycast(false);
}

void DragStepLevel::SetCamera() {
  CameraController::Instance().SetPosition(0, 0);
  CameraController::Instance().SetSize(12, false);
}

void DragStepLevel::Init() {
  _curStep = nullptr;
  _stepIndex = 0;
  _dragController->SetIsUpdate(true);
  for (const auto& step : _steps) {
    step->Init(*this);
    step->Object().SetActive(false);
  }
  ChangeStep();
}

// The list must hold at least one step, since `at` throws on an index past the end.
void DragStepLevel::ChangeStep() { ChangeStep(_steps.at(_stepIndex)); }

void DragStepLevel::ChangeStep(Ref<DragStep> step) {
  _isStepOver = true;  // its exit may count, and ask to move on
  if (_curStep) _curStep->OnExit();
  _curStep = step;
  _isStepOver = false;
  if (_curStep) _curStep->OnEnter();
}

void DragStepLevel::GoNextStep(DragStep& from) {
  // The test also sets the flag, so a second request in the same turn ends here. One from another
  // step stops at the first half and leaves the flag alone.
  if (_curStep != &from || std::exchange(_isStepOver, true)) return;
  ++_stepIndex;
  AudioManager::Instance().PlaySound(ESound::SFX_Blink);
  // With three steps the index goes from 2 to 3 after the last one. No step is entered then, so
  // the flag stays set and the win is called once.
  if (!IsIndexOutOfList(_steps, _stepIndex)) return ChangeStep();
  if (_fxSparkle) _fxSparkle->Play();
  CallWin(2);
}

void DragStepLevel::CallWin(float delay) { LevelManager::Instance().WinLevel(delay); }

void DragStepLevel::BlockRaycast(bool block) {
  if (_raycastBlocker) _raycastBlocker->SetActive(block);
}

}  // namespace Tovari::Cooking
