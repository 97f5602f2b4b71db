/*
 * Runs the cooking steps that are worked by a button or simply waited for. A step sets up its
 * button, events and tweens in StartStep, and calls EndStep or hands it over as a callback for
 * when the work is done. Finish then takes back what StartStep set up. The held cuts let one
 * HeldWork helper drive the knife's clip and the wobble together, while the tapped cuts leave
 * their strokes to KnifeStroke. Steps that own a running tween also kill it when they are
 * disabled.
 */
#include "engine/motion/TweenPlayer.h"
#include "engine/scratch/ScratchCard.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/CrossFade.h"
#include "game/kits/common/HeldWork.h"
#include "game/kits/common/KnifeStroke.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/condition/Draggable.h"
#include "game/kits/controls/ButtonObject.h"
#include "game/kits/cutscene/AnimationRelays.h"

// The steps that are tapped or held, and the one that is waited for.
namespace Cooking::LevelPasta {

// Lights the stove, or puts it out.
class StepOnOffCooker : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    _buttonOn->SetInteractable(true);
    _buttonOn->OnButtonPressed.Add(this, &StepOnOffCooker::Switch);
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    _buttonOn->SetInteractable(false);
    _buttonOn->OnButtonPressed.Remove(this, &StepOnOffCooker::Switch);
  }

 private:
  // One press turns the fire to the opposite of what it was, so the same step serves for lighting
  // and for putting out. The button's picture is set from the fire's new state, which keeps the
  // two in agreement.
  void Switch() {
    Log::Info("Pressed Button");
    _onFire->SetActive(!_onFire->IsActive());
    _buttonOnSr->SetEnabled(_onFire->IsActive());
    AudioManager::Instance().PlaySound(ESound::SFX_Stove_Btn);
    EndStep();
  }

  Ref<ButtonObject> _buttonOn;
  Ref<SceneObject> _onFire;
  Ref<Picture> _buttonOnSr;

  BOOST_DESCRIBE_CLASS(StepOnOffCooker, (Vessar::ConditionStep), (), (), (_buttonOn, _onFire, _buttonOnSr))
};
CONTENT_TYPE(StepOnOffCooker);

// The dry noodles sink into the water and turn soft, under a clock.
class StepCookNoodles : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    _imageBlock->SetActive(true);
    _bubbleNormalFx->StopAndClear();
    _bubbleFryFx->Play();
    _clock->SetActive(true);
    // Three seconds is the length of the sequence below: 1.5 for the water with the shrinking
    // noodles beside it, then 1.5 for the noodles turning soft. Change one and the clock no longer
    // ends with the cooking.
    _clock->LoadProgress(3);
    _sequence = Sequence(*this)
                    .Then(CrossFade(*this, *_waterBeforeSr, *_waterAfterSr, 1.5f))
                    .With(Scale(*_noodlesBefore, 0.55f, 1.5f))
                    .Then(CrossFade(*this, _noodlesRenderer, std::vector{_noodlesAfterSr}, 1.5f))
                    .OnComplete({this, &StepCookNoodles::EndStep});
  }
  // Without this the sequence could still reach its end and call EndStep on a step that has been
  // switched off.
  void OnDisabled() override { _sequence.Kill(); }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    _imageBlock->SetActive(false);
    _clock->SetActive(false);
  }

 private:
  Ref<QoxCommon::Clock> _clock;
  Ref<SceneObject> _imageBlock;
  Ref<SceneObject> _noodlesBefore;
  Ref<Picture> _noodlesAfterSr;
  Ref<Picture> _waterAfterSr;
  Ref<Picture> _waterBeforeSr;
  Ref<Effect> _bubbleNormalFx;
  Ref<Effect> _bubbleFryFx;
  std::vector<Ref<Picture>> _noodlesRenderer;
  Tween _sequence;

  BOOST_DESCRIBE_CLASS(StepCookNoodles, (Vessar::ConditionStep), (), (),
                       (_clock, _imageBlock, _noodlesBefore, _noodlesAfterSr, _waterAfterSr, _waterBeforeSr,
                        _bubbleNormalFx, _bubbleFryFx, _noodlesRenderer))
};
CONTENT_TYPE(StepCookNoodles);

