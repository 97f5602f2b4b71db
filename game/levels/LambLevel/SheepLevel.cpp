/*
 * Sets up the camera for the level, changes its backgrounds, closes it with a camera move, and
 * defines the steps that alter the scene. SheepLevel is found by the steps above them in the
 * object tree, and StepNextPhase uses it to swap the background. CheckCorrectTool stands beside
 * the steps and has each pick-up judged against the step that is current. The scene steps start
 * tweens or a coroutine and end through a callback, so the flow waits on the movement.
 */
#include "game/levels/LambLevel/SheepLevel.h"

#include "engine/draw/Camera.h"
#include "engine/draw/Paint.h"
#include "game/kits/common/PickJudge.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/LevelManager.h"

// The level, the judge of its tools, and the steps that change the scene.
namespace Quilmar::LevelSheep {

CONTENT_TYPE(SheepLevel);
CONTENT_TYPE(Step);

void SheepLevel::OnWake() {
  CameraController& camera = CameraController::Instance();
  camera.SetPosition(0, 0);
  camera.SetSize(10, true);
  HeartHandler::Instance().ShowHeart(true);
}

// EndLevel leaves the camera raised. The controller is a shared instance, so the position is put
// back here.
void SheepLevel::OnTeardown() { CameraController::Instance().SetPosition(0, 0); }

void SheepLevel::SetBg(const std::string& sprite, const std::string& coats) {
  // Whichever background is transparent is the one to come in, so neither name says which is on
  // show. The choice rests on alpha, so another change should wait until both fades are over, 0.8
  // seconds after the call.
  auto [coming, going] = _oldBg->Alpha() <= 0 ? std::pair(_oldBg, _bg) : std::pair(_bg, _oldBg);
  coming->Object().GetOrAdd<Paint>().SetCoats(coats);
  coming->SetPlace(sprite);
  Fade(*coming, 1, 0.5f).Delay(0.2f);
  // Starts 0.1 seconds after the new background does, so the old one is still mostly there while
  // the other gains strength.
  Fade(*going, 0, 0.5f).Delay(0.3f);
}

void SheepLevel::ZoomOut(float delay, Callback<> onComplete) {
  CameraController& camera = CameraController::Instance();
  camera.SetSizeWithTween(camera.CurOrthoSize() + 2, 1, delay, std::move(onComplete));
}

void SheepLevel::ZoomIn() {
  CameraController& camera = CameraController::Instance();
  camera.SetSizeWithTween(camera.CurOrthoSize(), 1);
}

// Runs in sequence: the camera rises to 4 within a second, then closes in by 2 within another, and
// Win follows. From a current size of 10 it ends at 8.
void SheepLevel::EndLevel() {
  GameLevel::EndLevel();
  auto closeIn = [this] {
    CameraController& camera = CameraController::Instance();
    camera.SetSizeWithTween(camera.CurOrthoSize() - 2, 1, 0, {this, &SheepLevel::Win});
  };
  MoveY(CameraController::Instance().Camera(), 4, 1).OnComplete({this, closeIn});
}

void SheepLevel::Win() {
  _fxSparkle->Play();
  AudioManager::Instance().PlaySound(ESound::SFX_Blink);
  LevelManager::Instance().WinLevel(1.5f);
}

void Step::StartStep() {
  StepWithTool::StartStep();
  HeartHandler::Instance().ReadyForNextStep();
}

class CheckCorrectTool : public Component {
 public:
  void OnFirstFrame() override {
    if (_draggable) _draggable->OnBeginDrag.Add(this, &CheckCorrectTool::OnCorrectStep);
  }

 private:
  void OnCorrectStep() {
    // An empty list means that this tool is not judged at all.
    if (_correctSteps.empty()) return;
    Ref<Vessar::ConditionStep> current = Vessar::ConditionStep::Current;
    bool isListed = current && std::ranges::count(_correctSteps, current) > 0;
    // Having no current step counts as a wrong pick, and so does a listed step that is not in the
    // Playing state.
    _judge.Judge(isListed && current->StepState() == StepState::Playing, *_draggable);
  }

