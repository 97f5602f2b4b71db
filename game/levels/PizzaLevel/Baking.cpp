/*
 * Runs the baking scene as a chain in which one part switches on the next. StepBaking slides the
 * oven and the board in, then lets the door be tapped and the board be dragged. A board dropped on
 * the open oven disappears, the door shuts and the knobs come alive; when both have been turned,
 * the start button does too. That button starts a timed coroutine in Oven, which swaps the raw
 * pizza for the cooked one, brings it out and calls back to StepBaking, which goes on to CutPizza.
 * Taps reach a part through OvenControl, whose flag decides whether it answers.
 */
#include "engine/draw/Shapes.h"
#include "engine/motion/TweenPlayer.h"
#include "game/framework/LevelRest.h"
#include "game/kits/tool/ProgressLevel.h"
#include "game/levels/PizzaLevel/PizzaLevel.h"
#include "game/shell/level/VibrationManager.h"

// The third scene: door, board, two knobs and the button, each of which works once.
namespace PizzaLevel {

// A part of the oven that answers a tap when it is its turn.
class OvenControl : public Component {
 public:
  // The base never clears the flag after a tap, so a part that must answer once switches itself
  // off in its OnTapped.
  bool ToggleInteract(bool canInteract) { return _canInteract = canInteract; }
  void OnColliderClick() override {
    if (_canInteract) OnTapped();
  }

 private:
  virtual void OnTapped() = 0;

  bool _canInteract = false;

  BOOST_DESCRIBE_CLASS(OvenControl, (Component), (), (), (_canInteract))
};
CONTENT_TYPE(OvenControl);

// The closed door is hidden by alpha 0 and not by deactivating it, so this component stays active
// while the separate open door is shown.
class OvenDoor : public OvenControl {
 public:
  bool IsOpen() const { return _isOpen; }
  void OpenDoor() { SetOpen(true); }
  void CloseDoor() { SetOpen(false); }
  void SetHotDoor(bool isHot) { _spriteRenderer->SetImage(isHot ? _hotSprite : _coldSprite); }

 private:
  // A tap opens the door but never shuts it; shutting is left to Oven::PutPizzaIn.
  void OnTapped() override {
    if (!_isOpen) OpenDoor();
  }
  void SetOpen(bool isOpen) {
    AudioHelper::PlaySoundIfNotPlaying(ESound::SFX_Oven_Click);
    _isOpen = isOpen;
    _spriteRenderer->SetAlpha(isOpen ? 0 : 1);
    _doorOpen->SetActive(isOpen);
  }

  Ref<Picture> _spriteRenderer = ".";
  Ref<SceneObject> _doorOpen;
  Image _hotSprite;
  Image _coldSprite;
  bool _isOpen = false;

  BOOST_DESCRIBE_CLASS(OvenDoor, (OvenControl), (), (),
                       (_spriteRenderer, _doorOpen, _hotSprite, _coldSprite, _isOpen))
};
CONTENT_TYPE(OvenDoor);

// A knob.
class OvenInteractButton : public OvenControl {
 public:
  void OnButtonPressed(Callback<> action) { _action = std::move(action); }

 private:
  // The action waits until the turning animation has run its length, but the knob is switched off
  // at once, so a second tap during the turn starts nothing.
  void OnTapped() override {
    VibrationManager::Instance().Vibrate(150);
    _tweenAnimation->Play();
    After(_tweenAnimation->Duration(), [this] { _action(); });
    ToggleInteract(false);
  }

  Ref<TweenPlayer> _tweenAnimation = ".";
  Callback<> _action;

  BOOST_DESCRIBE_CLASS(OvenInteractButton, (OvenControl), (), (), (_tweenAnimation))
};
CONTENT_TYPE(OvenInteractButton);

class Oven : public Component {
 public:
  // Must run before a knob can be tapped, because it gives the knobs their actions. Both share
  // MarkTurned, and each hands it its own flag by reference.
  void SetData(Callback<> onDoneBaking) {
    _onDoneBaking = std::move(onDoneBaking);
    _upButton->OnButtonPressed({this, [this] { MarkTurned(_isUpButtonPressed); }});
    _downButton->OnButtonPressed({this, [this] { MarkTurned(_isDownButtonPressed); }});
  }
  // Reaches the door alone; the knobs and the start button are switched on later, by PutPizzaIn
  // and CheckToggleOnButton.
  void ToggleInteract(bool canInteract) { _door->ToggleInteract(canInteract); }
  bool IsHitOven(Vec3 point) const { return _spriteRenderer->WorldBounds().Contains(point); }
  bool CanBakePizza(Vec3 point) const { return IsHitOven(point) && _door->IsOpen(); }

