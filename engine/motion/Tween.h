#pragma once
#include <functional>
#include <span>
#include <vector>

#include "engine/draw/Picture.h"
#include "engine/motion/Ease.h"
#include "engine/scene/SceneObject.h"

class Camera;

// A pass is one way. Restart begins anew, BackAndForth returns, Incremental goes on from where the last one
// ended.
enum class ELoop { Restart, BackAndForth, Incremental };
BOOST_DESCRIBE_ENUM(ELoop, Restart, BackAndForth, Incremental)

// A change that runs by itself. The handle is trivial to copy and to forget; operations on one that has ended
// do nothing.
//
// It lives with its target, hidden or not, and reads its start values when it begins. Several may run on one
// property: the last started wins the frame. Zero seconds complete at the next update. A task may await it;
// killing it ends the task.
struct Tween {
  std::uint64_t id = 0;

  // ---- How it runs; chained right after making it.
  Tween Local() const;    // in the parent's space instead of the world
  Tween By() const;       // adds the value to where it begins
  Tween From() const;     // jumps to the value now, and runs to where it was
  Tween AtSpeed() const;  // the time given is units (or degrees) a second
  Tween Delay(float seconds) const;
  Tween Ease(EEase ease) const;
  Tween Ease(std::function<float(float)> curve) const;
  Tween Loops(int passes, ELoop loop = ELoop::Restart) const;  // -1 goes on for ever
  Tween RealTime() const;                                      // runs on while the game is paused
  Tween Replace() const;                     // ends earlier ones of its kind on the same target
  Tween OnStart(Callback<> callback) const;  // after the delay
  Tween OnUpdate(Callback<> callback) const;
  Tween OnPass(Callback<> callback) const;  // at the end of each pass
  Tween OnComplete(Callback<> callback) const;
  Tween Paused() const;  // waits for `Resume`

  // ---- While it runs
  bool IsActive() const;   // not ended yet, paused or not
  bool IsPlaying() const;  // active and not paused
  float Elapsed() const;   // seconds of the present pass
  float Duration() const;  // seconds of one pass
  void Pause() const;
  void Resume() const;
  void Restart() const;   // from its beginning, also after it completed if it was kept
  void Rewind() const;    // back to its beginning, and paused there
  Tween Keep() const;     // stays for `Restart` when it completes, until it is killed or its target ends
  void Kill() const;      // stops where it is; never completes
  void Complete() const;  // jumps to the end and completes
  bool Exists() const;    // active, or kept after its end
  explicit operator bool() const { return IsActive(); }

  void TellWhenOver(TaskWaiter waiter) const;
};

// ---- Places. A component may stand for its object.

Tween Move(SceneObject& target, Vec3 to, float seconds);
Tween MoveX(SceneObject& target, float to, float seconds);
Tween MoveY(SceneObject& target, float to, float seconds);
// The shortest way to an angle about z; `TurnBy` turns by an amount, beyond a full turn too; `TurnTo` goes to
// the angle exactly as it is written.
Tween Turn(SceneObject& target, float angle, float seconds);
Tween TurnBy(SceneObject& target, float angle, float seconds);
Tween TurnTo(SceneObject& target, Vec3 angles, float seconds);
Tween Scale(SceneObject& target, Vec3 to, float seconds);
Tween Scale(SceneObject& target, float to, float seconds);
Tween ScaleX(SceneObject& target, float to, float seconds);
Tween ScaleY(SceneObject& target, float to, float seconds);
// In an arc of this height, this many hops.
Tween Jump(SceneObject& target, Vec3 to, float height, int hops, float seconds);
// Along points; `smooth` takes the curve through them, `closed` returns to the first.
Tween Follow(SceneObject& target, std::vector<Vec3> path, float seconds, bool smooth = true,
             bool closed = false);

// These end where they began.
Tween ShakePosition(SceneObject& target, float seconds, Vec3 strength, int vibrato = 10,
                    float randomness = 90, bool fadeOut = true);
Tween ShakeAngle(SceneObject& target, float seconds, float strength, int vibrato = 10, float randomness = 90,
                 bool fadeOut = true);
Tween PunchPosition(SceneObject& target, Vec3 punch, float seconds, int vibrato = 10, float elasticity = 1);
Tween PunchAngle(SceneObject& target, float punch, float seconds, int vibrato = 10, float elasticity = 1);
Tween PunchScale(SceneObject& target, Vec3 punch, float seconds, int vibrato = 10, float elasticity = 1);

// ---- Looks. The target is the visual, not its object.

Tween Fade(Visual& target, float alpha, float seconds);
Tween Tint(Visual& target, Color to, float seconds);
Tween Fill(Picture& target, float amount, float seconds);
Tween Resize(Picture& target, Vec2 to, float seconds);
// The camera's size: half the height that it shows.
Tween Zoom(Camera& target, float size, float seconds);

// ---- Plain numbers, which name an owner to live with.

Tween Animate(Living& owner, float from, float to, float seconds, std::function<void(float)> set);

// ---- Several in order. `Then` adds at the end, `With` beside the last one, `At` at a time. Parts begin when
// their turn comes. A sequence is itself a tween: it can loop, wait, take one ease over its whole time, and
// be part of another.
struct Sequence : Tween {
  explicit Sequence(Living& owner);
  Sequence& Then(Tween part);
  Sequence& With(Tween part);
  Sequence& At(float seconds, Tween part);
  Sequence& Wait(float seconds);
  Sequence& Call(Callback<> callback);
  Sequence& CallAt(float seconds, Callback<> callback);
};

// ---- By target: that very object's places, or that very visual's looks; not what is below. Sequences lose
// the parts that are about the target and go on.

void KillTweens(SceneObject& target);
void KillTweens(Visual& target);
void KillTweens(Camera& target);  // its size and its place
bool HasTweens(const SceneObject& target);
bool HasTweens(const Visual& target);
// All places and looks of the object and everything below it.
void KillTweensBelow(SceneObject& root);
