/*
 * Sprays, brushes, rinses and irons the jeans, each with a tool that works on a scratch card.
 * CardStep sets the card up when the step starts and offers a common way to finish and put the
 * tool away. JetStep adds an effect and a looping sound that last as long as the tool is held. The
 * steps differ mainly in which pictures they swap and in whether they finish before or after their
 * tool has gone.
 */
#include "engine/draw/Effect.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/condition/ScratchWithDraggable.h"
#include "game/levels/JeansBagLevel/BagStep.h"

namespace Quilmar::LevelQuilmarBag {

// Its tool works on a card, whose counter ends the step.
class CardStep : public HiddenToolStep {
 public:
  void StartStep() override {
    SetupScratchWithDraggable();
    HiddenToolStep::StartStep();
  }

 protected:
  void SetupScratchWithDraggable() { _scratchWithDraggable->Setup(); }

  // No other tool can be taken until this one has gone.
  void FinishAndPutAway() {
    groupStep->SetToolsInteractive(false);
    UnbindDrag();
    HiddenToolStep::Finish();
    HideTool(0.3f, {this, [this] { groupStep->SetToolsInteractive(true); }});
  }

  Ref<CleanHeadphone::ScratchWithDraggable> _scratchWithDraggable;

  BOOST_DESCRIBE_CLASS(CardStep, (HiddenToolStep), (), (_scratchWithDraggable), ())
};
CONTENT_TYPE(CardStep);

// Something comes out of its tool while that is held.
class JetStep : public CardStep {
 public:
  void PickWrongItem() override { Run(StopSoon()); }

 protected:
  virtual Effect& Jet() const = 0;
  virtual ESound JetSound() const = 0;

  void OnBeginDrag() override {
    // The effect's object is switched on before it is played and, in OnEndDrag, switched off after
    // it is stopped.
    Jet().Object().SetActive(true);
    Jet().Play();
    CheckPickItem();
    LoopSounds::Of(*this).Play(JetSound());
  }

  void OnEndDrag() override {
    Jet().Stop();
    Jet().Object().SetActive(false);
    LoopSounds::Of(*this).Stop(JetSound());
  }

 private:
  Task StopSoon() {
    // The wait matters if the pick is refused from within CheckPickItem. OnBeginDrag starts the
    // sound only after that check, so a stop made at once would come too early and the sound would
    // keep looping.
    co_await NextFrame();
    OnEndDrag();
  }

  BOOST_DESCRIBE_CLASS(JetStep, (CardStep), (), (), ())
};
CONTENT_TYPE(JetStep);

class StepSpray : public JetStep {
  Effect& Jet() const override { return *_fxSpray; }
  ESound JetSound() const override { return ESound::Spray; }

  void Finish() override {
    OnEndDrag();  // it is still in the hand, and no release will be heard of
    FinishAndPutAway();
  }

  Ref<Effect> _fxSpray;

  BOOST_DESCRIBE_CLASS(StepSpray, (JetStep), (), (), (_fxSpray))
};
CONTENT_TYPE(StepSpray);

class StepBrush : public CardStep {
  void Finish() override {
    // The card goes together with the old soap, and the soap of the next stage takes over before
    // the tool is put away.
    _scratchCardManager->Object().SetActive(false);
    _nextSoap->SetActive(true);
    _beforeSoap->SetActive(false);
    FinishAndPutAway();
  }

  Ref<ScratchCard> _scratchCardManager;
  Ref<SceneObject> _beforeSoap;
  Ref<SceneObject> _nextSoap;

  BOOST_DESCRIBE_CLASS(StepBrush, (CardStep), (), (), (_scratchCardManager, _beforeSoap, _nextSoap))
};
CONTENT_TYPE(StepBrush);

class StepWaterTap : public JetStep {
 public:
  void OnWake() override {
    JetStep::OnWake();
    Run(HideSoap());
  }

  void StartStep() override {
    _jeansDirty->SetActive(false);
    Fade(*_scratchSprite1, 0, 0.2f);
    JetStep::StartStep();
  }

  void HideTool(float delay, Callback<> onComplete = {}) override {
    tool->ReturnToStartPosition();
    JetStep::HideTool(delay, std::move(onComplete));
  }

 private:
  Effect& Jet() const override { return *_fxWater; }
  ESound JetSound() const override { return ESound::QuilmarBag_Waterflow; }

  Task HideSoap() {
    // The soap stays active for two frames after waking, so what is set up on it in that time
    // still finds it active.
    co_await Frames(2);
    _currentSoap->SetActive(false);
  }

  // The tap is sent away without a callback and the step finishes straight after, so nothing waits
  // for the tap to be gone.
  void Finish() override {
    _scratchCardManager->Object().SetActive(false);
    OnEndDrag();
    UnbindDrag();
    HideTool(0.3f);
    JetStep::Finish();
  }

  Ref<ScratchCard> _scratchCardManager;
  Ref<Picture> _scratchSprite1;
  Ref<SceneObject> _currentSoap;
  Ref<SceneObject> _jeansDirty;
  Ref<Effect> _fxWater;

  BOOST_DESCRIBE_CLASS(StepWaterTap, (JetStep), (), (),
                       (_scratchCardManager, _scratchSprite1, _currentSoap, _jeansDirty, _fxWater))
};
CONTENT_TYPE(StepWaterTap);

class StepIron : public CardStep {
 public:
  void OnWake() override {
    CardStep::OnWake();
    _scratchCardManager->OnProgress.Add(this, &StepIron::OnProgress);
  }

  void HideTool(float delay, Callback<> onComplete = {}) override {
    tool->ReturnToStartPosition();
    CardStep::HideTool(delay, std::move(onComplete));
  }

 private:
  // Starts the effect with the first progress of a stroke and stops it near the end. Progress of
  // 0.3 plays it, 0.31 finds the flag set and leaves it alone, and 0.95 switches it off with its
  // object. Progress reported while the card's input is off is ignored.
  void OnProgress(float progress) {
    if (!_scratchCardManager->IsInputOn()) return;
    if (progress >= 0.95f) {
      _fxIron->Stop();
      _fxIron->Object().SetActive(false);
    } else if (!std::exchange(_isFxPlaying, true)) {
      _fxIron->Play();
    }
  }

  void OnEndDrag() override {
    _fxIron->Stop();
    // Lowering the flag lets the next stroke start the effect again.
    _isFxPlaying = false;
  }

  void Finish() override {
    if (stepState != ::StepState::Playing) return;
    OnEndDrag();
    // The listener is removed before the iron leaves, so late progress can't start the effect
    // again.
    _scratchCardManager->OnProgress.Remove(this, &StepIron::OnProgress);
    UnbindDrag();
    // Unlike the other washing steps, this one finishes only when the iron has been put away.
    HideTool(0.3f, {this, [this] { CardStep::Finish(); }});
  }

  Ref<ScratchCard> _scratchCardManager;
  Ref<Effect> _fxIron;
  bool _isFxPlaying = false;

  BOOST_DESCRIBE_CLASS(StepIron, (CardStep), (), (), (_scratchCardManager, _fxIron))
};
CONTENT_TYPE(StepIron);

}  // namespace Quilmar::LevelQuilmarBag
