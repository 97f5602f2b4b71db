/*
 * Notes where a press begins and compares it with where it is released; the direction between the
 * two picks the event. With `_isCheckPick` the running step must first approve the pick. After one
 * swipe the component disables itself, so it has to be enabled again for another.
 */
#include "game/kits/controls/SwipeDetectorCustom.h"

#include "engine/touch/Pointer.h"
#include "game/kits/condition/ConditionStep.h"

CONTENT_TYPE(SwipeDetectorCustom);

std::optional<SwipeDetectorCustom::SwipeType> SwipeDetectorCustom::GetSwipeType(Vec2 start, Vec2 end) {
  Vec2 way = end - start;
  // Touches come here in world units. A shorter way raises nothing and leaves the detector on for
  // another try.
  if (way.Length() < 0.1f) return {};
  // The way (0.3, -0.5) is Down; equal sides count as vertical too.
  if (std::abs(way.x) > std::abs(way.y)) return way.x > 0 ? SwipeType::Right : SwipeType::Left;
  return way.y > 0 ? SwipeType::Up : SwipeType::Down;
}

void SwipeDetectorCustom::TriggerSwipeEvent(SwipeType type) {
  switch (type) {
    case SwipeType::Up:
      return OnSwipeUp.Raise();
    case SwipeType::Down:
      return OnSwipeDown.Raise();
    case SwipeType::Left:
      return OnSwipeLeft.Raise();
    case SwipeType::Right:
      return OnSwipeRight.Raise();
  }
}

void SwipeDetectorCustom::OnColliderDown() {
  if (!_isCheckPick) return Begin();
  Ref<Vessar::ConditionStep> step = Vessar::ConditionStep::Current;
  if (!step) return;
  // Without approval `Begin` isn't called, so the release finds `isSwiping` false and does
  // nothing.
  step->TryCheckIfNeedCorrectTool(Object(), {this, [this](bool isCorrectTool) {
                                               if (isCorrectTool) Begin();
                                             }});
}

void SwipeDetectorCustom::Begin() {
  startTouchPosition = Pointer::WorldPosition().XY();
  // The area may be another collider than the one pressed, so the starting point is tested by
  // itself.
  isSwiping = swipeArea->Contains(startTouchPosition);
}

void SwipeDetectorCustom::OnColliderUp() {
  if (!std::exchange(isSwiping, false)) return;
  std::optional<SwipeType> type = GetSwipeType(startTouchPosition, Pointer::WorldPosition().XY());
  if (!type) return;
  TriggerSwipeEvent(*type);
  SetEnabled(false);
}
