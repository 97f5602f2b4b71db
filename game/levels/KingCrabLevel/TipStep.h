#pragma once
#include "game/kits/condition/StepWithTool.h"

namespace LevelKingCrab {

// The tip of the tool does the work.
class TipStep : public Vessar::StepWithTool {
 public:
  void StartStep() override;

 protected:
  bool IsTipOn(const Picture& area) const;
  void EndIfCompleted();

  Ref<SceneObject> _checkPos;  // the tip, where the step looks for it

  BOOST_DESCRIBE_CLASS(TipStep, (Vessar::StepWithTool), (), (_checkPos), ())
};

}  // namespace LevelKingCrab
