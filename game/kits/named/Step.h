#pragma once
#include <map>

#include "game/shell/level/GameLevel.h"

// For levels whose steps don't come in the order of a list: each step says which one is next.
namespace Core {

class StepController;

// Has a name. Its object is shown while it is its turn.
class Step : public Component {
 public:
  virtual std::string Id() const = 0;
  bool IsPlaying() const { return _isPlaying; }

  virtual void Init(StepController& controller) { _stepController = controller; }
  virtual void OnEnter();
  virtual void OnExit();

 protected:
  Ref<StepController> _stepController;

 private:
  bool _isPlaying = false;

  BOOST_DESCRIBE_CLASS(Step, (Component), (), (), ())
};

class StepController : public Component {
 public:
  Ref<Step> CurrentStep() const { return _currentStep; }
  // Makes the steps known; none begins yet.
  void Init(const std::vector<Ref<Step>>& steps);
  void SetStep(const std::string& stepId);
  // Empty if there is none.
  Ref<Step> GetStep(const std::string& stepId) const;

 private:
  Ref<Step> _currentStep;
  std::map<std::string, Ref<Step>> _stepDic;

  BOOST_DESCRIBE_CLASS(StepController, (Component), (SetStep), (), ())
};

// A level that places its camera.
class LevelController : public GameLevel {
 public:
  void OnWake() override;

 protected:
  std::vector<Ref<Step>> _steps;

 private:
  Vec2 _cameraPosition;
  float _orthographicSize = 10;
  bool _isAdaptSize = false;

  BOOST_DESCRIBE_CLASS(LevelController, (GameLevel), (), (_steps),
                       (_cameraPosition, _orthographicSize, _isAdaptSize))
};

}  // namespace Core
