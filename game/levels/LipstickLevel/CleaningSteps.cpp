// The old lipstick comes out, and its case is washed.
#include "engine/scratch/ScratchCard.h"
#include "game/kits/common/GlideHome.h"
#include "game/kits/phase/DragObjectHelper.h"
#include "game/kits/phase/PlayingSoundInArea.h"
#include "game/levels/LipstickLevel/LipstickStep.h"

namespace Tovari::LipstickLevel {

// A tool carries a piece from the case to the cup. The step ends when the tool is let go after that.
class RemovePiece : public LipstickStep {
 public:
  // The piece exists three times: in the case, on the tool and in the cup. One of them is shown at
  // a time, starting with the case, and OnPickup and OnDone pass the visibility along.
  void InitStep() override {
    LipstickStep::InitStep();
    InCase().SetActive(true);
    glassCup->InitPosition();
    InCup().SetActive(false);
    glassCup->Object().SetActive(false);
    Tool().PickingupObject().SetActive(false);
    Park(Tool());
    LetReturn(Tool());
    // The three callbacks are for the start of a drag, the drag itself and its end. The middle one
    // is left empty.
    Tool().SetCallbackWithAction({this, [this] { PlayPickSound(); }}, {}, {this, &RemovePiece::OnEndDrag});
    Tool().SetCallbackPickup({this, &RemovePiece::OnPickup});
    Tool().SetCallbackDone({this, &RemovePiece::OnDone});
  }

  void StartStep() override {
    tutorialEventHandler->PlayTutorial();
    glassCup->Object().SetActive(true);
    Tool().Object().SetActive(true);
    Tool().StartPosition();
    // The base StartStep and the permission to drag wait for the cup's callback, so the step does
    // not count as started while the cup is still on its way.
    glassCup->StartPosition({this, [this] {
                               Tool().SetInitPosition();
                               Tool().SetCanDrag(true);
                               LipstickStep::StartStep();
                             }});
  }

 protected:
  // The hooks below are already used by InitStep, so the references behind them must be set by
  // then.
  virtual PickupObject& Tool() const = 0;
  virtual SceneObject& InCase() const = 0;
  virtual SceneObject& InCup() const = 0;
  virtual ESound PickupSound() const = 0;
  // Has to lead to EndStep, because nothing else in this class ends the step.
  virtual void ClearAway() = 0;

  Ref<GlassCup> glassCup;

 private:
  void OnPickup() {
    PlayAndVibrate(PickupSound());
    InCase().SetActive(false);
    Tool().PickingupObject().SetActive(true);
    tutorialEventHandler->EndTutorial();
  }

  void OnDone() {
    // Reads IsDone before it is set below, so the sound and the vibration come with the first drop
    // into the cup and not again if this is called once more.
    if (!Tool().IsDone) PlayAndVibrate(ESound::drop_cat);
    Tool().PickingupObject().SetActive(false);
    InCup().SetActive(true);
    Tool().IsDone = isInteractionDone = true;
  }

  void OnEndDrag() {
    // The piece may already lie in the cup while the tool is still held. A release before that
    // leaves the step open, and the tool can be used again.
    if (!isInteractionDone) return;
    // Taken off before ClearAway, so that another release cannot start the clearing a second time.
    Tool().RemoveAllEvent();
    ClearAway();
  }

  BOOST_DESCRIBE_CLASS(RemovePiece, (LipstickStep), (), (glassCup), ())
};
CONTENT_TYPE(RemovePiece);

class RemoveSmallLipstick : public RemovePiece {
  PickupObject& Tool() const override { return *toolPeel; }
  SceneObject& InCase() const override { return *goSmallLipstick; }
  SceneObject& InCup() const override { return glassCup->SmallLipstick(); }
  ESound PickupSound() const override { return ESound::Lipstick_Scrape_Lipstick; }

  // The tool and the cup leave at the same time, and both callbacks go to EndIfAllGone. Whichever
  // finishes first finds the other still active and does nothing, so the second one ends the step.
  void ClearAway() override {
    DragObjectHelper::FadeAway(*toolPeel, 0.5f, {this, &RemoveSmallLipstick::EndIfAllGone});
    glassCup->EndPosition({this, [this] {
                             // Must precede the check, which takes an inactive cup as the sign
                             // that it has gone.
                             glassCup->Object().SetActive(false);
                             EndIfAllGone();
                           }});
  }

  void EndIfAllGone() {
    if (!toolPeel->Object().IsActive() && !glassCup->Object().IsActive()) EndStep();
  }

  Ref<SceneObject> goSmallLipstick;
  Ref<PickupObject> toolPeel;

