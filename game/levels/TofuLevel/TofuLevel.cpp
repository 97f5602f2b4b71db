/*
 * Frames a level that runs as a chain of steps, and holds the steps that open and close it.
 * Starting the level fills the step controller and enters Intro, which goes on to Scene_1_Enter
 * when its clip ends or when it is skipped. Outro replaces the last scene with its own object and
 * asks for the win. The steps share no state; they reach the cutscene, the sounds and the win
 * through the global managers.
 */
#include "engine/motion/Clip.h"
#include "game/levels/TofuLevel/Chain.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/LevelManager.h"

namespace TofuLevel {

class TofuLevel : public GameLevel {
 public:
  void OnWake() override {
    CameraController::Instance().SetPosition(0, 0);
    CameraController::Instance().SetSize(10, true);
  }
  void StartLevel() override {
    GameLevel::StartLevel();
    Init();
  }
  void OnDisabled() override {
    GameLevel::OnDisabled();
    AudioManager::Instance().StopAllSound();
  }

 private:
  void Init() {
    // The controller needs its steps before SetStep can pick one of them by name.
    _stepController->Init(_steps);
    _dragController->SetIsUpdate(true);
    SetStep(*_stepController, EStepName::Intro);
  }

  std::vector<Ref<Core::Step>> _steps;
  Ref<Core::StepController> _stepController = ".";
  Ref<Cooking::Core::DragController> _dragController = ".";

  BOOST_DESCRIBE_CLASS(TofuLevel, (GameLevel), (), (), (_steps, _stepController, _dragController))
};
CONTENT_TYPE(TofuLevel);

// The cat thinks of tofu and picks the beans for it. The scene begins its clip when it is shown.
class Intro : public NamedStep<EStepName::Intro> {
 public:
  void OnEnter() override {
    Core::Step::OnEnter();
    LevelManager::Instance().SetSkipCutsceneEvent({this, &Intro::Skip});
    Show(*_introGo);
    // OnExit takes this handler off again, so entering the step once more does not leave two of
    // them.
    _animation->OnMoment.Add(this, &Intro::OnMoment);
    // All three times count from the entry of the step, not from one another: the second pick
    // sounds 2 seconds after the first.
    PlayAfter(3.8f, ESound::SFX_Cat_Thinking_Male);
    PlayAfter(8, ESound::SFX_Pick_Fruit);
    PlayAfter(10, ESound::SFX_Pick_Fruit);
    LevelManager::Instance().StartCutscene(true);
  }
  void OnExit() override {
    Core::Step::OnExit();
    Hide(*_introGo);
    _animation->OnMoment.Remove(this, &Intro::OnMoment);
    LevelManager::Instance().RemoveSkipCutsceneEvent();
  }
  void OnTeardown() override { StopSounds(); }

 private:
  void PlayAfter(float seconds, ESound sound) {
    // The sound is captured by value, because the parameter is gone when the delay runs out.
    InvokeDelay(*this, seconds, [sound] { AudioManager::Instance().PlaySound(sound); });
  }
  static void StopSounds() {
    AudioManager::Instance().StopSound(ESound::SFX_Cat_Thinking_Male);
    AudioManager::Instance().StopSound(ESound::SFX_Pick_Fruit);
  }

  void OnMoment(const std::string& moment) {
    // Both tests must hold: another moment, or an "end" while a different clip is current, leaves
    // the step running.
    if (moment == "end" && _animation->Current() == "intro") Leave();
  }
  void Skip() {
    Leave();
    // A skip cuts the sounds short, while a clip that ends by itself goes through Leave alone.
    StopSounds();
  }
  void Leave() {
    Hide(*_introGo);
    GoTo(EStepName::Scene_1_Enter);
    LevelManager::Instance().EndCutscene();
  }

  Ref<SceneObject> _introGo;
  Ref<ClipPlayer> _animation;

  BOOST_DESCRIBE_CLASS(Intro, (Core::Step), (), (), (_introGo, _animation))
};
CONTENT_TYPE(Intro);

// The cat eats, and the popup waits as long as that takes.
class Outro : public NamedStep<EStepName::Outro> {
 public:
  void OnEnter() override {
    Core::Step::OnEnter();
    CameraController::Instance().SetSize(11, false);
    LevelManager::Instance().StartCutscene(false);
    Hide(*_scene6Go);
    Show(*_outroGo);
    AudioManager::Instance().PlaySound(ESound::SFX_Cat_Reply);
    LevelManager::Instance().WinLevel(_animation->Length("outro"));
  }

 private:
  Ref<SceneObject> _scene6Go;
  Ref<SceneObject> _outroGo;
  Ref<ClipPlayer> _animation;

  BOOST_DESCRIBE_CLASS(Outro, (Core::Step), (), (), (_scene6Go, _outroGo, _animation))
};
CONTENT_TYPE(Outro);

}  // namespace TofuLevel
