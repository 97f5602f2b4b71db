#pragma once
#include "game/kits/common/PickJudge.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/lifting/DragAnimation.h"
#include "game/kits/sorting/SortingDrag.h"

namespace Tovari {

// The step in which flowers or leaves are sorted. Its `ConditionCount` is the number of things.
class Step3Sort : public Vessar::ConditionStep {
 public:
  // For the things' `OnDone`. Counts one, unless the thing has just counted itself.
  void OnDone();
  ::StepState GetStepState() const { return StepState(); }

  void InitStep() override;

 private:
  std::int64_t _countedInFrame = -1;

  BOOST_DESCRIBE_CLASS(Step3Sort, (Vessar::ConditionStep), (OnDone), (), ())
};

}  // namespace Tovari

namespace EvecheriaSort {

// A thing that may be sorted only in its step. At any other time a pick costs a heart, and it shakes and goes
// home.
class ItemDraggable : public AnimatedSortingDrag<::DragAnimation> {
 public:
  // Its home is here from now on. Until then it is where it woke.
  void ResetInitPosition();

  void OnWake() override;
  void OnColliderDown() override;

 private:
  Ref<Tovari::Step3Sort> _step3Sort;
  Vec2 _postion;  // in its parent's space
  PickJudge _judge;

  BOOST_DESCRIBE_CLASS(ItemDraggable, (AnimatedSortingDrag<::DragAnimation>), (ResetInitPosition), (),
                       (_step3Sort))
};

}  // namespace EvecheriaSort
