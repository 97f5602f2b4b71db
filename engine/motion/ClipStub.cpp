/*
 * Implements clips and transitions so that nothing moves or sounds. Playing a clip just notes its
 * name and hands back a run that is already over, and questions about state answer no or 0.
 */
#include "engine/motion/Clip.h"
#include "engine/motion/Transition.h"

bool ClipRun::IsPlaying() const { return false; }
// Goes on at once, since no later update would wake the waiter; a task that awaits a clip thus
// does not hang.
void ClipRun::TellWhenOver(TaskWaiter waiter) const { waiter.GoOn(); }
ClipRun ClipPlayer::Play(const std::string& clip) { return _current = clip, ClipRun(); }
ClipRun ClipPlayer::PlayLooped(const std::string& clip) { return _current = clip, ClipRun(); }
void ClipPlayer::Stop() {}
void ClipPlayer::Pause() {}
void ClipPlayer::Resume() {}
bool ClipPlayer::IsPlaying() const { return false; }
float ClipPlayer::Time() const { return 0; }
void ClipPlayer::SetTime(float) {}
void ClipPlayer::Pose(const std::string&, float) {}
bool ClipPlayer::Has(const std::string&) const { return false; }
float ClipPlayer::Length(const std::string&) const { return 0; }
void ClipPlayer::SetBool(const std::string&, bool) {}
bool ClipPlayer::GetBool(const std::string&) const { return false; }
void ClipPlayer::SetTrigger(const std::string&) {}
void ClipPlayer::SetSkin(const std::string&) {}
void ClipPlayer::OnWake() {}
void ClipPlayer::OnEnabled() {}
void ClipPlayer::OnTeardown() {}

namespace Transition {
// Reports false and leaves both callbacks uncalled.
bool Run(const TransitionSettings&, float, Callback<>, Callback<>) { return false; }
bool IsRunning() { return false; }
void Clear() {}
}  // namespace Transition
