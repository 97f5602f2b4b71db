/*
 * Pauses a clip by storing its time and stopping the player, and resumes it by playing it again
 * from that time.
 */
#include "game/kits/phase/AnimationPlayers.h"

#include "game/kits/common/LooksFinished.h"

CONTENT_TYPE(AnimationPlayHandler);
CONTENT_TYPE(StopAndContinueAnimation);
CONTENT_TYPE(StopAndContinueAnimator);

void StopAndContinueAnimation::PauseAnimation() {
  if (!_anim->IsPlaying() || _anim->Current() != _animationName) return;
  // So near its end the clip runs out and isn't marked as paused, so PlayAnimation won't restart
  // it.
  if (_anim->Time() >= kLooksFinished * GetClipLength()) return;
  _pauseTime = _anim->Time();
  _anim->Stop();
  isPaused = true;
}

void StopAndContinueAnimation::PlayAnimation() {
  if (!isPaused) return;
  _anim->Play(_animationName);
  _anim->SetTime(_pauseTime);
  isPaused = false;
}

void StopAndContinueAnimation::ResetPause() {
  _pauseTime = 0;
  // PlayAnimation ignores a clip that isn't paused; marked so, it starts from zero.
  isPaused = true;
}

void StopAndContinueAnimation::SetData(ClipPlayer& animation, std::string animationName) {
  _anim = animation;
  _animationName = std::move(animationName);
}

void StopAndContinueAnimation::StopAnimationAtFirstFrame() {
  _anim->Stop();
  _anim->Pose(_animationName, 0);
}

float StopAndContinueAnimation::GetCurrentAnimationTime() const {
  return isPaused ? _pauseTime : _anim->Time();
}
