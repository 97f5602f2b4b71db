#pragma once
#include "engine/motion/Clip.h"
#include "game/kits/phase/AnimationEvent.h"
#include "game/kits/phase/DragAndDropByCollider.h"
#include "game/kits/phase/DragAndDropByEventTrigger.h"

namespace Tovari::LipstickLevel {

enum class CookWaxState { PutWaxToCup, Cooking };

// Takes the old pieces. It slides between shares of the screen, like the tools.
class GlassCup : public Component {
 public:
  SceneObject& BigLipstick() const { return *bigLipstick; }
  SceneObject& SmallLipstick() const { return *smallLipstick; }
  void InitPosition();
  void StartPosition(Callback<> onComplete);
  void EndPosition(Callback<> onComplete);

 private:
  void SlideTo(Vec2 share, Callback<> onComplete);

  Ref<SceneObject> bigLipstick;
  Ref<SceneObject> smallLipstick;
  float moveTime = 0.2f;
  float delayTime = 0.5f;  // real seconds
  Vec2 initPosition;
  Vec2 startPosition;
  Vec2 endPosition;

  BOOST_DESCRIBE_CLASS(GlassCup, (Component), (), (),
                       (bigLipstick, smallLipstick, moveTime, delayTime, initPosition, startPosition,
                        endPosition))
};

// Picks a piece up by touching it, and is done when it touches where that belongs.
class PickupObject : public DragAndDropByEventTrigger {
 public:
  SceneObject& PickingupObject() const { return *pickingupObject; }
  void SetCallbackPickup(Callback<> callback) { _onPickup = std::move(callback); }
  void CheckCollider() override;

 private:
  Ref<SceneObject> pickingupObject;
  Ref<Collider> _collider;
  OverlapFilter pickupContactFilter;
  OverlapFilter dropContactFilter;
  bool isPickingUp = false;
  Callback<> _onPickup;

  BOOST_DESCRIBE_CLASS(PickupObject, (DragAndDropByEventTrigger), (), (),
                       (pickingupObject, _collider, pickupContactFilter, dropContactFilter))
};

// Once in the case it stays there, and only goes up and down.
class ToolScrub : public DragAndDropByEventTrigger {
 public:
  bool IsCleaning() const { return _isCleaning; }
  void SetClean(Callback<> callback) { _onClean = std::move(callback); }
  void SetCleanProgress(Callback<float> callback) { _onCleanProgress = std::move(callback); }
  void SetMinCleanPosition(Vec2 top) { _minCleanPosition = top; }
  void OnHold() override;

 private:
  void Scrub();

  Vec2 _minCleanPosition;  // the top of its way
  Vec2 _offset;
  Vec2 _previousPosition;
  float _maxDistance = 3;
  float _cleanInscreaseAmount = 0.01f;  // for a sixtieth of a second in which it moves
  Callback<float> _onCleanProgress;
  Callback<> _onClean;
  bool _isCleaning = false;

  BOOST_DESCRIBE_CLASS(ToolScrub, (DragAndDropByEventTrigger), (), (),
                       (_maxDistance, _cleanInscreaseAmount, _isCleaning))
};

// The cap only goes up. Pulled far enough, it rises by itself.
class Lid : public DragAndDropByCollider {
 public:
  static float CalculateCosAngleBetweenVectors(Vec2 a, Vec2 b);
  void AutoMove(Callback<> onCompleted);

  void OnWake() override { _initPosition = Position(); }

 private:
  void OnBeginDrag() override;
  void OnDrag() override;

  float maxDistance = 0.5f;
  Vec3 _initPosition;
  Vec3 _startDragPosition;
  Vec2 _movingVector;
  bool _isDone = false;

  BOOST_DESCRIBE_CLASS(Lid, (DragAndDropByCollider), (), (), (maxDistance))
};

// Its home is a place in its parent, and it goes there whenever it is told to.
class Spoon : public DragAndDropByEventTrigger {
 public:
  void SetInitPosition() override { _wayHome.SetHome(LocalPosition()); }
  void ResetPosition(Callback<> callback = {}) { ResetPosition(resetTime, std::move(callback)); }
  void ResetPosition(float duration, Callback<> callback = {});

  BOOST_DESCRIBE_CLASS(Spoon, (DragAndDropByEventTrigger), (), (), ())
};

// The mould.
class Pattern : public DragAndDropByCollider {
 public:
  SceneObject& GOGlass() const { return *goGlass; }
  Collider& PourCollider() const { return *pourCollider; }
  bool IsDone() const { return _isDone; }
  void StartAnimation();
  void SetEmptyPattern(bool isEmpty);

  void OnWake() override {
    onDone.Add(this, [this] { _isDone = true; });
  }

 private:
  Ref<ClipPlayer> glassAnimator = ".";
  Ref<SceneObject> goGlass;
  Ref<SceneObject> goPatternFull;
  Ref<SceneObject> goPatternEmpty;
  Ref<SceneObject> goPatternFill;
  Ref<Collider> pourCollider;
  bool _isDone = false;

  BOOST_DESCRIBE_CLASS(Pattern, (DragAndDropByCollider), (), (),
                       (glassAnimator, goGlass, goPatternFull, goPatternEmpty, goPatternFill, pourCollider))
};

class Refrigerator : public Component {
 public:
  Ref<SceneObject> goClose;
  Ref<SceneObject> goOpen;
  Ref<SceneObject> goClock;
  Ref<SceneObject> goLong;  // the clock's hand
  Ref<SceneObject> goLightOn;
  Ref<Collider> collider;

  void SetOpen(bool isOpen);

  BOOST_DESCRIBE_CLASS(Refrigerator, (Component), (goClose, goOpen, goClock, goLong, goLightOn, collider), (),
                       ())
};

// The new lipstick, which is seen only on its way from the mould to the case.
class LipstickDone : public DragAndDropByCollider {
 public:
  SceneObject& GoModel() const { return *goModel; }

 private:
  void OnBeginDrag() override;
  void OnEndDrag() override;

  Ref<SceneObject> goModel;

  BOOST_DESCRIBE_CLASS(LipstickDone, (DragAndDropByCollider), (), (), (goModel))
};

class WaxGlassCup : public DragAndDropByCollider {
 public:
  SceneObject& GOWax() const { return *goWax; }
  void StartAnimation(CookWaxState cookWaxState);

 private:
  Ref<SceneObject> goWax;
  Ref<ClipPlayer> spoonAnimator = ".";

  BOOST_DESCRIBE_CLASS(WaxGlassCup, (DragAndDropByCollider), (), (), (goWax, spoonAnimator))
};

class SoapBottle : public DragAndDropByEventTrigger {
  BOOST_DESCRIBE_CLASS(SoapBottle, (DragAndDropByEventTrigger), (), (), ())
};

class CottonWool : public DragAndDropByEventTrigger {
 public:
  Picture& ImgDirty() const { return *imgDirty; }

 private:
  Ref<Picture> imgDirty;

  BOOST_DESCRIBE_CLASS(CottonWool, (DragAndDropByEventTrigger), (), (), (imgDirty))
};

}  // namespace Tovari::LipstickLevel
