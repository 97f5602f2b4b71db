/*
 * Runs the sweetening of the coffee: the tongs bring a cube of sugar, the spoon goes into the cup,
 * and holding the stir button fills a bar. Step6 slides the tools in and unlocks them, and
 * _triggerTime tells it how far things are: 0 before the sugar, 1 while stirring is due, 2 when
 * the screen can change. The spoon and the button report back through events that the step
 * subscribes to on entering and drops on exit.
 */
#include "engine/motion/TweenPlayer.h"
#include "game/kits/common/GlideHome.h"
#include "game/kits/common/LiesOn.h"
#include "game/kits/common/LooksFinished.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/common/TransitionWhenFree.h"
#include "game/kits/controls/ButtonObject.h"
#include "game/levels/CoffeeLevel/Props.h"

namespace Tovari::Cooking::Coffee {

// They close on a cube when they come to the pot, and drop it when they are let go over the cup.
class SugarTongs : public Item {
 public:
  void OnStartDrag() override {
    Item::OnStartDrag();
    LayParts();
  }

  void OnDrop() override {
    // Comes before the lock check, so the tongs get their size back even if they were locked while
    // held.
    ScaleTo(1);
    if (!_canInteract) return;
    if (_isHoldingSugar && (WayTo(*this, *_dropPos) <= 1.5f || LiesOn(*this, *_cup))) return DropSugar();
    LowerOrder();
    LayParts();
    // A cube that misses the cup stays in the tongs and can be dropped on a later try.
    GlideHome::To(*this, _backPosition->Position());
  }

  void OnEnabled() override {}

  // Let go over the cup, with the cube still between them.
  bool IsDropping() const { return _isHoldingSugar && !_canInteract; }

  void OnFrame() override {
    if (_lookTimer.RestsThisFrame() || _isHoldingSugar) return;
    // Either test is enough to take a cube: within 1 of the pick-up place, or lying on the pot.
    if (WayTo(*this, *_pickUpPos) > 1 && !LiesOn(*this, *_pot)) return;
    Sound(ESound::SFX_Salt_Drop);
    _isHoldingSugar = true;
    _goSugarHolding->SetActive(true);
    _frontTongAnimation->Restart();
  }

 private:
  // Puts the cube between the two halves of the tongs: at order 10 the cube gets 11 and the front
  // half 12. Has to be called again whenever the order of the tongs changes.
  void LayParts() {
    _srSugar->SetOrder(_spriteRenderer->Order() + 1);
    _frontTongs->SetOrder(_spriteRenderer->Order() + 2);
  }

  void DropSugar() {
    _canInteract = false;  // taken again while they open, they would drop the same cube twice
    TurnHint();
    RaiseOrder();
    LayParts();
    GlideHome::To(*this, _dropPos->Position());
    _frontTongAnimation->PlayBackwards();
    // The cube stays visible and held while the tongs open, which is what IsDropping reports to
    // the spoon. The lock isn't lifted here afterwards.
    AfterReal(0.52f, [this] {
      _goSugarHolding->SetActive(false);
      _isHoldingSugar = false;
      ScaleTo(1);
      _onDropSugar.Raise();
    });
  }

  Ref<SceneObject> _pickUpPos;
  Ref<SceneObject> _dropPos;
  Ref<Picture> _pot;
  Ref<Picture> _cup;
  Ref<Picture> _frontTongs;
  Ref<Picture> _srSugar;
  Ref<SceneObject> _goSugarHolding;
  Event<> _onDropSugar;
  Ref<SceneObject> _backPosition;
  Ref<TweenPlayer> _frontTongAnimation;
  LookTimer _lookTimer;
  bool _isHoldingSugar = false;

  BOOST_DESCRIBE_CLASS(SugarTongs, (Item), (), (),
                       (_pickUpPos, _dropPos, _pot, _cup, _frontTongs, _srSugar, _goSugarHolding,
                        _onDropSugar, _backPosition, _frontTongAnimation, _isHoldingSugar))
};
CONTENT_TYPE(SugarTongs);

// Has its turn after the sugar. In the cup it counts nothing, but frees the stir button.
class SpoonStep6 : public EquippableItem {
 public:
  Event<> OnDropped;

