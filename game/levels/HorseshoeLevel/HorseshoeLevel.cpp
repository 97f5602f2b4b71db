// A hoof is washed, ground, trimmed, freed of a nail, soothed, cooled and bandaged: one tool after another.
#include "engine/base/Log.h"
#include "game/kits/common/Cards.h"
#include "game/kits/phase/StepBase.h"
#include "game/kits/rubbing/SetVibration.h"
#include "game/levels/HorseshoeLevel/Tools.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/VibrationManager.h"

namespace QuilMar::HorseShoe {

using HandBag::PlaySoundStep;
using HandBag::SetVibration;

// A tool slides in and works on a card, which is looked at whenever the tool is let go.
class CardStep : public StepBase {
 public:
  // The first callback stops the measuring, the second notes whether the card was scratched, and
  // the third starts Measure. The note is joined with |=, so it stays true once a stroke has
  // landed.
  void StartStep() override {
    StepBase::StartStep();
    _dragObject->SetCallback({this, [this] { Card().SetMeasuring(false); }},
                             {this, [this] { _isFirstScratch |= Card().WasScratched(); }},
                             {this, [this] { Run(Measure()); }});
  }

 protected:
  // Each step names its own card here, and the shared code above and below works on that one
  // alone.
  virtual ScratchCard& Card() const = 0;

  // The tool can be dragged only once it has arrived. The tween is returned so that a step can
  // still choose its ease.
  Tween SlideIn(SceneObject& tool) {
    return MoveX(tool, kToolX, 1).Local().OnComplete({this, [this] { _dragObject->SetCanDrag(true); }});
  }
  // The card is finished, and the tool falls silent.
  void PutDown() {
    Card().SetMeasuring(false);
    _dragObject->SetCanDrag(false);
    _dragObject->OnStopSound();
    Cards::Finish(Card());
    VibrationManager::Instance().StopVibrate();
  }
  // The mode is set before the fill, so the fill is done in that mode. A step that uses it must
  // leave the 0.2 seconds before the card is worked on.
  Task FillSoon(EScratch mode) {
    co_await RealSeconds(0.2);
    Card().SetMode(mode);
    Card().Fill();
  }

  // Steps slide in their tool through a reference of their own, but it is this one that is
  // unlocked, sent back and silenced, so both have to belong to the same tool.
  Ref<DragObject> _dragObject;

 private:
  // Measuring is switched on and given one frame, so that the progress read is a fresh one. A tool
  // that has not done enough goes back to its place and can be taken again.
  Task Measure() {
    Card().SetMeasuring(true);
    co_await NextFrame();
    _currentProgress = Card().Progress();
    // A Restore card counts down, so its progress is turned round: 0.04 gives 0.96 and ends the
    // step, while 0.10 gives 0.90 and does not. Before the first stroke it counts as 0, or a card
    // that is still empty would pass as finished.
    if (Card().Mode() == EScratch::Restore) _currentProgress = _isFirstScratch ? 1 - _currentProgress : 0;
    if (_currentProgress < 0.95f) {
      _dragObject->ResetPosition();
      co_return;
    }
    // The callbacks go first, so another release cannot measure again and end the step twice.
    _dragObject->RemoveAllEvent();
    _dragObject->EndStep();
    EndStep();
  }

  float _currentProgress = 0;
  bool _isFirstScratch = false;

  BOOST_DESCRIBE_CLASS(CardStep, (StepBase), (), (_dragObject), ())
};
CONTENT_TYPE(CardStep);

// The mud is sprayed off.
class Step1 : public CardStep {
 public:
  void InitStep() override {
    CameraController::Instance().SetSize(5.7f, false);
    CameraController::Instance().SetPosition(0, 0);
  }
  void StartStep() override {
    CardStep::StartStep();
    // The holder moves first and the nozzle after it, one second each, so dragging begins about
    // two seconds into the step.
    MoveY(*_stepHolder, -1.5f, 1).Local().OnComplete({this, [this] {
                                                        SlideIn(*_sprayNozzle).Ease(EEase::OutBack);
                                                      }});
  }

 private:
  ScratchCard& Card() const override { return *_eraseProgressStep1; }
  void Finish() override {
    Log::Info("End Step");
    PutDown();
    StepBase::Finish();
  }

