#pragma once
#include "game/kits/common/ToolDrag.h"

// The draggable of the tool steps: it can straighten up while it is held, and lie above everything else.
class DraggableTool : public ToolDrag {
 public:
  // Without `_returnToStartPosition` it stays where it is, and `onDoneMove` never comes.
  virtual void ReturnToStartPosition(Callback<> onDoneMove = {});
  // Locks or unlocks it altogether.
  virtual void SetInterac(bool isInterac);
  virtual void RaiseSorting(bool isRaised);
  void OnRotationInit();
  void ResetScaleSize() { ScaleBack(); }
  void SetOffSet(float x, float y, float z) { _grip.offset = {x, y, z}; }

  void OnWake() override;
  void OnColliderDown() override;
  void OnColliderUp() override;

 protected:
  Ref<CountedStep> CurrentStep() const override;

  std::string _canDetectWithTag;
  bool _playDragSound = true;
  bool _isRotation = false;  // upright while held
  bool _isRaise = false;     // above the others while held
  bool _isLifted = false;
  int _defaultSorting = 0;
  Vec3 _initRotation;

  BOOST_DESCRIBE_CLASS(DraggableTool, (ToolDrag),
                       (SetInterac, RaiseSorting, ResetScaleSize, OnRotationInit, SetOffSet,
                        ReturnToStartPosition),
                       (_canDetectWithTag, _playDragSound, _isRotation, _isRaise, _canBack), ())
};
