// The roasted tea is picked into a teapot, brewed, and poured into a cup.
#include "engine/draw/Effect.h"
#include "game/kits/common/CrossFade.h"
#include "game/kits/common/TiltPour.h"
#include "game/kits/snapping/DragToPosition.h"
#include "game/kits/tea/TeaMaking.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/Step.h"

using Tovari::Brelmo::DragToPosition;

namespace TeaMaker {

// They carry one leaf at a time.
class Tweezer : public DragToPosition {
 public:
  void GrabTea() { Carry(true, ESound::pick, _OnGrabTea); }
  void ReleaseTea() { Carry(false, ESound::drop, _OnReleaseTea); }

 private:
  // Whether the leaf is shown is the whole state. A second grab with a leaf in hand, or a release
  // without one, changes nothing and raises no event, so grabs and releases alternate for the
  // listeners.
  void Carry(bool isCarrying, ESound sound, Event<>& told) {
    if (_goTea->IsActive() == isCarrying) return;
    _goTea->SetActive(isCarrying);
    AudioManager::Instance().PlaySound(sound);
    told.Raise();
  }

  Ref<SceneObject> _goTea;
  Event<> _OnGrabTea;
  Event<> _OnReleaseTea;

  BOOST_DESCRIBE_CLASS(Tweezer, (DragToPosition), (), (), (_goTea, _OnGrabTea, _OnReleaseTea))
};

// While it touches a collider named "PourPos", its vessel sticks to that place and pours.
class Kettle : public DragToPosition {
 public:
  void Pour() { _pour->Start(); }

  // If nothing is being poured, it returns at once: the callback is dropped without being called,
  // and no event is raised.
  void StopPour(Callback<> callback = {}) {
    if (!_pour->IsStarted()) return;
    _pour->Stop(std::move(callback));
    _StopPourAction.Raise();
  }

  // The way out when the player lets go. Unlike StopPour it takes no callback and skips the
  // gradual stop, and once _done is set it leaves the pouring alone.
  void ForceStopPour() {
    if (!_pour->IsStarted() || _done) return;
    _pour->StopAtOnce();
    _StopPourAction.Raise();
  }

  void OnWake() override {
    _tfPour->SetScale(0);
    _pour = TiltPour::Of(*this).Set({.vessel = _tfBottle,
                                     .stream = _tfPour,
                                     .angle = 60,
                                     .tiltSeconds = 0.5f,
                                     .growSeconds = 1,
                                     .pulseSize = {0.85f, 0.85f, 0.85f},
                                     .pulseSeconds = 0.25f,
                                     .sound = ESound::wqp_Water_Pouring,
                                     .soundWaitsForStream = true,
                                     .backDelay = 0.5f,
                                     .backSeconds = 0.15f});
    // Only the start of the flow is passed on. The end needs no event from here, because StopPour
    // and ForceStopPour raise _StopPourAction themselves.
    _pour->OnPouring.Add(this, [this](bool isFlowing) {
      if (isFlowing) _PourAction.Raise();
    });
  }

  void OnFrame() override {
    DragToPosition::OnFrame();
    // Has to follow the base call, which handles the drag. The kettle may go on with the pointer,
    // but the vessel is put back on the spot in each frame.
    if (_tfFollowing) _tfBottle->SetPosition(_tfFollowing->Position());
  }

  void OnColliderUp() override {
    DragToPosition::OnColliderUp();
    ForceStopPour();
  }

  void OnTriggerEnter(Collider& other) override {
    // While one spot is being followed, entering another is ignored, so the pouring isn't started
    // twice.
    if (!IsSpot(other) || _tfFollowing) return;
    _tfFollowing = other.Object();
    Pour();
  }

  void OnTriggerExit(Collider& other) override {
    if (!IsSpot(other)) return;
    _tfFollowing = nullptr;
    // Puts the vessel back at the kettle's own origin, since OnFrame had held it at the spot.
    _tfBottle->SetLocalPosition({});
    StopPour();
  }

 private:
  static bool IsSpot(const Collider& other) { return other.Object().Name() == "PourPos"; }