  Ref<ScratchCard> _eraseProgressStep1;
  Ref<SprayNozzle> _sprayNozzle;
  Ref<SceneObject> _stepHolder;

  BOOST_DESCRIBE_CLASS(Step1, (CardStep), (), (), (_eraseProgressStep1, _sprayNozzle, _stepHolder))
};
CONTENT_TYPE(Step1);

// The nail is pulled.
class Step4 : public StepBase {
 public:
  void InitStep() override {
    // Added here and not in StartStep, which runs twice and would hook the handler up twice.
    _pliers->OnEndStep.Add(this, &Step4::OnEndStep4);
    _scratchCardStep5->Object().SetActive(false);
  }
  // Twice: by the razor's step, and then by the level.
  void StartStep() override {
    StepBase::StartStep();
    _scratchCardStep3->Object().SetActive(false);
    _scratchCardStep5->Object().SetActive(true);
    _pliers->SlideIn();
  }
  void OnEndStep4() {
    VibrationManager::Instance().StopVibrate();
    EndStep();
  }

 private:
  Ref<Pliers> _pliers;
  Ref<Picture> _scratchCardStep3;
  Ref<Picture> _scratchCardStep5;

  BOOST_DESCRIBE_CLASS(Step4, (StepBase), (), (), (_pliers, _scratchCardStep3, _scratchCardStep5))
};
CONTENT_TYPE(Step4);

// The sole is trimmed.
class Step3 : public CardStep {
 public:
  void InitStep() override { Card().SetMeasuring(false); }
  // Called by Step2 when the grinding starts, so the sole's card is already filled when its own
  // step comes.
  void SetupStep3() { Run(FillSoon(EScratch::Restore)); }
  void StartStep() override {
    CardStep::StartStep();
    SlideIn(*_razor).Ease(EEase::OutBack);
    Card().SetMeasuring(true);
    _playSoundStep->SetSound(ESound::step3_sound_HorseShoe);
    _setVibration->SetSVibrate(true);
  }
  // Gives Step4 its first start before this step has finished, so the cards are swapped and the
  // pliers sent in without waiting for the level.
  void OnEndStep3() {
    _razor->OnTriggerDot();
    _fxHook->SetActive(false);
    _step4->StartStep();
  }

 private:
  ScratchCard& Card() const override { return *_eraseProgressStep3; }
  // The vibration is switched off before the tool is put down, and the nail's step is started
  // before the base finishes.
  void Finish() override {
    _setVibration->SetSVibrate(false);
    _setVibration->SetNoVibrate();
    PutDown();
    OnEndStep3();
    StepBase::Finish();
  }

  Ref<ScratchCard> _eraseProgressStep3;
  Ref<Razor> _razor;
  Ref<Step4> _step4;
  Ref<SetVibration> _setVibration;
  Ref<PlaySoundStep> _playSoundStep;
  Ref<SceneObject> _fxHook;

  BOOST_DESCRIBE_CLASS(Step3, (CardStep), (), (),
                       (_eraseProgressStep3, _razor, _step4, _setVibration, _playSoundStep, _fxHook))
};
CONTENT_TYPE(Step3);

// The rust is ground off the shoe.
class Step2 : public CardStep {
 public:
  void InitStep() override { Card().SetMeasuring(false); }
  void StartStep() override {
    CardStep::StartStep();
    _grinder->SetActive(true);
    SlideIn(*_grinder).Ease(EEase::OutBack);
    // The collider works only while the shoe is ground; Finish switches it off again.
    _polygonCollider->SetEnabled(true);
    Card().SetMeasuring(true);
    _setVibration->SetSVibrate(true);
    // Prepares the next step's card early, since its fill comes only after a delay.
    _step3->SetupStep3();
  }

 private:
  ScratchCard& Card() const override { return *_eraseProgressStep2; }
  void Finish() override {
    _polygonCollider->SetEnabled(false);
    _setVibration->SetSVibrate(false);
    PutDown();
    StepBase::Finish();
  }

  Ref<ScratchCard> _eraseProgressStep2;
  Ref<SceneObject> _grinder;
  Ref<SetVibration> _setVibration;
  Ref<Collider> _polygonCollider;
  Ref<Step3> _step3;

