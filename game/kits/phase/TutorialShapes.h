#pragma once
#include "engine/motion/Tween.h"

// What a hint looks like.
class TutorialTemplate : public Component {
 public:
  virtual void StartTutorial() {}
  virtual void EndTutorial() {}

  BOOST_DESCRIBE_CLASS(TutorialTemplate, (Component), (StartTutorial, EndTutorial), (), ())
};

// A hand that shows the way, again and again.
class HandPath : public TutorialTemplate {
 public:
  void StartTutorial() override;
  void EndTutorial() override;

 private:
  Ref<SceneObject> tfHand;
  std::vector<Ref<SceneObject>> pathList;
  float animationTime = 0.5f;  // for the whole path
  ELoop loopType = ELoop::Restart;
  Tween _tutorialTween;

  BOOST_DESCRIBE_CLASS(HandPath, (TutorialTemplate), (), (), (tfHand, pathList, animationTime, loopType))
};

// An effect on the spot.
class SelfEffect : public TutorialTemplate {
 public:
  void StartTutorial() override { goEffect->SetActive(true); }
  void EndTutorial() override { goEffect->SetActive(false); }
  void SetObjectPosition(Vec3 position) { goEffect->SetPosition(position); }

 private:
  Ref<SceneObject> goEffect;

  BOOST_DESCRIBE_CLASS(SelfEffect, (TutorialTemplate), (SetObjectPosition), (), (goEffect))
};
