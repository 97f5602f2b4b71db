#pragma once
#include "game/kits/phase/DragAndDropByEventTrigger.h"

namespace Tovari::CoconutWormLevel {

// Its home is a place in its bowl, wherever that goes.
class Worm : public DragAndDropByEventTrigger {
 public:
  void SetInitPosition() override { _wayHome.SetHome(LocalPosition()); }
  void ResetPosition(Callback<> callback = {});
  void CheckCollider() override;
  void SetModelClean(bool isClean);

 private:
  Ref<SceneObject> goModelDirty;
  Ref<SceneObject> goModelClean;

  BOOST_DESCRIBE_CLASS(Worm, (DragAndDropByEventTrigger), (), (), (goModelDirty, goModelClean))
};

// A place for one worm on a skewer.
class SkeweredWorm : public Component {
 public:
  bool IsSkewered() const { return _isSkewered; }
  Picture& ImageWorm() const { return *imgWorm; }
  void SetSkeweredWorm();

 private:
  Ref<Picture> imgWorm;
  bool _isSkewered = false;

  BOOST_DESCRIBE_CLASS(SkeweredWorm, (Component), (), (), (imgWorm))
};

class WormController : public Component {
 public:
  const std::vector<Ref<Worm>>& WormList() const { return wormList; }
  // Shows the first that is hidden.
  void SetActiveSingleWorm();
  void SetDragAllWorm(bool canDrag);
  void SetAllWormClean(bool isClean);

 private:
  std::vector<Ref<Worm>> wormList;

  BOOST_DESCRIBE_CLASS(WormController, (Component), (SetAllWormClean), (), (wormList))
};

class WormSkewer : public DragAndDropByEventTrigger {
 public:
  void SetSkewerGrilled(float grilledTime, Callback<> onCompleted);

 private:
  Ref<Picture> imgGrilled;

  BOOST_DESCRIBE_CLASS(WormSkewer, (DragAndDropByEventTrigger), (), (), (imgGrilled))
};

class WormSkewerController : public Component {
 public:
  const std::vector<Ref<WormSkewer>>& SkewerList() const { return skewerList; }
  // Calls back once for each skewer.
  void SetGrilledSkewer(float duration, Callback<> onCompleted);
  // Shows the first that is hidden.
  void SetActiveSingleWormSkewer();

 private:
  std::vector<Ref<WormSkewer>> skewerList;

  BOOST_DESCRIBE_CLASS(WormSkewerController, (Component), (), (), (skewerList))
};

// It stays where it is. `onDone` tells of a pull that is long enough and doesn't go up.
class EatingSkewer : public WormSkewer {
 public:
  const std::vector<Ref<SceneObject>>& GoEatingDisappearList() const { return goEatingDisappearList; }
  SceneObject& GoModelEating() const { return *goModelEating; }

  void OnPointerDown() override;
  void OnPointerUp() override;

 private:
  std::vector<Ref<SceneObject>> goEatingDisappearList;
  Ref<SceneObject> goModelEating;
  float _distanceDragToEat = 1;
  std::optional<Vec2> _startPosition;  // while it is held: a pause lets go of it also when it isn't

  BOOST_DESCRIBE_CLASS(EatingSkewer, (WormSkewer), (), (),
                       (goEatingDisappearList, goModelEating, _distanceDragToEat))
};

// Picks up and drops in turn; `onDone` comes with the last drop.
class FoodTong : public DragAndDropByEventTrigger {
 public:
  void CheckCollider() override;
  void SetModelFootTong(bool isPickingUp);
  void SetInteract(Callback<> onPickup, Callback<> onDrop);

 private:
  Ref<SceneObject> _goFootTongEmpty;
  Ref<SceneObject> _goFootTongWorm;
  std::vector<std::string> _pickupLayer;
  std::vector<std::string> _dropLayer;
  int _dropCount = 8;
  int _currentDropCount = 0;
  bool _isPickup = false;
  Callback<> _onPickup;
  Callback<> _onDrop;

  BOOST_DESCRIBE_CLASS(FoodTong, (DragAndDropByEventTrigger), (), (),
                       (_goFootTongEmpty, _goFootTongWorm, _pickupLayer, _dropLayer, _dropCount))
};

// It is lit at a flame first. From then on `onDone` tells that it touches the firewood.
class Matchstick : public DragAndDropByEventTrigger {
 public:
  SceneObject& GOFire() const { return *goFire; }
  void SetGetLightCallback(Callback<> onGetLight) { _onGetLight = std::move(onGetLight); }
  void CheckCollider() override;

 private:
  std::vector<std::string> _getFireLayer;
  std::vector<std::string> _lightTheStoveLayer;
  Ref<SceneObject> goFire;
  bool _isFiring = false;
  Callback<> _onGetLight;

  BOOST_DESCRIBE_CLASS(Matchstick, (DragAndDropByEventTrigger), (), (),
                       (_getFireLayer, _lightTheStoveLayer, goFire))
};

// What is turned over while it is held.
class Shaker : public DragAndDropByEventTrigger {
 public:
  void SetSprinkling(bool isSprinkling);

 private:
  Ref<SceneObject> goNormal;
  Ref<SceneObject> goSprinkling;

  BOOST_DESCRIBE_CLASS(Shaker, (DragAndDropByEventTrigger), (), (), (goNormal, goSprinkling))
};

class Soap : public Shaker {
  BOOST_DESCRIBE_CLASS(Soap, (Shaker), (), (), ())
};

class Spice : public Shaker {
  BOOST_DESCRIBE_CLASS(Spice, (Shaker), (), (), ())
};

class Knife : public DragAndDropByEventTrigger {
  BOOST_DESCRIBE_CLASS(Knife, (DragAndDropByEventTrigger), (), (), ())
};

class WaterWire : public DragAndDropByEventTrigger {
  BOOST_DESCRIBE_CLASS(WaterWire, (DragAndDropByEventTrigger), (), (), ())
};

// ---- What the steps do with their tools

// Hidden and locked, until its step.
void PutAway(DragAndDropByEventTrigger& tool);
// It can be taken once it has arrived.
void SlideIn(DragAndDropByEventTrigger& tool, Callback<> onArrived = {});
// Locked, and deaf to the finger, for good.
void Retire(DragAndDropByEventTrigger& tool);
// The same, and it fades.
void FadeOut(DragAndDropByEventTrigger& tool, Callback<> onGone);

}  // namespace Tovari::CoconutWormLevel
