/*
 * Holds the steps played by dragging one tool: rinsing the shell, pouring onion oil and brushing
 * on sauce. DragStep turns the start of a drag, the frames in which the tool is held and its
 * release into three hooks, and the steps compare a point on the tool with the bounds of a
 * picture. Rinsing lets a paused fade run while the tool is in place, pouring needs one pickup and
 * one release over the bowl, and brushing repeats pickup and placing for each slot. Finish removes
 * the drag listeners and puts the tool away.
 */
#include "game/kits/common/CrossFade.h"
#include "game/kits/common/PlaySound.h"
#include "game/kits/common/SoundNamed.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/condition/Draggable.h"
#include "game/shell/level/CameraController.h"

namespace LevelScallop {

// A step that is played with one tool, and watches it while it is held.
class DragStep : public Vessar::ConditionStep {
 public:
  void InitStep() override {
    ConditionStep::InitStep();
    // Going back is off until StartStep turns it on, so it belongs to the time when the step is
    // played.
    _draggable->SetCantBack();
  }

  void StartStep() override {
    ConditionStep::StartStep();
    _draggable->SetCanBack();
    _draggable->ResetStartPosition();
    _draggable->OnBeginDrag.Add(this, &DragStep::OnBeginDrag);
    _draggable->OnEndDrag.Add(this, &DragStep::OnEndDrag);
  }

  // A subclass that overrides this must call it, or OnHeld no longer runs.
  void OnFrame() override {
    if (IsWorking()) OnHeld();
  }

 protected:
  static constexpr float kTurnSeconds = 0.2f;

  virtual void OnBeginDrag() = 0;
  virtual void OnHeld() = 0;
  virtual void OnEndDrag() = 0;

  void Finish() override {
    ConditionStep::Finish();
    _draggable->OnBeginDrag.Remove(this, &DragStep::OnBeginDrag);
    _draggable->OnEndDrag.Remove(this, &DragStep::OnEndDrag);
  }

  bool IsWorking() const { return stepState == ::StepState::Playing && _draggable->IsDragging(); }
  // The point is an object carried by the tool. Its position is used even while it is hidden,
  // which is how an empty spoon or brush finds its bowl.
  static bool IsIn(const Picture& zone, const SceneObject& point) {
    return CameraController::IsWithinBounds(zone, point.Position());
  }
  // Whatever else the tool was doing ends.
  Tween Tilt(float angle, float seconds = kTurnSeconds) {
    // This ends moves of the tool too, along with what waits for their completion, so a move that
    // should go with a tilt has to be started after it.
    KillTweens(_draggable->Object());
    return Turn(*_draggable, angle, seconds).Local();
  }

  Ref<Vessar::Draggable> _draggable;

  BOOST_DESCRIBE_CLASS(DragStep, (Vessar::ConditionStep), (), (_draggable), ())
};
CONTENT_TYPE(DragStep);

// The shell gets clean while the water runs over it.
class StepCleanInside : public DragStep {
 public:
  void StartStep() override {
    DragStep::StartStep();
    // Nothing fades out, hence the empty list. The fade runs in the time spent over the target, so
    // with a duration of 2, 0.8 s there, a pause and another 1.2 s complete it.
    _sequence = CrossFade(*this, std::vector<Ref<Picture>>(), _waterSprites, _duration)
                    .OnComplete({this, &StepCleanInside::OnCleanCompleted})
                    .Paused();
  }

  void OnDisabled() override {
    if (_waterFlow) _waterFlow->SetActive(false);
    // A killed sequence can't complete later and end a step that is disabled.
    _sequence.Kill();
  }

 protected:
  void OnBeginDrag() override {
    _waterFlow->SetActive(true);
    _waterSound->Play();
  }

  void OnHeld() override { IsIn(*_targetSr, *_checkPos) ? _sequence.Resume() : _sequence.Pause(); }

