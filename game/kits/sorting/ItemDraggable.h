#pragma once
#include "engine/motion/Tween.h"
#include "engine/touch/Collider.h"

namespace LevelMedicineSort {

// How a sorted thing answers the finger: in front of the others, upright and a little bigger while it is
// held.
class DragAnimation : public Component {
 public:
  void OnBeginDrag();
  void OnEndDrag();
  void OnWake() override;

 private:
  static inline int Order = 0;  // every pick goes one higher than the one before
  bool sortingOrder = false;
  bool rotate = false;
  bool scale = false;
  Vec2 defaultScale{1, 1};

  BOOST_DESCRIBE_CLASS(DragAnimation, (Component), (), (), (sortingOrder, rotate, scale))
};

// A thing to sort. It follows the finger inside its limits, and stays where it is let go unless a listener
// moves it.
class ItemDraggable : public Component {
 public:
  Event<> OnBeginDrag;
  Event<> OnEndDrag;

  virtual Vec3 GetMouseWorldPos();
  // It can't be taken any more.
  void Disable();
  void SetInteractable(bool isInteractable);
  bool IsDragging() const { return isDragging; }

  void OnWake() override;
  void OnFrame() override;
  void OnDisabled() override { isDragging = false; }
  void OnColliderDown() override;
  void OnColliderUp() override;

 protected:
  bool autoConnectDragAnimation = false;
  Ref<SceneObject> limitTopLeft;
  Ref<SceneObject> limitBotRight;
  bool isDragging = false;
  Ref<Collider> collider2d = ".";
  Ref<DragAnimation> dragAnimation;
  Vec3 offset;

  BOOST_DESCRIBE_CLASS(ItemDraggable, (Component), (OnBeginDrag, OnEndDrag, Disable, SetInteractable),
                       (autoConnectDragAnimation, limitTopLeft, limitBotRight, collider2d, dragAnimation), ())
};

}  // namespace LevelMedicineSort
