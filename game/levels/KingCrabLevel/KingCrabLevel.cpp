/*
 * Carries the level from its intro to the win, apart from the cutting itself. Most of these steps
 * ask nothing of the player: they start animations or tweens in StartStep and call EndStep from
 * the completion of the one that finishes last. The cut-scene steps also listen to moments named
 * in the animation and stop listening in Finish. The phase steps swap whole groups of objects
 * while trays slide in or out.
 */
#include "engine/draw/Effect.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/CrossFade.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/common/SoundNamed.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/controls/ProgressBar.h"
#include "game/kits/cutscene/CutsceneRun.h"
#include "game/kits/cutscene/SkeletonAnimationHandler.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/LevelManager.h"

namespace LevelKingCrab {

using Vessar::ConditionStep;

// A king crab is boiled, cut up and served.
class KingCrabLevel : public GameLevel {
 public:
  void OnWake() override {
    CameraController::Instance().SetPosition(0, 0);
    CameraController::Instance().SetSizeHasClamp(10, true);
  }

  void EndLevel() override {
    GameLevel::EndLevel();
    _fxSparkle->Play();
    AudioManager::Instance().PlaySound(ESound::SFX_Blink);
    Log::Info("Level Completed");
    LevelManager::Instance().WinLevel(1.5f);
  }

 private:
  Ref<Effect> _fxSparkle;

  BOOST_DESCRIBE_CLASS(KingCrabLevel, (GameLevel), (), (), (_fxSparkle))
};
CONTENT_TYPE(KingCrabLevel);

// A cut-scene that the player may skip, with sounds of its own.
class StepIntro : public ConditionStep {
 public:
  struct SoundInfo {
    std::string SoundKey;  // of the game's sounds
    float DelayTime = 0;
    bool IsLoop = false;  // until the scene ends
    BOOST_DESCRIBE_CLASS(SoundInfo, (), (SoundKey, DelayTime, IsLoop), (), ())
  };

  // The scene can end in two ways, by playing through or by being skipped, and both lead to Leave.
  // The listener for moments is added here and removed in Finish, whichever way it went.
  void StartStep() override {
    ConditionStep::StartStep();
    CutsceneRun& scene = CutsceneRun::Of(*this);
    scene.Begin({this, &StepIntro::Skip});
    scene.Play(_animator->Animator(), _animationName, {this, &StepIntro::Leave});
    _animator->RegisterAnimationEvent({this, &StepIntro::OnMoment});
    for (const SoundInfo& sound : _soundInfos)
      scene.Sounds().Play(SoundNamed(sound.SoundKey), sound.DelayTime, sound.IsLoop);
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    _animator->UnregisterAnimationEvent({this, &StepIntro::OnMoment});
    CutsceneRun::Of(*this).End();
  }

 private:
  void OnMoment(const std::string& moment) {
    if (moment == "pop") AudioManager::Instance().PlaySound(ESound::SFX_Pick_up);
  }

  void Skip() {
    // The callbacks are dropped and the animation paused before leaving, so that no later moment
    // makes a sound while the transition runs.
    _animator->ClearAllCallbacks();
    _animator->PauseAnimation();
    Leave();
  }

  // Without a transition the step ends at once. With one, EndStep is handed over as the callback,
  // so the scene isn't closed in Finish until the transition calls it.
  void Leave() {
    if (!_hasTransition) return EndStep();
    CutsceneRun::Of(*this).Leave(_transitionSettings, {this, &StepIntro::EndStep});
  }

  Ref<SkeletonAnimationHandler> _animator;
  std::string _animationName;
  bool _hasTransition = false;
  TransitionSettings _transitionSettings;
  std::vector<SoundInfo> _soundInfos;

  BOOST_DESCRIBE_CLASS(StepIntro, (ConditionStep), (), (),
                       (_animator, _animationName, _hasTransition, _transitionSettings, _soundInfos))
};
CONTENT_TYPE(StepIntro);

// The pot boils by itself.
class StepCooking : public ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    LoopSounds::Of(*this).Play(ESound::SFX_Boiling);
    _bubbleParticle->Play();
    // The progress bar may be left unset, and is then skipped here and in Finish. The bubbles have
    // no such check and must be set.
    if (_progressBar) {
      _progressBar->SetActive(true);
      _progressBar->LoadProgress(_timeCooking);
    }
    // The cross-fade is the clock of this step. At the default of 3 it runs as long as the
    // progress bar, and its completion ends the cooking, so both must be given the same time.
    CrossFade(*this, _fadeOutSprites, _fadeInSprites, _timeCooking, EEase::Linear)
        .OnComplete({this, &StepCooking::EndStep});
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    LoopSounds::Of(*this).Stop(ESound::SFX_Boiling);
    _bubbleParticle->Stop();
    if (_progressBar) _progressBar->SetActive(false);
  }

 private:
  float _timeCooking = 3;
  Ref<Effect> _bubbleParticle;
  Ref<LevelMatcha::ProgressBar> _progressBar;
  std::vector<Ref<Visual>> _fadeInSprites;
  std::vector<Ref<Visual>> _fadeOutSprites;

  BOOST_DESCRIBE_CLASS(StepCooking, (ConditionStep), (), (),
                       (_timeCooking, _bubbleParticle, _progressBar, _fadeInSprites, _fadeOutSprites))
};
CONTENT_TYPE(StepCooking);

