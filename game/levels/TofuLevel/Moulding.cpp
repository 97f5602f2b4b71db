// Scene 5, first view: the curd goes into the mould, and is pressed under a lid and a stone.
#include "engine/draw/Effect.h"
#include "game/kits/common/FlipFrames.h"
#include "game/levels/TofuLevel/Chain.h"
#include "game/levels/TofuLevel/PourAnimations.h"

namespace TofuLevel {

// The tilted pot and its stream. It ends in real time, also during a pause.
class PourTofuLiquidAnimation : public Component {
 public:
  // Runs the whole pour in two seconds: the liquid in the pot fades out while the curd fades in,
  // and two groups of stream pictures take turns. The box hears of it through the two events, and
  // starts and stops the sound by them.
  void PlayAnimation() {
    constexpr float kSeconds = 2;
    OnAnimationStart.Raise();
    Show(*this);
    // Ends a flip left from an earlier run, since two of them would switch the same stream
    // pictures against each other.
    _swapping.Kill();
    _potLiquidSR->SetAlpha(1);
    _tofuLiquidSR->SetAlpha(0);
    Fade(*_potLiquidSR, 0, kSeconds).Ease(EEase::Linear);
    Fade(*_tofuLiquidSR, 1, kSeconds).Ease(EEase::Linear);
    FadeFlows(kSeconds);
    // At 1.6 s of the linear two-second fade, the curd is at 1.6 / 2 = 80 percent, and its image
    // changes while the fade goes on.
    AfterReal(1.6f, [this] { _tofuLiquidSR->SetImage(_tofu2Sprite); });
    // Four frames in two seconds make half a second each: the first group shows for frames 0 and
    // 2, the second for frames 1 and 3.
    _swapping = FlipFrames(*this, 4, kSeconds, [this](std::size_t frame) { ShowFlow(frame % 2 == 0); });
    // The animation hides itself before it raises the end, so the box can show its own curd in the
    // handler.
    AfterReal(kSeconds, [this] {
      Hide(*this);
      FadeFlows(0.3f);
      OnAnimationEnd.Raise();
    });
  }

  Event<> OnAnimationStart;
  Event<> OnAnimationEnd;

 private:
  void ShowFlow(bool isFirst) {
    for (const Ref<Picture>& flow : _flow1) flow->Object().SetActive(isFirst);
    for (const Ref<Picture>& flow : _flow2) flow->Object().SetActive(!isFirst);
  }
  void FadeFlows(float seconds) {
    // Goes through pointers, because a braced list of the vectors themselves would copy both.
    for (const auto* flows : {&_flow1, &_flow2}) {
      for (const Ref<Picture>& flow : *flows) Fade(*flow, 0, seconds).Ease(EEase::Linear);
    }
  }

  Ref<Picture> _potLiquidSR;
  std::vector<Ref<Picture>> _flow1, _flow2;
  Ref<Picture> _tofuLiquidSR;
  Image _tofu2Sprite;
  Tween _swapping;

  BOOST_DESCRIBE_CLASS(PourTofuLiquidAnimation, (Component),
                       (PlayAnimation, OnAnimationStart, OnAnimationEnd), (),
                       (_potLiquidSR, _flow1, _flow2, _tofuLiquidSR, _tofu2Sprite))
};
CONTENT_TYPE(PourTofuLiquidAnimation);

// The mould, as the target of the pot, the lid and the stone. Each of these calls one method here
// when it lands, and the box then shows its own picture of it and sets the next step. It needs
// Init before that, which EnterScene5 does.
class WoodenBox : public TargetProp {
 public:
  void PourTofuLiquid() { _pourTofuLiquidAnimation->PlayAnimation(); }

  void CloseBoxLid() {
    PlaySoundIfNotPlaying(ESound::SFX_Pick);
    Show(*_boxLid);
    SetStep(EStepName::Scene_5_PlaceRock);
  }

  void PlaceRockOnTop() {
    PlaySoundIfNotPlaying(ESound::SFX_Pick);
    Show(*_rockSr);
    Show(*_waterSr);
    // The water starts at size zero and grows to full size in one second. The splash comes halfway
    // through, at 0.5 s, and the step changes at 2 s, which leaves the pressed mould in view for
    // one more second.
    _waterSr->Object().SetScale(0);
    Scale(*_waterSr, 1, 1).Ease(EEase::Linear);
    InvokeDelay(*this, 0.5f, [] { PlaySoundIfNotPlaying(ESound::SFX_Juicy_Splash); });
    SetStepAfter(2, EStepName::Scene_5_EnterPhase2);
  }

  void OnEnabled() override {
    PourTofuLiquidAnimation& pour = *_pourTofuLiquidAnimation;
    // Both subscriptions are kept in one list, so that End in OnDisabled drops them together.
    _listeners.Add(&pour, pour.OnAnimationStart, this, [] { StartPourSound(); });
    _listeners.Add(&pour, pour.OnAnimationEnd, this, &WoodenBox::OnPoured);
  }
  void OnDisabled() override { _listeners.End(); }

