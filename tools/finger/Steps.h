#pragma once
#include "tools/finger/Names.h"

// The step that a play's label stands for. That is a step of any kit; or what the level's own machine calls
// its current one, in a described field such as `_curStep` or `_currentState`; or else any object, for as
// long as it is shown.
class StepWatch {
 public:
  StepWatch(const Names& names, std::string label);

  bool IsRunning() const;
  // It only waits for its tool to be let go.
  bool IsCompleted() const;
  // Empty where the label is a state's name, or nothing's.
  Ref<SceneObject> Object() const { return _object; }

 private:
  struct Machine {
    Ref<Component> component;
    const char* field;
    Field Current() const { return component ? Field::Of(*component, field) : Field(); }
  };
  friend std::string RunningSteps(SceneObject* level);
  static std::vector<Machine> MachinesOf(SceneObject* level);
  bool IsLeftBehind() const;

  std::string _label;
  Ref<SceneObject> _object;
  Ref<SceneObject> _level;
  std::vector<Machine> _machines;
};

// "Cook; Sweep with 2 of 3 conditions left"; empty if the level tells of none.
std::string RunningSteps(SceneObject* level);
