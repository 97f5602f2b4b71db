#pragma once
#include "game/kits/common/PickJudge.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/condition/Draggable.h"
#include "game/kits/group/GroupStep.h"

// A condition step inside a group, with a tool of its own. The tool waits beside the screen, slides in when
// its turn comes, and shrinks away afterwards.
class ToolSubStep : public Vessar::ConditionStep {
 public:
  Event<> OnPickWrongItem;  // at every pick that is refused, whether it costs a heart or not
  Ref<Vessar::Draggable> tool;

  virtual void ShowTool();
  // The tool has been taken: right while this step plays, too early while the step before it in its group
  // ends, otherwise wrong.
  virtual void CheckPickItem();
  virtual void HideTool(float delay, Callback<> onComplete = {});
  virtual void PickWrongItem() {}
  virtual void OnPickWrong();

  void OnWake() override;

 protected:
  bool isException = false;  // after a wrong pick the tool settles at its parent's place, not at its own
  Tween toolTween;
  Vec3 defaultToolPos;  // in its parent's space, as the template placed it
  PickJudge _judge;
  float _parkedX = 6;  // where the tool waits

  BOOST_DESCRIBE_CLASS(ToolSubStep, (Vessar::ConditionStep),
                       (OnPickWrongItem, tool, ShowTool, CheckPickItem, HideTool), (isException), ())
};

namespace CleanHeadphone {

class SubStep : public ToolSubStep {
 public:
  // Nobody can take the tool while it slides.
  void ShowTool() override;
  void OnWake() override;

 protected:
  Ref<GroupStepBase> groupStep;  // the one it belongs to, if any

  BOOST_DESCRIBE_CLASS(SubStep, (ToolSubStep), (), (), ())
};

}  // namespace CleanHeadphone

namespace MakingNecklace {

class SubStep : public ToolSubStep {
 public:
  SubStep() { _parkedX = 7; }

  BOOST_DESCRIBE_CLASS(SubStep, (ToolSubStep), (), (), ())
};

}  // namespace MakingNecklace
