/*
 * Times the contact with a paused tween. In each frame RunWhileOver resumes or pauses it as the
 * tool comes over its target or leaves, and its completion takes the tool and ends the step. Time
 * already spent is kept: one second, a break and two more seconds are enough.
 */
#include "game/levels/SteakLevel/SteakLevel.h"
#include "game/shell/level/HeartHandler.h"

// Salt and butter: three seconds that pass only while the tool is held over its target.
namespace LevelSteak {

class HoldStep : public Step {
 protected:
  static constexpr float kSeconds = 3;

  // Lets the tween run or rest; true in the frame in which it goes on.
  bool RunWhileOver(const Picture& target, Tween tween) {
    bool isOver = IsToolAtWork() && SteakLevel::IsWithinBounds(target);
    // Goes on only when the state changes, so the events aren't raised in each frame. The tween is
    // still empty before StartStep has made it.
    if (!tween || isOver == tween.IsPlaying()) return false;
    isOver ? tween.Resume() : tween.Pause();
    (isOver ? OnWork : OnRest).Raise();
    return isOver;
  }

  // The finger is still down.
  void TakeToolAndEnd() {
    // The tween completes while the tool is still over the target, so the last OnWork gets its
    // OnRest here.
    OnRest.Raise();
    _draggable->OnTimeout();
    _draggable->SetCantBack();
    _draggable->Disable();
    EndStep();
  }

  Event<> OnWork;
  Event<> OnRest;

  BOOST_DESCRIBE_CLASS(HoldStep, (Step), (), (OnWork, OnRest), ())
};
CONTENT_TYPE(HoldStep);

class StepSalt : public HoldStep {
 public:
  void StartStep() override {
    Step::StartStep();
    HeartHandler::Instance().ReadyForNextStep();
    _tween =
        Sequence(*this).Wait(kSeconds).RealTime().OnComplete({this, [this] { TakeToolAndEnd(); }}).Paused();
  }
  void OnFrame() override { RunWhileOver(*_targetSr, _tween); }

 protected:
  void OnBeginDragCallback() override {
    KillTweens(_draggable->Object());
    TurnTool({0, 0, 120});
  }
  void OnEndDragCallback() override {
    // A turn that is still under way would go on after the angles are reset.
    KillTweens(_draggable->Object());
    _draggable->Object().SetAngles({});
  }

  void Finish() override {
    Step::Finish();
    Vessar::Disarm(*_draggable);
  }

 private:
  Ref<Picture> _targetSr;
  Tween _tween;

  BOOST_DESCRIBE_CLASS(StepSalt, (HoldStep), (), (), (_targetSr))
};
CONTENT_TYPE(StepSalt);

class StepButter : public HoldStep {
 public:
  void StartStep() override {
    Step::StartStep();
    // The scaling is itself the timer, so the butter reaches its full size just when the time is
    // up.
    _butterTween =
        Scale(*_butterInPanSr, 1, kSeconds).OnComplete({this, [this] { TakeToolAndEnd(); }}).Paused();
  }
  void OnFrame() override {
    if (RunWhileOver(*_panSr, _butterTween)) Log::Info("Butter is spreading");
  }

 private:
  Ref<Picture> _panSr;
  Ref<Picture> _butterInPanSr;
  Tween _butterTween;

  BOOST_DESCRIBE_CLASS(StepButter, (HoldStep), (), (), (_panSr, _butterInPanSr))
};
CONTENT_TYPE(StepButter);

}  // namespace LevelSteak
