/*
 * Runs the four steps in which something is poured into or set on the glass. A pouring step brings
 * in a draggable vessel, swaps it at the cup for a BottleWater, and lets that object's events
 * drive the rest. The shared base class ties the colour change of the cup to those events: it
 * starts paused, runs while liquid flows, and stands still in between. The derived steps supply
 * the pictures and the tidying up. The lemon step stands apart and delays its own finish for a
 * closing effect.
 */
#include "engine/draw/Effect.h"
#include "game/framework/LevelRest.h"
#include "game/kits/common/CrossFade.h"
#include "game/kits/placing/BottleWater.h"
#include "game/levels/BubbleTeaLevel/Moves.h"
#include "game/shell/level/CameraController.h"

// Water, milk and the finished tea are poured, and a lemon crowns the glass.
namespace Tovari::Brelmo::BobaTea {

// A vessel as it is carried. Above the cup a `BottleWater` takes its place.
class Kettle : public ShadowedItem {
 public:
  void Pour() { Run(Tilt()); }

  // Tilt leaves an endless tween on the stream, which would work against the shrinking, so it is
  // killed first. The bottle waits 0.5 s for the stream to vanish before it turns upright, and the
  // callback comes after about 1 s.
  void StopPour(Callback<> callback) {
    KillTweens(*_tfPour);
    Scale(*_tfPour, 0, 0.5f);
    Turn(*_tfBottle, 0, 0.5f).Local().Delay(0.5f).OnComplete(std::move(callback));
  }

  // No stream shows until Tilt lets it grow.
  void OnWake() override { _tfPour->SetScale(0); }

 private:
  // Each await holds back the next line: the bottle tilts, then the stream shoots out to 1.15. The
  // last tween swings between 1.15 and 1 for ever, so it is not awaited.
  Task Tilt() {
    co_await Turn(*_tfBottle, 60, 0.5f).Local();
    co_await Scale(*_tfPour, 1.15f, 0.5f);
    Scale(*_tfPour, 1, 0.25f).Ease(EEase::Linear).Loops(-1, ELoop::BackAndForth);
  }

  Place _tfBottle, _tfPour;

  BOOST_DESCRIBE_CLASS(Kettle, (ShadowedItem), (Pour, StopPour), (), (_tfBottle, _tfPour))
};
CONTENT_TYPE(Kettle);

// Adds nothing to Kettle but a type of its own, which the milk and tea fields of later steps ask
// for.
class Milk : public Kettle {
  BOOST_DESCRIBE_CLASS(Milk, (Kettle), (), (), ())
};
CONTENT_TYPE(Milk);

// A vessel is brought to the cup and held; the cup's colours change only while it flows.
class PouringStep : public Step {
 protected:
  void BringIn(Kettle& vessel) { OfferAfter(Move(vessel, _tfShowPos->Position(), 1), vessel); }

  // The colours are paused as soon as they are handed over, and OnPouring sets them going. Their
  // progress thus measures the time poured, not the time since the step began.
  void Listen(BottleWater& bottle, Tween colours) {
    _listeners.Add(&bottle, bottle.OnPouring, this, &PouringStep::OnPouring);
    _listeners.Add(&bottle, bottle.OnPausePouring, this, &PouringStep::OnPausePouring);
    _listeners.Add(&bottle, bottle.OnPourCompleted, this, &PouringStep::OnPourCompleted);
    _sequence = colours.Paused();
  }

  // The vessel can't be dragged again during the half second it needs to reach its place; then the
  // pouring object appears where it vanishes. Both are captured by reference and must outlive that
  // move.
  void Exchange(Kettle& vessel, const Place& place, BottleWater& bottle) {
    Play(ESound::drop);
    vessel.SetInteractable(false);
    Move(vessel, place->Position(), 0.5f).OnComplete({this, [&vessel, &bottle] {
                                                        vessel.Object().SetActive(false);
                                                        bottle.Object().SetActive(true);
                                                      }});
  }

  virtual void OnPouring() {
    _sequence.Resume();
    // The exchange clears the flag as it reads it, so pausing and pouring again does not repeat
    // the first-pour effects.
    if (std::exchange(_isFirstPour, false)) OnFirstPour();
    Play(ESound::SFX_CupCake_PourWater);
  }

