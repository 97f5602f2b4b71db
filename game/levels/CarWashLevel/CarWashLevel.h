#pragma once
#include "engine/draw/Canvas.h"
#include "engine/draw/Effect.h"
#include "engine/draw/Picture.h"
#include "game/shell/level/GameLevel.h"

namespace CarWashLevel {

enum class ECarWashStepType {
  None,
  CleanDirt,
  ApplySoap,
  MopCar,
  BrushCar,
  RemoveTrashTop,
  ApplyFoamInterior,
  MopInterior,
  CleanInterior,
  RemoveChair,
  RemoveTrashBottom,
  VacuumCar,
  AddChair,
  CleanDirtUnderCar,
  ApplySoapUnderCar,
  MopUnderCar,
  WaterUnderCar,
};
BOOST_DESCRIBE_ENUM(ECarWashStepType, None, CleanDirt, ApplySoap, MopCar, BrushCar, RemoveTrashTop,
                    ApplyFoamInterior, MopInterior, CleanInterior, RemoveChair, RemoveTrashBottom, VacuumCar,
                    AddChair, CleanDirtUnderCar, ApplySoapUnderCar, MopUnderCar, WaterUnderCar)

class CarWashLevelController;

// One task at the car. It is told each frame while it is the current one, and names the step that follows it.
class CarWashBaseStep : public Component {
 public:
  virtual ECarWashStepType StepType() const = 0;
  virtual void Init(CarWashLevelController& controller) { _controller = controller; }
  virtual void OnEnter() { _isDoneStep = false; }
  virtual void OnUpdate() {}
  virtual void OnExit();

 protected:
  bool _isDoneStep = false;  // it goes on when the tool is next let go
  Ref<CarWashLevelController> _controller;

  BOOST_DESCRIBE_CLASS(CarWashBaseStep, (Component), (), (), ())
};

// The clean car drives off.
class CarWashWinController : public Component {
 public:
  void ShowWin();
  void PlayAnim();

 private:
  Ref<SceneObject> _container;
  Ref<Picture> _carSprite;
  Ref<Effect> _fxSparkle;

  BOOST_DESCRIBE_CLASS(CarWashWinController, (Component), (ShowWin, PlayAnim), (),
                       (_container, _carSprite, _fxSparkle))
};

// Washes the car outside, inside and underneath. The steps lead from one to the next by themselves.
class CarWashLevelController : public GameLevel {
 public:
  void Play() override;
  // Never at once: the present step ends and the other one begins in a later frame.
  void ChangeStep(ECarWashStepType stepType, float delayTime);
  void Win();
  template <class T>
  Ref<T> GetStep(ECarWashStepType stepType) const {
    for (const auto& step : _steps) {
      T* found = dynamic_cast<T*>(step.OrNull());
      if (found && found->StepType() == stepType) return *found;
    }
    return {};
  }
  void StopAllSound();

  void OnWake() override;
  void OnFrame() override;
  void OnTeardown() override { StopAllSound(); }

 private:
  Task EnterStep(ECarWashStepType stepType, float delayTime);
  Ref<CarWashBaseStep> FindStep(ECarWashStepType stepType);

  Ref<Canvas> _bgCanvas;
  Ref<SceneObject> _rootLevel;
  std::vector<Ref<CarWashBaseStep>> _steps;
  ECarWashStepType _curStepType = ECarWashStepType::None;
  Ref<CarWashWinController> _resultController;
  bool _isWin = false;
  Ref<CarWashBaseStep> _curStep;

  BOOST_DESCRIBE_CLASS(CarWashLevelController, (GameLevel), (Win, StopAllSound), (),
                       (_bgCanvas, _rootLevel, _steps, _resultController, _curStep))
};

}  // namespace CarWashLevel
