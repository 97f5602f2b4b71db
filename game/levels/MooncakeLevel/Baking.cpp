/*
 * Runs the baking step as a chain of oven states that only moves forward. A tap on the door, a
 * knob or the start button is checked against the current state, and the state advances when that
 * stage's taps are done. The oven then moves its mark and raises OnChangeState. BakeCake answers
 * that event by offering or browning the tray, and advances the oven itself once the tray has
 * settled. The end of the baking time advances it too. InitOven has to run first, as it attaches
 * the tap handlers.
 */
#include "game/kits/common/LoopSounds.h"
#include "game/kits/ingredients/Clock.h"
#include "game/kits/phase/Button2D.h"
#include "game/kits/phase/StepBase.h"
#include "game/levels/MooncakeLevel/MooncakeLevel.h"

namespace Cooking::MooncakeLevel {

// What the oven waits for, in this order.
enum class OvenState {
  // NextState adds 1 to the value and ShowMark uses it as an index, so a new state needs its place
  // both here and in _markList.
  Open_1,
  PutObjectIn,
  Close_1,
  Click2Button,
  ClickOn,
  Bake,
  Open_2,
  PutObjectOut,
  Close_2,
  Done
};
BOOST_DESCRIBE_ENUM(OvenState, Open_1, PutObjectIn, Close_1, Click2Button, ClickOn, Bake, Open_2,
                    PutObjectOut, Close_2, Done)

class DoorOven : public ::QoxCommon::Button2D {
 public:
  void OnClickDoor(bool isOpen) {
    _tfModelClose->SetActive(!isOpen);
    _tfModelOpen->SetActive(isOpen);
    // The tap area moves with the door: 1.51 down when it is open, back to 0 when it is shut.
    SelfCollider2D().SetOffset({0, isOpen ? -1.51f : 0});
  }

 private:
  Ref<SceneObject> _tfModelClose;
  Ref<SceneObject> _tfModelOpen;

  BOOST_DESCRIBE_CLASS(DoorOven, (::QoxCommon::Button2D), (), (), (_tfModelClose, _tfModelOpen))
};
CONTENT_TYPE(DoorOven);

class ButtonKnobOven : public ::QoxCommon::Button2D {
 public:
  Event<> OnTurnOn;

  void TurnOn() {
    Turn(*this, _maxAngle, 0.2f).Local();
    OnTurnOn.Raise();
  }
  // It winds back.
  void DoBake(float duration) { Turn(*this, _minAngle, duration).Local().Replace(); }

 private:
  float _minAngle = 0;
  float _maxAngle = 0;

  BOOST_DESCRIBE_CLASS(ButtonKnobOven, (::QoxCommon::Button2D), (OnTurnOn), (), (_minAngle, _maxAngle))
};
CONTENT_TYPE(ButtonKnobOven);

// Taps that don't fit its state do nothing.
class Oven : public Component {
 public:
  Event<OvenState> OnChangeState;

  OvenState State() const { return _state; }
  float BakeTime() const { return _bakeTime; }

  void InitOven() {
    _door->AddClickEvent({this, &Oven::OnDoor});
    // Both knobs share one handler, and each passes its own flag by reference.
    _button1->AddClickEvent({this, [this] { OnKnob(*_button1, _isClickButton1); }});
    _button2->AddClickEvent({this, [this] { OnKnob(*_button2, _isClickButton2); }});
    _buttonOn->AddClickEvent({this, &Oven::OnStart});
    // The first state raises no event, so its mark has to be shown here.
    ShowMark();
  }

  void NextState() {
    // Done is the last value, and going on would leave the enum.
    if (_state == OvenState::Done) return;
    _state = static_cast<OvenState>(static_cast<int>(_state) + 1);
    ShowMark();
    OnChangeState.Raise(_state);
  }

 private:
  // Switches on the mark whose index is the state and switches off the others: in PutObjectIn,
  // which is 1, only the second mark shows.
  void ShowMark() {
    for (int i = 0; i < std::ssize(_markList); ++i) _markList[i]->SetActive(i == static_cast<int>(_state));
  }

  void OnDoor() {
    bool opens = _state == OvenState::Open_1 || _state == OvenState::Open_2;
    if (!opens && _state != OvenState::Close_1 && _state != OvenState::Close_2) return;
    AudioManager::Instance().PlaySound(ESound::SFX_Oven_Click);
    // The door changes before the state does, so it already stands open when the tray is offered.
    _door->OnClickDoor(opens);
    NextState();
  }

  // The knobs can be turned in either order. Each loses its tap handler after one turn, and the
  // state moves on when both flags are set.
  void OnKnob(ButtonKnobOven& knob, bool& isTurned) {
    if (_state != OvenState::Click2Button) return;
    AudioManager::Instance().PlaySound(ESound::SFX_Oven_Click);
    knob.RemoveAllEvents();
    knob.TurnOn();
    isTurned = true;
    if (_isClickButton1 && _isClickButton2) NextState();
  }

