/*
 * These steps light the fire, lay skewers on the grill, wait while they cook, and have one pulled
 * away to win the level. Handlers are bound in InitStep while the props are locked, and StartStep
 * makes them draggable; the waiting step has nothing to drag and is driven by the controller's
 * callbacks. The fire's sound carries over from step to step, and Crackle changes its loudness.
 */
#include "game/framework/AudioManager.h"
#include "game/kits/common/SoundNamed.h"
#include "game/kits/phase/StepBase.h"
#include "game/levels/WormSkewerLevel/Props.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/VibrationManager.h"

namespace Tovari::CoconutWormLevel {
namespace {

// It goes on until the level's end.
void Crackle(float volume) {
  // Stopped first, so the new volume replaces the running sound and two don't play over each
  // other.
  AudioManager::Instance().StopSound(ESound::SFX_Fire_Grilled);
  AudioManager::Instance().PlaySound(ESound::SFX_Fire_Grilled, volume, 0, true);
}

}  // namespace

// Ends when the match is let go after it has lit the fire.
class LightAFire : public StepBase {
 public:
  SceneObject& GOMatchStick() const { return matchstick->Object(); }

  // Three events drive the step: getting a light shows the match's flame, onDone lights the fire,
  // and the release after that ends the step.
  void InitStep() override {
    Step::InitStep();
    goFire->SetActive(false);
    PutAway(*matchstick);
    matchstick->GOFire().SetActive(false);
    matchstick->InitPosition();
    matchstick->SetGetLightCallback({this, &LightAFire::LightMatch});
    matchstick->onBeginDrag.Add(this, [this] { tutorialEventHandler->EndTutorial(); });
    matchstick->onEndDrag.Add(this, &LightAFire::LetGo);
    matchstick->onDone.Add(this, &LightAFire::LightFire);
  }

  void StartStep() override {
    // The match can already be dragged when this callback runs, so the hint never points at a
    // locked tool.
    SlideIn(*matchstick, {this, [this] {
                            tutorialEventHandler->PlayTutorial();
                            StepBase::StartStep();
                          }});
  }

 private:
  void LightMatch() {
    PlayIfAny(ESound::SFX_Matchstick);
    VibrationManager::Instance().Vibrate(150);
    matchstick->GOFire().SetActive(true);
  }

  void LightFire() {
    // Tested before the flag is set below, so a repeated onDone doesn't start the crackle afresh.
    if (!matchstick->IsDone) Crackle(0.5f);
    goFire->SetActive(true);
    isInteractionDone = matchstick->IsDone = true;
  }

  void LetGo() {
    // A release before the fire burns leaves the match in play for another try.
    if (!isInteractionDone) return;
    // Its handlers go before the step ends, so a later release can't end it twice.
    Retire(*matchstick);
    EndStep();
  }

  Ref<Matchstick> matchstick;
  Ref<SceneObject> goFire;

  BOOST_DESCRIBE_CLASS(LightAFire, (StepBase), (), (), (matchstick, goFire))
};
CONTENT_TYPE(LightAFire);

class PlacingSkewerOnGrill : public StepBase {
 public:
  void InitStep() override {
    goSmoke->SetActive(false);
    Step::InitStep();
    for (Ref<WormSkewer> skewer : skewerList) {
      skewer->SetCanDrag(false);
      skewer->onBeginDrag.Add(this, [this] {
        VibrationManager::Instance().Vibrate(150);
        tutorialEventHandler->EndTutorial();
      });
      // The handler holds its own copy of the reference, so it still names the right skewer after
      // the loop.
      skewer->onEndDrag.Add(this, [skewer] { skewer->ResetPosition(); });
      skewer->onDone.Add(this, [this, skewer] { Place(*skewer); });
    }
  }

  void StartStep() override {
    tutorialEventHandler->PlayTutorial();
    StepBase::StartStep();
    for (const auto& skewer : skewerList) {
      // The place to return to is noted before dragging is allowed, so a missed drop goes back to
      // where the skewer lay when the step began.
      skewer->SetInitPosition();
      skewer->SetCanDrag(true);
    }
  }

