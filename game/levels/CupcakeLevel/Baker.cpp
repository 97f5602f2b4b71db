/*
 * Runs the oven as a chain of button presses and carries the tray through it in steps. A step
 * unlocks the first button, Baker locks each button as it is pressed, and its OnOpened and
 * OnClosed events report back to the OvenStep that plays. StepTrayIntoBaker needs only the door,
 * while StepBake goes through the knobs, the start button and a timer before the door unlocks.
 * Shutting the door ends either step, so the door button stays locked from the opening until the
 * tray has been dropped. StepCakeIntoPlate then swaps the oven for a plate.
 */
#include "game/kits/common/CrossFade.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/controls/ButtonObject.h"
#include "game/kits/controls/ProgressBar.h"
#include "game/kits/placing/EquipSteps.h"
#include "game/levels/CupcakeLevel/CupCakeLevel.h"
#include "game/shell/level/HeartHandler.h"

// The oven, and the way of the tray through it.
namespace Cooking::LevelCupCake {

// It bakes once: both knobs are turned, and then it is started. Each press locks its button, and the steps
// unlock the door when it is due.
class Baker : public Component {
 public:
  Event<> OnOpened;
  Event<> OnClosed;

  bool IsOpen() const { return _isOpen; }
  void SetInteractButtonOpen(bool isOn) { _buttonOpen->SetInteractable(isOn); }
  // The knobs, that is.
  void SetInteractButtonTurnOn(bool isOn) {
    _buttonTime1->SetInteractable(isOn);
    _buttonTime2->SetInteractable(isOn);
  }

  void Open() {
    if (_isOpen) return;
    // An open oven must not be started. Close does not unlock the start button again; that takes
    // the second knob.
    _buttonTurnOn->SetInteractable(false);
    SetOpen(true);
    OnOpened.Raise();
  }
  void Close() {
    if (!_isOpen) return;
    SetOpen(false);
    OnClosed.Raise();
  }

  void OnFirstFrame() override {
    // All four start locked, so a press counts only after a step, or an earlier stage of the
    // baking, has unlocked that button.
    for (const auto& button : {_buttonTurnOn, _buttonOpen, _buttonTime1, _buttonTime2})
      button->SetInteractable(false);
    _buttonOnObj->SetActive(false);
  }
  void OnEnabled() override { Listen(true); }
  void OnDisabled() override {
    Listen(false);
    // Covers an oven that is disabled in the middle of baking, when OnBaked has not yet stopped
    // the sound.
    AudioManager::Instance().StopSound(ESound::SFX_Oven);
  }

 private:
  void Listen(bool isOn) {
    auto hook = [&](const Ref<ButtonObject>& button, void (Baker::*press)()) {
      if (!button) return;
      // Removing first keeps one subscription per button even if Listen(true) runs twice; a
      // doubled SwingDoor would open and shut the door in one press.
      button->OnButtonPressed.Remove(this, press);
      if (isOn) button->OnButtonPressed.Add(this, press);
    };
    hook(_buttonOpen, &Baker::SwingDoor);
    hook(_buttonTurnOn, &Baker::TurnOn);
    hook(_buttonTime1, &Baker::TurnFirstKnob);
    hook(_buttonTime2, &Baker::TurnSecondKnob);
  }

  void SwingDoor() { _isOpen ? Close() : Open(); }
  // Shared by Open and Close, which raise their events only after it, so listeners already see the
  // new door and _isOpen. It locks the door button on both ways; whoever wants another press has
  // to unlock it. The button moves with the door, to a local y of -3 when open and 0 when closed.
  void SetOpen(bool isOpen) {
    _buttonOpen->SetInteractable(false);
    _doorClose->SetActive(!isOpen);
    _doorOpen->SetActive(isOpen);
    Vec3 place = _buttonOpen->LocalPosition();
    _buttonOpen->SetLocalPosition({place.x, isOpen ? -3.f : 0.f, place.z});
    _isOpen = isOpen;
  }

  void TurnFirstKnob() { TurnKnob(*_buttonTime1); }
  void TurnSecondKnob() { TurnKnob(*_buttonTime2); }
  void TurnKnob(ButtonObject& knob) {
    AudioManager::Instance().PlaySound(ESound::SFX_BtnClick);
    knob.SetInteractable(false);
    KillTweens(knob.Object());
    Turn(knob, -90, 0.3f).Local();
    // The first knob brings the count to 1 and nothing happens; the second brings it to 2 and
    // unlocks the start. Since a pressed knob is locked above, pressing the same one again does
    // not count. The count is not reset.
    if (++_count == 2) _buttonTurnOn->SetInteractable(true);
  }

