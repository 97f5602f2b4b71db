/*
 * Two steps around a stand mixer: in one the player drags a plug to its outlet, in the other the
 * bowl goes onto the mixer, is mixed and comes back to the table. StandMixer keeps the state of
 * the machine's head and switch and leaves the order of actions to MixingByMachine. That step is a
 * chain of callbacks in which each action arms the next. The bowl's detection target and placing,
 * together with _isMixing, tell the way there from the way back.
 */
#include "engine/motion/Clip.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/common/SoundNamed.h"
#include "game/kits/phase/LimitMovementArea.h"
#include "game/kits/phase/MiniStepBase.h"
#include "game/levels/DonutLevel/Bowl.h"
#include "game/levels/DonutLevel/ClickOnce.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/TutorialHandle.h"
#include "game/shell/level/VibrationManager.h"

namespace DonutLevel {

enum class MachineHeadState { MachineHeadUp, MachineHeadDown };
BOOST_DESCRIBE_ENUM(MachineHeadState, MachineHeadUp, MachineHeadDown)
enum class MachineActiveState { On, Off };
BOOST_DESCRIBE_ENUM(MachineActiveState, On, Off)

class StandMixer : public Component {
 public:
  SceneObject& GoMaskHead() const { return *_goMaskHead; }
  bool IsHeadDown() const { return _machineHeadState == MachineHeadState::MachineHeadDown; }
  void SetButtonSource(Callback<> callback) { ClickOnce(*_sourceButton, std::move(callback)); }
  void SetButtonMachineHead(Callback<> callback) { ClickOnce(*_machineHeadButton, std::move(callback)); }

  void TurnOn() {
    _machineActiveState = MachineActiveState::On;
    _goSourchButtonOn->SetActive(true);
    _knobTurn = Turn(*_tfKnob, -160, 0.2f).Local();
  }
  void TurnOff() {
    _machineActiveState = MachineActiveState::Off;
    _goSourchButtonOn->SetActive(false);
  }
  // The state changes as the turn starts, so IsHeadDown is already false while the head is still
  // rising; code that needs the head clear must wait for onComplete. The turn is relative: -20
  // here and 20 in DoMachineHeadDown cancel out, so the two must alternate. Two lifts in a row
  // would leave the head at -40.
  void DoMachineHeadUp(Callback<> onComplete = {}) {
    _machineHeadState = MachineHeadState::MachineHeadUp;
    TurnBy(*_tfMachineHead, -20, 0.2f).OnComplete(std::move(onComplete));
  }
  void DoMachineHeadDown(Callback<> onComplete) {
    _machineHeadState = MachineHeadState::MachineHeadDown;
    TurnBy(*_tfMachineHead, 20, 0.2f).OnComplete(std::move(onComplete));
  }
  void DoMixing(float duration) {
    // The knob may still be on its 0.2 second turn to -160 from TurnOn, as the head comes down in
    // the same time. Completing that turn first keeps two tweens off the knob and lets the way
    // back to 0 start from -160, about 53 degrees a second over 3 seconds.
    _knobTurn.Complete();
    _knobTurn = Turn(*_tfKnob, 0, duration).Local().Ease(EEase::Linear);
    _mixerRunning->SetBool("IsRotating", true);
    After(duration, [this] { _mixerRunning->SetBool("IsRotating", false); });
  }

 private:
  Ref<QoxCommon::Button2D> _sourceButton;
  Ref<QoxCommon::Button2D> _machineHeadButton;
  Ref<SceneObject> _tfMachineHead;
  Ref<SceneObject> _tfKnob;
  Ref<SceneObject> _goSourchButtonOn;
  Ref<SceneObject> _goMaskHead;  // hides the end of the beater while that is in the bowl
  Ref<ClipPlayer> _mixerRunning;
  MachineHeadState _machineHeadState = MachineHeadState::MachineHeadDown;
  MachineActiveState _machineActiveState = MachineActiveState::Off;
  Tween _knobTurn;

  BOOST_DESCRIBE_CLASS(StandMixer, (Component), (), (),
                       (_sourceButton, _machineHeadButton, _tfMachineHead, _tfKnob, _goSourchButtonOn,
                        _goMaskHead, _mixerRunning, _machineHeadState, _machineActiveState))
};
CONTENT_TYPE(StandMixer);

class Wire : public DragAndDropByInterface {
 public:
  LimitMovementArea& LimitArea() const { return *_limitArea; }

 private:
  Ref<LimitMovementArea> _limitArea = ".";

  BOOST_DESCRIBE_CLASS(Wire, (DragAndDropByInterface), (), (), (_limitArea))
};
CONTENT_TYPE(Wire);

// A plug that is let go stays where it is.
class PlugWire : public MiniStepBase {
 public:
  void StartStep() override {
    MiniStepBase::StartStep();
    _wire->SetInitPosition();
    SubcribeWireEvent();
    if (_isShowTutorial)
      _tutorial->OnShowTutorial(TutorialType::TopLeft, "Plug the power cord into the outlet",
                                _tfTutorialPos->Position());
  }

 private:
  void SubcribeWireEvent() {
    auto take = [this] {
      // Cancels a LiftLimit still waiting from the last release, which would otherwise switch the
      // limit off in the middle of this new drag.
      _release.Stop();
      _wire->LimitArea().SetEnabled(!IsEnding());
    };
    auto letGo = [this] { _release = StartRoutine(LiftLimit()); };
    _wire->SetCallbackWithAction({this, take}, {}, {this, letGo});
    _wire->SetCallbackDone({this, &PlugWire::PlugIn});
  }