  Ref<SceneObject> _tfBottle;
  Ref<SceneObject> _tfPour;
  Event<> _PourAction;  // the stream is full
  Event<> _StopPourAction;
  Ref<TiltPour> _pour;
  Ref<SceneObject> _tfFollowing;

  BOOST_DESCRIBE_CLASS(Kettle, (DragToPosition), (), (), (_tfBottle, _tfPour, _PourAction, _StopPourAction))
};

CONTENT_TYPE(Tweezer);
CONTENT_TYPE(Kettle);

}  // namespace TeaMaker

namespace TeapotLevel {
namespace {

void OfferInLimit(DragToPosition& item) {
  // The limit is set before the item is offered, so it can't be dragged without it.
  item.SetLimit(true);
  item.Offer();
}

void ShowAndPlay(Effect& effect) {
  effect.Object().SetActive(true);
  effect.Play();
}

}  // namespace

// On the tweezers' tip.
class TweezerCheck : public Component {
 public:
  // Touching a leaf loads the tweezers and touching the pot empties them. Repeated contacts do no
  // harm, because Carry ignores a change to the state it is already in.
  void OnTriggerEnter(Collider& other) override {
    if (other.Object().Name() == _teaName) return _tweezer->GrabTea();
    if (other.Object().Name() == _teaPotName) _tweezer->ReleaseTea();
  }

 private:
  Ref<TeaMaker::Tweezer> _tweezer;
  std::string _teaName;
  std::string _teaPotName;

  BOOST_DESCRIBE_CLASS(TweezerCheck, (Component), (), (), (_tweezer, _teaName, _teaPotName))
};

// Adds no behaviour to its base. It gives the lid a type of its own that content and Step5New can
// refer to.
class TeaPotLid : public DragToPosition {
  BOOST_DESCRIBE_CLASS(TeaPotLid, (DragToPosition), (), (), ())
};

// Every leaf goes from the bowl into the pot.
class Step4New : public Step {
 public:
  void InitStep() override {
    TeaMaker::ParkBanner(*_goDiyTime);
    _tweezer->SetInteractable(false);
    SetTouchable(false);
  }

  void StartStep() override {
    Step::StartStep();
    _teaCount = 0;
    // Runs when the banners have finished sliding. Until then the tweezers and both colliders stay
    // off, as InitStep left them.
    auto begin = [this] {
      OfferInLimit(*_tweezer);
      SetTouchable(true);
    };
    TeaMaker::SlideBanners(*_goCookTime, *_goDiyTime).OnComplete({this, begin});
  }

  // The count is also the index of the next leaf to hide, so the leaves vanish in list order,
  // whichever one was touched. The check keeps further grabs inside the list.
  void OnGrabTea() {
    if (_teaCount < std::ssize(_goTeaList)) _goTeaList[_teaCount++]->SetActive(false);
  }

  void OnReleaseTea() {
    // Compares leaves taken, not leaves dropped. With three leaves the first two releases find 1
    // and 2 and return. The third finds 3, and that leaf is the last one in the pot.
    if (_teaCount < std::ssize(_goTeaList)) return;
    _tweezer->SetInteractable(false);
    Fade(*_srTweezer1, 0, 0.5f);
    // Both fades take equally long, so it is enough for one of them to end the step.
    Fade(*_srTweezer2, 0, 0.5f).OnComplete({this, &Step::EndStep});
  }

 protected:
  void Finish() override {
    Step::Finish();
    Park(*_tweezer, *_tfHidePos);
    SetTouchable(false);
    Fade(*_srBowlFront, 0, 0.5f);
    Fade(*_srBowlBack, 0, 0.5f);
    _tweezer->Object().SetActive(false);
  }

 private:
  void SetTouchable(bool isOn) {
    _bowlCollider->SetEnabled(isOn);
    _teapotCollider->SetEnabled(isOn);
  }