  virtual void OnFirstPour() {}

  virtual void OnPausePouring() {
    _sequence.Pause();
    Silence(ESound::SFX_CupCake_PourWater);
  }

  virtual void OnPourCompleted() {
    Silence(ESound::SFX_CupCake_PourWater);
    // The short delay leaves the full cup in view for a moment. PutAway runs before EndStep, while
    // the step is still open.
    AfterReal(_delayComplete, [this] {
      PutAway();
      EndStep();
    });
  }

  virtual void PutAway() {}

  void Finish() override {
    Step::Finish();
    // Ends the subscriptions made in Listen, so later pouring events no longer reach this step.
    _listeners.End();
  }

  static constexpr float kShade = 0.75f;  // seconds from one picture of the cup to the next
  Place _tfShowPos, _tfHidePos;

 private:
  float _delayComplete = 0.3f;
  bool _isFirstPour = true;
  Tween _sequence;
  Listeners _listeners;

  BOOST_DESCRIBE_CLASS(PouringStep, (Step), (), (_tfShowPos, _tfHidePos), (_delayComplete))
};
CONTENT_TYPE(PouringStep);

// Hot water runs through the sock.
class Step5 : public PouringStep {
 public:
  // Sets the cup back to plain sugar, with the three tea pictures there but transparent, ready for
  // the crossfades.
  void InitStep() override {
    Hide({&*_goWetSock, &*_goSmoke});
    _srSugar->SetAlpha(1);
    for (const Ref<Picture>& tea : {_srTea1, _srTea2, _srTea3}) tea->SetAlpha(0);
    Park(*_kettle, *_tfHidePos);
  }

  void StartStep() override {
    Step::StartStep();
    NextHint();
    HideAfter(MoveX(*_goTeaBottle, 10, 0.5f), *_goTeaBottle);
    BringIn(*_kettle);
    // Three changes of 0.75 s need 2.25 s of pouring. If the player stops after 1 s, the cup waits
    // a third of the way from the first tea to the second, and goes on from there.
    Listen(*_kettleAnim, Sequence(*this)
                             .Then(CrossFade(*this, *_srSugar, *_srTea1, kShade))
                             .Then(CrossFade(*this, *_srTea1, *_srTea2, kShade))
                             .Then(CrossFade(*this, *_srTea2, *_srTea3, kShade)));
  }

  void OnCondition() { Exchange(*_kettle, _tfAnimKettle, *_kettleAnim); }

 protected:
  void OnFirstPour() override {
    _goSmoke->SetActive(true);
    // The wet sock replaces the dry one when this tween ends, a second after the water first
    // flows.
    Scale(*_goDrySock, 1, 1).OnComplete({this, [this] {
                                           _goWetSock->SetActive(true);
                                           _goDrySock->SetActive(false);
                                         }});
  }

  // Neither move is waited for: the step ends while the kettle leaves and the cup slides to the
  // middle.
  void PutAway() override {
    HideAfter(MoveX(*_kettleAnim, 15, 1), *_kettleAnim);
    MoveX(*_tfCup, 0, 1);
  }

  void Finish() override {
    PouringStep::Finish();
    // The third tea picture is left out, as it is the one the cup ends on.
    Hide({&_kettle->Object(), &_srSugar->Object(), &_srTea1->Object(), &_srTea2->Object()});
  }

 private:
  Ref<Kettle> _kettle;
  Ref<BottleWater> _kettleAnim;
  Place _tfAnimKettle, _tfCup, _goTeaBottle, _goDrySock, _goWetSock, _goSmoke;
  Ref<Picture> _srSugar, _srTea1, _srTea2, _srTea3;

  BOOST_DESCRIBE_CLASS(Step5, (PouringStep), (OnCondition), (),
                       (_kettle, _kettleAnim, _tfAnimKettle, _tfCup, _goTeaBottle, _goDrySock, _goWetSock,
                        _goSmoke, _srSugar, _srTea1, _srTea2, _srTea3))
};
CONTENT_TYPE(Step5);

// The sock comes out, and milk goes in.
class Step6 : public PouringStep {
 public:
  void InitStep() override {
    _goSockWithTea->SetActive(false);
    _touchCheck->SetInteractable(false);
    Park(*_milk, *_tfHidePos);
  }

