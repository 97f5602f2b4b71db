// The harvest that the level begins with, and the feast that it ends with.
#include <cmath>

#include "engine/scene/Clock.h"
#include "game/kits/common/LiesOn.h"
#include "game/kits/cutscene/SkeletonAnimationHandler.h"
#include "game/levels/FruitCandyLevel/Fruit.h"
#include "game/shell/level/LevelManager.h"

namespace Tovari::Cooking::FruitCandy {

CONTENT_TYPE(FruitDraggable);
CONTENT_TYPE(CoveredStep);

// The base wakes first, then Rest() hides the loose fruit, so that it shows only after it has been
// pulled off.
void FruitDraggable::OnWake() {
  EquippableItem::OnWake();
  Rest();
}

// For a fruit of _isStep1 the shake loops without end, so StopWobble() has to end it, from
// OnDrag() once the fruit is pulled loose or from OnDrop().
void FruitDraggable::OnStartDrag() {
  Item::OnStartDrag();
  Play(_isStep1 ? ESound::SFX_Egg_Cracking : ESound::SFX_Pick_Fruit);
  _holdingPos = Position();
  if (!_isStep1) return;
  StopWobble();
  _tween = ShakeAngle(*this, 0.2f, 10).Ease(EEase::InOutSine).Loops(-1, ELoop::BackAndForth);
}

// Moves the fruit only once it is loose. An _isStep1 fruit comes loose when the pointer is 2 units
// from where it was picked, the others when they have been held for _holdTimeMax. The call that
// sets it loose moves nothing yet: the next one does.
void FruitDraggable::OnDrag(Vec3 point) {
  if (!_canInteract) return;
  if (_isHoldingFruit) return Item::OnDrag(point);
  if (_isStep1) {
    if (Distance(point, _holdingPos) < 2) return SetPosition(_holdingPos);
    StopWobble();
  } else {
    _holdingTime += Clock::DeltaTime();
    if (_holdingTime < _holdTimeMax) return;
  }
  _isHoldingFruit = true;
  if (_tfFruit) Scale(*_tfFruit, 1, 10).AtSpeed();
}

void FruitDraggable::OnDrop() {
  // Comes before the check of _canInteract, or a fruit locked in mid-drag would shake on.
  StopWobble();
  if (!_canInteract) return;
  // Read here because Rest() clears the flag.
  bool wasLoose = _isHoldingFruit;
  Item::OnDrop();
  Rest();
  if (!wasLoose) return;
  // An _isStep1 fruit may pass by either test, the others only by the bounds.
  if (!IsWithinBounds(*_targetSR, -_dragOffset) && !(_isStep1 && IsHeldOver(*this, *_targetSR))) {
    if (_way) _way->SetActive(false);
    return FallToGround();
  }
  Play(ESound::SFX_Place_Fruit);
  VibrationManager::Instance().Vibrate(100);
  Object().SetActive(false);
  if (_equippedGO) _equippedGO->SetActive(true);
  Complete();
  _onSpot.Raise();
}

// Cut short, it would leave the fruit askew.
void FruitDraggable::StopWobble() {
  if (!_tween) return;
  _tween.Rewind();
  _tween.Kill();
}

void FruitDraggable::FallToGround() {
  // The time grows with the root of the height: 4 units take 0.4 seconds, 9 take 0.6. Without a
  // ground the height counts as 0, so *_ground is not read and the fruit stays where it is.
  float height = _ground ? Position().y - *_ground : 0;
  if (height > 0) MoveY(*this, *_ground, 0.2f * std::sqrt(height)).Ease(EEase::OutBounce);
}

void FruitDraggable::Rest() {
  _isHoldingFruit = false;
  _holdingTime = 0;
  if (!_tfFruit) return;
  // A growth still running would undo the zero scale.
  KillTweens(*_tfFruit);
  _tfFruit->SetScale(0);
}

void CoveredStep::CheckGoNextStep() {
  if (_triggerTime != _maxTrigger) return;
  // With a _maxTrigger of 5, a count of 5 starts the transition. If it has risen to 6 by the time
  // of the callback, it is put back to 5 for the base's check.
  TransitionWhenFree(*this, _transitionSettings, {this, [this] {
                                                    _triggerTime = _maxTrigger;  // more may have come since
                                                    Step::CheckGoNextStep();
                                                  }});
}

// Ripe fruit is pulled off and brought to the basket.
class Step1 : public CoveredStep {
  BOOST_DESCRIBE_CLASS(Step1, (CoveredStep), (), (), ())
};
CONTENT_TYPE(Step1);

// The feast, whose end wins the level.
class Step8 : public Step {
 public:
  void OnEnter() override {
    Step::OnEnter();
    AudioManager::Instance().PlaySound(ESound::SFX_Cat_Excited, 1, 3);
    LevelManager::Instance().StartCutscene(false);  // which hides the panel's buttons too
    LevelManager::Instance().PauseTime();
    _outroAnimation->PlayAnimation("outro", false).RegisterAnimationEvent({this, &Step8::OnAnimDone});
  }
  void OnExit() override {
    Step::OnExit();
    StopListening();
  }
  void OnDisabled() override {
    AudioManager::Instance().StopSound(ESound::SFX_Cat_Excited);
    StopListening();
  }

 private:
  // Events of other names are passed over, so the animation must raise "end" for the level to be
  // won here.
  void OnAnimDone(std::string event) {
    if (event == "end") LevelManager::Instance().WinLevel(2);
  }
  void StopListening() {
    if (_outroAnimation) _outroAnimation->UnregisterAnimationEvent({this, &Step8::OnAnimDone});
  }

  Ref<SkeletonAnimationHandler> _outroAnimation;

  BOOST_DESCRIBE_CLASS(Step8, (Step), (), (), (_outroAnimation))
};
CONTENT_TYPE(Step8);

}  // namespace Tovari::Cooking::FruitCandy
