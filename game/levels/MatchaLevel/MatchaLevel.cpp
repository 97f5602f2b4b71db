/*
 * Runs the level object and the steps that play out without the player's hand. The level sets the
 * camera, prepares a second row of steps beside the base's own and starts them one at a time on
 * request. Each watched step plays a clip whose end calls EndStep, and its Finish or callbacks
 * undo what its start set going. StepEnd reaches back to the level for the sparkle and asks
 * LevelManager for the win. SortingOrderHelper stands apart from the steps and only follows the
 * drag events of its object.
 */
#include "engine/draw/Effect.h"
#include "game/framework/AudioManager.h"
#include "game/framework/LevelRest.h"
#include "game/kits/common/TransitionWhenFree.h"
#include "game/kits/common/TutorialInfor.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/condition/Draggable.h"
#include "game/kits/cutscene/CutsceneRun.h"
#include "game/kits/cutscene/SkeletonAnimationHandler.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/GameLevel.h"
#include "game/shell/level/LevelManager.h"

// The level, and the steps that the player only watches.
namespace Cooking::LevelMatcha {

class MatchaLevel : public GameLevel {
 public:
  // The parallel steps are set up here, after the base's work, so that each has had its InitStep
  // before StartParallel can start it.
  void InitAllStep() override {
    GameLevel::InitAllStep();
    for (const auto& step : _stepParallels) step->InitStep();
  }

  // The last step has won by now.
  void EndLevel() override {
    GameLevel::EndLevel();
    AudioManager::Instance().PlaySound(ESound::SFX_Blink);
  }

  void PlayFX() { _fxSparkle->Play(); }

  // A second row of steps, which goes on only when the template says so.
  void StartStepParallel() { StartParallel(0); }
  // Counts on from the last index started. With three steps, StartStepParallel and two calls of
  // this start 0, 1 and 2; a further call asks for 3, which StartParallel drops, leaving the index
  // at 2. Called first, it would start step 1 and pass over step 0.
  void NextStepParallel() { StartParallel(_currentStepParallelIndex + 1); }

  // The number must be that of a TutorialType. The count moves on only when ShowTutorialOf reports
  // success, so a request that showed nothing leaves the count as it was for the next one.
  void ShowTutorial(int typeIndex) {
    auto type = static_cast<TutorialType>(typeIndex);
    if (ShowTutorialOf(_listTutorialInfor, _tutorialCount, *_tutorialHandle, type)) ++_tutorialCount;
  }
  void HideTutorial() { _tutorialHandle->OnHideTutorial(); }

  void OnWake() override {
    CameraController::Instance().SetPosition(0, 0);
    CameraController::Instance().SetSizeHasClamp(10, true);
  }

 private:
  void StartParallel(std::size_t index) {
    if (index >= _stepParallels.size()) return;
    _currentStepParallelIndex = index;
    _stepParallels[index]->StartStep();
  }

  std::vector<Ref<Step>> _stepParallels;
  std::size_t _currentStepParallelIndex = 0;
  Ref<Effect> _fxSparkle;
  Ref<TutorialHandle> _tutorialHandle;
  std::vector<TutorialInfor> _listTutorialInfor;
  int _tutorialCount = 0;

  BOOST_DESCRIBE_CLASS(MatchaLevel, (GameLevel),
                       (PlayFX, StartStepParallel, NextStepParallel, ShowTutorial, HideTutorial), (),
                       (_stepParallels, _fxSparkle, _tutorialHandle, _listTutorialInfor))
};
CONTENT_TYPE(MatchaLevel);

// A thing of many parts lies above the scene while it is held.
class SortingOrderHelper : public Component {
 public:
  // Read once, on waking. An order set on the group later by other code is lost at the next Lower,
  // which returns to this value.
  void OnWake() override { _defaultSortingOrder = _meshRenderer->Order(); }
  void OnEnabled() override {
    _draggable->OnBeginDrag.Add(this, &SortingOrderHelper::Lift);
    _draggable->OnEndDrag.Add(this, &SortingOrderHelper::Lower);
  }
  // The references can be gone already when the object is torn down, hence the test. Once the
  // listeners are removed no end of drag arrives here, so without the last call an object disabled
  // while held would stay above the scene.
  void OnDisabled() override {
    if (!_draggable || !_meshRenderer) return;
    _draggable->OnBeginDrag.Remove(this, &SortingOrderHelper::Lift);
    _draggable->OnEndDrag.Remove(this, &SortingOrderHelper::Lower);
    Lower();
  }

 private:
  // Adds to the remembered order, not the current one, so a second Lift cannot pile up: a group at
  // 5 goes to 105, stays at 105, and returns to 5.
  void Lift() { _meshRenderer->SetOrder(_defaultSortingOrder + 100); }
  void Lower() { _meshRenderer->SetOrder(_defaultSortingOrder); }

  Ref<DrawGroup> _meshRenderer = ".";
  Ref<Vessar::Draggable> _draggable = ".";
  int _defaultSortingOrder = 0;

