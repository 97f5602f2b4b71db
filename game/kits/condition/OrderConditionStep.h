#pragma once
#include "game/kits/condition/ConditionStep.h"

// A condition step with hearts: its tools must be taken in a fixed order, or in any, and a wrong one costs a
// heart. They are `OrderDraggable`.
class OrderConditionStep : public Vessar::ConditionStep {
 public:
  void StartStep() override;
  void TryCheckIfNeedCorrectTool(SceneObject& tool, Callback<bool> callback) override;
  // The tool that was expected has done its work; now the others are.
  void UsedCorrectTool();

 protected:
  std::vector<Ref<SceneObject>> _correctToolOrderList;  // the first one is expected
  bool _inAnyOrder = false;                             // all of them are

  BOOST_DESCRIBE_CLASS(OrderConditionStep, (Vessar::ConditionStep), (UsedCorrectTool),
                       (_correctToolOrderList, _inAnyOrder), ())

 private:
  // Where the tool stands among those that are expected; the end if it isn't.
  std::vector<Ref<SceneObject>>::iterator FindExpected(const SceneObject& tool);

  Ref<SceneObject> _taken;  // the last one that was expected
};
