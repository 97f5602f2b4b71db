/*
 * Finishes the ice cream: stirring with a tap, freezing in the fridge, beating with the mixer and
 * showing the result. The two tool steps use the common course of dragging and snapping, but
 * replace the pouring with their own work and a sound that they must stop themselves. The fridge
 * and the final picture have no carrier, and so derive from Step directly. The fridge step hides
 * the level's shared objects, and brings back just the main background when its time is up.
 */
#include "game/framework/LevelRest.h"
#include "game/kits/cream/Fridge.h"
#include "game/levels/CreamLevel/CreamLevel.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/VibrationManager.h"

namespace LevelCream2 {

// The carrier is a tool, and its sound goes on until the work is done or the game is paused.
class ToolWorkStep : public CommonStep {
 public:
  // Added and removed in pairs, so that a step that is turned off is not called when the rest
  // state changes.
  void OnEnabled() override { LevelRest::OnChange.Add(this, &ToolWorkStep::StopOwnSound); }
  void OnDisabled() override {
    LevelRest::OnChange.Remove(this, &ToolWorkStep::StopOwnSound);
    CommonStep::OnDisabled();
  }

 protected:
  explicit ToolWorkStep(ESound sound) { _sound = sound; }
  // Reads _sound without a check, which the constructor makes possible by setting it.
  void PlaySound() override { AudioManager::Instance().PlaySound(*_sound, 1, 0, true); }
};

// The whisk is put into the bowl, and a tap sets it going.
class Step9 : public ToolWorkStep, public StirringLaps {
 public:
  Step9() : ToolWorkStep(ESound::Cream2_step_9) {}

  void InitStep() override {
    CommonStep::InitStep();
    ReadWaypoints();
  }

  void StartStep() override {
    CommonStep::StartStep();
    // Taps count after the whisk has snapped into the bowl; until then the collider stays off.
    _collider->SetEnabled(false);
    // Belongs after the base call, because the arrival fits the collider to the picture and would
    // undo this size.
    Carrier().SetColliderSize({1, 1.5f});
  }

  // The first tap turns the collider off, so a second can't start another round. Laps, sound and
  // pictures then run side by side, and the end of the bowl's animation stops the laps and the
  // sound.
  void OnColliderDown() override {
    _collider->SetEnabled(false);
    const Tween laps = Stirring();
    PlaySound();
    Run(PlayAnim());
    LevelCream2->Bowl().PlayStirAnimation({this, [this, laps] { StopStirring(laps); }});
  }

 private:
  // Returns at once; the real work waits for the tap. The co_return makes this a coroutine, which
  // a function with a Task result and no return value has to be.
  Task PerformStep() override {
    AwaitTap();
    co_return;
  }

  Tween Stirring() { return GoRound(Carrier()); }

  // Fades the first picture in for 0.5 seconds, then shows the second at 1.0 and the third at 1.8.
  // The list needs at least three pictures, or at throws.
  Task PlayAnim() {
    co_await Fade(*_spriteStep11, 1, 0.5f);
    co_await Seconds(0.5);
    _spriteStep11->SetImage(_listSpriteScrem.at(1));
    co_await Seconds(0.8);
    _spriteStep11->SetImage(_listSpriteScrem.at(2));
  }

  void StopStirring(Tween laps) {
    // The laps have to be killed by hand, as it is the bowl's animation that decides when the
    // stirring is over.
    laps.Kill();
    StopOwnSound();
    After(0.5f, [this] { EndStep(); });
  }

  void Finish() override {
    _collider->SetEnabled(false);
    CommonStep::Finish();
  }

  BOOST_DESCRIBE_CLASS(Step9, (CommonStep, StirringLaps), (), (), ())
};
CONTENT_TYPE(Step9);

class Step10 : public Step, public Fridge {
 public:
  void InitStep() override {
    Step::InitStep();
    _levelCream2 = Object().FindAbove<LevelCream2>();
    _bgStep->SetActive(false);
    _tray->SetActive(false);
    HideFridge();
    _btnStart->OnClick.Add(this, &Step10::OnButtonStartClicked);
  }