 private:
  // The dropped skewer is hidden, not left lying on the grill, and the controller is called once
  // for each. Retiring it keeps it from being counted again.
  void Place(WormSkewer& skewer) {
    PlayIfAny(ESound::Worm_Put_Up);
    VibrationManager::Instance().Vibrate(150);
    wormSkewerController->SetActiveSingleWormSkewer();
    skewer.Object().SetActive(false);
    Retire(skewer);
    // With 3 skewers the first two drops return here; the third brings the smoke and ends the
    // step.
    if (++_currentSkewerCount < skewerList.size()) return;
    goSmoke->SetActive(true);
    EndStep();
  }

  Ref<SceneObject> goSmoke;
  Ref<WormSkewerController> wormSkewerController;
  std::vector<Ref<WormSkewer>> skewerList;
  std::size_t _currentSkewerCount = 0;

  BOOST_DESCRIBE_CLASS(PlacingSkewerOnGrill, (StepBase), (), (), (goSmoke, wormSkewerController, skewerList))
};
CONTENT_TYPE(PlacingSkewerOnGrill);

class WaitingSkewerGrilled : public StepBase {
 public:
  void StartStep() override {
    Crackle(1);
    // The dirt fades in over the same grilledTime that the skewers get, so the two keep pace.
    Fade(*sprGrilledDirty, 1, grilledTime);
    wormSkewerController->SetGrilledSkewer(grilledTime, {this, &WaitingSkewerGrilled::CountSkewer});
    StepBase::StartStep();
  }

 protected:
  void Finish() override {
    // Back to the volume that LightFire gave it; the fire burns on after this step.
    Crackle(0.5f);
    StepBase::Finish();
  }

 private:
  void CountSkewer() {
    // The controller is given this as its callback; with 3 skewers the third call ends the step.
    if (++_currentSkewerGrilledDone >= wormSkewerController->SkewerList().size()) EndStep();
  }

  Ref<WormSkewerController> wormSkewerController;
  Ref<Picture> sprGrilledDirty;
  float grilledTime = 5;
  std::size_t _currentSkewerGrilledDone = 0;

  BOOST_DESCRIBE_CLASS(WaitingSkewerGrilled, (StepBase), (), (),
                       (wormSkewerController, sprGrilledDirty, grilledTime))
};
CONTENT_TYPE(WaitingSkewerGrilled);

class PullingToEat : public StepBase {
 public:
  void InitStep() override {
    Step::InitStep();
    eatingSkewer->SetCanDrag(false);
    // The hint lasts until the skewer is done, not just until it is taken. Retiring comes before
    // EndStep, so onDone can't end the step twice.
    eatingSkewer->onDone.Add(this, [this] {
      PlayIfAny(ESound::phonecase_drop_item);
      tutorialEventHandler->EndTutorial();
      Retire(*eatingSkewer);
      EndStep();
    });
  }

  void StartStep() override {
    tutorialEventHandler->PlayTutorial();
    StepBase::StartStep();
    eatingSkewer->SetCanDrag(true);
    ShakeEffect();
  }

  void ShakeEffect() {
    // Two loops of half a second turn the skewer by -5 and back, so with the pause of 0.2 a round
    // takes 1.2 seconds.
    Tween nod = Turn(*eatingSkewer, -5, 0.5f).Local().Ease(EEase::Linear).Loops(2, ELoop::BackAndForth);
    // A loop count of -1 repeats without end, so the handle is kept for Finish to kill.
    _shakeSequence = Sequence(*this).Then(nod).Wait(0.2f).Loops(-1, ELoop::BackAndForth);
  }

  // Changes the look alone: the parts that are eaten go off and the eating model comes on. The
  // step's end still depends on onDone.
  void EatWorm() {
    PlayIfAny(ESound::SFX_Eat_Worm);
    for (const auto& eaten : eatingSkewer->GoEatingDisappearList()) eaten->SetActive(false);
    eatingSkewer->GoModelEating().SetActive(true);
  }

 protected:
  void Finish() override {
    // Without this the endless shaking would go on turning the skewer while the win is pending.
    _shakeSequence.Kill();
    StepBase::Finish();
    LevelManager::Instance().WinLevel(4);
  }

 private:
  Ref<EatingSkewer> eatingSkewer;
  Tween _shakeSequence;

  BOOST_DESCRIBE_CLASS(PullingToEat, (StepBase), (EatWorm), (), (eatingSkewer))
};
CONTENT_TYPE(PullingToEat);

}  // namespace Tovari::CoconutWormLevel
