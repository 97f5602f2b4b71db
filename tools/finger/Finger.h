#pragma once
#include <functional>
#include <set>
#include <stdexcept>

#include "engine/scene/World.h"
#include "tools/finger/Steps.h"

// A player's finger: reads a play and works through the real pointer, at a finger's speed.
class Finger : public Component {
 public:
  // Where it looks things up; whatever is shown over the level is found as well.
  void Play(std::vector<Gesture> gestures, std::function<SceneObject*()> level);
  // Lets go in the middle of it.
  void Stop();
  bool IsDone() const { return _done; }
  // Why it could not go on: the line, what was in the way, and which steps were running.
  const std::string& Trouble() const { return _trouble; }
  // The gesture it is at; null at the end.
  const Gesture* Current() const { return _gesture; }
  // Where the present gesture begins and leads, in the world.
  std::vector<Vec3> Way() const;
  // What it is about to carry, and where to.
  struct Load {
    Ref<SceneObject> thing;   // what is pressed
    Ref<SceneObject> anchor;  // the point of it that is steered
    std::vector<Ref<SceneObject>> places;
  };
  Load ItsLoad() const { return {_grip.thing, _grip.anchor, Places(false)}; }
  // What a name of the play stands for now.
  std::vector<Ref<SceneObject>> FindAll(const std::string& name) const;
  // " (running: Sweep with 2 of 3 conditions left)"
  std::string RunningSteps() const;
  // How many it has begun in this play: so many hearts may be gone.
  int WrongPicks() const { return static_cast<int>(_wrongLines.size()); }

  // Called whenever the finger is about to press for a gesture: the moment for a picture. Not for a wrong
  // pick.
  std::function<void(const Gesture&)> onGesture;
  // Asked in each frame in which it could press: for as long as this says yes, it waits.
  std::function<bool()> hesitates;
  // Seconds until a thing has to be ready or seen. A step, and what `when` asks for, get three times as long.
  double patience = 20;

 private:
  // A place in the level, or an object wherever it is by now.
  struct Aim {
    Ref<SceneObject> object;
    Vec3 point;
  };
  // A thing that the gesture names.
  struct Grip {
    Ref<SceneObject> thing;   // what is pressed
    Ref<SceneObject> anchor;  // the point of it that is steered
    std::string star;
  };

  // ---- Going through the play (Finger.cpp)
  Task PlayAll();
  Task AwaitStep();
  Task Perform();
  Task Repeat();
  Task TouchEach();
  Task AwaitReady(bool sameAgain);
  Task Look();
  Task SeeHeartGo();
  std::vector<Grip> Grips() const;
  std::vector<Ref<SceneObject>> Places(bool mustExist = true) const;
  bool StepIsOver() const;
  bool IsEnough() const;
  void Begin();
  void CheckTime() const;
  [[noreturn]] void Fail(const std::string& what) const;

  // ---- The gestures (Gestures.cpp)
  Task Touch();
  Task Drag();
  Task Rub(Ref<SceneObject> surface);
  Task Work();
  Task Stir();
  Task Shake();
  Task Press();
  Task Release();
  Task Slide(Vec2 way);
  Task Bring(Aim aim, float restSeconds);
  float Reach() const;
  float StirRadius() const;
  void MoveTo(Vec2 pixel);

  Running _playing;
  std::vector<Gesture> _gestures;
  Names _names;
  const Gesture* _gesture = nullptr;
  std::optional<StepWatch> _step;
  Grip _grip;                              // what the finger is at
  std::vector<Ref<SceneObject>> _touched;  // of those that a star stands for
  double _endsAt = 0;                      // in real time: its seconds are up
  double _failsAt = 0;                     // it has gone on for too long
  int _leftOut = 0;                        // the last line whose step was over before it came to it
  std::set<int> _wrongLines;
  int _heartsBefore = 0;  // the wrong pick that is being made
  Vec2 _pixel;
  bool _held = false;
  bool _done = false;
  std::string _trouble;

  BOOST_DESCRIBE_CLASS(Finger, (Component), (), (), ())
};
