/*
 * Lets the player drag a tool to one spot and ends the step once it is close enough. `StartStep`
 * binds the tool's drag events, the callbacks keep `_isDragging` and the drawing order, and
 * `OnFrame` measures the way to the spot while the tool is held. The snap goes through the virtual
 * `OnSnapitem`, so a derived step can play its own ending first.
 */
#include "game/kits/tool/HandlerToolStep.h"

#include "game/framework/AudioManager.h"
#include "game/kits/common/LiesOn.h"
#include "game/shell/level/HeartHandler.h"

CONTENT_TYPE(HandlerToolStep);

void HandlerToolStep::ShowTool() {
  HeartHandler::Instance().ReadyForNextStep();
  _toolDraggableToolStep->ResetStartPosition();
  if (_collider) _collider->SetEnabled(true);
  Log::Info("Set true");
}

void HandlerToolStep::OnWake() {
  // Read before a drag can raise the order, since this is the value a release puts back.
  if (_spriteTool) _sortingDefault = _spriteTool->Order();
  if (_toolDraggableToolStep) {
    _toolDraggableToolStep->OnEndDrag.Add(this, [this] { _isDragging = false; });
  }
}

void HandlerToolStep::StartStep() {
  ConditionalToolStep::StartStep();
  DraggableTool& tool = *_toolDraggableToolStep;
  _toolListeners.Add(&tool, tool.OnBeginDrag, this, &HandlerToolStep::OnBeginDragCallback);
  _toolListeners.Add(&tool, tool.OnEndDrag, this, &HandlerToolStep::OnEndDragCallback);
}

void HandlerToolStep::Finish() {
  _toolListeners.End();
  ConditionalToolStep::Finish();
}

void HandlerToolStep::OnBeginDragCallback() {
  _isDragging = true;
  CheckPickItem();
  if (_spriteTool) _spriteTool->SetOrder(_sortingRaise);
}

void HandlerToolStep::OnEndDragCallback() {
  _isDragging = false;
  if (_spriteTool) _spriteTool->SetOrder(_sortingDefault);
}

void HandlerToolStep::OnFrame() {
  if (!_isDragging || !_snapPosition) return;
  DraggableTool& tool = *_toolDraggableToolStep;
  if (WayTo(tool, *_snapPosition) >= _distance) return;
  // Cleared before the snap is told, so the next frame returns early and the snap happens once.
  _isDragging = false;
  tool.SetInterac(false);
  tool.ResetScaleSize();
  OnSnapItem.Raise();
  OnSnapitem();
}

void HandlerToolStep::OnSnapitem() {
  _toolDraggableToolStep->Object().SetActive(false);
  EndStep();
  Log::Info("End Step");
}

// The noodles slide into the bowl and fill it.
class NoodlesStep : public HandlerToolStep {
 protected:
  void OnSnapitem() override {
    AudioManager::Instance().PlaySound(ESound::SFX_Pick_up);
    _toolDraggableToolStep->Object().SetActive(false);
    // The step ends only when the bowl has filled, half a second after the tool is hidden.
    Scale(*_noodleInBowl, 1, 0.5f).OnComplete({this, &NoodlesStep::EndStep});
  }

  Ref<SceneObject> _noodleInBowl;

  BOOST_DESCRIBE_CLASS(NoodlesStep, (HandlerToolStep), (), (_noodleInBowl), ())
};
CONTENT_TYPE(NoodlesStep);
