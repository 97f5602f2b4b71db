/*
 * Connects the tools of a placing step to its drag callbacks from start to finish, and offers the
 * area tests for points and the finger. Start and finish each ask Tools() anew, so it must give
 * the same tools both times, or some would stay connected.
 */
#include "game/kits/placing/PlacingStep.h"

#include "game/shell/level/CameraController.h"
#include "game/shell/level/HeartHandler.h"

CONTENT_TYPE(PlacingStep);

void PlacingStep::InitStep() {
  ConditionStep::InitStep();
  for (const auto& tool : Tools()) tool->SetCantBack();
}

void PlacingStep::StartStep() {
  ConditionStep::StartStep();
  if (PraisesAnew()) HeartHandler::Instance().ReadyForNextStep();
  for (const auto& tool : Tools()) {
    tool->SetCanBack();
    tool->ResetStartPosition();
    tool->OnBeginDrag.Add(this, &PlacingStep::OnBeginDragCallback);
    tool->OnEndDrag.Add(this, &PlacingStep::OnEndDragCallback);
  }
}

void PlacingStep::Finish() {
  ConditionStep::Finish();
  for (const auto& tool : Tools()) {
    // Empty references are passed over here, while InitStep and StartStep need every tool to be
    // set.
    if (!tool) continue;
    tool->OnBeginDrag.Remove(this, &PlacingStep::OnBeginDragCallback);
    tool->OnEndDrag.Remove(this, &PlacingStep::OnEndDragCallback);
  }
}

void PlacingStep::LockAllButFirst(const std::vector<Ref<Vessar::Draggable>>& tools) {
  // Starts at 1, so a list of none or one locks nothing.
  for (std::size_t i = 1; i < tools.size(); ++i) tools[i]->SetInteractable(false);
}

bool IsIn(const Picture& area, const SceneObject& point) {
  return CameraController::IsWithinBounds(area, point.Position());
}
bool IsFingerIn(const Picture& area) { return CameraController::IsWithinBounds(area); }
