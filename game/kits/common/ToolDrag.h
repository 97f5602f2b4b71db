#pragma once
#include "engine/draw/Picture.h"
#include "engine/motion/Tween.h"
#include "engine/touch/Collider.h"
#include "game/kits/common/CardBinding.h"
#include "game/kits/common/CountedStep.h"
#include "game/kits/common/Grip.h"

// What the draggables share that end counted steps: their settings, and the single moves of a pick. Each of
// them says which moves a press and a release make, and in which order.
class ToolDrag : public Component {
 public:
  Event<> OnBeginDrag;
  // Comes while `IsDragging` still holds, so that a listener can tell which tool was dropped.
  Event<> OnEndDrag;

  bool IsDragging() const { return _grip.isHeld; }
  void SetIsDragging(bool isDragging) { _grip.isHeld = isDragging; }
  // Off, it can't be picked and a pick ends.
  void SetInteractable(bool isInteractable);
  // The same as off, and it stays where it is, at its own size: for those who move it away.
  void Lock();
  // It belongs here from now on, and can be picked.
  void ResetStartPosition();
  // Lets it go by force and puts it back at once. The pause of a level does so too, held or not.
  virtual void OnTimeout();
  // Retires it for good.
  virtual void Disable();
  virtual Vec3 GetMouseWorldPos();
  void SetScratchOffset(Vec2 offset, CardBinding& scratchWithDraggable);

  void OnWake() override;
  void OnFirstFrame() override;
  void OnFrame() override;

 protected:
  // The running step of the tool's family; empty where there is none.
  virtual Ref<CountedStep> CurrentStep() const = 0;
  // Whether its start is remembered in the parent's space.
  virtual bool StartsInParentSpace() const { return false; }

  // ---- The moves of a pick

  void TakeHold();  // the finger has it, and the brushes of its cards go by that
  void ScaleUp();
  void ScaleBack();
  bool EndStepByDrop();  // true if this drop has ended the step: then the tool fades away
  void RecordStartPosition();
  Tween MoveToStart(float seconds);
  void JumpToStart();

  // ---- For those that the pause of a level lets go, and that report what they touch

  void LetGoOnPause() { _grip.LetGoAtRest(this, &ToolDrag::OnTimeout); }
  template <class TDetector>
  void BecomeProbe(const std::string& tag);

  Collider& OwnCollider();

  bool _returnToStartPosition = false;  // as a movement; otherwise it jumps
  bool _center = false;                 // held by its middle, wherever it was taken
  bool _scale = true;
  bool _endStepWhenEndDrag = false;  // its drop ends the step whose conditions are met
  Ref<Collider> _collider2d;         // its own, unless the template names another
  Ref<Picture> _spriteRenderer;
  Ref<CardBinding> _scratchWithDraggable;
  Grip _grip;
  bool _canBack = true;  // it goes back to its start at all
  Vec2 _startPosition;
  Vec2 _startScale{1, 1};
  Vec3 _scratchOffset;
  Tween _moveTween;
  Tween _scaleTween;
  bool _isGrown = false;  // by a pick

 private:
  BOOST_DESCRIBE_CLASS(ToolDrag, (Component),
                       (OnBeginDrag, OnEndDrag, SetIsDragging, SetInteractable, ResetStartPosition, OnTimeout,
                        Disable),
                       (_returnToStartPosition, _center, _scale, _endStepWhenEndDrag, _collider2d), ())
};

template <class TDetector>
void ToolDrag::BecomeProbe(const std::string& tag) {
  if (tag.empty()) return;
  Object().GetOrAdd<Body>();
  Object().GetOrAdd<TDetector>().SetTag(tag);
}
