/*
 * Carries a tool from press to release, raising its order and scale meanwhile. A release first
 * offers the drop to the current `ConditionStepCustom`; if that ends the step, neither the drop
 * sound nor the return follows. Otherwise the tool goes back to its start, if it may.
 */
#include "game/kits/group/DraggableCustom.h"

#include "engine/touch/Pointer.h"
#include "game/framework/AudioManager.h"
#include "game/kits/group/ConditionStepCustom.h"
#include "game/kits/standalone/Detection.h"

CONTENT_TYPE(DraggableCustom);
CONTENT_TYPE(ScratchWithDraggableCustom);

void DraggableCustom::OnWake() {
  ToolDrag::OnWake();
  LetGoOnPause();
  BecomeProbe<StepSystem::Detector>(_canDetectWithTag);
}

void DraggableCustom::OnColliderDown() {
  if (Pointer::IsOverUi()) return;
  TakeHold();
  Lift(true);
  if (_playDragSound) AudioManager::Instance().PlaySound(ESound::pick);
  ScaleUp();
  OnBeginDrag.Raise();
  // A return still under way would otherwise pull against the finger.
  _moveTween.Kill();
}

void DraggableCustom::OnColliderUp() {
  // A press ignored over the UI took no hold, so its release must do nothing.
  if (!IsDragging()) return;
  Log::Info(" End Drag ");
  OnEndDrag.Raise();
  _grip.LetGo();
  Lift(false);
  ScaleBack();
  if (EndStepByDrop()) return;
  if (_playDragSound) AudioManager::Instance().PlaySound(ESound::drop);
  ReturnToStartPosition();
}

void DraggableCustom::ReturnToStartPosition() {
  if (!_canBack) return;
  _returnToStartPosition ? static_cast<void>(MoveToStart(0.5f)) : JumpToStart();
  ScaleBack();
}

void DraggableCustom::MouseUp() {
  After(0.01f, [this] {
    OnEndDrag.Raise();
    Lift(false);
  });
}

// A pick that was broken off leaves it lifted, and the next one doesn't lift it further.
void DraggableCustom::Lift(bool isLifted) {
  // The flag keeps the shifts paired: order 5 becomes 25, stays 25 on a second lift, and returns
  // to 5.
  if (!_spriteRenderer || std::exchange(_isLifted, isLifted) == isLifted) return;
  _spriteRenderer->SetOrder(_spriteRenderer->Order() + (isLifted ? 20 : -20));
}

Ref<CountedStep> DraggableCustom::CurrentStep() const { return ConditionStepCustom::Current; }

void ScratchWithDraggableCustom::OnWake() { LinkTo(*Object().Get<DraggableCustom>()); }
