// Cream and sugar are poured on the cold plate.
#include "game/kits/common/TiltPour.h"
#include "game/kits/snapping/DragToPosition.h"
#include "game/levels/RolledIceCreamLevel/Feedback.h"
#include "game/shell/level/CameraController.h"

namespace Tovari::Brelmo::IceCream1 {

// A press lifts the lid by 2 and then fades it. Opened turns true between the two, so CreamBottle
// may pour while the lid is still fading.
class CreamLid : public Component {
 public:
  bool Opened = false;

  void OnColliderDown() override {
    // A second press during the lift finds _opening set, and a later one finds Opened, so the lid
    // can't be lifted twice.
    if (!Opened && !_opening) _opening = Run(Open());
  }

 private:
  Task Open() {
    Play(ESound::SFX_Open_Cap);
    co_await MoveY(*this, LocalPosition().y + 2, 0.2f).Local();
    Opened = true;
    co_await Fade(*_srLid, 0, 0.2f);
    Object().SetActive(false);
  }

  Ref<Picture> _srLid = ".";
  Running _opening;

  BOOST_DESCRIBE_CLASS(CreamLid, (Component), (Opened), (), (_srLid))
};
CONTENT_TYPE(CreamLid);

// Carried into a trigger named "PourPos" it stays there, and pours while it is held and open.
class CreamBottle : public DragToPosition {
 public:
  Event<> _PourAction;
  Event<> _StopPourAction;
  // It has left the hand for its spot.
  Event<> OnReachSpot;

  void Pour() {
    // The flag is set before the lid is looked at. A press on a closed bottle therefore counts as
    // pouring too, and its release still raises _StopPourAction, though no stream was started.
    if (std::exchange(_isPouring, true) || !_lid->Opened) return;
    TiltPour::Of(*this).Start();
  }
  // Without a pour under way this returns at once, and the callback is dropped without being
  // called.
  void StopPour(Callback<> callback = {}) {
    if (!std::exchange(_isPouring, false)) return;
    TiltPour::Of(*this).Stop(std::move(callback));
    _StopPourAction.Raise();
  }
  void ForceStopPour() {
    if (_done || !std::exchange(_isPouring, false)) return;
    TiltPour::Of(*this).StopAtOnce();
    _StopPourAction.Raise();
  }
  void SetDone() { _done = true; }
  void OnRest(bool rests) override {
    if (rests) OnColliderUp();
  }

  void OnWake() override {
    _tfPour->SetScale(0);
    TiltPour& pour = TiltPour::Of(*this).Set({.vessel = _tfBottle,
                                              .stream = _tfPour,
                                              .angle = 60,
                                              .tiltSeconds = 0.25f,
                                              .size = {1.15f, 1.15f, 1.15f},
                                              .growSeconds = 1,
                                              .pulseSize = {1, 1, 1},
                                              .pulseSeconds = 0.25f,
                                              .sound = ESound::SFX_Pour_Oil,
                                              .soundWaitsForStream = true,
                                              .backSeconds = 0.25f});
    // Only the start of the flow is passed on, so filling begins with the stream and not with the
    // press. The stop is raised by StopPour and ForceStopPour instead.
    pour.OnPouring.Add(this, [this](bool flows) {
      if (flows) _PourAction.Raise();
    });
  }

  void OnFrame() override {
    // From the moment the spot is reached the base class's frame step is skipped, which leaves the
    // position to the move onto the spot and to OnColliderUp.
    if (!_onPos) DragToPosition::OnFrame();
  }

  void OnTriggerEnter(Collider& other) override {
    if (_onPos || other.Object().Name() != "PourPos") return;
    _onPos = true;
    // Switched off for the half second of the move and on again when it completes, so that a new
    // press can't start pouring before the bottle is in place.
    SetInteractable(false);
    OnReachSpot.Raise();
    Move(*this, _tfPourPos->Position(), 0.5f).Replace().OnComplete({this, [this] { SetInteractable(true); }});
  }

  void OnColliderDown() override {
    if (_done) return;
    DragToPosition::OnColliderDown();
    // The base class may refuse the drag, so IsDragging is asked after its call. Before the spot
    // is reached a press only carries the bottle.
    if (_onPos && IsDragging()) Pour();
  }

  // One that isn't held may be on its way in or out, and must go on.
  void OnColliderUp() override {
    if (!IsDragging()) return;
    DragToPosition::OnColliderUp();
    if (!_onPos) return ForceStopPour();
    SetPosition(_tfPourPos->Position());
    StopPour();
  }

 private:
  Ref<SceneObject> _tfBottle;
  Ref<SceneObject> _tfPour;
  Ref<SceneObject> _tfPourPos;
  Ref<CreamLid> _lid;
  bool _isPouring = false;
  bool _onPos = false;

