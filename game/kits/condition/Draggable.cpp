/*
 * Puts the moves of `ToolDrag` in order for condition steps: a press takes hold and grows the
 * tool, a release tells the listeners, shrinks it, and then ends the step or sends the tool home.
 */
#include "game/kits/condition/Draggable.h"

#include "engine/touch/Pointer.h"
#include "game/framework/AudioManager.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/condition/Detection.h"

namespace Vessar {

CONTENT_TYPE(Draggable);

void Draggable::OnWake() {
  ToolDrag::OnWake();
  LetGoOnPause();
  BecomeProbe<Detector>(_canDetectWithTag);
}

void Draggable::OnColliderDown() {
  if (Pointer::IsOverUi()) return;
  TakeHold();
  if (_playDragSound) AudioManager::Instance().PlaySound(ESound::SFX_Pick_Fruit);
  ScaleUp();
  OnBeginDrag.Raise();
  // A way home from the last drop may still be running, and would pull against the grip.
  _moveTween.Kill();
}

void Draggable::OnColliderUp() {
  // A pause may have let go already; this late release must not raise `OnEndDrag` again.
  if (!IsDragging()) return;
  Log::Info("End Drag");
  OnEndDrag.Raise();
  _grip.LetGo();
  ScaleBack();
  if (EndStepByDrop()) return;
  if (_playDragSound) AudioManager::Instance().PlaySound(ESound::SFX_Place_Fruit);
  ReturnToStartPosition();
}

void Draggable::ReturnToStartPosition(Callback<> onCompleted) {
  if (!_canBack) return;
  Callback<> onArrival(this, [this, onCompleted] {
    OnReturnToStartPosition.Raise();
    onCompleted();
  });
  if (_returnToStartPosition) {
    MoveToStart(0.5f).OnComplete(onArrival);
  } else {
    JumpToStart();
    // A jump has no tween to report its end, so arrival is told here.
    onArrival();
  }
  ScaleBack();
}

Ref<CountedStep> Draggable::CurrentStep() const { return ConditionStep::Current; }

}  // namespace Vessar
