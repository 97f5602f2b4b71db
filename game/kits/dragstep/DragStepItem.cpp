/*
 * Handles the press, drag and release of an item, and its slides in and out. A pick is judged by
 * the step's count, and ends in praise, a penalty or a silent refusal. Sliding out, the item can't
 * be dragged, and its step can ask about that through `IsSlidingOut`. The slide's end hides the
 * item before it calls back, which is how a completion reaches the step.
 */
#include "game/kits/dragstep/DragStepItem.h"

#include "game/shell/level/CameraController.h"
#include "game/shell/level/HeartHandler.h"

namespace Tovari::Cooking {

CONTENT_TYPE(DragStepItem);

void DragStepItem::OnPickCorrect() {
  if (std::exchange(_isCorrectInStep, true)) return;
  HeartHandler::Instance().ReadyForNextStep();
  HeartHandler::Instance().Correct();
}

void DragStepItem::OnPickWrong() {
  VibrationManager::Instance().Vibrate(100);
  StopTweens();
  _shake = ShakePosition(*this, 0.2f, {0.2f, 0, 0}, 5);
  HeartHandler::Instance().Wrong();
}

bool DragStepItem::JudgePick(int triggerTime) {
  // Say the count is 0 and the tool before is still leaving. An item whose turn is 1 is refused
  // without a penalty, as 0 + 1 is 1, while one whose turn is 2 goes on and is wrong.
  if (_step->TriggerTime() + 1 == triggerTime && _step->IsItemLeaving()) return false;
  bool isItsTurn = _step->TriggerTime() == triggerTime;
  isItsTurn ? OnPickCorrect() : OnPickWrong();
  return isItsTurn;
}

// Cut short, a slide or a shake would leave it beside its place, or off the screen.
void DragStepItem::StopTweens() {
  // Completing comes before killing: a tween that is killed first stays where it was and can't be
  // brought to its end.
  _slideIn.Complete();
  _shake.Complete();
  KillTweens(Object());
}

void DragStepItem::ShowTool() {
  StopTweens();
  // `From` makes it start at `_showPosition` and end where the item stands now, so the item must
  // already be back in its place.
  if (_showPosition) _slideIn = Move(*this, *_showPosition, 0.5f).From().Ease(EEase::Linear);
}

void DragStepItem::SlideDisableTool(Callback<> onCompleted) {
  SlideDisableTool(*_spriteRenderer, std::move(onCompleted));
}

void DragStepItem::SlideDisableTool(Picture& sprite, Callback<> onCompleted) {
  _canDrag = false;
  KillTweens(sprite.Object());
  _slideOut = Sequence(*this)
                  .Then(Scale(sprite, 1.1f, 0.2f))
                  .Then(MoveX(sprite, sprite.Position().x + 20, 0.2f))
                  .OnComplete({this, [this, onCompleted] {
                                 Object().SetActive(false);
                                 onCompleted();
                               }});
}

bool DragStepItem::IsWithinBounds(const Picture& sprite, Vec3 offset) {
  // With the finger at x 5 and an offset of 1, the point tested is x 4.
  return CameraController::IsWithinBounds(sprite, GetMouseWorldPosition() - offset);
}

void DragStepItem::OnStartDrag() {
  if (!_canInteract) return;
  RaiseOrder();
  ScaleTo(1.1f);
}

void DragStepItem::OnDrag(Vec3 point) {
  if (_canInteract) DraggableItem::OnDrag(point);
}

void DragStepItem::OnDrop() {
  if (!_canInteract) return;
  DraggableItem::OnDrop();
  LowerOrder();
  ScaleTo(1);
}

void DragStepItem::RaiseOrder() {
  // The flag keeps the order from adding up: 10 becomes 210, and a second raise leaves it there.
  // Lowering takes it back to 10.
  if (!std::exchange(_isRaised, true))
    _spriteRenderer->SetOrder(_spriteRenderer->Order() + ADDITION_SORTING_ORDER);
}

void DragStepItem::LowerOrder() {
  if (std::exchange(_isRaised, false))
    _spriteRenderer->SetOrder(_spriteRenderer->Order() - ADDITION_SORTING_ORDER);
}

// A copy: the last completion ends the step, which takes the callback away.
void DragStepItem::Complete() { Callback<>{_onCompleted}(); }

}  // namespace Tovari::Cooking
