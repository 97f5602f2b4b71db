/*
 * Runs the brewing part of the coffee level, from loading the machine to the full cup. The
 * draggable items look after their own appearance, sounds and layers, while Step5 brings the
 * machine in and lets MakeCoffee start the Brew coroutine only when two things are in place. Brew
 * reports its own part as completed, then leaves the player the full cup, which was locked until
 * then. A cup can also carry a timed hint, which is put off while the cup is held and starts over
 * when it is dropped.
 */
#include "game/kits/common/GlideHome.h"
#include "game/kits/common/LoopSounds.h"
#include "game/levels/CoffeeLevel/Props.h"

namespace Tovari::Cooking::Coffee {

// Shows a hand to whoever hesitates for three seconds.
class DelayShowTutorial : public Component {
 public:
  void TimerShowTutorial() {
    // Stops a timer that is still running, so a second call starts the three seconds afresh and
    // two timers never overlap.
    HideTutorial();
    _routine = StartRoutine(IEShowHand());
  }
  void HideTutorial() {
    _routine.Stop();
    if (_goHandTutorial) _goHandTutorial->SetActive(false);
  }

  void OnEnabled() override { TimerShowTutorial(); }
  void OnDisabled() override { HideTutorial(); }

 private:
  Task IEShowHand() {
    co_await Seconds(3);
    _goHandTutorial->SetActive(true);
  }

  Ref<SceneObject> _goHandTutorial;
  Running _routine;

  BOOST_DESCRIBE_CLASS(DelayShowTutorial, (Component), (), (), (_goHandTutorial))
};
CONTENT_TYPE(DelayShowTutorial);

// The filter with the ground coffee. It tilts while it is carried.
class CoffeeHolder : public EquippableItem {
 public:
  // The base is asked first, and JudgePick runs only if it agrees, since && stops at the first
  // false.
  bool IsDraggable() override { return EquippableItem::IsDraggable() && JudgePick(_triggerTimeCheck); }
  void OnStartDrag() override {
    Sound(ESound::SFX_Pick);
    EquippableItem::OnStartDrag();
    ShowCarried(true);
  }
  void OnDrop() override {
    ShowCarried(false);
    EquippableItem::OnDrop();
  }

 protected:
  void HandleDropOnSpot() override {
    EquippableItem::HandleDropOnSpot();
    TurnHint();
    Sound(ESound::SFX_cf_placeKeycap2);
    // ShowCarried(false) turns the shadow on for a plain drop, but on its spot the filter has
    // none.
    ShowIfAny(_goShadow, false);
  }

 private:
  void ShowCarried(bool isCarried) {
    ShowIfAny(_goShadow, !isCarried);
    ShowIfAny(_goRotate, isCarried);
    ShowIfAny(_goStraight, !isCarried);
  }

  Ref<SceneObject> _goShadow;
  Ref<SceneObject> _goStraight;
  Ref<SceneObject> _goRotate;
  int _triggerTimeCheck = 0;

  BOOST_DESCRIBE_CLASS(CoffeeHolder, (EquippableItem), (), (),
                       (_goShadow, _goStraight, _goRotate, _triggerTimeCheck))
};
CONTENT_TYPE(CoffeeHolder);

// Let go beside its target, it is back in its place at once.
class CoffeeCup : public EquippableItem {
 public:
  bool IsDraggable() override { return EquippableItem::IsDraggable() && JudgePick(_triggerTimeCheck); }

  void OnStartDrag() override {
    Sound(ESound::SFX_Pick_Glass);
    EquippableItem::OnStartDrag();
    // Ends a glide home or a scaling left from the last drop, so that it can't pull against the
    // new drag.
    KillTweens(Object());
    // Based on the scale cached on waking, not the present one, so repeated pick-ups don't add up:
    // 0.8 gives 0.88 each time.
    ScaleTo(1.1f * _cachedScale);
    ShowLifted(true);
    LayParts();
    if (_delayShowTutorial) _delayShowTutorial->HideTutorial();
  }

  void OnDrop() override {
    ShowLifted(false);
    // The timer starts before the base handles the drop, so a HandleDropOnSpot that runs from
    // there can still cancel it.
    if (_delayShowTutorial) _delayShowTutorial->TimerShowTutorial();
    EquippableItem::OnDrop();
    KillTweens(Object());
    ScaleTo(_cachedScale);
    GlideHome::To(*this, _backPos->Position());
    LayParts();
  }

  void OnWake() override {
    EquippableItem::OnWake();
    // Only x is read, so the cup is taken to be scaled evenly. It must be read before the first
    // drag enlarges the cup.
    _cachedScale = Object().Scale().x;
  }
  // Replaces the base's OnEnabled with nothing, so whatever the base does there is not run for a
  // cup.
  void OnEnabled() override {}

 protected:
  void HandleDropOnSpot() override {
    EquippableItem::HandleDropOnSpot();
    if (_delayShowTutorial) _delayShowTutorial->HideTutorial();
    TurnHint();
    Sound(ESound::SFX_Pick_Mental);
    ShowLifted(true);
  }

 private:
  void ShowLifted(bool isLifted) {
    ShowIfAny(_cupUp, isLifted);
    ShowIfAny(_cupDown, !isLifted);
  }
  void LayParts() {
    // The coffee lies one layer above the cup and the front two above it: with the cup at 5 they
    // get 6 and 7. This has to be called again whenever the cup's own order changes.
    if (_srCoffee) _srCoffee->SetOrder(_spriteRenderer->Order() + 1);
    if (_srFront) _srFront->SetOrder(_spriteRenderer->Order() + 2);
  }

