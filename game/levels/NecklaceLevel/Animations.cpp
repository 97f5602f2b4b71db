#include "game/framework/AudioManager.h"
#include "game/levels/NecklaceLevel/ToolSteps.h"

// What is seen after a tool has snapped. Each routine ends a knife step.
namespace Tovari::MakingNecklace {
namespace {

void Play(ESound sound) { AudioManager::Instance().PlaySound(sound); }
void Stop(ESound sound) { AudioManager::Instance().StopSound(sound); }

}  // namespace

// The knife runs along the rim.
class StepAnimation1 : public Component {
 public:
  void PlayAnimationKnife() {
    _necklaceSpriteL->SetActive(false);
    _animationStep1->SetActive(true);
    After(0.1f, [] { Play(ESound::Cut); });
    After(2.2f, [this] { _knifeNecklace->EndStep(); });
  }

  void OnDisabled() override { Stop(ESound::Cut); }

 private:
  Ref<KnifeNecklace> _knifeNecklace;
  Ref<SceneObject> _necklaceSpriteL;
  Ref<SceneObject> _animationStep1;

  BOOST_DESCRIBE_CLASS(StepAnimation1, (Component), (PlayAnimationKnife), (),
                       (_knifeNecklace, _necklaceSpriteL, _animationStep1))
};
CONTENT_TYPE(StepAnimation1);

// The crowbar pries the halves apart.
class Step2Animation : public Component {
 public:
  void PlayAnimationCrowbar() { Run(Pry()); }
  void OnDisabled() override { Stop(ESound::Pry_Necklace); }

 private:
  Task Pry() {
    _animationStep2->SetActive(true);
    Play(ESound::Pry_Necklace);
    _aniamtionStep1->SetActive(false);
    co_await Seconds(2.55);
    After(0.15f, [this] { _knifenecklace->EndStep(); });
    co_await MoveX(*_animationStep2, 0, 0.5f).Local();
    _necklaceLeftRight->SetActive(true);
  }

  Ref<KnifeNecklace> _knifenecklace;
  Ref<SceneObject> _aniamtionStep1;
  Ref<SceneObject> _animationStep2;
  Ref<SceneObject> _necklaceLeftRight;

  BOOST_DESCRIBE_CLASS(Step2Animation, (Component), (PlayAnimationCrowbar), (),
                       (_knifenecklace, _aniamtionStep1, _animationStep2, _necklaceLeftRight))
};
CONTENT_TYPE(Step2Animation);

// The second cut takes away what joins the halves.
class Step3Animation : public Component {
 public:
  void PlayAnimationKnifePart2() { Run(Cut()); }
  void OnDisabled() override { Stop(ESound::Cut02); }

 private:
  Task Cut() {
    _necklaceStep2->SetActive(false);
    _animationStep3->SetActive(true);
    co_await Seconds(0.54);
    Play(ESound::Cut02);
    co_await Seconds(1.2);
    _gallbladder->SetActive(false);
    _animationStep2->SetActive(false);
    _knifeNecklace->EndStep();
  }

  Ref<KnifeNecklace> _knifeNecklace;
  Ref<SceneObject> _animationStep2;
  Ref<SceneObject> _animationStep3;
  Ref<SceneObject> _necklaceStep2;
  Ref<SceneObject> _gallbladder;

  BOOST_DESCRIBE_CLASS(Step3Animation, (Component), (PlayAnimationKnifePart2), (),
                       (_knifeNecklace, _animationStep2, _animationStep3, _necklaceStep2, _gallbladder))
};
CONTENT_TYPE(Step3Animation);

// The glove takes the four pearls out.
class StepGloveAnimation : public Component {
 public:
  void OnPlayAnimationGlove() { Run(Gather()); }
  void OnDisabled() override { Stop(ESound::Remove_Necklace); }

 private:
  Task Gather() {
    _animationStep5->SetActive(true);
    _necklaceLeftRight->SetActive(false);
    OnPlaySound();
    co_await Seconds(4);
    _animationStep5->SetActive(false);
    for (const auto& animation : _listAnimation) animation->SetActive(false);
    _boxPearl->SetActive(true);
    _necklaceLeftRight->SetActive(true);
    _knifeNecklace->EndStep();
  }

