#pragma once
#include "engine/motion/Tween.h"
#include "engine/scene/Describe.h"

namespace ShavedIceLevel {

// Switches a mark on and off.
class FlickerEffect : public Component {
 public:
  void StartFlickering();
  // The mark stays hidden.
  void StopFlickering();

  void OnFirstFrame() override;

 private:
  Task Flicker();

  Ref<SceneObject> _obj;
  float _startDelay = 0;
  float _onDuration = 0.5f;
  float _offDuration = 0.5f;
  bool _startFlickeringOnStart = true;
  Running _flickerRoutine;

  BOOST_DESCRIBE_CLASS(FlickerEffect, (Component), (StartFlickering, StopFlickering), (),
                       (_obj, _startDelay, _onDuration, _offDuration, _startFlickeringOnStart))
};

// A paw that waves for a thing, shows which, and holds it when it gets it.
class HandCat : public Component {
 public:
  // It is out and waits, also while the player looks at the other screen.
  bool BeforeHandActive = false;

  void Setup();
  void ShowHand();
  void HideHand();
  void ReceiveObject(SceneObject& object);

  void OnEnabled() override;

 private:
  Ref<Picture> _spriteRenderer = ".";
  Image _handSprite1;  // open
  Image _handSprite2;  // holding
  Ref<FlickerEffect> _flickerEffect;
  std::vector<Ref<SceneObject>> _icons;  // what it asks for, one for each delivery
  std::size_t _count = 0;
  Ref<SceneObject> _currentObjectInHand;
  Tween _sequence;

  BOOST_DESCRIBE_CLASS(HandCat, (Component), (), (),
                       (_spriteRenderer, _handSprite1, _handSprite2, _flickerEffect, _icons))
};

}  // namespace ShavedIceLevel
