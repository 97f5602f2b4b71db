/*
 * Covers the worms with baking soda and then hoses the dirt off, as two separate steps. In the
 * first, a dragged box settles at the tray and is swapped for one that pours while it is pressed;
 * the heap keeps its size between presses, and the step ends once it is full and the foam has
 * faded in. In the second, a scratch card takes input while the hose sprays and is measured on
 * release, until enough is gone. Both steps work through callbacks set in InitStep, so that must
 * run before StartStep.
 */
#include "engine/canvas/Widgets.h"
#include "engine/scratch/ScratchCard.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/phase/DragObjectHelper.h"
#include "game/levels/CoconutWormLevel/CoconutWormLevel.h"
#include "game/levels/CoconutWormLevel/Props.h"

namespace Cooking::CoconutWormLevel {

// The box of baking soda is carried to the tray and held there until the worms are covered. The template
// unlocks the box when the hint shows.
class SoakingWorm : public WormStep {
 public:
  SceneObject& GOSoap() const { return soap->Object(); }

  void InitStep() override {
    _buttonClick->OnClick.Add(this, &SoakingWorm::OnClickSoap);
    _bakingSoda->OnPress.Add(this, &SoakingWorm::OnPick);
    _bakingSoda->OnRelease.Add(this, &SoakingWorm::OnUp);
    GOSoap().SetActive(false);
    auto take = [] {
      Buzz();
      Trace::Write("Begin Drag");
    };
    soap->SetCallbackWithAction({this, take}, {}, {this, &SoakingWorm::OnSoapReleased});
    StopOnPause(ESound::SFX_Soap_Spawn);
  }

  void StartStep() override {
    Step::StartStep();
    tutorialEventHandler->PlayTutorial();
    GOSoap().SetActive(true);
  }

  // ---- For a template that would rather have the heap grow by taps

  void DoScaleBakingSoda() {
    // The count is only read here and raised in CheckDoneSprinkle, so the two must be called in
    // turn: counts 0, 1 and 2 give sizes 0.3, 0.6 and 1. From 3 on, the return keeps the index
    // inside the array.
    constexpr std::array kSizes{0.3f, 0.6f, 1.0f};
    if (_countSprinkle > 2) return;
    Tween growing = Scale(*_tfBakingSodaInTray, kSizes[_countSprinkle], 0.2f);
    if (_countSprinkle == 2) Run(EndAfter(growing));
  }

  void CheckDoneSprinkle() {
    // Tested for equality, so a fourth call doesn't end the step again.
    if (++_countSprinkle != 3) return;
    TakeButtonAway();
    EndStep();
  }

  void OnDisabled() override { StopSound(); }

 protected:
  void Finish() override {
    Play(ESound::SFX_Blink);
    TryNextHint();
    HideTutorial();
    StepBase::Finish();
  }

 private:
  void OnClickSoap() {}

  // Near the tray, the box is locked and slides into place, and only then is it swapped for the
  // pouring one. Setting _isInterac there is what lets OnPick and OnUp respond.
  void OnSoapReleased() {
    if (!IsNear(*_tfSoap, *_tfTray)) return soap->ResetPosition();
    soap->SetCanDrag(false);
    Move(*soap, _tfMove->Position(), 0.5f).OnComplete({this, [this] {
                                                         soap->OnInterac();
                                                         _isInterac = true;
                                                         _bakingSoda->Object().SetActive(true);
                                                         GOSoap().SetActive(false);
                                                       }});
  }

  void OnPick() {
    if (!_isInterac) return;
    Trace::Write("Start");
    // The flag is set as it is tested, so a press during a pour doesn't start a second one.
    if (!std::exchange(_isPouring, true)) _pouring = Run(Pour());
  }

  // Tilting takes 0.25 seconds and the powder 0.3, so a press shorter than about 0.55 seconds adds
  // nothing to the heap. StopPour can end the routine at either wait.
  Task Pour() {
    Trace::Write("Rotation");
    co_await Tilt(60);
    _tfBakingSoda->SetActive(true);
    co_await Scale(*_tfBakingSoda, 1, 0.3f);
    LoopSounds::Of(*this).Play(ESound::SFX_Salt_Drop);
    OnHold();
  }

  // Growth goes on from the present size but takes two seconds each time. A heap let go at 0.5
  // needs two more seconds for the other half.
  void OnHold() {
    _tweenScale.Kill();
    _tweenScale = Scale(*_tfBakingSodaInTray, 1, 2)
                      .Ease(EEase::Linear)  // so that a second press, too, is seen to add something
                      .OnComplete({this, &SoakingWorm::OnPoured});
  }

  void OnUp() {
    if (!_isInterac) return;
    Trace::Write("Stop");
    StopPour();
    // Paused and not reset, so the heap keeps what it has.
    _tweenScale.Pause();
    // Stopping the routine doesn't stop the tween it was waiting for, so that is killed before the
    // powder is set to 0, from where the next pour grows it.
    KillTweens(*_tfBakingSoda);
    _tfBakingSoda->SetScale(0);
  }

  // Does nothing when no pour is running, and then the callback isn't called either.
  void StopPour(Callback<> callback = {}) {
    if (!std::exchange(_isPouring, false)) return;
    _pouring.Stop();
    StopSound();
    _tfBakingSoda->SetActive(false);
    Tilt(0).OnComplete(std::move(callback));
  }

