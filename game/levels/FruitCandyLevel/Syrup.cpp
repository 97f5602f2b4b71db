// The syrup. Each tool has its turn at one count of the step: pan, stove, water, sugar, stirring.
#include "engine/draw/Shapes.h"
#include "engine/motion/TweenPlayer.h"
#include "engine/scene/Clock.h"
#include "game/kits/common/GlideHome.h"
#include "game/kits/common/LiesOn.h"
#include "game/kits/controls/ProgressBar.h"
#include "game/levels/FruitCandyLevel/Fruit.h"
#include "game/levels/FruitCandyLevel/StoveButton.h"

namespace Tovari::Cooking::FruitCandy {
namespace {

// The move is relative, 10 units from wherever the thing stands, over one second. The tween is
// handed back so that callers can hang their next action on its end.
Tween LeaveToTheRight(SceneObject& thing) { return MoveX(thing, 10, 1).By(); }

}  // namespace

CONTENT_TYPE(StoveButton);

class PanDraggable : public EquippableItem {
 public:
  // JudgePick() stands last, so a pan that can't be dragged at all is not judged. The number is
  // the count of the step at which the tool has its turn, and the other tools here follow the same
  // pattern.
  bool IsDraggable() override { return Item::IsDraggable() && JudgePick(0); }
  void OnStartDrag() override {
    Play(ESound::SFX_Place);
    Item::OnStartDrag();
  }
  void OnDrop() override {
    Play(ESound::SFX_Place);
    EquippableItem::OnDrop();
  }

  BOOST_DESCRIBE_CLASS(PanDraggable, (EquippableItem), (), (), ())
};
CONTENT_TYPE(PanDraggable);

// The mug is brought to the pan, and there it pours while it is held down.
class WaterDraggable : public EquippableItem {
 public:
  void OnWake() override {
    EquippableItem::OnWake();
    _srWater->SetAlpha(0);
  }
  // Kept empty because StopPouring() switches the mug back on after each pour, which enables it
  // again: a reset here would strike in the middle of the work.
  void OnEnabled() override {}
  bool IsDraggable() override { return Item::IsDraggable() && JudgePick(2); }
  // The same touch means two things: away from the pan it picks the mug up, and at the pan it
  // starts to pour. OnDrop() is split by _onSpot in the same way.
  void OnStartDrag() override {
    if (_onSpot) return Pour();
    Item::OnStartDrag();
    Play(ESound::SFX_Pick_Fruit);
  }
  void OnDrag(Vec3 point) override {
    if (!_onSpot) Item::OnDrag(point);
  }
  void OnDrop() override {
    if (_onSpot) return StopPouring();
    if (!_canInteract) return;
    LowerOrder();
    ScaleTo(1);
    IsWithinBounds(*_targetSR, -_dragOffset) ? ActionWhenDropOnSpot() : ResetPosition();
  }

 private:
  // The mug is locked for the half second of its glide, so pouring can begin only once it has
  // arrived.
  void ActionWhenDropOnSpot() override {
    _onSpot = true;
    RaiseOrder();
    SetInteractable(false);
    Move(*this, _tfPourPos->Position(), 0.5f).OnComplete({this, [this] { SetInteractable(true); }});
    _onPlaced.Raise();
  }
  // The mug itself is hidden while _goMugPour is shown in its place. The water's alpha is the
  // measure of how much has been poured: at 0.5 a second an empty pan takes 2 seconds, and one
  // left at 0.5 takes 1 more. Reaching 1 calls Finish().
  void Pour() {
    if (std::exchange(_pouring, true)) return;
    Play(ESound::SFX_Pour_Oil);
    Object().SetActive(false);
    _goMugPour->SetActive(true);
    KillTweens(*_srWater);
    Fade(*_srWater, 1, 0.5f).AtSpeed().OnComplete({this, &WaterDraggable::Finish});
  }
  void StopPouring() {
    // Finish() stops the pouring while the finger may still be down, so the release that follows
    // must find nothing to do.
    if (!std::exchange(_pouring, false)) return;
    Object().SetActive(true);
    _goMugPour->SetActive(false);
    // Stops the fade where it is, so that the next pour goes on from the water already there.
    KillTweens(*_srWater);
    AudioManager::Instance().StopSound(ESound::SFX_Pour_Oil);
  }
  void Finish() {
    SetInteractable(false);
    _canDrag = false;  // a touch on its way out would be a wrong pick, and stop it
    Equip();
    // Must come before the slide, because it switches the mug's object back on.
    StopPouring();
    KillTweens(Object());
    // The slide is relative, so the mug is first put exactly at the pouring place, with no other
    // tween left to pull at it.
    SetPosition(_tfPourPos->Position());
    LeaveToTheRight(*this).OnComplete({this, [] { Play(ESound::SFX_Transition_Screen_3); }});
  }

