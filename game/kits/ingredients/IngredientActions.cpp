/*
 * Turns presses on a tool into tilting and pouring of the ingredient bound to it. Bind stores the
 * vessel and its stream, Tilt hands them to a TiltPour, and StopPouring ends that and tells the
 * listeners. PourObject follows press and release, while SprinkleObject runs a timed routine for a
 * tap. ScratchObject stands apart and only leans.
 */
#include "game/kits/ingredients/IngredientActions.h"

#include "game/kits/common/SoundNamed.h"
#include "game/kits/common/TiltPour.h"

namespace Cooking::QoxCommon {

CONTENT_TYPE(IngredientAction);
CONTENT_TYPE(PourObject);
CONTENT_TYPE(SprinkleObject);
CONTENT_TYPE(ScratchObject);

void IngredientAction::Bind(DragIngredient& ingredient, float angle, const std::string& soundName) {
  soundPourName = SoundNamed(soundName);
  pourAngle = angle;
  tfIngredientObject = ingredient.Object();
  tfFlow = ingredient.Tfflow();
  canTilt = true;
  // Under a lid this stays false until OpenLid calls SetCanPour.
  canPour = !ingredient.HasLid();
  if (ingredient.HasLid()) ingredient.InitWhenHasLid(*this);
}

void IngredientAction::RemoveAllEvent() {
  DragAndDropByInterface::RemoveAllEvent();
  if (tfIngredientObject) StopPouring();
}

void IngredientAction::SetCanPour(bool isCanPour) {
  canPour = isCanPour;
  // Passed on at once for a tilt that is already under way; the next Tilt passes it again.
  TiltPour::Of(*this).SetCanPour(canPour);
}

void IngredientAction::Tilt() {
  TiltPour& pour = TiltPour::Of(*this);
  pour.Set({.vessel = tfIngredientObject, .stream = tfFlow, .angle = pourAngle, .sound = soundPourName});
  pour.SetCanPour(canPour);
  // Each Tilt adds a listener, so without this the second one would raise OnPouring twice. Only
  // the start is relayed, because StopPouring raises the stop itself.
  pour.OnPouring.RemoveAll();
  pour.OnPouring.Add(this, [this](bool isPouring) {
    if (isPouring) OnPouring.Raise(true);
  });
  pour.Start();
}

// It is told also where no stream had come yet.
void IngredientAction::StopPouring() {
  OnPouring.Raise(false);
  if (Ref<TiltPour> pour = Object().Get<TiltPour>()) pour->Stop();
}

void PourObject::OnPointerDown() {
  if (!CanDrag() || !canTilt) return;
  IngredientAction::OnPointerDown();
  Tilt();
}

void PourObject::OnPointerUp() {
  if (!CanDrag() || !canTilt) return;
  IngredientAction::OnPointerUp();
  StopPouring();
}

// Hidden in the middle of it, it would never hear of the release.
void PourObject::OnDisabled() {
  if (_grip.isHeld && tfIngredientObject) StopPouring();
  IngredientAction::OnDisabled();
}

void SprinkleObject::SetData(DragIngredient& sprinkleIngredient, float pourAngle,
                             const std::string& soundName, float timeToSprinkleEachTime) {
  Bind(sprinkleIngredient, pourAngle, soundName);
  _timeToSprinkle = timeToSprinkleEachTime;
}

void SprinkleObject::OnPointerDown() {
  if (!CanDrag() || !canTilt || _isSprinkling) return;
  IngredientAction::OnPointerDown();
  _isSprinkling = true;
  _sprinkle = StartRoutine(Sprinkle());
}

Task SprinkleObject::Sprinkle() {
  TiltPour::Of(*this).StopAtOnce();
  // A shake of 5 degrees and back, 0.1 seconds each way, before the tilt.
  co_await (_wobble = Turn(*tfIngredientObject, 5, 0.1f).Local().Loops(2, ELoop::BackAndForth));
  Tilt();
  co_await Seconds(0.5);
  // With an open lid and a sprinkle time of 1, the stop comes 0.2 + 0.5 + 1.5 = 2.2 seconds after
  // the tap; with a closed lid after 0.7.
  if (canPour) co_await Seconds(_timeToSprinkle + 0.5f);
  StopPouring();
}

// The next tap counts only when the ingredient stands upright again.
void SprinkleObject::StopPouring() {
  _sprinkle.Stop();
  _wobble.Complete();
  // Stopped first, so that after repeated stops only the last timer frees the next tap.
  _rest.Stop();
  _rest = After(0.5f, [this] { _isSprinkling = false; });
  IngredientAction::StopPouring();
}

void SprinkleObject::OnDisabled() {
  IngredientAction::OnDisabled();
  // The flag is cleared here, so the timer that StopPouring starts isn't needed and is stopped
  // below.
  if (std::exchange(_isSprinkling, false) && tfIngredientObject && tfFlow) StopPouring();
  _rest.Stop();
}

void ScratchObject::OnPointerDown() {
  DragAndDropByInterface::OnPointerDown();
  LeanTo(_rotateAngle);
}

void ScratchObject::OnPointerUp() {
  DragAndDropByInterface::OnPointerUp();
  LeanTo(0);
}

void ScratchObject::LeanTo(float angle) {
  // Leaning to the same angle again leaves the running turn alone.
  if (std::exchange(_leansTo, angle) == angle) return;
  _rotateTween.Kill();
  _rotateTween = Turn(*this, angle, 0.2f).Local();
}

}  // namespace Cooking::QoxCommon