  Ref<SceneObject> _goCookTime;
  Ref<SceneObject> _goDiyTime;
  Ref<TeaMaker::Tweezer> _tweezer;
  Ref<Collider> _bowlCollider;
  Ref<Collider> _teapotCollider;
  Ref<SceneObject> _tfHidePos;
  Ref<Picture> _srTweezer1;
  Ref<Picture> _srTweezer2;
  Ref<Picture> _srBowlFront;
  Ref<Picture> _srBowlBack;
  std::vector<Ref<SceneObject>> _goTeaList;
  int _teaCount = 0;

  BOOST_DESCRIBE_CLASS(Step4New, (Step), (OnGrabTea, OnReleaseTea), (),
                       (_goCookTime, _goDiyTime, _tweezer, _bowlCollider, _teapotCollider, _tfHidePos,
                        _srTweezer1, _srTweezer2, _srBowlFront, _srBowlBack, _goTeaList))
};

// Three seconds of pouring, in as many goes as the player likes.
class PourStep : public Step {
 public:
  // Let go before it was full.
  Event<> OnInterrupted;

  void StartStep() override {
    Step::StartStep();
    _pourTime = 0;
    _isDoneStep = false;
  }

  virtual void OnPour() {
    // Without the check for a running routine, a second call would start another one and the time
    // would add up twice as fast.
    if (!_isDoneStep && !_pouring) _pouring = StartRoutine(IEPour());
  }

  // Stops the routine but keeps _pourTime, so the next go continues from there. If 1.2 seconds are
  // reached, about 1.8 are still needed.
  void OnStopPour() {
    if (_isDoneStep) return;
    _pouring.Stop();
    OnInterrupted.Raise();
  }

 protected:
  virtual void OnPoured(float /*share*/) {}
  // Half a second after the last drop.
  virtual void OnFull() = 0;

  Ref<TeaMaker::Kettle> _kettle;
  Ref<SceneObject> _tfShowPos;

 private:
  static constexpr float kFullSeconds = 3;

  Task IEPour() {
    while (true) {
      // The time is added before the wait, so a tick that is broken off still counts in full.
      // After 15 ticks the share is about 1.5 / 3 = 0.5. The loop breaks before a share of 1 would
      // be told, so OnPoured stays just below it.
      _pourTime += 0.1f;
      co_await Seconds(0.1);
      if (_pourTime >= kFullSeconds) break;
      OnPoured(_pourTime / kFullSeconds);
    }
    // Set before the pause, so that a stop during the last half second can't cancel the routine or
    // raise OnInterrupted. OnFull is then sure to get its turn after the pause.
    _isDoneStep = true;
    _kettle->SetInteractable(false);
    co_await Seconds(0.5);
    OnFull();
  }

  float _pourTime = 0;
  bool _isDoneStep = false;
  Running _pouring;

  BOOST_DESCRIBE_CLASS(PourStep, (Step), (OnInterrupted, OnPour, OnStopPour), (_kettle, _tfShowPos),
                       (_pourTime, _isDoneStep))
};

// Hot water, and then the lid.
class Step5New : public PourStep {
 public:
  void InitStep() override {
    for (const Ref<Effect>& steam : {_fxSmokeBig, _fxSmokeSmall}) {
      steam->Object().SetActive(false);
      steam->Stop();
    }
    _kettle->SetInteractable(false);
    _colliderPourPos->SetEnabled(false);
    _srPotLid->SetAlpha(0);
    PutLidAway();
    _goTeaPotLid->SetActive(false);
  }

  void StartStep() override {
    PourStep::StartStep();
    auto begin = [this] {
      // The pouring spot is switched on when the kettle has arrived, so the slide into place can't
      // set off the pouring.
      _colliderPourPos->SetEnabled(true);
      OfferInLimit(*_kettle);
    };
    Move(*_kettle, _tfShowPos->Position(), 0.5f).OnComplete({this, begin});
  }

  void OnPour() override {
    ShowAndPlay(*_fxSmokeBig);
    PourStep::OnPour();
  }

  // The dragged lid is swapped for the one that sits on the pot, and the big steam for the small.
  // This ends the step, half a second later; a full pot alone only brings the lid.
  void OnLid() {
    AudioManager::Instance().PlaySound(ESound::drop);
    PutLidAway();
    _goTeaPotLid->SetActive(true);
    _fxSmokeBig->Object().SetActive(false);
    ShowAndPlay(*_fxSmokeSmall);
    After(0.5f, [this] { EndStep(); });
  }