  Ref<SceneObject> _goMugPour;
  Ref<SceneObject> _tfPourPos;
  Ref<Picture> _srWater;
  Event<> _onPlaced;
  bool _onSpot = false;
  bool _pouring = false;

  BOOST_DESCRIBE_CLASS(WaterDraggable, (EquippableItem), (), (),
                       (_goMugPour, _tfPourPos, _srWater, _onPlaced, _onSpot))
};
CONTENT_TYPE(WaterDraggable);

// Five frames a second while it is shown, on from the one at which it stopped.
class WaterAnimation : public Component {
 public:
  void OnEnabled() override {
    // Ends a flow that might still be running, so that two never advance the index together.
    _routine.Stop();
    // Flow() indexes the list and takes a remainder by its size, so it must not start on an empty
    // one.
    if (!_spriteList.empty()) _routine = StartRoutine(Flow());
  }
  void OnDisabled() override { _routine.Stop(); }

 private:
  Task Flow() {
    // The index moves on only after the wait. With four images it goes 0, 1, 2, 3, 0, and a flow
    // stopped during image 2 starts again with image 2.
    for (;; _index = (_index + 1) % _spriteList.size()) {
      _srWater->SetImage(_spriteList[_index]);
      co_await Seconds(0.2);
    }
  }

  Ref<Picture> _srWater = ".";
  std::vector<Image> _spriteList;
  std::size_t _index = 0;
  Running _routine;

  BOOST_DESCRIBE_CLASS(WaterAnimation, (Component), (), (), (_srWater, _spriteList))
};
CONTENT_TYPE(WaterAnimation);

// A bag of sugar, emptied where it is dropped.
class SugarDraggable : public EquippableItem {
 public:
  // Shares its turn with the sugar spoon, so the two can be used at the same count. Step6 clears
  // the bag's completion callback to keep that count from moving on before the spoon has poured.
  bool IsDraggable() override { return Item::IsDraggable() && JudgePick(3); }
  void OnStartDrag() override {
    Item::OnStartDrag();
    KeepSugarOnTop();
  }
  void OnDrop() override {
    EquippableItem::OnDrop();
    KeepSugarOnTop();
  }

 private:
  // Bag and sugar fade together for a second, but Equip() doesn't wait for them.
  void ActionWhenDropOnSpot() override {
    Fade(*_spriteRenderer, 0, 1);
    Fade(*_srSugar, 0, 1);
    Equip();
  }
  void KeepSugarOnTop() { _srSugar->SetOrder(_spriteRenderer->Order() + 1); }

  Ref<Picture> _srSugar;

  BOOST_DESCRIBE_CLASS(SugarDraggable, (EquippableItem), (), (), (_srSugar))
};
CONTENT_TYPE(SugarDraggable);

// Scoops as it passes the sugar, and pours when it is let go over the pan.
class SugarSpoonDraggable : public Item {
 public:
  void OnEnabled() override {
    ShowHeld(false);
    ShowSugar(false);
    _srSugarOnPan->SetAlpha(0);
  }
  bool IsDraggable() override { return Item::IsDraggable() && JudgePick(3); }
  // Once the sugar has landed, its turn is over for the player.
  bool IsSlidingOut() const override { return _isPouring; }
  void OnStartDrag() override {
    Item::OnStartDrag();
    ShowHeld(true);
    Play(ESound::SFX_Pick_Fruit);
  }
  // Scoops once, on coming within 0.8 units of _tfScoopUp. Nothing here clears _haveSugar again,
  // so a full spoon let go away from the pan keeps its sugar for the next try.
  void OnDrag(Vec3 point) override {
    Item::OnDrag(point);
    if (_haveSugar || !IsAt(*_tfScoopUp)) return;
    _haveSugar = true;
    Tip(true);
  }
  void OnDrop() override {
    // An empty spoon, or one let go off the pan, is just laid down and can be taken again.
    if (!_haveSugar || !LiesOn(*this, *_pan)) return LayDown();
    _canDrag = false;  // a second pour would count too, and the stirring spoon's turn would never come
    GlideHome::To(*this, _tfPourPos->Position());
    _isPouring = true;
    Tip(false);
    _srSugarOnPan->SetAlpha(1);
    // For this second _isPouring stays true. Then the spoon is laid down and the pour reported,
    // and only after that does it move back to _backPos.
    AfterReal(1, [this] {
      _isPouring = false;
      LayDown();
      _doneEvent.Raise();
      Move(*this, _backPos, 0.5f);
    });
  }

