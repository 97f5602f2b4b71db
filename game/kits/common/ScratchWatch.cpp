/*
 * Progress of the card goes through `Receive` to the deriving class, which can answer with `Sound`
 * and `Complete`; `OnFrame` counts a burst down and ends it.
 */
#include "game/kits/common/ScratchWatch.h"

CONTENT_TYPE(ScratchWatch);

void ScratchWatch::OnWake() {
  _scratchCard = Object().Get<ScratchCard>();
  _scratchCard->OnProgress.Add(this, &ScratchWatch::Receive);
}

void ScratchWatch::OnFrame() {
  if (_timeout <= 0) return;
  _timeout -= Clock::DeltaTime();
  if (_timeout <= 0) EndBurst();
}

void ScratchWatch::OnDisabled() {
  _timeout = 0;
  EndBurst();
}

void ScratchWatch::Receive(float progress) {
  if (_scratchCard->IsInputOn()) OnProgress(progress);
}

void ScratchWatch::Sound(float progress) {
  // An unchanged value starts nothing, so a resting finger falls silent once the burst is over.
  // Changes during a burst don't prolong it.
  if (_timeout <= 0 && progress != _lastProgress) {
    _timeout = _burstSeconds;
    BeginBurst(progress);
  }
  _lastProgress = progress;
}

void ScratchWatch::BeginBurst(float /*progress*/) {
  if (_sound) _sound->Play();
}

void ScratchWatch::EndBurst() {
  if (_sound) _sound->Stop();
}

void ScratchWatch::Complete() {
  _onCount.Raise();
  if (_isCondition) Count();
}
