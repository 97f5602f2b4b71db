#pragma once
#include "engine/motion/Clip.h"

// An animation that goes on only while something is done, for instance while a tool is held.
class AnimationPlayHandler : public Component {
 public:
  virtual void PauseAnimation() {}
  virtual void PlayAnimation() {}
  // Also before it was ever played.
  bool IsPaused() const { return isPaused; }

 protected:
  bool isPaused = true;

  BOOST_DESCRIBE_CLASS(AnimationPlayHandler, (Component), (PauseAnimation, PlayAnimation), (), ())
};

// One clip, by its name. Its time may drive a bar.
class StopAndContinueAnimation : public AnimationPlayHandler {
 public:
  void PauseAnimation() override;
  void PlayAnimation() override;
  // The next play begins at the start.
  void ResetPause();
  void SetData(ClipPlayer& animation, std::string animationName);
  void StopAnimationAtFirstFrame();
  float PauseTime() const { return _pauseTime; }
  float GetCurrentAnimationTime() const;
  float GetAnimationTimeInRealtime() const { return GetCurrentAnimationTime(); }
  float GetClipLength() const { return _anim->Length(_animationName); }

 private:
  Ref<ClipPlayer> _anim = ".";
  std::string _animationName = "YourAnimationClipName";
  float _pauseTime = 0;

  BOOST_DESCRIBE_CLASS(StopAndContinueAnimation, (AnimationPlayHandler),
                       (ResetPause, SetData, StopAnimationAtFirstFrame), (), (_anim, _animationName))
};

// Whatever its player plays.
class StopAndContinueAnimator : public AnimationPlayHandler {
 public:
  void PauseAnimation() override { SetPaused(true); }
  void PlayAnimation() override { SetPaused(false); }

 private:
  void SetPaused(bool paused) {
    _animator->SetSpeed(paused ? 0 : 1);
    isPaused = paused;
  }

  Ref<ClipPlayer> _animator = ".";

  BOOST_DESCRIBE_CLASS(StopAndContinueAnimator, (AnimationPlayHandler), (), (), (_animator))
};
