// Scene 5, second and third view: the tofu is cut both ways, and a racket strikes it into a flower.
#include "engine/motion/Tween.h"
#include "game/levels/TofuLevel/Chain.h"

namespace TofuLevel {

// A knife of its own, which makes all strokes of one direction.
class CutTofuAnimation : public Component {
 public:
  // One straight stroke of the blade. Gap may be left empty, and then the knife moves without
  // filling anything.
  struct AnimationData {
    Image KnifeSprite;
    Vec3 From, To;     // in the world
    Ref<Picture> Gap;  // fills behind the blade
    BOOST_DESCRIBE_CLASS(AnimationData, (), (KnifeSprite, From, To, Gap), (), ())
  };

  void PlayVerticalAnimation() { Run(Play(&_cutVertical)); }
  void PlayHorizontalAnimation() { Run(Play(&_cutHorizontal)); }

  Event<> OnAnimationStart;
  Event<> OnAnimationEnd;

 private:
  // A coroutine that makes the strokes one after another, in the order of the list: three at 0.7 s
  // take 2.1 s. It goes on after the caller has returned, so it is handed a pointer to a list that
  // belongs to the component, not to a local one.
  Task Play(const std::vector<AnimationData>* strokes) {
    OnAnimationStart.Raise();
    KillTweens(_knifeSr->Object());
    Show(*this);
    for (const AnimationData& stroke : *strokes) {
      PlaySoundIfNotPlaying(ESound::SFX_Pizza_knife_swing);
      _knifeSr->SetImage(stroke.KnifeSprite);
      _knifeSr->SetPosition(stroke.From);
      // Not awaited, so it runs beside the move below. Both are linear and equally long, which
      // keeps the gap's edge level with the blade.
      if (stroke.Gap) Fill(*stroke.Gap, 1, _cutTime).Ease(EEase::Linear);
      co_await Move(*_knifeSr, stroke.To, _cutTime).Ease(EEase::Linear);
    }
    Hide(*this);
    OnAnimationEnd.Raise();
  }

  Ref<Picture> _knifeSr;
  std::vector<AnimationData> _cutVertical, _cutHorizontal;
  float _cutTime = 0.7f;  // of one stroke

  BOOST_DESCRIBE_CLASS(CutTofuAnimation, (Component), (OnAnimationStart, OnAnimationEnd), (),
                       (_knifeSr, _cutVertical, _cutHorizontal, _cutTime))
};
CONTENT_TYPE(CutTofuAnimation);

class Tofu : public TargetProp {
 public:
  bool IsMaxCut() const { return _cutCount >= MAX_CUT; }

  // Tells the caller through one callback that the stroke begins and keeps the other for its end.
  // The kept one is replaced by each cut.
  void Cut(const Callback<>& onAnimationPlay, Callback<> onDoneAnimation) {
    if (IsMaxCut()) return;
    onAnimationPlay();
    _onDoneAnimation = std::move(onDoneAnimation);
    // The count goes up as the cut starts: 0 gives the vertical strokes, 1 the horizontal ones.
    // With MAX_CUT at 2, OnCut then finds the limit reached when the second animation ends.
    _cutCount++ % 2 == 0 ? _cutTofuAnimation->PlayVerticalAnimation()
                         : _cutTofuAnimation->PlayHorizontalAnimation();
  }

  void OnEnabled() override { _cutTofuAnimation->OnAnimationEnd.Add(this, &Tofu::OnCut); }
  void OnDisabled() override {
    if (_cutTofuAnimation) _cutTofuAnimation->OnAnimationEnd.Remove(this, &Tofu::OnCut);
  }

 private:
  void OnCut() {
    // Comes first, so the knife is back in its place before the next phase is asked for.
    _onDoneAnimation();
    if (IsMaxCut()) SetStep(EStepName::Scene_5_EnterPhase3);
  }

  int MAX_CUT = 2;
  Ref<CutTofuAnimation> _cutTofuAnimation;
  Callback<> _onDoneAnimation;
  int _cutCount = 0;

  BOOST_DESCRIBE_CLASS(Tofu, (TargetProp), (), (), (MAX_CUT, _cutTofuAnimation))
};
CONTENT_TYPE(Tofu);

namespace Scene5 {

class Knife : public DroppedItem {
  const TargetProp& Target() const override { return *_tofu; }
  void OnDropInside() override {
    // The carried knife makes way for the animation's own one, and returns when the strokes are
    // done.
    _tofu->Cut({this, [this] { Hide(*this); }}, {this, &Knife::ComeBack});
  }
  // Takes the same way home as a knife that was dropped beside the tofu.
  void ComeBack() {
    Show(*this);
    SnapBack();
  }

  Ref<Tofu> _tofu;

  BOOST_DESCRIBE_CLASS(Knife, (DroppedItem), (), (), (_tofu))
};
CONTENT_TYPE(Knife);

}  // namespace Scene5

// Seen from above, the racket shrinks as it comes down.
class BadmintonHitAnimation : public Component {
 public:
  void PlayAnim() {
    constexpr float kSeconds = 0.3f;
    // Gives the share of the way to the target scale: 0 at the start, 1 after a third, 0 after two
    // thirds and 1 at the end. Over 0.3 s the racket is thus down at 0.1 s, up at 0.2 s and down
    // again at 0.3 s.
    auto flash = [](float share) { return 1 - std::abs(std::fmod(share * 3, 2.0f) - 1); };  // down, up, down
    // The ease ends at the target scale, so a further hit would start from there without this.
    _badmintonTf->SetScale(1);
    Show(*this);
    Scale(*_badmintonTf, _scaleTarget, kSeconds).Ease(flash);
    InvokeDelay(*this, kSeconds, [this] {
      // Raised while the racket is down and still shown, so the tofu turns into a flower beneath
      // it.
      OnAnimationEnd.Raise();
      Hide(*this);
    });
  }

