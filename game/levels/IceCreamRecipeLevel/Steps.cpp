/*
 * Holds the later steps of the ice cream level: browning, stirring, cooling and eating. The first
 * two share SlidingToolStep, which parks a tool out of sight, slides it in, snaps it to its target
 * in PrepareStep and then hands over to PerformStep. Their Finish is delayed until the tool has
 * slid out again. The fridge step runs from a button press to a callback at the end of the time,
 * and the eating step counts bites and reports through CountAction.
 */
#include "game/kits/common/LoopSounds.h"
#include "game/kits/condition/Draggable.h"
#include "game/kits/condition/StepConditionDetector.h"
#include "game/kits/cream/Fridge.h"
#include "game/kits/cream/Stirring.h"
#include "game/shell/level/HeartHandler.h"

namespace MakeIcream {

// Its tool slides in from the right, snaps to its target, works, and leaves to the left.
class SlidingToolStep : public Vessar::ConditionStep {
 public:
  void InitStep() override {
    ConditionStep::InitStep();
    // Keeps the tool's height and moves it only sideways. With an aside of 7 it waits at x 7,
    // slides to 0 and leaves towards -7.
    _tool->SetLocalPosition({_aside, _tool->LocalPosition().y});
    _tool->Object().SetActive(false);
  }

  void PrepareStep() {
    // Turned off first, so the player cannot drag the tool while it snaps into place.
    _tool->Disable();
    MoveToTarget(Target().LocalPosition(), Target().LocalAngles())
        .OnComplete({this, &SlidingToolStep::PerformStep});
  }

 protected:
  explicit SlidingToolStep(float aside = 0) : _aside(aside) {}
  virtual SceneObject& Target() const = 0;
  virtual void PerformStep() = 0;
  virtual void OnToolGone() = 0;

  void OnShowTool() {
    _tool->Object().SetActive(true);
    // An older tween on the same tool would pull against the slide.
    KillTweens(_tool->Object());
    // The tool cannot be grabbed during the slide.
    _tool->SetInteractable(false);
    MoveX(*_tool, 0, 0.5f).Local().Delay(0.3f).OnComplete({this, [this] {
                                                             // Taken after the slide, so the tool's start
                                                             // position is the middle and not the place out of
                                                             // sight.
                                                             _tool->ResetStartPosition();
                                                             _tool->SetEnabled(true);
                                                           }});
  }

  // Replaces the direct finish with a task; the base's Finish is called at the end of OnHideTool.
  void Finish() override { Run(OnHideTool()); }

  Ref<Vessar::Draggable> _tool;

 private:
  Tween MoveToTarget(Vec3 position, Vec3 angles) { return LevelCream2::SnapTo(*_tool, position, angles); }

  Task OnHideTool() {
    KillTweens(_tool->Object());
    co_await MoveX(*_tool, -_aside, 0.5f).Local();
    _tool->Object().SetActive(false);
    // The tool is already hidden here and the step not yet finished, so a subclass can clear its
    // own scenery in this hook.
    OnToolGone();
    ConditionStep::Finish();
  }

  float _aside;  // how far from the middle the tool is out of sight

  BOOST_DESCRIBE_CLASS(SlidingToolStep, (Vessar::ConditionStep), (PrepareStep), (_tool), ())
};
CONTENT_TYPE(SlidingToolStep);

// The torch browns the meringue.
class StepFire : public SlidingToolStep {
 public:
  StepFire() : SlidingToolStep(7) {}

  void InitStep() override {
    SlidingToolStep::InitStep();
    _tray->SetActive(false);
  }

  void StartStep() override {
    ConditionStep::StartStep();
    _tray->SetActive(true);
    OnShowTool();
  }

 private:
  SceneObject& Target() const override { return *_target; }
  void OnToolGone() override { _tray->SetActive(false); }
  void PlaySound() { LoopSounds::Of(*this).Play(ESound::Cream2_step_11); }

  void PerformStep() override {
    _effect->SetScale({2, 2, 0});
    _effect->SetActive(true);
    PlaySound();
    // The flame and its sound last 2.3 seconds, and the step ends 0.2 seconds later, which makes
    // 2.5 in all.
    After(2.3f, [this] {
      LoopSounds::Of(*this).StopAll();
      _effect->SetActive(false);
      After(0.2f, [this] { EndStep(); });
    });
  }

  Ref<SceneObject> _effect;
  Ref<SceneObject> _target;
  Ref<SceneObject> _tray;

  BOOST_DESCRIBE_CLASS(StepFire, (SlidingToolStep), (), (), (_effect, _target, _tray))
};
CONTENT_TYPE(StepFire);

// Adds the round movement of StirringLaps to the sliding tool. The tool is brought to its target,
// then one tap starts the laps, the water clip and the change of pictures together.
class StepStirring : public SlidingToolStep, public LevelCream2::StirringLaps {
 public:
  StepStirring() : SlidingToolStep(6) {}

  void InitStep() override {
    SlidingToolStep::InitStep();
    ReadWaypoints();
  }

  void StartStep() override {
    ConditionStep::StartStep();
    _items->SetActive(false);
    // Off until the tool is in place, so an early tap does not start the stirring.
    _collider->SetEnabled(false);
    OnShowTool();
  }

