#pragma once
#include "game/kits/common/TiltPour.h"
#include "game/kits/phase/AnimationPlayers.h"
#include "game/kits/phase/DragAndDropByEventTrigger.h"

namespace Tovari::Pouring {

// An unseen handle over a vessel, which tilts and pours while the handle is held. What is poured into fills
// only while the stream is full. `onDone` comes whenever the vessel stands upright again.
class TiltPourObject : public DragAndDropByEventTrigger {
 public:
  // Shows it where it stands, ready to be held.
  void Offer();
  // Hides it for good, and the vessel tilts back.
  void Withdraw(Callback<> onUpright);
  void RemoveAllEvent() override;

  void OnWake() override;
  void OnPointerDown() override;
  void OnPointerUp() override;

 protected:
  virtual TiltPour::Way Way() const = 0;
  virtual bool CanTilt() const { return true; }
  virtual bool CanPour() const { return true; }

 private:
  Ref<AnimationPlayHandler> _animationPlayHandler;

  BOOST_DESCRIBE_CLASS(TiltPourObject, (DragAndDropByEventTrigger), (), (), (_animationPlayHandler))
};

// For a bottle with a lid: it tilts all the same, but nothing flows before that is off.
class LiddedPourObject : public TiltPourObject {
 public:
  void SetCanPour(bool canPour) { _canPour = canPour; }
  void SetTilt(bool canTilt) { _canTilt = canTilt; }

 protected:
  bool CanTilt() const override { return _canTilt; }
  bool CanPour() const override { return _canPour; }

 private:
  bool _canPour = false;
  bool _canTilt = false;

  BOOST_DESCRIBE_CLASS(LiddedPourObject, (TiltPourObject), (SetCanPour, SetTilt), (), (_canPour, _canTilt))
};

}  // namespace Tovari::Pouring
