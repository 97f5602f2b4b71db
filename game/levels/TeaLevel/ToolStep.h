#pragma once
#include "game/framework/AudioManager.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/condition/Draggable.h"

namespace Cooking::LevelTea {

// A step that is played with one tool. It lies locked at its place until the step begins, comes back there
// whenever it is dropped, and is locked again at the end.
class ToolStep : public Vessar::ConditionStep {
 public:
  void InitStep() override;
  void StartStep() override;

 protected:
  void Finish() override;

  virtual void OnBeginDragCallback() {}
  virtual void OnEndDragCallback() {}

  bool IsToolAtWork() const { return stepState == ::StepState::Playing && _draggable->IsDragging(); }
  void TurnTool(Vec3 angles);
  void LockTool();

  Ref<Vessar::Draggable> _draggable;

  BOOST_DESCRIBE_CLASS(ToolStep, (Vessar::ConditionStep), (), (_draggable), ())
};

}  // namespace Cooking::LevelTea
