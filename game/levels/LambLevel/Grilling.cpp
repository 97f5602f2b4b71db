/*
 * Runs a grill whose door and switch are buttons, and the two steps played on it. StepGrilling
 * unlocks the door, takes the meat while it is open and grants one switch-on. Closing the door
 * then frees the switch, and the grilling coroutine finishes by raising OnGrillingDone, which ends
 * the step. StepGrilled has the pieces taken out of the open grill and the door closed after them.
 * The locks on the two buttons keep the player to this order, so a change to one unlock has to be
 * checked against both steps.
 */
#include "game/kits/common/CrossFade.h"
#include "game/kits/condition/StepConditionDetector.h"
#include "game/kits/controls/ButtonObject.h"
#include "game/kits/controls/ProgressBar.h"
#include "game/levels/LambLevel/SheepLevel.h"

namespace Quilmar::LevelSheep {

// Every move of its door locks the door's button; the steps unlock it when the next move is due.
class Griller : public Component {
 public:
  Event<> OnGrillingDone;
  Event<> OnOpened;
  Event<> OnClosed;

  bool IsOpen() const { return _isOpen; }
  Ref<SceneObject> Holder() const { return _holder; }
  void SetTurnOn(bool canTurnOn) { _canTurnOn = canTurnOn; }
  void SetInteractButtonOpen(bool on) { _buttonOpen->SetInteractable(on); }

  void Open() {
    if (_isOpen) return;
    LockButtons();
    ShowDoor(true);
    // Raised after ShowDoor, so a listener that asks IsOpen already gets the new state.
    OnOpened.Raise();
  }

  void Close() {
    if (!_isOpen) return;
    SetInteractButtonOpen(false);
    ShowDoor(false);
    OnClosed.Raise();
    // Closing frees the switch just while _canTurnOn holds, so shutting the door on an empty grill
    // leaves it locked.
    if (_canTurnOn) _buttonTurnOn->SetInteractable(true);
  }

  void OnFirstFrame() override {
    LockButtons();
    // Has to be read before the door first moves, because ShowDoor(false) puts the button back to
    // this place.
    _buttonOpenStartPos = _buttonOpen->LocalPosition();
  }
  void OnEnabled() override {
    _presses.Add(&*_buttonOpen, _buttonOpen->OnButtonPressed, this, &Griller::OnButtonOpenPressedCallback);
    _presses.Add(&*_buttonTurnOn, _buttonTurnOn->OnButtonPressed, this, &Griller::OnButtonTurnOnCallback);
  }
  void OnDisabled() override { _presses.End(); }

 private:
  void LockButtons() {
    _buttonOpen->SetInteractable(false);
    _buttonTurnOn->SetInteractable(false);
  }

  void ShowDoor(bool isOpen) {
    _doorClose->SetActive(!isOpen);
    _doorOpen->SetActive(isOpen);
    _buttonOpen->SetLocalPosition(isOpen ? _buttonOpenPos : _buttonOpenStartPos);
    _isOpen = isOpen;
  }

  void OnButtonOpenPressedCallback() { _isOpen ? Close() : Open(); }

  void OnButtonTurnOnCallback() {
    // Spends the permission on the first press. A second press finds false and cannot start
    // another run.
    if (!std::exchange(_canTurnOn, false)) return;
    Log::Info("Grilling is started");
    LockButtons();
    _clock->SetActive(true);
    Run(IGrilling());
  }

  Task IGrilling() {
    _sound->Play();
    // The cross-fade takes 1.5 seconds and the clock 2, so the grilled pictures are fully there
    // half a second before the ting.
    CrossFade(*this, _beforeGrills, _afterGrills, 1.5f);
    _clock->LoadProgress(2);
    co_await Seconds(2);
    Log::Info("Grilling is done");
    _sound->Stop();
    _soundTing->Play();
    _buttonTurnOn->Object().SetActive(false);
    SetInteractButtonOpen(true);
    _clock->SetActive(false);
    // Comes last because the listener ends the step. The door's button is free by now, so the door
    // may be opened before the next step has begun.
    OnGrillingDone.Raise();
  }

