/*
 * Sets up and runs the level around its cooking steps: the camera, a second row of steps, the
 * tutorial bubbles, the scene changes and the check of picked tools. The scene steps follow one
 * pattern: start a motion or clip, swap the phase objects during a transition, and end the step
 * from the last callback. CheckCorrectTool stands apart from the steps and reads their states
 * whenever a tool is picked up, asking the level which step comes next.
 */
#include "game/levels/CupcakeLevel/CupCakeLevel.h"

#include "engine/draw/Camera.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/PickJudge.h"
#include "game/kits/common/SwapOf.h"
#include "game/kits/common/TransitionWhenFree.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/cutscene/CutsceneRun.h"
#include "game/kits/cutscene/SkeletonAnimationHandler.h"
#include "game/kits/lifting/DraggableExtend.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/StepRow.h"

// The level, the steps that change its scene, and the check of the tools.
namespace Cooking::LevelCupCake {

CONTENT_TYPE(CupCakeLevel);

void CupCakeLevel::OnWake() {
  CameraController::Instance().SetPosition(0, 0);
  CameraController::Instance().SetSize(10, false);
}

void CupCakeLevel::InitAllStep() {
  GameLevel::InitAllStep();
  // The second row is kept in this class, so the base call above does not reach it.
  for (const auto& step : _stepParallels) step->InitStep();
}

void CupCakeLevel::EndLevel() {
  GameLevel::EndLevel();
  AudioManager::Instance().PlaySound(ESound::SFX_Blink);
}

// The bound is tested before the access, so the last step has no follower: with 5 steps and index
// 4, 5 < 5 fails and the answer is false. The signed size keeps the comparison free of mixed
// signs.
bool CupCakeLevel::ComesNext(const Ref<Step>& step) const {
  return currentStepIndex + 1 < std::ssize(stepList) && stepList[currentStepIndex + 1] == step;
}

void CupCakeLevel::StartStepParallel() {
  StepRow::Start(_stepParallels, 0, _currentStepParallelIndex, _currentStepParallel);
}

// Past the end it does nothing: with 3 steps and index 2, next is 3 and the call is ignored. The
// index and the current step are not written in this class but handed to StepRow::Start.
void CupCakeLevel::NextStepParallel() {
  int next = _currentStepParallelIndex + 1;
  if (next < std::ssize(_stepParallels))
    StepRow::Start(_stepParallels, next, _currentStepParallelIndex, _currentStepParallel);
}

void CupCakeLevel::ZoomCamera(float sizeIncreate) {
  CameraController& camera = CameraController::Instance();
  // Reckoned from the size at this moment, so from 10 a value of -2 leads to 8. A call during
  // another zoom starts from whatever size has been reached.
  camera.SetSizeWithTween(camera.Camera().Size() + sizeIncreate, 1);
}

void CupCakeLevel::ShowTutorial(TutorialType tutorialType, int tutorialCount) {
  ShowTutorialOf(_listTutorialInfor, tutorialCount, *_tutorialHandle, tutorialType);
}

// The tween is returned so that a caller can add to it, such as a delay. The callback keeps a
// reference to the object, which therefore has to outlive the slide.
Tween SlideAway(SceneObject& object, float x, float seconds) {
  return MoveX(object, x, seconds).OnComplete({&object, [&object] { object.SetActive(false); }});
}

// The opening. It also puts the other phases away.
class StepShowLevel : public Vessar::ConditionStep {
 public:
  // Puts the level in its opening state whatever was left visible in the scene: the first phase is
  // shown at the origin and the other five are hidden.
  void InitStep() override {
    ConditionStep::InitStep();
    _phase1->SetActive(true);
    _phase1->SetPosition({});
    for (const auto& phase : {_phase2, _phase3, _phase4, _phase5, _phase6}) phase->SetActive(false);
    _phase6->SetPosition({});
  }

  void StartStep() override {
    ConditionStep::StartStep();
    // There are two ways to the kitchen, the end of the intro and this callback, which breaks it
    // off. The clip's callbacks are cleared first, or its end could call GoToKitchen a second
    // time.
    CutsceneRun::Of(*this).Begin({this, [this] {
                                    _animation->ClearAllCallbacks();
                                    _animation->PauseAnimation();
                                    GoToKitchen();
                                  }});
    _animation->PlayAnimation("intro", false, {}, {this, &StepShowLevel::GoToKitchen});
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    CutsceneRun::Of(*this).End();
  }

 private:
  void GoToKitchen() {
    // The phases are swapped within the transition, and the step ends only after it, so the next
    // one does not start over the old scene.
    CutsceneRun::Of(*this).Leave(_transitionSettings, SwapOf(*this, _phase1, _phase2),
                                 {this, &StepShowLevel::EndStep});
  }

  Ref<SceneObject> _phase1, _phase2, _phase3, _phase4, _phase5, _phase6;
  Ref<SkeletonAnimationHandler> _animation;
  TransitionSettings _transitionSettings;

  BOOST_DESCRIBE_CLASS(StepShowLevel, (Vessar::ConditionStep), (), (),
                       (_phase1, _phase2, _phase3, _phase4, _phase5, _phase6, _animation,
                        _transitionSettings))
};
CONTENT_TYPE(StepShowLevel);

// Asks nothing of the player: it starts the transition by itself and is over when that is.
class StepTransition : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    TransitionWhenFree(*this, _settings, SwapOf(*this, _beforePhase, _nextPhase),
                       {this, &StepTransition::EndStep}, _delay);
  }

 private:
  TransitionSettings _settings;
  float _delay = 0;
  Ref<SceneObject> _beforePhase;
  Ref<SceneObject> _nextPhase;

  BOOST_DESCRIBE_CLASS(StepTransition, (Vessar::ConditionStep), (), (),
                       (_settings, _delay, _beforePhase, _nextPhase))
};
CONTENT_TYPE(StepTransition);

