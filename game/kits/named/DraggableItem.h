#pragma once
#include "engine/draw/Picture.h"
#include "engine/scratch/ScratchCard.h"
#include "game/framework/Sounds.h"
#include "game/kits/named/Step.h"
#include "game/kits/polling/PollingDrag.h"

namespace Cooking::Core {

// Levels of this namespace mean the named steps as well.
using namespace ::Core;

class DragController;

class DraggableItem : public PolledItem {
 public:
  void Init(DragController& controller) { _dragController = controller; }
  void OnDrop() override;
  // Takes it out of the player's hand and puts it back; nobody hears of a drop.
  virtual void DropItem();

 protected:
  bool _isResetPosition = true;  // a drop puts it back

 private:
  Ref<DragController> _dragController;

  BOOST_DESCRIBE_CLASS(DraggableItem, (PolledItem), (DropItem), (_isResetPosition), ())
};

// Its level switches it on.
class DragController : public PollingDragController<DraggableItem> {
 public:
  void OnWake() override;

  BOOST_DESCRIBE_CLASS(DragController, (PollingDragController<DraggableItem>), (), (), ())
};

}  // namespace Cooking::Core

// Picked by its picture; it and all below it lie above the others while it is held.
class DraggableCookingItem : public Cooking::Core::DraggableItem {
 public:
  void ToggleDrag(bool value) { _canDrag = value; }
  bool IsDraggable() override;
  void OnStartDrag() override { UpdateSortingOrder(true); }
  void OnDrop() override;
  void DropItem() override;
  virtual void AutoSorting();
  virtual void UpdateSortingOrder(bool onDrag);

  void OnWake() override;

 protected:
  // Whether the finger lies on the picture's box.
  static bool IsWithinBounds(const Picture& spriteRenderer);

  Ref<Picture> _spriteRenderer = ".";
  int pickupSortingOrder = 100;
  int dropSortingOrder = 20;
  bool isAutoGetDropOrder = true;  // where its own picture lies when it wakes

  BOOST_DESCRIBE_CLASS(DraggableCookingItem, (Cooking::Core::DraggableItem), (ToggleDrag, UpdateSortingOrder),
                       (_spriteRenderer, pickupSortingOrder, dropSortingOrder, isAutoGetDropOrder), ())
};

// A tool that works on a card while it is held. Dropped when nearly all is done, it finishes the rest.
class DraggableScratchItem : public DraggableCookingItem {
 public:
  // Comes with the drop that finishes the card, and not again before there is more to do on it.
  void OnDragCompleted(Callback<> callback);
  void ToggleScratchCardInput(bool value) { _scratchCard->SetInput(value); }
  void OnStartDrag() override;
  void OnDrop() override;
  void DropItem() override;
  // For tools that sound while the card changes: `_progress` is still what it told before.
  virtual void OnScratchProgress(float progress) { _progress = progress; }

  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  void PlayScratchSound(ESound sound);
  void StopScratchSound();

  Ref<ScratchCard> _scratchCard;
  float _progress = 0;  // of the card, as it last told

 private:
  void EndWork();

  Callback<> _onDragCompleted;
  bool _hasToldCompleted = false;
  ESound _scratchSound = ESound::None;

  BOOST_DESCRIBE_CLASS(DraggableScratchItem, (DraggableCookingItem), (ToggleScratchCardInput), (_scratchCard),
                       ())
};
