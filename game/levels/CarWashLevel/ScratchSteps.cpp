/*
 * Runs the steps in which a held tool works on a scratch card: laying on soap or foam, mopping,
 * spraying and vacuuming. CarWashToolStep listens to the tool; holding it opens the card to input,
 * and the card's progress sets _isDoneStep. Letting go then calls GoOnIfDone, which fades the tool
 * and asks _controller for the next step. Steps that cover count progress backwards and finish
 * with Clear, while those that take dirt off finish with Fill.
 */
#include "game/levels/CarWashLevel/ScratchSteps.h"

#include "engine/draw/Camera.h"
#include "game/framework/AudioManager.h"
#include "game/framework/DelayedCallExtension.h"
#include "game/framework/LevelRest.h"
#include "game/shell/level/VibrationManager.h"

namespace CarWashLevel {

CONTENT_TYPE(CarWashToolStep);
CONTENT_TYPE(CarWashCoverStep);

void CarWashToolStep::OnEnter() {
  CarWashBaseStep::OnEnter();
  Object().SetActive(true);
  _tool->OnBeingHeld.Add(this, &CarWashToolStep::OnToolHeld);
}

// Leaves the step's object on, so a covering layer stays visible for the steps after it; steps
// whose layer is used up switch their object off after calling this.
void CarWashToolStep::OnExit() {
  CarWashBaseStep::OnExit();
  _tool->OnBeingHeld.Remove(this, &CarWashToolStep::OnToolHeld);
  _tool->SetActive(false);
}

void CarWashToolStep::TakeIn(bool isFlip) {
  _tool->SetActive(true);
  _tool->SlideInFrom(isFlip);
}

void CarWashToolStep::GoOnIfDone(ECarWashStepType next, float delay) {
  // An unfinished step ignores the release, and the tool can be taken again.
  if (!_isDoneStep) return;
  // The tool cannot be taken while it fades, so no second release can ask for the next step twice.
  _tool->FadeTo(0, 0.5f, {this, [this, next, delay] { _controller->ChangeStep(next, delay); }});
}

// ---- Steps that cover the car

void CarWashCoverStep::OnEnter() {
  CarWashToolStep::OnEnter();
  TakeIn(_way.isFromLeft);
  Card().OnProgress.Add(this, &CarWashCoverStep::OnProgress);
  LevelRest::OnChange.Add(this, &CarWashCoverStep::OnRest);
}

void CarWashCoverStep::OnExit() {
  CarWashToolStep::OnExit();
  Card().OnProgress.Remove(this, &CarWashCoverStep::OnProgress);
  LevelRest::OnChange.Remove(this, &CarWashCoverStep::OnRest);
}

void CarWashCoverStep::OnToolHeld(bool isHeld) {
  Card().SetInput(isHeld);
  if (isHeld) return;
  AudioManager::Instance().StopSound(_way.sound);
  GoOnIfDone(_way.next);
}

void CarWashCoverStep::OnProgress(float progress) {
  // Covering brings the card's progress down: 0.3 means 0.7 is covered, and 0.05 means 0.95, which
  // is enough to end the step.
  float covered = 1 - progress;
  if (covered != _applyProgress && _tool->IsBeingHeld()) AudioHelper::PlaySoundIfNotPlaying(_way.sound);
  // An untouched card with progress 0 would read as fully covered and end the step at once, so the
  // value is held at 0 until a first scratch has been seen.
  _firstScratch = _firstScratch || Card().HasBeenScratched();
  _applyProgress = _firstScratch ? covered : 0;
  if (_applyProgress <= 0.9f) return;
  // Going on is left to the release, so the player is not cut off in the middle of a stroke; Clear
  // covers the last tenth.
  _isDoneStep = true;
  Card().Clear();
}

void CarWashCoverStep::OnRest(bool rests) {
  if (rests && _way.endsSoundAtPause) AudioManager::Instance().StopSound(_way.sound);
}

using enum ECarWashStepType;

// Outside, ApplySoap leads to MopCar and that to BrushCar, which wears both layers off together.
class CarWashApplySoapStep : public CarWashCoverStep {
 public:
  CarWashApplySoapStep() : CarWashCoverStep({ApplySoap, ESound::CarWash_Cha2, MopCar}) {}

 private:
  ScratchCard& Card() const override { return *_soapScratchCard; }
  Ref<ScratchCard> _soapScratchCard;
  BOOST_DESCRIBE_CLASS(CarWashApplySoapStep, (CarWashCoverStep), (), (), (_soapScratchCard))
};
CONTENT_TYPE(CarWashApplySoapStep);

class CarWashMopCarStep : public CarWashCoverStep {
 public:
  CarWashMopCarStep() : CarWashCoverStep({MopCar, ESound::CarWash_Cha, BrushCar}) {}

