#pragma once
#include "engine/touch/Collider.h"
#include "game/kits/common/Grip.h"

// What all things to sort share: they follow the finger inside their limits, and stay where they are let go
// unless a listener moves them.
class SortingDrag : public Component {
 public:
  Event<> OnBeginDrag;
  Event<> OnEndDrag;

  virtual Vec3 GetMouseWorldPos();
  // It can't be taken any more.
  void Disable();
  void SetInteractable(bool isInteractable);
  bool IsDragging() const { return _grip.isHeld; }

  void OnDisabled() override { _grip.LetGo(); }

 protected:
  static bool IsOverUi();
  // The finger has it where it is now, and the listeners hear of it.
  void BeginDrag();
  void EndDrag();
  void FollowFinger(const Ref<SceneObject>& topLeft, const Ref<SceneObject>& botRight);

  Grip _grip;
  Ref<Collider> collider2d = ".";

  BOOST_DESCRIBE_CLASS(SortingDrag, (Component), (OnBeginDrag, OnEndDrag, Disable, SetInteractable),
                       (collider2d), ())
};

// One that leaves its looks in the hand to a component beside it. It waits while the finger is over the
// interface.
template <class TAnimation>
class AnimatedSortingDrag : public SortingDrag {
 public:
  void OnWake() override {
    if (autoConnectDragAnimation) dragAnimation = Object().template Get<TAnimation>();
  }
  void OnFrame() override {
    if (IsDragging() && !IsOverUi()) FollowFinger(limitTopLeft, limitBotRight);
  }
  void OnColliderDown() override {
    if (IsOverUi()) return;
    if (dragAnimation) dragAnimation->OnBeginDrag();
    BeginDrag();
  }
  void OnColliderUp() override {
    if (!IsDragging()) return;
    if (dragAnimation) dragAnimation->OnEndDrag();
    EndDrag();
  }

 protected:
  bool autoConnectDragAnimation = false;
  Ref<SceneObject> limitTopLeft;
  Ref<SceneObject> limitBotRight;
  Ref<TAnimation> dragAnimation;

  BOOST_DESCRIBE_CLASS(AnimatedSortingDrag, (SortingDrag), (),
                       (autoConnectDragAnimation, limitTopLeft, limitBotRight, dragAnimation), ())
};
