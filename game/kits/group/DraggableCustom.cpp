#include "game/kits/group/DraggableCustom.h"

#include "engine/touch/Pointer.h"
#include "game/framework/AudioManager.h"
#include "game/kits/fork/Detection.h"
#include "game/kits/group/ConditionStepCustom.h"

CONTENT_TYPE(DraggableCustom);
CONTENT_TYPE(ScratchWithDraggableCustom);

void DraggableCustom::OnWake() {
  ToolDrag::OnWake();
  LetGoOnPause();
  BecomeProbe<StepSystem::Detector>(_canDetectWithTag);
}

void DraggableCustom::OnColliderDown() {
  if (Pointer::IsOverUi()) return;
  _isDragging = true;
  Lift(20);
  TakeOffset();
  if (_playDragSound) AudioManager::Instance().PlaySound(ESound::pick);
  ScaleUp();
  OnBeginDrag.Raise();
  _moveTween.Kill();
}

void DraggableCustom::OnColliderUp() {
  if (!_isDragging) return;
  Log::Info(" End Drag ");
  OnEndDrag.Raise();
  _isDragging = false;
  Lift(-20);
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
    Lift(-20);
  });
}

void DraggableCustom::Lift(int by) {
  if (_spriteRenderer) _spriteRenderer->SetOrder(_spriteRenderer->Order() + by);
}

Ref<CountedStep> DraggableCustom::CurrentStep() const { return ConditionStepCustom::Current; }

void ScratchWithDraggableCustom::OnWake() { LinkTo(*Object().Get<DraggableCustom>()); }
