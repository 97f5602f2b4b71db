#pragma once
#include "game/kits/common/ToolDrag.h"

namespace Vessar {

// A tool, an ingredient or a part that the finger takes by its collider and carries. Dropped, it goes back to
// where it started, unless its drop ends the running condition step. With a tag it reports what it touches.
class Draggable : public ToolDrag {
 public:
  // Comes when it is back at its start.
  Event<> OnReturnToStartPosition;

  virtual void ReturnToStartPosition(Callback<> onCompleted = {});
  bool ReturnToStartPos() const { return _returnToStartPosition; }
  // The same as `ResetStartPosition`, but it stays locked if it was.
  void OnlyResetStartPosition() { RecordStartPosition(); }
  // Whether it goes back at all.
  void SetCanBack() { _canBack = true; }
  void SetCantBack() { _canBack = false; }

  void OnWake() override;
  void OnColliderDown() override;
  void OnColliderUp() override;

 protected:
  Ref<CountedStep> CurrentStep() const override;
  bool StartsInParentSpace() const override { return _isLocalPosition; }

  std::string _canDetectWithTag;
  bool _playDragSound = true;
  bool _isLocalPosition = false;  // its start is remembered in the parent's space

  BOOST_DESCRIBE_CLASS(Draggable, (ToolDrag),
                       (OnReturnToStartPosition, ReturnToStartPosition, OnlyResetStartPosition, SetCanBack,
                        SetCantBack),
                       (_canDetectWithTag, _playDragSound, _isLocalPosition), ())
};

}  // namespace Vessar
