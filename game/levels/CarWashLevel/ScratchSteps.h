#pragma once
#include "engine/scratch/ScratchCard.h"
#include "game/framework/Sounds.h"
#include "game/levels/CarWashLevel/CarWashLevel.h"
#include "game/levels/CarWashLevel/Props.h"

namespace CarWashLevel {

// A step with one tool: its cards take the brush only while the tool is held, and a done step leads on when
// the tool is let go.
class CarWashToolStep : public CarWashBaseStep {
 public:
  void OnEnter() override;
  void OnExit() override;

 protected:
  virtual void OnToolHeld(bool isHeld) = 0;
  void TakeIn(bool isFlip = false);
  // The tool fades, then the next step begins.
  void GoOnIfDone(ECarWashStepType next, float delay = 0);

  Ref<CarWashTool> _tool;

  BOOST_DESCRIBE_CLASS(CarWashToolStep, (CarWashBaseStep), (), (_tool), ())
};

// Lays a layer onto the car. It stays there until the step that washes it off.
class CarWashCoverStep : public CarWashToolStep {
 public:
  struct Way {
    ECarWashStepType type;
    ESound sound;
    ECarWashStepType next;
    bool isFromLeft = false;
    bool endsSoundAtPause = true;  // otherwise it rings out
  };
  explicit CarWashCoverStep(Way way) : _way(way) {}

  ECarWashStepType StepType() const override { return _way.type; }
  void OnEnter() override;
  void OnExit() override;

 protected:
  virtual ScratchCard& Card() const = 0;
  void OnToolHeld(bool isHeld) override;

 private:
  void OnProgress(float progress);
  void OnRest(bool rests);

  Way _way;
  float _applyProgress = 0;  // the covered share
  bool _firstScratch = false;

  BOOST_DESCRIBE_CLASS(CarWashCoverStep, (CarWashToolStep), (), (), ())
};

}  // namespace CarWashLevel
