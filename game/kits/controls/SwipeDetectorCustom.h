#pragma once
#include "engine/touch/Collider.h"

// Waits for one swipe that begins in its area, and then rests.
class SwipeDetectorCustom : public Component {
 public:
  enum class SwipeType { Up, Down, Left, Right };

  Event<> OnSwipeUp;
  Event<> OnSwipeDown;
  Event<> OnSwipeLeft;
  Event<> OnSwipeRight;

  // None if the way is too short. The longer side decides.
  static std::optional<SwipeType> GetSwipeType(Vec2 start, Vec2 end);
  void TriggerSwipeEvent(SwipeType type);

  void OnColliderDown() override;
  void OnColliderUp() override;

 private:
  void Begin();

  Ref<Collider> swipeArea = ".";
  bool _isCheckPick = false;  // the running condition step says whether its turn has come
  bool isSwiping = false;
  Vec2 startTouchPosition;

  BOOST_DESCRIBE_CLASS(SwipeDetectorCustom, (Component), (OnSwipeUp, OnSwipeDown, OnSwipeLeft, OnSwipeRight),
                       (), (swipeArea, _isCheckPick))
};