  // The fridge has a background of its own, so the main one, the carrier, the bowl and the scale
  // are hidden first.
  void StartStep() override {
    Step::StartStep();
    _levelCream2->SetActiveMainBg(false);
    _levelCream2->SetActiveAll(false);
    _bgStep->SetActive(true);
    OpenFridge();
  }

  // Covers a step that is turned off before the time is up.
  void OnDisabled() override { AudioManager::Instance().StopSound(kTicking); }

 private:
  static constexpr ESound kTicking = ESound::Cream2_step_10_clock;

  void OnButtonStartClicked() {
    ShutFridge({this, &Step10::OnTimesUp});
    // The clock goes on through a rest, unlike the sound of the tools.
    AudioManager::Instance().PlaySound(kTicking, 1, 0, true).PlayThroughRests();
  }

  void OnTimesUp() {
    AudioManager::Instance().StopSound(kTicking);
    RingFridge();
    // Half a second for the ring before the fridge makes way for the tray.
    After(0.5f, [this] {
      HideFridge();
      // Bowl and scale stay hidden. A later carrier turns itself on when it is shown.
      _levelCream2->SetActiveMainBg(true);
      _bgStep->SetActive(false);
      _tray->SetActive(true);
      EndStep();
    });
  }

  Ref<SceneObject> _bgStep;
  Ref<SceneObject> _tray;
  Ref<LevelCream2> _levelCream2;

  BOOST_DESCRIBE_CLASS(Step10, (Step, Fridge), (), (), (_bgStep, _tray))
};
CONTENT_TYPE(Step10);

// The mixer beats the frozen cream soft.
class Step11 : public ToolWorkStep {
 public:
  Step11() : ToolWorkStep(ESound::Cream2_step_11) {}

 private:
  // Works for 2.3 seconds at the angle of its target, without tipping and without counting on the
  // display. The effect is put at its full size at once instead of growing.
  Task PerformStep() override {
    LevelManager::Instance().BeginEnding();
    Effect->SetScale({1.1f, 1.1f, 0});
    Effect->SetActive(true);
    PlaySound();
    co_await Seconds(2.3);
    StopOwnSound();
    Effect->SetActive(false);
    co_await Seconds(0.2);
    EndStep();
  }

  // Leaves sideways: it keeps the height of the target and goes to x = 6, instead of to the
  // level's EndPos.
  Task LeaveCarrier() override {
    Vec3 hidePos = TargetPos->LocalPosition();
    hidePos.x = 6;
    return Carrier().OnHide(hidePos);
  }

  BOOST_DESCRIBE_CLASS(Step11, (CommonStep), (), (), ())
};
CONTENT_TYPE(Step11);

class Step12 : public Step {
 public:
  void InitStep() override {
    Step::InitStep();
    _bgEnd->SetActive(false);
    // Scale 0 is where the growth in StartStep begins.
    _iceCream->SetScale(0);
    _iceCream->SetActive(false);
  }

  void StartStep() override {
    Step::StartStep();
    _tray->SetActive(false);
    _bgEnd->SetActive(true);
    _iceCream->SetActive(true);
    VibrationManager::Instance().Vibrate(150);
    // OutBack goes a little past full size and settles back, which gives a pop. The step ends when
    // that is over.
    Scale(*_iceCream, 1, 0.5f).Ease(EEase::OutBack).OnComplete({this, &Step12::EndStep});
  }

 private:
  Ref<SceneObject> _tray;
  Ref<SceneObject> _bgEnd;
  Ref<SceneObject> _iceCream;

  BOOST_DESCRIBE_CLASS(Step12, (Step), (), (), (_tray, _bgEnd, _iceCream))
};
CONTENT_TYPE(Step12);

}  // namespace LevelCream2