  void StartStep() override {
    Step::StartStep();
    NextHint();
    _touchCheck->SetInteractable(true);
    // Listening starts before the milk is even on screen. That does no harm, since the crossfade
    // stays paused until pouring begins.
    Listen(*_milkBoxAnim, CrossFade(*this, _fadeOutList, _fadeInList, _fadeDuration));
  }

  void OnCondition() {
    Buzz();
    Play(ESound::ltt_step7_lay_mang_ra);
    // The sock comes out once; a second touch would start PullOut again.
    _touchCheck->SetInteractable(false);
    _goWetTea->SetActive(false);
    _goSockWithTea->SetActive(true);
    Run(PullOut());
  }

  void OnMilkCondition() { Exchange(*_milk, _tfAnimMilk, *_milkBoxAnim); }
  void OnDisabled() override { Silence(ESound::ltt_step8_rot_sua); }

 protected:
  void PutAway() override { _milkBoxAnim->Object().SetActive(false); }

  void Finish() override {
    PouringStep::Finish();
    Hide({&_milk->Object(), &_srTea->Object()});
  }

 private:
  // The milk is brought in only when the sock is gone. The cup moves by -2 from where it stands,
  // so from 3 it would go to 1, while the milk is already on its way.
  Task PullOut() {
    co_await Move(*_goSockWithTea, _tfHidePos->Position(), 1).Ease(EEase::InBack);
    _goSockWithTea->SetActive(false);
    MoveX(*_goCup, -2, 0.5f).By();
    BringIn(*_milk);
  }

  Ref<Milk> _milk;
  Ref<BottleWater> _milkBoxAnim;
  Place _goWetTea, _goSockWithTea, _goCup, _tfAnimMilk;
  Ref<Picture> _srTea;
  Ref<DraggableItem> _touchCheck;
  float _fadeDuration = 1.5f;
  std::vector<Ref<Picture>> _fadeInList, _fadeOutList;

  BOOST_DESCRIBE_CLASS(Step6, (PouringStep), (OnCondition, OnMilkCondition), (),
                       (_milk, _milkBoxAnim, _goWetTea, _goSockWithTea, _goCup, _tfAnimMilk, _srTea,
                        _touchCheck, _fadeDuration, _fadeInList, _fadeOutList))
};
CONTENT_TYPE(Step6);

// The shaken tea runs over the pearls.
class Step8 : public PouringStep {
 public:
  void InitStep() override {
    for (const Ref<Picture>& tea : {_srTea1, _srTea2, _srTea3, _srTea4}) tea->SetAlpha(0);
    _srMilkTea->SetAlpha(1);
    _goDryBoba->SetActive(true);
    Hide({&*_goWetBoba, &*_goResult});
    Park(*_milkTea, *_tfHidePos);
  }

  void StartStep() override {
    Step::StartStep();
    NextHint();
    _goMakeTea->SetActive(false);
    _goResult->SetActive(true);
    BringIn(*_milkTea);
    // The first tea has no picture before it, so it simply fades in, and the others cross over.
    // After 2.25 s of pouring, RunDry empties the vessel and its stream.
    Listen(*_teaCupAnim, Sequence(*this)
                             .Then(Fade(*_srTea1, 1, kShade))
                             .Then(CrossFade(*this, *_srTea1, *_srTea2, kShade))
                             .Then(CrossFade(*this, *_srTea2, *_srTea3, kShade))
                             .OnComplete({this, &Step8::RunDry}));
    CameraController::Instance().SetSizeWithTween(11, 0.5f);
    Play(ESound::SFX_Transition_Screen_4);
  }

  void OnCondition() { Exchange(*_milkTea, _tfAnimKettle, *_teaCupAnim); }

  // Added and removed in matching pairs, so a disabled step is not called when the level's rest
  // changes.
  void OnEnabled() override { LevelRest::OnChange.Add(this, &Step8::FallSilent); }
  void OnDisabled() override {
    FallSilent();
    LevelRest::OnChange.Remove(this, &Step8::FallSilent);
  }

