// Scene 3: the mash goes into a cloth, which is pulled up and drips into the pot.
#include "game/kits/common/FlipFrames.h"
#include "game/kits/phase/Button2D.h"
#include "game/levels/TofuLevel/Chain.h"
#include "game/levels/TofuLevel/PourAnimations.h"

namespace TofuLevel {

// Once it is full, a swipe upwards from its collider wrings it.
class Cloth : public TargetProp {
 public:
  void OnPourLiquid() { _pourLiquidAnimation->PlayAnim(); }

  void OnEnabled() override {
    PourLiquidAnimation& pour = *_pourLiquidAnimation;
    _listeners.Add(&pour, pour.OnStartAnimation, this, [] { StartPourSound(); });
    _listeners.Add(&pour, pour.OnEndAnimation, this, [this] {
      StopPourSound();
      // Set at the end of the pour and not at its start, so a swipe during the stream does
      // nothing.
      _isLiquidPoured = true;
      Show(*_liquidSr);
    });
  }
  void OnDisabled() override { _listeners.End(); }
  void OnColliderDown() override { TryStartSwipe(); }
  void OnColliderUp() override { TryEndSwipe(); }

 private:
  void TryStartSwipe() {
    _startPos = Pointer::Position();
    // A press counts only if the cloth is already full when it begins. One that starts during the
    // pour is ignored, even if it is released afterwards.
    _isDragging = _isLiquidPoured;
  }
  void TryEndSwipe() {
    // Reads the flag and clears it in one go, so each release ends the swipe, whether or not it
    // was long enough.
    if (!std::exchange(_isDragging, false)) return;
    Vec2 way = Pointer::Position() - _startPos;
    // The swipe must go up by more than the threshold, and more up than sideways. With 50, a way
    // of (30, 80) counts; (90, 80) is too flat, (0, 50) too short, and (0, -80) goes down.
    if (way.y > _swipeThreshold && std::abs(way.y) > std::abs(way.x))
      SetStep(EStepName::Scene_3_PotWaterDripping);
  }

  Ref<Picture> _liquidSr;
  Ref<PourLiquidAnimation> _pourLiquidAnimation;
  float _swipeThreshold = 50;  // pixels
  Vec2 _startPos;
  bool _isDragging = false;
  bool _isLiquidPoured = false;
  Listeners _listeners;

  BOOST_DESCRIBE_CLASS(Cloth, (TargetProp), (OnPourLiquid), (),
                       (_liquidSr, _pourLiquidAnimation, _swipeThreshold, _isLiquidPoured))
};
CONTENT_TYPE(Cloth);

class TofuLiquidBowl : public DroppedItem {
  const TargetProp& Target() const override { return *_cloth; }
  // The loose bowl gives way to the one in the animation. The step stays the same after the pour,
  // until the cloth is swiped.
  void OnDropInside() override {
    Hide(*this);
    _cloth->OnPourLiquid();
  }

  Ref<Cloth> _cloth;

  BOOST_DESCRIBE_CLASS(TofuLiquidBowl, (DroppedItem), (), (), (_cloth))
};
CONTENT_TYPE(TofuLiquidBowl);

// One tap shakes the sack, and the milk runs out.
class WaterDrippingAnimation : public ChainProp {
 public:
  void OnEnabled() override {
    // The milk in the pot starts at size zero and grows in Drip.
    _liquidSR->Object().SetScale(0);
    _button2D->AddClickEvent({this, &WaterDrippingAnimation::OnClickDrip});
  }

 private:
  void OnClickDrip() {
    // The handler goes first, so that more taps can't start a second shake and a second change of
    // step.
    _button2D->RemoveClickEvent({this, &WaterDrippingAnimation::OnClickDrip});
    auto sway = [this](float x, float seconds) {
      return MoveX(*_tfSack, x, seconds).Local().Ease(EEase::Linear);
    };
    // The sack goes to 0.1, makes six passes of 0.1 s between the two sides, and returns to 0. Six
    // is even, so the passes end at 0.1, where they began. In all this takes 0.05 + 0.6 + 0.05 =
    // 0.7 s, and the milk starts only when it is complete.
    _sequence = Sequence(*this)
                    .Then(sway(0.1f, 0.05f))
                    .Then(sway(-0.1f, 0.1f).Loops(6, ELoop::BackAndForth))
                    .Then(sway(0, 0.05f))
                    .OnComplete({this, [this] { StartRoutine(Drip()); }});
  }

  Task Drip() {
    constexpr float kSeconds = 2;
    AudioManager::Instance().PlaySound(ESound::SFX_Tofu_PotDripping);
    // Not awaited: the milk rises during the same two seconds in which the stream flips below.
    Scale(*_liquidSR, 1, kSeconds).Ease(EEase::Linear);
    // The wait for the last frame, and the half second after it, hold back the change of step
    // until 2.5 s after the drip began.
    co_await FlipFrames(*_flowSr, _flows, kSeconds);
    co_await Seconds(0.5f);
    SetStep(EStepName::Scene_4_Enter);
  }

  Ref<Picture> _liquidSR;
  Ref<Picture> _flowSr;
  std::vector<Image> _flows;
  Ref<QoxCommon::Button2D> _button2D;
  Ref<SceneObject> _tfSack;
  Tween _sequence;

  BOOST_DESCRIBE_CLASS(WaterDrippingAnimation, (ChainProp), (), (),
                       (_liquidSR, _flowSr, _flows, _button2D, _tfSack))
};
CONTENT_TYPE(WaterDrippingAnimation);

class EnterScene3 : public NamedStep<EStepName::Scene_3_Enter, EntryStep> {
 public:
  void Init(Core::StepController& controller) override {
    EntryStep::Init(controller);
    // Both props set steps by themselves, the cloth after the swipe and the sack after the drip,
    // so both get the controller.
    _cloth->Init(controller);
    _waterDrippingAnimation->Init(controller);
  }
  void OnEnter() override {
    EntryStep::OnEnter();
    Slide({_rootMoveScene2, _scene_2}, {_rootMoveScene3, _scene_3}, EStepName::Scene_3_PourTofuLiquid);
  }

 private:
  Ref<SceneObject> _rootMoveScene2, _scene_2, _rootMoveScene3, _scene_3;
  Ref<Cloth> _cloth;
  Ref<WaterDrippingAnimation> _waterDrippingAnimation;

  BOOST_DESCRIBE_CLASS(EnterScene3, (EntryStep), (), (),
                       (_rootMoveScene2, _scene_2, _rootMoveScene3, _scene_3, _cloth,
                        _waterDrippingAnimation))
};
CONTENT_TYPE(EnterScene3);

// Covers the pour and also the wait for the swipe, which is what ends it.
PLAIN_STEP(PourTofuLiquid, EStepName::Scene_3_PourTofuLiquid);

class PotWaterDripping : public NamedStep<EStepName::Scene_3_PotWaterDripping> {
 public:
  void OnEnter() override {
    Core::Step::OnEnter();
    // Swaps the view of the cloth for that of the hanging sack. From here the tap on the sack
    // leads on to the next scene.
    Hide(*_group1);
    Show(*_group2);
  }

 private:
  Ref<SceneObject> _group1, _group2;

  BOOST_DESCRIBE_CLASS(PotWaterDripping, (Core::Step), (), (), (_group1, _group2))
};
CONTENT_TYPE(PotWaterDripping);

}  // namespace TofuLevel