  void OnPlaySound() {
    for (float time : {0.05f, 0.9f, 2.1f, 2.95f}) After(time, [] { Play(ESound::Remove_Necklace); });
  }

  Ref<KnifeNecklace> _knifeNecklace;
  Ref<SceneObject> _animationStep5;
  std::vector<Ref<SceneObject>> _listAnimation;
  Ref<SceneObject> _necklaceLeftRight;
  Ref<SceneObject> _boxPearl;

  BOOST_DESCRIBE_CLASS(StepGloveAnimation, (Component), (OnPlayAnimationGlove), (),
                       (_knifeNecklace, _animationStep5, _listAnimation, _necklaceLeftRight, _boxPearl))
};
CONTENT_TYPE(StepGloveAnimation);

// The three moments of an opening once more, made of tweens. One component plays one of them.
class Step1Animation : public Component {
 public:
  void OnWake() override { ShowOpen(false); }

  void PlayAnimationKnife() {
    if (!_itemAnimation) return;
    Work(_itemMoveTransform->LocalPosition()).OnComplete({this, [this] { PutAway(); }});
    After(0.7f, [this] {
      TurnTo(*_necklaceSpriteL, {0, -30, 0}, 1);
      _knifeStep3->SetActive(true);
    });
  }

  void PlayAnimationCrowbar() {
    if (_itemAnimation) Run(Pry());
  }

  void PlayAnimationKnifePart2() {
    if (_itemAnimation) Run(Unveil());
  }

 private:
  Task Pry() {
    co_await Work(_itemAnimation->LocalPosition() - Vec3(0.3f, 0, 0));
    PutAway();
    co_await TurnTo(*_necklaceSpriteL, {0, -90, 0}, 1);
    ShowOpen(true);
  }

  Task Unveil() {
    Work(_itemAnimation->LocalPosition() - Vec3(3, 0, 0));
    co_await Seconds(0.8);
    co_await TurnTo(*_sprite1, {-30, 0, 0}, 0.2f);
    co_await MoveY(*_sprite1, _sprite1->LocalPosition().y - 2, 0.2f).Local();
    Log::Info(" End Step ");
    Fade(*_sprite1, 0, 0.3f);
    _knifeNecklace->EndStep();
    _checkAniStep3->SetActive(true);
  }

  Tween Work(Vec3 to) {
    _itemAnimation->SetActive(true);
    return Move(*_itemAnimation, to, 1.5f).Local().Ease(EEase::InBack);
  }

  void PutAway() {
    Log::Info(" End Step ");
    _itemAnimation->SetActive(false);
    _knifeNecklace->EndStep();
  }

  void ShowOpen(bool isOpen) {
    _necklaceSpriteL->SetActive(!isOpen);
    _necklaceSpriteR->SetActive(!isOpen);
    _necklaceSpriteLR->SetActive(isOpen);
  }

  Ref<KnifeNecklace> _knifeNecklace;
  Ref<SceneObject> _necklaceSpriteLR;
  Ref<SceneObject> _necklaceSpriteL;
  Ref<SceneObject> _necklaceSpriteR;
  Ref<Picture> _sprite1;
  Ref<SceneObject> _knifeStep3;
  Ref<SceneObject> _checkAniStep3;
  Ref<SceneObject> _itemAnimation;
  Ref<SceneObject> _itemMoveTransform;

  BOOST_DESCRIBE_CLASS(Step1Animation, (Component),
                       (PlayAnimationKnife, PlayAnimationCrowbar, PlayAnimationKnifePart2), (),
                       (_knifeNecklace, _necklaceSpriteLR, _necklaceSpriteL, _necklaceSpriteR, _sprite1,
                        _knifeStep3, _checkAniStep3, _itemAnimation, _itemMoveTransform))
};
CONTENT_TYPE(Step1Animation);

}  // namespace Tovari::MakingNecklace
