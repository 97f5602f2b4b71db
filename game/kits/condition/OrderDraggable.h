#pragma once
#include "game/kits/condition/Draggable.h"

// Can only be taken when the running condition step says that its turn has come.
class OrderDraggable : public Vessar::Draggable {
 public:
  // From now on its drop ends the running step, once its conditions are met.
  void SetEndStepWhenEndDrag();

  void OnColliderDown() override;

  BOOST_DESCRIBE_CLASS(OrderDraggable, (Vessar::Draggable), (SetEndStepWhenEndDrag), (), ())
};