// A close look at the plate, and then the party, with which the level is won.
class StepShowcase : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    KillTweens(*_finalPlate);
    Move(*_finalPlate, {}, 1);
    CameraController& camera = CameraController::Instance();
    // Moves in by 2 in the same second in which the plate reaches the origin, and Shine follows
    // when the zoom is complete. Celebrate adds the 2 again, so a size of 10 goes to 8 and back to
    // 10.
    camera.SetSizeWithTween(camera.Camera().Size() - 2, 1, 0, {this, &StepShowcase::Shine});
  }
  // Stops the song as well when the step is disabled before the outro has ended.
  void OnDisabled() override { AudioManager::Instance().StopSound(ESound::SFX_CupCake_Hpbd); }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    AudioManager::Instance().StopSound(ESound::SFX_CupCake_Hpbd);
  }

 private:
  void Shine() {
    _fxSparkle->Play();
    // Celebrate takes the place of the usual swap of phases, and the callback for the end is left
    // empty because the outro clip ends the step.
    TransitionWhenFree(*this, _transitionSettings, {this, &StepShowcase::Celebrate}, {}, 0.5f);
  }

  void Celebrate() {
    CameraController& camera = CameraController::Instance();
    camera.SetPosition(0, 0);
    camera.SetSize(camera.Camera().Size() + 2, false);
    _beforePhase->SetActive(false);
    _nextPhase->SetActive(true);
    LevelManager::Instance().StartCutscene(false);
    // The win is reported as the outro begins; the step itself plays on until the clip is over.
    LevelManager::Instance().WinLevel(9.3f);
    AudioManager::Instance().PlaySound(ESound::SFX_Cat_Happy, 1, 0.5f);
    AudioManager::Instance().PlaySound(ESound::SFX_CupCake_Hpbd);
    _animation->PlayAnimation("outro", false, {}, {this, &StepShowcase::EndStep});
  }

  Ref<SceneObject> _finalPlate;
  TransitionSettings _transitionSettings;
  Ref<SkeletonAnimationHandler> _animation;
  Ref<Effect> _fxSparkle;
  Ref<SceneObject> _beforePhase;
  Ref<SceneObject> _nextPhase;

  BOOST_DESCRIBE_CLASS(StepShowcase, (Vessar::ConditionStep), (), (),
                       (_finalPlate, _transitionSettings, _animation, _fxSparkle, _beforePhase, _nextPhase))
};
CONTENT_TYPE(StepShowcase);

// Judges each pick of its tool. A tool without steps is never judged. Nor is a quick player, who takes the
// next step's while the last egg still falls or the cover opens: the tool only goes back.
class CheckCorrectTool : public Component {
 public:
  void OnFirstFrame() override { _draggable->OnBeginDrag.Add(this, &CheckCorrectTool::Check); }

 private:
  // A pick has three outcomes. A tool of the next step is let go without being judged, a pick for
  // which the judge returns true stays in the hand, and after any other the tool gets its sorting
  // order back, as it also does in the first case.
  void Check() {
    if (_correctSteps.empty()) return;
    if (IsUpNext()) {
      // Cleared before the timeout, so that a handler for the end of a drag that asks IsDragging
      // does not take this for a drop.
      _draggable->SetIsDragging(false);
      _draggable->OnTimeout();
    } else if (_judge.Judge(IsItsTurn(), *_draggable)) {
      return;
    }
    if (_draggableExtend) _draggableExtend->ResetSortingOrder();
  }

  // One tool may serve several steps, and it is enough that one of them is playing.
  bool IsItsTurn() const {
    return std::ranges::any_of(_correctSteps,
                               [](const auto& step) { return step->StepState() == StepState::Playing; });
  }

  // Its step follows, and the one that plays has nothing left to take.
  bool IsUpNext() const {
    auto comesNext = [this](const auto& step) { return _level->ComesNext(step); };
    auto isWanted = [](const Ref<CheckCorrectTool>& tool) {
      // A tool is still wanted if its step plays and its collider is enabled. While StepEgg plays
      // and one egg can still be picked, the next step's tool is judged as usual; once no such
      // collider is left, it merely goes back.
      return tool->IsItsTurn() && tool->_draggable->Object().Get<Collider>()->IsEnabled();
    };
    return std::ranges::any_of(_correctSteps, comesNext) &&
           std::ranges::none_of(_level->Object().FindAll<CheckCorrectTool>(), isWanted);
  }

  Ref<CupCakeLevel> _level = "/";
  Ref<Vessar::Draggable> _draggable = ".";
  Ref<DraggableExtend> _draggableExtend;
  std::vector<Ref<Vessar::ConditionStep>> _correctSteps;
  PickJudge _judge;

  BOOST_DESCRIBE_CLASS(CheckCorrectTool, (Component), (), (),
                       (_level, _draggable, _draggableExtend, _correctSteps))
};
CONTENT_TYPE(CheckCorrectTool);

}  // namespace Cooking::LevelCupCake
