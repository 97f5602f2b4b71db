/*
 * Declares the level's props, mostly thin classes over the shared kits that give the steps a type
 * of their own to refer to. Two of them work together: a Worm takes its side from the SkeweredWorm
 * that it touches and keeps it for the threading step to read. The carried box and the jar change
 * their look by swapping the image of a single Picture, while the box over the tray only passes
 * presses on as events.
 */
#pragma once
#include "engine/draw/Effect.h"
#include "game/kits/skewers/Skewers.h"

namespace Cooking::CoconutWormLevel {

class Knife : public DragAndDropByEventTrigger {
  BOOST_DESCRIBE_CLASS(Knife, (DragAndDropByEventTrigger), (), (), ())
};

// The hose.
class WaterWire : public DragAndDropByEventTrigger {
  BOOST_DESCRIBE_CLASS(WaterWire, (DragAndDropByEventTrigger), (), (), ())
};

class FoodTong : public CoconutWorms::FoodTong {
  BOOST_DESCRIBE_CLASS(FoodTong, (CoconutWorms::FoodTong), (), (), ())
};

// Catches fire on its box, and lights the stove.
class Matchstick : public CoconutWorms::Matchstick {
 public:
  Effect& FxFire() const { return *fxFire; }

 private:
  Ref<Effect> fxFire;

  BOOST_DESCRIBE_CLASS(Matchstick, (CoconutWorms::Matchstick), (), (), (fxFire))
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
  // No method here changes it, so threading a worm doesn't set it; the worms on each side are
  // counted in SkeweringWorm.
  bool _isSkewered = false;  // it takes no worm
  Ref<Picture> imgWorm;

  BOOST_DESCRIBE_CLASS(SkeweredWorm, (Component), (), (), (_isLeftSide, _isSkewered, imgWorm))
};

class Worm : public CoconutWorms::Worm {
 public:
  // Of the skewer that it touched last.
  bool IsLeftSide() const { return _isLeftSide; }

 protected:
  // Has a side effect: an accepted touch also updates _isLeftSide, while a refused one leaves the
  // former side in place.
  bool IsThreadedOn(SceneObject& touched) override;

 private:
  bool _isLeftSide = false;

  BOOST_DESCRIBE_CLASS(Worm, (CoconutWorms::Worm), (), (), ())
};

class WormController : public CoconutWorms::WormController<Worm> {
  BOOST_DESCRIBE_CLASS(WormController, (CoconutWorms::WormController<Worm>), (), (), ())
};

class WormSkewer : public CoconutWorms::WormSkewer {
  BOOST_DESCRIBE_CLASS(WormSkewer, (CoconutWorms::WormSkewer), (), (), ())
};

class WormSkewerController : public CoconutWorms::WormSkewerController {
  BOOST_DESCRIBE_CLASS(WormSkewerController, (CoconutWorms::WormSkewerController), (), (), ())
};

class EatingSkewer : public CoconutWorms::EatingSkewer {
 public:
  SceneObject& GoModelEating() const { return GetModel(); }

  BOOST_DESCRIBE_CLASS(EatingSkewer, (CoconutWorms::EatingSkewer), (), (), ())
};

// The box of baking soda while it is carried.
class Soap : public DragAndDropByInterface {
 public:
  // Goes one way only, as no method here puts the former image back.
  void OnInterac() { _soapImg->SetImage(_spriteSoap); }

 private:
  Image _spriteSoap;
  Ref<Picture> _soapImg = ".";

  BOOST_DESCRIBE_CLASS(Soap, (DragAndDropByInterface), (), (), (_spriteSoap, _soapImg))
};

// The same box over the tray, where it is only pressed.
class BakingSoda : public Component {
 public:
  // Neither event carries data, so a listener that needs the length of a press has to time it
  // between the two.
  Event<> OnPress;
  Event<> OnRelease;

  void OnPointerDown() override { OnPress.Raise(); }
  void OnPointerUp() override { OnRelease.Raise(); }

  BOOST_DESCRIBE_CLASS(BakingSoda, (Component), (OnPress, OnRelease), (), ())
};

class Spice : public DragAndDropByInterface {
 public:
  // Left and right share one Picture, so the last call wins, and false in either brings back the
  // default image. SprinklingSkewer shows the left one during a shake.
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