  void OnStart() {
    if (_state != OvenState::ClickOn) return;
    AudioManager::Instance().PlaySound(ESound::SFX_Tap);
    LoopSounds::Of(*this).Play(ESound::SFX_Oven);
    _goDoorHot->SetActive(true);
    // This enters Bake, and BakeCake starts to brown the tray over the same baking time.
    NextState();
    _buttonOn->RemoveAllEvents();
    _button1->DoBake(_bakeTime);
    _button2->DoBake(_bakeTime);
    _clock->SetActive(true);
    _clock->LoadProgress(_bakeTime);
    // The knobs, the clock and this timer share one duration, so the knobs are back at their
    // smallest angle as the baking ends.
    After(_bakeTime, [this] { OnBaked(); });
  }

  void OnBaked() {
    _goDoorHot->SetActive(false);
    _clock->SetActive(false);
    LoopSounds::Of(*this).Stop(ESound::SFX_Oven);
    AudioManager::Instance().PlaySound(ESound::SFX_CupCake_Ting);
    NextState();
  }

  Ref<DoorOven> _door;
  Ref<ButtonKnobOven> _button1;
  Ref<ButtonKnobOven> _button2;
  Ref<::QoxCommon::Button2D> _buttonOn;
  Ref<QoxCommon::Clock> _clock;
  Ref<SceneObject> _goDoorHot;
  std::vector<Ref<SceneObject>> _markList;  // what tells the player of each state
  OvenState _state = OvenState::Open_1;
  // In seconds, and also read by BakeCake through BakeTime.
  float _bakeTime = 3;
  bool _isClickButton1 = false;
  bool _isClickButton2 = false;

  BOOST_DESCRIBE_CLASS(Oven, (Component), (), (),
                       (_door, _button1, _button2, _buttonOn, _clock, _goDoorHot, _markList, _bakeTime))
};
CONTENT_TYPE(Oven);

class CakeTray : public DragAndDropByInterface {
 public:
  const std::vector<std::string>& LayerPutIn() const { return _layerPutIn; }
  const std::vector<std::string>& LayerPutOut() const { return _layerPutOut; }

  // Fades in the baked picture of the tray over the given time.
  void DoBake(float duration) { Fade(*_modelBake, 1, duration); }
  void PutInOven() { Scale(*this, 0.7f, kSettleTime); }
  void TakeOutOven() { Scale(*this, 1, kSettleTime); }

 private:
  Ref<Picture> _modelBake;
  std::vector<std::string> _layerPutIn;
  std::vector<std::string> _layerPutOut;

  BOOST_DESCRIBE_CLASS(CakeTray, (DragAndDropByInterface), (), (), (_modelBake, _layerPutIn, _layerPutOut))
};
CONTENT_TYPE(CakeTray);

// Follows the oven, and lets the tray be carried while the door stands open for it.
class BakeCake : public StepBase {
 public:
  void StartStep() override {
    StepBase::StartStep();
    _oven->InitOven();
    _oven->OnChangeState.Add(this, &BakeCake::OnChangeState);
    // The tray stays locked until the open door calls for it.
    _cakeTray->SetActiveDrag(false);
  }

 protected:
  void Finish() override {
    // Detached before the base class finishes, so the oven no longer calls a step that is over.
    _oven->OnChangeState.Remove(this, &BakeCake::OnChangeState);
    StepBase::Finish();
  }

 private:
  // Four of the ten states matter to the tray; the others are handled in the oven alone.
  void OnChangeState(OvenState ovenState) {
    if (ovenState == OvenState::PutObjectIn) OfferTray(_cakeTray->LayerPutIn(), &CakeTray::PutInOven);
    if (ovenState == OvenState::Bake) _cakeTray->DoBake(_oven->BakeTime());
    if (ovenState == OvenState::PutObjectOut) OfferTray(_cakeTray->LayerPutOut(), &CakeTray::TakeOutOven);
    if (ovenState == OvenState::Done) EndStep();
  }

  // Used for both ways: the layers say where the tray may be dropped, and the member pointer says
  // whether it shrinks to 0.7 or grows back to 1.
  void OfferTray(const std::vector<std::string>& layers, void (CakeTray::*resize)()) {
    _cakeTray->ChangeContactFilterLayer(layers);
    DropToTarget(*this, *_cakeTray, [this, resize](SceneObject& place) {
      ((*_cakeTray).*resize)();
      // The state moves on only when the tray has settled. Until then the door ignores taps, so it
      // can't be shut on a moving tray.
      Move(*_cakeTray, place.Position(), kSettleTime).OnComplete({this, [this] { _oven->NextState(); }});
    });
  }

  Ref<Oven> _oven;
  Ref<CakeTray> _cakeTray;

  BOOST_DESCRIBE_CLASS(BakeCake, (StepBase), (), (), (_oven, _cakeTray))
};
CONTENT_TYPE(BakeCake);

}  // namespace Cooking::MooncakeLevel