  BOOST_DESCRIBE_CLASS(SortingOrderHelper, (Component), (), (), (_meshRenderer, _draggable))
};
CONTENT_TYPE(SortingOrderHelper);

// Lays out the six places, and lets a bird find the tree.
class StepShowLevel : public Vessar::ConditionStep {
 public:
  // Only the first place starts visible, at the origin. The third, fourth and fifth wait at x = 15
  // with their own height; the second and sixth are hidden where they stand.
  void InitStep() override {
    ConditionStep::InitStep();
    _phase1->SetActive(true);
    _phase1->SetPosition({});
    for (const auto& phase : {_phase2, _phase3, _phase4, _phase5, _phase6}) phase->SetActive(false);
    for (const auto& phase : {_phase3, _phase4, _phase5}) phase->SetPosition({15, phase->Position().y});
  }

  // The step has two ways out, the end of the clip and the skip callback. Both go through EndStep,
  // and Finish closes the cutscene opened here.
  void StartStep() override {
    ConditionStep::StartStep();
    CutsceneRun& scene = CutsceneRun::Of(*this);
    scene.Begin({this, &StepShowLevel::OnSkipCutSceneCallback});
    scene.Sounds().Play(ESound::SFX_Matcha_ItSunray, 0);
    scene.Play(_animation->Animator(), "bird", {this, &StepShowLevel::EndStep});
  }

  void OnSkipCutSceneCallback() {
    // Skipping puts the clip at its full length, so the bird is left in the pose it would have
    // reached by itself.
    _animation->SetAnimation("bird", false);
    _animation->Animator().SetTime(_animation->GetAnimationDuration("bird"));
    EndStep();
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    CutsceneRun::Of(*this).End();
  }

 private:
  Ref<SceneObject> _phase1;
  Ref<SceneObject> _phase2;
  Ref<SceneObject> _phase3;
  Ref<SceneObject> _phase4;
  Ref<SceneObject> _phase5;
  Ref<SceneObject> _phase6;
  Ref<SkeletonAnimationHandler> _animation;

  BOOST_DESCRIBE_CLASS(StepShowLevel, (Vessar::ConditionStep), (), (),
                       (_phase1, _phase2, _phase3, _phase4, _phase5, _phase6, _animation))
};
CONTENT_TYPE(StepShowLevel);

// The tree is watered, and sprouts.
class StepWatering : public Vessar::ConditionStep {
 public:
  // The water has a player of its own, so the sound setting and the level's rests have to be
  // passed on to it by hand. The listener sits on a shared event and stays there until Finish
  // removes it.
  void StartStep() override {
    ConditionStep::StartStep();
    LevelRest::OnChange.Add(this, &StepWatering::OnRest);
    _waterFlow->SetMuted(AudioManager::Instance().IsMuteSound());
    _waterFlow->Play();
    _animation->PlayAnimation("tree", false, {}, {this, &StepWatering::EndStep});
  }

  void OnPause() { _waterFlow->Pause(); }
  void OnUnPause() {
    Log::Info("UnPause");
    _waterFlow->SetMuted(AudioManager::Instance().IsMuteSound());  // the settings may have been open
    _waterFlow->Resume();
  }
  void OnRest(bool rests) { rests ? OnPause() : OnUnPause(); }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    _animation->PlayAnimation("tree_idle", false);
    _wateringCan->SetActive(false);
    _waterFlow->Stop();
    LevelRest::OnChange.Remove(this, &StepWatering::OnRest);
  }

 private:
  Ref<SceneObject> _wateringCan;
  Ref<SkeletonAnimationHandler> _animation;
  Ref<SoundPlayer> _waterFlow = ".";  // on the step's object, it falls silent with it

  BOOST_DESCRIBE_CLASS(StepWatering, (Vessar::ConditionStep), (OnPause, OnUnPause), (),
                       (_wateringCan, _animation, _waterFlow))
};
CONTENT_TYPE(StepWatering);

// The tea is served. The level is won as soon as the cover has closed.
class StepEnd : public Vessar::ConditionStep {
 public:
  // The level is looked up among the objects above, so this step must lie beneath a MatchaLevel.
  // For that reason `_matchaLevel` is missing from the described fields.
  void InitStep() override {
    ConditionStep::InitStep();
    _matchaLevel = Object().FindAbove<MatchaLevel>();
  }

  void StartStep() override {
    ConditionStep::StartStep();
    _matchaLevel->PlayFX();
    TransitionWhenFree(*this, _transitionSettings, {this, &StepEnd::Serve});
  }

 private:
  // Runs as the transition's callback, so the places are swapped out of sight. The win is
  // requested as the outro begins, while the step itself ends only with the clip.
  void Serve() {
    _phase5->SetActive(false);
    _phase6->SetActive(true);
    _animation->PlayAnimation("outro", false, {}, {this, &StepEnd::EndStep});
    LevelManager::Instance().WinLevel(10.4f);
    LevelManager::Instance().StartCutscene(false);
    AudioManager::Instance().PlaySound(ESound::SFX_Cat_Excited);
    AudioManager::Instance().PlaySound(ESound::SFX_Cat_Happy, 1, 4);
  }

  TransitionSettings _transitionSettings;
  Ref<SceneObject> _phase5;
  Ref<SceneObject> _phase6;
  Ref<SkeletonAnimationHandler> _animation;
  Ref<MatchaLevel> _matchaLevel;

  BOOST_DESCRIBE_CLASS(StepEnd, (Vessar::ConditionStep), (), (),
                       (_transitionSettings, _phase5, _phase6, _animation))
};
CONTENT_TYPE(StepEnd);

}  // namespace Cooking::LevelMatcha