  void StopSound() {
    if (auto sounds = Object().Get<LoopSounds>()) sounds->StopAll();
  }

  Tween Tilt(float angle) {
    // The last turn is killed first, so tilting and righting never pull at the box together.
    _bakingSodaRotation.Kill();
    return _bakingSodaRotation = Turn(*_bakingSoda, angle, 0.25f).Local();
  }

  void OnPoured() {
    // Cleared first, so that the release still to come and any later press are ignored while the
    // foam fades in.
    _isInterac = false;
    StopPour();
    Trace::Write("Done");
    Fade(*_soapSprite, 1, 0.5f).OnComplete({this, [this] {
                                              _bakingSoda->Object().SetActive(false);
                                              TakeButtonAway();
                                              EndStep();
                                            }});
  }

  Task EndAfter(Tween growing) {
    co_await growing;
    co_await Fade(*_soapSprite, 1, 0.5f);
    TakeButtonAway();
    co_await RealSeconds(0.3);
    EndStep();
  }

  void TakeButtonAway() {
    _buttonClick->OnClick.Remove(this, &SoakingWorm::OnClickSoap);
    _buttonClick->Object().SetActive(false);
  }

  Ref<Button> _buttonClick;
  Ref<Soap> soap;
  Ref<SceneObject> _tfSoap;
  Ref<SceneObject> _tfTray;
  Ref<SceneObject> _tfMove;
  Ref<BakingSoda> _bakingSoda;
  Ref<SceneObject> _tfBakingSoda;        // the falling powder
  Ref<SceneObject> _tfBakingSodaInTray;  // its heap
  Ref<Picture> _soapSprite;              // the foam that it turns into
  Tween _tweenScale;
  Tween _bakingSodaRotation;
  Running _pouring;
  bool _isPouring = false;
  bool _isInterac = false;  // the box is in place, and not empty
  int _countSprinkle = 0;

  BOOST_DESCRIBE_CLASS(SoakingWorm, (WormStep), (DoScaleBakingSoda, CheckDoneSprinkle), (),
                       (_buttonClick, soap, _tfSoap, _tfTray, _tfMove, _bakingSoda, _tfBakingSoda,
                        _tfBakingSodaInTray, _soapSprite))
};
CONTENT_TYPE(SoakingWorm);

// The hose washes the dirt off. How much is gone is measured whenever it is let go.
class WashWorm : public WormStep {
 public:
  SceneObject& GOWaterWire() const { return waterWire->Object(); }
  SceneObject& GOWaterEffect() const { return *waterEffect; }
  SceneObject& GOScratch() const { return _card->Object(); }

  void InitStep() override {
    GOWaterWire().SetActive(false);
    SetSpraying(false);
    waterWire->SetCallbackWithAction({this, &WashWorm::OnSprayStart}, {}, {this, [this] { Run(Release()); }});
    StopOnPause(ESound::SFX_Water_Spray);
  }

  void StartStep() override {
    tutorialEventHandler->PlayTutorial();
    GOScratch().SetActive(true);
    GOWaterWire().SetActive(true);
    // The hose can be dragged, and the step counts as started, only once it has arrived.
    waterWire->StartPosition({this, [this] {
                                waterWire->SetCanDrag(true);
                                StepBase::StartStep();
                              }});
  }

 protected:
  void Finish() override {
    TryNextHint();
    Play(ESound::SFX_Transition_Screen_4);
    HideTutorial();
    StepBase::Finish();
  }

 private:
  // The card is either scratched or measured, not both at once.
  void SetSpraying(bool isSpraying) {
    GOWaterEffect().SetActive(isSpraying);
    _card->SetMeasuring(!isSpraying);
    _card->SetInput(isSpraying);
  }

  void OnSprayStart() {
    AudioManager::Instance().PlaySound(ESound::SFX_Water_Spray, 1, 0, true);
    HideTutorial();
    SetSpraying(true);
  }

  Task Release() {
    waterWire->ResetPosition();
    Stop(ESound::SFX_Water_Spray);
    tutorialEventHandler->StartCounting();
    SetSpraying(false);
    // Measuring was switched on just above, so the card gets a frame to work before its progress
    // is read.
    co_await NextFrame();
    _progressPercentage = _card->Progress();
    // At 0.94 the hose stays usable for another pass; from 0.95 the step is won and Fill takes
    // care of the rest. The drag is locked and its callbacks removed before the fade, so the hose
    // can't be picked up again while it vanishes.
    if (_progressPercentage < 0.95f) co_return;
    _progressPercentage = 1;
    waterWire->SetCanDrag(false);
    waterWire->RemoveAllEvent();
    _card->Fill();
    DragObjectHelper::FadeAway(*waterWire, 0.5f, {this, &Step::EndStep});
  }

  Ref<WaterWire> waterWire;
  Ref<SceneObject> waterEffect;
  Ref<ScratchCard> _card;
  float _progressPercentage = 0;

  BOOST_DESCRIBE_CLASS(WashWorm, (WormStep), (), (), (waterWire, waterEffect, _card))
};
CONTENT_TYPE(WashWorm);

}  // namespace Cooking::CoconutWormLevel
