#pragma once
#include "engine/motion/Tween.h"
#include "game/kits/sorting/SortingDrag.h"

namespace LevelMedicineSort {

// How a sorted thing answers the finger: in front of the others, upright and a little bigger while it is
// held.
class DragAnimation : public Component {
 public:
  void OnBeginDrag();
  void OnEndDrag();
  void OnWake() override;

 protected:
  // Every pick goes one higher than the one before.
  virtual int& RunningOrder() { return Order; }

 private:
  static inline int Order = 0;
  bool sortingOrder = false;
  bool rotate = false;
  bool scale = false;
  Vec2 defaultScale{1, 1};

  BOOST_DESCRIBE_CLASS(DragAnimation, (Component), (), (), (sortingOrder, rotate, scale))
};

// A thing to sort.
class ItemDraggable : public AnimatedSortingDrag<DragAnimation> {
  BOOST_DESCRIBE_CLASS(ItemDraggable, (AnimatedSortingDrag<DragAnimation>), (), (), ())
};

// The other answer to the finger. It listens to the item beside it by itself, counts its orders from 15, and
// leaves a dropped thing upright. Without `sortingOrder` it takes the thing's scale for 1.
class DragAnimationCustom : public Component {
 public:
  void OnBeginDrag();
  void OnEndDrag();
  void OnWake() override;

 protected:
  virtual int& RunningOrder() { return GlobalOrder; }

  static constexpr int kFirstOrder = 15;

 private:
  static inline int GlobalOrder = kFirstOrder;
  bool sortingOrder = false;
  bool rotate = false;
  bool scale = false;
  float _rotateTime = 0.2f;
  float _scaleTime = 0.2f;
  Vec2 defaultScale{1, 1};
  Ref<ItemDraggable> _itemDraggable = ".";

  BOOST_DESCRIBE_CLASS(DragAnimationCustom, (Component), (), (),
                       (sortingOrder, rotate, scale, _rotateTime, _scaleTime, _itemDraggable))
};

}  // namespace LevelMedicineSort

// The same three for furnishing a room, with orders of their own.
namespace LevelHomeDecor {

class DragAnimation : public LevelMedicineSort::DragAnimation {
  int& RunningOrder() override { return Order; }
  static inline int Order = 0;

  BOOST_DESCRIBE_CLASS(DragAnimation, (LevelMedicineSort::DragAnimation), (), (), ())
};

class ItemDraggable : public LevelMedicineSort::ItemDraggable {
  BOOST_DESCRIBE_CLASS(ItemDraggable, (LevelMedicineSort::ItemDraggable), (), (), ())
};

class DragAnimationCustom : public LevelMedicineSort::DragAnimationCustom {
  int& RunningOrder() override { return GlobalOrder; }
  static inline int GlobalOrder = kFirstOrder;

  BOOST_DESCRIBE_CLASS(DragAnimationCustom, (LevelMedicineSort::DragAnimationCustom), (), (), ())
};

}  // namespace LevelHomeDecor
