/*
 * Drives the clip player on its own object and turns that player's begin and end events into
 * callbacks that go off once. A request stores its callback in a public field, hooks a private
 * listener to the matching event and only then starts the clip. When the event comes, the listener
 * unhooks itself, empties the field and runs what was in it. Skins, clips, named moments and
 * lengths are passed straight on to the player.
 */
#include "game/kits/cutscene/SkeletonAnimationHandler.h"

CONTENT_TYPE(SkeletonAnimationHandler);

ClipPlayer& SkeletonAnimationHandler::Animator() {
  // Looked up on the first call and kept, so nothing has to run before the other methods can be
  // used. The object must carry a `ClipPlayer` by then.
  if (!_animator) _animator = Object().Get<ClipPlayer>();
  return *_animator;
}

void SkeletonAnimationHandler::OnFirstFrame() {
  if (_playOnAwake && !_animationPlayOnAwake.empty()) Start(_animationPlayOnAwake, _loop);
}

void SkeletonAnimationHandler::Start(const std::string& name, bool loop) {
  loop ? Animator().PlayLooped(name) : Animator().Play(name);
}

SkeletonAnimationHandler& SkeletonAnimationHandler::PlayAnimation(const std::string& name, bool loop,
                                                                  Callback<> onStarted,
                                                                  Callback<> onCompleted) {
  // An empty callback changes nothing here: one still waiting from an earlier call stays hooked
  // and goes off at the next start. The same holds for the end below.
  if (onStarted) {
    OnStarted = std::move(onStarted);
    // Removed before it is added, so that a second request made before the event leaves the
    // listener hooked once, not twice.
    Animator().OnBegin.Remove(this, &SkeletonAnimationHandler::TellStart);
    Animator().OnBegin.Add(this, &SkeletonAnimationHandler::TellStart);
  }
  if (onCompleted) {
    OnCompleted = std::move(onCompleted);
    Animator().OnEnd.Remove(this, &SkeletonAnimationHandler::TellEnd);
    Animator().OnEnd.Add(this, &SkeletonAnimationHandler::TellEnd);
  }
  // Comes after the hooks, so that a begin raised from inside the play call is heard as well.
  Start(name, loop);
  // Lifts a pause left from before, such as the one `SetAnimation` ends with.
  return ResumeAnimation();
}

SkeletonAnimationHandler& SkeletonAnimationHandler::SetAnimation(const std::string& name, bool loop,
                                                                 Callback<> onCompleted) {
  return PlayAnimation(name, loop, {}, std::move(onCompleted)).PauseAnimation();
}

// The callback may play the next animation, and wait for it again.
void SkeletonAnimationHandler::Tell(Event<std::string>& event, void (SkeletonAnimationHandler::*listener)(),
                                    Callback<>& callback) {
  event.Remove(this, listener);
  // The field is emptied before the callback runs. Say an end callback plays another clip with an
  // end callback of its own: that one is stored and hooked during this call, and clearing the
  // field afterwards would wipe it.
  std::exchange(callback, {})();
}

SkeletonAnimationHandler& SkeletonAnimationHandler::PauseAnimation() {
  Animator().Pause();
  return *this;
}

SkeletonAnimationHandler& SkeletonAnimationHandler::ResumeAnimation() {
  Animator().Resume();
  return *this;
}

SkeletonAnimationHandler& SkeletonAnimationHandler::SetSkin(const std::string& skinName) {
  Animator().SetSkin(skinName);
  return *this;
}

SkeletonAnimationHandler& SkeletonAnimationHandler::SetSkeletonData(ClipSet skeletonData) {
  Animator().SetClips(std::move(skeletonData), true);
  return *this;
}

SkeletonAnimationHandler& SkeletonAnimationHandler::SetLoop(bool loop) {
  // Read by `OnFirstFrame` and `PlayTest`. The clip that plays now keeps its own setting, and
  // `PlayAnimation` goes by its argument.
  _loop = loop;
  return *this;
}

SkeletonAnimationHandler& SkeletonAnimationHandler::RegisterAnimationEvent(Callback<std::string> handler) {
  Animator().OnMoment.Add(std::move(handler));
  return *this;
}

SkeletonAnimationHandler& SkeletonAnimationHandler::UnregisterAnimationEvent(
    const Callback<std::string>& handler) {
  Animator().OnMoment.Remove(handler);
  return *this;
}

float SkeletonAnimationHandler::GetAnimationDuration(const std::string& name) {
  return Animator().Length(name);
}
float SkeletonAnimationHandler::GetCurrentAnimationDuration() {
  return Animator().Length(Animator().Current());
}
std::string SkeletonAnimationHandler::GetCurrentAnimationName() { return Animator().Current(); }

// Handlers added with `RegisterAnimationEvent` stay, and the clip plays on.
void SkeletonAnimationHandler::ClearAllCallbacks() {
  OnStarted = OnCompleted = {};
  Animator().OnBegin.Remove(this, &SkeletonAnimationHandler::TellStart);
  Animator().OnEnd.Remove(this, &SkeletonAnimationHandler::TellEnd);
}

void SkeletonAnimationHandler::ClearTrackEntry() { Animator().ResetPose(); }

void SkeletonAnimationHandler::SetMaskInteraction(EMasking masking) {
  for (const auto& picture : Object().FindAll<Picture>()) picture->SetMasking(masking);
}