 protected:
  void OnFull() override { Run(BringLid()); }

  void Finish() override {
    Step::Finish();
    _colliderPourPos->SetEnabled(false);
    _kettle->Object().SetActive(false);
    PutLidAway();
  }

 private:
  void PutLidAway() {
    _teaPodLid->SetInteractable(false);
    _teaPodLid->Object().SetActive(false);
  }

  Task BringLid() {
    Fade(*_srKettle, 0, 0.5f);
    Fade(*_srKettleWater, 0, 0.5f);
    // Matches the length of the two fades above, which aren't awaited, so the kettle is gone when
    // the lid appears. InitStep made the lid transparent, so switching it on shows nothing until
    // its own fade.
    co_await Seconds(0.5);
    _teaPodLid->Object().SetActive(true);
    co_await Fade(*_srPotLid, 1, 0.5f);
    OfferInLimit(*_teaPodLid);
  }

  Ref<Effect> _fxSmokeBig;
  Ref<Effect> _fxSmokeSmall;
  Ref<TeaPotLid> _teaPodLid;
  Ref<Picture> _srKettle;
  Ref<Picture> _srKettleWater;
  Ref<Picture> _srPotLid;
  Ref<SceneObject> _goTeaPotLid;
  Ref<Collider> _colliderPourPos;

  BOOST_DESCRIBE_CLASS(Step5New, (PourStep), (OnLid), (),
                       (_fxSmokeBig, _fxSmokeSmall, _teaPodLid, _srKettle, _srKettleWater, _srPotLid,
                        _goTeaPotLid, _colliderPourPos))
};

// Its kettle is the teapot, and a full cup wins.
class Step6New : public PourStep {
 public:
  void InitStep() override {
    _kettle->SetInteractable(false);
    _kettle->Object().SetActive(false);
    _srNewTable->SetAlpha(0);
    _srWater->SetAlpha(0);
    _pourCollider->SetEnabled(false);
  }

  void StartStep() override {
    PourStep::StartStep();
    // The new pot is shown before the old one is hidden, both in the same call, so the table isn't
    // seen without one.
    _kettle->Object().SetActive(true);
    _goOldKettle->SetActive(false);
    Run(LayTable());
  }

  void OnPour() override {
    _goSmoke->SetActive(true);
    PourStep::OnPour();
  }

 protected:
  // The fade lasts as long as the tick between two shares, so the water rises evenly instead of in
  // jumps.
  void OnPoured(float share) override { Fade(*_srWater, share, 0.1f); }
  void OnFull() override { EndStep(); }

  void Finish() override {
    Step::Finish();
    LevelManager::Instance().WinLevel(5);
    _pourCollider->SetEnabled(false);
  }

 private:
  Task LayTable() {
    co_await Tween(CrossFade(*this, *_srOldTable, *_srNewTable, 0.5f));
    co_await Move(*_kettle, _tfShowPos->Position(), 0.5f);
    OfferInLimit(*_kettle);
    _goCup->SetActive(true);
    // Comes last, so that nothing can be poured until the table is laid and the cup is there.
    _pourCollider->SetEnabled(true);
  }

  Ref<SceneObject> _goSmoke;
  Ref<SceneObject> _goCup;
  Ref<SceneObject> _goOldKettle;
  Ref<Picture> _srOldTable;
  Ref<Picture> _srNewTable;
  Ref<Picture> _srWater;
  Ref<Collider> _pourCollider;

  BOOST_DESCRIBE_CLASS(Step6New, (PourStep), (), (),
                       (_goSmoke, _goCup, _goOldKettle, _srOldTable, _srNewTable, _srWater, _pourCollider))
};

CONTENT_TYPE(TweezerCheck);
CONTENT_TYPE(TeaPotLid);
CONTENT_TYPE(Step4New);
CONTENT_TYPE(PourStep);
CONTENT_TYPE(Step5New);
CONTENT_TYPE(Step6New);

}  // namespace TeapotLevel
