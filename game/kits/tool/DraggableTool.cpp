/*
 * Carries a tool from pick to drop. A pick takes hold of it and may straighten and raise it. A
 * drop either ends the current step or sends the tool home, where it gets its old drawing order
 * back.
 */
#include "game/kits/tool/DraggableTool.h"

#include "engine/touch/Pointer.h"
#include "game/framework/AudioManager.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/condition/Detection.h"

CONTENT_TYPE(DraggableTool);

void DraggableTool::OnWake() {
  ToolDrag::OnWake();
  LetGoOnPause();
  BecomeProbe<Vessar::Detector>(_canDetectWithTag);
  // Remembered once, as the order and angle to go back to after each use.
  if (_spriteRenderer) _defaultSorting = _spriteRenderer->Order();
  _initRotation = Object().LocalAngles();
}

void DraggableTool::OnColliderDown() {
  if (Pointer::IsOverUi()) return;
  TakeHold();
  if (_playDragSound) AudioManager::Instance().PlaySound(ESound::SFX_Pick_Fruit);
  ScaleUp();
  if (_isRotation) OnRotationInit();
  if (_isRaise) RaiseSorting(true);
  OnBeginDrag.Raise();
  _moveTween.Kill();
}

void DraggableTool::OnColliderUp() {
  // A press on the interface took no hold, so its release has nothing to undo.
  if (!IsDragging()) return;
  OnEndDrag.Raise();
  _grip.LetGo();
  ScaleBack();
  // A drop that ends the step skips the sound, the turn and the way home.
  if (EndStepByDrop()) return;
  if (_playDragSound) AudioManager::Instance().PlaySound(ESound::SFX_Place_Fruit);
  if (_isRotation) Turn(*this, _initRotation.z, 0.2f).Local();
  ReturnToStartPosition();
}

void DraggableTool::ReturnToStartPosition(Callback<> onDoneMove) {
  if (!_canBack) return;
  if (_returnToStartPosition) {
    MoveToStart(0.2f).OnComplete({this, [this, onDoneMove] {
                                    onDoneMove();
                                    // Lowered only on arrival, so that the tool stays above the
                                    // others on its way.
                                    if (_isRaise) RaiseSorting(false);
                                  }});
  }
  ScaleBack();
}

void DraggableTool::SetInterac(bool isInterac) {
  SetInteractable(isInterac);
  SetEnabled(isInterac);
}

// One that stays where it is dropped stays raised too, and the next pick doesn't raise it further.
void DraggableTool::RaiseSorting(bool isRaised) {
  if (!_spriteRenderer || (isRaised && _isLifted)) return;
  _isLifted = isRaised;
  // An order of 5 becomes 45 while raised, and then 5 again.
  _spriteRenderer->SetOrder(isRaised ? _spriteRenderer->Order() + 40 : _defaultSorting);
}

void DraggableTool::OnRotationInit() { Turn(*this, 0, 0.1f); }

Ref<CountedStep> DraggableTool::CurrentStep() const { return Vessar::ConditionStep::Current; }
