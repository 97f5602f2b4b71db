#pragma once
#include "engine/touch/Collider.h"
#include "game/framework/AudioManager.h"

// A tool with an effect that a surface switches: sparks, cut hair.
class EffectTool : public Component {
 public:
  virtual void PlayFx() {}
  virtual void StopFx() {}

  BOOST_DESCRIBE_CLASS(EffectTool, (Component), (), (), ())
};

namespace QuilMar::HandBag {

// On a surface with a collider: a loop sounds while one tool moves over it, and falls quiet when that rests
// or leaves. The tool is known by the name of its collider's object, and needs no body.
class PlaySoundStep : public Component {
 public:
  void SetSound(ESound sound) { _eSound = sound; }
  void SetColliderName(std::string name) { _colliderName = std::move(name); }

  void OnWake() override;
  void OnEnabled() override;
  void OnDisabled() override;
  void OnTriggerEnter(Collider& other) override;
  void OnTriggerStay(Collider& other) override;
  void OnTriggerExit(Collider& other) override;

 protected:
  // Whose effect runs with the sound.
  virtual Ref<EffectTool> EffectOwner() const { return {}; }

 private:
  bool IsSounding() const;
  void Begin();
  void FallQuiet();

  ESound _eSound = ESound::None;
  std::string _colliderName = "SoapBrush";
  double _checkTime = 0;
  Vec3 _lastPos;
  Ref<Framework::SoundChannel> _soundBrushSoap;
  std::optional<ESound> _begun;  // until it is stopped: after that the channel may be somebody else's

  BOOST_DESCRIBE_CLASS(PlaySoundStep, (Component), (SetSound, SetColliderName), (), (_eSound, _colliderName))
};

// The same with the effect of a tool.
class PlaySoundAndFx : public PlaySoundStep {
  Ref<EffectTool> EffectOwner() const override { return _spray; }
  Ref<EffectTool> _spray;

  BOOST_DESCRIBE_CLASS(PlaySoundAndFx, (PlaySoundStep), (), (), (_spray))
};

class PlaySoundAndFxStep : public PlaySoundStep {
  Ref<EffectTool> EffectOwner() const override { return _item2; }
  Ref<EffectTool> _item2;

  BOOST_DESCRIBE_CLASS(PlaySoundAndFxStep, (PlaySoundStep), (), (), (_item2))
};

}  // namespace QuilMar::HandBag

namespace QuilMar::HorseShoe {

class PlaySoundAndFx : public HandBag::PlaySoundAndFx {
  BOOST_DESCRIBE_CLASS(PlaySoundAndFx, (HandBag::PlaySoundAndFx), (), (), ())
};

}  // namespace QuilMar::HorseShoe

namespace QuilMar::FootCat {

class PlaySoundAndFx1 : public HandBag::PlaySoundAndFx {
  BOOST_DESCRIBE_CLASS(PlaySoundAndFx1, (HandBag::PlaySoundAndFx), (), (), ())
};

}  // namespace QuilMar::FootCat
