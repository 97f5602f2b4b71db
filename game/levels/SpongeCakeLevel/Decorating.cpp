/*
 * Runs the last part of the cake, from the cut to the finished decoration. The knife keeps the
 * sauce's collider off until its cutting animation is over, then completes its step. Once the
 * sauce is placed it shows the piping bag; two finished scratches and the end of a drag exchange
 * the bag for the decorations. Each candle or fruit then raises OnCompleteCandle, which the sauce
 * counts against its list, and the last one starts the ending. PipingCreamFirst judges whether the
 * bag is picked while its step is playing.
 */
#include "engine/draw/Effect.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/HeldWork.h"
#include "game/kits/common/PickJudge.h"
#include "game/kits/controls/ButtonObject.h"
#include "game/kits/group/DraggableCustom.h"
#include "game/kits/picking/HandlePickStepItem.h"
#include "game/kits/tool/EventAnimation.h"
#include "game/kits/tool/ProgressLevel.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/GameLevel.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/VibrationManager.h"

namespace Gato {

// A candle stands where it is placed; a fruit becomes part of the cake. Only the sauce hears of either.
class Candle : public HandlePickStepItem {
 public:
  // Separate from OnCompleteStep, which a candle does not raise: the sauce counts the items and
  // decides when the step is complete.
  Event<> OnCompleteCandle;

  void OnColliderDown() override {
    HandlePickStepItem::OnColliderDown();
    // The base may not start a drag, so the turn to angle 0 waits for its answer.
    if (IsDragging()) Turn(*this, 0, 0.2f);
  }

  void OnInterac() override {
    AudioManager::Instance().PlaySound(ESound::SFX_Pick_Fruit);
    _isFruit ? SinkIn() : StandUp();
  }

 private:
  // The candle is counted before it has glided into place, so with the last one the ending starts
  // while its 0.2 second move is still running.
  void StandUp() {
    SetCantBack();
    _spriteRenderer->SetOrder(_sortingWhenInterac);
    OnCompleteCandle.Raise();
    SetInteractable(false);
    Move(*this, _positionInterac->Position(), 0.2f);
  }

  // There is no glide as in StandUp: the item is switched off at once and _spriteInBowl fades in
  // in its stead.
  void SinkIn() {
    VibrationManager::Instance().Vibrate(50);
    Object().SetActive(false);
    Fade(*_spriteInBowl, 1, 0.3f);
    OnCompleteCandle.Raise();
  }

  int _sortingWhenInterac = 0;
  bool _isFruit = false;

  BOOST_DESCRIBE_CLASS(Candle, (HandlePickStepItem), (OnCompleteCandle), (), (_sortingWhenInterac, _isFruit))
};
CONTENT_TYPE(Candle);

// It leads through all of the decorating, and completes twice: when it is placed, and when the cake is done.
class Sauce : public HandlePickStepItem {
 public:
  void OnFirstFrame() override {
    HandlePickStepItem::OnFirstFrame();
    // The same list gives the subscriptions and the total, so an item left out of it is neither
    // heard nor waited for.
    for (const auto& candle : _listCandle) candle->OnCompleteCandle.Add(this, &Sauce::OnCompleteCandle);
  }

  // Not when the level is left: the camera may be the next one's by then.
  void OnDisabled() override {
    if (!Object().IsShown()) CameraController::Instance().SetSizeWithTween(10, 0);
  }

  // The sauce is locked first, so that it cannot be picked again on its way. The pans fade for 0.5
  // seconds but the glide takes 0.2, so OnPlaced runs while they are still fading.
  void OnInterac() override {
    AudioManager::Instance().PlaySound(ESound::SFX_Pick_Fruit);
    VibrationManager::Instance().Vibrate(50);
    SetInteractable(false);
    Fade(*_pan, 0, 0.5f);
    Fade(*_panBefore, 0, 0.5f);
    Move(*this, _positionInterac->Position(), 0.2f).OnComplete({this, &Sauce::OnPlaced});
  }

  // Counts and does nothing more, because the bag may still be held. CheckEndDrag reads the count
  // when the drag ends.
  void OnDoneScratch() { ++_countDoneScratch; }

  // The bag is locked as it goes: neither its way home nor another pick may keep it here.
  void CheckEndDrag() {
    if (_countDoneScratch != 2) return;
    _pipingCream->SetCantBack();
    _pipingCream->SetCollider(false);
    // InBack draws the bag a little the other way before it runs off to local x -10. It is hidden
    // on arrival, after 0.8 seconds, and the decorations appear in the same call.
    MoveX(*_pipingCream, -10, 0.8f).Local().Ease(EEase::InBack).OnComplete({this, &Sauce::OfferDecor});
  }

 private:
  void OnPlaced() {
    MoveY(*_step4, -1, 0.3f).Local();
    OnCompleteStep.Raise();
    _pipingCream->Object().SetActive(true);
  }

  void OfferDecor() {
    _pipingCream->Object().SetActive(false);
    _decor->SetActive(true);
  }

  void OnCompleteCandle() {
    // With five items, reports one to four return here and the fifth goes on. The test is for
    // equality, so a later report could not start the ending again.
    if (++_countDoneInterac != static_cast<int>(_listCandle.size())) return;
    LevelManager::Instance().BeginEnding();
    for (const auto& decor : _listDecor) Fade(*decor, 1, 1.5f);
    for (const auto& tray : _listTray) Fade(*tray, 0, 0.2f);
    Fade(*_plate, 0, 0.2f);
    LevelManager::Instance().PauseTime();
    Run(OnDoneStep());
  }

