/*
 * Runs the steps that wear two earlier layers off with one tool. OnEnter brings the tool in and
 * starts TakeOver, which a frame later switches off the covering steps' objects and listens to two
 * cards of its own. Holding the tool opens both cards to input; their reports meet in Wear, which
 * judges them by one shared average. Letting go once both are clean leads to OnClean, where a
 * subclass goes on to the next step or wins the level.
 */
#include "game/framework/AudioManager.h"
#include "game/levels/CarWashLevel/MultiScratchCardManager.h"
#include "game/levels/CarWashLevel/ScratchSteps.h"
#include "game/shell/level/LevelManager.h"

namespace CarWashLevel {

using enum ECarWashStepType;

// Takes off what the two steps before have laid on: their layers make room for two cards that look the same,
// and one tool wears both away.
class CarWashRinseStep : public CarWashToolStep {
 public:
  void OnEnter() override {
    CarWashToolStep::OnEnter();
    for (const auto& spawner : {SoapSpawner(), _mopSpawner}) {
      if (spawner) spawner->SetActive(false);
    }
    TakeIn();
    Run(TakeOver());
  }

  void OnExit() override {
    CarWashToolStep::OnExit();
    SoapCard().OnProgress.Remove(this, &CarWashRinseStep::OnSoapProgress);
    _mopScratch->OnProgress.Remove(this, &CarWashRinseStep::OnMopProgress);
    Object().SetActive(false);
  }

 protected:
  virtual ScratchCard& SoapCard() const = 0;
  virtual Ref<MultiScratchCardManager> SoapSpawner() const = 0;
  // The two steps whose layers it takes off.
  virtual std::array<ECarWashStepType, 2> Covered() const = 0;
  // The share of both that is gone, in every frame in which the tool works.
  virtual void OnWorn(float /*share*/, bool /*hasChanged*/) {}
  // Called after a release with both cards clean; _isDoneStep is set by then, which GoOnIfDone
  // requires.
  virtual void OnClean() = 0;

  void OnToolHeld(bool isHeld) override {
    SoapCard().SetInput(isHeld);
    _mopScratch->SetInput(isHeld);
    // The end is judged on release, so the tool is not taken out of a working hand. Once
    // _isDoneStep is set, a further pick and drop does not call OnClean again.
    if (isHeld || _isDoneStep || !_isDoneSoap || !_isDoneMop) return;
    _isDoneStep = true;
    OnClean();
  }

  Ref<ScratchCard> _mopScratch;
  Ref<MultiScratchCardManager> _mopSpawner;

 private:
  Task TakeOver() {
    // This step's object is already on, so for one frame it overlaps the covered layers instead of
    // leaving a gap.
    co_await NextFrame();
    // Covering steps leave their objects on when they exit, because their layers must stay visible
    // until now. Both types must name a CarWashCoverStep, as that is what is asked for here.
    for (ECarWashStepType type : Covered())
      _controller->GetStep<CarWashCoverStep>(type)->Object().SetActive(false);
    _isDoneSoap = _isDoneMop = false;
    for (ScratchCard* card : {&SoapCard(), &*_mopScratch}) {
      card->SetBrushOffset(_tool->OffsetDrag());
      card->SetInput(false);
    }
    SoapCard().OnProgress.Add(this, &CarWashRinseStep::OnSoapProgress);
    _mopScratch->OnProgress.Add(this, &CarWashRinseStep::OnMopProgress);
  }

  void OnSoapProgress(float progress) { Wear(SoapCard(), progress, _soapProgress, _isDoneSoap); }
  void OnMopProgress(float progress) { Wear(*_mopScratch, progress, _mopProgress, _isDoneMop); }

  // A card is clean once both together are nearly gone, and only by a stroke of its own.
  void Wear(ScratchCard& card, float progress, float& known, bool& isClean) {
    // The exchange hands back the earlier value, so this is true when the card has moved since its
    // last report. The subclasses use it to start their sound.
    bool hasChanged = std::exchange(known, progress) != progress;
    // With soap at 1 and mop at 0.7 the share is 0.85 and nothing is filled; with mop at 0.9 it is
    // 0.95, and the card that reported is filled and marked.
    float share = (_soapProgress + _mopProgress) * 0.5f;
    OnWorn(share, hasChanged);
    if (share <= 0.9f) return;
    isClean = true;
    card.Fill();
  }

  bool _isDoneSoap = false;
  bool _isDoneMop = false;
  float _soapProgress = 0;
  float _mopProgress = 0;

