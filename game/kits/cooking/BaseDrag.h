#pragma once
#include "engine/touch/Collider.h"
#include "game/kits/common/Grip.h"
#include "game/kits/common/HeldScale.h"
#include "game/kits/common/WayHome.h"

// A prop that follows the finger from a press on its collider until the release. It can't be taken before
// `SetActiveDrag(true)`. A pause of the game lets it go and sends it home.
class BaseDrag : public Component {
 public:
  // Home again, after any return.
  Event<> OnResetPosDone;

  bool AutoResetPos() const { return autoResetPos; }
  bool CanDrag() const { return canDrag; }
  bool IsDragging() const { return _grip.isHeld; }
  void SetActiveDrag(bool isActive);
  // Home is where it is now.
  void SavePosition();

  // What is left empty adds nothing.
  void AddEvents(Callback<> beginDrag, Callback<> drag, Callback<> endDrag);
  void RemoveEvents(const Callback<>& beginDrag, const Callback<>& drag, const Callback<>& endDrag);
  // From now on it doesn't hear of pauses either: it stays where it was put.
  void RemoveAllEvents();

  virtual void ForceStopDrag() { _grip.LetGo(); }
  virtual void ForceReleaseDrag();
  void BackToOriginScale() { _heldScale.Restore(Object()); }

  // Sends it home, once in each pick: a second call does nothing and calls nobody. It can't be taken on the
  // way. Afterwards it can as before, or as `isActiveDrag` says, unless it was switched meanwhile.
  void ResetPosition(Callback<> callback = {});
  void ResetPosition(float duration, Callback<> callback = {});
  void ResetPosition(bool isActiveDrag, Callback<> callback = {});
  void ResetPosition(bool isActiveDrag, float duration, Callback<> callback = {});

  void OnWake() override;
  void OnDisabled() override;
  void OnFrame() override;
  void OnColliderDown() override;
  void OnColliderUp() override;

 protected:
  virtual void CalculateOffset();
  Collider& DragCollider();

  Ref<Collider> dragCollider;      // its own, unless the template names another
  bool isOffsetWithMouse = false;  // held where it was taken; otherwise by its middle
  bool autoResetPos = true;
  bool useScaleWhenDrag = true;
  bool canDrag = false;
  Grip _grip;

 private:
  void BreakOff();

  Event<> _onBeginDragEditor;
  Event<> _onEndDragEditor;
  float _scaleWhenDrag = 1.1f;
  float _defaultResetTime = 0.2f;
  Event<> _onBeginDrag;
  Event<> _onDrag;
  Event<> _onEndDrag;
  HeldScale _heldScale;
  WayHome _wayHome;
  bool _isSavedPosition = false;

  BOOST_DESCRIBE_CLASS(BaseDrag, (Component),
                       (OnResetPosDone, SetActiveDrag, SavePosition, ForceStopDrag, ForceReleaseDrag,
                        BackToOriginScale, RemoveAllEvents, (void(Callback<>))ResetPosition),
                       (dragCollider, isOffsetWithMouse, autoResetPos, useScaleWhenDrag),
                       (_onBeginDragEditor, _onEndDragEditor, _scaleWhenDrag, _defaultResetTime))
};

// Tells in every frame of a drag whether it lies over one of its targets.
class DragDetectByCollider : public BaseDrag {
 public:
  Event<bool> OnCheckDetect;

  void RemoveDetectEvent() { OnCheckDetect.RemoveAll(); }
  void ChangeContactFilterLayer(std::vector<std::string> layers) {
    _contactFilter.layers = std::move(layers);
  }
  // What it lay over in the last frame of the drag, nearest first.
  const std::vector<Ref<Collider>>& Results() const { return results; }

  void OnFrame() override;

 protected:
  std::vector<Ref<Collider>> results;

 private:
  Ref<Collider> _detectCollider;  // none: no targets
  OverlapFilter _contactFilter;

  BOOST_DESCRIBE_CLASS(DragDetectByCollider, (BaseDrag),
                       (OnCheckDetect, RemoveDetectEvent, ChangeContactFilterLayer), (),
                       (_detectCollider, _contactFilter))
};
