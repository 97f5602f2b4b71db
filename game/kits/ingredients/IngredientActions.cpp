#include "game/kits/ingredients/IngredientActions.h"

#include "game/kits/common/LoopSounds.h"
#include "game/kits/common/SoundNamed.h"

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
  canPour = !ingredient.HasLid();
  if (ingredient.HasLid()) ingredient.InitWhenHasLid(*this);
}

void IngredientAction::RemoveAllEvent() {
  DragAndDropByInterface::RemoveAllEvent();
  if (tfIngredientObject) StopPouring();
  StopSound();
}

Tween IngredientAction::Tilt() {
  stopPouring.Kill();
  return startPouring = Turn(*tfIngredientObject, pourAngle, 0.5f).Local();
}

void IngredientAction::StartFlow() {
  if (!canPour) return;
  LoopSounds::Of(Object()).Play(soundPourName);
  DoFlow();
}

void IngredientAction::StopSound() { LoopSounds::Of(Object()).Stop(soundPourName); }

void IngredientAction::DoFlow() {
  tfFlow->SetScale(0);
  tfFlow->SetActive(true);
  startPouring = Scale(*tfFlow, 1, 0.5f)
                     .OnComplete({this, [this] {
                                    OnPouring.Raise(true);
                                    // Whoever has had enough by then has stopped it.
                                    if (!tfFlow->IsActive()) return;
                                    flowSequence =
                                        Sequence(*tfFlow)
                                            .Then(Scale(*tfFlow, {0.9f, 0.9f, 1}, 0.2f).Ease(EEase::Linear))
                                            .Then(Scale(*tfFlow, 1, 0.2f).Ease(EEase::Linear))
                                            .Loops(-1);
                                  }});
}

void IngredientAction::StopPouring() {
  OnPouring.Raise(false);
  startPouring.Kill();
  flowSequence.Kill();
  stopPouring = Turn(*tfIngredientObject, 0, 0.5f).Local();
  tfFlow->SetActive(false);
  tfFlow->SetScale(0);
}

void PourObject::OnPointerDown() {
  if (!CanDrag() || !canTilt) return;
  IngredientAction::OnPointerDown();
  Tilt().OnComplete({this, &PourObject::StartFlow});
}

void PourObject::OnPointerUp() {
  if (!CanDrag() || !canTilt) return;
  IngredientAction::OnPointerUp();
  StopPouring();
  StopSound();
}

// Hidden in the middle of it, it would never hear of the release.
void PourObject::OnDisabled() {
  if (isDragging && tfIngredientObject) {
    StopPouring();
    StopSound();
  }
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
  stopPouring.Kill();
  co_await (startPouring = Turn(*tfIngredientObject, 5, 0.1f).Local().Loops(2, ELoop::BackAndForth));
  co_await Tilt();
  if (canPour) {
    StartFlow();
    co_await Seconds(_timeToSprinkle + 0.5f);
  }
  StopPouring();
}

// The next tap counts only when the ingredient stands upright again.
void SprinkleObject::StopPouring() {
  _sprinkle.Stop();
  StopSound();
  _rest.Stop();
  _rest = After(0.5f, [this] { _isSprinkling = false; });
  IngredientAction::StopPouring();
}

void SprinkleObject::OnDisabled() {
  IngredientAction::OnDisabled();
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
  if (std::exchange(_leansTo, angle) == angle) return;
  _rotateTween.Kill();
  _rotateTween = Turn(*this, angle, 0.2f).Local();
}

}  // namespace Cooking::QoxCommon
