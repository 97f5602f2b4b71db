#pragma once
#include "game/levels/PancakeLevel/Helpers.h"

// What is carried to the stove and the pan. None of it knows the step.
namespace Cooking::BanhXeo {

class CookingTool : public CarriedProp {
 public:
  Ref<Collider> HitBox = ".";

  bool Touches(const Collider& other) const { return HitBox->Touches(other); }
  // For those that slide in: it can be dragged, and is at home where it stands now.
  void Enable();

  void OnFirstFrame() override;

 protected:
  Tween GoHome() { return Travel(*this, _defaultPosition, 10); }

 private:
  Vec3 _defaultPosition;

  BOOST_DESCRIBE_CLASS(CookingTool, (CarriedProp), (HitBox), (), ())
};

class ICookStepObject {
 public:
  virtual ~ICookStepObject() = default;
  virtual void DropImmediately() = 0;
};

// A tool whose pick can be refused.
class GatedTool : public CookingTool, public ICookStepObject {
 public:
  Event<ICookStepObject&> PickedUp;

  void DropImmediately() override { Draggable->OnTimeout(); }

 protected:
  void OnDragBegin() override { PickedUp.Raise(*this); }

  BOOST_DESCRIBE_CLASS(GatedTool, (CookingTool), (), (), ())
};

// It goes out when it is let go.
class Match : public GatedTool {
 public:
  bool IsMoving() const { return Draggable->IsDragging(); }
  bool IsOnFire() const { return _fire->IsActive(); }
  void SetOnFire(bool isOnFire);
  void OnCompleteMission();

 private:
  void OnDragEnd() override { SetOnFire(false); }

  Ref<SceneObject> _fire;

  BOOST_DESCRIBE_CLASS(Match, (GatedTool), (), (), (_fire))
};

class MatchBox : public Component {
 public:
  Ref<Collider> HitBox = ".";

  void ChangeState(bool isMovingMatch);

 private:
  Ref<Picture> _normalRenderer, _matchRenderer;

  BOOST_DESCRIBE_CLASS(MatchBox, (Component), (HitBox), (), (_normalRenderer, _matchRenderer))
};

// At the pan its cap is tapped off; then it pours while it is held.
class OilBottle : public GatedTool {
 public:
  Event<> Pouring;  // in each frame in which it does
  Event<> Poured;
  Ref<HoldHandler> HoldBottleHandler = ".";
  Ref<HoldHandler> TapHeadHandler;

  void SetToPouringState(Vec3 position);
  void OnCompletePour();

  void OnFirstFrame() override;
  void OnFrame() override;
  void OnDisabled() override { SoundWhile(false, ESound::SFX_Pour_Oil); }

 private:
  void RemoveHead();
  void ShowFlow(bool isFlowing);

  Ref<Picture> _bottleRenderer, _head;
  Image _defaultSprite, _pouringSprite;
  Ref<SceneObject> _flowRenderer;
  bool _isRemovedHead = false;

  BOOST_DESCRIBE_CLASS(OilBottle, (GatedTool), (Poured, HoldBottleHandler, TapHeadHandler), (),
                       (_bottleRenderer, _defaultSprite, _pouringSprite, _head, _flowRenderer,
                        _isRemovedHead))
};

// Tips its food into the pan, once.
class IngredientDish : public GatedTool {
 public:
  void PlayAnimationPourDish(Vec3 dishPlaceHolder, Callback<> onPoured = {}, Callback<> returned = {});

 private:
  Task Pour(Vec3 dishPlaceHolder, Callback<> onPoured, Callback<> returned);

  Ref<SceneObject> _ingredients;

  BOOST_DESCRIBE_CLASS(IngredientDish, (GatedTool), (), (), (_ingredients))
};

class PorkDish : public IngredientDish {
  BOOST_DESCRIBE_CLASS(PorkDish, (IngredientDish), (), (), ())
};

class ShrimpDish : public IngredientDish {
  BOOST_DESCRIBE_CLASS(ShrimpDish, (IngredientDish), (), (), ())
};

class OnionDish : public IngredientDish {
  BOOST_DESCRIBE_CLASS(OnionDish, (IngredientDish), (), (), ())
};

class StirSpoon : public GatedTool {
 public:
  void OnCompleteStirring(Callback<> complete);

 private:
  void OnDragBegin() override;
  void OnDragEnd() override { ShowPicked(false); }
  void ShowPicked(bool isPicked);

  Ref<SceneObject> _normalRenderer, _pickedRenderer;

  BOOST_DESCRIBE_CLASS(StirSpoon, (GatedTool), (), (), (_normalRenderer, _pickedRenderer))
};

class PanLid : public CookingTool {
 public:
  void PlayRemoveLidAnimation(Callback<> action);

 private:
  Ref<Picture> _renderer;

  BOOST_DESCRIBE_CLASS(PanLid, (CookingTool), (), (), (_renderer))
};

// The spatula.
class GrabSpoon : public CookingTool {
 public:
  Event<> PickedUp;
  Ref<Collider> CakeHitBox;

  void SetActiveCake(bool isActive) { _cakeRenderer->Object().SetActive(isActive); }
  void Disable();

  void OnFirstFrame() override;

 private:
  void OnDragBegin() override { PickedUp.Raise(); }

  Ref<Picture> _cakeRenderer;

  BOOST_DESCRIBE_CLASS(GrabSpoon, (CookingTool), (PickedUp, CakeHitBox), (), (_cakeRenderer))
};

}  // namespace Cooking::BanhXeo

namespace Cooking::BanhXeo::Step3 {

class ScallionDish : public IngredientDish {
  BOOST_DESCRIBE_CLASS(ScallionDish, (IngredientDish), (), (), ())
};

// At the pan it pours while it is held.
class BatterBowl : public CookingTool {
 public:
  Event<> Pouring;  // in each frame in which it does
  Event<> Poured;
  Ref<BanhXeo::HoldHandler> HoldHandler = ".";

  bool IsPouringState() const { return _isPouringState; }
  void OnStartPouring();
  void OnCompletePouring(Callback<> returned);

  void OnFirstFrame() override;
  void OnFrame() override;

 private:
  Ref<SceneObject> _flowRenderer;
  bool _isPouringState = false;

  BOOST_DESCRIBE_CLASS(BatterBowl, (CookingTool), (Poured, HoldHandler), (), (_flowRenderer))
};

}  // namespace Cooking::BanhXeo::Step3
