#pragma once
#include <functional>
#include <stdexcept>

#include "engine/scene/World.h"
#include "tools/finger/Script.h"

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
  // Called whenever the finger is about to press for a gesture: the moment for a picture. Not for a wrong
  // pick.
  std::function<void(const Gesture&)> onGesture;
  // Asked in each frame in which it could press: for as long as this says yes, it waits.
  std::function<bool()> hesitates;

 private:
  struct Grip;

  Task PlayAll();
  Task Perform();
  Task AwaitStep();
  Task AwaitReady(const std::string& name);
  Task Press(Vec2 pixel);
  Task Release();
  Task Bring(Vec3 goal, float restSeconds);
  Task Tap();
  Task Drag();
  Task Rub();
  Task Work();
  Task Hold();
  Task Swipe();
  Task Shake();

  Task Check(Task task);
  [[noreturn]] void Fail(const std::string& what) const;
  std::vector<Ref<SceneObject>> FindAll(const std::string& name) const;
  Ref<SceneObject> FindOne(const std::string& name) const;
  bool StepIsOver() const;
  std::string RunningSteps() const;
  void MovePixel(Vec2 way);

  Running _playing;
  std::vector<Gesture> _gestures;
  std::function<SceneObject*()> _level;
  const Gesture* _gesture = nullptr;
  Ref<SceneObject> _step;
  Ref<SceneObject> _thing;   // what the finger is at
  Ref<SceneObject> _anchor;  // the point of it that is steered
  Vec2 _pixel;
  bool _held = false;
  bool _done = false;
  std::string _trouble;

  BOOST_DESCRIBE_CLASS(Finger, (Component), (), (), ())
};
