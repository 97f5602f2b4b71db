#pragma once
#include "game/kits/dragstep/DragStepItem.h"

// The family whose items glide home when they are let go.
namespace Tovari::Cooking::Coffee {

class LevelController : public DragStepLevel {
 public:
  void StartLevel() override;

  BOOST_DESCRIBE_CLASS(LevelController, (DragStepLevel), (), (), ())
};

class Step : public DragStep {
  BOOST_DESCRIBE_CLASS(Step, (DragStep), (), (), ())
};

class Item : public DragStepItem {
 protected:
  void ScaleTo(float scale) override;

  Tween _tweenScale;

  BOOST_DESCRIBE_CLASS(Item, (DragStepItem), (), (), ())
};

class EquippableItem : public Equippable<Item> {
 protected:
  virtual void HandleDropOnSpot() { Equip(); }

 private:
  void DropOnSpot() final { HandleDropOnSpot(); }

  BOOST_DESCRIBE_CLASS(EquippableItem, (Equippable<Item>), (), (), ())
};

class ScratchCardItem : public Scratching<Item> {
  BOOST_DESCRIBE_CLASS(ScratchCardItem, (Scratching<Item>), (), (), ())
};

// Has its turn after one completion.
class SampleEquippableItem : public EquippableItem {
 public:
  bool IsDraggable() override { return EquippableItem::IsDraggable() && JudgePick(1); }

  BOOST_DESCRIBE_CLASS(SampleEquippableItem, (EquippableItem), (), (), ())
};

// Has its turn after two completions, is taken by its box as well, and sounds while the card changes.
class SampleScratchCardItem : public ScratchCardItem {
 public:
  bool IsDraggable() override;
  void OnScratchProgress(float progress) override;

 private:
  Ref<Picture> _boxSR;

  BOOST_DESCRIBE_CLASS(SampleScratchCardItem, (ScratchCardItem), (), (), (_boxSR))
};

}  // namespace Tovari::Cooking::Coffee
