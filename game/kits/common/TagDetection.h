#pragma once
#include "engine/touch/Collider.h"

// A target that answers when a probe of its tag touches it. `TCounter` is what counts for its family of
// steps.
template <class TCounter>
class TagDetectable : public Component {
 public:
  Event<> OnDetected;

  // Locks the target, and counts one condition of the running step if it is for that.
  virtual void Detect() {
    if (_autoDisableWhenDetected) _collider2d->SetEnabled(false);
    if (!_countAsCondition) return;
    TCounter::CountAction.Raise();
    _collider2d->SetEnabled(false);
  }
  // Tells which probe it was, just before `OnDetected`.
  virtual void InvokeTransformDetected(SceneObject& /*detector*/) {}

  void OnWake() override {
    _collider2d = Object().template Get<Collider>();
    OnDetected.Add(this, &TagDetectable::Detect);
  }

 protected:
  bool _autoDisableWhenDetected = true;
  bool _countAsCondition = false;
  Ref<Collider> _collider2d;

  BOOST_DESCRIBE_CLASS(TagDetectable, (Component), (OnDetected, Detect),
                       (_autoDisableWhenDetected, _countAsCondition), ())
};

// The probe: tells what of its tag it touches.
template <class TDetectable>
class TagDetector : public Component {
 public:
  void SetTag(std::string tag) { _tag = std::move(tag); }

  void OnTriggerEnter(Collider& other) override {
    if (other.Object().Tag() != _tag) return;
    _onTriggerEnter.Raise();
    _detectable = other.Object().template Get<TDetectable>();
    if (!_detectable) return;
    _detectable->InvokeTransformDetected(Object());
    _detectable->OnDetected.Raise();
  }
  void OnTriggerExit(Collider& other) override {
    if (other.Object().Tag() == _tag) _onTriggerExit.Raise();
  }

 protected:
  std::string _tag;
  Event<> _onTriggerEnter;
  Event<> _onTriggerExit;
  Ref<TDetectable> _detectable;

  BOOST_DESCRIBE_CLASS(TagDetector, (Component), (SetTag), (_tag, _onTriggerEnter, _onTriggerExit), ())
};
