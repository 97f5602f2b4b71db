// Scene 6: sauce and spring onion, and the table is laid.
#include "engine/draw/Effect.h"
#include "game/levels/TofuLevel/Chain.h"
#include "game/levels/TofuLevel/PourAnimations.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/LevelManager.h"

namespace TofuLevel {

// The plate with the tofu, as the target of both toppings. The sauce takes time, so its step
// changes in OnPoured; the onion appears at once, and its step changes in the same call.
class TofuPlate : public TargetProp {
 public:
  void ApplySauce() {
    AudioManager::Instance().PlaySound(ESound::SFX_Pour_Oil);
    _pourSauceAnimation->PlayAnim();
  }
  void ApplyOnion() {
    Show(*_onionSr);
    SetStep(EStepName::Scene_6_Win);
  }

  void OnEnabled() override { _pourSauceAnimation->OnEndAnimation.Add(this, &TofuPlate::OnPoured); }
  void OnDisabled() override {
    if (_pourSauceAnimation) _pourSauceAnimation->OnEndAnimation.Remove(this, &TofuPlate::OnPoured);
  }

 private:
  // The animation has hidden itself by the time it raises its end, so the plate's own sauce takes
  // over here, and only then is the onion asked for.
  void OnPoured() {
    Show(*_sauceSr);
    SetStep(EStepName::Scene_6_ApplyOnion);
  }

  Ref<Picture> _sauceSr;
  Ref<Picture> _onionSr;
  Ref<PourSauceAnimation> _pourSauceAnimation;

  BOOST_DESCRIBE_CLASS(TofuPlate, (TargetProp), (ApplySauce, ApplyOnion), (),
                       (_sauceSr, _onionSr, _pourSauceAnimation))
};
CONTENT_TYPE(TofuPlate);

class SauceBowl : public DroppedItem {
 public:
  void OnStartDrag() override {
    DroppedItem::OnStartDrag();
    // The bowl has no shadow while it is carried. OnDrop brings it back whether or not the bowl
    // has landed on the plate.
    Hide(*_shadow);
  }
  void OnDrop() override {
    Show(*_shadow);
    DroppedItem::OnDrop();
  }

 private:
  ESound PickSound() const override { return ESound::SFX_Pick_Glass; }
  const TargetProp& Target() const override { return *_tofuPlate; }
  void OnDropInside() override {
    _tofuPlate->ApplySauce();
    Hide(*this);
  }

  Ref<SceneObject> _shadow;
  Ref<TofuPlate> _tofuPlate;

  BOOST_DESCRIBE_CLASS(SauceBowl, (DroppedItem), (), (), (_shadow, _tofuPlate))
};
CONTENT_TYPE(SauceBowl);

namespace Scene6 {

class OnionPlate : public DroppedItem {
  ESound PickSound() const override { return ESound::SFX_Pick_Glass; }
  const TargetProp& Target() const override { return *_tofuPlate; }
  void OnDropInside() override {
    // Comes before ApplyOnion, because that sets the winning step, and the cutscene of that step
    // should find the ending already begun.
    LevelManager::Instance().BeginEnding();
    _tofuPlate->ApplyOnion();
    Hide(*this);
  }

  Ref<TofuPlate> _tofuPlate;

  BOOST_DESCRIBE_CLASS(OnionPlate, (DroppedItem), (), (), (_tofuPlate))
};
CONTENT_TYPE(OnionPlate);

}  // namespace Scene6

class EnterScene6 : public NamedStep<EStepName::Scene_6_Enter, EntryStep> {
 public:
  void Init(Core::StepController& controller) override {
    EntryStep::Init(controller);
    // The plate moves the chain by itself, and needs the controller for it.
    _tofuPlate->Init(controller);
  }
  void OnEnter() override {
    EntryStep::OnEnter();
    // The table gets its new picture before the slide is started, so the scene comes in with it.
    _tableSr->SetImage(_tableSprite);
    Slide({_rootMoveScene5, _scene5}, {_rootMoveScene6, _scene6}, EStepName::Scene_6_ApplySauce);
  }

 private:
  Ref<SceneObject> _rootMoveScene5, _scene5, _rootMoveScene6, _scene6;
  Ref<Picture> _tableSr;
  Image _tableSprite;
  Ref<TofuPlate> _tofuPlate;

  BOOST_DESCRIBE_CLASS(EnterScene6, (EntryStep), (), (),
                       (_rootMoveScene5, _scene5, _rootMoveScene6, _scene6, _tableSr, _tableSprite,
                        _tofuPlate))
};
CONTENT_TYPE(EnterScene6);

// Both steps only wait: the first for the end of the sauce animation, the second for the onion to
// land.
PLAIN_STEP(ApplySauce, EStepName::Scene_6_ApplySauce);
PLAIN_STEP(ApplyOnion, EStepName::Scene_6_ApplyOnion);

// Shows the finished dish. The win itself comes with the outro.
class WinLevel : public NamedStep<EStepName::Scene_6_Win> {
 public:
  void OnEnter() override {
    Core::Step::OnEnter();
    PlaySoundIfNotPlaying(ESound::SFX_Blink);
    LevelManager::Instance().StartCutscene(false);
    Show(*_chopstickTf);
    // With From, 15 is where the chopsticks start, and they end at the place they have in the
    // scene.
    MoveX(*_chopstickTf, 15, 1).From().Ease(EEase::Linear);
    Move(*_towelTf, {}, 1).Ease(EEase::Linear);
    CameraController::Instance().SetSizeWithTween(12, 1, 0);
    _fxSparkle->Play();
    // The chopsticks and the towel need one second, so the laid table stands still for half a
    // second before the outro.
    InvokeDelay(*this, 1.5f, [this] { GoTo(EStepName::Outro); });
  }

 private:
  Ref<SceneObject> _chopstickTf;
  Ref<SceneObject> _towelTf;
  Ref<Effect> _fxSparkle;

  BOOST_DESCRIBE_CLASS(WinLevel, (Core::Step), (), (), (_chopstickTf, _towelTf, _fxSparkle))
};
CONTENT_TYPE(WinLevel);

}  // namespace TofuLevel
