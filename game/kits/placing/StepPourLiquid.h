#pragma once
#include "game/kits/common/PlaySound.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/placing/BottleWater.h"

// Waits until a bottle has poured enough. Liquids appear and disappear for as long as it flows.
class StepPourLiquid : public Vessar::ConditionStep {
 public:
  void StartStep() override;
  virtual void SetupFadeInOut();
  virtual void OnPourCompleted();
  virtual void OnPouring();
  virtual void OnPausePouring();

 protected:
  void Finish() override;

  bool isEndStepSelf = false;  // the step ends without the counter
  Ref<BottleWater> objectAnim;
  Ref<PlaySound> pourSound;
  float fadeDuration = 1.5f;
  float delayComplete = 0.3f;  // in real time
  std::vector<Ref<Picture>> fadeInList;
  std::vector<Ref<Picture>> fadeOutList;
  Tween sequence;

  BOOST_DESCRIBE_CLASS(StepPourLiquid, (Vessar::ConditionStep), (),
                       (isEndStepSelf, objectAnim, pourSound, fadeDuration, delayComplete, fadeInList,
                        fadeOutList),
                       ())
};