  void TurnOn() {
    _buttonTurnOn->SetInteractable(false);
    _buttonOpen->SetInteractable(false);
    _buttonOnObj->SetActive(true);
    LoopSounds::Of(*this).Play(ESound::SFX_Oven);
    // The pictures change over 2 seconds, so with the default baking time of 3 they are done a
    // second before the door unlocks.
    CrossFade(*this, _beforeRenderers, _afterRenderers, 2);
    if (_progressBar) {
      _progressBar->SetActive(true);
      _progressBar->LoadProgress(_bakeDuration);
    }
    // The knobs run back from -90 to 0 like a kitchen timer and arrive as the baking ends.
    for (const auto& knob : {_buttonTime1, _buttonTime2}) Turn(*knob, 0, _bakeDuration).Local();
    After(_bakeDuration, [this] { OnBaked(); });
  }

  // Ends what TurnOn began and hands control back to the player: the door button is the only one
  // unlocked here, and pressing it leads through Open to the waiting step.
  void OnBaked() {
    if (_progressBar) {
      _progressBar->SetProgress(1);
      _progressBar->SetActive(false);
    }
    _buttonOpen->SetInteractable(true);
    _buttonOnObj->SetActive(false);
    // A tween still running on this picture would compete with the fade to 0, so it is dropped
    // first.
    KillTweens(*_doorHot);
    Fade(*_doorHot, 0, 0.3f);
    LoopSounds::Of(*this).Stop(ESound::SFX_Oven);
    AudioManager::Instance().PlaySound(ESound::SFX_CupCake_Ting);
  }

  // In seconds. The progress bar, the knobs and the call of OnBaked share this value, which keeps
  // them in step.
  float _bakeDuration = 3;
  Ref<ButtonObject> _buttonOpen;
  Ref<ButtonObject> _buttonTurnOn;
  Ref<ButtonObject> _buttonTime1;
  Ref<ButtonObject> _buttonTime2;
  Ref<SceneObject> _doorOpen;
  Ref<SceneObject> _doorClose;
  Ref<SceneObject> _buttonOnObj;
  Ref<Picture> _doorHot;
  Ref<LevelMatcha::ProgressBar> _progressBar;
  std::vector<Ref<Picture>> _beforeRenderers;
  std::vector<Ref<Picture>> _afterRenderers;
  int _count = 0;  // knobs turned
  bool _isOpen = false;

  BOOST_DESCRIBE_CLASS(Baker, (Component), (OnOpened, OnClosed, Open, Close), (),
                       (_bakeDuration, _buttonOpen, _buttonTurnOn, _buttonTime1, _buttonTime2, _doorOpen,
                        _doorClose, _buttonOnObj, _doorHot, _progressBar, _beforeRenderers, _afterRenderers,
                        _isOpen))
};
CONTENT_TYPE(Baker);

// Marks a button of the oven for as long as it can be pressed.
class ButtonMark : public Component {
 public:
  // Asks on each frame instead of listening for an event, so the mark follows the collider whoever
  // switches it.
  void OnFrame() override { _mark->SetActive(_button->IsEnabled()); }

 private:
  Ref<Collider> _button = ".";
  Ref<SceneObject> _mark;

  BOOST_DESCRIBE_CLASS(ButtonMark, (Component), (), (), (_button, _mark))
};
CONTENT_TYPE(ButtonMark);

// The tray is carried through the open door. Only then can that be shut, which ends the step.
class OvenStep : public Vessar::ConditionStep {
 public:
  void InitStep() override {
    ConditionStep::InitStep();
    // Holds until OfferTray lifts it, which each step does at its own moment.
    _draggable->SetCantBack();
  }
  void StartStep() override {
    ConditionStep::StartStep();
    HeartHandler::Instance().ReadyForNextStep();
    // These three subscriptions are undone in Finish. Both oven steps can listen to the same
    // Baker, so one left behind would react to the other step's door.
    _baker->OnOpened.Add(this, &OvenStep::OnOpened);
    _baker->OnClosed.Add(this, &OvenStep::EndStep);
    _draggable->OnEndDrag.Add(this, &OvenStep::OnEndDragCallback);
  }

