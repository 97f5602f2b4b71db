/*
 * Starts the level and plays its opening and closing scenes. The level places the camera on waking
 * and, when it starts, hands its steps to the step controller and enters Intro. From there the
 * steps name their own successors: StepIntro leads to EnterScene1, which slides the first scene in
 * and goes on to AddIngredient. StepOutro ends the level with a win.
 */
#include "game/levels/PizzaLevel/PizzaLevel.h"

#include "game/kits/cutscene/CutsceneRun.h"
#include "game/shell/level/CameraController.h"

// The level, and its cut-scenes.
namespace PizzaLevel {

class PizzaLevel : public GameLevel {
 public:
  void StartLevel() override {
    GameLevel::StartLevel();
    Init();
  }
  void Init() {
    // The controller needs the list before SetStep can ask it for a step by name.
    _stepController->Init(_steps);
    _dragController->SetIsUpdate(true);
    SetStep(*_stepController, EStepName::Intro);
  }

  void OnWake() override {
    CameraController::Instance().SetPosition(0, 1);
    CameraController::Instance().SetSize(10, true);
  }
  void OnDisabled() override {
    GameLevel::OnDisabled();
    // Sounds still playing end with the level.
    AudioManager::Instance().StopAllSound();
  }

 private:
  Ref<Core::StepController> _stepController = ".";
  Ref<Cooking::Core::DragController> _dragController = ".";
  std::vector<Ref<Core::Step>> _steps;

  BOOST_DESCRIBE_CLASS(PizzaLevel, (GameLevel), (), (), (_stepController, _dragController, _steps))
};
CONTENT_TYPE(PizzaLevel);

// A guest orders. The scene begins its clip "intro" by itself when it is shown.
class StepIntro : public NamedStep<EStepName::Intro> {
 public:
  void OnEnter() override {
    Step::OnEnter();
    _introGo->SetActive(true);
    CutsceneRun& scene = CutsceneRun::Of(*this);
    // The end of the clip and a skip both lead to Leave.
    scene.AtEnd(*_skeletonAnimation, {this, &StepIntro::Leave});
    scene.Sounds().Play(ESound::SFX_Cat_Talk, 0);
    scene.Sounds().Play(ESound::SFX_Cat_Reply, 1.2f);
    scene.Sounds().Play(ESound::SFX_Cat_Talk, 2.2f);
    scene.Sounds().Play(ESound::SFX_Cat_Reply, 3.2f);
    scene.Begin({this, &StepIntro::Skip});
  }
  void OnExit() override {
    Step::OnExit();
    CutsceneRun::Of(*this).Stop();
    _introGo->SetActive(false);
  }

 private:
  void Skip() {
    // A stopped clip can't run on to its end and call Leave a second time.
    _skeletonAnimation->SetSpeed(0);
    Leave();
  }
  void Leave() {
    GoTo(EStepName::EnterScene1);
    CutsceneRun::Of(*this).End();
  }

  Ref<SceneObject> _introGo;
  Ref<ClipPlayer> _skeletonAnimation;

  BOOST_DESCRIBE_CLASS(StepIntro, (Core::Step), (), (), (_introGo, _skeletonAnimation))
};
CONTENT_TYPE(StepIntro);

class EnterScene1 : public NamedStep<EStepName::EnterScene1> {
 public:
  void OnEnter() override {
    Step::OnEnter();
    _scene1->SetActive(true);
    AudioManager::Instance().PlaySound(ESound::SFX_Transition_Screen_4);
    // The scene starts at x = -15 and slides to its own place; the next step waits until it has
    // arrived.
    MoveX(*_rootTf, -kOffStage, 0.3f).From().OnComplete({this, [this] { GoTo(EStepName::AddIngredient); }});
  }

 private:
  Ref<SceneObject> _scene1;
  Ref<SceneObject> _rootTf;

  BOOST_DESCRIBE_CLASS(EnterScene1, (Core::Step), (), (), (_scene1, _rootTf))
};
CONTENT_TYPE(EnterScene1);

// The guest eats, for as long as the clip "outro" lasts.
class StepOutro : public NamedStep<EStepName::Outro> {
 public:
  void OnEnter() override {
    Step::OnEnter();
    LevelManager::Instance().StartCutscene(false);
    _outroGo->SetActive(true);
    AudioManager::Instance().PlaySound(ESound::SFX_Cat_Reply);
    // The length is read from the clip, so the win keeps in time with it if the animation is
    // changed.
    LevelManager::Instance().WinLevel(_skeletonAnimation->Length("outro"));
  }

 private:
  Ref<SceneObject> _outroGo;
  Ref<ClipPlayer> _skeletonAnimation;

  BOOST_DESCRIBE_CLASS(StepOutro, (Core::Step), (), (), (_outroGo, _skeletonAnimation))
};
CONTENT_TYPE(StepOutro);

}  // namespace PizzaLevel