  // Not on its way in: the shake of a wrong pick would leave it at the edge of the screen. While the cube
  // drops, it is too early but not wrong.
  bool IsDraggable() override {
    // JudgePick comes last, so a spoon that is locked, or blocked by the falling cube, returns
    // before the pick is judged.
    return _canInteract && !_sugarTongs->IsDropping() && EquippableItem::IsDraggable() && JudgePick(1);
  }

  void OnStartDrag() override {
    Sound(ESound::SFX_Pick);
    EquippableItem::OnStartDrag();
  }

  void OnDrop() override {
    LowerOrder();
    ScaleTo(1);
    GlideHome::To(*this, _fallbackPos->Position());
    // The glide home has already begun, so a miss needs nothing more. On a hit the dragged spoon
    // is switched off and the one in the cup shown instead.
    if (!IsWithinBounds(*_targetSR, -_dragOffset)) return;
    VibrationManager::Instance().Vibrate(100);
    Object().SetActive(false);
    _equippedGO->SetActive(true);
    _buttonSir->SetInteractable(true);
    OnDropped.Raise();
  }

  void OnEnabled() override {}

 private:
  Ref<SceneObject> _fallbackPos;
  Ref<ButtonObject> _buttonSir;
  Ref<SugarTongs> _sugarTongs = "Tongs";

  BOOST_DESCRIBE_CLASS(SpoonStep6, (EquippableItem), (OnDropped), (), (_fallbackPos, _buttonSir, _sugarTongs))
};
CONTENT_TYPE(SpoonStep6);

// A cube of sugar, and three seconds of stirring in all.
class Step6 : public Step {
 public:
  void Init(DragStepLevel& controller) override {
    Step::Init(controller);
    SetToolsInteractable(false);
    // These offsets must cancel the slides in OnEnter: a pot at x = 2 is parked at -8 and slides
    // by 10 back to 2.
    Park(*_tfSugarPot, -10);
    Park(*_sugarTongs, 10);
    Park(*_spoon, 10);
  }

  void OnEnter() override {
    Step::OnEnter();
    SetToolsInteractable(false);
    _buttonSir->SetInteractable(false);
    Sound(ESound::SFX_Transition_Screen_4);
    Slide(*_tfBlenderMachine, -10);
    Slide(*_tfBlenderLid, -10);
    Slide(*_tfCoffeeMachine, 10);
    Scale(*_tfCoffeePlate, 1.3f, 1);
    Slide(*_sugarTongs, -10);
    Slide(*_spoon, -10);
    // The tools slide for the same second as the pot, so its arrival is also theirs, and only then
    // can they be picked up.
    Slide(*_tfSugarPot, 10).OnComplete({this, [this] { SetToolsInteractable(true); }});

    _buttonSir->OnButtonPressed.Add(this, &Step6::OnButtonSirPressed);
    _buttonSir->OnButtonReleased.Add(this, &Step6::OnButtonSirReleased);
    _spoon->OnDropped.Add(this, &Step6::OnSpoonDropped);
    // Created paused and moved on only while the button is held, so three presses of one second
    // each fill the bar as one long press would.
    _delayTween = Fill(*_progressBarImage, 1, kStirSeconds).Ease(EEase::Linear).RealTime().Paused();
    _delayTween.OnComplete({this, &Step6::OnStirred});
  }

  void CheckGoNextStep() override {
    if (_triggerTime != 2) return Step::CheckGoNextStep();
    // Releasing first stops the sound and the tweens, as the button may still be held when the bar
    // fills. The base check waits until OnCovered.
    OnButtonSirReleased();
    _buttonSir->SetInteractable(false);
    TransitionWhenFree(*this, _transitionSettings, {this, &Step6::OnCovered}, {}, 0.5f);
  }

