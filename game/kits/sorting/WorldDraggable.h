#pragma once
#include "game/kits/sorting/SortingDrag.h"

namespace LevelWorldSort {

// A thing to sort that brings its own looks in the hand, and follows the finger over the interface too. They
// change after the listeners have heard of a pick or a drop: one that places it switches the tilt and the
// order off, and it stays as it was put.
class ItemDraggable : public SortingDrag {
 public:
  static constexpr int kFirstOrder = 5;
  // Every pick goes one higher than the one before. It begins anew whenever an item wakes.
  static inline int GlobalOrder = kFirstOrder;

  ItemDraggable& SetIsRotating(bool isRotating);
  // Any order but -1 is given to its picture.
  ItemDraggable& SetSortingOrder(bool isSorting, int order = -1);
  ItemDraggable& SetLimit(Ref<SceneObject> topLeft, Ref<SceneObject> botRight);
  // For a listener of the drop: it lies on the point for good, upright and at this order.
  void PlaceAt(const SceneObject& point, int order);

  void OnWake() override;
  void OnFrame() override;
  void OnColliderDown() override;
  void OnColliderUp() override;

 private:
  bool _sortingOrder = false;
  bool _rotate = false;
  bool _scale = false;
  float _rotateTime = 0.1f;
  float _scaleTime = 0.1f;
  Ref<SceneObject> _limitTopLeft;
  Ref<SceneObject> _limitBotRight;
  Ref<Picture> _spriteRenderer = ".";
  // A drop brings back these two, as they were when it woke.
  int _defaultSortingOrder = 0;
  Vec3 _defaultScale;

  BOOST_DESCRIBE_CLASS(ItemDraggable, (SortingDrag), (), (),
                       (_sortingOrder, _rotate, _scale, _rotateTime, _scaleTime, _limitTopLeft,
                        _limitBotRight, _spriteRenderer))
};

}  // namespace LevelWorldSort