  Ref<SceneObject> _backPos;
  Ref<SceneObject> _cupUp;
  Ref<SceneObject> _cupDown;
  Ref<Picture> _srCoffee;
  Ref<Picture> _srFront;
  int _triggerTimeCheck = 0;
  Ref<DelayShowTutorial> _delayShowTutorial;
  float _cachedScale = 1;

  BOOST_DESCRIBE_CLASS(CoffeeCup, (EquippableItem), (), (),
                       (_backPos, _cupUp, _cupDown, _srCoffee, _srFront, _triggerTimeCheck,
                        _delayShowTutorial))
};
CONTENT_TYPE(CoffeeCup);

// Two things go into the machine, the brew counts as the third, and the full cup goes onto its plate.
class Step5 : public Step {
 public:
  void Init(DragStepLevel& controller) override {
    Step::Init(controller);
    // Both are parked by 10, and OnEnter slides them by -10, so the two numbers have to be changed
    // together.
    Park(*_tfCoffeeMachine, 10);
    Park(*_tfPlate, 10);
    _coffeeCup->SetInteractable(false);
    _isMakingCoffee = false;
    _coffeeCupAfter->Object().SetActive(false);
    for (const auto& view : {_goCupOnPlate, _btnOn, _coffeeLiquid}) view->SetActive(false);
    _srFullCoffee->SetAlpha(0);
  }

  void OnEnter() override {
    Step::OnEnter();
    TurnHint();
    _coffeeHolderAfter->SetActive(false);
    _coffeeCupAfter->SetInteractable(false);
    Sound(ESound::SFX_Transition_Screen_4);
    Slide(*_tfPlate, -10).Delay(0.5f).Ease(EEase::OutBack);
    // Only the machine's arrival opens the cup for dragging. The plate sets off half a second
    // later and isn't waited for.
    Slide(*_tfCoffeeMachine, -10).Ease(EEase::OutBack).OnComplete({this, &Step5::OnMachineArrived});
  }

  void MakeCoffee() {
    // _isMakingCoffee is set in Brew and cleared in Init, so after one brew further presses do
    // nothing until the step is set up again.
    if (!_isMakingCoffee && _triggerTime == 2) Run(Brew());
  }
  void PlaySoundDropWater() { Sound(ESound::SFX_Drop_Water); }

 private:
  void OnMachineArrived() {
    _coffeeCup->SetInteractable(true);
    _coffeeHolderAfter->SetActive(true);
    _coffeeHolderBefore->SetActive(false);
  }

  Task Brew() {
    Sound(ESound::SFX_cf_Open_Box);
    _isMakingCoffee = true;
    _btnOn->SetActive(true);
    MoveSwitch(-0.3f);
    // Locks the items before the first wait, so nothing can be pulled out of the machine during
    // the brew.
    for (const auto& item : _items) item->SetInteractable(false);
    co_await Rattle(*_tfCoffeeMachine);

    LoopSounds::Of(Object()).Play(ESound::SFX_Boiling);
    _coffeeLiquid->SetActive(true);
    MoveSwitch(0.3f);
    // The pour is awaited, so the cups are swapped only when the liquid has finished growing. The
    // fade of the full coffee below isn't, and goes on during the swap.
    co_await Scale(*_tfLiquidOnCup, 1.75f, 1);

    _coffeeLiquid->SetActive(false);
    Fade(*_srFullCoffee, 1, 1);
    _goCoffeeCup->SetActive(false);
    _coffeeCupAfter->Object().SetActive(true);
    _coffeeCupAfter->SetInteractable(true);
    _btnOn->SetActive(false);
    OnSubStepCompleted();
    LoopSounds::Of(Object()).Stop(ESound::SFX_Boiling);
    TurnHint();
  }

  // The target is reckoned from where the switch is at the call: from 1.0 it goes to 0.7, and the
  // later call takes it back to 1.0. That holds only if the first half-second move is over by
  // then.
  void MoveSwitch(float by) { MoveY(*_tfBrewSwitch, _tfBrewSwitch->LocalPosition().y + by, 0.5f).Local(); }

  Ref<SceneObject> _tfCoffeeMachine;
  Ref<SceneObject> _tfPlate;
  Ref<SceneObject> _tfLiquidOnCup;
  Ref<SceneObject> _tfBrewSwitch;
  Ref<Picture> _srFullCoffee;
  Ref<SceneObject> _goCoffeeCup;  // under the machine, until it is full
  Ref<SceneObject> _goCupOnPlate;
  Ref<SceneObject> _btnOn;
  Ref<SceneObject> _coffeeHolderBefore;
  Ref<SceneObject> _coffeeHolderAfter;
  Ref<SceneObject> _coffeeLiquid;
  Ref<CoffeeCup> _coffeeCup;
  Ref<CoffeeCup> _coffeeCupAfter;
  bool _isMakingCoffee = false;

  BOOST_DESCRIBE_CLASS(Step5, (Step), (MakeCoffee, PlaySoundDropWater), (),
                       (_tfCoffeeMachine, _tfPlate, _tfLiquidOnCup, _tfBrewSwitch, _srFullCoffee,
                        _goCoffeeCup, _goCupOnPlate, _btnOn, _coffeeHolderBefore, _coffeeHolderAfter,
                        _coffeeLiquid, _coffeeCup, _coffeeCupAfter, _isMakingCoffee))
};
CONTENT_TYPE(Step5);

}  // namespace Tovari::Cooking::Coffee
