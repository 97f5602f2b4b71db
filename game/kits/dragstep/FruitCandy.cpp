/*
 * Adds what this family does differently: a size tween that replaces the ones running on the item,
 * a log line at the full count, and events that tell how scratching goes.
 */
#include "game/kits/dragstep/FruitCandy.h"

#include "engine/base/Log.h"

namespace Tovari::Cooking::FruitCandy {

CONTENT_TYPE(LevelController);
CONTENT_TYPE(Step);
CONTENT_TYPE(Item);
CONTENT_TYPE(EquippableItem);
CONTENT_TYPE(ScratchCardItem);
CONTENT_TYPE(FruitDragIn);
CONTENT_TYPE(FruitDragOut);

void Step::CheckGoNextStep() {
  if (_triggerTime == _maxTrigger) Log::Info("trigger_time = " + std::to_string(_triggerTime));
  DragStep::CheckGoNextStep();
}

void Item::ScaleTo(float scale) {
  KillTweens(Object());
  Scale(*this, scale, 0.2f);
}

void ScratchCardItem::OnScratchProgress(float progress) {
  // The base method isn't called, so the new value is stored here, after the listeners have run.
  if (progress == _progress) return _onScratchPending.Raise();
  _onScratchProcess.Raise();
  _progress = progress;
}

void ScratchCardItem::OnStartDrag() {
  // The base would switch the card's input on without asking whether the item is interactable.
  if (!_canInteract) return;
  Scratching::OnStartDrag();
  _onStartScratch.Raise();
}

void ScratchCardItem::OnEnabled() {
  Scratching::OnEnabled();
  _scratchCard->SetInput(false);
}

void ScratchCardItem::FinishScratch() {
  _onScratchDone.Raise();
  Scratching::FinishScratch();
}

}  // namespace Tovari::Cooking::FruitCandy
