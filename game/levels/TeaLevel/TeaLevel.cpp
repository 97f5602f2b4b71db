/*
 * Sets up the camera, reports the win, and holds the steps that need no tool. These steps start a
 * tween or a routine in StartStep, or switch objects straight away, and call EndStep themselves
 * when that is done. Where a sound accompanies the step, it is stopped both in Finish and in
 * OnDisabled, so that it doesn't outlast a step that is switched off early.
 */
#include "engine/draw/Effect.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/CrossFade.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/LevelManager.h"

// The level, and the steps that play by themselves.
namespace Cooking::LevelTea {

class TeaLevel : public GameLevel {
 public:
  // Not called by the class itself. It is listed in the class description below, so it can be
  // found by name.
  void PlayEndEffect() {
    _fxSparkle->Play();
    AudioManager::Instance().PlaySound(ESound::SFX_Blink);
  }

  void EndLevel() override {
    GameLevel::EndLevel();
    Log::Info("Level Completed");
    LevelManager::Instance().WinLevel(1);
  }

  void OnWake() override {
    CameraController::Instance().SetPosition(0, 0);
    CameraController::Instance().SetSizeHasClamp(10, true);
  }

 private:
  Ref<Effect> _fxSparkle;

  BOOST_DESCRIBE_CLASS(TeaLevel, (GameLevel), (PlayEndEffect), (), (_fxSparkle))
};
CONTENT_TYPE(TeaLevel);

// The sun wanders over the leaves and dries them.
class StepDryingTea : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    AudioManager::Instance().PlaySound(ESound::SFX_Matcha_ItSunray);
    Run(Dry());
  }
  void OnDisabled() override { AudioManager::Instance().StopSound(ESound::SFX_Matcha_ItSunray); }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    AudioManager::Instance().StopSound(ESound::SFX_Matcha_ItSunray);
  }

 private:
  // Takes about five seconds: one for the light to come, three for the wet leaves to give way to
  // the dry ones, and one for the light to go. The step ends after that, so the sound lasts
  // through the whole routine.
  Task Dry() {
    co_await Fade(*_effectLight, 1, 1);
    co_await CrossFade(*this, *_wetTea, *_dryTea, 3);
    co_await Fade(*_effectLight, 0, 1);
    EndStep();
  }

  Ref<Visual> _effectLight;
  Ref<Visual> _wetTea;
  Ref<Visual> _dryTea;

  BOOST_DESCRIBE_CLASS(StepDryingTea, (Vessar::ConditionStep), (), (), (_effectLight, _wetTea, _dryTea))
};
CONTENT_TYPE(StepDryingTea);

// The work goes on at another place.
class StepShowPhase4 : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    _beforePhase->SetActive(false);
    _currentPhase->SetActive(true);
    // The step is over within its own start. The base start has to run first, so that EndStep
    // meets a step that has begun.
    EndStep();
  }

 private:
  Ref<SceneObject> _beforePhase;
  Ref<SceneObject> _currentPhase;

  BOOST_DESCRIBE_CLASS(StepShowPhase4, (Vessar::ConditionStep), (), (), (_beforePhase, _currentPhase))
};
CONTENT_TYPE(StepShowPhase4);

// Water runs into the pot, and what is in there changes with it.
class StepPourWater : public Vessar::ConditionStep {
 public:
  void InitStep() override {
    ConditionStep::InitStep();
    SetupFadeInOut();
  }
  void SetupFadeInOut() {
    // Built here but held back until StartStep resumes it, so InitStep must have run before. The
    // duration and both lists are handed over now, not at the start of the pouring.
    _pourSequence = CrossFade(*this, _fadeOutList, _fadeInList, _pourDuration)
                        .Paused()
                        .OnComplete({this, &StepPourWater::PutBottleDown});
  }

  void StartStep() override {
    ConditionStep::StartStep();
    AudioManager::Instance().PlaySound(ESound::SFX_CupCake_PourWater);
    _pourSequence.Resume();
  }
  void OnDisabled() override {
    // A crossfade left running would still reach PutBottleDown and end a step that is already
    // switched off.
    _pourSequence.Kill();
    AudioManager::Instance().StopSound(ESound::SFX_CupCake_PourWater);
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    AudioManager::Instance().StopSound(ESound::SFX_CupCake_PourWater);
  }

 private:
  void PutBottleDown() {
    _waterBottle->SetActive(false);
    // Without the flag the standing bottle keeps the picture it has. The change is made before the
    // bottle is shown, so the old picture isn't seen.
    if (_hasEmptyChange) _waterBottleEmpty->SetImage(_emptySprite);
    _waterBottleEmpty->Object().SetActive(true);
    EndStep();
  }

  Ref<SceneObject> _waterBottle;  // the one that pours
  Ref<Picture> _waterBottleEmpty;
  Image _emptySprite;
  bool _hasEmptyChange = false;
  float _pourDuration = 1.5f;
  std::vector<Ref<Visual>> _fadeInList;
  std::vector<Ref<Visual>> _fadeOutList;
  Tween _pourSequence;

  BOOST_DESCRIBE_CLASS(StepPourWater, (Vessar::ConditionStep), (), (),
                       (_waterBottle, _waterBottleEmpty, _emptySprite, _hasEmptyChange, _pourDuration,
                        _fadeInList, _fadeOutList))
};
CONTENT_TYPE(StepPourWater);

// What was needed leaves the table, and the cups come.
class StepClean : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    Run(Clean());
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    _waterBottle->SetActive(false);
    _plate->SetActive(false);
  }

 private:
  Task Clean() {
    // These two moves aren't awaited and run side by side for a second. The shelf starts after 0.5
    // seconds and takes 0.5, so it arrives as they do. The cups then need 0.8 more, which makes
    // about 1.8 seconds in all.
    MoveX(*_waterBottle, -10, 1);
    MoveX(*_plate, 10, 1);
    co_await Seconds(0.5);
    co_await MoveY(*_shelf, -0.5f, 0.5f);
    _cupHolder->SetActive(true);
    co_await MoveX(*_cupHolder, 0, 0.8f).Local();
    EndStep();
  }

  Ref<SceneObject> _waterBottle;
  Ref<SceneObject> _plate;
  Ref<SceneObject> _shelf;
  Ref<SceneObject> _cupHolder;

  BOOST_DESCRIBE_CLASS(StepClean, (Vessar::ConditionStep), (), (), (_waterBottle, _plate, _shelf, _cupHolder))
};
CONTENT_TYPE(StepClean);

}  // namespace Cooking::LevelTea
