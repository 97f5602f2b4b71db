/*
 * Runs the steps in which a dragged tool works on a scratch surface. CardStep judges each pick
 * from InitStep on, and from StartStep on it also turns the held tool and checks on release
 * whether the step is complete. The subclasses decide in Finish what becomes of the surface:
 * StepScratch and StepPutty clear the rest, StepPencil fills it. Each Finish path also drops the
 * drag handlers and fades the tool out.
 */
#include "game/kits/common/PickJudge.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/condition/Draggable.h"
#include "game/kits/condition/ScratchWithDraggable.h"
#include "game/shell/level/HeartHandler.h"

namespace Quilmar::LevelTreasure {

// A step whose tool works on cards. The tool lies ready from the start, and fades away when it is done.
class CardStep : public Vessar::ConditionStep {
 public:
  void InitStep() override {
    ConditionStep::InitStep();
    // Added before the step starts, so that a pick made too early is judged as well, as a wrong
    // one.
    _draggable->OnBeginDrag.Add(this, &CardStep::OnCorrectStep);
    _draggable->SetCantBack();
  }

  void StartStep() override {
    ConditionStep::StartStep();
    HeartHandler::Instance().ReadyForNextStep();
    _draggable->OnBeginDrag.Add(this, &CardStep::OnBeginDrag);
    _draggable->OnEndDrag.Add(this, &CardStep::OnEndDrag);
    _draggable->SetCanBack();
    _draggable->SetInteractable(true);
    _scratchWithDraggable->Setup();
    _scratchWithDraggable->SetOffSet();
  }

 protected:
  // How the tool is turned in the hand, if at all.
  virtual std::optional<float> HeldAngle() const { return 30; }

  // Undoes the handlers of both InitStep and StartStep. CardStep does not call it itself, so a
  // subclass has to do so in its Finish.
  void StopListening() {
    _draggable->OnBeginDrag.Remove(this, &CardStep::OnCorrectStep);
    _draggable->OnBeginDrag.Remove(this, &CardStep::OnBeginDrag);
    _draggable->OnEndDrag.Remove(this, &CardStep::OnEndDrag);
  }

  void HideTool() {
    _draggable->SetCantBack();
    _draggable->Disable();
    Ref<Picture> picture = _draggable->Object().Get<Picture>();
    // A tool without a picture has nothing to fade: it is disabled but stays active.
    if (!picture) return;
    Fade(*picture, 0, 0.5f).OnComplete({this, [this] { _draggable->Object().SetActive(false); }});
  }

  Ref<Vessar::Draggable> _draggable;
  Ref<CleanHeadphone::ScratchWithDraggable> _scratchWithDraggable;

 private:
  void OnCorrectStep() { _judge.Judge(stepState == ::StepState::Playing, *_draggable); }

  void OnBeginDrag() {
    std::optional<float> angle = HeldAngle();
    if (!angle) return;
    // A tween still running on the tool would pull against the new turn.
    KillTweens(_draggable->Object());
    Turn(*_draggable, *angle, 0.2f);
  }

  // The angle is set at once, not turned back. If the tool is let go 0.1 seconds into the 0.2
  // second turn, killing the tween keeps it from going on to the held angle.
  void OnEndDrag() {
    if (HeldAngle()) {
      KillTweens(_draggable->Object());
      _draggable->Object().SetAngle(0);
    }
    // Work finished while the tool is still held is noticed here only when it is let go.
    if (IsStepCompleted()) EndStep();
  }

  PickJudge _judge;

  BOOST_DESCRIBE_CLASS(CardStep, (Vessar::ConditionStep), (), (_draggable, _scratchWithDraggable), ())
};
CONTENT_TYPE(CardStep);

// The tool brings its cards out; at the end all of them is there.
class StepScratch : public CardStep {
 protected:
  std::optional<float> HeldAngle() const override {
    // With no angle, CardStep neither turns the tool on a pick nor resets it on a release.
    return _isRotateWhenPickup ? std::optional(_angleRotate) : std::nullopt;
  }

  void Finish() override {
    StopListening();
    // Whatever the player left over is cleared in one go, so the result does not depend on how
    // thoroughly they worked.
    _scratchWithDraggable->ClearInstantly();
    CardStep::Finish();
    HideTool();
  }

 private:
  bool _isRotateWhenPickup = true;
  float _angleRotate = 30;

  BOOST_DESCRIBE_CLASS(StepScratch, (CardStep), (), (), (_isRotateWhenPickup, _angleRotate))
};
CONTENT_TYPE(StepScratch);

// The putty is spread over a stencil.
class StepPutty : public StepScratch {
 public:
  void StartStep() override {
    StepScratch::StartStep();
    _sunflowerTemp->SetActive(true);
  }

 protected:
  void Finish() override {
    // The stencil goes first; the call below then clears the surface and hides the tool.
    _sunflowerTemp->SetActive(false);
    StepScratch::Finish();
  }

 private:
  Ref<SceneObject> _sunflowerTemp;

  BOOST_DESCRIBE_CLASS(StepPutty, (StepScratch), (), (), (_sunflowerTemp))
};
CONTENT_TYPE(StepPutty);

// The pencil wears its cards away, and the red below them shows.
class StepPencil : public CardStep {
 public:
  void InitStep() override {
    CardStep::InitStep();
    // Kept hidden until StartStep, so that the red does not show before the pencil is in use.
    _redColorSprite->SetActive(false);
  }

  void StartStep() override {
    CardStep::StartStep();
    _redColorSprite->SetActive(true);
  }

 protected:
  void Finish() override {
    CardStep::Finish();
    StopListening();
    _scratchWithDraggable->FillInstantly();
    HideTool();
  }

 private:
  Ref<SceneObject> _redColorSprite;

  BOOST_DESCRIBE_CLASS(StepPencil, (CardStep), (), (), (_redColorSprite))
};
CONTENT_TYPE(StepPencil);

}  // namespace Quilmar::LevelTreasure
