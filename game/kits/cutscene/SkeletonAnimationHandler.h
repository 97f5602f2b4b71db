#pragma once
#include "engine/motion/Clip.h"
#include "game/kits/common/DrawnAsOne.h"

// Plays the animations of the character on its object, one at a time, and calls back once. What returns the
// handler can be chained.
class SkeletonAnimationHandler : public Component {
 public:
  // What waits for the next start and the next end; a loop ends with each pass.
  Callback<> OnCompleted;
  Callback<> OnStarted;

  SkeletonAnimationHandler& PlayAnimation(const std::string& name, bool loop, Callback<> onStarted = {},
                                          Callback<> onCompleted = {});
  // The same, but it waits in the first pose for `ResumeAnimation`.
  SkeletonAnimationHandler& SetAnimation(const std::string& name, bool loop, Callback<> onCompleted = {});
  SkeletonAnimationHandler& PauseAnimation();
  SkeletonAnimationHandler& ResumeAnimation();
  SkeletonAnimationHandler& SetSkin(const std::string& skinName);
  SkeletonAnimationHandler& SetSkeletonData(ClipSet skeletonData);
  SkeletonAnimationHandler& SetLoop(bool loop);
  // Hears of every named moment.
  SkeletonAnimationHandler& RegisterAnimationEvent(Callback<std::string> handler);
  SkeletonAnimationHandler& UnregisterAnimationEvent(const Callback<std::string>& handler);
  float GetAnimationDuration(const std::string& name);  // 0 if there is none
  float GetCurrentAnimationDuration();
  std::string GetCurrentAnimationName();
  void ClearAllCallbacks();
  // Back to the pose before all animations.
  void ClearTrackEntry();
  void PlayTest() { PlayAnimation(_animationPlayOnAwake, _loop); }

  ClipPlayer& Animator();
  float TimeScale() { return Animator().Speed(); }
  void SetTimeScale(float timeScale) { Animator().SetSpeed(timeScale); }
  int SortingOrder() const { return DrawnAsOne(Object()).Order(); }
  void SetSortingOrder(int order) { DrawnAsOne(Object()).SetOrder(order); }
  void SetMaskInteraction(EMasking masking);

  void OnFirstFrame() override;

 private:
  void TellStart() { Tell(Animator().OnBegin, &SkeletonAnimationHandler::TellStart, OnStarted); }
  void TellEnd() { Tell(Animator().OnEnd, &SkeletonAnimationHandler::TellEnd, OnCompleted); }
  void Tell(Event<std::string>& event, void (SkeletonAnimationHandler::*listener)(), Callback<>& callback);
  void Start(const std::string& name, bool loop);

  bool _playOnAwake = false;
  bool _loop = false;
  std::string _animationPlayOnAwake;
  Ref<ClipPlayer> _animator;

  BOOST_DESCRIBE_CLASS(SkeletonAnimationHandler, (Component),
                       (PauseAnimation, ResumeAnimation, SetSkin, SetLoop, ClearAllCallbacks, ClearTrackEntry,
                        PlayTest, SetTimeScale),
                       (), (_playOnAwake, _loop, _animationPlayOnAwake))
};
