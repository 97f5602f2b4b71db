#pragma once
#include <optional>

#include "tools/LevelPlay.h"

// What the fumbling and the patient player have in common: the running game, a hand that moves by pixels, and
// an eye on the steps that the play names.
class Hand {
 public:
  explicit Hand(LevelPlay& play);

  const std::vector<Gesture>& Gestures() const { return _play.gestures; }
  SceneObject& Level() const { return *_level; }
  // The level's win is on the screen, or a fault is logged: nothing more is to be done.
  bool IsOver() const;

  // ---- Time

  float frameSeconds = Clock::kFrame;
  void Frame();
  void Wait(double seconds);

  // ---- Hearts. The last one does go, since its popup pauses the level in the middle of a wrong pick; a
  // moment later the offer is taken.

  static bool HasNoHeart();
  int Refills() const { return _refills; }

  // ---- The pointer

  void Press(Vec2 pixel);
  void Glide(Vec2 pixel, double seconds);
  void Release();
  // Hands one gesture to the play's finger, which goes on with the frames until `Stop`.
  void Begin(Gesture gesture);
  void Stop();
  Finger& ItsFinger() const { return _play.finger; }
  // Whether the finger has got as far as pressing, since `Begin`.
  bool HasPressed() const { return _hasPressed; }

  // ---- Things

  const Names& ItsNames() const { return _names; }
  std::vector<Ref<SceneObject>> Named(const std::string& name) const;
  // The part of the screen that it takes; nothing where it is hidden or outside.
  static std::optional<Bounds> OnScreen(const SceneObject& object);
  // Whether a press there would work a button around the level: home, skip, hint and those of popups.
  bool IsShellButton(Vec2 pixel) const;

  // ---- Steps. A passage is a line of the play that names a step, with the lines after it that name none.

  struct Passage {
    std::string step;  // empty for the lines before the first named step
    std::size_t begin = 0;
    std::size_t end = 0;
    bool isFirst = true;  // of those that name this step
    bool runs = false;
    bool hasRun = false;
  };
  const std::vector<Passage>& Passages() const { return _passages; }
  std::size_t PassageOf(std::size_t gesture) const;
  // Brings `runs` up to date at once; the frames do it only now and then.
  void LookAtSteps();
  // "Sweep, Wipe".
  std::string RunningSteps() const;

 private:
  void RefillHearts();

  LevelPlay& _play;
  Ref<SceneObject> _level;
  Names _names;
  std::vector<Passage> _passages;
  std::vector<StepWatch> _steps;  // of each passage
  bool _hasPressed = false;
  float _heartless = 0;  // for so many seconds
  int _refills = 0;
};
