/*
 * Takes the cake through the oven by drags and taps. The tin goes onto the tray and the tray to
 * its place, and each switches on a further collider as it does so. The two doors are HandleClick
 * steps; BakerMachine hears their correct taps and shows one door while it hides the other.
 * ButtonOn waits for two presses on the knobs, then bakes for five seconds with bar, light and
 * sound, and exchanges the objects of before for those of after.
 */
#include "engine/touch/Pointer.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/flyin/LevelObject.h"
#include "game/kits/group/GroupStep.h"
#include "game/kits/picking/HandlePickStepItem.h"
#include "game/kits/tool/ProgressLevel.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/VibrationManager.h"

namespace Gato {

// A step that is one tap on its object. A tap at another time costs a heart.
class HandleClick : public Step {
 public:
  // OnPick is raised for a right tap and for a wrong one, as long as it is not over the UI.
  // OnPickCorect is raised for the one tap that the step accepts.
  Event<> OnPick;
  Event<> OnPickCorect;

  // The collider and the flag are set before the base starts the step, so a step that is started
  // again takes a new tap.
  void StartStep() override {
    if (_isEnableBoxWhenStart) Object().Get<Collider>()->SetEnabled(true);
    _isTapped = false;
    Step::StartStep();
  }

  void OnColliderDown() override {
    if (Pointer::IsOverUi()) return;
    AudioManager::Instance().PlaySound(ESound::SFX_Oven_Click);
    OnPick.Raise();
    CheckPickItem();
  }

 private:
  void CheckPickItem() {
    if (stepState != ::StepState::Playing) {
      // PutBackIfEarly has the first say: when it returns true, the tap costs no heart.
      if (GroupStep::PutBackIfEarly(*this, nullptr)) return;
      Log::Info(" Pick Wrong ");
      return HeartHandler::Instance().Wrong();
    }
    // The exchange returns the old value, so the first tap passes and sets the flag. This matters
    // while a delayed EndStep is pending, when a second tap would otherwise be rewarded again.
    if (std::exchange(_isTapped, true)) return;
    Log::Info("Playing");
    OnPickCorect.Raise();
    Log::Info(" Pick Correct ");
    HeartHandler::Instance().Correct();
    VibrationManager::Instance().Vibrate(50);
    if (_delayEndStep <= 0) return EndStep();
    // The cast comes before the division to keep parts of a second: 1500 gives 1.5, where whole
    // numbers would give 1. A delay of 0 or less has already ended the step above.
    AfterReal(static_cast<float>(_delayEndStep) / 1000, [this] { EndStep(); });
  }

  bool _isEnableBoxWhenStart = true;
  int _delayEndStep = 0;  // milliseconds
  bool _isTapped = false;

  BOOST_DESCRIBE_CLASS(HandleClick, (Step), (OnPick, OnPickCorect), (),
                       (_isEnableBoxWhenStart, _delayEndStep))
};
CONTENT_TYPE(HandleClick);

// The start button: two presses on the knobs arm it, and its own bakes the cake.
class ButtonOn : public Step {
 public:
  Event<> OnArmed;
  Event<> OnBake;

  void StartStep() override {
    Step::StartStep();
    for (const auto& knob : {_buttonBottom, _buttonTop}) {
      knob->SetEnable(true);
      knob->OnPick.Add(this, &ButtonOn::OnPick);
    }
  }

  void OnColliderDown() override {
    // The order of the test matters: a press over the UI stops at the first half and does not use
    // up the one click. The class does not clear _isClick again, so the baking runs once.
    if (!Pointer::IsOverUi() && !std::exchange(_isClick, true)) Run(OnClickButtonOn());
  }

 private:
  static constexpr int kBar = 1;
  static constexpr float kSeconds = 5;

  // Presses from both knobs go into one count. The second turns on the button's collider and
  // raises OnArmed; later ones do no more than sound and count.
  void OnPick() {
    AudioManager::Instance().PlaySound(ESound::SFX_Oven_Click);
    if (++_count != 2) return;
    Object().Get<Collider>()->SetEnabled(true);
    OnArmed.Raise();
  }

  // The bar, the fading picture and the knobs turning to 0 share kSeconds, so they finish together
  // with the wait, while the light is full after 3 seconds. The objects are exchanged before
  // EndStep, so what follows finds them in place.
  Task OnClickButtonOn() {
    OnBake.Raise();
    ProgressLevel::Instance().SetActiveProgress(kBar, true);
    LoopSounds::Of(*this).Play(ESound::SFX_Oven);
    Fade(*_gatoBowl, 1, kSeconds);
    Fade(*_bakerLight, 1, 3);
    ProgressLevel::Instance().SetDoFillAmount(kBar, 1, kSeconds);
    for (const auto& knob : {_buttonBottom, _buttonTop}) Turn(*knob, 0, kSeconds);
    co_await Seconds(kSeconds);
    ProgressLevel::Instance().SetActiveProgress(kBar, false);
    LoopSounds::Of(*this).Stop(ESound::SFX_Oven);
    AudioManager::Instance().PlaySound(ESound::SFX_CupCake_Ting);
    SetActiveObj();
    EndStep();
  }