 private:
  ScratchCard& Card() const override { return *_mopScratchCard; }
  Ref<ScratchCard> _mopScratchCard;
  BOOST_DESCRIBE_CLASS(CarWashMopCarStep, (CarWashCoverStep), (), (), (_mopScratchCard))
};
CONTENT_TYPE(CarWashMopCarStep);

// The interior repeats the pattern: ApplyFoamInterior, MopInterior, then CleanInterior, which
// takes both layers off.
class CarWashApplyFoamInteriorStep : public CarWashCoverStep {
 public:
  CarWashApplyFoamInteriorStep() : CarWashCoverStep({ApplyFoamInterior, ESound::CarWash_Cha2, MopInterior}) {}

 private:
  ScratchCard& Card() const override { return *_foamScratchCard; }
  Ref<ScratchCard> _foamScratchCard;
  BOOST_DESCRIBE_CLASS(CarWashApplyFoamInteriorStep, (CarWashCoverStep), (), (), (_foamScratchCard))
};
CONTENT_TYPE(CarWashApplyFoamInteriorStep);

class CarWashMopInteriorStep : public CarWashCoverStep {
 public:
  CarWashMopInteriorStep() : CarWashCoverStep({MopInterior, ESound::CarWash_Cha, CleanInterior, true}) {}

 private:
  ScratchCard& Card() const override { return *_mopScratchCard; }
  Ref<ScratchCard> _mopScratchCard;
  BOOST_DESCRIBE_CLASS(CarWashMopInteriorStep, (CarWashCoverStep), (), (), (_mopScratchCard))
};
CONTENT_TYPE(CarWashMopInteriorStep);

class CarWashApplySoapUnderCarStep : public CarWashCoverStep {
 public:
  // With endsSoundAtPause false, OnRest leaves the sound running when a rest begins; letting go of
  // the tool still stops it.
  CarWashApplySoapUnderCarStep()
      : CarWashCoverStep({.type = ApplySoapUnderCar,
                          .sound = ESound::CarWash_Cha2,
                          .next = MopUnderCar,
                          .endsSoundAtPause = false}) {}

 private:
  ScratchCard& Card() const override { return *_soapScratchCard; }
  Ref<ScratchCard> _soapScratchCard;
  BOOST_DESCRIBE_CLASS(CarWashApplySoapUnderCarStep, (CarWashCoverStep), (), (), (_soapScratchCard))
};
CONTENT_TYPE(CarWashApplySoapUnderCarStep);

// The next step, WaterUnderCar, takes off this layer together with the soap.
class CarWashMopUnderCarStep : public CarWashCoverStep {
 public:
  CarWashMopUnderCarStep()
      : CarWashCoverStep({.type = MopUnderCar,
                          .sound = ESound::CarWash_Cha,
                          .next = WaterUnderCar,
                          .endsSoundAtPause = false}) {}

 private:
  ScratchCard& Card() const override { return *_mopScratchCard; }
  Ref<ScratchCard> _mopScratchCard;
  BOOST_DESCRIBE_CLASS(CarWashMopUnderCarStep, (CarWashCoverStep), (), (), (_mopScratchCard))
};
CONTENT_TYPE(CarWashMopUnderCarStep);

// ---- Steps that take the dirt off

// Sprays it away with water.
class CarWashSprayStep : public CarWashToolStep {
 public:
  void OnEnter() override {
    CarWashToolStep::OnEnter();
    // Kept off until the car is in place; the subclasses call TakeIn when their opening motion is
    // over.
    _tool->SetActive(false);
    _carScratchCard->SetBrushOffset(_tool->OffsetDrag());
    _carScratchCard->SetInput(false);
    _carScratchCard->OnProgress.Add(this, &CarWashSprayStep::OnProgress);
  }

  void OnExit() override {
    CarWashToolStep::OnExit();
    _carScratchCard->OnProgress.Remove(this, &CarWashSprayStep::OnProgress);
    Object().SetActive(false);
  }

 protected:
  virtual ECarWashStepType Next() const = 0;

  void OnToolHeld(bool isHeld) override {
    _carScratchCard->SetInput(isHeld);
    if (isHeld) return AudioHelper::PlaySoundIfNotPlaying(ESound::CarWash_Spray, true);
    AudioManager::Instance().StopSound(ESound::CarWash_Spray);
    GoOnIfDone(Next());
  }

  Ref<ScratchCard> _carScratchCard;

 private:
  void OnProgress(float progress) {
    if (progress <= 0.95f) return;
    _carScratchCard->Fill();
    // Fill has finished the last twentieth; the step itself goes on when the tool is let go.
    _isDoneStep = true;
  }

  BOOST_DESCRIBE_CLASS(CarWashSprayStep, (CarWashToolStep), (), (_carScratchCard), ())
};
CONTENT_TYPE(CarWashSprayStep);

// The car drives in from below first.
class CarWashCleanDirtStep : public CarWashSprayStep {
 public:
  ECarWashStepType StepType() const override { return CleanDirt; }
  void OnEnter() override {
    CarWashSprayStep::OnEnter();
    StartRoutine(DriveIn());
  }

 private:
  ECarWashStepType Next() const override { return ApplySoap; }