  void OnExit() override {
    LoopSounds::Of(Object()).Stop(ESound::SFX_Wiping_Cup);
    _spoon->SetInteractable(false);
    _spoon->Object().SetActive(false);
    // The base exit runs only when this slide is over, about a second after the rest.
    Slide(*_spoon, 10).OnComplete({this, [this] { Step::OnExit(); }});
    _buttonSir->SetInteractable(false);
    _buttonSir->OnButtonPressed.Remove(this, &Step6::OnButtonSirPressed);
    _buttonSir->OnButtonReleased.Remove(this, &Step6::OnButtonSirReleased);
    _spoon->OnDropped.Remove(this, &Step6::OnSpoonDropped);
    _progressBar->SetActive(false);
  }

  void OnDropSugar() {
    // Only the first cube counts. The count is set directly, and the tongs and pot slide back out
    // the way they came.
    if (_triggerTime != 0) return;
    _sugarDrop->Object().SetActive(true);
    _triggerTime = 1;
    _sugarTongs->SetInteractable(false);
    Slide(*_sugarTongs, 10);
    Slide(*_tfSugarPot, -10);
  }

 private:
  static constexpr float kStirSeconds = 3;

  void SetToolsInteractable(bool value) {
    _spoon->SetInteractable(value);
    _sugarTongs->SetInteractable(value);
  }

  void OnSpoonDropped() { _progressBar->SetActive(true); }

  void OnButtonSirPressed() {
    _sirAnimation->Play();
    _delayTween.Resume();
    // Created on the first press and resumed on later ones, so the sugar goes on fading from where
    // it stopped, in step with the bar.
    if (!_tweenFade) _tweenFade = Fade(*_sugarDrop, 0, kStirSeconds);
    _tweenFade.Resume();
    LoopSounds::Of(Object()).Play(ESound::SFX_Wiping_Cup);
  }

  void OnButtonSirReleased() {
    _tweenFade.Pause();
    _sirAnimation->Pause();
    _delayTween.Pause();
    LoopSounds::Of(Object()).Stop(ESound::SFX_Wiping_Cup);
    // A bar that already looks full is completed on release, so the player needn't press again for
    // a sliver. The test for 1 keeps the release made by CheckGoNextStep, at a count of 2, from
    // completing it again.
    if (_triggerTime == 1 && _progressBarImage->FillAmount() >= kLooksFinished) _delayTween.Complete();
  }

  void OnStirred() {
    OnSubStepCompleted();
    _fxBlink->Play();
  }

  // Hides the bar and moves on behind the covered screen, where the change isn't seen.
  void OnCovered() {
    _progressBar->SetActive(false);
    Sound(ESound::SFX_Transition_Screen_2);
    Step::CheckGoNextStep();
  }

  Ref<SceneObject> _tfCoffeePlate;
  Ref<SceneObject> _tfBlenderMachine;
  Ref<SceneObject> _tfBlenderLid;
  Ref<SceneObject> _tfCoffeeMachine;
  Ref<SceneObject> _tfSugarPot;
  Ref<SpoonStep6> _spoon;
  Ref<SugarTongs> _sugarTongs;
  Ref<ButtonObject> _buttonSir;
  Ref<TweenPlayer> _sirAnimation;
  Ref<Effect> _fxBlink;
  Ref<SceneObject> _progressBar;
  Ref<Picture> _progressBarImage;
  Ref<Picture> _sugarDrop;
  TransitionSettings _transitionSettings;
  Tween _delayTween;  // the stir timer, which is the bar's filling
  Tween _tweenFade;

  BOOST_DESCRIBE_CLASS(Step6, (Step), (OnDropSugar), (),
                       (_tfCoffeePlate, _tfBlenderMachine, _tfBlenderLid, _tfCoffeeMachine, _tfSugarPot,
                        _spoon, _sugarTongs, _buttonSir, _sirAnimation, _fxBlink, _progressBar,
                        _progressBarImage, _sugarDrop, _transitionSettings))
};
CONTENT_TYPE(Step6);

}  // namespace Tovari::Cooking::Coffee
