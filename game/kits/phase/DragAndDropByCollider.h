#pragma once
#include "game/kits/phase/DraggableObject.h"

// A drag that is taken by its own collider; while that is on, it can be. Its own moves are listeners like any
// other, added before its first frame, so a check that a step added earlier comes before them.
class DragAndDropByCollider : public DraggableObject {
 public:
  void InitCallback();
  void RemoveAllEvent() override;
  bool IsActiveDrag() const override { return selfCollider2D->IsEnabled(); }
  // From the next frame on the drag tells its end instead, every frame, until the finger lets go.
  void ForceStopDrag() override { isStop = true; }
  Collider& SelfCollider2D() const { return *selfCollider2D; }

  void OnFirstFrame() override;
  void OnColliderDown() override;
  void OnColliderDrag() override;
  void OnColliderUp() override;

 protected:
  void SwitchDrag(bool canDrag) override { selfCollider2D->SetEnabled(canDrag); }
  virtual void OnBeginDrag();
  virtual void OnDrag();
  virtual void OnEndDrag() { BackToOriginScale(); }

  Ref<Collider> selfCollider2D = ".";
  bool canHoverUIOnBeginDrag = false;
  bool canHoverUIOnDrag = false;
  bool canHoverUIOnEndDrag = true;
  bool autoInitEvent = true;
  bool isStop = false;

  BOOST_DESCRIBE_CLASS(DragAndDropByCollider, (DraggableObject), (OnColliderUp),
                       (selfCollider2D, canHoverUIOnBeginDrag, canHoverUIOnDrag, canHoverUIOnEndDrag,
                        autoInitEvent),
                       ())
};
