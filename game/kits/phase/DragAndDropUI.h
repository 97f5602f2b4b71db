#pragma once
#include "game/kits/phase/DraggableObject.h"

// A drag that answers presses on its own picture, which takes hits while it can be dragged. While held it
// looks for the finger once a frame, the first time inside the press itself: so `onDrag` comes before
// `onBeginDrag`.
class DragAndDropUI : public DraggableObject {
 public:
  DragAndDropUI() { resetTime = 0.2f; }

  bool CanDrag() const { return _canDrag; }
  void SetCanDrag(bool canDrag) { SetActiveDrag(canDrag); }
  bool IsActiveDrag() const override { return _canDrag; }
  // It hangs where it is, as big as in the hand, and nobody hears of it.
  void ForceStopDrag() override { _grip.LetGo(); }
  void RemoveAllEvent() override;
  // Lets it go as the finger would.
  virtual void OnReleaseDrag() { OnPointerUp(); }

  void OnEnabled() override { _grip.isHeld = true; }
  void OnPointerDown() override;
  // Every frame while held.
  virtual void OnHold();
  // A drag that can't be dragged any more doesn't end so either: use `ForceStopDrag`.
  void OnPointerUp() override;

 protected:
  void SwitchDrag(bool canDrag) override;
  void SetTakesPresses(bool takesPresses);

  bool canHoverUI = true;  // it may be held over the interface
  bool _takesPresses = true;

 private:
  Task Hold();

  bool _canDrag = false;
  Running _hold;

  BOOST_DESCRIBE_CLASS(DragAndDropUI, (DraggableObject), (OnReleaseDrag), (canHoverUI), ())
};

// The plain one. It also lets go when it is locked while held.
class DragAndDropByInterface : public DragAndDropUI {
 public:
  void OnHold() override;

  BOOST_DESCRIBE_CLASS(DragAndDropByInterface, (DragAndDropUI), (), (), ())
};
