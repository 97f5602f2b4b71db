#pragma once
#include "engine/draw/Effect.h"
#include "engine/scratch/ScratchCard.h"
#include "game/kits/phase/DragAndDropByCollider.h"
#include "game/kits/phase/Fetching.h"

namespace Tovari::HeadWashingLevel {

class Bow : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(Bow, (DragAndDropByCollider), (), (), ())
};

class Brush : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(Brush, (DragAndDropByCollider), (), (), ())
};

class HairCurling : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(HairCurling, (DragAndDropByCollider), (), (), ())
};

class HairPin : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(HairPin, (DragAndDropByCollider), (), (), ())
};

class Shampoo : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(Shampoo, (DragAndDropByCollider), (), (), ())
};

class Shower : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(Shower, (DragAndDropByCollider), (), (), ())
};

// Leans into the stroke while it is held, and dirt falls while it is in the hair. It never tells `onDone`.
class Comb : public DragAndDropByCollider {
 public:
  SceneObject& GoNormal() const { return *_goNormal; }
  SceneObject& GoBrushHair() const { return *_goBrushHair; }

  void CheckCollider() override;
  void OnColliderDown() override;
  void OnColliderUp() override;

 private:
  void ShowDirt(bool isFalling);

  Ref<Effect> _fxDirty;
  Ref<SceneObject> _goNormal;
  Ref<SceneObject> _goBrushHair;
  bool _isFXPlay = false;

  BOOST_DESCRIBE_CLASS(Comb, (DragAndDropByCollider), (), (), (_fxDirty, _goNormal, _goBrushHair))
};

class HairDryer : public DragAndDropByCollider {
 public:
  // Comes in every frame in which it is held beside the hair.
  void SetCallbackNotDry(Callback<> action) { _onNotDry = std::move(action); }
  void CheckCollider() override;

 private:
  Callback<> _onNotDry;

  BOOST_DESCRIBE_CLASS(HairDryer, (DragAndDropByCollider), (), (), ())
};

// Takes on what it wipes off.
class Towel : public DragAndDropByCollider {
 protected:
  void OnDrag() override;

 private:
  Ref<Picture> _sprDirty;
  Ref<ScratchCard> _scratchCardManager;
  float _dirtyInscrease = 0.01f;  // alpha a frame

  BOOST_DESCRIBE_CLASS(Towel, (DragAndDropByCollider), (), (),
                       (_sprDirty, _scratchCardManager, _dirtyInscrease))
};

// Carries one piece at a time to where it is dropped, and tells `onDone` when there have been enough.
class Tweezers : public Fetching<DragAndDropByCollider> {
 public:
  void CloseTweezers() { Spread(0); }
  void OpenTweezers() { Spread(2); }
  SceneObject& TfHolder() const { return *_tfHolder; }
  // What it holds, if anything.
  Ref<SceneObject> GetCurrentDirty() const;
  void RemoveCurrentDirty();

 private:
  void ShowHolding(bool isHolding) override { isHolding ? CloseTweezers() : OpenTweezers(); }
  void Spread(float angle);

  Ref<SceneObject> _tfBack;
  Ref<SceneObject> _tfFront;
  Ref<SceneObject> _tfHolder;

  BOOST_DESCRIBE_CLASS(Tweezers, (Fetching<DragAndDropByCollider>), (), (), (_tfBack, _tfFront, _tfHolder))
};

}  // namespace Tovari::HeadWashingLevel
