#pragma once
#include "game/kits/snapping/DraggableItem.h"

namespace Tovari::Brelmo {

// Snaps to its destination as soon as it comes near, while still held, and tells when it has arrived. Let go
// anywhere else, it jumps back to its fallback: where it stood in its first frame, until it is told another.
class DragToPosition : public DraggableItem {
 public:
  // Off counts as done; on arms it again.
  void SetInteractable(bool value) override;
  virtual void DoneAction();
  virtual void SnapToPosition(Callback<> callback);

  void SetLimit(bool isLimit) { _isLimit = isLimit; }
  // Call it whenever the item has been moved into play.
  void SetNewFallbackPosition(Vec3 pos) { _cachedPosition = pos; }
  // It can be taken from where it stands now, and returns there.
  void Offer();
  void UpdateDestination(SceneObject& destination) { _destination = destination; }
  void AddDoneEvent(Callback<> action) { _doneAction.Add(std::move(action)); }
  // What the template has bound stays.
  void ClearDoneAction() { _doneAction.RemoveAll(); }
  // Arms it again, and leaves its collider as it is.
  void ReUse() { _done = false; }
  bool IsDone() const { return _done; }

  void OnFirstFrame() override;
  void OnFrame() override;
  void OnColliderUp() override;

 protected:
  // Whether it is held, and lies on the place or nearer to it than `_distance`.
  bool IsHeldNear(const Ref<SceneObject>& place) const;
  // It is done, and out of the hand.
  void LockAsDone();
  // The same, and it goes to its destination, where `DoneAction` follows.
  void Snap();
  void KeepInLimit();

  Ref<SceneObject> _destination;  // without one it never snaps
  float _distance = 0.5f;
  bool _isLimit = false;
  Ref<SceneObject> _tfLimitTopRight;
  Ref<SceneObject> _tfLimitBotLeft;
  Event<> _doneAction;
  bool _hasVibrate = true;
  bool _done = false;
  Vec3 _cachedPosition;

  BOOST_DESCRIBE_CLASS(DragToPosition, (DraggableItem), (SetLimit, UpdateDestination, ReUse),
                       (_destination, _distance, _isLimit, _tfLimitTopRight, _tfLimitBotLeft, _doneAction,
                        _hasVibrate, _done),
                       ())
};

// Can also be done by being pulled away from its place; it snaps in that mode too, so its destination must
// lie elsewhere then. Either way it flies out before it tells, unless that is switched off.
class DraggableBasePlate : public DragToPosition {
 public:
  void SetMode(bool isPullOut) { _isPullOut = isPullOut; }
  void DisableFlyOut() { _canFlyOut = false; }
  void DoneAction() override;

  void OnFrame() override;
  void OnColliderDown() override;

 private:
  Ref<SceneObject> _tfFlyoutPos;
  bool _isPullOut = false;
  bool _canFlyOut = true;

  BOOST_DESCRIBE_CLASS(DraggableBasePlate, (DragToPosition), (SetMode, DisableFlyOut), (),
                       (_tfFlyoutPos, _isPullOut, _canFlyOut))
};

// Reaches up to three places, each once and in any order. It snaps only to the first; at the others it is
// done where the finger has it.
class DraggableSoapBottle : public DragToPosition {
 public:
  void OnFrame() override;

 private:
  void TryReach(const Ref<SceneObject>& place, bool& isReached);

  bool _hasMultipleDestination = false;
  Ref<SceneObject> _secondDestination;
  Ref<SceneObject> _thirdDestination;
  bool _ignoreFirst = false;
  bool _ignoreSecond = false;
  bool _ignoreThird = false;

  BOOST_DESCRIBE_CLASS(DraggableSoapBottle, (DragToPosition), (), (),
                       (_hasMultipleDestination, _secondDestination, _thirdDestination, _ignoreFirst,
                        _ignoreSecond, _ignoreThird))
};

}  // namespace Tovari::Brelmo
