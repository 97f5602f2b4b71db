#pragma once
#include "engine/draw/Effect.h"
#include "engine/draw/Picture.h"
#include "engine/motion/Tween.h"

namespace CarWashLevel {

// What the hand holds to spray, rub or vacuum. It comes in from a lower corner of the screen, and fades when
// its work is done; nobody can take it meanwhile.
class CarWashTool : public Component {
 public:
  Event<bool> OnBeingHeld;

  void DropTool();
  void SetActive(bool isActive) { Object().SetActive(isActive); }
  void SetParticleActive(bool isActive);
  void ChangeSprite(::Image sprite) { _sprite->SetImage(sprite); }
  void SlideInFrom(Vec3 start, float duration, EEase ease);
  // From the lower right corner, or from the left one.
  void SlideInFrom(bool isFlip);
  void FadeTo(float fadeValue, float fadeTime, Callback<> onComplete = {});
  // From the finger to where it works.
  Vec3 OffsetDrag() const { return _offsetDrag; }
  bool IsBeingHeld() const { return _isBeingHeld; }

  void OnWake() override { _originalPosition = LocalPosition().XY(); }
  void OnFrame() override;

 private:
  Vec3 _offsetDrag;
  Ref<Effect> _particle;
  Ref<Picture> _sprite = ".";
  bool _isFollowMouse = true;
  bool _isAutoSnapBackToPosition = true;
  bool _isTweening = false;
  bool _isBeingHeld = false;
  Vec2 _originalPosition;

  BOOST_DESCRIBE_CLASS(CarWashTool, (Component), (DropTool, SetParticleActive, OnBeingHeld), (),
                       (_offsetDrag, _particle, _sprite, _isFollowMouse, _isAutoSnapBackToPosition))
};

// What the finger carries: it grows and lies above the others meanwhile.
class CarWashTrash : public Component {
 public:
  void SetScale(float scale) { Object().SetScale(scale); }
  void SetActive(bool isActive) { Object().SetActive(isActive); }
  void SetSortingOrder(int delta) { _sprite->SetOrder(_sprite->Order() + delta); }
  void PlaySound();
  // Small things can be taken a little beside their picture too.
  bool CanDrag(Vec3 point) const;

 private:
  Ref<Picture> _sprite = ".";

  BOOST_DESCRIBE_CLASS(CarWashTrash, (Component), (), (), (_sprite))
};

class CarWashTrashBin : public Component {
 public:
  bool IsWithinTrashBin(Vec3 position) const { return _trashMouthRenderer->WorldBounds().Contains(position); }
  void PunchScale();
  void FadeTo(float fadeValue, float fadeTime, Callback<> onComplete = {});

  void OnEnabled() override;

 private:
  Ref<SceneObject> _visualObject;
  Ref<Picture> _backSprite;
  Ref<Picture> _frontSprite;
  Ref<Picture> _trashMouthRenderer;

  BOOST_DESCRIBE_CLASS(CarWashTrashBin, (Component), (PunchScale), (),
                       (_visualObject, _backSprite, _frontSprite, _trashMouthRenderer))
};

class CarWashChair : public Component {
 public:
  Event<> OnLifted;  // out of the car

  // Grows, then flies to a place beside its own.
  void ScaleAndMove(float scale, Vec3 target);
  void SetScale(float scale) { _sprite->Object().SetScale(scale); }
  void SetSortingOrder(int delta) { _sprite->SetOrder(_sprite->Order() + delta); }
  void SetActive(bool isActive) { Object().SetActive(isActive); }
  void PlaySound();
  bool IsTweening() const { return _isTweening; }
  Bounds SpriteBounds() const { return _sprite->WorldBounds(); }

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void FallSilent();

  Ref<Picture> _sprite = ".";
  bool _isTweening = false;

  BOOST_DESCRIBE_CLASS(CarWashChair, (Component), (OnLifted), (), (_sprite))
};

}  // namespace CarWashLevel
