/*
 * Picks the draggable nearest to the finger, and leads through a list of steps. A step counts its
 * sub-steps, raises its event and asks its controller for the next one, until the list is used up
 * and the controller calls _onComplete.
 */
#include "game/kits/polling/Quorin.h"

#include "game/shell/level/CameraController.h"

CONTENT_TYPE(DraggableSprite);

bool DraggableSprite::IsWithinBounds(const Picture& spriteRenderer, Vec3 offset) {
  // Taking the offset off the finger has the same effect as shifting the picture by it.
  return CameraController::IsWithinBounds(spriteRenderer, GetMouseWorldPosition() - offset);
}

namespace Quorin {

CONTENT_TYPE(DraggableItem);
CONTENT_TYPE(DragController);
CONTENT_TYPE(Step);
CONTENT_TYPE(StepController);

// In the frame of a press the item is only picked, not moved.
void DragController::OnFrame() {
  if (!Pointer::IsDown()) return PollingDragController::OnFrame();
  if (!CanUpdate() || Pointer::IsOverUi()) return;
  // Whatever was still held is forgotten without its OnDrop.
  ForceDropItem();
  Pick();
}

Ref<DraggableItem> DragController::Choose() const {
  Ref<DraggableItem> nearest;
  float least = 0;
  for (const auto& item : _items) {
    if (!CanPick(item)) continue;
    float distance = Distance(item->Position(), Pointer::WorldPosition());
    if (nearest && distance >= least) continue;
    nearest = item;
    least = distance;
  }
  return nearest;
}

void Step::OnEnter() {
  Object().SetActive(true);
  _subStepIndex = 0;
}

void Step::CompleteSubStep() {
  // With three sub-steps the third call completes the step; with a total of 0 the first does.
  if (++_subStepIndex >= _totalSubSteps) CompleteStep();
}

void Step::CompleteStep() {
  OnStepCompleted.Raise();
  _controller->GoNextStep();
}

void StepController::Init() {
  for (const auto& step : _steps) step->Init(*this);
  if (!_steps.empty()) ChangeStep(_steps.front());
}

void StepController::ChangeStep(Ref<Step> step) {
  if (_curStep) _curStep->OnExit();
  _curStep = step;
  if (_curStep) _curStep->OnEnter();
}

void StepController::GoNextStep() {
  // After the last step no change is made: it stays current and gets no OnExit.
  if (++_stepIndex < static_cast<int>(_steps.size())) return ChangeStep(_steps[_stepIndex]);
  _onComplete();
}

}  // namespace Quorin