  BOOST_DESCRIBE_CLASS(Step2, (CardStep), (), (),
                       (_eraseProgressStep2, _grinder, _setVibration, _polygonCollider, _step3))
};
CONTENT_TYPE(Step2);

// The sore sole is soothed.
class Step5 : public CardStep {
 public:
  void OnFirstFrame() override { _step5Sprite->Object().SetActive(false); }
  void StartStep() override {
    CardStep::StartStep();
    SlideIn(*_sprayer).Ease(EEase::OutBack);
    _step5Sprite->Object().SetActive(true);
    // The sprayer has a separate setup for each of its uses; the frost step calls SetUpStep6
    // instead.
    _sprayer->SetUpStep5();
  }

 private:
  ScratchCard& Card() const override { return *_eraseProgressStep5; }
  // Here the base finishes first. PutDown follows SetCanDragStep, so the last word on dragging is
  // its SetCanDrag(false).
  void Finish() override {
    StepBase::Finish();
    _dragObject->SetCanDragStep(true);
    PutDown();
  }

  Ref<Sprayer> _sprayer;
  Ref<ScratchCard> _eraseProgressStep5;
  Ref<Picture> _step5Sprite;

  BOOST_DESCRIBE_CLASS(Step5, (CardStep), (), (), (_sprayer, _eraseProgressStep5, _step5Sprite))
};
CONTENT_TYPE(Step5);

// Frost is sprayed on, and thaws.
class Step6 : public CardStep {
 public:
  // The card is filled and put into Restore mode as soon as the step is set up, so Measure reads
  // it turned round: the frost is complete when at most about 0.05 of the progress is left.
  void InitStep() override {
    SetupStep6();
    Card().SetMeasuring(false);
  }
  void SetupStep6() { Run(FillSoon(EScratch::Restore)); }
  void StartStep() override {
    CardStep::StartStep();
    SlideIn(*_sprayer);
    Card().SetMeasuring(true);
    _sprayer->SetUpStep6();
  }

 private:
  ScratchCard& Card() const override { return *_eraseProgressStep6; }
  void Finish() override {
    StepBase::Finish();
    _dragObject->SetCanDragStep(true);
    PutDown();
    // The sprayer's picture fades for 0.6 seconds and the frost for one second after that. Nothing
    // waits for these 1.6 seconds, so the base has already finished while they run.
    Fade(*_sprayerItem, 0, 0.6f).OnComplete({this, [this] { Fade(*_step6Sprite, 0, 1); }});
  }

  Ref<Sprayer> _sprayer;
  Ref<ScratchCard> _eraseProgressStep6;
  Ref<Picture> _step6Sprite;
  Ref<Picture> _sprayerItem;

  BOOST_DESCRIBE_CLASS(Step6, (CardStep), (), (), (_sprayer, _eraseProgressStep6, _step6Sprite, _sprayerItem))
};
CONTENT_TYPE(Step6);

// The bandage wins the level: this step never ends.
class Step7 : public StepBase {
 public:
  // The bandage reports its own end, and that report leads straight to the win instead of to
  // EndStep.
  void InitStep() override { _bandage->OnEndStep7.Add(this, &Step7::OnCompleteLevel); }
  void StartStep() override {
    _bandage->SlideIn();
    StepBase::StartStep();
  }
  void OnCompleteLevel() {
    // The first call gets false back and goes on; a later one gets true and returns, so the level
    // is won only once.
    if (std::exchange(_isEndStep, true)) return;
    _fxBlinkBlink->Play();
    AudioManager::Instance().PlaySound(ESound::SFX_Blink);
    Log::Info(" ------ Done Level ------ ");
    LevelManager::Instance().WinLevel(2);
  }

 private:
  void Finish() override {
    StepBase::Finish();
    VibrationManager::Instance().StopVibrate();
  }

  Ref<BandageDrag> _bandage;
  Ref<Effect> _fxBlinkBlink;
  bool _isEndStep = false;

  BOOST_DESCRIBE_CLASS(Step7, (StepBase), (), (), (_bandage, _fxBlinkBlink))
};
CONTENT_TYPE(Step7);

}  // namespace QuilMar::HorseShoe
