// The dough is rolled flat. A pass of the pin counts when it leaves the dough.
#include "game/levels/MooncakeBoxLevel/MooncakeBoxLevel.h"

namespace Tovari::MoonCakeLevel::Step2 {

enum class ObjectType { Dough, RollingPin };
BOOST_DESCRIBE_ENUM(ObjectType, Dough, RollingPin)

class Dough : public LevelObject<ObjectType> {
 public:
  Event<> OnRollComplete;

  // Counts one pass. With the defaults of 1 pass a stage and 3 stages, the first pass swaps the
  // picture, the second stretches the dough to 0.8 and the third to 1.3, then raises the event.
  void OnRollRollingPin() {
    if (static_cast<float>(++_curRollProgress) < _rollCompleteProgress) return;
    _curRollProgress = 0;
    ++_rollStep;
    if (_rollStep == 1) {
      _spriteRenderer->SetImage(_rolledSprite);
      Object().SetScale({1.3f, 0.4f, 1});
      // Only the height changes; the width of the collider is kept.
      _boxCollider2D->SetSize({_boxCollider2D->Size().x, _rolledDoughBoxColliderSizeY});
    }
    if (_rollStep == 2) ScaleY(*this, 0.8f, 0.2f);
    // Tested for equality, so passes after the last stage raise the count to 4 and beyond without
    // completing the roll twice.
    if (_rollStep != _maxRollStep) return;
    SetPosition(Position().WithY(1));
    ScaleY(*this, 1.3f, 0.2f);
    OnRollComplete.Raise();
  }

 private:
  Ref<Picture> _spriteRenderer = ".";
  Ref<Collider> _boxCollider2D = ".";
  // Compared with a whole count, so 2.5 would take 3 passes.
  float _rollCompleteProgress = 1;  // passes for each stage
  int _maxRollStep = 3;
  float _rolledDoughBoxColliderSizeY = 11;
  Image _rolledSprite;
  int _curRollProgress = 0;
  int _rollStep = 0;

  BOOST_DESCRIBE_CLASS(Dough, (LevelObject<ObjectType>), (OnRollComplete), (),
                       (_spriteRenderer, _boxCollider2D, _rollCompleteProgress, _maxRollStep,
                        _rolledDoughBoxColliderSizeY, _rolledSprite))
};
CONTENT_TYPE(Dough);

class RollingPin : public DraggedObject<ObjectType> {
 public:
  // Entering only remembers the dough and starts the feedback; the pass is counted in
  // OnTriggerExit. The sound isn't started again if it still plays from the pass before.
  void OnTriggerEnter(Collider& other) override {
    Ref<Dough> dough = other.Object().Get<Dough>();
    if (!dough) return;
    _doughInteractWith = dough;
    AudioHelper::PlaySoundIfNotPlaying(ESound::MoonCake_RollDough);
    VibrationManager::Instance().VibrateLoop();
  }

  void OnTriggerExit(Collider& other) override {
    VibrationManager::Instance().StopVibrate();
    // The reference is emptied before the dough is told, so one entry gives at most one pass, and
    // an exit without an entry gives none.
    if (_doughInteractWith && other.Object().Get<Dough>())
      std::exchange(_doughInteractWith, {})->OnRollRollingPin();
  }

  // The pin can go away while the rolling sound still plays, so the sound is stopped here too.
  void OnDisabled() override {
    DraggedObject::OnDisabled();
    AudioManager::Instance().StopSound(ESound::MoonCake_RollDough);
  }

 private:
  Ref<Dough> _doughInteractWith;

  BOOST_DESCRIBE_CLASS(RollingPin, (DraggedObject<ObjectType>), (), (), ())
};
CONTENT_TYPE(RollingPin);

class MoonCakeStep2 : public PropStep {
 public:
  void StartStep() override {
    PropStep::StartStep();
    // The old background is switched off only when its fade is over, while the new one fades in
    // over the same 0.3 seconds.
    Fade(*_startBackgroundImage, 0, 0.3f).OnComplete({this, [this] {
                                                        _startBackgroundImage->Object().SetActive(false);
                                                      }});
    _backgroundImage->Object().SetActive(true);
    // Tinted with alpha 0, so that the fade to 1 starts from nothing.
    _backgroundImage->SetTint(BackgroundColorDefine::GREEN.WithAlpha(0));
    Fade(*_backgroundImage, 1, 0.3f);
    PlayFlyInAnimation(*_rollingPin, MoveDirection::Up, 15, kFlight);
  }

  void OnEnabled() override { Listen(*_dough, _dough->OnRollComplete, &MoonCakeStep2::OnDoughRollComplete); }

 private:
  void OnDoughRollComplete() {
    FadeAway(*_rollingPin, {}, kFlight);
    // One second is longer than the fade of the pin, kFlight, so the pin is gone before the step
    // hides.
    After(1, [this] { EndAndHide(); });
  }

  Ref<Visual> _startBackgroundImage;
  Ref<Picture> _backgroundImage;
  Ref<Dough> _dough;
  Ref<RollingPin> _rollingPin;

  BOOST_DESCRIBE_CLASS(MoonCakeStep2, (PropStep), (), (),
                       (_startBackgroundImage, _backgroundImage, _dough, _rollingPin))
};
CONTENT_TYPE(MoonCakeStep2);

}  // namespace Tovari::MoonCakeLevel::Step2
