#pragma once
#include "engine/motion/Tween.h"
#include "engine/touch/Collider.h"

// A prop that follows the finger from a press on its collider until the release. It can't be taken before
// `SetActiveDrag(true)`. A pause of the game lets it go and sends it home.
class BaseDrag : public Component {
 public:
  // Home again, after any return.
  Event<> OnResetPosDone;

  bool AutoResetPos() const { return autoResetPos; }
  bool CanDrag() const { return canDrag; }
  bool IsDragging() const { return isDragging; }
  void SetActiveDrag(bool isActive);
  // Home is where it is now.
  void SavePosition();

  void AddEvents(Callback<> beginDrag, Callback<> drag, Callback<> endDrag);
  void RemoveEvents(const Callback<>& beginDrag, const Callback<>& drag, const Callback<>& endDrag);
  void RemoveAllEvents();

  virtual void ForceStopDrag() { isDragging = false; }
  virtual void ForceReleaseDrag();
  void BackToOriginScale();

  // Sends it home, once in each pick: a second call does nothing and calls nobody. Then it can be taken as before, or
  // as `isActiveDrag` says.
  void ResetPosition(Callback<> callback = {});
  void ResetPosition(float duration, Callback<> callback = {});
  void ResetPosition(bool isActiveDrag, Callback<> callback = {});
  void ResetPosition(bool isActiveDrag, float duration, Callback<> callback = {});

  void OnWake() override;
  void OnTeardown() override;
  void OnFrame() override;
  void OnColliderDown() override;
  void OnColliderUp() override;

 protected:
  virtual void CalculateOffset();
  Collider& DragCollider();

  Ref<Collider> dragCollider;  // its own, unless the template names another
  bool isOffsetWithMouse = false;  // held where it was taken; otherwise by its middle
  bool autoResetPos = true;
  bool useScaleWhenDrag = true;
  bool canDrag = false;
  bool isDragging = false;

 private:
  void OnChangeTimeScale(float timeScale);

  Event<> _onBeginDragEditor;
  Event<> _onEndDragEditor;
  float _scaleWhenDrag = 1.1f;
  float _defaultResetTime = 0.2f;
  Event<> _onBeginDrag;
  Event<> _onDrag;
  Event<> _onEndDrag;
  bool _isBacktoOrigin = true;
  bool _isAlreadyReset = false;
  bool _isSavedPosition = false;
  Vec2 _offset;
  Vec2 _savedPosition;

  BOOST_DESCRIBE_CLASS(BaseDrag, (Component),
                       (OnResetPosDone, SetActiveDrag, SavePosition, ForceStopDrag, ForceReleaseDrag, RemoveAllEvents),
                       (dragCollider, isOffsetWithMouse, autoResetPos, useScaleWhenDrag),
                       (_onBeginDragEditor, _onEndDragEditor, _scaleWhenDrag, _defaultResetTime))
};

// Tells in every frame of a drag whether it lies over one of its targets.
class DragDetectByCollider : public BaseDrag {
 public:
  Event<bool> OnCheckDetect;

  void RemoveDetectEvent() { OnCheckDetect.RemoveAll(); }
  void ChangeContactFilterLayer(std::vector<std::string> layers) { _contactFilter.layers = std::move(layers); }
  // What it lay over in the last frame of the drag, nearest first.
  const std::vector<Ref<Collider>>& Results() const { return results; }

  void OnFrame() override;

 protected:
  std::vector<Ref<Collider>> results;

 private:
  Ref<Collider> _detectCollider;
  OverlapFilter _contactFilter;

  BOOST_DESCRIBE_CLASS(DragDetectByCollider, (BaseDrag), (OnCheckDetect), (), (_detectCollider, _contactFilter))
};
