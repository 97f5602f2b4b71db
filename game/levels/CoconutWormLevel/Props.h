#pragma once
#include "engine/draw/Effect.h"
#include "game/kits/phase/DragAndDropByEventTrigger.h"

namespace Cooking::CoconutWormLevel {

class Knife : public DragAndDropByEventTrigger {
  BOOST_DESCRIBE_CLASS(Knife, (DragAndDropByEventTrigger), (), (), ())
};

// The hose.
class WaterWire : public DragAndDropByEventTrigger {
  BOOST_DESCRIBE_CLASS(WaterWire, (DragAndDropByEventTrigger), (), (), ())
};

// Takes a worm where it touches one and drops it where it touches the tray. `onDone` comes with the last.
class FoodTong : public DragAndDropByEventTrigger {
 public:
  void SetInteract(Callback<> onPickup, Callback<> onDrop);
  void SetModelFootTong(bool isPickingUp);
  void CheckCollider() override;

 private:
  Ref<SceneObject> _goFootTongEmpty;
  Ref<SceneObject> _goFootTongWorm;
  std::vector<std::string> _pickupLayer;
  std::vector<std::string> _dropLayer;
  int _dropCount = 8;
  int _currentDropCount = 0;
  bool _isPickup = false;  // it holds a worm
  Callback<> _onPickup;
  Callback<> _onDrop;

  BOOST_DESCRIBE_CLASS(FoodTong, (DragAndDropByEventTrigger), (), (),
                       (_goFootTongEmpty, _goFootTongWorm, _pickupLayer, _dropLayer, _dropCount))
};

// Catches fire on its box. From then on `onDone` comes over the stove.
class Matchstick : public DragAndDropByEventTrigger {
 public:
  void SetGetLightCallback(Callback<> onGetLight) { _onGetLight = std::move(onGetLight); }
  SceneObject& GOFire() const { return *goFire; }
  Effect& FxFire() const { return *fxFire; }
  void CheckCollider() override;

 private:
  std::vector<std::string> _getFireLayer;
  std::vector<std::string> _lightTheStoveLayer;
  Ref<SceneObject> goFire;
  Ref<Effect> fxFire;
  bool _isFiring = false;
  Callback<> _onGetLight;

  BOOST_DESCRIBE_CLASS(Matchstick, (DragAndDropByEventTrigger), (), (),
                       (_getFireLayer, _lightTheStoveLayer, goFire, fxFire))
};

// A skewer that waits for worms.
class SkeweredWorm : public Component {
 public:
  bool IsSkewered() const { return _isSkewered; }
  bool IsLeftSide() const { return _isLeftSide; }
  Ref<Picture> ImageWorm() const { return imgWorm; }
  void SetSkeweredWorm(const Callback<>& actionLeft, const Callback<>& actionRight) const;

 private:
  bool _isLeftSide = false;
  bool _isSkewered = false;  // it takes no worm
  Ref<Picture> imgWorm;

  BOOST_DESCRIBE_CLASS(SkeweredWorm, (Component), (), (), (_isLeftSide, _isSkewered, imgWorm))
};

// Its home is a place in the tray, wherever that goes.
class Worm : public DragAndDropByEventTrigger {
 public:
  // Of the skewer that it touched last.
  bool IsLeftSide() const { return _isLeftSide; }
  void SetInitPosition() override { _homeInTray = LocalPosition(); }
  void ResetPosition(Callback<> callback = {});
  void SetModelClean(bool isClean);
  void CheckCollider() override;

 private:
  Ref<SceneObject> goModelDirty;
  Ref<SceneObject> goModelClean;
  bool _isLeftSide = false;
  Vec3 _homeInTray;

  BOOST_DESCRIBE_CLASS(Worm, (DragAndDropByEventTrigger), (), (), (goModelDirty, goModelClean))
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
  // Shows the first that is hidden.
  void SetActiveSingleWormSkewer();
  // Calls back once for each skewer.
  void SetGrilledSkewer(float duration, const Callback<>& onCompleted);

 private:
  std::vector<Ref<WormSkewer>> skewerList;

  BOOST_DESCRIBE_CLASS(WormSkewerController, (Component), (), (), (skewerList))
};

// Stays where it is. `onDone` comes after a pull that doesn't go upwards.
class EatingSkewer : public WormSkewer {
 public:
  const std::vector<Ref<SceneObject>>& GoEatingDisappearList() const { return goEatingDisappearList; }
  SceneObject& GoModelEating() const { return GetModel(); }
  void OnPointerDown() override;
  void OnPointerUp() override;

 private:
  std::vector<Ref<SceneObject>> goEatingDisappearList;
  float _distanceDragToEat = 1;
  Vec3 _startPosition;

  BOOST_DESCRIBE_CLASS(EatingSkewer, (WormSkewer), (), (), (goEatingDisappearList, _distanceDragToEat))
};

// The box of baking soda while it is carried.
class Soap : public DragAndDropByInterface {
 public:
  void OnInterac() { _soapImg->SetImage(_spriteSoap); }

 private:
  Image _spriteSoap;
  Ref<Picture> _soapImg = ".";

  BOOST_DESCRIBE_CLASS(Soap, (DragAndDropByInterface), (), (), (_spriteSoap, _soapImg))
};

// The same box over the tray, where it is only pressed.
class BakingSoda : public Component {
 public:
  Event<> OnPress;
  Event<> OnRelease;

  void OnPointerDown() override { OnPress.Raise(); }
  void OnPointerUp() override { OnRelease.Raise(); }

  BOOST_DESCRIBE_CLASS(BakingSoda, (Component), (OnPress, OnRelease), (), ())
};

class Spice : public DragAndDropByInterface {
 public:
  void SetSoapLeft(bool on) { _soapImg->SetImage(on ? _spriteSoapLeft : _spriteDefault); }
  void SetSoapRight(bool on) { _soapImg->SetImage(on ? _spriteSoapRight : _spriteDefault); }
  void OnInterac() {}

 private:
  Image _spriteDefault;
  Image _spriteSoapLeft;
  Image _spriteSoapRight;
  Ref<Picture> _soapImg = ".";

  BOOST_DESCRIBE_CLASS(Spice, (DragAndDropByInterface), (SetSoapLeft, SetSoapRight), (),
                       (_spriteDefault, _spriteSoapLeft, _spriteSoapRight, _soapImg))
};

}  // namespace Cooking::CoconutWormLevel