  // The parking spot slides in for one second, car and dirt rise together for another, and then
  // the tool comes, about two seconds after the start.
  Task DriveIn() {
    SceneObject& spot = *_parkingSpotSprite;
    SceneObject& car = *_carSprite;
    SceneObject& dirt = *_carScratchCard;
    Bounds screen = Camera::Level().Visible();
    KillTweens(spot);
    // From() makes this the start and the spot's present place the end. With the left edge at -5
    // and a width of 4, the start is -9.
    MoveX(spot, screen.min.x - _parkingSpotSprite->WorldBounds().Size().x, 1)
        .Local()
        .From()
        .Ease(EEase::OutBack);
    float below = screen.min.y - _carSprite->WorldBounds().Size().y;
    KillTweens(car);
    KillTweens(dirt);
    // Both stay hidden for the first second, or they would stand in view before they drive in.
    dirt.SetActive(false);
    car.SetActive(false);
    co_await Seconds(1);
    AudioManager::Instance().PlaySound(ESound::CarWash_StartSound);
    dirt.SetActive(true);
    car.SetActive(true);
    MoveY(car, below, 1).Local().From().Ease(EEase::OutBack);
    // The dirt is an object of its own, so it gets the same start, time and ease as the car to
    // move along with it. Awaiting one of the two equally long tweens is enough.
    co_await MoveY(dirt, below, 1).Local().From().Ease(EEase::OutBack);
    TakeIn();
  }

  Ref<Picture> _parkingSpotSprite;
  Ref<Picture> _carSprite;

  BOOST_DESCRIBE_CLASS(CarWashCleanDirtStep, (CarWashSprayStep), (), (), (_parkingSpotSprite, _carSprite))
};
CONTENT_TYPE(CarWashCleanDirtStep);

// The car has been turned over, and bounces.
class CarWashCleanDirtUnderCarStep : public CarWashSprayStep {
 public:
  ECarWashStepType StepType() const override { return CleanDirtUnderCar; }
  void OnEnter() override {
    CarWashSprayStep::OnEnter();
    AudioManager::Instance().PlaySound(ESound::CarWash_Switch);
    for (SceneObject* part : {&_carScratchCard->Object(), &*_car_1, &*_car_2}) {
      KillTweens(*part);
      // A punch cut short would leave an odd scale for the next one to start from.
      part->SetScale(1);
      PunchScale(*part, {0.2f, 0.2f, 0.2f}, 0.2f, 10, 1).Ease(EEase::Linear);
    }
    // The delay equals the length of the bounce, so the tool comes in as it ends.
    InvokeDelay(*this, 0.2f, [this] { TakeIn(); });
  }

 private:
  ECarWashStepType Next() const override { return ApplySoapUnderCar; }

  Ref<SceneObject> _car_1;
  Ref<SceneObject> _car_2;

  BOOST_DESCRIBE_CLASS(CarWashCleanDirtUnderCarStep, (CarWashSprayStep), (), (), (_car_1, _car_2))
};
CONTENT_TYPE(CarWashCleanDirtUnderCarStep);

// The floor is vacuumed.
class CarWashVacuumCarStep : public CarWashToolStep {
 public:
  ECarWashStepType StepType() const override { return VacuumCar; }

  void OnEnter() override {
    CarWashToolStep::OnEnter();
    TakeIn();
    _scratchCard->SetInput(false);
    _scratchCard->OnProgress.Add(this, &CarWashVacuumCarStep::OnProgress);
  }

  void OnExit() override {
    CarWashToolStep::OnExit();
    _scratchCard->OnProgress.Remove(this, &CarWashVacuumCarStep::OnProgress);
    Object().SetActive(false);
  }

  void OnEnabled() override { LevelRest::OnChange.Add(this, &CarWashVacuumCarStep::OnRest); }
  void OnDisabled() override {
    LevelRest::OnChange.Remove(this, &CarWashVacuumCarStep::OnRest);
    // The vibration is a loop, so it must be stopped here too in case the step is switched off in
    // the middle of a hold.
    VibrationManager::Instance().StopVibrate();
  }

 private:
  void OnToolHeld(bool isHeld) override {
    _scratchCard->SetInput(isHeld);
    if (isHeld) return VibrationManager::Instance().VibrateLoop(100, 100);
    VibrationManager::Instance().StopVibrate();
    AudioManager::Instance().StopSound(ESound::CarWash_HutBui);
    GoOnIfDone(AddChair);
  }

  void OnProgress(float progress) {
    if (_tool->IsBeingHeld()) AudioHelper::PlaySoundIfNotPlaying(ESound::CarWash_HutBui);
    if (progress <= 0.9f) return;
    _scratchCard->Fill();
    _isDoneStep = true;
  }

  void OnRest(bool rests) {
    // DropTool raises OnBeingHeld, so OnToolHeld stops input, vibration and sound together, and a
    // finished step goes on from here too.
    if (rests && _tool->IsBeingHeld()) _tool->DropTool();
  }

  Ref<ScratchCard> _scratchCard;

  BOOST_DESCRIBE_CLASS(CarWashVacuumCarStep, (CarWashToolStep), (), (), (_scratchCard))
};
CONTENT_TYPE(CarWashVacuumCarStep);

}  // namespace CarWashLevel