  // Counted from the last item, the step completes at 1 second, while the decor pictures, which
  // take 1.5, are still fading in. _step arrives at 2 seconds, and the blink plays after that. The
  // first wait is in real time, and PauseTime was called just before it.
  Task OnDoneStep() {
    co_await RealSeconds(1);
    OnCompleteStep.Raise();
    co_await MoveY(*_step, -1, 1).Local();
    _fxBlink->Play();
    AudioManager::Instance().PlaySound(ESound::SFX_Blink);
  }

  Ref<Picture> _pan;
  Ref<Picture> _panBefore;
  Ref<DraggableCustom> _pipingCream;
  Ref<SceneObject> _decor;
  Ref<SceneObject> _step4;  // comes forward for the sauce
  Ref<Picture> _plate;
  std::vector<Ref<Picture>> _listTray;
  std::vector<Ref<Candle>> _listCandle;
  std::vector<Ref<Picture>> _listDecor;
  Ref<SceneObject> _step;  // comes forward at the end
  Ref<Effect> _fxBlink;
  int _countDoneScratch = 0;
  int _countDoneInterac = 0;

  // Boost.Describe knows the members that are listed here. The two counters are left out, as they
  // are state of the running level.
  BOOST_DESCRIBE_CLASS(Sauce, (HandlePickStepItem), (OnDoneScratch, CheckEndDrag), (),
                       (_pan, _panBefore, _pipingCream, _decor, _step4, _plate, _listTray, _listCandle,
                        _listDecor, _step, _fxBlink))
};
CONTENT_TYPE(Sauce);

// Put to the cake, it cuts while the finger holds and moves, until its animation is over.
class Knife : public HandlePickStepItem {
 public:
  void OnFirstFrame() override {
    HandlePickStepItem::OnFirstFrame();
    InitHold();
  }

  // Exchanges the still knife for the animated one. Speed 0 holds the clip until the button's work
  // drives it, and the button is offered when the pan has arrived.
  void OnInterac() override {
    MoveX(*_tfPan, 0, 0.2f).Local().OnComplete({this, &Knife::OfferButton});
    _boxSauce->SetEnabled(false);
    _knifeAnimator->Object().SetActive(true);
    _knifeAnimator->SetSpeed(0);
    _spriteRenderer->Object().SetActive(false);
    SetInteractable(false);
  }

 private:
  static constexpr int kBar = 2;

  // The button has the work, as the knife itself is hidden meanwhile.
  HeldWork& Work() { return HeldWork::Of(*_buttonObject); }

  // Press and release of the button bound the work, and between them the clip advances while the
  // finger moves. Each work frame also refreshes the bar.
  void InitHold() {
    _eventAnimation->OnCompleteAnimation.Add(this, &Knife::OnCompleteAnimation);
    Work()
        .HeldBetween(_buttonObject->OnButtonPressed, _buttonObject->OnButtonReleased)
        .WhileMoving()
        .Drives(*_knifeAnimator)
        .Sounds(ESound::SFX_Cut_Cake, false)
        .OnWorkFrame.Add(this, &Knife::ShowProgress);
  }

  void OfferButton() {
    _progressLevel->SetActiveProgress(kBar, true);
    _buttonObject->SetInteractable(true);
    // Done when the pan has come to rest, not while it slides.
    _sauce->OnlyResetStartPosition();
  }

  // The share of the current clip already played: 1.5 seconds into a clip of 6 fills a quarter of
  // the bar.
  void ShowProgress() {
    _progressLevel->FillProgress(kBar,
                                 _knifeAnimator->Time() / _knifeAnimator->Length(_knifeAnimator->Current()));
  }

  // Takes back what OnInterac and OfferButton set up. The work is ended before the step is
  // reported, so that the hold does not run on into what follows.
  void OnCompleteAnimation() {
    _boxSauce->SetEnabled(true);
    _progressLevel->SetActiveProgress(kBar, false);
    _buttonObject->SetInteractable(false);
    _knifeAnimator->Object().SetActive(false);
    Work().End();
    OnCompleteStep.Raise();
  }

  Ref<ButtonObject> _buttonObject;
  Ref<ClipPlayer> _knifeAnimator;
  Ref<Collider> _boxSauce;
  Ref<EventAnimation> _eventAnimation;
  Ref<ProgressLevel> _progressLevel;
  Ref<SceneObject> _tfPan;
  Ref<Sauce> _sauce;

  BOOST_DESCRIBE_CLASS(Knife, (HandlePickStepItem), (), (),
                       (_buttonObject, _knifeAnimator, _boxSauce, _eventAnimation, _progressLevel, _tfPan,
                        _sauce))
};
CONTENT_TYPE(Knife);

// Judges the picks of the piping bag. The template ends it.
class PipingCreamFirst : public Step {
 public:
  void StartStep() override {
    Step::StartStep();
    HeartHandler::Instance().ReadyForNextStep();
    LevelManager::Instance().CurLevelInstance()->TryNextHint();
  }

  // The step's state alone makes a pick right or wrong, not the item. A wrong one is shaken and
  // then let go through MouseUp, as if the finger had been lifted.
  virtual void CheckPickItem(Ref<DraggableCustom> item) {
    if (stepState == ::StepState::Playing) {
      PickJudge::Accept(item);
      return VibrationManager::Instance().Vibrate(50);
    }
    PickJudge::Reject(item);
    OnPickWrong(item);
    item->MouseUp();
  }

  // Virtual, so that a derived step can answer a wrong pick in its own way and keep the judgement.
  virtual void OnPickWrong(Ref<DraggableCustom> item) { _judge.ShakeSilently(*item); }

 private:
  PickJudge _judge;

  BOOST_DESCRIBE_CLASS(PipingCreamFirst, (Step), (CheckPickItem, OnPickWrong), (), ())
};
CONTENT_TYPE(PipingCreamFirst);

}  // namespace Gato