// The knife's clip runs while the button is held, and its end ends the step.
class StepCut : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    _cutButton->SetInteractable(true);
    // OnCutDone is virtual, so this handler reaches the override of a derived step as well.
    _animationEventHandler->OnEndEvent.Add(this, &StepCut::OnCutDone);
    KillTweens(*_objectCutHolder);
    // The wobble repeats without end, so it never completes by itself and must be killed in Finish
    // and OnDisabled.
    _cutTween = PunchScale(*_objectCutHolder, {0.05f, 0.05f, 0.05f}, _cutDuration, 1).Delay(0.2f).Loops(-1);
    // The clip and the wobble are tied to the same pair of button events, so they run and rest
    // together.
    HeldWork::Of(*this)
        .HeldBetween(_cutButton->OnButtonPressed, _cutButton->OnButtonReleased)
        .Drives(*_animator)
        .Drives(_cutTween);
  }
  void OnDisabled() override { _cutTween.Kill(); }

 protected:
  // The cut food takes the place of the whole one, and the working knife gives way to the one that
  // can be dragged. All is exchanged before EndStep, so what follows finds it in place.
  virtual void OnCutDone() {
    Log::Info("Cut");
    _beforeCut->SetActive(false);
    _afterCut->SetActive(true);
    _knifeTf->SetActive(false);
    _knifeDraggable->Object().SetActive(true);
    EndStep();
  }

  void Finish() override {
    ConditionStep::Finish();
    _cutButton->SetInteractable(false);
    // The helper lets go before the tween it drives is killed.
    HeldWork::Of(*this).End();
    _animationEventHandler->OnEndEvent.Remove(this, &StepCut::OnCutDone);
    _cutTween.Kill();
  }

  Ref<ButtonObject> _cutButton;
  Ref<Vessar::Draggable> _knifeDraggable;
  Ref<SceneObject> _knifeTf;
  Ref<SceneObject> _knifeScratchPos;
  Ref<SceneObject> _beforeCut;
  Ref<SceneObject> _afterCut;
  Ref<SceneObject> _objectCutHolder;
  Ref<AnimationEventHandler> _animationEventHandler;
  Ref<ClipPlayer> _animator;
  float _cutDuration = 0.4f;  // of one wobble
  Tween _cutTween;

  BOOST_DESCRIBE_CLASS(StepCut, (Vessar::ConditionStep), (),
                       (_cutButton, _knifeDraggable, _knifeTf, _knifeScratchPos, _beforeCut, _afterCut,
                        _objectCutHolder, _animationEventHandler, _animator, _cutDuration),
                       ())
};
CONTENT_TYPE(StepCut);

// The same, and the blade wears the whole food away from over its pieces.
class StepCutScratch : public StepCut {
 public:
  void StartStep() override {
    StepCut::StartStep();
    // Added after the base has started the helper, so that scratching follows the same holding as
    // the clip and the wobble.
    HeldWork::Of(*this).OnWorking.Add(this, &StepCutScratch::SetScratching);
  }
  // While the button is held, each card is scratched every frame where the blade is at that
  // moment, so the worn trace follows the knife's clip.
  void OnFrame() override {
    if (!_isScratching) return;
    for (const auto& card : _scratchCards) card->ScratchAt(_knifeScratchPos->Position());
  }

 protected:
  void OnCutDone() override {
    // What is left of the whole food is hidden, however much of it the blade has worn away. This
    // precedes the base call, which ends the step.
    for (const auto& card : _scratchCards) card->Object().SetActive(false);
    StepCut::OnCutDone();
  }
  void Finish() override {
    StepCut::Finish();
    SetScratching(false);
    for (const auto& card : _scratchCards) card->EndStroke();
  }