  void OnEndDrag() override {
    _waterFlow->SetActive(false);
    _waterSound->Stop();
    _sequence.Pause();
  }

  void Finish() override {
    DragStep::Finish();
    _draggable->Object().SetActive(false);
  }

 private:
  void OnCleanCompleted() {
    _draggable->Lock();
    // The finger may still be down when the fade completes, so the water and its sound are stopped
    // by hand here.
    OnEndDrag();
    MoveX(*_draggable, 10, 0.5f).OnComplete({this, &Step::EndStep});
  }

  Ref<SceneObject> _checkPos;
  Ref<Picture> _targetSr;
  Ref<SceneObject> _waterFlow;
  Ref<PlaySound> _waterSound;
  float _duration = 2;
  std::vector<Ref<Picture>> _waterSprites;
  Tween _sequence;

  BOOST_DESCRIBE_CLASS(StepCleanInside, (DragStep), (), (),
                       (_checkPos, _targetSr, _waterFlow, _waterSound, _duration, _waterSprites))
};
CONTENT_TYPE(StepCleanInside);

// The spoon fills in the pan, and pours when it is let go over the bowl.
class StepPourOnionOil : public DragStep {
 public:
  void StartStep() override {
    DragStep::StartStep();
    // The layers fill one after another, 0.5 s each, so three take 1.5 s. Pour sets this going,
    // and its completion ends the step.
    Sequence fills(*this);
    for (const auto& layer : _onionBowls) fills.Then(Fade(*layer, 1, 0.5f));
    _sequence = fills.OnComplete({this, &Step::EndStep}).Paused();
  }

 protected:
  void OnBeginDrag() override { Tilt(35); }

  void OnHeld() override {
    if (!IsLoaded() && IsIn(*_panSr, *_onionInTool)) HandlePickup();
  }

  void OnEndDrag() override {
    // IsWorking asks whether the tool is being dragged, so placing depends on this event being
    // raised while that is still true.
    if (!IsWorking()) return;
    if (IsLoaded() && IsIn(*_bowlSr, *_onionInTool)) return HandlePlace();
    // A release elsewhere keeps the load, and the next drag can carry it on to the bowl.
    Tilt(0);
  }

  void Finish() override {
    DragStep::Finish();
    _draggable->Object().SetActive(false);
  }

  // An override has to call onCompleted in the end, since Pour hangs on it.
  virtual void MoveToTarget(Callback<> onCompleted) {
    _draggable->SetInteractable(false);
    // The tilt comes first because it kills the tool's tweens. After the move it would take that
    // away, and Pour would not run.
    Tilt(_objTarget->Angle(), 0.5f);
    Move(*_draggable, _objTarget->Position(), 0.5f).OnComplete(std::move(onCompleted));
  }

 private:
  bool IsLoaded() const { return _onionInTool->Object().IsActive(); }

  void HandlePickup() {
    PlayIfAny(ESound::SFX_Sauce_Apply);
    _onionInTool->Object().SetActive(true);
    _onionOil2->Object().SetActive(false);
    _onionOil1->SetAlpha(1);
    Tilt(55).OnComplete({this, [this] { Tilt(35); }});
  }

  void HandlePlace() {
    // A second release can't start another pour.
    if (std::exchange(_isPlace, true)) return;
    _draggable->SetCantBack();
    MoveToTarget({this, &StepPourOnionOil::Pour});
  }

  void Pour() {
    PlayIfAny(ESound::SFX_Sauce_Apply);
    // The spoon tips 15 degrees past the target's angle, so from 20 to 35. The bowl's layers
    // decide when the step ends: with two of them that is after 1 s, before the spoon's 1.5 s fade
    // is over.
    Turn(*_draggable, _objTarget->Angle() + 15, 0.8f);
    Fade(*_onionInTool, 0, 1.5f);
    _sequence.Resume();
  }

