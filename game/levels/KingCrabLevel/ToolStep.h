#pragma once
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/condition/Draggable.h"
#include "game/shell/CameraController.h"

namespace LevelKingCrab {

// A step with one tool. The tool can be taken from the step's start to its end, and its tip does the work.
class ToolStep : public Vessar::ConditionStep {
 public:
  void InitStep() override;
  void StartStep() override;

 protected:
  void Finish() override;
  virtual void OnBeginDrag() {}
  virtual void OnEndDrag() {}

  bool IsToolHeld() const;
  bool IsTipOn(const Picture& area) const;
  // Ends a turn that still runs. Without a time the tool turns at once.
  void TurnTool(float angle, float seconds = 0);
  void EndIfCompleted();

  Ref<Vessar::Draggable> _draggable;
  Ref<SceneObject> _checkPos;  // the tool's tip, where the step looks for it

  BOOST_DESCRIBE_CLASS(ToolStep, (Vessar::ConditionStep), (), (_draggable, _checkPos), ())
};

}  // namespace LevelKingCrab
