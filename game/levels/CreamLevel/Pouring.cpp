/*
 * Runs the common course of a pouring step, and the eight steps that are built on it. The carrier
 * arrives, becomes draggable, snaps to the target when its detector is triggered, performs, and
 * leaves before the step is really ended. Each stage starts the next, so dragging is not possible
 * before arrival or after the snap. The derived steps choose a sound and hang their own change of
 * the bowl on the pouring or on the sound, or replace the performance as a whole.
 */
#include "engine/base/Log.h"
#include "game/levels/CreamLevel/CreamLevel.h"

namespace LevelCream2 {

CONTENT_TYPE(CommonStep);

void CommonStep::InitStep() {
  ::Step::InitStep();
  LevelCream2 = Object().FindAbove<::LevelCream2::LevelCream2>();
}

void CommonStep::StartStep() {
  ::Step::StartStep();
  Run(Arrive());
}

Task CommonStep::Arrive() {
  co_await Carrier().SetSprite(IngredientSprite).OnShow();
  Carrier().Draggable().Enable();
  // Registered after the arrival, so that the carrier can't set off the step while it is still
  // moving in. Finish takes it off again.
  Carrier().Draggable().Detector()->RegisterTriggerEnter({this, &CommonStep::PrepareStep});
  OnArrived.Raise();
}

void CommonStep::PrepareStep() {
  // Dragging ends before the snap, or finger and tween would both move the carrier.
  Carrier().Draggable().Disable();
  OnSnapped.Raise();
  Run(Snap());
}

Task CommonStep::Snap() {
  co_await Carrier().MoveToTarget(TargetPos->LocalPosition(), TargetPos->LocalAngles());
  Run(PerformStep());
}

// About 2.1 seconds: tip 0.3, grow 0.3, pour 0.7, shrink 0.2, turn back 0.3 and rest 0.3. Sound
// comes before the growth, and OnPouring after it.
Task CommonStep::PerformStep() {
  Log::Info("PerformStep");
  co_await Carrier().RotateZTo(-90);
  Effect->SetActive(true);
  PlaySound();
  co_await Scale(*Effect, 1, 0.3f);
  // Pulses without end and so is not awaited. It must be killed before the shrinking below, as
  // both work on the same scale.
  Scale(*Effect, 1.1f, 0.3f).Loops(-1, ELoop::BackAndForth);
  LevelCream2->AddNumber(TargetNumber, Step);
  OnPouring();
  co_await Seconds(0.7);
  KillTweens(*Effect);
  co_await Scale(*Effect, 0, 0.2f);
  co_await Carrier().RotateZTo(0);
  Effect->SetActive(false);
  co_await Seconds(0.3);
  EndStep();
}

void CommonStep::PlaySound() {
  if (_sound) AudioManager::Instance().PlaySound(*_sound);
}

void CommonStep::StopOwnSound() {
  if (_sound) AudioManager::Instance().StopSound(*_sound);
}

// Holds the base Finish back until the carrier has gone. The detector belongs to the shared
// carrier, so a callback left on it would answer to the next step's drag.
void CommonStep::Finish() {
  Carrier().Draggable().Detector()->UnregisterTriggerEnter({this, &CommonStep::PrepareStep});
  Run(Leave());
}

Task CommonStep::Leave() {
  co_await LeaveCarrier();
  CallBaseEndStep();
}

// Shaken out at the angle of its target, without tipping.
class SprinkleStep : public CommonStep {
 protected:
  SprinkleStep() { _sound = ESound::Cream2_step_2_5; }

  // Fades the grains in 0.2 seconds after the effect has grown, while it is still in view. With
  // endsUpright the carrier is turned to 0 at the end, which adds 0.3 seconds; otherwise it leaves
  // at the target's angle.
  Task Sprinkle(Picture& grains, bool endsUpright) {
    Log::Info("PerformStep");
    Effect->SetActive(true);
    PlaySound();
    co_await Scale(*Effect, 1, 0.3f);
    LevelCream2->AddNumber(TargetNumber, Step);
    co_await Seconds(0.2);
    co_await Fade(grains, 1, 0.3f);
    co_await Seconds(0.4);
    co_await Scale(*Effect, 0, 0.3f);
    Effect->SetActive(false);
    if (endsUpright) co_await Carrier().RotateZTo(0);
    co_await Seconds(0.3);
    EndStep();
  }
};

// Changes the look of the milk. The display counts from the first drop on, and so twice as fast.
class ThickenStep : public CommonStep {
 protected:
  explicit ThickenStep(int look) : _look(look) { _sound = ESound::Cream2_step_3_4_6_7; }