 private:
  // The pieces' animation is paused and not rewound, so the next hold goes on from where the last
  // one stopped.
  void SetScratching(bool isScratching) {
    _isScratching = isScratching;
    isScratching ? _cutFx->Play() : _cutFx->Stop();
    isScratching ? _pieceAnimation->Play() : _pieceAnimation->Pause();
  }

  Ref<Effect> _cutFx;
  Ref<TweenPlayer> _pieceAnimation;
  std::vector<Ref<ScratchCard>> _scratchCards;
  bool _isScratching = false;

  BOOST_DESCRIBE_CLASS(StepCutScratch, (StepCut), (), (), (_cutFx, _pieceAnimation, _scratchCards))
};
CONTENT_TYPE(StepCutScratch);

// Each tap on the button is a stroke of the knife. The result shows a moment after the last cut.
class TapCutStep : public Vessar::ConditionStep, public KnifeStroke {
 protected:
  // StartStep does not call this here. The derived step decides when the button is ready, and
  // Finish takes the handler off again.
  void TakeTaps() {
    _buttonCut->OnButtonPressed.Add(this, &TapCutStep::Tap);
    _buttonCut->SetInteractable(true);
  }
  virtual void TellCut() {}

  // The button is closed and the strokes are killed at once, but the base Finish waits 0.3 seconds
  // together with the exchange of the objects. Code that needs the step to be fully finished
  // cannot count on it when this returns.
  void Finish() override {
    _buttonCut->SetInteractable(false);
    _buttonCut->OnButtonPressed.Remove(this, &TapCutStep::Tap);
    KillStrokes();
    AfterReal(0.3f, [this] {
      ConditionStep::Finish();
      _objectAfterCut->SetActive(true);
      _objectBeforeCut->SetActive(false);
      _knifeToCut->SetActive(false);
    });
  }

  Ref<ButtonObject> _buttonCut;
  Ref<SceneObject> _knifeToCut;
  Ref<SceneObject> _objectAfterCut;
  Ref<SceneObject> _objectBeforeCut;

 private:
  // The two callbacks differ: EndStep is for the end of the whole cutting, and TellCut lets a
  // derived step report a cut.
  void Tap() {
    Stroke(*_knifeToCut, EKnifeRest::Down, {this, &TapCutStep::EndStep}, {this, &TapCutStep::TellCut});
  }

  BOOST_DESCRIBE_CLASS(TapCutStep, (Vessar::ConditionStep, KnifeStroke), (),
                       (_buttonCut, _knifeToCut, _objectAfterCut, _objectBeforeCut), ())
};
CONTENT_TYPE(TapCutStep);

// The first pass, with the knife that the player has brought.
class StepKnifeCut : public TapCutStep {
 public:
  // Lets others follow the cutting without knowing how the strokes are counted.
  Event<> OnCut;

  void StartStep() override {
    TapCutStep::StartStep();
    TakeTaps();
  }

 protected:
  void TellCut() override { OnCut.Raise(); }

  BOOST_DESCRIBE_CLASS(StepKnifeCut, (TapCutStep), (OnCut), (), ())
};
CONTENT_TYPE(StepKnifeCut);

// The second pass brings its own knife, and lets it arrive.
class StepKnifeCut2 : public TapCutStep {
 public:
  void StartStep() override {
    TapCutStep::StartStep();
    // The count starts from zero, so that taps left from an earlier run do not shorten this pass.
    _countTap = 0;
    _knifeToCut->SetActive(true);
    // The button is opened only after 0.6 seconds, so a tap made while the knife is arriving does
    // not become a stroke.
    AfterReal(0.6f, [this] {
      TakeTaps();
      Log::Info("Add Event");
    });
  }

  BOOST_DESCRIBE_CLASS(StepKnifeCut2, (TapCutStep), (), (), ())
};
CONTENT_TYPE(StepKnifeCut2);

}  // namespace Cooking::LevelPasta
