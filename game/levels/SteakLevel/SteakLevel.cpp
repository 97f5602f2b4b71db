/*
 * Sets up the level's camera and hearts, judges whether a tool was taken in its turn, and slides
 * from one phase to the next.
 */
#include "game/levels/SteakLevel/SteakLevel.h"

#include "game/shell/level/HeartHandler.h"

namespace LevelSteak {

CONTENT_TYPE(SteakLevel);
CONTENT_TYPE(Step);

void SteakLevel::OnWake() {
  CameraController::Instance().SetPosition(0, 0);
  CameraController::Instance().SetSize(10, false);
  HeartHandler::Instance().ShowHeart(true);
}

void SteakLevel::EndLevel() {
  GameLevel::EndLevel();
  _fxSparkle->Play();
}

void Step::InitStep() {
  StepWithTool::InitStep();
  // Added at init and not at the start, so that a tool taken while its step isn't playing is
  // judged too.
  _draggable->OnBeginDrag.Add(this, &Step::OnCorrectStep);
}

void Step::OnCorrectStep() { _judge.Judge(stepState == ::StepState::Playing, *_draggable); }

class StepShowPhase2 : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    Vessar::SlideOver(*_phase1, *_phase2).OnComplete({this, &StepShowPhase2::EndStep});
  }

 private:
  Ref<SceneObject> _phase1;
  Ref<SceneObject> _phase2;

  BOOST_DESCRIBE_CLASS(StepShowPhase2, (Vessar::ConditionStep), (), (), (_phase1, _phase2))
};
CONTENT_TYPE(StepShowPhase2);

}  // namespace LevelSteak