  // The door stops answering taps before it shuts, so it can't be opened by hand during the bake.
  // CloseDoor still works, since the flag holds back taps and not calls from code.
  void PutPizzaIn() {
    ToggleInteract(false);
    _upButton->ToggleInteract(true);
    _downButton->ToggleInteract(true);
    _door->CloseDoor();
    _cuttingBoard->SetActive(true);
    _uncookedPizza->SetActive(true);
  }
  void BakePizza() { Run(Bake()); }

 private:
  static constexpr int kBar = 2;
  static constexpr float kBakingSeconds = 5;

  void MarkTurned(bool& isPressed) {
    AudioManager::Instance().PlaySound(ESound::SFX_BtnClick);
    isPressed = true;
    CheckToggleOnButton();
  }
  // The knobs may be turned in either order: after the first, the other flag is still false and
  // nothing happens.
  void CheckToggleOnButton() {
    if (_isUpButtonPressed && _isDownButtonPressed) _buttonOn->ToggleInteract(true);
  }

  // The filling bar, the turning knobs and the wait share kBakingSeconds, so all three take 5
  // seconds. Change the constant and they stay in step.
  Task Bake() {
    _progressLevel->SetActiveProgress(kBar, true);
    _progressLevel->SetDoFillAmount(kBar, 1, kBakingSeconds);
    _door->SetHotDoor(true);
    // OnRest uses the player made on the next line. Nothing suspends in between, and the listener
    // is removed once the wait is over.
    LevelRest::OnChange.Add(this, &Oven::OnRest);
    // The oven has a player of its own, so its loop can be paused and muted apart from other
    // sounds.
    _bakingAudioSource = Object().Add<SoundPlayer>();
    PlayOwnSound(ESound::SFX_Oven, true);
    for (const auto& knob : {_upButton, _downButton})
      Turn(*knob, 90, kBakingSeconds).Local().Ease(EEase::Linear);
    co_await Seconds(kBakingSeconds);
    // Uses the same player with looping off, so the bell takes the place of the oven's loop.
    PlayOwnSound(ESound::SFX_CupCake_Ting, false);
    LevelRest::OnChange.Remove(this, &Oven::OnRest);
    _progressLevel->SetActiveProgress(kBar, false);
    _door->SetHotDoor(false);
    // The raw pizza is swapped for the cooked one while the door is still shut;
    // PlayAnimTakePizzaOut opens it afterwards.
    _uncookedPizza->SetActive(false);
    _cookedPizza->SetActive(true);
    PlayAnimTakePizzaOut();
  }
  // The pizza that comes out starts at the place and scale of the board inside, which is hidden by
  // then but still gives its position. The move's end tells the step that baking is done.
  void PlayAnimTakePizzaOut() {
    _door->OpenDoor();
    _cuttingBoard->SetActive(false);
    _cookedPizzaTransform->SetActive(true);
    ComeFrom(*_cookedPizzaTransform, *_cuttingBoard, 1).OnComplete(_onDoneBaking);
  }

  // The mute setting is copied to the player by hand, here at the start of a sound and again in
  // OnRest.
  void PlayOwnSound(ESound sound, bool loops) {
    _bakingAudioSource->SetClip(AudioManager::Instance().GetSoundAudioClip(sound));
    _bakingAudioSource->SetLoops(loops);
    _bakingAudioSource->SetMuted(AudioManager::Instance().IsMuteSound());
    _bakingAudioSource->Play();
  }
  // The settings, where sounds are switched off, are open during a pause.
  void OnRest(bool rests) {
    // Comes before Resume, so a sound that was switched off during the pause isn't heard when the
    // game goes on.
    _bakingAudioSource->SetMuted(AudioManager::Instance().IsMuteSound());
    rests ? _bakingAudioSource->Pause() : _bakingAudioSource->Resume();
  }

