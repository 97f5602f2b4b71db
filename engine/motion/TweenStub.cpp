/*
 * Takes tween calls without moving anything: the makers hand back empty handles, the modifiers
 * return the handle they were called on, and the queries report nothing active. Targets, values
 * and callbacks are left alone, so chained code runs through with no change to the scene. The
 * exception is `TellWhenOver`, which answers its waiter at once.
 */
#include "engine/motion/Tween.h"

// The copy returned has the same id, so a chain that starts at an empty handle ends with one.
Tween Tween::Local() const { return *this; }
Tween Tween::By() const { return *this; }
Tween Tween::From() const { return *this; }
Tween Tween::AtSpeed() const { return *this; }
Tween Tween::Delay(float) const { return *this; }
Tween Tween::Ease(EEase) const { return *this; }
Tween Tween::Ease(std::function<float(float)>) const { return *this; }
Tween Tween::Loops(int, ELoop) const { return *this; }
Tween Tween::RealTime() const { return *this; }
Tween Tween::Replace() const { return *this; }
Tween Tween::OnStart(Callback<>) const { return *this; }
Tween Tween::OnUpdate(Callback<>) const { return *this; }
Tween Tween::OnPass(Callback<>) const { return *this; }
// The callback is dropped uncalled, also for a tween of zero seconds; what a caller does on
// completion does not happen here.
Tween Tween::OnComplete(Callback<>) const { return *this; }
Tween Tween::Paused() const { return *this; }
Tween Tween::Keep() const { return *this; }
// This also makes the handle false in a condition, through its `operator bool`.
bool Tween::IsActive() const { return false; }
bool Tween::IsPlaying() const { return false; }
float Tween::Elapsed() const { return 0; }
float Tween::Duration() const { return 0; }
void Tween::Pause() const {}
void Tween::Resume() const {}
void Tween::Restart() const {}
void Tween::Rewind() const {}
void Tween::Kill() const {}
void Tween::Complete() const {}
// No tween runs that could end later, so a task that awaits one has to go on now or it would wait
// for ever.
void Tween::TellWhenOver(TaskWaiter waiter) const { waiter.GoOn(); }

Tween Move(SceneObject&, Vec3, float) { return {}; }
Tween MoveX(SceneObject&, float, float) { return {}; }
Tween MoveY(SceneObject&, float, float) { return {}; }
Tween Turn(SceneObject&, float, float) { return {}; }
Tween TurnBy(SceneObject&, float, float) { return {}; }
Tween TurnTo(SceneObject&, Vec3, float) { return {}; }
Tween Scale(SceneObject&, Vec3, float) { return {}; }
Tween Scale(SceneObject&, float, float) { return {}; }
Tween ScaleX(SceneObject&, float, float) { return {}; }
Tween ScaleY(SceneObject&, float, float) { return {}; }
Tween Jump(SceneObject&, Vec3, float, int, float) { return {}; }
Tween Follow(SceneObject&, std::vector<Vec3>, float, bool, bool) { return {}; }
Tween ShakePosition(SceneObject&, float, Vec3, int, float, bool) { return {}; }
Tween ShakeAngle(SceneObject&, float, float, int, float, bool) { return {}; }
Tween PunchPosition(SceneObject&, Vec3, float, int, float) { return {}; }
Tween PunchAngle(SceneObject&, float, float, int, float) { return {}; }
Tween PunchScale(SceneObject&, Vec3, float, int, float) { return {}; }
Tween Fade(Visual&, float, float) { return {}; }
Tween Tint(Visual&, Color, float) { return {}; }
Tween Fill(Picture&, float, float) { return {}; }
Tween Resize(Picture&, Vec2, float) { return {}; }
Tween Zoom(Camera&, float, float) { return {}; }
// `set` is not called even once, so the number does not arrive at `to`.
Tween Animate(Living&, float, float, float, std::function<void(float)>) { return {}; }

Sequence::Sequence(Living&) {}
// The part is forgotten, and the same sequence comes back for the next link of the chain.
Sequence& Sequence::Then(Tween) { return *this; }
Sequence& Sequence::With(Tween) { return *this; }
Sequence& Sequence::At(float, Tween) { return *this; }
Sequence& Sequence::Wait(float) { return *this; }
Sequence& Sequence::Call(Callback<>) { return *this; }
Sequence& Sequence::CallAt(float, Callback<>) { return *this; }

void KillTweens(SceneObject&) {}
void KillTweens(Visual&) {}
void KillTweens(Camera&) {}
bool HasTweens(const SceneObject&) { return false; }
bool HasTweens(const Visual&) { return false; }
void KillTweensBelow(SceneObject&) {}
