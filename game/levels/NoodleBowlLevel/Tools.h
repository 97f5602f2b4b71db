#pragma once
#include "game/kits/ingredients/Clock.h"
#include "game/kits/phase/AnimationPlayers.h"
#include "game/kits/phase/DragAndDropByEventTrigger.h"

namespace NoodleLevel {

// The whisk on its way to the bowl.
class EggBeater : public DragAndDropByEventTrigger {
  BOOST_DESCRIBE_CLASS(EggBeater, (DragAndDropByEventTrigger), (), (), ())
};

// The closed bottle on its way to the pot.
class OilBottle : public DragAndDropByEventTrigger {
  BOOST_DESCRIBE_CLASS(OilBottle, (DragAndDropByEventTrigger), (), (), ())
};

class ObjectPutToPot : public DragAndDropByEventTrigger {
  BOOST_DESCRIBE_CLASS(ObjectPutToPot, (DragAndDropByEventTrigger), (), (), ())
};

// The whisk in the bowl. The bowl's clip goes on only while the finger moves.
class EggWhiskingInteraction : public DragAndDropByEventTrigger {
 public:
  Cooking::QoxCommon::Progress& Progress() const { return *_progress; }
  void WhiskEggEffect();
  void StopWhiskEffect();

  void OnPointerDown() override;
  void OnHold() override;
  void OnPointerUp() override;
  void RemoveAllEvent() override;

 private:
  void Whisk();
  void Rest();
  void ShowProgress();

  Ref<SceneObject> _tfEggBeater;
  Ref<StopAndContinueAnimation> _animationPlayHandler;
  Ref<Cooking::QoxCommon::Progress> _progress;
  float _minDistanceToWhisk = 0.1f;
  Tween _whiskingSequence;
  Running _delayStopWhisk;
  Tween _backToOriginalAngle;
  Vec2 _previousPosition;

  BOOST_DESCRIBE_CLASS(EggWhiskingInteraction, (DragAndDropByEventTrigger), (), (),
                       (_tfEggBeater, _animationPlayHandler, _progress, _minDistanceToWhisk))
};

// Tilts the bottle over the pot while it is held. `onDone` comes whenever that stands upright again.
class PouringOil : public DragAndDropByEventTrigger {
 public:
  void SetTilt(bool canTilt) { _canTilt = canTilt; }
  // Off, the cap is on: it tilts, and nothing flows.
  void SetPouring(bool canPour) { _canPour = canPour; }
  void StartPouringOil();
  void StopPouringOil();
  void OilFlowEffect();

  void OnPointerDown() override;
  void OnPointerUp() override;
  void RemoveAllEvent() override;

 private:
  void Pour();
  void EndPour();

  Ref<AnimationPlayHandler> _animationPlayHandler;
  Ref<SceneObject> _tfOilBottle;
  Ref<SceneObject> _goOilFlow1;
  Ref<SceneObject> _goOilFlow2;
  Tween _oilFlowSequence;
  Tween _startPouringOil;
  Tween _stopPouringOil;
  bool _canTilt = false;
  bool _canPour = false;

  BOOST_DESCRIBE_CLASS(PouringOil, (DragAndDropByEventTrigger), (), (),
                       (_animationPlayHandler, _tfOilBottle, _goOilFlow1, _goOilFlow2))
};

// Lifts one load. From then on `onDone` tells that it is where the load is put down.
class StrainerLadle : public DragAndDropByEventTrigger {
 public:
  void SetCallbackScoop(Callback<> callback) { _onScoop = std::move(callback); }
  void CheckCollider() override;

 private:
  std::vector<std::string> layerScoop;
  std::vector<std::string> layerDrop;
  bool _isScooping = false;
  Callback<> _onScoop;

  BOOST_DESCRIBE_CLASS(StrainerLadle, (DragAndDropByEventTrigger), (), (), (layerScoop, layerDrop))
};

}  // namespace NoodleLevel
