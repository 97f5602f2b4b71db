/*
 * Handles what happens to cooking tools when a drag starts, ends or is refused. Two ways lead out
 * of the hand: OnDrop is the normal release, while DropItem pulls the item away and makes the
 * controller let go. Each item class overrides both, calls its base and adds its own part: the
 * position, the sorting order, or the scratch card's input and sound. CheckCorrectTool listens for
 * drag starts and uses DropItem to refuse a tool while none of its steps is playing.
 */
#include "game/kits/named/DraggableItem.h"

#include "game/framework/AudioManager.h"
#include "game/kits/common/Cards.h"
#include "game/kits/common/PickJudge.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/HeartHandler.h"

CONTENT_TYPE(DraggableCookingItem);
CONTENT_TYPE(DraggableScratchItem);

namespace Cooking::Core {

CONTENT_TYPE(DraggableItem);
CONTENT_TYPE(DragController);

void DraggableItem::OnDrop() {
  if (_isResetPosition) ResetPosition();
}

void DraggableItem::DropItem() {
  ResetPosition();
  if (_dragController) _dragController->ForceDropItem();
}

void DragController::OnWake() {
  // Without this, DropItem puts the item back but can't make the controller let go of it.
  for (const auto& item : _items) item->Init(*this);
}

}  // namespace Cooking::Core

void DraggableCookingItem::OnWake() {
  DraggableItem::OnWake();
  AutoSorting();
}

void DraggableCookingItem::AutoSorting() {
  // Has to be read before a drag changes the order, hence at wake.
  if (isAutoGetDropOrder) dropSortingOrder = Object().Get<Picture>()->Order();
}

bool DraggableCookingItem::IsDraggable() { return _canDrag && IsWithinBounds(*_spriteRenderer); }

bool DraggableCookingItem::IsWithinBounds(const Picture& spriteRenderer) {
  return CameraController::IsWithinBounds(spriteRenderer);
}

void DraggableCookingItem::OnDrop() {
  DraggableItem::OnDrop();
  UpdateSortingOrder(false);
}

void DraggableCookingItem::DropItem() {
  DraggableItem::DropItem();
  UpdateSortingOrder(false);
}

void DraggableCookingItem::UpdateSortingOrder(bool onDrag) {
  // One order for the picture and all below it: by default 100 while held, else the one read at
  // wake.
  for (const auto& picture : Object().FindAll<Picture>())
    picture->SetOrder(onDrag ? pickupSortingOrder : dropSortingOrder);
}

namespace {

bool IsNearlyDone(const ScratchCard& card) { return Cards::IsDone(card, 0.9f); }

}  // namespace

void DraggableScratchItem::OnDragCompleted(Callback<> callback) {
  _onDragCompleted = std::move(callback);
  _hasToldCompleted = false;
}

void DraggableScratchItem::OnEnabled() {
  // Until the card tells its progress, the start value follows from its mode.
  _progress = _scratchCard->Mode() == EScratch::Restore ? 1.0f : 0.0f;
  _scratchCard->OnProgress.Add(this, &DraggableScratchItem::OnScratchProgress);
}

void DraggableScratchItem::OnDisabled() {
  if (_scratchCard) _scratchCard->OnProgress.Remove(this, &DraggableScratchItem::OnScratchProgress);
  StopScratchSound();
}

void DraggableScratchItem::OnStartDrag() {
  // A finished card keeps the flag, so taking the tool up and dropping it again tells nothing
  // twice.
  if (!IsNearlyDone(*_scratchCard)) _hasToldCompleted = false;
  DraggableCookingItem::OnStartDrag();
  ToggleScratchCardInput(true);
}

void DraggableScratchItem::OnDrop() {
  EndWork();
  DraggableCookingItem::OnDrop();
  // The flag is set only when the card is nearly done, so an early drop doesn't use up the
  // callback. The first drop past that mark goes on, a second one returns here.
  if (!IsNearlyDone(*_scratchCard) || std::exchange(_hasToldCompleted, true)) return;
  Cards::Finish(*_scratchCard);
  _onDragCompleted();
  DraggableCookingItem::OnDrop();
}

// A tool that was refused leaves the card alone, though the finger is still down.
void DraggableScratchItem::DropItem() {
  EndWork();
  DraggableCookingItem::DropItem();
}

void DraggableScratchItem::EndWork() {
  ToggleScratchCardInput(false);
  StopScratchSound();
}

void DraggableScratchItem::PlayScratchSound(ESound sound) {
  _scratchSound = sound;
  AudioHelper::PlaySoundIfNotPlaying(sound);
}

void DraggableScratchItem::StopScratchSound() { AudioManager::Instance().StopSound(_scratchSound); }

namespace Core {

// Judges the picks of the item on its object. Out of its steps it goes back, shakes and costs a heart.
class CheckCorrectTool : public Component {
 public:
  void OnWake() override {
    _item = Object().Get<Cooking::Core::DraggableItem>();
    _baseRotation = Object().Angles();
  }
  void OnEnabled() override {
    Cooking::Core::DragController::OnDragStart.Add(this, &CheckCorrectTool::DragController_OnDragStart);
  }
  void OnDisabled() override {
    Cooking::Core::DragController::OnDragStart.Remove(this, &CheckCorrectTool::DragController_OnDragStart);
  }

 private:
  void DragController_OnDragStart(Cooking::Core::DraggableItem& item) {
    // The event is shared by all items, so the picks of others are sorted out here. With no steps
    // listed, the tool isn't judged at all.
    if (_item == &item && !_correctSteps.empty()) OnCorrectStep();
  }

  void OnCorrectStep() {
    auto isPlaying = [](const Ref<Step>& step) { return step && step->IsPlaying(); };
    if (std::ranges::any_of(_correctSteps, isPlaying)) return HeartHandler::Instance().Correct();
    _item->DropItem();
    OnPickWrong();
    HeartHandler::Instance().Wrong();
  }

  void OnPickWrong() {
    // The shake ends at the angles from wake, so it can't leave the item askew.
    _judge.StopAndShake(Object(), {this, [this] { Object().SetAngles(_baseRotation); }});
  }

  std::vector<Ref<Step>> _correctSteps;
  Ref<Cooking::Core::DraggableItem> _item;
  Vec3 _baseRotation;
  PickJudge _judge;

  BOOST_DESCRIBE_CLASS(CheckCorrectTool, (Component), (), (), (_correctSteps))
};
CONTENT_TYPE(CheckCorrectTool);

}  // namespace Core
