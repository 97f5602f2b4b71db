#include "engine/draw/Camera.h"
#include "engine/draw/Effect.h"
#include "engine/motion/TweenPlayer.h"
#include "engine/scene/Clock.h"
#include "engine/scene/World.h"
#include "engine/touch/Body.h"
#include "engine/touch/Pointer.h"
#include "game/framework/AudioManager.h"
#include "game/framework/LevelRest.h"
#include "game/kits/common/ClosingLook.h"
#include "game/kits/common/PlaySound.h"
#include "game/kits/condition/Detection.h"
#include "game/kits/condition/Draggable.h"
#include "game/kits/condition/Interactable.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/LevelManager.h"

// A shoe is freed of a stone, hosed down and scrubbed with suds that the player mixes. The template ties the
// props to its steps.
namespace Vessar::LevelShoe {

namespace {

// Takes a prop out of the hand for good.
void Retire(Draggable& draggable) {
  draggable.SetCantBack();
  draggable.Lock();
  draggable.Disable();
}

// A bottle or a packet goes over the tub, and tilts there.
Tween BringAndTilt(Draggable& draggable, Vec3 place, float angle) {
  Retire(draggable);
  Move(draggable, place, 0.5f).Local();
  return Turn(draggable, angle, 0.5f).Delay(0.5f);
}

}  // namespace

class LevelShoe : public GameLevel {
 public:
  void EndLevel() override {
    GameLevel::EndLevel();
    _sq = WinWithClosingLook(*this, {0, -0.5f}, EEase::Linear);
  }

  void OnTeardown() override {
    CameraController::Instance().SetPosition(0, 0);
    _sq.Kill();
  }

 private:
  Tween _sq;

  BOOST_DESCRIBE_CLASS(LevelShoe, (GameLevel), (), (), ())
};
CONTENT_TYPE(LevelShoe);

// Its card takes strokes only once the brush has been dipped.
class Step3 : public ConditionStep {
 public:
  void SetEnableScratchCard() {
    _canEnableScratchCard = true;
    EnableInput(true);
  }
  void EnableInput(bool value) {
    if (_canEnableScratchCard) _scratchCard->SetInput(value);
  }

  void OnWake() override { _scratchCard = _scratchCardManager->Get<ScratchCard>(); }

 private:
  Ref<SceneObject> _scratchCardManager;
  Ref<ScratchCard> _scratchCard;
  bool _canEnableScratchCard = false;

  BOOST_DESCRIBE_CLASS(Step3, (ConditionStep), (SetEnableScratchCard, EnableInput), (), (_scratchCardManager))
};
CONTENT_TYPE(Step3);

class Step4 : public ConditionStep {
  BOOST_DESCRIBE_CLASS(Step4, (ConditionStep), (), (), ())
};
CONTENT_TYPE(Step4);

// A tap brings it to the bench.
class DirtyShoe : public Component {
 public:
  void OnClick() { Run(GoToShowcase()); }

 private:
  Task GoToShowcase() {
    Scale(*this, Vec3(0.8f, 0.8f, 0), 1);
    Turn(*this, 0, 1).Local();
    co_await Move(*this, _showcaseTransform->Position(), 1);
    co_await RealSeconds(0.4);
    _steps.at(0)->SetActive(false);
    _steps.at(1)->SetActive(true);
    AudioManager::Instance().PlaySound(ESound::phonecase_drop_item);
  }

  Ref<SceneObject> _showcaseTransform;
  std::vector<Ref<SceneObject>> _steps;

  BOOST_DESCRIBE_CLASS(DirtyShoe, (Component), (OnClick), (), (_showcaseTransform, _steps))
};
CONTENT_TYPE(DirtyShoe);

// Shakes at each knock and falls at the last. Knocks while it shakes don't count.
class Stone : public Detectable {
 public:
  void Detect() override {
    Detectable::Detect();
    if (_isAnimating || _count <= 0) return;
    _sound->Play();
    if (--_count == 0) return Fall();
    _isAnimating = true;
    Turn(*this, 5, 0.08f).Ease(EEase::InOutQuad).Loops(6, ELoop::BackAndForth).OnComplete({this, [this] {
                                                                                             _isAnimating =
                                                                                                 false;
                                                                                           }});
  }

  void OnWake() override {
    Detectable::OnWake();
    _rigidbody2d = Object().Get<Body>();
  }

 private:
  // The wait is the stone's own, so it ends with the level and counts in no other.
  void Fall() {
    _rigidbody2d->SetGravity(2);
    _rigidbody2d->SetFalling(true);
    AfterReal(2, [this] {
      World::Destroy(Object());
      StepConditionDetector::CountAction.Raise();
    });
  }

  Ref<PlaySound> _sound;
  int _count = 2;  // knocks still needed
  bool _isAnimating = false;
  Ref<Body> _rigidbody2d;

  BOOST_DESCRIBE_CLASS(Stone, (Detectable), (), (), (_sound, _count))
};
CONTENT_TYPE(Stone);

// Tilts and sprays while it is held, wherever it is let go.
class WaterSpray : public Draggable {
 public:
  void OnColliderDown() override {
    if (Pointer::IsOverUi()) return;
    Draggable::OnColliderDown();
    Object().SetAngle(static_cast<float>(_angle));
    _waterSprayFx->Play();
    if (_sound) _sound->Play();
  }
  void OnColliderUp() override {
    Draggable::OnColliderUp();
    StopSpraying();
  }
  void OnTimeout() override {
    Draggable::OnTimeout();
    StopSpraying();
  }
  void OnDisabled() override { StopSpraying(); }