 protected:
  void OnFirstPour() override {
    _goDryBoba->SetActive(false);
    _goWetBoba->SetActive(true);
  }

  void OnPouring() override {
    PouringStep::OnPouring();
    FadeAnew(*_srMilkTeaPour, 1);
  }

  void OnPausePouring() override {
    PouringStep::OnPausePouring();
    FadeAnew(*_srMilkTeaPour, 0);
  }

  void OnPourCompleted() override {
    PouringStep::OnPourCompleted();
    // The stream and the tea in the vessel go at once, while the vessel itself stays until
    // PutAway, after the delay.
    Hide({&_srMilkTeaPour->Object(), &_srMilkTea->Object()});
  }

  void PutAway() override { _teaCupAnim->Object().SetActive(false); }

  void Finish() override {
    PouringStep::Finish();
    Hide({&_srTea1->Object(), &_srTea2->Object()});
  }

 private:
  // Pouring can stop and start again within the 0.2 s of a fade. Killing the old one keeps two
  // fades from pulling the same picture both ways.
  static void FadeAnew(Picture& picture, float alpha) {
    KillTweens(static_cast<Visual&>(picture));
    Fade(picture, alpha, 0.2f);
  }

  void RunDry() {
    FadeAnew(*_srMilkTeaPour, 0);
    FadeAnew(*_srMilkTea, 0);
  }

  void FallSilent() { Silence(ESound::ltt_step11); }

  Ref<Milk> _milkTea;
  Ref<BottleWater> _teaCupAnim;
  Place _tfAnimKettle, _goDryBoba, _goWetBoba, _goMakeTea, _goResult;
  Ref<Picture> _srTea1, _srTea2, _srTea3, _srTea4, _srMilkTea, _srMilkTeaPour;

  BOOST_DESCRIBE_CLASS(Step8, (PouringStep), (OnCondition), (),
                       (_milkTea, _teaCupAnim, _tfAnimKettle, _goDryBoba, _goWetBoba, _goMakeTea, _goResult,
                        _srTea1, _srTea2, _srTea3, _srTea4, _srMilkTea, _srMilkTeaPour))
};
CONTENT_TYPE(Step8);

// A slice of lemon goes onto the rim.
class Step9 : public Step {
 public:
  void InitStep() override {
    _lemon->SetInteractable(false);
    Hide({&*_goHighlight, &*_goLemon, &_fxBlinkBlink->Object()});
  }

  void StartStep() override {
    Step::StartStep();
    _lemon->SetInteractable(true);
  }

  // The dragged slice is hidden and a fixed one on the glass takes its place, so nothing has to be
  // aligned.
  void OnCondition() {
    Buzz();
    Play(ESound::SFX_Place);
    _lemon->SetInteractable(false);
    Hide({&_lemon->Object(), &*_goHighlight});
    _goLemon->SetActive(true);
    EndStep();
  }

  void OnDisabled() override {
    // The effect may be gone by the time the step is switched off, hence the check.
    if (_fxBlinkBlink) _fxBlinkBlink->Object().SetActive(false);
  }

 protected:
  // The base class is not called here but in OnMovedIn, after a one-second wait and a one-second
  // camera move. Until then the step is not finished.
  void Finish() override {
    After(1, [this] { Shine(); });
  }

 private:
  void Shine() {
    Play(ESound::SFX_Blink);
    _fxBlinkBlink->Object().SetActive(true);
    _fxBlinkBlink->Play();
    // Brings the view back to 10, the size the level starts with, from the 11 set while the tea
    // was poured.
    CameraController::Instance().SetSizeWithTween(10, 1, 0, {this, &Step9::OnMovedIn});
  }

  void OnMovedIn() {
    _fxBlinkBlink->Object().SetActive(false);
    Step::Finish();
  }

  Ref<DragToPosition> _lemon;
  Place _goHighlight, _goLemon;
  Ref<Effect> _fxBlinkBlink;

  BOOST_DESCRIBE_CLASS(Step9, (Step), (OnCondition), (), (_lemon, _goHighlight, _goLemon, _fxBlinkBlink))
};
CONTENT_TYPE(Step9);

}  // namespace Tovari::Brelmo::BobaTea