  BOOST_DESCRIBE_CLASS(CreamBottle, (DragToPosition), (_PourAction, _StopPourAction, OnReachSpot, SetDone),
                       (), (_tfBottle, _tfPour, _tfPourPos, _lid, _onPos))
};
CONTENT_TYPE(CreamBottle);

// A bottle comes, fills something while it pours, and leaves when that is full. The template binds
// `OnCondition` and `OnOutCondition` to the start and the stop of its pouring.
class PourStep : public Step {
 public:
  void InitStep() override {
    // Each stop of the pouring asks whether the fill is complete; a stop before that leaves the
    // step running for another pour.
    Bottle()._StopPourAction.Add(this, &PourStep::CheckDoneCondition);
    Park(Bottle(), *_tfHidePos);
    _tfPour->SetScale(0);
    _goPourPos->SetActive(false);
  }
  void StartStep() override {
    Step::StartStep();
    _goPourPos->SetActive(true);
    Run(BringBottle());
  }
  // Each pour starts a new tween from the level reached so far. As it runs at a speed, Step1's
  // fill stopped at alpha 0.4 needs another 0.6 seconds, not a whole second.
  void OnCondition() { _filling = FillUp().AtSpeed().OnComplete({this, &PourStep::OnFull}); }
  void OnOutCondition() { _filling.Kill(); }

 protected:
  virtual CreamBottle& Bottle() const = 0;
  virtual Tween FillUp() = 0;  // with its speed in place of a time
  virtual bool IsFull() const = 0;

  // The base class's Finish is put off until the bottle has left, one second later, in
  // OnBottleGone. The state is set to Done here so that it doesn't read as playing during that
  // move.
  void Finish() override {
    stepState = ::StepState::Done;
    Bottle().SetDone();
    Bottle().ForceStopPour();
    Bottle().SetInteractable(false);
    _goPourPos->SetActive(false);
    Move(Bottle(), _tfHidePos->Position(), 1).OnComplete({this, &PourStep::OnBottleGone});
  }

  Ref<SceneObject> _goPourPos;
  Ref<SceneObject> _tfShowPos;
  Ref<SceneObject> _tfHidePos;
  Ref<SceneObject> _tfPour;

 private:
  Task BringBottle() {
    co_await Move(Bottle(), _tfShowPos->Position(), 1).Ease(EEase::Linear);
    // Offered after the slide has ended, when the bottle stands at its show position.
    Bottle().Offer();
  }
  // The fill can complete while the bottle is still held. StopPour raises _StopPourAction, which
  // leads to CheckDoneCondition and so to the end of the step without waiting for the release;
  // SetDone makes later presses do nothing.
  void OnFull() {
    Bottle().StopPour();
    Bottle().SetDone();
  }
  void CheckDoneCondition() {
    if (!IsFull()) return;
    // Removed at the first full reading, or a further stop within the quarter second would
    // schedule EndStep again.
    Bottle()._StopPourAction.Remove(this, &PourStep::CheckDoneCondition);
    After(0.25f, [this] { EndStep(); });
  }
  void OnBottleGone() {
    Step::Finish();
    Bottle().Object().SetActive(false);
  }

  Tween _filling;

  BOOST_DESCRIBE_CLASS(PourStep, (Step), (OnCondition, OnOutCondition),
                       (_goPourPos, _tfShowPos, _tfHidePos, _tfPour), ())
};
CONTENT_TYPE(PourStep);

class Step1 : public PourStep {
 public:
  void InitStep() override {
    PourStep::InitStep();
    _srPourDone->SetAlpha(0);
  }
  void StartStep() override {
    // The camera takes a second to reach local x 0, and only then does the bottle set out. The
    // base is named explicitly, since a plain StartStep would come back here.
    CameraController::Instance().DoLocalMoveX(0, 1, {this, [this] { PourStep::StartStep(); }});
  }

 private:
  CreamBottle& Bottle() const override { return *_creamBottle; }
  Tween FillUp() override { return Fade(*_srPourDone, 1, 1); }
  bool IsFull() const override { return _srPourDone->Alpha() >= 1; }

  Ref<CreamBottle> _creamBottle;
  Ref<Picture> _srPourDone;

  BOOST_DESCRIBE_CLASS(Step1, (PourStep), (), (), (_creamBottle, _srPourDone))
};
CONTENT_TYPE(Step1);

class Step2 : public PourStep {
  CreamBottle& Bottle() const override { return *_sugarBottle; }
  // The scale of _tfPour is both what grows and what IsFull measures. PourStep sets it to 0 at the
  // start, so at 0.75 a second a full pour takes about 1.33 seconds in all.
  Tween FillUp() override { return Scale(*_tfPour, 1, 0.75f); }
  bool IsFull() const override { return _tfPour->Scale().x >= 1; }

  Ref<CreamBottle> _sugarBottle;

  BOOST_DESCRIBE_CLASS(Step2, (PourStep), (), (), (_sugarBottle))
};
CONTENT_TYPE(Step2);

}  // namespace Tovari::Brelmo::IceCream1