  // Starts a count of its own beside the one in PerformStep, which follows 0.3 seconds later once
  // the effect has grown. The look changes after 0.6 seconds, and so in the middle of the pouring.
  void PlaySound() override {
    LevelCream2->AddNumber(TargetNumber, Step);
    CommonStep::PlaySound();
    After(0.6f, [this] { LevelCream2->Bowl().ChangeSprite(_look); });
  }

 private:
  int _look;
};

class Step1 : public CommonStep {
 public:
  Step1() { _sound = ESound::Cream2_step_1_8; }

 private:
  // Half a second fits into the 0.7 seconds of pouring, so the milk is fully there before the
  // stream dries up.
  void OnPouring() override { LevelCream2->Bowl().SetActiveMilk(true, 0.5f); }

  BOOST_DESCRIBE_CLASS(Step1, (CommonStep), (), (), ())
};
CONTENT_TYPE(Step1);

class Step2 : public SprinkleStep {
  Task PerformStep() override { return Sprinkle(*_spriteVani, false); }

  Ref<Picture> _spriteVani;

  BOOST_DESCRIBE_CLASS(Step2, (CommonStep), (), (), (_spriteVani))
};
CONTENT_TYPE(Step2);

class Step3 : public ThickenStep {
 public:
  // The number is an index into the bowl's list of pictures, counted from 0.
  Step3() : ThickenStep(1) {}

  BOOST_DESCRIBE_CLASS(Step3, (CommonStep), (), (), ())
};
CONTENT_TYPE(Step3);

class Step4 : public ThickenStep {
 public:
  Step4() : ThickenStep(2) {}

  BOOST_DESCRIBE_CLASS(Step4, (CommonStep), (), (), ())
};
CONTENT_TYPE(Step4);

class Step5 : public SprinkleStep {
  // Unlike the other sprinkling step, it turns the carrier upright before it leaves.
  Task PerformStep() override { return Sprinkle(*_spriteIngredient, true); }

  Ref<Picture> _spriteIngredient;

  BOOST_DESCRIBE_CLASS(Step5, (CommonStep), (), (), (_spriteIngredient))
};
CONTENT_TYPE(Step5);

class Step6 : public CommonStep {
 public:
  Step6() { _sound = ESound::Cream2_step_3_4_6_7; }

 private:
  // Both fades last equally long, so the milk gives way to the cacao in one smooth change.
  void OnPouring() override { LevelCream2->Bowl().SetActiveMilk(false, 0.5f).SetActiveCacao(true, 0.5f); }

  BOOST_DESCRIBE_CLASS(Step6, (CommonStep), (), (), ())
};
CONTENT_TYPE(Step6);

class Step7 : public CommonStep {
 public:
  Step7() { _sound = ESound::Cream2_step_3_4_6_7; }

 private:
  // Hung on the sound and not on OnPouring, so the picture starts to appear as the effect begins
  // to grow, 0.3 seconds earlier.
  void PlaySound() override {
    Fade(*_sprite, 1, 0.5f);
    CommonStep::PlaySound();
  }

  Ref<Picture> _sprite;

  BOOST_DESCRIBE_CLASS(Step7, (CommonStep), (), (), (_sprite))
};
CONTENT_TYPE(Step7);

class Step8 : public CommonStep {
 public:
  Step8() { _sound = ESound::Cream2_step_1_8; }

 private:
  // Starts with the sound as well, and is complete 0.2 seconds into the pouring: 0.5 of fading
  // against 0.3 of growth.
  void PlaySound() override {
    Fade(*_spriteCoconut, 1, 0.5f);
    CommonStep::PlaySound();
  }

  Ref<Picture> _spriteCoconut;

  BOOST_DESCRIBE_CLASS(Step8, (CommonStep), (), (), (_spriteCoconut))
};
CONTENT_TYPE(Step8);

}  // namespace LevelCream2
