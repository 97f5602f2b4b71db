#pragma once
#include "game/kits/common/PickJudge.h"
#include "game/kits/picking/HandlePickStepItem.h"

// Waits until each of its items has arrived. Taking one at another time costs a heart, unless its group is
// just about to come to it.
class HandlePickStep : public Step {
 public:
  Event<> PickWrong;

  // The player has brought each of them, though the last may still pour or slide.
  bool HasAllItems() const;
  virtual void CheckEndStep();
  // For the picks of the items.
  virtual void CheckPickItem(Ref<HandlePickStepItem> item);
  virtual void OnPickWrong();

  void StartStep() override;
  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  std::vector<Ref<HandlePickStepItem>> _itemStep;
  bool _isShake = false;
  int _completeCount = 0;
  PickJudge _judge;

 private:
  void EndWhenComplete();

  BOOST_DESCRIBE_CLASS(HandlePickStep, (Step), (PickWrong, CheckEndStep, CheckPickItem, OnPickWrong),
                       (_itemStep, _isShake), ())
};