  Task LiftLimit() {
    co_await NextFrame();
    _wire->LimitArea().SetEnabled(false);
  }

  // The limit is switched off here directly, since the release handler that otherwise does it is
  // removed a few lines on. EndStep does not wait for the 0.2 second glide into place.
  void PlugIn() {
    if (_isShowTutorial) _tutorial->OnHideTutorial();
    _wire->LimitArea().SetEnabled(false);
    _wire->SetActiveDrag(false);
    _wire->RemoveAllEvent();
    _wire->RemoveAllDoneEvent();
    Move(*_wire, _wire->Results().at(0)->Position(), 0.2f);
    EndStep();
  }

  Ref<Wire> _wire;
  bool _isShowTutorial = false;
  Ref<TutorialHandle> _tutorial;
  Ref<SceneObject> _tfTutorialPos;
  Running _release;

  BOOST_DESCRIBE_CLASS(PlugWire, (MiniStepBase), (), (), (_wire, _isShowTutorial, _tutorial, _tfTutorialPos))
};
CONTENT_TYPE(PlugWire);

class MixingByMachine : public MiniStepBase {
 public:
  void StartStep() override {
    MiniStepBase::StartStep();
    _bowl->SetActiveDrag(true);
    _bowl->ChangeLayerDetect(MoveToType::Mixer);
    _bowl->SetPlacing(MoveToType::Table);
    auto lift = [this] {
      HeartHandler::Instance().Correct();
      _standMixer->DoMachineHeadUp();
      PlayIfAny(ESound::SFX_Pick_up);
      ShowNextMark();
    };
    _standMixer->SetButtonMachineHead({this, lift});
    _bowl->SetInitPosition();
    SubcribeBowlEvent();
    ShowNextMark();
  }

 private:
  static constexpr float kMixingSeconds = 3;

  // A full run calls this seven times, with indices 0 to 6, so a call added or dropped in the
  // chain shifts the marks after it.
  void ShowNextMark() { ShowFrame(_goMarkList, _nextMark++); }

  void SubcribeBowlEvent() {
    auto take = [this] {
      // A pick is wrong only while the bowl is on the table and the head is down. On the way back
      // the placing is Mixer, so the check lets it pass.
      if (_bowl->CurrentPlacing() != MoveToType::Table || !_standMixer->IsHeadDown()) return;
      HeartHandler::Instance().Wrong();
      _bowl->ForceStopDrag();
    };
    auto arrive = [this] {
      _bowl->ForceStopDrag();
      _bowl->BackToOriginScale();
      _bowl->SetActiveDrag(false);
      Move(*_bowl, _bowl->Results().at(0)->Position(), 0.2f).OnComplete({this, &MixingByMachine::SetDown});
    };
    _bowl->SetCallbackWithAction({this, take}, {}, {this, [this] { _bowl->ResetPosition(true); }});
    _bowl->SetCallbackDone({this, arrive});
  }

  // Both landings end here. The first sets _isMixing and reverses the trip: the bowl now looks for
  // the table and starts from the mixer, though dragging stays off until freeBowl. The second
  // finds _isMixing already set and ends the step.
  void SetDown() {
    ShowNextMark();
    if (std::exchange(_isMixing, true)) return EndStep();
    _bowl->ChangeLayerDetect(MoveToType::Table);
    _bowl->SetPlacing(MoveToType::Mixer);
    _bowl->SetInitPosition();
    _standMixer->SetButtonSource({this, &MixingByMachine::SwitchOn});
  }

  void SwitchOn() {
    ShowNextMark();
    _standMixer->TurnOn();
    PlayIfAny(ESound::SFX_Pick_up);
    _standMixer->GoMaskHead().SetActive(true);
    _standMixer->DoMachineHeadDown({this, &MixingByMachine::Mix});
  }

  void Mix() {
    LoopSounds::Of(*this).Play(ESound::SFX_Blender);
    VibrationManager::Instance().VibrateLoop(100, 100);
    _standMixer->DoMixing(kMixingSeconds);
    // The bowl's callback, not the mixer's own timer, leads on to SwitchOff. Both get the same
    // duration so that the animations end together.
    _bowl->DoMixing(kMixingSeconds, {this, &MixingByMachine::SwitchOff});
  }

  void SwitchOff() {
    VibrationManager::Instance().StopVibrate();
    LoopSounds::Of(*this).Stop(ESound::SFX_Blender);
    _standMixer->TurnOff();
    auto freeBowl = [this] {
      _standMixer->GoMaskHead().SetActive(false);
      _bowl->ForceStopDrag();
      _bowl->SetActiveDrag(true);
    };
    // The bowl is freed in the completion of the lift, so it can't be dragged out while the head
    // is still rising.
    auto lift = [this, freeBowl] {
      PlayIfAny(ESound::SFX_Pick_up);
      _standMixer->DoMachineHeadUp({this, freeBowl});
      ShowNextMark();
    };
    _standMixer->SetButtonMachineHead({this, lift});
    ShowNextMark();
  }

  Ref<Bowl> _bowl;
  Ref<StandMixer> _standMixer;
  bool _isMixing = false;  // the bowl has been on the mixer
  // Shown one after the other: lever, seat, switch, the mixing, lever, table.
  std::vector<Ref<SceneObject>> _goMarkList;
  std::size_t _nextMark = 0;

  BOOST_DESCRIBE_CLASS(MixingByMachine, (MiniStepBase), (), (), (_bowl, _standMixer, _goMarkList))
};
CONTENT_TYPE(MixingByMachine);

}  // namespace DonutLevel
