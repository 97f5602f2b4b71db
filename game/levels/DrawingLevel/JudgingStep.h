#pragma once
#include "game/kits/common/PickJudge.h"
#include "game/kits/condition/Draggable.h"
#include "game/kits/condition/StepConditionDetector.h"

namespace LevelDrawingPicture {

using Vessar::ConditionStep;
using Vessar::Draggable;

inline void CountCondition() { StepConditionDetector::CountAction.Raise(); }

inline bool IsCloser(const SceneObject& one, const SceneObject& other, float distance) {
  return (one.Position() - other.Position()).Length() < distance;
}

inline Tween PopIn(SceneObject& object) {
  object.SetActive(true);
  object.SetScale(0);
  return Scale(object, 1, 0.5f).Ease(EEase::OutBack);
}

inline Tween ShrinkAway(SceneObject& tool) {
  KillTweens(tool);
  return Scale(tool, 0, 0.5f).Ease(EEase::InBack);
}

// A step that judges every pick of its tool, from the level's start until it stops that.
class JudgingStep : public ConditionStep {
 protected:
  // After the shake of a wrong pick the tool glides to `home`, where there is one.
  void JudgePicksOf(Draggable& tool, std::optional<Vec3> home);
  void StopJudging();

 private:
  void OnCorrectStep();

  Ref<Draggable> _tool;
  std::optional<Vec3> _defaultToolPos;
  PickJudge _judge;

  BOOST_DESCRIBE_CLASS(JudgingStep, (ConditionStep), (), (), ())
};

// Where the template put a tool, also while it waits beside the screen.
Vec3 HomeOf(SceneObject& tool);

}  // namespace LevelDrawingPicture
