#pragma once
#include "game/framework/Sounds.h"
#include "game/kits/ingredients/Clock.h"
#include "game/kits/ingredients/DragIngredient.h"

namespace Cooking::QoxCommon {

// A tool that stays where it is while it is pressed, and tilts the ingredient that it is bound to.
class IngredientAction : public DragAndDropByInterface {
 public:
  // The stream has grown to its full size, or has stopped.
  Event<bool> OnPouring;

  void SetCanPour(bool isCanPour);
  void SetTilt(bool isCanTilt) { canTilt = isCanTilt; }
  void RemoveAllEvent() override;
  void OnHold() override {}
  virtual void StopPouring();

 protected:
  void Bind(DragIngredient& ingredient, float angle, const std::string& soundName);
  // Once it is tilted it flows, if the lid is open by then.
  void Tilt();

  ESound soundPourName = ESound::None;
  float pourAngle = 55;
  Ref<SceneObject> tfIngredientObject;
  Ref<SceneObject> tfFlow;
  bool canPour = false;  // the lid is open
  bool canTilt = false;  // the lid isn't moving

  BOOST_DESCRIBE_CLASS(IngredientAction, (DragAndDropByInterface),
                       (OnPouring, SetCanPour, SetTilt, StopPouring),
                       (soundPourName, pourAngle, tfIngredientObject, tfFlow, canPour, canTilt), ())
};

// Pours for as long as it is held.
class PourObject : public IngredientAction {
 public:
  void SetData(DragIngredient& pourIngredient, float pourAngle, const std::string& soundName) {
    Bind(pourIngredient, pourAngle, soundName);
  }
  void OnPointerDown() override;
  void OnPointerUp() override;
  void OnDisabled() override;

  BOOST_DESCRIBE_CLASS(PourObject, (IngredientAction), (SetData), (), ())
};

// Each tap shakes the ingredient and lets it sprinkle for a while.
class SprinkleObject : public IngredientAction {
 public:
  void SetData(DragIngredient& sprinkleIngredient, float pourAngle, const std::string& soundName,
               float timeToSprinkleEachTime);
  void StopPouring() override;
  void OnPointerDown() override;
  void OnDisabled() override;

 private:
  Task Sprinkle();

  bool _isSprinkling = false;
  float _timeToSprinkle = 0;
  Running _sprinkle;
  Running _rest;
  Tween _wobble;

  BOOST_DESCRIBE_CLASS(SprinkleObject, (IngredientAction), (SetData), (), ())
};

// A tool that follows the finger and leans over while it is held.
class ScratchObject : public DragAndDropByInterface {
 public:
  void OnPointerDown() override;
  void OnPointerUp() override;

 private:
  void LeanTo(float angle);

  float _rotateAngle = 0;
  float _leansTo = 0;
  Tween _rotateTween;

  BOOST_DESCRIBE_CLASS(ScratchObject, (DragAndDropByInterface), (), (), (_rotateAngle))
};

}  // namespace Cooking::QoxCommon
