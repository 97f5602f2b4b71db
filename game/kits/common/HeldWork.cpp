/*
 * Turns a press into work that runs and rests: tweens, clips, a sound and a buzz are switched
 * together. `Press` and `Release` keep whether the thing is held, `OnFrame` decides in each frame
 * of the hold whether that counts as work, and `SetWorking` passes on only the changes. `End`
 * closes the job, and a later `HeldBetween` or `Drives` opens it again.
 */
#include "game/kits/common/HeldWork.h"

#include "engine/touch/Pointer.h"
#include "game/framework/LevelRest.h"
#include "game/kits/common/LoopSounds.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/VibrationManager.h"

CONTENT_TYPE(HeldWork);

namespace {

bool IsHalted() { return LevelRest::IsOn() || LevelManager::Instance().IsOver(); }

}  // namespace

HeldWork& HeldWork::HeldBetween(Event<>& pressed, Event<>& released) {
  _isEnded = false;
  pressed.Add(this, &HeldWork::Press);
  released.Add(this, &HeldWork::Release);
  return *this;
}

HeldWork& HeldWork::WhileMoving(float leastWay) {
  _needsMoving = true;
  _leastWay = leastWay;
  return *this;
}

HeldWork& HeldWork::Drives(Tween tween) {
  _isEnded = false;
  // What is added in the middle of work joins it running; otherwise it waits for the next start.
  _tweens.push_back(_isWorking ? tween : tween.Paused());
  return *this;
}

HeldWork& HeldWork::Drives(ClipPlayer& clips) {
  _isEnded = false;
  _clips.push_back(clips);
  clips.SetSpeed(_isWorking ? 1 : 0);
  return *this;
}

HeldWork& HeldWork::Sounds(ESound sound, bool isLoop) {
  _sound = sound;
  _isLoop = isLoop;
  return *this;
}

HeldWork& HeldWork::Buzzes(int milliseconds, int amplitude) {
  _buzzMilliseconds = milliseconds;
  _buzzAmplitude = amplitude;
  return *this;
}

void HeldWork::Press() {
  if (_isEnded || _isHeld || IsHalted()) return;
  _isHeld = true;
  _lastPixel = Pointer::Position();
  _lastPoint = Pointer::WorldPosition();
  // Where moving is needed, the press alone starts nothing; the first frame with a counted move
  // does.
  if (!_needsMoving) SetWorking(true);
}

void HeldWork::Release() {
  _isHeld = false;
  SetWorking(false);
}

void HeldWork::End() {
  _isEnded = true;
  // Must come before the lists are cleared, as it pauses the tweens and stops the clips through
  // them.
  Release();
  _tweens.clear();
  _clips.clear();
}

void HeldWork::OnWake() {
  for (const auto& clips : _clips) clips->SetSpeed(0);
  // It runs when the rest begins and also when it is over, so a hold doesn't outlast either.
  LevelRest::OnChange.Add(this, &HeldWork::Release);
}

void HeldWork::OnFrame() {
  if (!_isHeld) return;
  // The finger is asked directly, so the hold ends even if the `released` event doesn't come.
  if (!Pointer::IsHeld() || IsHalted()) return Release();
  SetWorking(!_needsMoving || TakeMove());
  if (_isWorking) OnWorkFrame.Raise();
}

// A camera that moves under a still finger is no move.
bool HeldWork::TakeMove() {
  // The last point stays when a move is too short, so short moves add up: with a least way of 0.5,
  // a move of 0.3 doesn't count, but another 0.3 the same way makes 0.6 and does.
  if (Pointer::Position() == _lastPixel || Distance(Pointer::WorldPosition(), _lastPoint) < _leastWay)
    return false;
  _lastPixel = Pointer::Position();
  _lastPoint = Pointer::WorldPosition();
  return true;
}

void HeldWork::SetWorking(bool isWorking) {
  // `OnFrame` calls this in every frame of the hold; without this check a sound that isn't a loop
  // would start anew each time.
  if (std::exchange(_isWorking, isWorking) == isWorking) return;
  for (Tween tween : _tweens) isWorking ? tween.Resume() : tween.Pause();
  for (const auto& clips : _clips) {
    if (clips) clips->SetSpeed(isWorking ? 1 : 0);
  }
  if (_sound != ESound::None) SetSounding(isWorking);
  if (_buzzMilliseconds > 0) {
    VibrationManager& vibration = VibrationManager::Instance();
    isWorking ? vibration.VibrateLoop(_buzzMilliseconds, _buzzAmplitude) : vibration.StopVibrate();
  }
  OnWorking.Raise(isWorking);
}

void HeldWork::SetSounding(bool isOn) {
  if (_isLoop) {
    isOn ? LoopSounds::Of(*this).Play(_sound) : LoopSounds::Of(*this).Stop(_sound);
  } else if (isOn) {
    AudioManager::Instance().PlaySound(_sound);
  } else {
    AudioManager::Instance().StopSound(_sound);
  }
}
