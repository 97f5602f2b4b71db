#pragma once
#include "engine/draw/Effect.h"
#include "engine/motion/Tween.h"
#include "engine/touch/Collider.h"
#include "game/framework/Sounds.h"

namespace Noodles {

// Tilts and pours while it is held. Each hold takes the full two seconds for what is left.
class OilAniamtion : public Component {
 public:
  Event<> OnComplete;

  void OnSetup() { Disable(true); }
  // Shows it, or with false hides it.
  virtual void Disable(bool value);

  void OnColliderDown() override;
  void OnColliderUp() override { OnUp(); }

 protected:
  virtual void OnHold();
  virtual void OnUp();
  void Pour();
  void StopPour();

  Ref<SceneObject> _flowAnimation;
  Ref<SceneObject> _flowInBowl;
  float _endValue = 30;  // degrees of tilt
  bool _isPlaySoundOil = false;
  ESound _soundSalt = ESound::SFX_Salt_Drop;
  ESound _soundOil = ESound::SFX_pouring_oil;
  Tween _tweenScale;

 private:
  void OnTilted();
  void OnFull();

  Ref<Collider> _boxcollider2d = ".";
  Tween _bakingSodaRotation;
  bool _isPouring = false;
  bool _isDontHold = false;

  BOOST_DESCRIBE_CLASS(OilAniamtion, (Component), (OnSetup, Disable),
                       (_flowAnimation, _flowInBowl, _endValue, _isPlaySoundOil, _soundSalt, _soundOil),
                       (_boxcollider2d))
};

// The water takes up seasoning and oil, and then the noodles go soft.
class KettleRotation : public OilAniamtion {
 public:
  void OnFirstFrame() override { _soundOil = ESound::SFX_Pour_Oil; }

 protected:
  void OnHold() override;
  void OnUp() override;

 private:
  void Steep();

  Ref<Picture> _waterSprite;
  Ref<Picture> _noodleCooked;
  std::vector<Ref<Picture>> _listNoodlesSprite;
  Ref<Picture> _oil;
  Ref<Picture> _satl;
  Ref<Effect> _fxSmoke;
  Tween _tweenOil;
  Tween _tweenSalt;

  BOOST_DESCRIBE_CLASS(KettleRotation, (OilAniamtion), (), (),
                       (_waterSprite, _noodleCooked, _listNoodlesSprite, _oil, _satl, _fxSmoke))
};

}  // namespace Noodles
