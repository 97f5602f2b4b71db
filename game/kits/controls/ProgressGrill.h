#pragma once
#include "engine/draw/Effect.h"
#include "engine/draw/Picture.h"

// The heat of a grill: a fan pushes the arrow to the right, and it sinks back by itself. What the green zone
// is good for is up to the listener. Places count from the bar's left end; `props/heat-gauge` is its look.
class ProgressGrill : public Component {
 public:
  // The arrow's place from 0 to 1, and whether it has sunk there: that comes once a frame.
  Event<float, bool> OnProgress;

  // Whether it sinks; showing it is the caller's part. The present speeds become those that hardening varies.
  void SetActive(bool isActive);
  // One push, active or not.
  void Add();
  void SetBarNormalized(float value);
  // Tells nobody.
  void SetValue(float value);
  bool IsValid() const;
  // Both speeds change every half second, until it is found inactive. Only the first call counts.
  void InscreaseHardness();
  // For a wrong heat that lasted too long: a heart goes, and after a rest the arrow begins in the middle.
  void Punish();

  void OnFrame() override;

 private:
  float BarWidth() const { return _rectBar->Size().x; }
  float Value() const { return _rectArrow->LocalPosition().x; }
  void Report(bool isUpdate) { OnProgress.Raise(Value() / BarWidth(), isUpdate); }
  void DescreaseBar();
  Task UpdateHardness();

  Ref<Picture> _rectBar = "Track";
  Ref<SceneObject> _rectArrow = "Needle";
  float _speedDecrease = 1;
  float _inscreaseProgressValue = 0.15f;
  Vec2 _validZone;  // from x to y, both included
  float _baseSpeedDescrease = 0;
  float _baseInscreaseProgress = 0;
  bool _isActive = false;
  bool _isAlreadyInscreaseHardness = false;

  BOOST_DESCRIBE_CLASS(ProgressGrill, (Component), (), (),
                       (_rectBar, _rectArrow, _speedDecrease, _inscreaseProgressValue, _validZone))
};

// One smoke rises, and the other dies down.
inline void ChangeSmoke(Effect& rising, Effect& other) {
  if (rising.IsPlaying()) return;
  other.Stop();
  rising.Play();
}
