/*
 * Sets up the level and moves its story from the opening to the closing scene. The opening step
 * lays out all five phases before anything is played, and the later steps rely on that layout when
 * they slide a phase in or show it. Changes of scene that should not be seen are handed to a
 * transition as a callback, and a further callback ends the step where one is needed. The camera
 * is set when the level wakes, moved closer for the finished dish and put back for the outro.
 */
#include "engine/draw/Effect.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/SwapOf.h"
#include "game/kits/common/TransitionWhenFree.h"
#include "game/kits/common/TutorialInfor.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/cutscene/CutsceneRun.h"
#include "game/kits/cutscene/SkeletonAnimationHandler.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/LevelManager.h"

// The level, and the steps that move its story on.
namespace Cooking::LevelPasta {

// Used both for where a phase waits on the right and for how far one leaves to the left, so a
// phase at 0 ends at -15 while the next comes from 15.
constexpr float kOffScreen = 15;

class PastaLevel : public GameLevel {
 public:
  void PlayFX() { _fxSparkle->Play(); }
  // The next bubble of the list, with its tail towards this corner.
  void ShowTutorial(int typeIndex) {
    auto type = static_cast<TutorialType>(typeIndex);
    // The count moves on only when a bubble was really shown. Otherwise the next call tries the
    // same entry of the list again.
    if (ShowTutorialOf(_listTutorialInfor, _tutorialCount, *_tutorialHandle, type)) ++_tutorialCount;
  }
  void HideTutorial() { _tutorialHandle->OnHideTutorial(); }

  void EndLevel() override {
    GameLevel::EndLevel();
    AudioManager::Instance().PlaySound(ESound::SFX_Blink);
  }

  void OnWake() override {
    CameraController::Instance().SetPosition(0, 0);
    // The closing step takes 2 off the camera's size and later adds 2 again, so starting from 10
    // it goes to 8 and back to 10.
    CameraController::Instance().SetSizeHasClamp(10, true);
  }

 private:
  Ref<Effect> _fxSparkle;
  Ref<TutorialHandle> _tutorialHandle;
  std::vector<TutorialInfor> _listTutorialInfor;
  int _tutorialCount = 0;

  BOOST_DESCRIBE_CLASS(PastaLevel, (GameLevel), (PlayFX, ShowTutorial, HideTutorial), (),
                       (_fxSparkle, _tutorialHandle, _listTutorialInfor))
};
CONTENT_TYPE(PastaLevel);

// The opening. It also lays out the five phases.
class StepShowLevel : public Vessar::ConditionStep {
 public:
  // Only the first phase is visible. Phases 3 and 4 wait at x 15 to be slid in, while the others
  // lie at 0 and can simply be switched on.
  void InitStep() override {
    ConditionStep::InitStep();
    for (const auto& phase : {_phase1, _phase2, _phase3, _phase4, _phase5}) {
      bool slidesIn = phase == _phase3 || phase == _phase4;
      phase->SetActive(phase == _phase1);
      phase->SetPosition({slidesIn ? kOffScreen : 0, 0, 0});
    }
  }

  void StartStep() override {
    ConditionStep::StartStep();
    CutsceneRun& scene = CutsceneRun::Of(*this);
    scene.Begin({this, &StepShowLevel::Skip});
    // Both ways out of the intro lead to Close: the end of the clip, and Skip when the player does
    // not wait for it.
    scene.Play(_animation->Animator(), "intro", {this, &StepShowLevel::Close});
    scene.Sounds().Play(ESound::SFX_Cat_Reply, 0.3f);
    // The numbers are start times within the scene, not positions in a queue, so the order of
    // these lines does not matter.
    scene.Sounds().Play(ESound::SFX_Cat_Happy, 4.2f);
    scene.Sounds().Play(ESound::SFX_Car, 0.2f);
    scene.Sounds().Play(ESound::SFX_Pick, 3.8f);
    scene.Sounds().Play(ESound::SFX_Cat_Talking, 0.2f);
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    CutsceneRun::Of(*this).End();
  }

 private:
  // The clip and its sounds are halted before the scene is left. After a skip at 2 seconds, those
  // set for 3.8 and 4.2 could otherwise still be heard over the next phase.
  void Skip() {
    _animation->ClearAllCallbacks();
    _animation->PauseAnimation();
    CutsceneRun::Of(*this).Sounds().StopAll();
    Close();
  }
  // The exchange of phase 1 for phase 2 is handed to the transition, and EndStep is called when
  // leaving is done.
  void Close() {
    CutsceneRun::Of(*this).Leave(_transitionSettings, SwapOf(*this, _phase1, _phase2),
                                 {this, &StepShowLevel::EndStep});
  }

  Ref<SceneObject> _phase1, _phase2, _phase3, _phase4, _phase5;
  Ref<SkeletonAnimationHandler> _animation;
  TransitionSettings _transitionSettings;