  Ref<ButtonObject> _buttonOpen;
  Ref<ButtonObject> _buttonTurnOn;
  Ref<SceneObject> _doorOpen;
  Ref<SceneObject> _doorClose;
  std::vector<Ref<Picture>> _beforeGrills;
  std::vector<Ref<Picture>> _afterGrills;
  Ref<SceneObject> _holder;
  Vec3 _buttonOpenPos;
  Vec3 _buttonOpenStartPos;
  Ref<PlaySound> _sound;
  Ref<PlaySound> _soundTing;
  Ref<LevelMatcha::ProgressBar> _clock;
  float _startPosX = 0;
  bool _canTurnOn = false;
  bool _isOpen = false;
  Listeners _presses;

  BOOST_DESCRIBE_CLASS(Griller, (Component),
                       (OnGrillingDone, OnOpened, OnClosed, SetTurnOn, SetInteractButtonOpen), (),
                       (_buttonOpen, _buttonTurnOn, _doorOpen, _doorClose, _beforeGrills, _afterGrills,
                        _holder, _buttonOpenPos, _sound, _soundTing, _clock, _startPosX, _isOpen))
};
CONTENT_TYPE(Griller);

// Open, meat in, close, switch on.
class StepGrilling : public Step {
 public:
  void StartStep() override {
    Step::StartStep();
    _griller->OnGrillingDone.Add(this, &StepGrilling::OnGrillingDoneCallback);
    // Must come after the Griller's first frame, whose LockButtons would undo it.
    _griller->SetInteractButtonOpen(true);
  }

 protected:
  void OnEndDragCallback() override {
    // A drop counts with the door open and the tool over the target. Otherwise nothing changes and
    // the player can try again.
    if (!_griller->IsOpen() || !IsToolOn(*_targetSr)) return;
    Vessar::Exchange(*_draggable, *_equipObj);
    _griller->SetTurnOn(true);
    // Opening had locked the door's button. It is freed here so that the door can be closed over
    // the meat.
    _griller->SetInteractButtonOpen(true);
  }

  void Finish() override {
    Step::Finish();
    Vessar::Disarm(*_draggable);
    _griller->OnGrillingDone.Remove(this, &StepGrilling::OnGrillingDoneCallback);
  }

 private:
  void OnGrillingDoneCallback() { EndStep(); }

  Ref<Picture> _targetSr;
  Ref<SceneObject> _equipObj;
  Ref<Griller> _griller;

  BOOST_DESCRIBE_CLASS(StepGrilling, (Step), (), (), (_targetSr, _equipObj, _griller))
};
CONTENT_TYPE(StepGrilling);

// Open, every piece out, close. The closing counts only with `_endStep` off.
class StepGrilled : public StepEquippable {
 public:
  void StartStep() override {
    StepEquippable::StartStep();
    // The pieces stay locked behind the closed door until OnOpenCallback frees them.
    for (const auto& item : draggables) item->SetInteractable(false);
    _griller->OnOpened.Add(this, &StepGrilled::OnOpenCallback);
    _griller->OnClosed.Add(this, &StepGrilled::OnCloseCallback);
    // The door is free as soon as the meat is done, which is before this step begins.
    if (_griller->IsOpen()) OnOpenCallback();
  }

 protected:
  void OnEndDragCallback() override {
    // Replaces the base handler, which would end the step with the last piece. Here the last piece
    // unlocks the door instead, so the door cannot be closed while a piece is still inside.
    if (!PlaceDropped() || !IsAllPlaced()) return;
    StepConditionDetector::CountAction.Raise();
    _griller->SetInteractButtonOpen(true);
    _smokeEffect->Play();
    OnEmptied.Raise();
  }

  void Finish() override {
    StepEquippable::Finish();
    _griller->OnOpened.Remove(this, &StepGrilled::OnOpenCallback);
    _griller->OnClosed.Remove(this, &StepGrilled::OnCloseCallback);
  }

 private:
  void OnOpenCallback() {
    for (const auto& item : draggables) item->SetInteractable(true);
  }
  void OnCloseCallback() {
    if (IsStepCompleted()) EndStep();
  }

  Event<> OnEmptied;
  Ref<Griller> _griller;
  Ref<Effect> _smokeEffect;

  BOOST_DESCRIBE_CLASS(StepGrilled, (StepEquippable), (), (), (OnEmptied, _griller, _smokeEffect))
};
CONTENT_TYPE(StepGrilled);

}  // namespace Quilmar::LevelSheep
