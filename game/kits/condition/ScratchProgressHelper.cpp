/*
 * Two watchers that decide when a scratch card is done and then count a condition. The first
 * relies on the card's own completion event or tests the progress itself; the second replaces that
 * test and adds feedback to each burst of scratching.
 */
#include "game/kits/condition/ScratchProgressHelper.h"

#include "game/kits/condition/StepConditionDetector.h"

namespace Vessar {

CONTENT_TYPE(ScratchProgressHelper);

void ScratchProgressHelper::OnWake() {
  ScratchWatch::OnWake();
  if (!_isCleanerCondition) _scratchCard->OnCompleted.Add(this, &ScratchProgressHelper::Complete);
}

void ScratchProgressHelper::OnProgress(float progress) {
  Sound(progress);
  if (!_isCondition || !_isCleanerCondition || !IsClean(progress)) return;
  // Cleared before `Complete`, so that later progress can't count this card again.
  _isCleanerCondition = false;
  Complete();
}

void ScratchProgressHelper::Count() { StepConditionDetector::CountAction.Raise(); }

bool ScratchProgressHelper::IsClean(float /*progress*/) const { return Cards::IsDone(*_scratchCard, 0.95f); }

}  // namespace Vessar

namespace LevelCleanAquariumFish {

CONTENT_TYPE(ScratchProgressHelper);

void ScratchProgressHelper::OnWake() {
  Vessar::ScratchProgressHelper::OnWake();
  // Set after the base class has woken, so that this length is the one that stays.
  _burstSeconds = _maxTimeOut;
}

bool ScratchProgressHelper::IsClean(float progress) const {
  // With the default limits, erasing is done from 0.95 upwards, restoring from 0.05 downwards.
  return _scratchCard->Mode() == EScratch::Erase ? progress >= _maxProgress : progress <= _minProgress;
}

void ScratchProgressHelper::BeginBurst(float progress) {
  Vessar::ScratchProgressHelper::BeginBurst(progress);
  if (_effect) _effect->Play();
  // At a progress of 0.25 the tool's alpha is 0.25, or 0.75 if inverted.
  if (_toolSr) _toolSr->SetAlpha(_invertTool ? 1 - progress : progress);
  OnTimeOut.Raise(progress);
}

void ScratchProgressHelper::EndBurst() {
  Vessar::ScratchProgressHelper::EndBurst();
  if (_effect) _effect->Stop();
}

}  // namespace LevelCleanAquariumFish