  Ref<Picture> _panSr;
  Ref<Picture> _bowlSr;
  Ref<Picture> _onionInTool;
  Ref<SceneObject> _objTarget;
  Ref<Picture> _onionOil1;  // what is left in the pan
  Ref<Picture> _onionOil2;  // what was in it
  bool _isPlace = false;
  std::vector<Ref<Picture>> _onionBowls;
  Tween _sequence;

  BOOST_DESCRIBE_CLASS(StepPourOnionOil, (DragStep), (), (),
                       (_panSr, _bowlSr, _onionInTool, _objTarget, _onionOil1, _onionOil2, _onionBowls))
};
CONTENT_TYPE(StepPourOnionOil);

// The brush is dipped once for each shell.
class StepSpreadSauce : public DragStep {
 public:
  struct SlotInfor {
    Ref<Picture> TargetSr;
    Ref<Picture> EquipObject;
    bool IsEquipped = false;
    BOOST_DESCRIBE_CLASS(SlotInfor, (), (TargetSr, EquipObject), (), ())
  };

  // Ends the step however many slots are filled.
  void HandleCompleted() { EndStep(); }

 protected:
  void OnBeginDrag() override { Tilt(45); }

  void OnHeld() override {
    if (_count >= std::ssize(_slots)) return;
    if (!_hasSauceInTool) {
      if (IsIn(*_bowlSr, *_sauceInTool)) HandlePickup();
      return;
    }
    // Where targets overlap, the earlier unfilled slot in the list wins.
    auto slot = std::ranges::find_if(_slots, [this](const SlotInfor& one) {
      return !one.IsEquipped && IsIn(*one.TargetSr, *_sauceInTool);
    });
    if (slot != _slots.end() && !_placing) HandlePlace(*slot);
  }

  void OnEndDrag() override {
    Tilt(0);
    EmptyTool();
  }

  void Finish() override {
    // Raised by hand so that this step's own OnEndDrag levels and empties the brush. It must come
    // before DragStep::Finish, which removes that listener.
    _draggable->OnEndDrag.Raise();
    _draggable->SetInteractable(false);
    _draggable->ReturnToStartPosition();
    DragStep::Finish();
  }

 private:
  void EmptyTool() {
    _sauceInTool->Object().SetActive(false);
    _hasSauceInTool = false;
    _placing = false;
  }

  void HandlePickup() {
    PlayIfAny(ESound::SFX_Sauce_Apply);
    // Set before the tilt ends, or OnHeld would start a pickup in every frame. The sauce is seen
    // after the tilt; a release before then kills the tilt and clears the flag.
    _hasSauceInTool = true;
    Tilt(60).OnComplete({this, [this] {
                           _sauceInTool->Object().SetActive(true);
                           Tilt(45);
                         }});
  }

  // A release ends the turn of the brush, but not what it brings: so that waits by itself.
  void HandlePlace(SlotInfor& slot) {
    _placing = true;
    Tilt(60);
    // The slot is held by reference, so _slots must not be resized during the wait.
    After(kTurnSeconds, [this, &slot] {
      // A release clears _placing while this still waits, so the slot's own flag keeps it from
      // being counted twice.
      if (std::exchange(slot.IsEquipped, true)) return;
      PlayIfAny(ESound::SFX_Sauce_Apply);
      // After a release the brush is already turning to 0, and this tilt would undo that.
      if (_draggable->IsDragging()) Tilt(45);
      EmptyTool();
      slot.EquipObject->Object().SetActive(true);
      if (++_count == std::ssize(_slots)) EndStep();
    });
  }

  Ref<Picture> _bowlSr;
  Ref<Picture> _sauceInTool;
  std::vector<SlotInfor> _slots;
  int _count = 0;
  bool _hasSauceInTool = false;
  bool _placing = false;

  BOOST_DESCRIBE_CLASS(StepSpreadSauce, (DragStep), (HandleCompleted), (), (_bowlSr, _sauceInTool, _slots))
};
CONTENT_TYPE(StepSpreadSauce);

}  // namespace LevelScallop
