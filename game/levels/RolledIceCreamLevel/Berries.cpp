// In the garden: berries are picked into the mortar, pounded, and poured into the yellow cup.
#include "engine/touch/Collider.h"
#include "game/kits/common/Grip.h"
#include "game/kits/common/HeldScale.h"
#include "game/kits/common/HeldWork.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/controls/ButtonObject.h"
#include "game/kits/picking/HandlePickStepItem.h"
#include "game/kits/tool/ProgressLevel.h"
#include "game/levels/RolledIceCreamLevel/Feedback.h"

namespace Tovari::Brelmo::IceCream1 {

// Trembles on its twig until it is pulled off. Berries and slots have one parent.
class BlueBerry : public Component {
 public:
  // The last one that is needed lies in its slot.
  Event<> OnInterac;

  // The flag marks a berry that lies in its slot and shields it from OnHide.
  void SetInterac(bool isInterac) { _isInterac = isInterac; }
  // Only its picture: hiding its object would start the count anew.
  void OnHide() {
    if (!_isInterac) _sprite->SetEnabled(false);
  }

  void OnWake() override {
    _startPosition = LocalPosition().XY();
    _startScale = Object().Scale().XY();
    _grip.LetGoAtRest(this, &BlueBerry::BreakOff);
  }
  void OnDisabled() override { _countInterac = 0; }

  void OnColliderDown() override {
    if (Pointer::IsOverUi()) return;
    Play(ESound::SFX_Pick_Fruit);
    // Once all slots are filled a touch still makes its sound, but takes nothing.
    if (_countInterac >= _countDoneStep) return;
    _grip.TakeByMiddle();
    if (_scale) GrowInHand(*this, _startScale).Replace();
    // The lift is relative, so each take needs exactly one LetGo to undo it. The checks of isHeld
    // in OnColliderUp and BreakOff see to that.
    _sprite->SetOrder(_sprite->Order() + kLift);
    // A berry caught on its way back must stop there, or the tween would pull against the hand.
    _moveTween.Kill();
    _initPosition = Pointer::WorldPosition();
    if (!_isDetached) _shakeTween = ShakeAngle(*this, 0.2f, 10).Ease(EEase::InOutSine).Loops(-1);
  }

  void OnFrame() override {
    if (!_grip.isHeld) return;
    // Pulled by less than 0.5 from where it was touched, the berry stays on its twig and trembles.
    // From 0.5 on it is free, and stays so: _isDetached is never cleared, so a berry that flew
    // back follows the hand at once the next time.
    if (!_isDetached && Distance(Pointer::WorldPosition(), _initPosition) >= 0.5f) {
      Play(ESound::pick);
      VibrationManager::Instance().Vibrate(50);
      _isDetached = true;
      _shakeTween.Kill();
    }
    if (_isDetached) _grip.Follow(*this);
  }

  void OnColliderUp() override {
    if (!_grip.isHeld || _countInterac >= _countDoneStep) return;
    LetGo();
    if (!CheckInterac()) _moveTween = Move(*this, _startPosition, 0.2f).Local();
  }

 private:
  static constexpr int kLift = 50;

  // The way out when the grip ends without a normal release. No slot is tried, and the berry jumps
  // back without a tween. _canBack counts only here; an ordinary miss flies back in any case.
  void BreakOff() {
    if (!_grip.isHeld) return;
    LetGo();
    if (_canBack) SetLocalPosition(_startPosition);
  }

  void LetGo() {
    _grip.LetGo();
    _shakeTween.Kill();
    // The shaking may have been cut off at a slant, so the berry is set upright again.
    Turn(*this, 0, 0.1f).Ease(EEase::InOutSine);
    _sprite->SetOrder(_sprite->Order() - kLift);
    if (_scale) ShrinkBack(*this, _startScale).Replace();
  }

