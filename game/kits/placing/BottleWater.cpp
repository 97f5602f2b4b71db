/*
 * Turns presses on a cap and a bottle into tilting, pouring and a count of the time poured. The
 * cap's animation must end before a capped bottle may pour; a press then tilts it, the end of the
 * tilt starts the flow, and OnFrame counts. Letting go, a rest of the level and reaching
 * pourDuration all go through the same release, which stops the flow and turns the bottle upright.
 */
#include "game/kits/placing/BottleWater.h"

#include "engine/scene/Clock.h"
#include "game/framework/LevelRest.h"

CONTENT_TYPE(BottleWater);

void BottleWater::OnEnabled() {
  _defaultRotationZ = Object().LocalAngles().z;
  _pourTimer = 0;
  _isPouring = _isPouringCompleted = false;
  if (hasCap) {
    _listeners.Add(&*buttonCap, buttonCap->OnButtonPressed, this, &BottleWater::OnButtonCapPressed);
    _listeners.Add(&*buttonCap, buttonCap->OnButtonReleased, this, &BottleWater::OnButtonCapReleased);
    _listeners.Add(&*capAnimation, capAnimation->OnEnd, this, &BottleWater::OnCapAnimCompleted);
    buttonCap->SetInteractable(true);
    // _canPour still holds its value from the last showing here, so it must be read before it is
    // set anew below.
    if (_canPour) capAnimation->Pose("open", 0);  // it is used again: the cap is back on
  }
  ButtonObject& bottle = *buttonObjectAnim;
  _listeners.Add(&bottle, bottle.OnButtonPressed, this, &BottleWater::OnButtonObjectAnimPressed);
  _listeners.Add(&bottle, bottle.OnButtonReleased, this, &BottleWater::OnButtonObjectAnimReleased);
  LevelRest::OnChange.Add(this, &BottleWater::OnRest);
  _canPour = !hasCap;
  bottle.SetInteractable(true);
}

void BottleWater::OnDisabled() {
  _listeners.End();
  LevelRest::OnChange.Remove(this, &BottleWater::OnRest);
  _hasPoured = false;
}

void BottleWater::OnButtonCapPressed() {
  buttonCap->SetInteractable(false);
  capAnimation->Play("open");
  buttonObjectAnim->SetInteractable(false);
}

void BottleWater::OnCapAnimCompleted() {
  _canPour = true;
  buttonObjectAnim->SetInteractable(true);
  OnRemoveCapCompleted.Raise();
}

void BottleWater::OnButtonObjectAnimPressed() {
  KillTweens(Object());
  if (_canPour) waterFlow->SetActive(false);
  _tilt = Turn(*this, pourAngle, rotationSpeed).Local().OnComplete({this, [this] {
                                                                      // A bottle with its cap on tilts too, but nothing
                                                                      // flows.
                                                                      if (!_canPour) return;
                                                                      waterFlow->SetActive(true);
                                                                      _isPouring = true;
                                                                      OnPouring.Raise();
                                                                    }});
}

void BottleWater::OnButtonObjectAnimReleased() {
  TurnUpright();
  if (!_canPour) return;
  _isPouring = false;
  waterFlow->SetActive(false);
  // Raised even when the bottle was let go before it began to pour, so it can come without an
  // OnPouring.
  OnPausePouring.Raise();
}

// Only its tilt ends: a pause lets go too, when it may already be on its way out.
void BottleWater::TurnUpright() {
  _tilt.Kill();
  _tilt = Turn(*this, _defaultRotationZ, rotationSpeed).Local().OnComplete({this, &BottleWater::OnUpright});
}

void BottleWater::OnUpright() {
  // Reads and clears the flag, so a full pour is reported once and an early release not at all.
  if (!std::exchange(_isPouringCompleted, false)) return;
  _hasPoured = true;
  OnPourCompleted.Raise();
}

void BottleWater::OnRest(bool rests) {
  if (rests) OnButtonObjectAnimReleased();
}

void BottleWater::OnFrame() {
  if (!_isPouring) return;
  // Presses add up: 1 second and then 2 reach a pourDuration of 3.
  _pourTimer += Clock::DeltaTime();
  if (_pourTimer < pourDuration) return;
  _pourTimer = 0;
  // Must be set before the release, whose upright turn ends in OnUpright and looks for it.
  _isPouringCompleted = true;
  OnButtonObjectAnimReleased();
  buttonObjectAnim->SetInteractable(false);
}
