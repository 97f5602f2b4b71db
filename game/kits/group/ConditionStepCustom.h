#pragma once
#include "game/kits/condition/Draggable.h"
#include "game/kits/tool/ToolStep.h"

// A tool step whose tool is a draggable of the condition kit. Its own current step is what `DraggableCustom`
// tools end with their drop.
class ConditionStepCustom : public ToolStep {
 public:
  static inline Ref<ConditionStepCustom> Current;

  void StartStep() override;
  // While the step before it in its group ends, a pick costs no heart.
  void CheckPickItem() override;

 protected:
  Ref<ToolDrag> Tool() const override { return _tool; }

  Ref<Vessar::Draggable> _tool;

  BOOST_DESCRIBE_CLASS(ConditionStepCustom, (ToolStep), (), (_tool), ())
};