 private:
  bool IsAt(const SceneObject& place) const { return WayTo(*this, place) <= 0.8f; }
  void Tip(bool isFull) {
    Play(ESound::SFX_Salt_Drop);
    ShowSugar(isFull);
    _spoonAnimation->Restart();
  }
  void LayDown() {
    Item::OnDrop();
    ShowHeld(false);
  }
  void ShowHeld(bool isHeld) {
    // The group takes the order the picture has now, so when picking up or laying down this must
    // run after the Item call.
    _sortingGroup->SetOrder(_spriteRenderer->Order());
    _goBase->SetActive(!isHeld);
    _goSpoon->SetActive(isHeld);
  }
  void ShowSugar(bool isShown) {
    _goSugar->SetActive(isShown);
    _goSugar2->SetActive(isShown);
  }

  Ref<SceneObject> _goBase;
  Ref<SceneObject> _goSpoon;
  Ref<SceneObject> _goSugar;
  Ref<SceneObject> _goSugar2;
  Ref<Picture> _srSugarOnPan;
  Vec3 _backPos;
  Ref<SceneObject> _tfScoopUp;
  Ref<Picture> _pan;
  Ref<SceneObject> _tfPourPos;
  Ref<TweenPlayer> _spoonAnimation;
  Ref<DrawGroup> _sortingGroup;
  Event<> _doneEvent;
  bool _haveSugar = false;
  bool _isPouring = false;

  BOOST_DESCRIBE_CLASS(SugarSpoonDraggable, (Item), (), (),
                       (_goBase, _goSpoon, _goSugar, _goSugar2, _srSugarOnPan, _backPos, _tfScoopUp,
                        _tfPourPos, _pan, _spoonAnimation, _sortingGroup, _doneEvent))
};
CONTENT_TYPE(SugarSpoonDraggable);

// Each stage of the syrup takes a second in the pan.
class StirDraggable : public Item {
 public:
  // Stir() asks for this on every drag call in the pan, so a sound already playing must not start
  // over.
  void PlayStirSound() { AudioHelper::PlaySoundIfNotPlaying(ESound::SFX_Boiling); }
  void StopStirSound() { AudioManager::Instance().StopSound(ESound::SFX_Boiling); }

  void OnEnabled() override {
    _timeStir = 0;
    for (const auto& stage : _srMixSugarList) stage->SetAlpha(0);
    _goWet->SetActive(false);
    ShowHeld(false);
  }
  void OnDisabled() override { StopStirSound(); }
  bool IsDraggable() override { return Item::IsDraggable() && JudgePick(4); }
  void OnStartDrag() override {
    Item::OnStartDrag();
    ShowHeld(true);
    Play(ESound::SFX_Pick_Fruit);
  }
  void OnDrag(Vec3 point) override {
    // Finish() locks the spoon while the finger may still be dragging it. Without this check the
    // drag would go on stirring and pull at the slide.
    if (!_canInteract) return;
    Item::OnDrag(point);
    bool isInPan = WayTo(*this, *_tfStirZone) <= _distance;
    _goWet->SetActive(isInPan);
    isInPan ? Stir() : Rest();
  }
  void OnDrop() override {
    Item::OnDrop();
    ShowHeld(false);
    Rest();
  }