  Event<> OnAnimationEnd;

 private:
  Ref<SceneObject> _badmintonTf;
  Vec3 _scaleTarget{1, 1, 1};

  BOOST_DESCRIBE_CLASS(BadmintonHitAnimation, (Component), (PlayAnim, OnAnimationEnd), (),
                       (_badmintonTf, _scaleTarget))
};
CONTENT_TYPE(BadmintonHitAnimation);

class TofuFlower : public TargetProp {
 public:
  void Hit() {
    AudioManager::Instance().PlaySound(ESound::SFX_Tofu_BadmintonHit);
    _hitAnimation->PlayAnim();
  }

  void OnEnabled() override { _hitAnimation->OnAnimationEnd.Add(this, &TofuFlower::Bloom); }
  void OnDisabled() override {
    // The animation may be gone before this object is disabled, hence the check.
    if (_hitAnimation) _hitAnimation->OnAnimationEnd.Remove(this, &TofuFlower::Bloom);
  }

 private:
  void Bloom() {
    SpriteRenderer().SetImage(_flowerSprite);
    SetStepAfter(0.5f, EStepName::Scene_6_Enter);
  }

  Image _flowerSprite;
  Ref<BadmintonHitAnimation> _hitAnimation;

  BOOST_DESCRIBE_CLASS(TofuFlower, (TargetProp), (Hit), (), (_flowerSprite, _hitAnimation))
};
CONTENT_TYPE(TofuFlower);

// Lies aslant, and is upright in the hand.
class BadmintonRacket : public DroppedItem {
 public:
  void OnWake() override {
    DroppedItem::OnWake();
    // Kept from before the first drag, which sets the angles to zero; SnapBack has no other record
    // of the slant.
    _baseRotation = _rootTf->LocalAngles();
  }
  void OnStartDrag() override {
    DroppedItem::OnStartDrag();
    _rootTf->SetLocalAngles({});
  }

 private:
  const TargetProp& Target() const override { return *_tofuFlower; }
  void OnDropInside() override {
    _tofuFlower->Hit();
    Hide(*this);
  }
  // Reached when the drop misses the flower. After a hit the racket hides, so its slant isn't
  // restored.
  void SnapBack() override {
    _rootTf->SetLocalAngles(_baseRotation);
    DroppedItem::SnapBack();
  }

  Ref<TofuFlower> _tofuFlower;
  Ref<SceneObject> _rootTf;
  Vec3 _baseRotation;

  BOOST_DESCRIBE_CLASS(BadmintonRacket, (DroppedItem), (), (), (_tofuFlower, _rootTf))
};
CONTENT_TYPE(BadmintonRacket);

class EnterPhase2 : public NamedStep<EStepName::Scene_5_EnterPhase2, EntryStep> {
 public:
  void Init(Core::StepController& controller) override {
    EntryStep::Init(controller);
    // The tofu sets the step after the last cut itself, and needs the controller for that.
    _tofu->Init(controller);
  }
  void OnEnter() override {
    EntryStep::OnEnter();
    Slide({_phase1Tf, _phase1}, {_phase2Tf, _phase2}, EStepName::Scene_5_CutTofu);
  }

 private:
  Ref<SceneObject> _phase1Tf, _phase1, _phase2Tf, _phase2;
  Ref<Tofu> _tofu;

  BOOST_DESCRIBE_CLASS(EnterPhase2, (EntryStep), (), (), (_phase1Tf, _phase1, _phase2Tf, _phase2, _tofu))
};
CONTENT_TYPE(EnterPhase2);

class EnterPhase3 : public NamedStep<EStepName::Scene_5_EnterPhase3, EntryStep> {
 public:
  void Init(Core::StepController& controller) override {
    EntryStep::Init(controller);
    // The flower likewise leads to the next scene, half a second after it has opened.
    _tofuFlower->Init(controller);
  }
  void OnEnter() override {
    EntryStep::OnEnter();
    Slide({_phase2Tf, _phase2}, {_phase3Tf, _phase3}, EStepName::Scene_5_HitTofu);
  }

 private:
  Ref<SceneObject> _phase2Tf, _phase2, _phase3Tf, _phase3;
  Ref<TofuFlower> _tofuFlower;

  BOOST_DESCRIBE_CLASS(EnterPhase3, (EntryStep), (), (),
                       (_phase2Tf, _phase2, _phase3Tf, _phase3, _tofuFlower))
};
CONTENT_TYPE(EnterPhase3);

// Nothing is done on these steps themselves: the last cut ends the first, and the flower the
// second.
PLAIN_STEP(CutTofu, EStepName::Scene_5_CutTofu);
PLAIN_STEP(HitTofu, EStepName::Scene_5_HitTofu);

}  // namespace TofuLevel