 protected:
  // Subscribed through a pointer to a virtual method, so an override in a derived step is what
  // runs when the door opens.
  virtual void OnOpened() {}
  virtual void ShowPlacedTray() = 0;

  void OfferTray() {
    _draggable->SetCanBack();
    _draggable->ResetStartPosition();
  }
  void Finish() override {
    ConditionStep::Finish();
    _baker->OnOpened.Remove(this, &OvenStep::OnOpened);
    _baker->OnClosed.Remove(this, &OvenStep::EndStep);
    _draggable->OnEndDrag.Remove(this, &OvenStep::OnEndDragCallback);
  }

  Ref<Baker> _baker;
  Ref<Vessar::Draggable> _draggable;
  Ref<Picture> _targetSr;

 private:
  // A pause also lets go of a tray that nobody holds.
  void OnEndDragCallback() {
    // The finger has to be over the target, not the tray's picture. A drop that fails a test
    // changes nothing here, and the tray can be tried again.
    if (!_draggable->IsDragging() || !_baker->IsOpen() || !IsFingerIn(*_targetSr)) return;
    _draggable->SetInteractable(false);
    _draggable->Object().SetActive(false);
    ShowPlacedTray();
    // The door is still open, so the next press goes to Close, whose event ends the step.
    _baker->SetInteractButtonOpen(true);
  }

  BOOST_DESCRIBE_CLASS(OvenStep, (Vessar::ConditionStep), (), (_baker, _draggable, _targetSr), ())
};
CONTENT_TYPE(OvenStep);

class StepTrayIntoBaker : public OvenStep {
 public:
  void StartStep() override {
    OvenStep::StartStep();
    // The base has subscribed by now, so the first press of the door is not missed.
    _baker->SetInteractButtonOpen(true);
    OfferTray();
  }

 private:
  void ShowPlacedTray() override {
    _trayInBaker->SetActive(true);
    AudioManager::Instance().PlaySound(ESound::SFX_Place);
  }

  Ref<SceneObject> _trayInBaker;

  BOOST_DESCRIBE_CLASS(StepTrayIntoBaker, (OvenStep), (), (), (_trayInBaker))
};
CONTENT_TYPE(StepTrayIntoBaker);

// The cakes are baked and taken out.
class StepBake : public OvenStep {
 public:
  void StartStep() override {
    OvenStep::StartStep();
    // The door button is not touched: it was locked when the door last shut, and OnBaked releases
    // it.
    _baker->SetInteractButtonTurnOn(true);
    _cupCakeLevel->ShowTutorial(TutorialType::TopLeft, 1);
  }

 private:
  // The tray is offered only now because it stands behind the door until then.
  void OnOpened() override { OfferTray(); }
  void ShowPlacedTray() override { _equipObject->SetActive(true); }

  Ref<SceneObject> _equipObject;
  Ref<CupCakeLevel> _cupCakeLevel = "/";

  BOOST_DESCRIBE_CLASS(StepBake, (OvenStep), (), (), (_equipObject, _cupCakeLevel))
};
CONTENT_TYPE(StepBake);

// A plate slides into the oven's place and takes the cakes.
class StepCakeIntoPlate : public StepEquipAnySlot {
 public:
  void InitStep() override {
    StepEquipAnySlot::InitStep();
    Vec3 place = _plate->LocalPosition();
    // Parks the plate at x = 15 and keeps its y and z. StartStep relies on this as the starting
    // point of the slide to 0.
    _plate->SetLocalPosition({kOffScreen, place.y, place.z});
    _plate->SetActive(false);
  }
  void StartStep() override {
    StepEquipAnySlot::StartStep();
    // Oven and plate move in the same second, both to the left: the oven ends at -15 and is
    // hidden, the plate ends at 0.
    SlideAway(*_baker, -kOffScreen, 1);
    _plate->SetActive(true);
    MoveX(*_plate, 0, 1);
  }

 protected:
  void Finish() override {
    StepEquipAnySlot::Finish();
    SlideAway(*_trayEmpty, -kOffScreen, 1);
  }

 private:
  Ref<SceneObject> _baker;
  Ref<SceneObject> _plate;
  Ref<SceneObject> _trayEmpty;

  BOOST_DESCRIBE_CLASS(StepCakeIntoPlate, (StepEquipAnySlot), (), (), (_baker, _plate, _trayEmpty))
};
CONTENT_TYPE(StepCakeIntoPlate);

}  // namespace Cooking::LevelCupCake
