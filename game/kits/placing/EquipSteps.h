#pragma once
#include "game/kits/placing/PlacingStep.h"

// Any of several things goes into any free slot.
class StepEquipAnySlot : public PlacingStep {
 public:
  struct Slot {
    Ref<Picture> TargetSr;
    Ref<SceneObject> EquipObject;  // appears when the slot is filled
    bool HasEquipped = false;
    Ref<PlaySound> PlaceSound;
    BOOST_DESCRIBE_CLASS(Slot, (), (TargetSr, EquipObject, HasEquipped, PlaceSound), (), ())
  };

  void StartStep() override;
  void OnEndDragCallback() override;

 protected:
  std::vector<Ref<Vessar::Draggable>> Tools() const override { return draggables; }
  // True if that was the last one.
  bool Fill(Slot& slot);

  bool isPickForward = false;  // one after another, in the order of the list
  std::vector<Slot> slots;
  std::vector<Ref<Vessar::Draggable>> draggables;
  int count = 0;

  BOOST_DESCRIBE_CLASS(StepEquipAnySlot, (PlacingStep), (), (isPickForward, slots, draggables), ())
};

// A tool takes portions from a source, one at a time, and brings each into a free slot.
class StepEquipByTool : public StepEquipAnySlot {
 public:
  void OnBeginDragCallback() override;
  void OnEndDragCallback() override;
  void OnFrame() override;
  virtual void HandlePickup();

 protected:
  void Finish() override;

  Ref<SceneObject> objectInTool;  // the portion
  Ref<Picture> targetSr;          // the source
  Ref<PlaySound> pickSound;
  Ref<Vessar::Draggable> currentDraggable;
  Slot* currentSlot = nullptr;  // the one that was filled last

  BOOST_DESCRIBE_CLASS(StepEquipByTool, (StepEquipAnySlot), (), (objectInTool, targetSr, pickSound), ())
};

// Every slot has a thing of its own.
class StepEquipTargetSlot : public PlacingStep {
 public:
  struct Slot {
    Ref<Picture> TargetSr;
    Ref<SceneObject> CheckPos;  // the point of the thing that must lie in the slot
    Ref<Vessar::Draggable> Draggable;
    Ref<SceneObject> EquipObject;
    bool IsDisableDragObject = false;  // it disappears; otherwise it goes home, as from any drop
    Ref<PlaySound> PlaceSound;
    BOOST_DESCRIBE_CLASS(Slot, (),
                         (TargetSr, CheckPos, Draggable, EquipObject, IsDisableDragObject, PlaceSound), (),
                         ())
  };
  Event<> OnSlotEquipped;

  void StartStep() override;
  void OnEndDragCallback() override;
  virtual void SlotEquipped() { OnSlotEquipped.Raise(); }

 protected:
  std::vector<Ref<Vessar::Draggable>> Tools() const override;

  Ref<Picture> generalTargetSr;
  bool isTargetGeneral = false;  // all slots have this one area
  bool isPickForward = false;
  std::vector<Slot> slots;
  int count = 0;

  BOOST_DESCRIBE_CLASS(StepEquipTargetSlot, (PlacingStep), (OnSlotEquipped),
                       (generalTargetSr, isTargetGeneral, isPickForward, slots), ())
};
