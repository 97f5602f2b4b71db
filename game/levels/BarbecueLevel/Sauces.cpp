/*
 * Covers the ways in which sauce gets onto the skewers, and the tools for it. In the dipping step
 * a skewer dropped on its target leaves the list, the others are locked, and SauceBottle plays the
 * dip as a coroutine that calls back when the skewer has gone off to the right. The spreading step
 * needs no input and ends with its cross-fade. The draggable tools only add a tilt, and for the
 * brush a wag and a sound, to the common drag.
 */
#include "game/kits/common/CrossFade.h"
#include "game/kits/phase/PlayingSoundInArea.h"
#include "game/kits/phase/StepBasePhase2.h"
#include "game/levels/BarbecueLevel/Props.h"

namespace BBQLevel {

namespace {

// Grab and release both tilt the same object and can come less than 0.2 seconds apart, hence
// Replace.
Tween Tilt(SceneObject& object, float angle) { return Turn(object, angle, 0.2f).Local().Replace(); }

}  // namespace

// The tall jar in which skewers are dipped.
class SauceBottle : public Component {
 public:
  void DoSauce(SkewerDrag& skewer, Callback<> onComplete) { Run(Dip(skewer, std::move(onComplete))); }

 private:
  // The skewer is held by a Ref of its own, since the coroutine runs on long after DoSauce has
  // returned. It moves over the jar, goes down, bobs twice by 0.5, rises and slides out, about 2.1
  // seconds in all. The callback comes last, when the skewer is already hidden.
  Task Dip(Ref<SkewerDrag> skewer, Callback<> onComplete) {
    float deep = _tfInBottle->Position().y;
    co_await Move(*skewer, _tfStart->Position(), 0.2f);
    co_await MoveY(*skewer, deep, 0.4f);
    _sequence =
        Sequence(*this).Then(MoveY(*skewer, deep + 0.5f, 0.2f)).Then(MoveY(*skewer, deep, 0.2f)).Loops(2);
    co_await _sequence;
    co_await MoveY(*skewer, _tfStart->Position().y, 0.2f);
    co_await SlideTo(*skewer, kRight);
    skewer->Object().SetActive(false);
    onComplete();
  }

  Ref<SceneObject> _tfStart;
  Ref<SceneObject> _tfInBottle;
  Tween _sequence;

  BOOST_DESCRIBE_CLASS(SauceBottle, (Component), (), (), (_tfStart, _tfInBottle))
};
CONTENT_TYPE(SauceBottle);

class PutSkewerInSauce : public StepBase {
 public:
  void StartStep() override {
    StepBase::StartStep();
    for (const Ref<SkewerDrag>& skewer : _skewerList) {
      auto letGo = [skewer] {
        Tilt(*skewer, 0);
        skewer->ResetPosition(true);
      };
      skewer->SetInitPosition();
      skewer->SetCallbackWithAction({this, [skewer] { Tilt(*skewer, -179); }}, {}, {this, letGo});
      skewer->SetCallbackDone({this, [this, skewer] { Dip(skewer); }});
    }
    SetActiveSkewers(true);
  }

 private:
  void SetActiveSkewers(bool canDrag) {
    for (const auto& skewer : _skewerList) skewer->SetActiveDrag(canDrag);
  }

  void Dip(Ref<SkewerDrag> skewer) {
    // Leaves the list before the dip, so that CheckComplete neither unlocks it again nor waits for
    // it. The others stay locked meanwhile, which keeps the jar to one skewer at a time.
    std::erase(_skewerList, skewer);
    SetActiveSkewers(false);
    Retire(*skewer);
    _sauceBottle->DoSauce(*skewer, {this, &PutSkewerInSauce::CheckComplete});
  }

  void CheckComplete() { _skewerList.empty() ? EndStep() : SetActiveSkewers(true); }

  std::vector<Ref<SkewerDrag>> _skewerList;  // still to dip
  Ref<SauceBottle> _sauceBottle;

  BOOST_DESCRIBE_CLASS(PutSkewerInSauce, (StepBase), (), (), (_skewerList, _sauceBottle))
};
CONTENT_TYPE(PutSkewerInSauce);

class SpraySauce : public StepBasePhase2 {
  BOOST_DESCRIBE_CLASS(SpraySauce, (StepBasePhase2), (), (), ())
};
CONTENT_TYPE(SpraySauce);

// The sauce soaks in by itself.
class SpreadSauce : public StepBase {
 public:
  void StartStep() override {
    StepBase::StartStep();
    // The fade ends the step, so _spreadTime is also the length of the step.
    CrossFade(*this, _sauceOnTopping, _sauceInTopping, _spreadTime).OnComplete({this, &Step::EndStep});
  }

 private:
  std::vector<Ref<Picture>> _sauceOnTopping;
  std::vector<Ref<Picture>> _sauceInTopping;
  float _spreadTime = 1;

  BOOST_DESCRIBE_CLASS(SpreadSauce, (StepBase), (), (), (_sauceOnTopping, _sauceInTopping, _spreadTime))
};
CONTENT_TYPE(SpreadSauce);

// It wags and sounds only once its turn has come.
class Brush : public DragAndDropByCollider {
 public:
  // Starts the wag and the sound at once, and leaves the flag set so that OnBeginDrag starts them
  // again at each later grab.
  void CanPlaySound() {
    _canPlaySound = true;
    ShakeEffect();
    _playingSoundInArea->PlaySound();
  }

 protected:
  void OnBeginDrag() override {
    DragAndDropByCollider::OnBeginDrag();
    RotateBrush();
    if (_canPlaySound) CanPlaySound();
  }

  void OnEndDrag() override {
    DragAndDropByCollider::OnEndDrag();
    Tilt(*this, 0);
    StopShake();
    _playingSoundInArea->StopSound();
  }

 private:
  void RotateBrush() { Tilt(*this, 25); }
  void ShakeEffect() {
    StopShake();
    // Endless, so only StopShake ends it. It turns the model holder and not the brush itself,
    // whose own angle belongs to Tilt.
    _shakeTween = Turn(*_tfModelHolder, 15, 0.2f).Local().Loops(-1, ELoop::BackAndForth);
  }
  void StopShake() {
    _shakeTween.Kill();
    // Kill can leave the holder at any angle of its swing. Set straight, the next shake starts
    // from rest and does not drift.
    _tfModelHolder->SetLocalAngles({});
  }

  Ref<PlayingSoundInArea> _playingSoundInArea;
  Ref<SceneObject> _tfModelHolder;
  bool _canPlaySound = false;
  Tween _shakeTween;

  BOOST_DESCRIBE_CLASS(Brush, (DragAndDropByCollider), (CanPlaySound), (),
                       (_playingSoundInArea, _tfModelHolder))
};
CONTENT_TYPE(Brush);

// Its nozzle points down while it is held.
class SauceBottleDrag : public DragAndDropByCollider {
 protected:
  void OnBeginDrag() override {
    DragAndDropByCollider::OnBeginDrag();
    Tilt(*this, 137);
  }
  void OnEndDrag() override {
    DragAndDropByCollider::OnEndDrag();
    Tilt(*this, 0);
  }

  BOOST_DESCRIBE_CLASS(SauceBottleDrag, (DragAndDropByCollider), (), (), ())
};
CONTENT_TYPE(SauceBottleDrag);

}  // namespace BBQLevel
