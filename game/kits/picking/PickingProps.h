/*
 * Passes touches on a held thing and on a lid, and lets callers block those touches by switching
 * off the collider. The lid can also be moved in the drawing order for a while and then put back.
 */
#pragma once
#include "engine/motion/Tween.h"
#include "engine/touch/Collider.h"

// Tells when the finger presses on it and lets go.
class HoldItem : public Component {
 public:
  Event<> OnHold;
  Event<> OnStopHold;

  void SetCanHold(bool canHold) { Object().Get<Collider>()->SetEnabled(canHold); }
  void OnColliderDown() override { OnHold.Raise(); }
  void OnColliderUp() override { OnStopHold.Raise(); }

  BOOST_DESCRIBE_CLASS(HoldItem, (Component), (OnHold, OnStopHold, SetCanHold), (), ())
};

// A tap lifts it off.
class LidItem : public Component {
 public:
  Event<> OnComplete;

  void SetCanOpen(bool canOpen) { Object().Get<Collider>()->SetEnabled(canOpen); }
  // Adds to the current order, so two calls with 5 raise it by 10.
  void SetSortingSprite(int delta) { _sprite->SetOrder(_sprite->Order() + delta); }
  void ResetSortingSprite() { _sprite->SetOrder(_sortingOrder); }

  // Read on the first frame; a reset before that would set the order to 0.
  void OnFirstFrame() override { _sortingOrder = _sprite->Order(); }
  void OnColliderDown() override;

 private:
  Ref<Picture> _sprite = ".";
  int _sortingOrder = 0;
  Tween _opening;

  BOOST_DESCRIBE_CLASS(LidItem, (Component), (OnComplete, SetCanOpen, SetSortingSprite, ResetSortingSprite),
                       (), (_sprite))
};
