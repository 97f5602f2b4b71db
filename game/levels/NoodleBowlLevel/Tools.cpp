/*
 * Turns touches into whisking, oil pouring and scooping. For the whisk, each hold compares the
 * finger's travel with a minimum and plays or pauses the bowl's clip; sound, vibration and wobble
 * change with it. A press tilts the bottle, the finished tilt starts the flow, and the release
 * undoes both. The ladle looks for its load first, then leaves the collision check to its base
 * class.
 */
#include "game/levels/NoodleBowlLevel/Tools.h"

#include "game/framework/AudioManager.h"
#include "game/kits/common/FlipFrames.h"
#include "game/shell/level/VibrationManager.h"

namespace NoodleLevel {

CONTENT_TYPE(EggBeater);
CONTENT_TYPE(OilBottle);
CONTENT_TYPE(ObjectPutToPot);
CONTENT_TYPE(EggWhiskingInteraction);
CONTENT_TYPE(PouringOil);
CONTENT_TYPE(StrainerLadle);

namespace {

constexpr float kTiltSeconds = 0.5f;

void SilenceWhisk() {
  AudioManager::Instance().StopSound(ESound::Noodle_khuay);
  VibrationManager::Instance().StopVibrate();
}

}  // namespace

// ---- The whisk

void EggWhiskingInteraction::OnPointerDown() {
  if (!CanDrag()) return;
  VibrationManager::Instance().VibrateLoop(100, 100);
  _previousPosition = mousePosition;
  DragAndDropByEventTrigger::OnPointerDown();
  _progress->SetActive(true);
  ShowProgress();
}

void EggWhiskingInteraction::OnHold() {
  DragAndDropByEventTrigger::OnHold();
  // Measured from the last spot that counted as a stroke, not from the last frame, so slow
  // movement adds up: with a minimum of 0.1, a finger 0.06 away rests, and at 0.12 it whisks.
  float way = (mousePosition - _previousPosition).Length();
  way > 0 && way >= _minDistanceToWhisk ? Whisk() : Rest();
}

void EggWhiskingInteraction::Whisk() {
  _previousPosition = mousePosition;
  if (_animationPlayHandler->IsPaused()) {
    AudioHelper::PlaySoundIfNotPlaying(ESound::Noodle_khuay);
    _animationPlayHandler->PlayAnimation();
    VibrationManager::Instance().VibrateLoop(100, 100);
    // Rest may have left its 0.1 s timer or the turn back to 0 running; either would work against
    // the new wobble.
    _delayStopWhisk.Stop();
    _backToOriginalAngle.Kill();
    WhiskEggEffect();
  }
  ShowProgress();
}

void EggWhiskingInteraction::Rest() {
  // Only the first still moment gets past this, so the timer isn't started anew on each hold.
  if (_animationPlayHandler->IsPaused()) return;
  SilenceWhisk();
  _animationPlayHandler->PauseAnimation();
  _whiskingSequence.Kill();
  _delayStopWhisk = After(0.1f, [this] { StopWhiskEffect(); });
}

void EggWhiskingInteraction::ShowProgress() {
  _progress->UpdateProgress(_animationPlayHandler->GetCurrentAnimationTime() /
                            _animationPlayHandler->GetClipLength());
}

void EggWhiskingInteraction::OnPointerUp() {
  SilenceWhisk();
  _animationPlayHandler->PauseAnimation();
  if (!CanDrag()) return;
  DragAndDropByEventTrigger::OnPointerUp();
  StopWhiskEffect();
  _delayStopWhisk.Stop();
}

void EggWhiskingInteraction::WhiskEggEffect() {
  _whiskingSequence.Kill();
  Sequence wobble(*this);
  // 15 degrees in 0.05 s and 30 in 0.1 s are both 300 degrees a second, so the 0.2 s loop swings
  // evenly.
  for (auto [angle, seconds] : {std::pair{-15.0f, 0.05f}, {15.0f, 0.1f}, {0.0f, 0.05f}})
    wobble.Then(Turn(*_tfEggBeater, angle, seconds).Local());
  _whiskingSequence = wobble.Ease(EEase::Linear).Loops(-1);
}

void EggWhiskingInteraction::StopWhiskEffect() {
  _whiskingSequence.Kill();
  _backToOriginalAngle.Kill();
  _backToOriginalAngle = Turn(*_tfEggBeater, 0, 0.2f).Local();
}

void EggWhiskingInteraction::RemoveAllEvent() {
  DragAndDropByEventTrigger::RemoveAllEvent();
  StopWhiskEffect();
  SilenceWhisk();
  _delayStopWhisk.Stop();
}

// ---- The oil

void PouringOil::OnPointerDown() {
  if (!CanDrag() || !_canTilt) return;
  DragAndDropByEventTrigger::OnPointerDown();
  StartPouringOil();
}

void PouringOil::OnPointerUp() {
  if (!CanDrag() || !_canTilt) return;
  DragAndDropByEventTrigger::OnPointerUp();
  EndPour();
}

void PouringOil::RemoveAllEvent() {
  DragAndDropByEventTrigger::RemoveAllEvent();
  EndPour();
}

void PouringOil::StartPouringOil() {
  // A return still under way would turn against the tilt. Oil waits for the tilt to complete, so a
  // release within 0.5 s pours none.
  _stopPouringOil.Kill();
  _startPouringOil = Turn(*_tfOilBottle, 55, kTiltSeconds).Local().OnComplete({this, &PouringOil::Pour});
}

void PouringOil::Pour() {
  if (!_canPour) return;
  _animationPlayHandler->PlayAnimation();
  AudioHelper::PlaySoundIfNotPlaying(ESound::Noodle_pour, true);
  OilFlowEffect();
}

void PouringOil::EndPour() {
  StopPouringOil();
  _animationPlayHandler->PauseAnimation();
  AudioManager::Instance().StopSound(ESound::Noodle_pour);
}

void PouringOil::StopPouringOil() {
  for (Tween tween : {_startPouringOil, _stopPouringOil, _oilFlowSequence}) tween.Kill();
  // Lasts the full 0.5 s from whatever angle the bottle has, and `onDone` waits for its end.
  _stopPouringOil = Turn(*_tfOilBottle, 0, kTiltSeconds).Local();
  _stopPouringOil.OnComplete({this, [this] { onDone.Raise(); }});
  _goOilFlow1->SetActive(false);
  _goOilFlow2->SetActive(false);
}

void PouringOil::OilFlowEffect() {
  _oilFlowSequence = FlipFrames(*this, std::vector{_goOilFlow1, _goOilFlow2}, 0.2f).Loops(-1);
}

// ---- The ladle

void StrainerLadle::CheckCollider() {
  // The check that finds the load returns without asking the base, so a place to drop it counts
  // only from the next check on.
  ChangeContactFilterLayer(_isScooping ? layerDrop : layerScoop);
  if (_isScooping) return DragAndDropByEventTrigger::CheckCollider();
  if (detectCollider2D->Overlaps(contactFilter).empty()) return;
  _onScoop();
  _isScooping = true;
}

}  // namespace NoodleLevel
