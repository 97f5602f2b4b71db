#pragma once
#include "engine/draw/Effect.h"
#include "engine/scratch/ScratchCard.h"
#include "game/kits/common/Grip.h"
#include "game/kits/rubbing/PlaySoundStep.h"

namespace QuilMar::HandBag {

// What every tool of the bag is: it follows the finger, tells its one step, and is locked when that is done.
class BagTool : public Component {
 public:
  Event<> OnStartStep;  // taken
  Event<> OnDoingStep;  // in every frame in which it follows
  Event<> OnEndStep;    // let go

  BagTool() { _grip.offset = {0, 0, -1}; }
  void SetCallback(Callback<> onStartStep, Callback<> onDoingStep, Callback<> onEndStep);
  void RemoveAllEvent();
  virtual void SetInitPosition() {}
  virtual void ResetPosition();
  void SetInputEnabled() { _scratchCard->SetInput(false); }
  virtual void EndStep();

 protected:
  // False where it is locked, or the finger is over the interface.
  bool FollowFinger();

  Ref<ScratchCard> _scratchCard;
  Grip _grip;

 private:
  Ref<Collider> _polygonCollider = ".";
  Vec3 _initPosition;
  bool _isDrag = false;  // locked
  bool _hasEvents = true;

  BOOST_DESCRIBE_CLASS(BagTool, (Component), (OnStartStep, OnDoingStep, OnEndStep, SetInputEnabled),
                       (_scratchCard), (_polygonCollider, _initPosition))
};

// Its card takes the finger for as long as it is held.
class DragItemHandBag : public BagTool {
 public:
  virtual void OnTimeout();

  void OnEnabled() override { _grip.LetGoAtRest(this, &DragItemHandBag::OnPause); }
  void OnDisabled() override;
  void OnColliderDown() override;
  void OnColliderDrag() override;
  void OnColliderUp() override;

 protected:
  virtual void OnPause() { OnTimeout(); }

  Ref<Picture> _sprite = ".";

  BOOST_DESCRIBE_CLASS(DragItemHandBag, (BagTool), (), (_sprite), ())
};

class SprayerItem : public DragItemHandBag {
 public:
  Effect& FxSpray() const { return *_fxSpray; }
  void StopSpraying();
  void OnDisabled() override;

 private:
  void OnPause() override;

  Ref<Effect> _fxSpray;

  BOOST_DESCRIBE_CLASS(SprayerItem, (DragItemHandBag), (), (), (_fxSpray))
};

// The soap brush, the shaver, the cotton bud and the duster.
class BrushItem : public DragItemHandBag {
 public:
  Vec3 InputOffset;  // from the finger to its working end

  void SetInputOffset() { _scratchCard->SetBrushOffset(InputOffset); }
  void EndStep() override;

  BOOST_DESCRIBE_CLASS(BrushItem, (DragItemHandBag), (InputOffset, SetInputOffset), (), ())
};

// Works on three cards at once: the dust comes where the filler goes.
class SandPaper : public DragItemHandBag {
 public:
  Vec3 InputOffset;

  void SetInputOffset() { _scratchCard->SetBrushOffset(InputOffset); }
  void EndStep() override;

  void OnDisabled() override;
  void OnColliderDown() override;
  void OnColliderUp() override;

 private:
  void OnPause() override;
  void SetOtherInputs(bool isOn);

  Ref<ScratchCard> _scratchCardStep7;
  Ref<ScratchCard> _scratchCardStep5;

  BOOST_DESCRIBE_CLASS(SandPaper, (DragItemHandBag), (InputOffset, SetInputOffset), (),
                       (_scratchCardStep7, _scratchCardStep5))
};

class JarColor : public DragItemHandBag {
 public:
  void EndStep() override;

  void OnColliderDown() override;
  void OnColliderUp() override;

 private:
  Ref<Picture> _spriteJar = ".";
  Image _sprite1;  // shut
  Image _sprite2;  // open

  BOOST_DESCRIBE_CLASS(JarColor, (DragItemHandBag), (), (), (_spriteJar, _sprite1, _sprite2))
};

// The glue brush. It has to be dipped first, so its step switches the card.
class Brush2Item : public BagTool {
 public:
  bool IsCollision() const { return _isCollision; }
  void SetInputOffset() { _scratchCard->SetBrushOffset(_inputOffset); }
  void SetEndStep() { _isEndStep = true; }
  void EndStep() override;

  void OnDisabled() override;
  void OnColliderDown() override { OnStartStep.Raise(); }
  void OnColliderDrag() override;
  void OnColliderUp() override { OnEndStep.Raise(); }
  void OnTriggerEnter(Collider& other) override;

 private:
  Ref<Picture> _spriteBrush = ".";
  Ref<Picture> _spriteBrush2;
  Ref<PlaySoundStep> _playSoundStep;
  Image _brushAfter;
  Vec3 _inputOffset;
  bool _isCollision = false;  // it has glue on it
  bool _isSetSound = false;
  bool _isEndStep = false;

  BOOST_DESCRIBE_CLASS(Brush2Item, (BagTool), (SetInputOffset, SetEndStep), (),
                       (_spriteBrush, _spriteBrush2, _playSoundStep, _brushAfter, _inputOffset, _isCollision))
};

}  // namespace QuilMar::HandBag
