/*
 * Puts a question to the running step between the press and the drag: the base class hears of the
 * press only if the answer is yes. Without a running step the press is dropped.
 */
#include "game/kits/condition/OrderDraggable.h"

CONTENT_TYPE(OrderDraggable);

void OrderDraggable::SetEndStepWhenEndDrag() {
  _endStepWhenEndDrag = true;
  if (Ref<CountedStep> step = CurrentStep()) step->SetEndStepCondition();
}

void OrderDraggable::OnColliderDown() {
  Ref<CountedStep> step = CurrentStep();
  if (!step) return;
  step->TryCheckIfNeedCorrectTool(Object(), {this, [this](bool isExpected) {
                                               if (isExpected) Draggable::OnColliderDown();
                                             }});
}