  void OnColliderDown() override {
    // Turned off first, so a second tap cannot start another set of laps.
    _collider->SetEnabled(false);
    const Tween laps = Stirring();
    PlaySound();
    Run(PlayAnim());
    // The water clip sets the length of the stirring: its end stops the laps and the sound, and
    // half a second later the step ends. The tween handle is captured by value, as this method has
    // long returned by then.
    PlayStirAnimation({this, [this, laps] {
                         laps.Kill();
                         LoopSounds::Of(*this).StopAll();
                         After(0.5f, [this] { EndStep(); });
                       }});
  }

 private:
  SceneObject& Target() const override { return *_targetPos; }
  void PerformStep() override { AwaitTap(); }
  void OnToolGone() override { _collider->SetEnabled(false); }
  Tween Stirring() { return GoRound(*_tool); }
  void PlaySound() { LoopSounds::Of(*this).Play(ESound::Cream2_step_9); }
  void PlayStirAnimation(Callback<> onCompleted) {
    LevelCream2::PlayStirWater(*_stirAnimator, std::move(onCompleted));
  }

  // Runs beside the stirring and is not waited for. The picture changes after 0.5 seconds and
  // again 0.8 seconds later; the list needs at least three entries, or at() throws.
  Task PlayAnim() {
    co_await Fade(*_spriteStep11, 1, 0.5f);
    _spriteStep11->SetImage(_listSpriteScrem.at(1));
    co_await Seconds(0.8);
    _spriteStep11->SetImage(_listSpriteScrem.at(2));
  }

  Ref<ClipPlayer> _stirAnimator;
  Ref<SceneObject> _targetPos;
  Ref<SceneObject> _items;

  BOOST_DESCRIBE_CLASS(StepStirring, (SlidingToolStep, LevelCream2::StirringLaps), (), (),
                       (_stirAnimator, _targetPos, _items))
};
CONTENT_TYPE(StepStirring);

class StepFridge : public Vessar::ConditionStep, public LevelCream2::Fridge {
 public:
  void InitStep() override {
    ConditionStep::InitStep();
    HideFridge();
    _btnStart->OnClick.Add(this, &StepFridge::OnButtonStartClicked);
  }

  void StartStep() override {
    ConditionStep::StartStep();
    _scale->SetActive(false);
    OpenFridge();
  }

 private:
  // Shuts the fridge and plays the clock sound, which lasts until ShutFridge calls back.
  void OnButtonStartClicked() {
    ShutFridge({this, &StepFridge::OnTimesUp});
    LoopSounds::Of(*this).Play(ESound::Cream2_step_10_clock);
  }

  void OnTimesUp() {
    LoopSounds::Of(*this).StopAll();
    RingFridge();
    // Leaves half a second for the ring before the fridge is hidden and the step ends.
    After(0.5f, [this] {
      HideFridge();
      EndStep();
    });
  }

  Ref<SceneObject> _scale;

  BOOST_DESCRIBE_CLASS(StepFridge, (Vessar::ConditionStep, LevelCream2::Fridge), (), (), (_scale))
};
CONTENT_TYPE(StepFridge);

class StepEat : public Vessar::ConditionStep {
 public:
  Event<> OnBitten;

  void InitStep() override {
    ConditionStep::InitStep();
    _iceCreamPivot->SetScale(0);
  }

  void StartStep() override {
    ConditionStep::StartStep();
    ShowIceCream();
    HeartHandler::Instance().ReadyForNextStep();
  }

  void Eat() {
    // Ignores taps while the ice cream pops up, while a bite is still playing and after the last
    // bite.
    if (_isEating || _idx == kBites) return;
    AudioManager::Instance().PlaySound(ESound::CrabLevel_Eat);
    // Shows the picture for this bite and then moves the index on. Three bites use entries 0 to 2,
    // so the list needs at least three pictures.
    _iceCream->SetImage(_iceCreamSprites.at(_idx++));
    _isEating = true;
    OnBitten.Raise();
    PunchScale(*_iceCreamPivot, {1, 1, 0}, 0.35f, 5, 0.05f).OnComplete({this, &StepEat::Swallow});
  }

 private:
  static constexpr int kBites = 3;

  void ShowIceCream() {
    // Uses the same flag as a bite, so Eat does nothing until the popup has reached full size.
    _isEating = true;
    _iceCreamPivot->SetScale(0);
    Scale(*_iceCreamPivot, 1, 0.5f).Ease(EEase::OutBack).OnComplete({this, [this] { _isEating = false; }});
  }

  void Swallow() {
    _isEating = false;
    // Success is reported after the third bite's animation, not at the tap, and only once, as Eat
    // then refuses further bites.
    if (_idx != kBites) return;
    HeartHandler::Instance().Correct();
    StepConditionDetector::CountAction.Raise();
  }

  Ref<Picture> _iceCream;
  Ref<SceneObject> _iceCreamPivot;
  std::vector<Image> _iceCreamSprites;  // after each bite
  int _idx = 0;
  bool _isEating = false;

  BOOST_DESCRIBE_CLASS(StepEat, (Vessar::ConditionStep), (OnBitten, Eat), (),
                       (_iceCream, _iceCreamPivot, _iceCreamSprites))
};
CONTENT_TYPE(StepEat);

}  // namespace MakeIcream
