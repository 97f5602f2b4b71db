#pragma once
#include "game/kits/common/PickJudge.h"

// Stands on a tool and judges each pick of it: right while one of its steps plays; at any other time it
// leaves the hand, shakes and costs a heart. A tool that serves several steps lists them all.
class ToolTurn : public Component {
 public:
  void OnWake() override { _tool->OnBeginDrag.Add(this, &ToolTurn::Judge); }

 protected:
  void Judge() {
    auto isPlaying = [](const Ref<Step>& step) { return step->StepState() == StepState::Playing; };
    if (!_judge.Judge(std::ranges::any_of(_steps, isPlaying), *_tool)) OnPickWrong.Raise();
  }

  Event<> OnPickWrong;
  Ref<ToolDrag> _tool = ".";
  std::vector<Ref<Step>> _steps;
  PickJudge _judge;

  BOOST_DESCRIBE_CLASS(ToolTurn, (Component), (), (OnPickWrong, _tool, _steps), ())
};