 private:
  // Runs on each drag call within _distance of the stir zone, so the stirring advances only while
  // the spoon is being dragged there. Animation and progress bar are set going on the first such
  // call after a Rest().
  void Stir() {
    PlayStirSound();
    if (!std::exchange(_isAnimating, true)) {
      _stirAnimation->Restart();
      _progressBar->ResumeProgress();
    }
    _timeStir += Clock::DeltaTime();
    // The current stage's picture follows its own timer from 0 to 1. When a second is full, the
    // next picture begins from 0, and the last one leads to Finish(). Three pictures thus need
    // about three seconds of stirring, and pauses between don't lose any of it.
    Fade(*_srMixSugarList.at(_mixState), Clamp01(_timeStir), 5).AtSpeed().Replace();
    if (_timeStir < 1) return;
    if (_mixState + 1 == std::ssize(_srMixSugarList)) return Finish();
    ++_mixState;
    _timeStir = 0;
  }
  // Reached by leaving the pan, by letting go and from Finish(). Clearing _isAnimating makes the
  // next Stir() start the animation and the bar again.
  void Rest() {
    StopStirSound();
    _isAnimating = false;
    _stirAnimation->Pause();
    _progressBar->PauseProgress();
  }
  void Finish() {
    Rest();
    // Set outright, so the bar ends full whatever it had reached by itself.
    _progressBar->SetProgress(1);
    SetInteractable(false);
    _canDrag = false;
    // The step hears of it only when the spoon is out of the way.
    LeaveToTheRight(*this).OnComplete({this, [this] { _onStirDone.Raise(); }});
  }
  void ShowHeld(bool isHeld) {
    _goBase->SetActive(!isHeld);
    _goFlip->SetActive(isHeld);
  }

  Ref<SceneObject> _tfStirZone;
  float _distance = 0;
  Ref<SceneObject> _goBase;
  Ref<SceneObject> _goFlip;
  Ref<SceneObject> _goWet;
  Ref<TweenPlayer> _stirAnimation;
  // One picture for each stage, in the order in which they appear. There must be at least one,
  // since Stir() reads the entry at _mixState.
  std::vector<Ref<Picture>> _srMixSugarList;
  Event<> _onStirDone;
  Ref<LevelMatcha::ProgressBar> _progressBar;
  int _mixState = 0;
  float _timeStir = 0;
  bool _isAnimating = false;

  BOOST_DESCRIBE_CLASS(StirDraggable, (Item), (), (),
                       (_tfStirZone, _distance, _goBase, _goFlip, _goWet, _stirAnimation, _srMixSugarList,
                        _onStirDone, _progressBar))
};
CONTENT_TYPE(StirDraggable);

// Ties the tools together by their events. The stove button and the poured sugar each count as a
// sub-step here, while the end of the stirring starts the way out to the next step.
class Step6 : public Step {
 public:
  void Init(DragStepLevel& controller) override {
    Step::Init(controller);
    _fxSmoke->Object().SetActive(false);
  }
  void OnEnter() override {
    Step::OnEnter();
    _sugarBag->SetOnCompletedCallback({});  // it only fills the bowl: the sugar counts once, by the spoon
  }
  void OnExit() override {
    Step::OnExit();
    _stoveButton->SetInteractable(false);
  }

  void OnStoveButtonClick() {
    OnSubStepCompleted();
    Play(ESound::SFX_Stove_Btn);
    _stoveButton->SetInteractable(false);
    _stoveButton->Object().SetActive(false);
    // Init() switched the smoke off, so it has to be active before it can play.
    _fxSmoke->Object().SetActive(true);
    _fxSmoke->Play();
  }
  // The bar appears with the sugar but stands still until StirDraggable resumes it in the pan.
  void OnPutSugarInPan() {
    OnSubStepCompleted();
    _progressBar->SetActive(true);
    _progressBar->LoadProgress(3);
    _progressBar->PauseProgress();
  }
  void OnSugarStirDone() {
    // The way out is started only once, however often the event comes.
    if (std::exchange(_isHandling, true)) return;
    LeaveToTheRight(*_tfSpoon);
    // Both slides last a second, and the sugar box's end alone moves the step on.
    LeaveToTheRight(*_tfSugarBox).OnComplete({this, &Step6::MoveOn});
    _progressBar->SetActive(false);
  }

 private:
  void MoveOn() {
    Play(ESound::SFX_Transition_Screen_3);
    GoNextStep();
    _controller->TryNextHint();
  }

  Ref<SceneObject> _tfSpoon;
  Ref<SceneObject> _tfSugarBox;
  Ref<SugarDraggable> _sugarBag;
  Ref<StoveButton> _stoveButton;
  Ref<Effect> _fxSmoke;
  Ref<LevelMatcha::ProgressBar> _progressBar;
  bool _isHandling = false;

  BOOST_DESCRIBE_CLASS(Step6, (Step), (OnStoveButtonClick, OnPutSugarInPan, OnSugarStirDone), (),
                       (_tfSpoon, _tfSugarBox, _sugarBag, _stoveButton, _fxSmoke, _progressBar))
};
CONTENT_TYPE(Step6);

}  // namespace Tovari::Cooking::FruitCandy