  BOOST_DESCRIBE_CLASS(StepShowLevel, (Vessar::ConditionStep), (), (),
                       (_phase1, _phase2, _phase3, _phase4, _phase5, _animation, _transitionSettings))
};
CONTENT_TYPE(StepShowLevel);

// One phase slides out to the left, and the next one follows it.
class StepNextPhase : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    // Earlier slides are ended first, because the way out is reckoned from where the phase stands
    // now.
    KillSlides();
    MoveX(*_beforePhase, _beforePhase->Position().x - kOffScreen, 1);
    _nextPhase->SetActive(true);
    // The step ends with this slide, 0.3 + 1 = 1.3 seconds after the start. The outgoing phase
    // needs only 1 second, so it is already out when Finish hides it. The start position is not
    // set here, so the next phase must already wait off the screen.
    MoveX(*_nextPhase, 0, 1).Delay(0.3f).OnComplete({this, &StepNextPhase::EndStep});
  }
  void OnDisabled() override { KillSlides(); }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    _beforePhase->SetActive(false);
  }

 private:
  // The references are tested because this also runs when the step is disabled, where a phase may
  // be missing.
  void KillSlides() {
    if (_beforePhase) KillTweens(*_beforePhase);
    if (_nextPhase) KillTweens(*_nextPhase);
  }

  Ref<SceneObject> _beforePhase;
  Ref<SceneObject> _nextPhase;

  BOOST_DESCRIBE_CLASS(StepNextPhase, (Vessar::ConditionStep), (), (), (_beforePhase, _nextPhase))
};
CONTENT_TYPE(StepNextPhase);

// Behind a transition the kitchen is cleared, and the table laid.
class StepClean : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    // Lay is the change made under cover, and EndStep comes after it, so the next step finds the
    // table already laid.
    TransitionWhenFree(*this, _transitionSettings, {this, &StepClean::Lay}, {this, &StepClean::EndStep}, 1);
  }

 private:
  void Lay() {
    _bgImage->SetImage(_bgSprite);
    _beforePhase->SetActive(false);
    _nextPhase->SetActive(true);
  }

  TransitionSettings _transitionSettings;
  Image _bgSprite;
  Ref<Picture> _bgImage;
  Ref<SceneObject> _beforePhase;
  Ref<SceneObject> _nextPhase;

  BOOST_DESCRIBE_CLASS(StepClean, (Vessar::ConditionStep), (), (),
                       (_transitionSettings, _bgSprite, _bgImage, _beforePhase, _nextPhase))
};
CONTENT_TYPE(StepClean);

// A close look at the dish, and then the closing scene, with which the level is won.
class StepNextToEndStory : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    CameraController& camera = CameraController::Instance();
    camera.DoPosition(0, 2, 0.5f);
    // Praise follows the end of the zoom, which lasts 1 second, and not the camera's move, which
    // is over after 0.5.
    camera.SetSizeWithTween(camera.CurOrthoSize() - 2, 1, 0, {this, &StepNextToEndStory::Praise});
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    CutsceneRun::Of(*this).Stop();
  }

 private:
  void Praise() {
    _pastaLevel->PlayFX();
    AudioManager::Instance().PlaySound(ESound::SFX_Pasta_Correct);
    // No callback is given for the end of the transition, since it is the outro clip that ends
    // this step.
    TransitionWhenFree(*this, _transitionSettings, {this, &StepNextToEndStory::PlayOutro}, {}, 0.5f);
  }

  void PlayOutro() {
    CameraController& camera = CameraController::Instance();
    camera.SetPosition(0, 0);
    // Gives back the 2 taken off in StartStep. The two amounts must stay equal, or the outro is
    // shown at the wrong size.
    camera.SetSize(camera.CurOrthoSize() + 2, false);
    _beforePhase->SetActive(false);
    _oldBg->SetActive(false);
    _nextPhase->SetActive(true);
    CutsceneRun::Of(*this).Play(_animation->Animator(), "outro", {this, &StepNextToEndStory::EndStep});
    AudioManager::Instance().PlaySound(ESound::SFX_Cat_Talk, 1, 0.3f);
    AudioManager::Instance().PlaySound(ESound::SFX_Cat_Reply, 1, 1);
    // The level is won as soon as the outro starts, while EndStep waits for the clip to end.
    LevelManager::Instance().WinLevel(9);
    LevelManager::Instance().StartCutscene(false);
  }

  TransitionSettings _transitionSettings;
  Ref<SkeletonAnimationHandler> _animation;
  Ref<SceneObject> _beforePhase;
  Ref<SceneObject> _nextPhase;
  Ref<SceneObject> _oldBg;
  Ref<PastaLevel> _pastaLevel = "/";

  BOOST_DESCRIBE_CLASS(StepNextToEndStory, (Vessar::ConditionStep), (), (),
                       (_transitionSettings, _animation, _beforePhase, _nextPhase, _oldBg, _pastaLevel))
};
CONTENT_TYPE(StepNextToEndStory);

}  // namespace Cooking::LevelPasta
