/*
 * Takes the skewers from an unlit stove to the place where they are served: the match lights the
 * coals, the skewers are laid on, a jar seasons them, they grill for a set time and the camera
 * moves over. Each step ends itself, whether from a drag callback, a count of taps or callbacks,
 * or the last link of a timed chain. The crackle of the fire ties two of them together through the
 * level controller: lighting the stove starts it, and the serving step stops it.
 */
#include "engine/canvas/Widgets.h"
#include "game/levels/CoconutWormLevel/CoconutWormLevel.h"
#include "game/levels/CoconutWormLevel/Props.h"
#include "game/shell/level/CameraController.h"

namespace Cooking::CoconutWormLevel {

// The match is struck on its box and held to the coals. It stays wherever it is let go.
class LightAFire : public WormStep {
 public:
  SceneObject& GOMatchStick() const { return matchstick->Object(); }

  void InitStep() override {
    goFire->SetActive(false);
    GOMatchStick().SetActive(false);
    matchstick->SetCanDrag(false);
    matchstick->GOFire().SetActive(false);
    matchstick->InitPosition();
    matchstick->SetGetLightCallback({this, &LightAFire::OnGetLight});
    matchstick->SetCallbackWithAction({this, [this] { HideTutorial(); }}, {}, {this, &LightAFire::OnRelease});
    matchstick->SetCallbackDone({this, &LightAFire::OnStoveLit});
  }

  void StartStep() override {
    TryNextHint();
    GOMatchStick().SetActive(true);
    // The hint, the base StartStep and the drag all wait for the match to arrive, so the step
    // isn't started while the match is still coming in.
    matchstick->StartPosition({this, [this] {
                                 tutorialEventHandler->PlayTutorial();
                                 StepBase::StartStep();
                                 matchstick->SetCanDrag(true);
                               }});
  }

 private:
  void OnGetLight() {
    Play(ESound::SFX_Matchstick);
    Buzz();
    matchstick->GOFire().SetActive(true);
    matchstick->FxFire().Play();
    Trace::Write("Fire");
  }

  void OnStoveLit() {
    // IsDone is false on the first call only, so a repeated call doesn't start the crackle again.
    // The test must stay above the line that sets the flag.
    if (!matchstick->IsDone) _wormLevelController->OnPlaySoundFire();
    goFire->SetActive(true);
    isInteractionDone = matchstick->IsDone = true;
  }

  // Lighting the stove doesn't end the step, letting go afterwards does. A release before that
  // changes nothing, so the player can pick the match up again and go on.
  void OnRelease() {
    if (!isInteractionDone) return;
    matchstick->SetCanDrag(false);
    matchstick->RemoveAllEvent();
    EndStep();
  }

  Ref<Matchstick> matchstick;
  Ref<SceneObject> goFire;
  Ref<WormLevelStepController> _wormLevelController = "/";

  BOOST_DESCRIBE_CLASS(LightAFire, (WormStep), (), (), (matchstick, goFire, _wormLevelController))
};
CONTENT_TYPE(LightAFire);

class PlacingSkewerOnGrill : public WormStep {
 public:
  void InitStep() override {
    goSmoke->SetActive(false);
    auto take = [this] {
      Buzz();
      HideTutorial();
    };
    for (const Ref<WormSkewer>& skewer : skewerList) {
      skewer->SetCanDrag(false);
      skewer->SetCallbackWithAction({this, take}, {}, {this, [skewer] { skewer->ResetPosition(); }});
      skewer->SetCallbackDone({this, [this, skewer] { OnPlaced(*skewer); }});
    }
  }

  void StartStep() override {
    TryNextHint();
    tutorialEventHandler->PlayTutorial();
    StepBase::StartStep();
    for (auto& skewer : skewerList) {
      skewer->SetInitPosition();
      skewer->SetCanDrag(true);
    }
  }

  void OnDisabled() override { Stop(ESound::SFX_Fire_Grilled); }

 private:
  // The carried skewer leaves the scene here: it is hidden, locked and stripped of its events, so
  // that the same one isn't placed and counted twice.
  void OnPlaced(WormSkewer& skewer) {
    Play(ESound::Worm_Put_Up);
    Buzz();
    wormSkewerController->SetActiveSingleWormSkewer();
    skewer.Object().SetActive(false);
    skewer.SetCanDrag(false);
    skewer.RemoveAllEvent();
    // With two skewers the first gives 1 < 2 and returns; the second gives 2 < 2, which is false,
    // and goes on to the smoke and the end. ssize is signed, like the counter.
    if (++_currentSkewerCount < std::ssize(skewerList)) return;
    goSmoke->SetActive(true);
    EndStep();
  }

