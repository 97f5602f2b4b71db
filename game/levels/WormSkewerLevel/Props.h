#pragma once
#include "game/kits/skewers/Skewers.h"

namespace Tovari::CoconutWormLevel {

class Worm : public CoconutWorms::Worm {
 public:
  // Let go beside the free places, it takes the nearest.
  void SeekPlace();

 protected:
  bool IsThreadedOn(SceneObject& touched) override;

  BOOST_DESCRIBE_CLASS(Worm, (CoconutWorms::Worm), (), (), ())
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
  SceneObject& GoModelEating() const { return *goModelEating; }

 private:
  Ref<SceneObject> goModelEating;

  BOOST_DESCRIBE_CLASS(EatingSkewer, (CoconutWorms::EatingSkewer), (), (), (goModelEating))
};

class FoodTong : public CoconutWorms::FoodTong {
  BOOST_DESCRIBE_CLASS(FoodTong, (CoconutWorms::FoodTong), (), (), ())
};

// It is lit at a flame, and lights the firewood.
class Matchstick : public CoconutWorms::Matchstick {
  BOOST_DESCRIBE_CLASS(Matchstick, (CoconutWorms::Matchstick), (), (), ())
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
