#pragma once
#include <string>
#include <vector>

#include "engine/draw/Picture.h"
#include "engine/draw/Shapes.h"
#include "engine/motion/Tween.h"
#include "engine/touch/HitGate.h"

// Answers a tap on its object's picture, which it makes take hits. It dips while pressed, and springs back.
// The second of two quick taps is never for a button that has only just come under the finger.
class Button : public Component {
 public:
  Event<> OnClick;
  bool IsInteractable() const { return _interactable; }
  void SetInteractable(bool interactable);
  // Whether a tap does something now: neither it rests, nor a panel that it stands on.
  bool Answers() const;
  // What a tap does, for plays and tests.
  void Click();

  void OnWake() override;
  void OnPointerDown() override;
  void OnPointerUp() override;
  void OnPointerClick() override;
  void OnDisabled() override;

 private:
  bool _interactable = true;
  bool _fadesWhenOff = false;  // shows that it doesn't answer
  bool _pressed = false;
  Vec3 _restScale;
  Tween _spring;

  BOOST_DESCRIBE_CLASS(Button, (Component), (OnClick, SetInteractable, Click), (),
                       (_interactable, _fadesWhenOff))
};

// A switch between two states; shows `_on` or `_off`.
class Toggle : public Component {
 public:
  Event<bool> OnChanged;
  bool IsOn() const { return _isOn; }
  void SetOn(bool on);  // raises the event if it changes
  void SetOnSilently(bool on);
  void OnWake() override;
  void OnPointerClick() override;
  void OnEnabled() override;

 private:
  void Show();
  bool _isOn = false;
  Ref<SceneObject> _on;
  Ref<SceneObject> _off;

  BOOST_DESCRIBE_CLASS(Toggle, (Component), (OnChanged, SetOn), (), (_isOn, _on, _off))
};

// Shows a share from 0 to 1 by how far its picture is filled.
class ProgressBar : public Component {
 public:
  float Value() const { return _value; }
  void SetValue(float value);
  void OnEnabled() override;

 protected:
  Ref<Picture> _fill = ".";
  float _value = 0;

  BOOST_DESCRIBE_CLASS(ProgressBar, (Component), (SetValue), (_fill, _value), ())
};

// A bar that the finger sets, with a knob that rides on its end.
class Slider : public ProgressBar {
 public:
  Event<float> OnChanged;  // by the finger only
  void OnWake() override;
  void OnFrame() override;

 private:
  Ref<SceneObject> _knob;

  BOOST_DESCRIBE_CLASS(Slider, (ProgressBar), (OnChanged), (), (_knob))
};

// What can be listened to on any picture that takes hits, with entries that come and go.
class PointerEvents : public Component {
 public:
  Event<> OnDown;
  Event<> OnUp;
  Event<> OnClick;
  void OnPointerDown() override { OnDown.Raise(); }
  void OnPointerUp() override { OnUp.Raise(); }
  void OnPointerClick() override { OnClick.Raise(); }

  BOOST_DESCRIBE_CLASS(PointerEvents, (Component), (OnDown, OnUp, OnClick), (), ())
};

// A panel's common switches. Alpha 0 is still hit.
class CanvasGroup : public Component, public HitGate {
 public:
  float Alpha() const;
  void SetAlpha(float alpha);
  // Everything below drawn as one: what to fade.
  Visual& Drawn() { return Object().GetOrAdd<DrawGroup>(); }
  // Off, the finger passes through everything below.
  bool BlocksHits() const { return _blocksHits; }
  void SetBlocksHits(bool blocks) { _blocksHits = blocks; }
  // Off, its buttons rest.
  bool IsInteractable() const { return _interactable; }
  void SetInteractable(bool interactable) { _interactable = interactable; }
  // For what comes by itself: a tap in its first moment was meant for something else.
  void IgnoreEarlyTap();

  bool LetsThrough(Vec3 /*worldPoint*/) const override { return _blocksHits; }

 private:
  bool _blocksHits = true;
  bool _interactable = true;

  BOOST_DESCRIBE_CLASS(CanvasGroup, (Component), (SetAlpha, SetBlocksHits, SetInteractable), (),
                       (_blocksHits, _interactable))
};
