#pragma once
#include "game/kits/common/ToolDrag.h"

// The draggable of the custom tool steps. It lies 20 orders higher while it is held.
class DraggableCustom : public ToolDrag {
 public:
  // After a wrong pick: a moment later the listeners hear of the release, and the tool lies as deep as
  // before.
  void MouseUp();
  void ReturnToStartPosition();
  void SetCantBack() { _canBack = false; }
  void SetCollider(bool isOn) { OwnCollider().SetEnabled(isOn); }

  void OnWake() override;
  void OnColliderDown() override;
  void OnColliderUp() override;

 protected:
  Ref<CountedStep> CurrentStep() const override;
  void Lift(bool isLifted);

  std::string _canDetectWithTag;
  bool _playDragSound = true;
  bool _isLifted = false;

  BOOST_DESCRIBE_CLASS(DraggableCustom, (ToolDrag),
                       (MouseUp, ReturnToStartPosition, SetCantBack, SetCollider),
                       (_canDetectWithTag, _playDragSound), ())
};

// Lets the tool on its object work on cards while it is held.
class ScratchWithDraggableCustom : public CardBinding {
 public:
  void OnWake() override;

  BOOST_DESCRIBE_CLASS(ScratchWithDraggableCustom, (CardBinding), (), (), ())
};
