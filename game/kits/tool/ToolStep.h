#pragma once
#include "game/kits/common/CountedStep.h"
#include "game/kits/common/PickJudge.h"

// A counted step that belongs to one tool and judges its picks. It sets the counter of the condition kit but
// not that kit's current step: it ends by the work of its tool, never by a count.
class ToolStep : public CountedStep {
 public:
  void StartStep() override;

  // The tool has been taken: right while this step plays, otherwise wrong.
  virtual void CheckPickItem();
  virtual void OnPickWrong() { _judge.Shake(Object()); }
  // The step still shakes from a wrong pick.
  bool GetIsPickWrong() const { return _judge.IsShaking(); }
  ::StepState GetStepState() const { return stepState; }

 protected:
  virtual Ref<ToolDrag> Tool() const = 0;
  void Count() override;
  virtual void OnToolSentHome() {}  // by a wrong pick

  PickJudge _judge;

  BOOST_DESCRIBE_CLASS(ToolStep, (CountedStep), (CheckPickItem, OnPickWrong), (), ())
};