  // Tries only the next free slot, so the slots fill in the order of the list, and a berry dropped
  // on a later one flies back. The list needs at least _countDoneStep entries, or at() throws.
  bool CheckInterac() {
    Vec3 slot = _positionInterac.at(_countInterac)->LocalPosition();
    if (FlatDistance(LocalPosition(), slot) > _distance) return false;
    _moveTween = Move(*this, slot, 0.2f).Local().OnComplete({this, [] { Play(ESound::SFX_Place_Fruit); }});
    // A berry in its slot can't be taken out again.
    _collider->SetEnabled(false);
    _isInterac = true;
    // Raised by the last berry itself, before its 0.2 s slide into the slot is over.
    if (++_countInterac == _countDoneStep) OnInterac.Raise();
    return true;
  }

  // Shared by all berries: both the number already placed and the index of the next slot. With two
  // placed, the next one has to land at slot 2. As a static it isn't reset with a new object,
  // which is why OnDisabled does it.
  static inline int _countInterac = 0;

  int _countDoneStep = 0;
  std::vector<Ref<SceneObject>> _positionInterac;
  float _distance = 0;
  bool _scale = true;
  bool _canBack = true;
  Ref<Collider> _collider = ".";
  Ref<Picture> _sprite = ".";
  bool _isInterac = false;
  Grip _grip;
  bool _isDetached = false;
  Vec2 _startPosition;
  Vec2 _startScale;
  Vec3 _initPosition;
  Tween _moveTween;
  Tween _shakeTween;

  BOOST_DESCRIBE_CLASS(BlueBerry, (Component), (OnInterac, SetInterac), (),
                       (_countDoneStep, _positionInterac, _distance, _scale, _canBack, _collider, _sprite))
};
CONTENT_TYPE(BlueBerry);

// The mortar. Brought to the yellow cup, it gives way to a tilted twin, which pours.
class Cup : public HandlePickStepItem {
 public:
  void OnInterac() override {
    Lock();
    Run(OnPlayAnimation());
  }

 private:
  // Moves, waits, pours and fades, which takes 0.5 + 0.2 + 2 + 1 = 3.7 s before the controller
  // hears that the cup is done.
  Task OnPlayAnimation() {
    co_await Move(*this, _cupPosition->LocalPosition(), 0.5f).Local();
    _carriedCup->SetActive(false);
    _cupObj->Object().SetActive(true);
    co_await Seconds(0.2);
    _purredAni->Object().SetActive(true);
    LoopSounds::Of(*this).Play(ESound::SFX_Pour_Oil);
    // These three run beside the awaited fade below. All four last 2 s, so waiting for one covers
    // them all.
    Scale(*_purredIncup, 0, 2);
    Fade(*_purredIncup, 0, 2);
    Fade(*_purredAni, 0, 2);
    co_await Fade(*_purredInYellowCup, 1, 2);
    LoopSounds::Of(*this).Stop(ESound::SFX_Pour_Oil);
    Fade(*_cupObj, 0, 1);
    co_await Fade(*_cupBefore, 0, 1);
    OnCompleteStep.Raise();
  }

  Ref<SceneObject> _carriedCup;
  Ref<SceneObject> _cupPosition;
  Ref<Picture> _cupObj;
  Ref<Picture> _cupBefore;
  Ref<Picture> _purredIncup;
  Ref<Picture> _purredAni;
  Ref<Picture> _purredInYellowCup;

