#pragma once
#include "engine/touch/Collider.h"

namespace QoxCommon {

// A button of the level: a press on its collider clicks when it is released, wherever the finger is by then.
class Button2D : public Component {
 public:
  static inline bool IsClicking = false;

  virtual void AddClickEvent(Callback<> callback) { _callbackClick.Add(std::move(callback)); }
  virtual void RemoveClickEvent(const Callback<>& callback) { _callbackClick.Remove(callback); }
  virtual void RemoveAllEvents() { _callbackClick.RemoveAll(); }
  // Off, it answers no press.
  Collider& SelfCollider2D() const { return *_selfCollider2D; }

  void OnColliderDown() override { IsClicking = true; }
  void OnColliderUp() override;

 private:
  Ref<Collider> _selfCollider2D = ".";
  Event<> _callbackClick;

  BOOST_DESCRIBE_CLASS(Button2D, (Component), (RemoveAllEvents), (), (_selfCollider2D, _callbackClick))
};

}  // namespace QoxCommon
