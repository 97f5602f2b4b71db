#pragma once
#include "game/framework/AudioManager.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/condition/Draggable.h"

namespace Vessar {

// A step that is played with one tool. It lies locked at its place until the step begins, comes back there
// whenever it is dropped, and is locked again at the end.
class StepWithTool : public ConditionStep {
 public:
  void InitStep() override;
  void StartStep() override;

 protected:
  void Finish() override;

  virtual void OnBeginDragCallback() {}
  virtual void OnEndDragCallback() {}

  bool IsToolAtWork() const {
    return stepState == ::StepState::Playing && !IsEnding() && _draggable->IsDragging();
  }
  // Ends a turn that still runs.
  void TurnTool(Vec3 angles, float seconds = 0.2f);
  void LockTool();

  Ref<Draggable> _draggable;

  BOOST_DESCRIBE_CLASS(StepWithTool, (ConditionStep), (), (_draggable), ())
};

}  // namespace Vessar