class StepRemoveStove : public ConditionStep {
 public:
  // The movements overlap: the scissors arrive after 0.5 s, the stove is gone after 1 s, and the
  // tray, delayed by 0.2 s, arrives after 1.2 s. The tray comes last and therefore ends the step.
  // Whoever changes a time must keep that so, or the next step begins while things still move.
  void StartStep() override {
    ConditionStep::StartStep();
    MoveX(*_stove, -15, 1).OnComplete({this, [this] { _stove->SetActive(false); }});
    Move(*_scissors, _scissorsPos->Position(), 0.5f);
    Turn(*_scissors, _scissorsPos->Angle(), 0.5f);
    _woodenTray->SetActive(true);
    MoveX(*_woodenTray, 0, 1).Delay(0.2f).OnComplete({this, &StepRemoveStove::EndStep});
  }

 private:
  Ref<SceneObject> _stove;
  Ref<SceneObject> _woodenTray;
  Ref<SceneObject> _scissors;
  Ref<SceneObject> _scissorsPos;

  BOOST_DESCRIBE_CLASS(StepRemoveStove, (ConditionStep), (), (),
                       (_stove, _woodenTray, _scissors, _scissorsPos))
};
CONTENT_TYPE(StepRemoveStove);

// The legs go, the body comes near.
class StepShowPhase2 : public ConditionStep {
 public:
  // The old tray has left after 1 s and the scissors after 1.1 s. The wooden tray starts at 0.5 s
  // and arrives at 1.5 s, so the phases are swapped when the others are already out of the way.
  void StartStep() override {
    ConditionStep::StartStep();
    MoveX(*_tray, -15, 1);
    MoveX(*_scissors, -15, 1).Delay(0.1f);
    Move(*_woodenTray, _targetWoodenTray->Position(), 1)
        .Delay(0.5f)
        .OnComplete({this, &StepShowPhase2::Show});
  }

 private:
  // The new phase, the bowl and the tools are all switched on before the step ends, so the next
  // step finds them active.
  void Show() {
    _phase2->SetActive(true);
    _phase1->SetActive(false);
    _bowl->SetActive(true);
    _tools->SetActive(true);
    EndStep();
  }

  Ref<SceneObject> _tray;
  Ref<SceneObject> _scissors;
  Ref<SceneObject> _woodenTray;
  Ref<SceneObject> _targetWoodenTray;
  Ref<SceneObject> _phase1;
  Ref<SceneObject> _phase2;
  Ref<SceneObject> _bowl;
  Ref<SceneObject> _tools;

  BOOST_DESCRIBE_CLASS(StepShowPhase2, (ConditionStep), (), (),
                       (_tray, _scissors, _woodenTray, _targetWoodenTray, _phase1, _phase2, _bowl, _tools))
};
CONTENT_TYPE(StepShowPhase2);

class StepShowPhase3 : public ConditionStep {
 public:
  // The background and the phases change at once, and only the tray takes time. Its arrival at x 0
  // after 1 s ends the step.
  void StartStep() override {
    ConditionStep::StartStep();
    _bgImage->SetImage(_bgSprite);
    _phase2->SetActive(false);
    _phase3->SetActive(true);
    MoveX(*_trayInox, 0, 1).OnComplete({this, &StepShowPhase3::EndStep});
  }

 private:
  Ref<Picture> _bgImage;
  Image _bgSprite;
  Ref<SceneObject> _phase2;
  Ref<SceneObject> _phase3;
  Ref<SceneObject> _trayInox;

  BOOST_DESCRIBE_CLASS(StepShowPhase3, (ConditionStep), (), (),
                       (_bgImage, _bgSprite, _phase2, _phase3, _trayInox))
};
CONTENT_TYPE(StepShowPhase3);

// The dish is served. The win takes the interface away, so the cut-scene needs no end of its own.
class StepOutro : public ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    LevelManager::Instance().StartCutscene(false);
    // Listening begins before the animation is played, so that a moment at its very start isn't
    // missed.
    if (_hasEndEvent) _animator->RegisterAnimationEvent({this, &StepOutro::OnMoment});
    _animator->PlayAnimation(_animationName, false, {}, {this, &StepOutro::OnCompleted});
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    if (_hasEndEvent) _animator->UnregisterAnimationEvent({this, &StepOutro::OnMoment});
  }

 private:
  // Just one of the two handlers ends the step. With _hasEndEvent set, it is the moment called
  // "end", and the completion is ignored, so the animation has to contain that moment or the step
  // doesn't end. Without the flag, no moments are listened to and the completion ends it.
  void OnMoment(const std::string& moment) {
    if (moment == "end") EndStep();
  }
  void OnCompleted() {
    if (!_hasEndEvent) EndStep();
  }

  Ref<SkeletonAnimationHandler> _animator;
  std::string _animationName;
  bool _hasEndEvent = false;

  BOOST_DESCRIBE_CLASS(StepOutro, (ConditionStep), (), (), (_animator, _animationName, _hasEndEvent))
};
CONTENT_TYPE(StepOutro);

}  // namespace LevelKingCrab
