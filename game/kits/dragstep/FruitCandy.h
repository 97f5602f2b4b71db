#pragma once
#include "game/kits/dragstep/DragStepItem.h"

// The family whose items stay where they are let go: a press and a release end all that moves them.
namespace Tovari::Cooking::FruitCandy {

class LevelController : public DragStepLevel {
  BOOST_DESCRIBE_CLASS(LevelController, (DragStepLevel), (), (), ())
};

class Step : public DragStep {
 public:
  // `DragStep::CheckGoNextStep` is the same without the line in the log.
  void CheckGoNextStep() override;

  BOOST_DESCRIBE_CLASS(Step, (DragStep), (), (), ())
};

class Item : public DragStepItem {
 protected:
  void ScaleTo(float scale) override;

  BOOST_DESCRIBE_CLASS(Item, (DragStepItem), (), (), ())
};

class EquippableItem : public Equippable<Item> {
 protected:
  virtual void ActionWhenDropOnSpot() { Equip(); }

 private:
  void DropOnSpot() final { ActionWhenDropOnSpot(); }

  BOOST_DESCRIBE_CLASS(EquippableItem, (Equippable<Item>), (), (), ())
};

// Tells how the work goes, and takes its card's input only when it is interactable.
class ScratchCardItem : public Scratching<Item> {
 public:
  void OnScratchProgress(float progress) override;
  void OnStartDrag() override;
  void OnEnabled() override;

 protected:
  void FinishScratch() override;

  Event<> _onStartScratch;
  Event<> _onScratchDone;
  Event<> _onScratchProcess;  // the card changed in this frame
  Event<> _onScratchPending;  // the brush lay on it and changed nothing

  BOOST_DESCRIBE_CLASS(ScratchCardItem, (Scratching<Item>), (),
                       (_onStartScratch, _onScratchDone, _onScratchProcess, _onScratchPending), ())
};

// These two have their turn before the first completion of their step.
class FruitDragIn : public EquippableItem {
 public:
  bool IsDraggable() override { return EquippableItem::IsDraggable() && JudgePick(0); }

  BOOST_DESCRIBE_CLASS(FruitDragIn, (EquippableItem), (), (), ())
};

class FruitDragOut : public EquippableItem {
 public:
  bool IsDraggable() override { return EquippableItem::IsDraggable() && JudgePick(0); }

  BOOST_DESCRIBE_CLASS(FruitDragOut, (EquippableItem), (), (), ())
};

}  // namespace Tovari::Cooking::FruitCandy