  Ref<Vessar::Draggable> _draggable = ".";
  std::vector<Ref<Vessar::ConditionStep>> _correctSteps;
  PickJudge _judge;

  BOOST_DESCRIBE_CLASS(CheckCorrectTool, (Component), (), (), (_draggable, _correctSteps))
};
CONTENT_TYPE(CheckCorrectTool);

class StepShowLevel : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    MoveX(*_sheepTf, -0.5f, 0.5f).Ease(EEase::OutBack).OnComplete({this, &StepShowLevel::EndStep});
  }

 private:
  Ref<SceneObject> _sheepTf;

  BOOST_DESCRIBE_CLASS(StepShowLevel, (Vessar::ConditionStep), (), (), (_sheepTf))
};
CONTENT_TYPE(StepShowLevel);

class StepNextPhase : public Vessar::ConditionStep {
 public:
  void InitStep() override {
    ConditionStep::InitStep();
    _sheepLevel = Object().FindAbove<SheepLevel>();
  }

  void StartStep() override {
    ConditionStep::StartStep();
    _sheepLevel->SetBg(_bgSprite, _bgPaint);
    // The background fades while the phases slide, but it is the slide alone that ends the step.
    Vessar::SlideOver(*_beforePhase, *_nextPhase).OnComplete({this, &StepNextPhase::EndStep});
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    // Hidden only here, because the old phase has to stay visible while it slides out.
    _beforePhase->SetActive(false);
  }

 private:
  Ref<SceneObject> _beforePhase;
  Ref<SceneObject> _nextPhase;
  std::string _bgSprite;  // the layers of a background
  std::string _bgPaint;   // and their coats
  Ref<SheepLevel> _sheepLevel;

  BOOST_DESCRIBE_CLASS(StepNextPhase, (Vessar::ConditionStep), (), (),
                       (_beforePhase, _nextPhase, _bgSprite, _bgPaint))
};
CONTENT_TYPE(StepNextPhase);

// Some things shrink away, one after another, and others come in from the right.
class StepClearTools : public Vessar::ConditionStep {
 public:
  void InitStep() override {
    ConditionStep::InitStep();
    for (const auto& tool : _toolsForShow) {
      // The place is stored before the tool is moved aside. The entries line up with _toolsForShow
      // by index, and IClearTools relies on that.
      Vec3 place = _startPositions.emplace_back(tool->LocalPosition());
      tool->SetLocalPosition({15, place.y, place.z});
      tool->SetActive(false);
    }
  }

  void StartStep() override {
    ConditionStep::StartStep();
    Run(IClearTools({this, &StepClearTools::EndStep}));
  }

 private:
  // The callback is taken by value, so it lives in the coroutine's frame after StartStep has
  // returned.
  Task IClearTools(Callback<> onCompleted) {
    for (Ref<SceneObject> tool : _toolsForClear) {
      KillTweens(*tool);
      // The lambda holds its own copy of the reference, since it runs after the loop has moved on.
      Scale(*tool, 0, 0.5f).Ease(EEase::InBack).OnComplete({this, [tool] { tool->SetActive(false); }});
      co_await Seconds(0.2f);
    }
    // Together with the last 0.2 this outlasts the 0.5 of the final shrinking. With three tools
    // the last one is gone at 0.9 seconds and the first arrival starts at 1.1.
    co_await Seconds(0.5f);
    for (std::size_t i = 0; i < _toolsForShow.size(); ++i) {
      _toolsForShow[i]->SetActive(true);
      Move(*_toolsForShow[i], _startPositions[i], 0.5f).Local().Ease(EEase::OutBack);
      co_await Seconds(0.2f);
    }
    // Called 0.2 seconds after the last tool sets off, while its move of 0.5 is still running.
    // With both lists empty it comes after half a second.
    onCompleted();
  }

  std::vector<Ref<SceneObject>> _toolsForClear;
  std::vector<Ref<SceneObject>> _toolsForShow;
  std::vector<Vec3> _startPositions;

  BOOST_DESCRIBE_CLASS(StepClearTools, (Vessar::ConditionStep), (), (), (_toolsForClear, _toolsForShow))
};
CONTENT_TYPE(StepClearTools);

}  // namespace Quilmar::LevelSheep
