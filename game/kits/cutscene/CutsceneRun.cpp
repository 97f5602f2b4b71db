/*
 * Keeps one callback each for the skip, the clip's end and the cut. A skip, a `Leave` that is
 * carried out or a `Stop` clears all three, so the way out taken first silences the others.
 * `Begin` and `OfferSkip` make a new `Leave` possible.
 */
#include "game/kits/cutscene/CutsceneRun.h"

#include "game/kits/common/TransitionWhenFree.h"
#include "game/shell/level/LevelManager.h"

CONTENT_TYPE(CutsceneRun);

void CutsceneRun::Begin(Callback<> onSkip) {
  _hasPanel = true;
  _isLeaving = false;
  LevelManager::Instance().StartCutscene(static_cast<bool>(onSkip));
  if (onSkip) OfferSkip(std::move(onSkip));
}

void CutsceneRun::OfferSkip(Callback<> onSkip) {
  _isLeaving = false;
  _onSkip = std::move(onSkip);
  LevelManager::Instance().SetSkipCutsceneEvent({this, &CutsceneRun::Skip});
}

void CutsceneRun::Skip() {
  // Copied because `StopWaiting` empties the field. Waiting ends before the call, so that whatever
  // the callback sets up stays.
  Callback<> onSkip = _onSkip;
  StopWaiting();
  onSkip();
}

void CutsceneRun::Play(ClipPlayer& figure, const std::string& clip, Callback<> onEnd) {
  AtEnd(figure, std::move(onEnd));
  figure.SetSpeed(1);
  figure.Play(clip);
}

void CutsceneRun::AtEnd(ClipPlayer& figure, Callback<> onEnd) {
  // Without this, playing the same figure again would leave two listeners on it.
  if (_figure) _figure->OnMoment.Remove(this, &CutsceneRun::OnMoment);
  _figure = figure;
  _onEnd = std::move(onEnd);
  figure.OnMoment.Add(this, &CutsceneRun::OnMoment);
}

void CutsceneRun::OnMoment(const std::string& moment) {
  // Emptied before the call, so that the callback can play the next clip and its new `_onEnd`
  // isn't lost.
  if (moment == "end") std::exchange(_onEnd, {})();
}

void CutsceneRun::Cut(const TransitionSettings& settings, Callback<> onCovered) {
  _onCut = std::move(onCovered);
  // The transition looks up `_onCut` only when covered, so clearing the field meanwhile cancels
  // the change.
  TransitionWhenFree(*this, settings, {this, [this] { std::exchange(_onCut, {})(); }});
}

void CutsceneRun::Leave(const TransitionSettings& settings, Callback<> onCovered, Callback<> onDone) {
  if (std::exchange(_isLeaving, true)) return;
  StopWaiting();
  if (_hasPanel) LevelManager::Instance().StartCutscene(false);
  // Handed over directly, unlike in `Cut`: a later `Stop` doesn't clear these callbacks.
  TransitionWhenFree(*this, settings, std::move(onCovered), std::move(onDone));
}

void CutsceneRun::Stop() {
  StopWaiting();
  Sounds().StopAll();
}

void CutsceneRun::End() {
  Stop();
  _hasPanel = false;
  LevelManager::Instance().EndCutscene();
}

void CutsceneRun::StopWaiting() {
  if (std::exchange(_onSkip, {})) LevelManager::Instance().RemoveSkipCutsceneEvent();
  _onEnd = _onCut = {};
}
