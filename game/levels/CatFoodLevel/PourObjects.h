#pragma once
#include "game/kits/common/TiltPour.h"
#include "game/kits/phase/AnimationPlayers.h"
#include "game/kits/phase/DragAndDropByEventTrigger.h"

namespace Tovari::FoodCatLevel {

// A handle over a bottle. While it is held the bottle tilts, and its full stream lets the bowl fill. `onDone`
// comes whenever the bottle stands upright again.
class PourHandle : public DragAndDropByEventTrigger {
 public:
  void OnPointerDown() override;
  void OnPointerUp() override;
  void RemoveAllEvent() override;

 protected:
  void SetUp(Ref<SceneObject> bottle, Ref<SceneObject> flow);
  TiltPour& Pour() { return TiltPour::Of(*this); }
  virtual bool CanTilt() const { return true; }
  virtual void StartPouring() = 0;
  virtual void StopPouring() = 0;

  Ref<AnimationPlayHandler> _animationPlayHandler;

  BOOST_DESCRIBE_CLASS(PourHandle, (DragAndDropByEventTrigger), (), (_animationPlayHandler), ())
};

class PourMilkObject : public PourHandle {
 public:
  void StartPouringSugar();
  void StopPouringMilk() { Pour().Stop(); }
  // Off, the cap is on: it tilts, and nothing flows.
  void SetCanPour(bool canPour) { _canPour = canPour; }
  void SetTilt(bool canTilt) { _canTilt = canTilt; }

  void OnWake() override { SetUp(_tfMilkBottle, _tfMilkFlow); }

 private:
  bool CanTilt() const override { return _canTilt; }
  void StartPouring() override { StartPouringSugar(); }
  void StopPouring() override { StopPouringMilk(); }

  Ref<SceneObject> _tfMilkBottle;
  Ref<SceneObject> _tfMilkFlow;
  bool _canPour = false;
  bool _canTilt = false;

  BOOST_DESCRIBE_CLASS(PourMilkObject, (PourHandle), (SetCanPour, SetTilt), (),
                       (_tfMilkBottle, _tfMilkFlow, _canPour, _canTilt))
};

// It has another picture once it is tilted.
class PourWaterObject : public PourHandle {
 public:
  void StartPouringWater();
  void StopPouringWater();

  void OnWake() override { SetUp(_tfWaterBottle, _tfWaterFlow); }

 private:
  void StartPouring() override { StartPouringWater(); }
  void StopPouring() override { StopPouringWater(); }
  void ShowPouring(bool isPouring);

  Ref<SceneObject> _tfWaterBottle;
  Ref<SceneObject> _tfWaterFlow;
  Ref<SceneObject> _goNormal;
  Ref<SceneObject> _goPouring;
  Running _startPouringWater;

  BOOST_DESCRIBE_CLASS(PourWaterObject, (PourHandle), (), (),
                       (_tfWaterBottle, _tfWaterFlow, _goNormal, _goPouring))
};

}  // namespace Tovari::FoodCatLevel
