/*
 * Ties scratch cards to the dragging of a tool. During a drag the brush scratches its cards each
 * frame at its tip; the drop closes their strokes and may end the running step. The progress
 * watcher listens to the same drag and to one card, passes the progress on, fades the tool's
 * picture and drives sound and effect. Both subscribe when enabled and unsubscribe when disabled,
 * so switching them off and on doesn't double the calls.
 */
#include "game/kits/brush/ScratchDraggable.h"

#include "engine/scene/Clock.h"
#include "game/kits/brush/DragScratchObjectDirty.h"
#include "game/kits/condition/StepConditionDetector.h"

namespace QV::Utilities {

CONTENT_TYPE(ScratchDraggable);
CONTENT_TYPE(ScratchDraggableProgress);

void ScratchDraggable::AddScratchCard(ScratchCard& card) {
  if (std::ranges::find(_cardList, Ref<ScratchCard>(card)) == _cardList.end()) _cardList.push_back(card);
}

void ScratchDraggable::OnEnabled() {
  _draggable->OnBeginDrag.Add(this, &ScratchDraggable::Begin);
  _draggable->OnEndDrag.Add(this, &ScratchDraggable::End);
}

void ScratchDraggable::OnDisabled() {
  // The draggable may be gone before this is switched off.
  if (!_draggable) return;
  _draggable->OnBeginDrag.Remove(this, &ScratchDraggable::Begin);
  _draggable->OnEndDrag.Remove(this, &ScratchDraggable::End);
}

void ScratchDraggable::OnFrame() {
  if (!_canScratch || !_isScratching || !_draggable->IsDragging()) return;
  for (const auto& card : _cardList) card->ScratchAt(_scratchPos->Position());
}

void ScratchDraggable::End() {
  for (const auto& card : _cardList) card->EndStroke();
  _isScratching = false;
  Ref<Vessar::ConditionStep> step = Vessar::ConditionStep::Current;
  // A step that is already ending is left alone, so another drop can't end it twice.
  if (!_isCheckEndStep || !step || !step->IsStepCompleted() || step->IsEnding()) return;
  _draggable->SetInteractable(false);
  step->EndStep();
}

void ScratchDraggableProgress::OnEnabled() {
  // With custom limits Receive decides instead. Listening here as well could run Complete twice
  // and count the condition twice.
  if (!_isCheckCustomProgress) _scratchCard->OnCompleted.Add(this, &ScratchDraggableProgress::Complete);
  _scratchCard->OnProgress.Add(this, &ScratchDraggableProgress::Receive);
  _scratchDraggable->Draggable().OnBeginDrag.Add(this, &ScratchDraggableProgress::BeginDrag);
  _scratchDraggable->Draggable().OnEndDrag.Add(this, &ScratchDraggableProgress::EndDrag);
}

void ScratchDraggableProgress::OnDisabled() {
  if (_scratchCard) {
    _scratchCard->OnCompleted.Remove(this, &ScratchDraggableProgress::Complete);
    _scratchCard->OnProgress.Remove(this, &ScratchDraggableProgress::Receive);
  }
  if (_scratchDraggable) {
    _scratchDraggable->Draggable().OnBeginDrag.Remove(this, &ScratchDraggableProgress::BeginDrag);
    _scratchDraggable->Draggable().OnEndDrag.Remove(this, &ScratchDraggableProgress::EndDrag);
  }
  _isCompleted = false;
  EndDrag();
}

void ScratchDraggableProgress::OnFrame() {
  // Receive reloads the timer when progress has changed. Once it runs out, the sound stops until
  // there is new progress, while the effect goes on until the drag ends.
  if (_timer <= 0 || !_scratchDraggable->IsScratching()) return;
  _timer -= ::Clock::DeltaTime();
  if (_timer <= 0 && _sound) _sound->Stop();
}

void ScratchDraggableProgress::BeginDrag() {
  PlaySoundAndEffect(_playSoundWhenBeginDrag, _playEffectWhenBeginDrag);
}

// The next stroke sounds at once.
void ScratchDraggableProgress::EndDrag() {
  _timer = 0;
  if (_sound) _sound->Stop();
  if (_effect) _effect->Stop();
}

void ScratchDraggableProgress::PlaySoundAndEffect(bool sound, bool effect) {
  if (sound && _sound) _sound->Play();
  if (effect && _effect) _effect->Play();
}

void ScratchDraggableProgress::Receive(float progress) {
  if (!_scratchDraggable->IsScratching()) return;
  if (_timer <= 0 && progress != _lastProgress) {
    // What already started with the drag isn't started again, hence the negations.
    PlaySoundAndEffect(!_playSoundWhenBeginDrag, !_playEffectWhenBeginDrag);
    _timer = _checkTime;
  }
  bool isErasing = _scratchCard->Mode() == EScratch::Erase;
  // At progress 0.3 with _showScratchTool on, an erasing card gives alpha 0.3 and any other 0.7;
  // with it off, the two swap.
  if (_scratchToolSr) _scratchToolSr->SetAlpha(isErasing == _showScratchTool ? progress : 1 - progress);
  _lastProgress = progress;
  OnProgress.Raise(progress);
  bool isDone = isErasing ? progress >= _maxCompleteProgress : progress <= _minCompleteProgress;
  // Progress keeps coming after the limit is passed, so the flag lets this complete only once
  // until it is disabled.
  if (_isCheckCustomProgress && !_isCompleted && isDone) Complete();
}

void ScratchDraggableProgress::Complete() {
  _isCompleted = true;
  OnCompleted.Raise();
  if (_isCondition) StepConditionDetector::CountAction.Raise();
}

}  // namespace QV::Utilities

CONTENT_TYPE(DragScratchObjectDirty);
