/*
 * Makes a cat's paw ask for a thing, take it and withdraw, with a blinking mark beside it. A drag
 * step shows the paw when it starts, hands over the object when the slot is filled, and hides the
 * paw half a second after finishing begins. The paw's counter chooses the icon for the next
 * request, and its public flag tells the level whether it still waits.
 */
#include "game/levels/ShavedIceLevel/HandCat.h"

#include "game/kits/cutscene/SkeletonAnimationHandler.h"
#include "game/kits/placing/EquipSteps.h"

namespace ShavedIceLevel {

CONTENT_TYPE(FlickerEffect);
CONTENT_TYPE(HandCat);

void FlickerEffect::OnFirstFrame() {
  if (_startFlickeringOnStart) StartFlickering();
}

void FlickerEffect::StartFlickering() {
  // A start can come while the mark already blinks, from the first frame and from
  // HandCat::OnEnabled; two routines would fight over it.
  StopFlickering();
  _flickerRoutine = Run(Flicker());
}

void FlickerEffect::StopFlickering() {
  _flickerRoutine.Stop();
  // The routine may be stopped while the mark is on, so it is hidden here.
  _obj->SetActive(false);
}

Task FlickerEffect::Flicker() {
  co_await Seconds(_startDelay);
  for (;;) {
    _obj->SetActive(true);
    co_await Seconds(_onDuration);
    _obj->SetActive(false);
    co_await Seconds(_offDuration);
  }
}

void HandCat::OnEnabled() {
  _flickerEffect->Object().SetActive(true);
  _flickerEffect->StartFlickering();
}

void HandCat::Setup() {
  _spriteRenderer->SetImage(_handSprite1);
  // Four swings of 0.25 s make two waves of 10 degrees and end where they began. With the rest of
  // 1 s a round takes 2 s.
  Tween waves = Turn(*_spriteRenderer, -10, 0.25f).Local().Ease(EEase::Linear).Loops(4, ELoop::BackAndForth);
  _sequence = Sequence(*this).Then(waves).Wait(1).Loops(-1).Paused();
}

void HandCat::ShowHand() {
  _spriteRenderer->Object().SetActive(true);
  if (!_sequence) Setup();
  _sequence.Restart();
  _icons.at(_count)->SetActive(true);
  BeforeHandActive = true;
}

void HandCat::ReceiveObject(SceneObject& object) {
  BeforeHandActive = false;
  _flickerEffect->StopFlickering();
  _flickerEffect->Object().SetActive(false);
  // The icon is put away before the count moves on, or the wrong one would be hidden. With three
  // icons the count goes 0, 1, 2, 0.
  _icons.at(_count)->SetActive(false);
  _count = (_count + 1) % _icons.size();
  _currentObjectInHand = object;
  object.SetActive(true);
  _spriteRenderer->SetImage(_handSprite2);
  _sequence.Pause();
  // The wave can be paused in mid-swing, so the paw is set straight to hold the object.
  _spriteRenderer->Object().SetLocalAngles({});
}

void HandCat::HideHand() {
  _spriteRenderer->Object().SetActive(false);
  _sequence.Pause();
  // The exchange forgets the object while taking it, so a second call finds nothing to hide.
  if (Ref<SceneObject> held = std::exchange(_currentObjectInHand, {})) {
    held->SetActive(false);
    _spriteRenderer->SetImage(_handSprite1);
  }
  BeforeHandActive = false;
}

// The paw asks for things, and the cat is glad of each.
class StepDragObjectToCat : public StepEquipTargetSlot {
 public:
  void StartStep() override {
    StepEquipTargetSlot::StartStep();
    _handCat->ShowHand();
  }

  void SlotEquipped() override {
    StepEquipTargetSlot::SlotEquipped();
    _handCat->ReceiveObject(*_objectInHand);
    // Otherwise a callback left from an earlier animation could bring idle back over this one.
    _catAnimationHandler->ClearAllCallbacks();
    _catAnimationHandler->PlayAnimation(_animationName, false, {},
                                        {this, &StepDragObjectToCat::OnAnimationCompleted});
  }
  void OnAnimationCompleted() { _catAnimationHandler->PlayAnimation("idle", true); }

  // A step disabled during the half second must not hide the hand and finish afterwards.
  void OnDisabled() override { _delayTween.Stop(); }

 protected:
  void Finish() override {
    _delayTween = After(0.5f, [this] {
      _handCat->HideHand();
      StepEquipTargetSlot::Finish();
    });
  }

 private:
  Ref<SceneObject> _objectInHand;
  Ref<HandCat> _handCat;
  Ref<SkeletonAnimationHandler> _catAnimationHandler;
  std::string _animationName = "idle";
  Running _delayTween;

  BOOST_DESCRIBE_CLASS(StepDragObjectToCat, (StepEquipTargetSlot), (), (),
                       (_objectInHand, _handCat, _catAnimationHandler, _animationName))
};
CONTENT_TYPE(StepDragObjectToCat);

}  // namespace ShavedIceLevel
