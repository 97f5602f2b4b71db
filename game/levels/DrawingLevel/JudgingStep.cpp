/*
 * Ties a tool's drag start to a PickJudge, which is told whether the step is playing at that
 * moment and where the tool's home is.
 */
#include "game/levels/DrawingLevel/JudgingStep.h"

#include "game/kits/flyin/ToolSlide.h"

namespace LevelDrawingPicture {

CONTENT_TYPE(JudgingStep);

void JudgingStep::JudgePicksOf(Draggable& tool, std::optional<Vec3> home) {
  _tool = tool;
  _defaultToolPos = home;
  tool.OnBeginDrag.Add(this, &JudgingStep::OnCorrectStep);
}

// Needs an earlier JudgePicksOf, which sets _tool.
void JudgingStep::StopJudging() { _tool->OnBeginDrag.Remove(this, &JudgingStep::OnCorrectStep); }

void JudgingStep::OnCorrectStep() {
  _judge.Judge(stepState == ::StepState::Playing, *_tool, _defaultToolPos);
}

Vec3 HomeOf(SceneObject& tool) { return ToolSlide::Of(tool).Home(); }

}  // namespace LevelDrawingPicture
