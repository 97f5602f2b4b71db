/*
 * Switches a fridge between hidden, open and shut, and runs the clock that tells the step when the
 * time is up.
 */
#include "game/kits/cream/Fridge.h"

#include "engine/motion/Tween.h"
#include "game/framework/AudioManager.h"
#include "game/shell/level/VibrationManager.h"

namespace LevelCream2 {

CONTENT_TYPE(Clock);
CONTENT_TYPE(Fridge);

Clock& Clock::SetActive(bool isActive) {
  Object().SetActive(isActive);
  return *this;
}

Clock& Clock::StartClock(Callback<> onCompleted) {
  const auto hours = static_cast<float>(_targetHour);
  // From 90 to -270 degrees is one full turn of 360, which stands for an hour. It is repeated for
  // each hour, so 3 hours of 1 second complete after 3 seconds.
  TurnTo(*_minuteHand, {0, 0, -270}, _duration)
      .Local()
      .Ease(EEase::Linear)
      .Loops(_targetHour)
      .OnComplete(std::move(onCompleted));
  // At 30 degrees an hour, 3 hours give -90. The duration covers all turns of the minute hand, so
  // both hands stop together.
  Turn(*_hourHand, -30 * hours, _duration * hours).Local().Ease(EEase::Linear);
  return *this;
}

void Fridge::HideFridge() {
  _fridgeOpen->SetActive(false);
  _fridgeClose->SetActive(false);
  _clock->SetActive(false);
  _stepCanvas->Object().SetActive(false);
}

void Fridge::OpenFridge() {
  _fridgeOpen->SetActive(true);
  _stepCanvas->Object().SetActive(true);
  _stepCanvas->SetKind(ECanvas::Level);
}

void Fridge::ShutFridge(Callback<> onTimesUp) {
  VibrationManager::Instance().Vibrate(150);
  AudioManager::Instance().PlaySound(ESound::Cream2_step_10_close);
  _stepCanvas->Object().SetActive(false);
  _fridgeOpen->SetActive(false);
  _fridgeClose->SetActive(true);
  // `onTimesUp` is passed on to the minute hand's tween and comes after its last turn.
  _clock->SetActive(true).StartClock(std::move(onTimesUp));
}

void Fridge::RingFridge() {
  VibrationManager::Instance().Vibrate(150);
  AudioManager::Instance().PlaySound(ESound::Cream2_step_10_ting);
}

}  // namespace LevelCream2
