/*
 * Declares a detector that notices marked objects and a component that is dragged by the pointer.
 * Trigger calls from the collider all end in `See`, which keeps the latest state and raises the
 * callbacks. A draggable fetches its detector when it wakes, if it is set up to have one, and
 * tells others of its pick-up, its drop and its arrival home through public events.
 */
#pragma once
#include "engine/touch/Collider.h"
#include "game/kits/common/Grip.h"
#include "game/kits/common/HeldScale.h"

namespace LevelKimbap {

// Marks what a detector looks for.
class Detectable : public Component {
  BOOST_DESCRIBE_CLASS(Detectable, (Component), (), (), ())
};

// Tells when something marked enters it or leaves it.
class Detector : public Component {
 public:
  // Whether the last thing seen came in.
  bool CanDetected() const { return _canDetected; }
  void RegisterTriggerEnter(Callback<> action) { _onTriggerEnter.Add(std::move(action)); }
  void RegisterTriggerExit(Callback<> action) { _onTriggerExit.Add(std::move(action)); }
  void UnregisterTriggerEnter(const Callback<>& action) { _onTriggerEnter.Remove(action); }
  void UnregisterTriggerExit(const Callback<>& action) { _onTriggerExit.Remove(action); }

  void OnTriggerEnter(Collider& other) override { See(other, true); }
  void OnTriggerExit(Collider& other) override { See(other, false); }

 private:
  void See(Collider& other, bool isInside);

  Event<> _onTriggerEnter;
  Event<> _onTriggerExit;
  bool _canDetected = false;
  // The last marked object seen, kept after it has left as well.
  Ref<Detectable> _detectable;

  BOOST_DESCRIBE_CLASS(Detector, (Component), (), (), (_onTriggerEnter, _onTriggerExit))
};

// Carried a little above the finger, so that it can be seen.
class Draggable : public Component {
 public:
  Event<> OnBeginDrag;
  Event<> OnEndDrag;
  Event<> OnCompleteMoveStartPosition;

  void SetInteractable(bool isInteractable);
  void Disable();
  void Enable();
  void SetActive(bool isActive) { Object().SetActive(isActive); }
  // Only x and y are kept; the depth is dropped.
  void SetStartPosition(Vec3 position) { _startPosition = position.XY(); }
  // Read at the moment of the drop. If it is turned on after waking, `SetStartPosition` is needed
  // too, because `OnWake` notes the place only when the flag is already set.
  void SetReturnToStartPosition(bool isReturning) { _returnToStartPosition = isReturning; }
  void ReturnToStartPosition();
  void Drop();
  Vec3 GetMouseWorldPos() const { return Pointer::WorldPosition(); }
  // Empty unless `_canDetectWithDetectable` was set when the object woke.
  Ref<LevelKimbap::Detector> Detector() const { return _detector; }

  void OnWake() override;
  void OnDisabled() override { _grip.LetGo(); }
  void OnFrame() override;
  void OnColliderDown() override;
  void OnColliderUp() override;

 protected:
  // Runs right after `OnCompleteMoveStartPosition` is raised, for derived classes that have more
  // to do at home.
  virtual void OnCompleteResetStartPosition() {}

  bool _canDetectWithDetectable = false;
  bool _returnToStartPosition = false;
  bool _center = false;  // held by its middle, right under the finger
  bool _scale = false;
  Grip _grip;
  Vec2 _startPosition;
  // The size it shrinks back to after a drag. Taken from the object on waking if `_scale` is set,
  // and otherwise left at 1 by 1.
  Vec2 _startLocalScale{1, 1};
  Ref<LevelKimbap::Detector> _detector;
  // Kept so that a new press can end the way home.
  Tween _wayHome;

  BOOST_DESCRIBE_CLASS(Draggable, (Component),
                       (OnBeginDrag, OnEndDrag, OnCompleteMoveStartPosition, SetInteractable, Disable, Enable,
                        SetActive, SetStartPosition, SetReturnToStartPosition, ReturnToStartPosition, Drop),
                       (_canDetectWithDetectable, _returnToStartPosition, _center, _scale), ())
};

}  // namespace LevelKimbap
