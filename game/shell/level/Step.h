#pragma once
#include "engine/scene/Describe.h"

enum class StepState { None, Playing, Done };
BOOST_DESCRIBE_ENUM(StepState, None, Playing, Done)

// One thing that the player does in a level. The level starts it and goes on when it tells its end.
class Step : public Component {
 public:
  Event<> OnEndStep;

  ::StepState StepState() const { return stepState; }

  // Once for every step of the level, before the first one starts.
  virtual void InitStep() {}
  virtual void StartStep();
  // Its end has begun, though the state stays Playing until the sound of a step well done is over.
  bool IsEnding() const { return _isEnding; }
  // Asks for no finger: where only such steps are left, the level's ending has begun.
  bool OnlyShows() const { return onlyShows; }
  // Ends the step, once for each start, however many ways lead here.
  void EndStep();

 protected:
  // What ending means. A step adds its own here, calls its base's, and always lets the end come.
  virtual void Finish();
  // Tells the end without sound or change of state, for steps that keep a state of their own.
  void InvokeEndStep() { OnEndStep.Raise(); }

  ::StepState stepState = ::StepState::None;
  bool isSoundPlaying = true;  // the end waits for the sound of a step well done
  bool onlyShows = false;

 private:
  void TellDone();

  bool _isEnding = false;

  BOOST_DESCRIBE_CLASS(Step, (Component), (OnEndStep, StartStep, EndStep),
                       (stepState, isSoundPlaying, onlyShows), ())
};
