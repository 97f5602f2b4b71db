#pragma once
#include "game/framework/Sounds.h"
#include "game/kits/common/Cards.h"
#include "game/kits/phase/DraggableObject.h"
#include "game/kits/phase/MiniStepBase.h"

// A surface is wiped off or painted back with a tool. Whether it is done is looked at when the tool is let
// go, never while it moves; the first card decides for all. The tool may have to touch something first: the
// brush is dipped, the sponge is wetted.
class ScratchStepBase : public MiniStepBase {
 public:
  Vec2 BaseOffsetScratch;            // of the brush, with `IsTouchedFullScreen`
  bool IsTouchedFullScreen = false;  // the brush is where the tool is, not where the finger is
  bool NeedToTouchSomethingFirstBeforeScratch = false;
  ESound SoundName = ESound::None;  // of that touch
  Event<> OnTouchSomething;
  Image SprAfterTouch;  // the tool's look after it; without one it works only from the next pick on

  void InitStep() override;
  void StartStep() override;
  void SubcribeEventDrag() override;
  void RemoveEventDrag() override;

  const std::vector<Ref<ScratchCard>>& CardList() const { return _cardList; }
  DraggableObject& ScratchObject() const { return *_scratchObject; }
  float DoneValue() const { return _audioDoneValue; }
  bool IsResetPosition() const { return _isResetPosition; }

 protected:
  virtual void BeginDrag();
  virtual void Drag() {}
  virtual void EndDrag();
  // The tool was let go, and enough of the surface is done.
  virtual void Complete() = 0;
  void SendBack();

  std::vector<Ref<ScratchCard>> _cardList;
  Ref<DraggableObject> _scratchObject;
  float _audioDoneValue = 0.95f;
  bool _isResetPosition = true;  // the tool goes back after a pick that was not enough
  bool _canScratch = true;

 private:
  void TouchSomething();
  Task Measure();

  Running _measuring;

  BOOST_DESCRIBE_CLASS(ScratchStepBase, (MiniStepBase),
                       (BaseOffsetScratch, IsTouchedFullScreen, NeedToTouchSomethingFirstBeforeScratch,
                        SoundName, OnTouchSomething, SprAfterTouch),
                       (_cardList, _scratchObject, _audioDoneValue, _isResetPosition), ())
};

namespace QoxCommon {

// On its own: the tool appears with the step, and fades away before it ends.
class ScratchStep : public ScratchStepBase {
 public:
  void InitStep() override;

 protected:
  void EndDrag() override;
  void Complete() override;

  Ref<SceneObject> TfObjectToTouch;  // goes away with the tool

  BOOST_DESCRIBE_CLASS(ScratchStep, (ScratchStepBase), (), (TfObjectToTouch), ())
};

}  // namespace QoxCommon

// What becomes of the tool when the mini step ends.
enum class EndStepHandler { ResetPosition, FadeAway };
BOOST_DESCRIBE_ENUM(EndStepHandler, ResetPosition, FadeAway)

// In a phase: it ends at once, while the tool still fades or goes back.
class ScratchStepPhase2 : public ScratchStepBase {
 public:
  // In every frame in which the tool is held: whether it wears the surface away right now. A last "no" comes
  // when it is let go.
  Event<bool> OnScratching;
  ::EndStepHandler EndStepHandler() const { return _endStepHandler; }

 protected:
  void Drag() override;
  void EndDrag() override;
  void Complete() override;
  void Finish() override;

  ::EndStepHandler _endStepHandler = ::EndStepHandler::ResetPosition;

  BOOST_DESCRIBE_CLASS(ScratchStepPhase2, (ScratchStepBase), (OnScratching), (_endStepHandler), ())
};