  BOOST_DESCRIBE_CLASS(CarWashRinseStep, (CarWashToolStep), (), (_mopScratch, _mopSpawner), ())
};
CONTENT_TYPE(CarWashRinseStep);

// Wears off what ApplySoap and MopCar have put on the car.
class CarWashBrushCarStep : public CarWashRinseStep {
 public:
  ECarWashStepType StepType() const override { return BrushCar; }

 private:
  ScratchCard& SoapCard() const override { return *_soapScratch; }
  Ref<MultiScratchCardManager> SoapSpawner() const override { return _soapSpawner; }
  std::array<ECarWashStepType, 2> Covered() const override { return {ApplySoap, MopCar}; }

  void OnWorn(float /*share*/, bool hasChanged) override {
    if (hasChanged) AudioHelper::PlaySoundIfNotPlaying(ESound::CarWash_Cha);
  }
  void OnToolHeld(bool isHeld) override {
    if (!isHeld) AudioManager::Instance().StopSound(ESound::CarWash_Cha);
    CarWashRinseStep::OnToolHeld(isHeld);
  }
  void OnClean() override {
    _tool->SetActive(false);
    _fxParticle->Play();
    AudioManager::Instance().PlaySound(ESound::CarWash_Blink);
    // ChangeStep gets this half second after the tool's fade has ended, so the two pauses add up.
    GoOnIfDone(RemoveTrashTop, 0.5f);
  }

  Ref<ScratchCard> _soapScratch;
  Ref<MultiScratchCardManager> _soapSpawner;
  Ref<Effect> _fxParticle;

  BOOST_DESCRIBE_CLASS(CarWashBrushCarStep, (CarWashRinseStep), (), (),
                       (_soapScratch, _soapSpawner, _fxParticle))
};
CONTENT_TYPE(CarWashBrushCarStep);

// The cloth gets dirty on the way.
class CarWashCleanInteriorStep : public CarWashRinseStep {
 public:
  ECarWashStepType StepType() const override { return CleanInterior; }

 private:
  ScratchCard& SoapCard() const override { return *_foamScratch; }
  Ref<MultiScratchCardManager> SoapSpawner() const override { return _foamSpawner; }
  std::array<ECarWashStepType, 2> Covered() const override { return {ApplyFoamInterior, MopInterior}; }

  void OnWorn(float share, bool hasChanged) override {
    if (hasChanged) AudioHelper::PlaySoundIfNotPlaying(ESound::CarWash_Lau);
    // A share of 0.1 shows the first cloth, 0.3 the second and 0.7 the third; exactly 0.5 already
    // counts as the third.
    _tool->ChangeSprite(_toolSprites[share < 0.2f ? 0 : share < 0.5f ? 1 : 2]);
  }
  void OnClean() override { GoOnIfDone(RemoveChair); }

  Ref<ScratchCard> _foamScratch;
  Ref<MultiScratchCardManager> _foamSpawner;
  std::array<Image, 3> _toolSprites;

  BOOST_DESCRIBE_CLASS(CarWashCleanInteriorStep, (CarWashRinseStep), (), (),
                       (_foamScratch, _foamSpawner, _toolSprites))
};
CONTENT_TYPE(CarWashCleanInteriorStep);

// This rinse wins the level instead of naming a next step.
class CarWashWaterUnderCarStep : public CarWashRinseStep {
 public:
  ECarWashStepType StepType() const override { return WaterUnderCar; }

 private:
  ScratchCard& SoapCard() const override { return *_soapScratch; }
  Ref<MultiScratchCardManager> SoapSpawner() const override { return _soapSpawner; }
  std::array<ECarWashStepType, 2> Covered() const override { return {ApplySoapUnderCar, MopUnderCar}; }

  void OnToolHeld(bool isHeld) override {
    if (isHeld) {
      AudioHelper::PlaySoundIfNotPlaying(ESound::CarWash_Spray, true);
    } else {
      AudioManager::Instance().StopSound(ESound::CarWash_Spray);
    }
    CarWashRinseStep::OnToolHeld(isHeld);
  }
  void OnClean() override {
    // The ending is announced before the fade, and Win follows when the fade is over, half a
    // second later.
    LevelManager::Instance().BeginEnding();
    _tool->FadeTo(0, 0.5f, {this, [this] { _controller->Win(); }});
  }

  Ref<ScratchCard> _soapScratch;
  Ref<MultiScratchCardManager> _soapSpawner;

  BOOST_DESCRIBE_CLASS(CarWashWaterUnderCarStep, (CarWashRinseStep), (), (), (_soapScratch, _soapSpawner))
};
CONTENT_TYPE(CarWashWaterUnderCarStep);

}  // namespace CarWashLevel