  BOOST_DESCRIBE_CLASS(RemoveSmallLipstick, (RemovePiece), (), (), (goSmallLipstick, toolPeel))
};
CONTENT_TYPE(RemoveSmallLipstick);

class RemoveBigLipstick : public RemovePiece {
  PickupObject& Tool() const override { return *tweezers; }
  SceneObject& InCase() const override { return *goBigLipstick; }
  SceneObject& InCup() const override { return glassCup->BigLipstick(); }
  ESound PickupSound() const override { return ESound::Lipstick_Tweezers; }
  // Only the tweezers are faded out. The cup is left standing, so the end of a single fade is
  // enough to end the step.
  void ClearAway() override {
    DragObjectHelper::FadeAway(*tweezers, 0.5f, {this, [this] { EndStep(); }});
  }

  Ref<SceneObject> goBigLipstick;
  Ref<PickupObject> tweezers;

  BOOST_DESCRIBE_CLASS(RemoveBigLipstick, (RemovePiece), (), (), (goBigLipstick, tweezers))
};
CONTENT_TYPE(RemoveBigLipstick);

class WaterTheInside : public LipstickStep {
 public:
  void InitStep() override {
    LipstickStep::InitStep();
    Park(*soapBottle);
    LetReturn(*soapBottle);
    GOSoapBottleAnimation().SetActive(false);
    // The step ends with the animation and not with the drop, which merely starts it through Pour.
    OnEndOf(*animationEvent, {this, [this] {
                                GOSoapBottleAnimation().SetActive(false);
                                EndStep();
                              }});
    soapBottle->onBeginDrag.Add(this, [this] { PlayPickSound(); });
    soapBottle->SetCallbackDone({this, &WaterTheInside::Pour});
  }

  void StartStep() override { StartWith(*soapBottle); }

 private:
  SceneObject& GOSoapBottleAnimation() const { return *animationEvent; }
  SceneObject& GOSoapBottleInteraction() const { return *soapBottle; }

  // Swaps the bottle in the hand for an animated one. Dragging and handlers are switched off
  // first, so the hidden bottle cannot trigger a second pouring.
  void Pour() {
    PlayAndVibrate(ESound::Lipstick_Soap_Drop);
    tutorialEventHandler->EndTutorial();
    GOSoapBottleAnimation().SetActive(true);
    soapBottle->SetCanDrag(false);
    soapBottle->RemoveAllEvent();
    GOSoapBottleInteraction().SetActive(false);
  }

  void Finish() override {
    LipstickStep::Finish();
    soapBottle->EndPosition({this, [this] { GOSoapBottleInteraction().SetActive(false); }});
  }

  Ref<QoxCommon::AnimationEvent> animationEvent;
  Ref<SoapBottle> soapBottle;

  BOOST_DESCRIBE_CLASS(WaterTheInside, (LipstickStep), (), (), (animationEvent, soapBottle))
};
CONTENT_TYPE(WaterTheInside);

class CleanTheInside : public LipstickStep {
 public:
  void InitStep() override {
    LipstickStep::InitStep();
    // The foam starts out invisible and is brought up bit by bit in OnProgress.
    for (const auto& foam : tfSoapHolder->FindAll<Picture>()) foam->SetAlpha(0);
    Park(*toolScrub);
    toolScrub->SetMinCleanPosition(tfToolScrubClean->Position().XY());
    toolScrub->SetCallbackWithAction({this, &CleanTheInside::OnBeginDrag}, {this, &CleanTheInside::OnDrag},
                                     {this, &CleanTheInside::OnEndDrag});
    toolScrub->SetClean({this, [this] { GlideHome::To(*toolScrub, tfToolScrubClean->Position()); }});
    toolScrub->SetCleanProgress({this, &CleanTheInside::OnProgress});
  }

  void StartStep() override { StartWith(*toolScrub); }

 private:
  SceneObject& GOToolScrub() const { return *toolScrub; }

  void OnBeginDrag() {
    OnPicked();
    playingSound->PlaySound();
  }

  void OnDrag() {
    // OnProgress keeps the vibration looping while the tool scrubs. Once the tool leaves the dirty
    // place no progress comes in, so the loop has to be stopped from here.
    if (!toolScrub->IsCleaning()) VibrationManager::Instance().StopVibrate();
  }

  // The value is a gain and not a total. It is added both to the progress and to the alpha of the
  // foam: four calls with 0.25 bring either from 0 to 1. The alpha is clamped, while the progress
  // may run past 1 until the tool is released.
  void OnProgress(float value) {
    VibrationManager::Instance().VibrateLoop(100, 100);
    _progressPercentage += value;
    for (const auto& foam : tfSoapHolder->FindAll<Picture>()) foam->SetAlpha(Clamp01(foam->Alpha() + value));
  }

