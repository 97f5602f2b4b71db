#pragma once
#include "game/kits/common/PlaySound.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/condition/Draggable.h"

// What the ready-made steps share in which things are put in place. Their tools go home from a drop only
// while the step plays, and the step listens to them for just as long.
class PlacingStep : public Vessar::ConditionStep {
 public:
  void InitStep() override;
  void StartStep() override;
  virtual void OnBeginDragCallback() {}
  virtual void OnEndDragCallback() {}

 protected:
  void Finish() override;
  virtual std::vector<Ref<Vessar::Draggable>> Tools() const = 0;
  // The first right pick in it is praised, whatever was praised before.
  virtual bool PraisesAnew() const { return true; }
  // From the second on they wait for their turn.
  static void LockAllButFirst(const std::vector<Ref<Vessar::Draggable>>& tools);

  BOOST_DESCRIBE_CLASS(PlacingStep, (Vessar::ConditionStep), (), (), ())
};

// Whether a point lies in an area, or the finger does.
bool IsIn(const Picture& area, const SceneObject& point);
bool IsFingerIn(const Picture& area);