  Ref<SceneObject> goSmoke;
  Ref<WormSkewerController> wormSkewerController;
  std::vector<Ref<WormSkewer>> skewerList;
  int _currentSkewerCount = 0;

  BOOST_DESCRIBE_CLASS(PlacingSkewerOnGrill, (WormStep), (), (), (goSmoke, wormSkewerController, skewerList))
};
CONTENT_TYPE(PlacingSkewerOnGrill);

// A jar is carried to one skewer and shaken by three taps. The template unlocks the jar when the hint shows.
class SprinklingSkewer : public WormStep {
 public:
  SceneObject& GOSpice() const { return spice->Object(); }

  void InitStep() override {
    spice->SetCanDrag(false);
    _buttonClick->OnClick.Add(this, &SprinklingSkewer::OnClickSoap);
    spice->SetCallbackWithAction({this, [] { Buzz(); }}, {}, {this, &SprinklingSkewer::OnJarReleased});
    StopOnPause(ESound::SFX_Sprinkling_Spice);
  }

  void StartStep() override {
    Step::StartStep();
    TryNextHint();
    tutorialEventHandler->PlayTutorial();
    GOSpice().SetActive(true);
  }

  // For a template in which one jar goes on to a second place.
  void OnDoneStick1() { GlideTo(*_tfMove2, 0.2f); }

 protected:
  void Finish() override {
    StepBase::Finish();
    Play(ESound::SFX_Blink);
  }

 private:
  // Whether the jar has arrived is judged by _tfItem and _tfTray. A miss sends it back; a hit
  // takes the drag away before the glide, so the player can't pull against the tween.
  void OnJarReleased() {
    if (!IsNear(*_tfItem, *_tfTray)) return spice->ResetPosition();
    spice->SetActiveDrag(false);
    GlideTo(*_tfMove, 0.5f);
  }

  // Taps open only when the glide is over: its callback sets _isInterac and shows the button that
  // OnClickSoap listens to.
  void GlideTo(const SceneObject& place, float seconds) {
    Move(*spice, place.Position(), seconds).OnComplete({this, [this] {
                                                          _isInterac = true;
                                                          _buttonClick->Object().SetActive(true);
                                                        }});
  }

  void OnClickSoap() {
    // The exchange uses up the permission to tap, so taps during a shake are dropped until Shake
    // gives it back.
    if (std::exchange(_isInterac, false) && _countSprinkle < 3) Run(Shake());
  }

  // The jar tips to 60 degrees, the puff grows and is set back to 0 so that it can grow again next
  // time, and the jar turns upright. The three awaited tweens take 0.2, 0.2 and 0.1 seconds, so a
  // new tap is accepted after about 0.5, and the shake itself is counted 0.2 later.
  Task Shake() {
    Play(ESound::SFX_Salt_Drop);
    spice->SetSoapLeft(true);
    co_await Turn(*spice, 60, 0.2f);
    DoScaleBakingSoda();
    co_await Scale(*_tfPepper, 1, 0.2f);
    _tfPepper->SetScale(0);
    co_await Turn(*spice, 0, 0.1f);
    spice->SetSoapLeft(false);
    _isInterac = true;
    co_await RealSeconds(0.2);
    CheckDoneSprinkle();
  }

  void DoScaleBakingSoda() {
    // The count goes up only at the end of a shake, so the first sees 0 and brings the grains to
    // 0.3, the second to 0.6 and the third to full size. These tweens aren't awaited and run
    // beside the puff.
    float size = _countSprinkle == 0 ? 0.3f : _countSprinkle == 1 ? 0.6f : 1;
    for (auto& grains : _isPepper ? _listPepperInWormLeft : _listPepperInWormRight)
      Scale(*grains, size, 0.2f);
  }

  void CheckDoneSprinkle() {
    // Testing for exactly 3 makes the step end once: 1 and 2 return, 3 hides the jar and ends it,
    // and a 4 would return as well.
    if (++_countSprinkle != 3) return;
    GOSpice().SetActive(false);
    EndStep();
  }

  Ref<Button> _buttonClick;
  Ref<Spice> spice;
  Ref<SceneObject> _tfItem;
  Ref<SceneObject> _tfTray;
  Ref<SceneObject> _tfMove;
  Ref<SceneObject> _tfMove2;
  Ref<SceneObject> _tfPepper;  // the puff that falls
  std::vector<Ref<SceneObject>> _listPepperInWormLeft;
  std::vector<Ref<SceneObject>> _listPepperInWormRight;
  bool _isPepper = false;   // it is the left list that grows
  bool _isInterac = false;  // a tap counts
  int _countSprinkle = 0;

