#pragma once
#include "game/kits/condition/ConditionStep.h"

// A condition step whose tools must be taken in a fixed order; a wrong one costs a heart.
class OrderConditionStep : public Vessar::ConditionStep {
 public:
  void StartStep() override;
  void TryCheckIfNeedCorrectTool(SceneObject& tool, Callback<bool> callback) override;
  // The expected tool has done its work; the next one is expected now.
  void UsedCorrectTool();

 protected:
  std::vector<Ref<SceneObject>> _correctToolOrderList;  // the first one is expected

  BOOST_DESCRIBE_CLASS(OrderConditionStep, (Vessar::ConditionStep), (UsedCorrectTool),
                       (_correctToolOrderList), ())
};