 private:
  void StopSpraying() {
    _waterSprayFx->StopAndClear();
    Object().SetAngle(0);
    if (_sound) _sound->Stop();
  }

  Ref<Effect> _waterSprayFx;
  int _angle = 45;
  Ref<PlaySound> _sound;

  BOOST_DESCRIBE_CLASS(WaterSpray, (Draggable), (), (), (_waterSprayFx, _angle, _sound))
};
CONTENT_TYPE(WaterSpray);

// Adds up the time for which the jet is on the shoe.
class SprayTimeCounter : public Component {
 public:
  void Count(bool value) { _isCounting = value; }

  void OnFrame() override {
    if (!_isCounting) return;
    _duration -= Clock::DeltaTime();
    if (_duration > 0) return;
    _isCounting = false;
    _nextStep->SetActive(true);
    Object().SetActive(false);
  }

 private:
  float _duration = 0;  // seconds still needed
  Ref<SceneObject> _nextStep;
  bool _isCounting = false;

  BOOST_DESCRIBE_CLASS(SprayTimeCounter, (Component), (Count), (), (_duration, _nextStep))
};
CONTENT_TYPE(SprayTimeCounter);

class Bleach : public Component {
 public:
  void Animate() {
    _lidObject->SetActive(false);
    BringAndTilt(*_draggable, _movePosition->LocalPosition(), 85).OnComplete({this, &Bleach::Pour});
  }

 private:
  void Pour() {
    AudioManager::Instance().PlaySound(ESound::shoe_rotnuoc);
    _waterObject->SetActive(true);
  }

  Ref<SceneObject> _movePosition;
  Ref<SceneObject> _lidObject;
  Ref<SceneObject> _waterObject;
  Ref<Draggable> _draggable = ".";

  BOOST_DESCRIBE_CLASS(Bleach, (Component), (Animate), (),
                       (_movePosition, _lidObject, _waterObject, _draggable))
};
CONTENT_TYPE(Bleach);

class BleachPowder : public Component {
 public:
  void Animate() {
    BringAndTilt(*_draggable, {1.3f, 0.8f, 0}, 45).OnComplete({this, &BleachPowder::Pour});
    AfterReal(4, [this] {
      _nextStep->SetActive(true);
      _currentStep->SetActive(false);
    });
  }

  void OnTeardown() override { AudioManager::Instance().StopSound(ESound::shoe_botgiat); }

 private:
  void Pour() {
    // The wait runs on in a pause, so the packet may be gone before it has tilted.
    if (!Object().IsShown()) return;
    _particle->Play();
    AudioManager::Instance().PlaySound(ESound::shoe_botgiat);
  }

  Ref<Effect> _particle;
  Ref<SceneObject> _currentStep;
  Ref<SceneObject> _nextStep;
  Ref<Draggable> _draggable = ".";

  BOOST_DESCRIBE_CLASS(BleachPowder, (Component), (Animate), (),
                       (_particle, _currentStep, _nextStep, _draggable))
};
CONTENT_TYPE(BleachPowder);

// Once in the tub it stirs for as long as its handle is held, and the suds turn blue.
class Ladle : public Component {
 public:
  void OnDetect() {
    Retire(*Object().Get<Draggable>());
    SetLocalPosition({-0.5f, -0.95f, 0});
    _interactable->Object().SetActive(true);
  }

  void Stir(bool value) {
    _isStiring = value;
    if (!value) {
      _dotweenAnimation->PauseById("0");
      _fxStir->Stop();
      return StopSound();
    }
    _dotweenAnimation->PlayById("0");
    _fxStir->Play();
    AudioManager::Instance().PlaySound(ESound::shoe_khuaydungdich, 1, 0, true);
  }

  void OnWake() override {
    _maxDuration = _duration;
    LevelRest::OnChange.Add(this, [this] {
      if (IsRunning()) StopSound();
    });
  }
  void OnDisabled() override { StopSound(); }

  void OnFrame() override {
    if (!_isStiring) return;
    // The handle keeps a release over the interface, or under the settings, to itself.
    if (!Pointer::IsHeld()) return Stir(false);
    _duration -= Clock::DeltaTime();
    _color = ColorAt(Clamp01(1 - _duration / _maxDuration));
    _waterRenderer->SetTint(_color);
    _powderRenderer->SetTint(_color);
    if (_duration > 0) return;
    _isStiring = false;
    StepConditionDetector::CountAction.Raise();
    _fxStir->Stop();
    StopSound();
    _interactable->Object().SetActive(false);
  }

 private:
  static void StopSound() { AudioManager::Instance().StopSound(ESound::shoe_khuaydungdich); }

  Color ColorAt(float share) const {
    size_t last = _blueColor.size() - 1;
    float place = share * static_cast<float>(last);
    auto before = static_cast<size_t>(place);
    return Lerp(_blueColor.at(before), _blueColor.at(std::min(before + 1, last)), place - std::floor(place));
  }

  float _duration = 1;  // seconds still needed
  float _maxDuration = 1;
  std::vector<Color> _blueColor;  // evenly spread over the stirring
  Ref<Picture> _waterRenderer;
  Ref<Picture> _powderRenderer;
  Ref<TweenPlayer> _dotweenAnimation;
  Ref<Interactable> _interactable;
  Ref<Effect> _fxStir;
  bool _isStiring = false;
  Color _color;

  BOOST_DESCRIBE_CLASS(Ladle, (Component), (OnDetect, Stir), (),
                       (_duration, _blueColor, _waterRenderer, _powderRenderer, _dotweenAnimation,
                        _interactable, _fxStir))
};
CONTENT_TYPE(Ladle);

}  // namespace Vessar::LevelShoe
