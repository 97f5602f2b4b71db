#pragma once
#include "engine/draw/Effect.h"
#include "game/kits/polling/DragController.h"
#include "game/shell/level/GameLevel.h"

// What the two families of this kit share. Levels derive from those in `Coffee.h` or `FruitCandy.h`.
namespace Tovari::Cooking {

class DragStepItem;
class DragStepLevel;

// Over after `_maxTrigger` completions. Its object, with the items below it, is shown while it is its turn.
class DragStep : public Component {
 public:
  virtual void Init(DragStepLevel& controller);
  virtual void OnEnter();
  // Must be safe to run twice: an exit that counts the last completion is run again by the level.
  virtual void OnExit();
  // Moves on when the count is exactly the maximum.
  virtual void CheckGoNextStep();

  void OnSubStepCompleted();
  int TriggerTime() const { return _triggerTime; }
  // One of its items has done its work and counts as soon as it is out.
  bool IsItemLeaving() const;
  // Moves the level on, whatever the count; once, and only while it is this step's turn.
  void GoNextStep();
  void BlockRaycast(bool block);

 protected:
  std::vector<Ref<DragStepItem>> _items;
  int _maxTrigger = 0;
  Event<> _onStepEnter;
  Event<> _onStepExit;
  int _triggerTime = 0;
  Ref<DragStepLevel> _controller;

  BOOST_DESCRIBE_CLASS(DragStep, (Component), (OnSubStepCompleted, GoNextStep, BlockRaycast),
                       (_items, _maxTrigger, _onStepEnter, _onStepExit, _triggerTime), ())
};

// Plays its own list of steps, at a camera size of 12, and wins after the last one, which isn't left.
class DragStepLevel : public GameLevel {
 public:
  void StartLevel() override { Init(); }
  void Init();
  // To the step at `_stepIndex`.
  void ChangeStep();
  void ChangeStep(Ref<DragStep> step);
  // Ignored unless `from` is the present step and hasn't asked before.
  void GoNextStep(DragStep& from);
  void CallWin(float delay);
  // While blocked, no press reaches an item. One that is held rests, and can still be let go.
  void BlockRaycast(bool block);

  void OnWake() override;

 protected:
  static void SetCamera();

  std::vector<Ref<DragStep>> _steps;
  Ref<Tovari::Core::DragController> _dragController =
      ".";  // its list has every item; the first hit is picked
  Ref<Effect> _fxSparkle;
  Ref<SceneObject> _raycastBlocker;  // a clear picture over the whole screen that takes hits
  int _stepIndex = 0;
  Ref<DragStep> _curStep;

 private:
  bool _isStepOver = false;

  BOOST_DESCRIBE_CLASS(DragStepLevel, (GameLevel), (CallWin, BlockRaycast),
                       (_steps, _dragController, _fxSparkle, _raycastBlocker, _stepIndex, _curStep), ())
};

}  // namespace Tovari::Cooking
