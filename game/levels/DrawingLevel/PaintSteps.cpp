/*
 * Paints with a draggable brush that works on scratch cards through a binding, and reports when
 * such a brush enters a pot. Both steps lock the brush in InitStep, hand it out in StartStep, tilt
 * it while it is dragged, and look for completion only when the drag ends. StepBrushColor counts
 * any pick as correct, while StepPaint has its picks judged and ends the step through Current. The
 * drag listeners that StartStep adds are taken off again in Finish.
 */
#include "game/kits/condition/ScratchWithDraggable.h"
#include "game/levels/DrawingLevel/JudgingStep.h"
#include "game/shell/level/HeartHandler.h"

namespace LevelDrawingPicture {
namespace {

using Binding = CleanHeadphone::ScratchWithDraggable;

constexpr float kTilt = 30;  // of a brush in the hand

// Shared opening of both steps. It undoes the SetCantBack of InitStep, so the brush can go home
// when it is let go from here on.
void HandOut(Draggable& brush, Binding& binding) {
  HeartHandler::Instance().ReadyForNextStep();
  binding.Setup();
  binding.SetOffSet();
  brush.SetInteractable(true);
  brush.SetCanBack();
}

void Retire(Draggable& brush) {
  brush.SetCantBack();
  brush.Disable();
}

void FadeAway(SceneObject& brush) {
  // A brush without a picture has nothing to fade and is hidden at once. Otherwise it stays active
  // for the half second of the fade, and the callback hides it.
  Ref<Picture> picture = brush.Get<Picture>();
  if (!picture) return brush.SetActive(false);
  Fade(*picture, 0, 0.5f).OnComplete({&brush, [&brush] { brush.SetActive(false); }});
}

}  // namespace

// A pot of paint, which tells when the brush is dipped.
class CheckColorTrigger : public Component {
 public:
  Event<> OnColorTrigger;

  void SetColliderEnabled(bool isEnabled) { _collider->SetEnabled(isEnabled); }

  void OnTriggerEnter(Collider& other) override {
    // Nothing is remembered between entries, so a brush that leaves the pot and comes back raises
    // the event again.
    if (other.Object().Tag() == "Painting/Brush") OnColorTrigger.Raise();
  }

 private:
  Ref<Collider> _collider = ".";

  BOOST_DESCRIBE_CLASS(CheckColorTrigger, (Component), (OnColorTrigger, SetColliderEnabled), (), (_collider))
};
CONTENT_TYPE(CheckColorTrigger);

// The brush's cards are hidden until the template shows one, when it is dipped. To take it is never wrong.
class StepBrushColor : public ConditionStep {
 public:
  void InitStep() override { _paintDraggable->SetCantBack(); }

  void StartStep() override {
    ConditionStep::StartStep();
    _colorTrigger->SetColliderEnabled(true);
    HandOut(*_paintDraggable, *_scratchWithDraggable);
    // Comes after HandOut has set the binding up, so that hidden is the cards' state when the
    // first drag begins.
    _scratchWithDraggable->SetActiveScratchCards(false);
    _paintDraggable->OnBeginDrag.Add(this, &StepBrushColor::OnBeginDragCallback);
    _paintDraggable->OnEndDrag.Add(this, &StepBrushColor::OnEndDragCallback);
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    _paintDraggable->OnBeginDrag.Remove(this, &StepBrushColor::OnBeginDragCallback);
    _paintDraggable->OnEndDrag.Remove(this, &StepBrushColor::OnEndDragCallback);
    // There are two endings. With _isHideTool the brush is locked and fades away while the pot
    // stays; without it the pot leaves and the brush goes home, where it can't be picked up.
    if (_isHideTool) {
      Retire(*_paintDraggable);
      FadeAway(*_paintDraggable);
      return;
    }
    // By() makes the distance relative: a pot at x = 3 slides to -7. It is switched off only on
    // arrival, so the slide is seen to its end.
    MoveX(*_colorTrigger, -10, 0.5f).By().OnComplete({this, [this] {
                                                        _colorTrigger->Object().SetActive(false);
                                                      }});
    _paintDraggable->OnTimeout();
    _paintDraggable->ReturnToStartPosition();
    _paintDraggable->SetInteractable(false);
  }

 private:
  void OnBeginDragCallback() {
    HeartHandler::Instance().Correct();
    _paintDraggable->Object().SetAngle(kTilt);
  }

  void OnEndDragCallback() {
    _paintDraggable->Object().SetAngle(0);
    // A condition that is met in the middle of a stroke waits here for the release, so the brush
    // isn't taken out of the hand.
    if (IsStepCompleted()) EndStep();
  }

  Ref<Draggable> _paintDraggable;
  Ref<Binding> _scratchWithDraggable;
  Ref<CheckColorTrigger> _colorTrigger;
  bool _isHideTool = false;  // the brush goes at the end; otherwise the pot does

  BOOST_DESCRIBE_CLASS(StepBrushColor, (ConditionStep), (), (),
                       (_paintDraggable, _scratchWithDraggable, _colorTrigger, _isHideTool))
};
CONTENT_TYPE(StepBrushColor);

// With a brush that has its colour already.
class StepPaint : public JudgingStep {
 public:
  void InitStep() override {
    _paintDraggable->SetCantBack();
    // No home is given for the brush, whereas the sheet and the tape pass theirs with HomeOf.
    JudgePicksOf(*_paintDraggable, std::nullopt);
  }

  void StartStep() override {
    JudgingStep::StartStep();
    HandOut(*_paintDraggable, *_scratchWithDraggable);
    _paintDraggable->OnBeginDrag.Add(this, &StepPaint::OnBeginDragCallback);
    _paintDraggable->OnEndDrag.Add(this, &StepPaint::OnEndDragCallback);
  }

 protected:
  void Finish() override {
    _scratchWithDraggable->ClearInstantly();
    JudgingStep::Finish();
    StopJudging();
    _paintDraggable->OnBeginDrag.Remove(this, &StepPaint::OnBeginDragCallback);
    _paintDraggable->OnEndDrag.Remove(this, &StepPaint::OnEndDragCallback);
    FadeAway(*_paintDraggable);
  }

 private:
  void OnBeginDragCallback() { _paintDraggable->Object().SetAngle(kTilt); }

  void OnEndDragCallback() {
    _paintDraggable->Object().SetAngle(0);
    // The test and the call go to Current, not to this step. Without a current step, or with one
    // that isn't complete, the release only sets the brush upright.
    if (!Current || !Current->IsStepCompleted()) return;
    // Finish only fades the brush, so the locking has to happen here, before the step ends.
    Retire(*_paintDraggable);
    Current->EndStep();
  }

  Ref<Draggable> _paintDraggable;
  Ref<Binding> _scratchWithDraggable;

  BOOST_DESCRIBE_CLASS(StepPaint, (JudgingStep), (), (), (_paintDraggable, _scratchWithDraggable))
};
CONTENT_TYPE(StepPaint);

}  // namespace LevelDrawingPicture
