// The tools that clean and mend the open camera.
#include "game/kits/brush/DragScratchObjectDirty.h"
#include "game/kits/phase/DragObjectHelper.h"
#include "game/kits/phase/ScratchSteps.h"
#include "game/kits/phase/StepBasePhase2.h"

namespace Tovari::FixingCameraLevel {

// A drag that leans while it is held.
template <class Drag>
class Leaning : public Drag {
 public:
  void OnPointerDown() override {
    if (!this->CanDrag()) return;
    Drag::OnPointerDown();
    Lean();
  }

  void OnPointerUp() override {
    if (!this->CanDrag()) return;
    Drag::OnPointerUp();
    Tilt(0);
  }

  void ForceStopDrag() override {
    Drag::ForceStopDrag();
    this->Run(StraightenSoon());
  }

 protected:
  virtual void Lean() { Tilt(30); }

  // Every turn goes through here, and the old tween is killed first, so that two of them never
  // pull the tool to different angles. The new tween is returned so that a caller can add loops or
  // easing to it, as ShakeEffect() does.
  Tween Tilt(float angle) {
    _rotateTween.Kill();
    return _rotateTween = Turn(*this, angle, 0.2f).Local();
  }

 private:
  // A wrong pick is stopped inside the press, before the tool has begun to lean.
  Task StraightenSoon() {
    // After a stop inside the press, OnPointerDown() still goes on to call Lean(). Straightening
    // at once would be overridden by that lean, so the wait lets it start first, and Tilt(0) then
    // kills it.
    co_await Frames(2);
    Tilt(0);
  }

  Tween _rotateTween;
};

class DragBroom : public Leaning<DragScratchObjectDirty> {
  BOOST_DESCRIBE_CLASS(DragBroom, (DragScratchObjectDirty), (), (), ())
};
CONTENT_TYPE(DragBroom);

class DragCottonBud : public Leaning<DragScratchObjectDirty> {
  BOOST_DESCRIBE_CLASS(DragCottonBud, (DragScratchObjectDirty), (), (), ())
};
CONTENT_TYPE(DragCottonBud);

class DragWeldingMachine : public Leaning<DragAndDropByEventTrigger> {
  BOOST_DESCRIBE_CLASS(DragWeldingMachine, (DragAndDropByEventTrigger), (), (), ())
};
CONTENT_TYPE(DragWeldingMachine);

class DragBrush : public Leaning<DragScratchObjectDirty> {
 public:
  // The swing has no end of its own. It runs until the next Tilt() kills it, which a release or a
  // forced stop brings about with Tilt(0).
  void ShakeEffect() { Tilt(-30).Loops(-1, ELoop::BackAndForth).Ease(EEase::Linear); }

 protected:
  void Lean() override { ShakeEffect(); }

  BOOST_DESCRIBE_CLASS(DragBrush, (DragScratchObjectDirty), (), (), ())
};
CONTENT_TYPE(DragBrush);

// Its tool leaves through the bottom of the screen and comes back clean; only then is it over.
class ScratchResetDirtyStep : public ScratchStepPhase2 {
 protected:
  void Finish() override {
    DraggableObject& tool = ScratchObject();
    if (goPreventClick) goPreventClick->SetActive(true);
    // The difference is kept, not the old order, because every picture of the tool moves by it.
    // With a model at order 5 it is 95, so a picture at 7 goes to 102 and the pictures keep their
    // order among themselves.
    _raisedBy = _sortingOrderWhenDoneUsing - tool.Model().Order();
    RaiseTool(_raisedBy);
    // From here the tool moves by itself, so its drag events go before the first move starts.
    tool.RemoveAllEvent();
    DragObjectHelper::MoveObjectInScreen(tool, {0, -0.5f}, 0.5f, MoveType::Straight, AxisPriority::Y,
                                         {this, &ScratchResetDirtyStep::MoveBelowHome});
  }

 private:
  void RaiseTool(int orders) {
    for (const auto& picture : ScratchObject().Object().FindAll<Picture>())
      picture->SetOrder(picture->Order() + orders);
  }

  // A duration of 0 makes this a jump, done while the tool is out of sight, so that it comes back
  // up from under its resting place.
  void MoveBelowHome() {
    DragObjectHelper::MoveObjectInWorld(ScratchObject(), ScratchObject().InitResetPosition().XY(), 0,
                                        MoveType::Straight, AxisPriority::X,
                                        {this, &ScratchResetDirtyStep::ComeBackClean});
  }

  // The same amount is taken off again before the tool returns. The base Finish() waits for the
  // end of the way home, so the step is not over while the tool still moves.
  void ComeBackClean() {
    RaiseTool(-_raisedBy);
    _goDirtyInObject->Get<Picture>()->SetAlpha(0);
    ScratchObject().ResetPosition(0.5f, {this, [this] { ScratchStepPhase2::Finish(); }});
  }

  Ref<SceneObject> _goDirtyInObject;
  int _sortingOrderWhenDoneUsing = 100;  // on its way out
  int _raisedBy = 0;

  BOOST_DESCRIBE_CLASS(ScratchResetDirtyStep, (ScratchStepPhase2), (), (),
                       (_goDirtyInObject, _sortingOrderWhenDoneUsing))
};
CONTENT_TYPE(ScratchResetDirtyStep);

class CleanCamera : public StepBasePhase2 {
  BOOST_DESCRIBE_CLASS(CleanCamera, (StepBasePhase2), (), (), ())
};
CONTENT_TYPE(CleanCamera);

}  // namespace Tovari::FixingCameraLevel