  void OnEndDrag() {
    tutorialEventHandler->StartCounting();
    playingSound->StopSound();
    VibrationManager::Instance().StopVibrate();
    if (!toolScrub->IsCleaning()) toolScrub->ResetPosition();
    // Judged on release alone, however far the scrubbing has gone. The sum is kept between drags,
    // so a release at 0.9 leaves a small remainder for the next one. From 0.95 the rest is taken
    // as done.
    if (_progressPercentage < 0.95f) return;
    _progressPercentage = 1;
    goDirtyInsideLipstick->SetActive(false);
    toolScrub->RemoveAllEvent();
    DragObjectHelper::FadeAway(*toolScrub, 0.5f, {this, [this] { EndStep(); }});
  }

  void Finish() override {
    GOToolScrub().SetActive(false);
    LipstickStep::Finish();
  }

  Ref<ToolScrub> toolScrub;
  Ref<SceneObject> tfToolScrubClean;
  Ref<SceneObject> tfSoapHolder;
  Ref<SceneObject> goDirtyInsideLipstick;
  Ref<PlayingSoundInArea> playingSound;
  float _progressPercentage = 0;

  BOOST_DESCRIBE_CLASS(CleanTheInside, (LipstickStep), (), (),
                       (toolScrub, tfToolScrubClean, tfSoapHolder, goDirtyInsideLipstick, playingSound,
                        _progressPercentage))
};
CONTENT_TYPE(CleanTheInside);

// The wiping is judged only when the cotton wool is let go.
class CleanDirty : public LipstickStep {
 public:
  void InitStep() override {
    LipstickStep::InitStep();
    Park(*cottonWool);
    LetReturn(*cottonWool);
    // The card accepts no scratching until the cotton wool is held. OnBeginDrag opens it and
    // OnEndDrag shuts it again.
    scratchCardManager->SetInput(false);
    _progressPercentage = 0;
    playingSound->StopSound();
  }

  void StartStep() override {
    cottonWool->IsDone = false;
    cottonWool->ImgDirty().SetAlpha(0);
    cottonWool->InitEvent();
    // The end of a drag is wrapped in Run because OnEndDrag is a coroutine that waits for a frame.
    cottonWool->SetCallbackWithAction({this, &CleanDirty::OnBeginDrag}, {this, &CleanDirty::OnDrag},
                                      {this, [this] { Run(OnEndDrag()); }});
    StartWith(*cottonWool);
  }

 private:
  void OnBeginDrag() {
    Play(ESound::phonecase_drop_item);
    DismissHint();
    playingSound->PlaySound();
    scratchCardManager->SetInput(true);
    // The share is not needed while wiping goes on, so measuring is left off until the release.
    scratchCardManager->SetMeasuring(false);
  }

  void OnDrag() {
    Picture& dirt = cottonWool->ImgDirty();
    if (!scratchCardManager->HasBeenScratched()) return;
    // Scaled by the frame time, so the wool darkens equally fast at any frame rate. With 0.01 a
    // frame at 60 per second adds 0.01 and one at 30 adds 0.02, which takes about 1.7 seconds from
    // clear to full.
    dirt.SetAlpha(Clamp01(dirt.Alpha() + inscreaseAmount * 60 * Clock::DeltaTime()));
  }

  Task OnEndDrag() {
    tutorialEventHandler->StartCounting();
    playingSound->StopSound();
    scratchCardManager->SetInput(false);
    scratchCardManager->SetMeasuring(true);
    // Measuring has only just been switched on, so the progress is read a frame later.
    co_await NextFrame();
    _progressPercentage = scratchCardManager->Progress();
    // Checked after the wait, so if two releases come close together the second finds the work
    // done and does not fade the wool again.
    if (_progressPercentage < 0.95f || isInteractionDone) co_return;
    isInteractionDone = cottonWool->IsDone = true;
    _progressPercentage = 1;
    cottonWool->ImgDirty().SetAlpha(1);
    cottonWool->SetCanDrag(false);
    cottonWool->RemoveAllEvent();
    // At 0.95 some dirt may still be left on the card. Filling it completes the wiping for the
    // player.
    scratchCardManager->Fill();
    DragObjectHelper::FadeAway(*cottonWool, 0.5f, {this, [this] { EndStep(); }});
  }

  void Finish() override {
    LipstickStep::Finish();
    cottonWool->EndPosition();
  }

  Ref<ScratchCard> scratchCardManager;
  Ref<CottonWool> cottonWool;
  Ref<PlayingSoundInArea> playingSound;
  float inscreaseAmount = 0.01f;  // for a sixtieth of a second
  float _progressPercentage = 0;

  BOOST_DESCRIBE_CLASS(CleanDirty, (LipstickStep), (), (),
                       (scratchCardManager, cottonWool, playingSound, inscreaseAmount))
};
CONTENT_TYPE(CleanDirty);

}  // namespace Tovari::LipstickLevel