  BOOST_DESCRIBE_CLASS(SprinklingSkewer, (WormStep), (OnDoneStick1), (),
                       (_buttonClick, spice, _tfItem, _tfTray, _tfMove, _tfMove2, _tfPepper,
                        _listPepperInWormLeft, _listPepperInWormRight, _isPepper))
};
CONTENT_TYPE(SprinklingSkewer);

class WaitingSkewerGrilled : public WormStep {
 public:
  void StartStep() override {
    // The picture fades in over the same grilledTime that the skewers are given, so the two keep
    // pace if the time is changed.
    Fade(*sprGrilledDirty, 1, grilledTime);
    wormSkewerController->SetGrilledSkewer(grilledTime, {this, &WaitingSkewerGrilled::OnGrilled});
    StepBase::StartStep();
  }

 private:
  void OnGrilled() {
    // Relies on one callback for each skewer in the list: with two, the first makes 1 and waits,
    // the second makes 2 and ends the step. An empty list would never match, as the count is
    // already 1 at the first call.
    if (++_currentSkewerGrilledDone == std::ssize(wormSkewerController->SkewerList())) EndStep();
  }

  Ref<WormSkewerController> wormSkewerController;
  Ref<Picture> sprGrilledDirty;
  float grilledTime = 5;
  int _currentSkewerGrilledDone = 0;

  BOOST_DESCRIBE_CLASS(WaitingSkewerGrilled, (WormStep), (), (),
                       (wormSkewerController, sprGrilledDirty, grilledTime))
};
CONTENT_TYPE(WaitingSkewerGrilled);

// The camera goes over to where the skewers are served. The player only watches.
class PullingToEat : public WormStep {
 public:
  void InitStep() override {
    eatingSkewer->SetCanDrag(false);
    eatingSkewer->SetCallbackDone({this, &PullingToEat::OnPulled});
  }

  // From here on it runs by itself: TransitionEndStep passes to Serve when the camera has moved,
  // Serve to Sparkle when the camera's size has changed, and Sparkle ends the step two seconds
  // later. Each link starts the next, so one that doesn't report back would hold up the level.
  void StartStep() override {
    StepBase::StartStep();
    Run(TransitionEndStep());
    MatchBox->SetActive(false);
  }

  // Tilts the skewer by 5 degrees and back, rests for 0.2 seconds and repeats. Loops(-1) has no
  // end of its own, so the handle is kept for Finish to kill.
  void ShakeEffect() {
    Sequence shake(*this);
    shake.Then(Turn(*eatingSkewer, -5, 0.5f).Local().Ease(EEase::Linear).Loops(2, ELoop::BackAndForth))
        .Wait(0.2f);
    _shakeSequence = shake.Loops(-1, ELoop::BackAndForth);
  }

  void EatWorm() {
    Play(ESound::SFX_Eat_Worm);
    for (auto& worm : eatingSkewer->GoEatingDisappearList()) worm->SetActive(false);
    Trace::Write(" Play Transition 2 ");
  }

 protected:
  void Finish() override {
    _shakeSequence.Kill();
    StepBase::Finish();
  }

 private:
  void OnPulled() {
    Play(ESound::phonecase_drop_item);
    tutorialEventHandler->EndTutorial();
    eatingSkewer->SetCanDrag(false);
    eatingSkewer->RemoveAllEvent();
  }

  Task TransitionEndStep() {
    _wormLevelController->OnStopSoundFire();
    Stop(ESound::SFX_Fire_Grilled);
    co_await RealSeconds(1.3);
    CameraController::Instance().DoLocalMoveX(7, 2, {this, [this] { Run(Serve()); }});
  }

  Task Serve() {
    co_await RealSeconds(0.2);
    _skewer2->SetActive(true);
    _skewer1->SetActive(true);
    co_await RealSeconds(0.5);
    _decorEnd->SetActive(true);
    co_await RealSeconds(1);
    CameraController::Instance().SetSizeWithTween(4, 1, 0, {this, &PullingToEat::Sparkle});
  }

  void Sparkle() {
    _blinkFx->Play();
    Play(ESound::SFX_Blink);
    AfterReal(2, [this] { EndStep(); });
  }

  Ref<EatingSkewer> eatingSkewer;
  Ref<SceneObject> _skewer1;
  Ref<SceneObject> _skewer2;
  Ref<SceneObject> _decorEnd;
  Ref<SceneObject> MatchBox;
  Ref<Effect> _blinkFx;
  Ref<WormLevelStepController> _wormLevelController = "/";
  Tween _shakeSequence;

  BOOST_DESCRIBE_CLASS(PullingToEat, (WormStep), (ShakeEffect, EatWorm), (),
                       (eatingSkewer, _skewer1, _skewer2, _decorEnd, MatchBox, _blinkFx,
                        _wormLevelController))
};
CONTENT_TYPE(PullingToEat);

}  // namespace Cooking::CoconutWormLevel
