/*
 * Keeps the heat as the arrow's local x, with no second copy of the value. Pushes add to it, each
 * active frame takes some away, and both report the new place to the listeners.
 */
#include "game/kits/controls/ProgressGrill.h"

#include "engine/base/Random.h"
#include "engine/scene/Clock.h"
#include "game/shell/level/HeartHandler.h"

CONTENT_TYPE(ProgressGrill);

void ProgressGrill::SetActive(bool isActive) {
  _isActive = isActive;
  _baseSpeedDescrease = _speedDecrease;
  _baseInscreaseProgress = _inscreaseProgressValue;
}

void ProgressGrill::Add() {
  // The clamp in `SetValue` stops a push at the bar's end: on a bar 2 wide, 1.95 plus 0.15 gives
  // 2.
  SetValue(Value() + _inscreaseProgressValue);
  Report(false);
}

void ProgressGrill::SetBarNormalized(float value) {
  // Takes a fraction, unlike `SetValue`, and doesn't clamp it: 0.5 on a bar 4 wide puts the arrow
  // at 2.
  _rectArrow->SetLocalPosition({BarWidth() * value, _rectArrow->LocalPosition().y});
  Report(false);
}

void ProgressGrill::SetValue(float value) {
  _rectArrow->SetLocalPosition({std::clamp(value, 0.0f, BarWidth()), _rectArrow->LocalPosition().y});
}

bool ProgressGrill::IsValid() const { return _validZone.x <= Value() && Value() <= _validZone.y; }

void ProgressGrill::InscreaseHardness() {
  if (!std::exchange(_isAlreadyInscreaseHardness, true)) Run(UpdateHardness());
}

Task ProgressGrill::UpdateHardness() {
  while (_isActive) {
    // Drawn from the base and not from the last value, so the draws don't drift: a base of 3 gives
    // 1 to 9 each time.
    _speedDecrease = Random::Range(_baseSpeedDescrease / 3, _baseSpeedDescrease * 3);
    _inscreaseProgressValue = Random::Range(_baseInscreaseProgress / 3, _baseInscreaseProgress * 3);
    co_await Seconds(0.5);
  }
}

void ProgressGrill::Punish() {
  HeartHandler::Instance().Wrong();
  SetActive(false);
  After(0.5f, [this] {
    SetActive(true);
    SetBarNormalized(0.5f);
  });
}

void ProgressGrill::OnFrame() {
  if (_isActive) DescreaseBar();
}

void ProgressGrill::DescreaseBar() {
  SetValue(Value() - _speedDecrease * Clock::DeltaTime());
  Report(true);
}