 private:
  // Puts the curd of the box where the animation's was. After one second the lid is asked for, and
  // in the same callback the open cloth gives way to the folded one.
  void OnPoured() {
    StopPourSound();
    Show(*_tofuLiquidSr);
    InvokeDelay(*this, 1, [this] {
      SetStep(EStepName::Scene_5_CloseMold);
      Hide(*_clothSr1);
      Show(*_clothSr2);
    });
  }

  Ref<Picture> _tofuLiquidSr;
  Ref<PourTofuLiquidAnimation> _pourTofuLiquidAnimation;
  Ref<Picture> _clothSr1, _clothSr2;  // open, and folded over the curd
  Ref<SceneObject> _boxLid;
  Ref<Picture> _rockSr;
  Ref<Picture> _waterSr;
  Listeners _listeners;

  BOOST_DESCRIBE_CLASS(WoodenBox, (TargetProp), (PourTofuLiquid, CloseBoxLid, PlaceRockOnTop), (),
                       (_tofuLiquidSr, _pourTofuLiquidAnimation, _clothSr1, _clothSr2, _boxLid, _rockSr,
                        _waterSr))
};
CONTENT_TYPE(WoodenBox);

namespace Scene5 {

class Pot : public DroppedItem {
  const TargetProp& Target() const override { return *_box; }
  void OnDropInside() override {
    // The bubbles stop before the pot is hidden and the stream takes its place. SnapBack starts
    // them again for a pot that returns.
    _fxBubble->Stop();
    _box->PourTofuLiquid();
    Hide(*this);
  }
  void SnapBack() override {
    _fxBubble->Play();
    DroppedItem::SnapBack();
  }

  Ref<WoodenBox> _box;
  Ref<Effect> _fxBubble;

  BOOST_DESCRIBE_CLASS(Pot, (DroppedItem), (), (), (_box, _fxBubble))
};
CONTENT_TYPE(Pot);

class BoxLid : public DroppedItem {
  ESound PickSound() const override { return ESound::SFX_Pick; }
  const TargetProp& Target() const override { return *_box; }
  // The box shows a lid of its own and asks for the stone, and this loose one is hidden.
  void OnDropInside() override {
    _box->CloseBoxLid();
    Hide(*this);
  }

  Ref<WoodenBox> _box;

  BOOST_DESCRIBE_CLASS(BoxLid, (DroppedItem), (), (), (_box))
};
CONTENT_TYPE(BoxLid);

}  // namespace Scene5

class Rock : public DroppedItem {
  const TargetProp& Target() const override { return *_box; }
  // The last drop of this view. What follows, from the water to the next step, is timed by the
  // box, so this object may vanish at once.
  void OnDropInside() override {
    _box->PlaceRockOnTop();
    Hide(*this);
  }

  Ref<WoodenBox> _box;

  BOOST_DESCRIBE_CLASS(Rock, (DroppedItem), (), (), (_box))
};
CONTENT_TYPE(Rock);

class EnterScene5 : public NamedStep<EStepName::Scene_5_Enter, EntryStep> {
 public:
  void Init(Core::StepController& controller) override {
    EntryStep::Init(controller);
    // The box sets most steps of this scene itself, so it must have the controller before anything
    // lands on it.
    _box->Init(controller);
  }
  void OnEnter() override {
    EntryStep::OnEnter();
    Slide({_rootMoveScene4, _scene4}, {_rootMoveScene5, _scene_5}, EStepName::Scene_5_PourTofuLiquidIntoMold);
  }

 private:
  Ref<SceneObject> _rootMoveScene4, _scene4, _rootMoveScene5, _scene_5;
  Ref<WoodenBox> _box;

  BOOST_DESCRIBE_CLASS(EnterScene5, (EntryStep), (), (),
                       (_rootMoveScene4, _scene4, _rootMoveScene5, _scene_5, _box))
};
CONTENT_TYPE(EnterScene5);

// Lasts from the end of the slide until OnPoured of the box moves on, which is three seconds after
// the pour begins: two for the stream and one for the pause.
PLAIN_STEP(PourTofuLiquidIntoMold, EStepName::Scene_5_PourTofuLiquidIntoMold);

// Brings out the loose lid. Dropping it on the box leads through CloseBoxLid to the next step.
class CloseMold : public NamedStep<EStepName::Scene_5_CloseMold> {
 public:
  void OnEnter() override {
    Core::Step::OnEnter();
    Show(*_boxLid);
  }

 private:
  Ref<Scene5::BoxLid> _boxLid;

  BOOST_DESCRIBE_CLASS(CloseMold, (Core::Step), (), (), (_boxLid))
};
CONTENT_TYPE(CloseMold);

// Brings out the stone. The step ends two seconds after the stone has landed, by the delayed call
// in PlaceRockOnTop.
class PlaceRock : public NamedStep<EStepName::Scene_5_PlaceRock> {
 public:
  void OnEnter() override {
    Core::Step::OnEnter();
    Show(*_rock);
  }

 private:
  Ref<Rock> _rock;

  BOOST_DESCRIBE_CLASS(PlaceRock, (Core::Step), (), (), (_rock))
};
CONTENT_TYPE(PlaceRock);

}  // namespace TofuLevel