  void SetActiveObj() {
    _bakerLight->Object().SetActive(false);
    _doorClose1->SetActive(false);
    _pan1->SetActive(false);
    _doorClose2->SetActive(true);
    _pan2->SetActive(true);
  }

  Ref<Common::Button2D> _buttonBottom;
  Ref<Common::Button2D> _buttonTop;
  Ref<Picture> _gatoBowl;
  Ref<Picture> _bakerLight;
  Ref<SceneObject> _doorClose1;  // before baking, and after
  Ref<SceneObject> _doorClose2;
  Ref<SceneObject> _pan1;
  Ref<SceneObject> _pan2;
  int _count = 0;
  bool _isClick = false;

  BOOST_DESCRIBE_CLASS(ButtonOn, (Step), (OnArmed, OnBake), (),
                       (_buttonBottom, _buttonTop, _gatoBowl, _bakerLight, _doorClose1, _doorClose2, _pan1,
                        _pan2, _count, _isClick))
};
CONTENT_TYPE(ButtonOn);

// Exchanges the open door and the closed one, each of which is a step.
class BakerMachine : public Component {
 public:
  void OnFirstFrame() override {
    _doorMachineClose->OnPickCorect.Add(this, &BakerMachine::OnPickDoorCorrect);
    _doorMachineOpen->OnPickCorect.Add(this, &BakerMachine::OnPickDoorOpenCorrect);
  }

 private:
  void OnPickDoorCorrect() { SetOpen(true); }
  void OnPickDoorOpenCorrect() { SetOpen(false); }
  // One flag sets both doors, opposite to each other, so one is shown and one hidden after a
  // correct tap. HandleClick raises its event before it ends the step, so the exchange comes
  // first.
  void SetOpen(bool isOpen) {
    _doorMachineOpen->Object().SetActive(isOpen);
    _doorMachineClose->Object().SetActive(!isOpen);
  }

  Ref<HandleClick> _doorMachineOpen;
  Ref<HandleClick> _doorMachineClose;
  Ref<ButtonOn> _buttonOn;

  BOOST_DESCRIBE_CLASS(BakerMachine, (Component), (), (), (_doorMachineOpen, _doorMachineClose, _buttonOn))
};
CONTENT_TYPE(BakerMachine);

// The tray, which goes into the oven.
class Pan2 : public HandlePickStepItem {
 public:
  // The door's collider is on as soon as the tray is dropped, but the step completes when the tray
  // arrives, 0.2 seconds later.
  void OnInterac() override {
    AudioManager::Instance().PlaySound(ESound::SFX_Kimbap_drop_item);
    VibrationManager::Instance().Vibrate(50);
    SetInteractable(false);
    _boxDoor2->SetEnabled(true);
    Move(*this, _positionInterac->Position(), 0.2f).OnComplete({this, [this] { OnCompleteStep.Raise(); }});
  }

 private:
  Ref<Collider> _boxDoor2;

  BOOST_DESCRIBE_CLASS(Pan2, (HandlePickStepItem), (), (), (_boxDoor2))
};
CONTENT_TYPE(Pan2);

// The tin, which goes onto the tray.
class Pan : public HandlePickStepItem {
 public:
  // Unlike with Pan2, the sound and the vibration wait for the arrival.
  void OnInterac() override {
    SetInteractable(false);
    Move(*this, _positionInterac->Position(), 0.2f).OnComplete({this, &Pan::OnPlaced});
  }

 private:
  void OnPlaced() {
    AudioManager::Instance().PlaySound(ESound::SFX_Kimbap_drop_item);
    VibrationManager::Instance().Vibrate(50);
    // The tween belongs to the tray, not to the tin, which is switched off a few lines below while
    // the tray is still shrinking.
    Scale(*_pan2, 0.65f, 0.3f);
    _pan2->SetStartScale({0.68f, 0.68f, 0.68f});
    OnCompleteStep.Raise();
    Object().SetActive(false);
    _open2->SetEnabled(true);
    Log::Info("Done");
  }

  Ref<Pan2> _pan2;
  Ref<Collider> _open2;

  BOOST_DESCRIBE_CLASS(Pan, (HandlePickStepItem), (), (), (_pan2, _open2))
};
CONTENT_TYPE(Pan);

}  // namespace Gato