  BOOST_DESCRIBE_CLASS(Cup, (HandlePickStepItem), (), (),
                       (_carriedCup, _cupPosition, _cupObj, _cupBefore, _purredIncup, _purredAni,
                        _purredInYellowCup))
};
CONTENT_TYPE(Cup);

class BlueBerryController : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    InitHold();
  }

  void OnWake() override {
    // Any berry may turn out to be the last, and that one raises its own event, so each is
    // listened to.
    for (const auto& berry : _listBlueBerry) berry->OnInterac.Add(this, &BlueBerryController::OnInterac);
    _cup->OnCompleteStep.Add(this, &BlueBerryController::OnCompleteStep);
    _square->OnInterac.Add(this, &BlueBerryController::OnPestleInterac);
  }

 private:
  void InitHold() {
    // The work is set up at the start of the step, but the button stays dead until the pestle has
    // been brought.
    _buttonObject->SetInteractable(false);
    HeldWork::Of(*this)
        .HeldBetween(_buttonObject->OnButtonPressed, _buttonObject->OnButtonReleased)
        .WhileMoving()
        .Drives(Fade(*_spriteCheckDone, 1, 4).OnComplete({this, &BlueBerryController::OnCompletePound}))
        .Drives(*_toolAnimator)
        .Sounds(ESound::SFX_Wiping_Update, false)
        .OnWorkFrame.Add(this, &BlueBerryController::ShowPounding);
  }

  // What looks finished is finished.
  void ShowPounding() {
    constexpr float kLooksFull = 0.93f;
    const float share = _spriteCheckDone->Alpha();
    _progressLevel->FillProgress(0, share);
    // Usually this comes before the fade's own completion: at an even pace 0.93 is reached after
    // about 3.7 of the 4 s.
    if (share >= kLooksFull) OnCompletePound();
  }

  void OnInterac() {
    TurnHint(*this);
    // Only the berries still on the twigs vanish now, since those in the mortar are marked as
    // placed.
    OnHideBlueBerry();
    OnHideTree();
    MoveY(*_cup, 1, 1).Local().Ease(EEase::InBack).OnComplete({this, &BlueBerryController::OfferPestle});
  }

  void OfferPestle() {
    _cup->ResetStartPosition();
    // The mortar stays locked through the pounding; OnCompletePound is what unlocks it.
    _cup->SetInteractable(false);
    _square->Object().SetActive(true);
  }

  void OnPestleInterac() {
    _progressLevel->SetActiveProgress(0, true);
    _cup->SetInteractable(false);
    _buttonObject->SetInteractable(true);
    _toolAnimator->Object().SetActive(true);
    _square->Object().SetActive(false);
    // Lifts the shield from the placed berries, so that the next OnHideBlueBerry, at the end of
    // the pounding, hides them as well.
    for (const auto& berry : _listBlueBerry) berry->SetInterac(false);
  }

  void OnCompletePound() {
    // The held work ends first, so the pounding doesn't go on while bowl, button and tool are
    // changed over.
    HeldWork::Of(*this).End();
    OnHideBlueBerry();
    _blueberryBowl->SetActive(true);
    _progressLevel->SetActiveProgress(0, false);
    _buttonObject->SetInteractable(false);
    _toolAnimator->Object().SetActive(false);
    _cup->SetInteractable(true);
  }

  void OnHideBlueBerry() {
    for (const auto& berry : _listBlueBerry) berry->OnHide();
  }
  void OnHideTree() { _leafAnimation->SetActive(false); }

  void OnCompleteStep() { Run(SlideAway()); }
  Task SlideAway() {
    co_await MoveX(*this, -13, 1).Local().Ease(EEase::InBack);
    // Waits for the slide, so the garden is out of the way before the step is over.
    EndStep();
    TurnHint(*this);
  }

  Ref<Cup> _cup;
  Ref<SceneObject> _blueberryBowl;
  Ref<ItemInterac> _square;  // the pestle
  std::vector<Ref<BlueBerry>> _listBlueBerry;
  Ref<SceneObject> _leafAnimation;
  Ref<ButtonObject> _buttonObject;
  Ref<ClipPlayer> _toolAnimator;
  Ref<Picture> _spriteCheckDone;  // its alpha is how far the pounding is
  Ref<ProgressLevel> _progressLevel;

  BOOST_DESCRIBE_CLASS(BlueBerryController, (Vessar::ConditionStep), (), (),
                       (_cup, _blueberryBowl, _square, _listBlueBerry, _leafAnimation, _buttonObject,
                        _toolAnimator, _spriteCheckDone, _progressLevel))
};
CONTENT_TYPE(BlueBerryController);

}  // namespace Tovari::Brelmo::IceCream1
