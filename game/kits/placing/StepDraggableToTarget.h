#pragma once
#include "game/kits/placing/PlacingStep.h"

// One thing is carried over its target, and flies into place from there, without waiting for its drop.
class StepDraggableToTarget : public PlacingStep {
 public:
  void OnFrame() override;
  virtual void MoveToTarget(Callback<> onCompleted);
  virtual void OnMoveCompleted();

 protected:
  std::vector<Ref<Vessar::Draggable>> Tools() const override { return {draggable}; }
  bool PraisesAnew() const override { return isCheckHeart; }

  Ref<Picture> targetSr;
  Ref<SceneObject> checkPos;  // the point of the thing that must come over the target
  Ref<Vessar::Draggable> draggable;
  Ref<SceneObject> targetObject;  // where it flies; appears when it is there
  float _expandBounds = 0;        // of the target, in world units
  float moveSpeed = 0.5f;         // seconds of the flight
  bool isCheckHeart = true;       // a right pick is praised anew in this step
  bool isEndStepSelf = false;     // the step ends without the counter

  BOOST_DESCRIBE_CLASS(StepDraggableToTarget, (PlacingStep), (),
                       (targetSr, checkPos, draggable, targetObject, _expandBounds, moveSpeed, isCheckHeart,
                        isEndStepSelf),
                       ())
};
