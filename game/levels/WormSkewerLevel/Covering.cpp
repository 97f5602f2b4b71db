/*
 * SurfaceStep holds the flow that three steps share, while the derived classes supply the tool,
 * the surfaces, the look of the work and its measure. Taking the tool turns on sound, look and
 * surface input; letting go turns them off and starts Judge, which measures a frame later. Too
 * little work leaves the tool for another try; enough finishes the surfaces, fades the tool and
 * ends the step. Washing reads a card's progress directly, while soaking and sprinkling read what
 * is left of it.
 */
#include "game/framework/AudioManager.h"
#include "game/framework/LevelRest.h"
#include "game/kits/common/Cards.h"
#include "game/kits/phase/StepBase.h"
#include "game/levels/WormSkewerLevel/Props.h"
#include "game/shell/level/VibrationManager.h"

namespace Tovari::CoconutWormLevel {

// A tool works on surfaces while it is held, with a sound. They are judged a frame after each release, and
// the tool stays there.
class SurfaceStep : public StepBase {
 public:
  // Tool and Surfaces are pure virtual here, so this setup can't move into the constructor. The
  // tool is locked before its handlers are bound, and stays so until SlideIn has brought it in.
  void InitStep() override {
    Step::InitStep();
    PutAway(Tool());
    Cards::SetInput(Surfaces(), false);
    Tool().SetCallbackWithAction({this, &SurfaceStep::BeginDrag}, {this, [this] { Drag(); }},
                                 {this, &SurfaceStep::EndDrag});
  }

  void StartStep() override {
    tutorialEventHandler->PlayTutorial();
    for (const auto& surface : Surfaces()) surface->Object().SetActive(true);
    // The base step starts after the tool has arrived, not when the hint begins.
    SlideIn(Tool(), {this, [this] { StepBase::StartStep(); }});
  }

  void OnWake() override {
    // Otherwise the sound would stop only through SetWorking, which needs a release or a finished
    // step.
    LevelRest::OnChange.Add(this, [this] { AudioManager::Instance().StopSound(_sound); });
  }

 protected:
  // The share that is enough runs from 0 to 1, so 0.95 asks for 95 percent. With repeatsHint, each
  // release starts the count towards the hint again.
  SurfaceStep(ESound sound, float enough, bool repeatsHint)
      : _sound(sound), _enough(enough), _repeatsHint(repeatsHint) {}

  // Must give the same tool on each call: InitStep binds the handlers to it and Judge fades it.
  virtual DragAndDropByEventTrigger& Tool() const = 0;
  virtual std::vector<Ref<ScratchCard>> Surfaces() const = 0;
  virtual void ShowWorking(bool isWorking) = 0;
  virtual void Drag() {}
  // How far the work has come, from 0 to 1.
  virtual float Measure() = 0;

  // EndDrag may have started the hint's count just before the work was found to be enough, so it
  // is stopped here.
  void Finish() override {
    EndHint();
    StepBase::Finish();
  }

  // The last measure, raised to a full 1 once the step is won.
  float _progressPercentage = 0;

 private:
  void EndHint() {
    tutorialEventHandler->StopCounting();
    tutorialEventHandler->EndTutorial();
  }

  // Input and measuring are opposites: a held tool can mark the surfaces but they don't measure,
  // and a release turns this round. EndDrag must therefore call this before it starts Judge.
  void SetWorking(bool isWorking) {
    isWorking ? AudioHelper::PlaySoundIfNotPlaying(_sound, true) : AudioManager::Instance().StopSound(_sound);
    ShowWorking(isWorking);
    for (const auto& surface : Surfaces()) {
      surface->SetInput(isWorking);
      surface->SetMeasuring(!isWorking);
    }
  }

  void BeginDrag() {
    EndHint();
    SetWorking(true);
  }

  void EndDrag() {
    SetWorking(false);
    if (_repeatsHint) tutorialEventHandler->StartCounting();
    Run(Judge());
  }

  Task Judge() {
    // Measuring was switched on only at the release, so the surfaces get a frame before their
    // progress is read.
    co_await NextFrame();
    _progressPercentage = Measure();
    // With 0.95 needed, 0.93 stops here and the tool can be taken again, while 0.96 goes on.
    if (_progressPercentage < _enough) co_return;
    _progressPercentage = 1;
    SetWorking(false);  // it may have been taken again in that frame
    Cards::Finish(Surfaces());
    // FadeOut locks the tool and drops its handlers at once, so no new drag can begin during the
    // fade. The step ends when the tool is gone.
    FadeOut(Tool(), {this, &SurfaceStep::EndStep});
  }

  ESound _sound;
  float _enough;
  bool _repeatsHint;

  BOOST_DESCRIBE_CLASS(SurfaceStep, (StepBase), (), (), ())
};
CONTENT_TYPE(SurfaceStep);

class SoakingWorm : public SurfaceStep {
 public:
  SoakingWorm() : SurfaceStep(ESound::SFX_Soap_Spawn, 0.95f, true) {}
  SceneObject& GOSoap() const { return soap->Object(); }
  SceneObject& GOScratch() const { return scratchCardManager->Object(); }