  Ref<Picture> _spriteRenderer = ".";
  Ref<OvenDoor> _door;
  Ref<OvenControl> _buttonOn;
  Ref<OvenInteractButton> _upButton;
  Ref<OvenInteractButton> _downButton;
  Ref<SceneObject> _cuttingBoard;  // as it is seen inside
  Ref<SceneObject> _uncookedPizza;
  Ref<SceneObject> _cookedPizza;
  Ref<ProgressLevel> _progressLevel;
  Ref<SceneObject> _cookedPizzaTransform;  // what comes out
  bool _isUpButtonPressed = false;
  bool _isDownButtonPressed = false;
  Callback<> _onDoneBaking;
  Ref<SoundPlayer> _bakingAudioSource;

  BOOST_DESCRIBE_CLASS(Oven, (Component), (), (),
                       (_spriteRenderer, _door, _buttonOn, _upButton, _downButton, _cuttingBoard,
                        _uncookedPizza, _cookedPizza, _progressLevel, _cookedPizzaTransform,
                        _isUpButtonPressed, _isDownButtonPressed))
};
CONTENT_TYPE(Oven);

// Starts the baking.
class OvenButton : public OvenControl {
  void OnTapped() override {
    VibrationManager::Instance().Vibrate(150);
    AudioManager::Instance().PlaySound(ESound::SFX_Oven_Click);
    _oven->BakePizza();
    // A second start would add another player and lose hold of the first.
    ToggleInteract(false);
  }

  Ref<Oven> _oven;

  BOOST_DESCRIBE_CLASS(OvenButton, (OvenControl), (), (), (_oven))
};
CONTENT_TYPE(OvenButton);

class CuttingBoard : public DraggableCookingItem {
 public:
  void OnStartDrag() override {
    DraggableCookingItem::OnStartDrag();
    _sortingGroup->SetOrder(_sortingGroup->Order() + dropSortingOrder);
    AudioHelper::PlaySoundIfNotPlaying(ESound::SFX_Pick);
  }
  void OnDrop() override {
    // What counts is the position of the board's picture, not the finger, and the door has to be
    // open.
    if (_oven->CanBakePizza(_spriteRenderer->Position())) {
      AudioHelper::PlaySoundIfNotPlaying(ESound::SFX_Place);
      Object().SetActive(false);
      _oven->PutPizzaIn();
    }
    // Runs after a hit as well as after a miss. The order added in OnStartDrag is likewise taken
    // off both times, so repeated tries don't pile it up.
    DraggableCookingItem::OnDrop();
    _sortingGroup->SetOrder(_sortingGroup->Order() - dropSortingOrder);
  }

 private:
  Ref<DrawGroup> _sortingGroup = ".";
  Ref<Oven> _oven;

  BOOST_DESCRIBE_CLASS(CuttingBoard, (DraggableCookingItem), (), (), (_sortingGroup, _oven))
};
CONTENT_TYPE(CuttingBoard);

class StepBaking : public NamedStep<EStepName::Baking> {
 public:
  void OnEnter() override {
    Step::OnEnter();
    NextHint();
    // The callback is in place before ShowAnim lets the player touch anything.
    _oven->SetData({this, &StepBaking::OnBakeCompleted});
    ShowAnim();
  }

 private:
  void ShowAnim() {
    _scene_2->SetActive(false);
    _scene_3->SetActive(true);
    // Dragging is off during the slide, so the finger and the tween don't both move the board.
    _cuttingBoard->ToggleDrag(false);
    SlideIn(MoveY(*_oven, kOffStage, 1), {this, [this] { _oven->ToggleInteract(true); }});
    SlideIn(MoveX(*_cuttingBoard, -kOffStage, 1), {this, [this] { _cuttingBoard->ToggleDrag(true); }});
  }
  // From() makes the given value the start: the oven begins at local y = 15, the board at local x
  // = -15, and both end at their own places.
  static void SlideIn(Tween from, Callback<> onArrived) {
    from.Local().From().Ease(EEase::Linear).OnComplete(std::move(onArrived));
  }
  void OnBakeCompleted() {
    // The step changes once the scene has slid out, so the next step hides it unseen.
    MoveX(*_rootTf, kOffStage, 0.2f).OnComplete({this, [this] { GoTo(EStepName::CutPizza); }});
  }

  Ref<SceneObject> _scene_2;
  Ref<SceneObject> _scene_3;
  Ref<Oven> _oven;
  Ref<CuttingBoard> _cuttingBoard;
  Ref<SceneObject> _rootTf;

  BOOST_DESCRIBE_CLASS(StepBaking, (Core::Step), (), (), (_scene_2, _scene_3, _oven, _cuttingBoard, _rootTf))
};
CONTENT_TYPE(StepBaking);

}  // namespace PizzaLevel
