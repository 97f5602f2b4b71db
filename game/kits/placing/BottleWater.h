#pragma once
#include "engine/motion/Clip.h"
#include "engine/motion/Tween.h"
#include "game/kits/controls/ButtonObject.h"

// A bottle that pours while it is pressed, until enough has flowed. A cap on it has to be tapped off first.
class BottleWater : public Component {
 public:
  Event<> OnRemoveCapCompleted;
  Event<> OnPourCompleted;  // enough has flowed, and it stands upright again
  Event<> OnPouring;
  Event<> OnPausePouring;

  bool IsPouring() const { return _isPouring; }
  // Enough, since it was shown.
  bool HasPoured() const { return _hasPoured; }

  virtual void OnCapAnimCompleted();
  virtual void OnButtonCapPressed();
  virtual void OnButtonCapReleased() {}
  virtual void OnButtonObjectAnimPressed();
  virtual void OnButtonObjectAnimReleased();
  virtual void OnRest(bool rests);

  void OnEnabled() override;
  void OnDisabled() override;
  void OnFrame() override;

 protected:
  Ref<ButtonObject> buttonCap;
  Ref<ButtonObject> buttonObjectAnim;
  Ref<ClipPlayer> capAnimation;  // its clip "open" takes the cap off
  Ref<SceneObject> waterFlow;
  bool hasCap = false;
  float pourDuration = 3;
  float pourAngle = 45;
  float rotationSpeed = 0.3f;  // seconds of each tilt

 private:
  void TurnUpright();
  void OnUpright();

  Listeners _listeners;
  Tween _tilt;
  float _pourTimer = 0;  // goes on from press to press
  bool _isPouring = false;
  bool _isPouringCompleted = false;  // enough has flowed, but it still turns upright
  bool _hasPoured = false;
  bool _canPour = false;
  float _defaultRotationZ = 0;

  BOOST_DESCRIBE_CLASS(BottleWater, (Component),
                       (OnRemoveCapCompleted, OnPourCompleted, OnPouring, OnPausePouring),
                       (buttonCap, buttonObjectAnim, capAnimation, waterFlow, hasCap, pourDuration, pourAngle,
                        rotationSpeed),
                       ())
};