 private:
  DragAndDropByEventTrigger& Tool() const override { return *soap; }
  std::vector<Ref<ScratchCard>> Surfaces() const override { return {scratchCardManager}; }
  void ShowWorking(bool isWorking) override { soap->SetSprinkling(isWorking); }
  // Asked during the drag and kept with an or, so one touch is remembered through later drags.
  void Drag() override { _isFirstTimeScratch |= scratchCardManager->WasScratched(); }
  float Measure() override {
    // The soap covers as the card's progress falls: 0.04 left gives 0.96, which passes 0.95.
    // Before the first touch the answer is 0, so letting go of the soap without touching the worm
    // can't finish the step.
    return _isFirstTimeScratch || _progressPercentage != 0 ? 1 - scratchCardManager->Progress() : 0;
  }

  Ref<Soap> soap;
  Ref<ScratchCard> scratchCardManager;
  bool _isFirstTimeScratch = false;

  BOOST_DESCRIBE_CLASS(SoakingWorm, (SurfaceStep), (), (), (soap, scratchCardManager))
};
CONTENT_TYPE(SoakingWorm);

class WashWorm : public SurfaceStep {
 public:
  WashWorm() : SurfaceStep(ESound::SFX_Water_Spray, 0.95f, true) {}
  SceneObject& GOWaterWire() const { return waterWire->Object(); }
  SceneObject& GOWaterEffect() const { return *waterEffect; }
  SceneObject& GOScratch() const { return scratchCardManager->Object(); }

  void InitStep() override {
    SurfaceStep::InitStep();
    // The base setup doesn't touch the look of the work, so the water is turned off here or it
    // could run before the first grab.
    ShowWorking(false);
  }

 private:
  DragAndDropByEventTrigger& Tool() const override { return *waterWire; }
  std::vector<Ref<ScratchCard>> Surfaces() const override { return {scratchCardManager}; }
  void ShowWorking(bool isWorking) override { waterEffect->SetActive(isWorking); }
  // Washing clears the card, so its progress is already the share of work done and isn't turned
  // round.
  float Measure() override { return scratchCardManager->Progress(); }

  Ref<WaterWire> waterWire;
  Ref<SceneObject> waterEffect;
  Ref<ScratchCard> scratchCardManager;

  BOOST_DESCRIBE_CLASS(WashWorm, (SurfaceStep), (), (), (waterWire, waterEffect, scratchCardManager))
};
CONTENT_TYPE(WashWorm);

// Pairs a skewer's card with whether spice has touched it, a flag that StartStep clears and Drag
// sets.
struct SpiceInfor {
  Ref<ScratchCard> ScratchCardManager;
  bool IsScratchFirstTime = false;

  BOOST_DESCRIBE_CLASS(SpiceInfor, (), (ScratchCardManager), (), ())
};

// The skewers count by their mean.
class SprinklingSkewer : public SurfaceStep {
 public:
  SprinklingSkewer() : SurfaceStep(ESound::SFX_Sprinkling_Spice, 0.8f, false) {}
  SceneObject& GOSpice() const { return spice->Object(); }

  void InitStep() override {
    SurfaceStep::InitStep();
    spice->InitEvent();
    spice->InitPosition();
    spice->onBeginDrag.Add(this, [] { VibrationManager::Instance().Vibrate(150); });
  }

  void StartStep() override {
    for (SpiceInfor& entry : scratchCardManagerList) {
      entry.IsScratchFirstTime = false;
      // In this mode work lowers the card's progress, which is why Measure takes 1 minus it. It is
      // set before the base start makes the surfaces active.
      entry.ScratchCardManager->SetMode(EScratch::Restore);
    }
    SurfaceStep::StartStep();
  }

 private:
  DragAndDropByEventTrigger& Tool() const override { return *spice; }
  void ShowWorking(bool isWorking) override { spice->SetSprinkling(isWorking); }

  std::vector<Ref<ScratchCard>> Surfaces() const override {
    std::vector<Ref<ScratchCard>> surfaces;
    for (const SpiceInfor& entry : scratchCardManagerList) surfaces.push_back(entry.ScratchCardManager);
    return surfaces;
  }

  void Drag() override {
    for (SpiceInfor& entry : scratchCardManagerList)
      entry.IsScratchFirstTime |= entry.ScratchCardManager->WasScratched();
  }

  // An untouched skewer adds 0 but still counts in the divisor. Three skewers at 1, 0.9 and 0.6
  // give 0.83 and pass 0.8; with the third untouched the mean is 0.63 and the work goes on. The
  // list must hold at least one skewer.
  float Measure() override {
    _currentProgressOfAllSkewer = 0;
    for (const SpiceInfor& entry : scratchCardManagerList) {
      if (entry.IsScratchFirstTime) _currentProgressOfAllSkewer += 1 - entry.ScratchCardManager->Progress();
    }
    return _currentProgressOfAllSkewer / static_cast<float>(scratchCardManagerList.size());
  }

  Ref<Spice> spice;
  std::vector<SpiceInfor> scratchCardManagerList;
  float _currentProgressOfAllSkewer = 0;

  BOOST_DESCRIBE_CLASS(SprinklingSkewer, (SurfaceStep), (), (), (spice, scratchCardManagerList))
};
CONTENT_TYPE(SprinklingSkewer);

}  // namespace Tovari::CoconutWormLevel
