/*
 * Fries a batch of doughnuts against a moving heat pointer. Each frame TempBar reports the zone it
 * is in, Fryer passes on only a rise to a higher state, and HandleFryDonuts answers: golden offers
 * the switch, burnt starts a countdown. Switching off in time ends the step; otherwise a heart is
 * lost, and the net leaves and returns with a raw batch. Fryer needs its effect before the net
 * moves, and each StartTemp needs a StopTemp before the next. The two knobs work on their own,
 * through events and methods open to other code.
 */
#include "engine/draw/Camera.h"
#include "engine/draw/Effect.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/SoundNamed.h"
#include "game/kits/phase/MiniStepBase.h"
#include "game/levels/DonutLevel/ClickOnce.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/TutorialHandle.h"

namespace DonutLevel {

// The order counts: states are compared with < and >, so a later one must mean more frying.
enum class DonutState { UnFry, Ok, Burn };
BOOST_DESCRIBE_ENUM(DonutState, UnFry, Ok, Burn)

// ---- The bar and the dials

// A zone of the bar, in the pointer's own x.
struct TempHandleInfor {
  DonutState State{};
  float StartValue = 0;
  float EndValue = 0;
  // Seconds the pointer needs to cross the zone, and a divisor, so never 0. A zone from -1 to 1
  // with 4 seconds moves it by 0.5 a second.
  float TimeMovePass = 1;
  float GetDistance() const { return EndValue - StartValue; }
  BOOST_DESCRIBE_CLASS(TempHandleInfor, (), (State, StartValue, EndValue, TimeMovePass), (), ())
};

class TempBar : public Component {
 public:
  Event<DonutState> OnCheckingTemp;  // in every frame while it runs

  // Also serves to start over: the pointer jumps back to the start of the first zone, so the list
  // must not be empty.
  void InscreaseTemp() {
    _inscreaseTemp = true;
    _currentTempInfor = _tempInforList.at(0);
    Point(_currentTempInfor.StartValue);
  }
  void StopTemp() { _inscreaseTemp = false; }

  void OnFrame() override {
    if (!_inscreaseTemp) return;
    // Uses the speed of the zone found in the frame before; CheckingState then changes it for the
    // next frame if a border was passed.
    Point(Heat() + _currentTempInfor.GetDistance() * ::Clock::DeltaTime() / _currentTempInfor.TimeMovePass);
    OnCheckingTemp.Raise(CheckingState());
  }

 private:
  float Heat() const { return _tfPointer->LocalPosition().x; }
  void Point(float x) { _tfPointer->SetLocalPosition(_tfPointer->LocalPosition().WithX(x)); }

  DonutState CheckingState() {
    for (const TempHandleInfor& zone : _tempInforList) {
      // The start belongs to a zone and the end doesn't, so with zones 0 to 2 and 2 to 3 the value
      // 2 falls in the second alone. Outside all zones the answer is UnFry, which Fryer ignores
      // once the batch is further on.
      if (Heat() < zone.StartValue || Heat() >= zone.EndValue) continue;
      _currentTempInfor = zone;
      return zone.State;
    }
    return DonutState::UnFry;
  }

  std::vector<TempHandleInfor> _tempInforList;
  Ref<SceneObject> _tfPointer;
  bool _inscreaseTemp = false;
  TempHandleInfor _currentTempInfor;

  BOOST_DESCRIBE_CLASS(TempBar, (Component), (OnCheckingTemp), (), (_tempInforList, _tfPointer))
};
CONTENT_TYPE(TempBar);

struct TempArea {
  DonutState State{};
  Vec2 AreaValue;  // its upper and its lower angle
  BOOST_DESCRIBE_CLASS(TempArea, (), (State, AreaValue), (), ())
};

// Turns clockwise through its zones. Angles go from 0 to 360.
class TempKnob : public Component {
 public:
  Event<DonutState> OnCheckingTemp;

  void InscreaseTemp() {
    // The angle is kept in a field and not read back from the object, so the limit and the zones
    // are compared with the plain number.
    _angle = _tempAreaList.at(0).AreaValue.x;
    Object().SetLocalAngles({0, 0, _angle});
    _inscreaseTemp = true;
  }
  void SetFryTime(float seconds) { _fryTime = seconds; }
  void StopTemp() { _inscreaseTemp = false; }

  void OnFrame() override {
    if (!_inscreaseTemp) return;
    float start = _tempAreaList.front().AreaValue.x;
    // One speed for all zones: from 300 down to 60 degrees in 8 seconds makes 30 a second.
    // _fryTime must not be 0.
    float speed = std::abs(start - _tempAreaList.back().AreaValue.y) / _fryTime;
    _angle = std::max(_angle - speed * ::Clock::DeltaTime(), _maxValue);
    Object().SetLocalAngles({0, 0, _angle});
    auto zone = std::ranges::find_if(_tempAreaList, [this](const TempArea& area) {
      // Here the upper angle belongs to the zone and the lower doesn't, so the starting angle
      // already lies in the first zone.
      return area.AreaValue.y < _angle && _angle <= area.AreaValue.x;
    });
    OnCheckingTemp.Raise(zone == _tempAreaList.end() ? DonutState::UnFry : zone->State);
  }

 private:
  std::vector<TempArea> _tempAreaList;
  float _maxValue = 0;  // the lowest angle
  float _fryTime = 1;
  bool _inscreaseTemp = false;
  float _angle = 0;

  BOOST_DESCRIBE_CLASS(TempKnob, (Component), (OnCheckingTemp, InscreaseTemp, SetFryTime, StopTemp), (),
                       (_tempAreaList, _maxValue, _fryTime))
};
CONTENT_TYPE(TempKnob);

// Runs down from the angle of its most time to the larger one of none.
class TimeKnob : public Component {
 public:
  void StartTime() {
    Show(_maxValue);
    _timeUpdate = true;
  }
  void StopTime() {
    _timeUpdate = false;
    Show(_minValue);
  }
  void SetFryTime(float seconds) { _fryTime = seconds; }

  // The angle grows while the time shrinks. With _maxValue 30, _minValue 270 and 12 seconds it
  // turns 20 degrees a second, and std::min holds it at 270.
  void OnFrame() override {
    if (_timeUpdate)
      Show(std::min(_angle + (_minValue - _maxValue) / _fryTime * ::Clock::DeltaTime(), _minValue));
  }

 private:
  void Show(float angle) {
    _angle = angle;
    Object().SetLocalAngles({0, 0, angle});
  }

  float _maxValue = 0;
  float _minValue = 0;
  float _fryTime = 1;
  bool _timeUpdate = false;
  float _angle = 0;

  BOOST_DESCRIBE_CLASS(TimeKnob, (Component), (StartTime, StopTime, SetFryTime), (),
                       (_maxValue, _minValue, _fryTime))
};
CONTENT_TYPE(TimeKnob);

// ---- The fryer

class DonutInFryer : public Component {
 public:
  // By one state, however far the target is.
  void ChangeNextState(DonutState target) {
    if (_donutState >= target) return;
    bool isRaw = _donutState == DonutState::UnFry;
    _donutState = isRaw ? DonutState::Ok : DonutState::Burn;
    if (isRaw) Scale(*_tfDonutHolder, 1.1f, 1);
    Fade(isRaw ? *_sprDonutOk : *_sprDonutBurn, 1, 1);
  }

  void ResetDonut() {
    // First, since a fade or a scale still running would write over the values set below.
    KillTweensBelow(*_tfDonutHolder);
    _donutState = DonutState::UnFry;
    _tfDonutHolder->SetScale(1);
    _sprDonutOk->SetAlpha(0);
    _sprDonutBurn->SetAlpha(0);
  }

 private:
  DonutState _donutState = DonutState::UnFry;
  Ref<SceneObject> _tfDonutHolder;
  Ref<Picture> _sprDonutOk;
  Ref<Picture> _sprDonutBurn;

  BOOST_DESCRIBE_CLASS(DonutInFryer, (Component), (), (), (_tfDonutHolder, _sprDonutOk, _sprDonutBurn))
};
CONTENT_TYPE(DonutInFryer);

class Fryer : public Component {
 public:
  Event<DonutState> OnChangeState;  // when the batch reaches a higher one

  // Has to be called before the net moves, as both directions set the drawing order of this
  // effect.
  void SetEffectFry(Ref<Effect> effect) { _fxFry = effect; }
  void StartTemp() {
    _tempBar->OnCheckingTemp.Add(this, &Fryer::CheckDonutState);
    _tempBar->InscreaseTemp();
  }
  void StopTemp() {
    _tempBar->OnCheckingTemp.Remove(this, &Fryer::CheckDonutState);
    _tempBar->StopTemp();
  }
  void ChangeDonutState(DonutState state) {
    for (const auto& donut : _donutList) donut->ChangeNextState(state);
  }
  // The batch's state goes back along with the doughnuts; if it stayed at Burn, CheckDonutState
  // would raise nothing for the new batch.
  void ResetDonut() {
    _currentState = DonutState::UnFry;
    for (const auto& donut : _donutList) donut->ResetDonut();
  }

  Tween MoveNetIn() {
    // Checked on each update of the way down, so the oil and the bubbles come to the front just as
    // the net passes the oil's height. Until then the net is drawn by the old order.
    auto dip = [this] {
      if (_tfNet->Position().y >= _tfChangeOil->Position().y) return;
      _sprOil->SetOrder(_oilInsideNetOrder);
      _fxFry->SetOrder(_oilInsideFXOrder);
    };
    _tfNet->SetPosition(_tfAboveFryer->Position().WithX(XAxisMoveOut()));
    return Sequence(*this)
        .Then(MoveX(*_tfNet, _tfAboveFryer->Position().x, 0.5f))
        .Then(MoveY(*_tfNet, _tfInsideFryer->Position().y, 0.5f).OnUpdate({this, dip}));
  }
  // Leaves to the left, where MoveNetIn starts, so the new batch seems to come from the same side.
  Tween MoveNetOut() { return LiftNet(XAxisMoveOut(), _oilBelowFXOrder); }
  // Leaves to the right with a finished batch. The effect is given the order it already has, so
  // only the oil changes.
  Tween MoveNetDone() { return LiftNet(XAxisMoveOutDone(), _fxFry->Order()); }

 private:
  static float XAxisMoveOut() { return Camera::Level().ViewToWorld({-0.5f, 0}).x; }
  static float XAxisMoveOutDone() { return Camera::Level().ViewToWorld({1.5f, 0}).x; }

  void CheckDonutState(DonutState state) {
    // The bar reports in every frame, but a state counts once: UnFry, Ok, Ok, Burn raises Ok and
    // Burn one time each.
    if (state <= _currentState) return;
    _currentState = state;
    OnChangeState.Raise(state);
  }

  Tween LiftNet(float toX, int effectOrder) {
    // Runs between the lift and the slide, when the net is clear of the oil; any earlier, the net
    // would show in front of oil it is still in.
    auto drain = [this, effectOrder] {
      _sprOil->SetOrder(_oilBelowNetOrder);
      _fxFry->SetOrder(effectOrder);
    };
    PlayIfAny(ESound::SFX_Donut_paper_detached_1);
    return Sequence(*this)
        .Then(MoveY(*_tfNet, _tfAboveFryer->Position().y, 0.5f))
        .Call({this, drain})
        .Then(MoveX(*_tfNet, toX, 0.5f));
  }

  std::vector<Ref<DonutInFryer>> _donutList;
  Ref<Picture> _sprOil;
  Ref<SceneObject> _tfNet;
  Ref<SceneObject> _tfAboveFryer;
  Ref<SceneObject> _tfChangeOil;  // below it, the oil lies over the net
  Ref<SceneObject> _tfInsideFryer;
  Ref<TempBar> _tempBar;
  int _oilInsideNetOrder = 10;
  int _oilBelowNetOrder = 3;
  int _oilInsideFXOrder = 100;
  int _oilBelowFXOrder = 3;
  Ref<Effect> _fxFry;
  DonutState _currentState = DonutState::UnFry;

  BOOST_DESCRIBE_CLASS(Fryer, (Component), (), (),
                       (_donutList, _sprOil, _tfNet, _tfAboveFryer, _tfChangeOil, _tfInsideFryer, _tempBar,
                        _oilInsideNetOrder, _oilBelowNetOrder, _oilInsideFXOrder, _oilBelowFXOrder))
};
CONTENT_TYPE(Fryer);

class OnOffButton : public Component {
 public:
  // The click removes the button's events before it calls back, so the callback can offer the next
  // click itself.
  void SetClickEvent(Callback<> callback) {
    ClickOnce(*_button2D, std::move(callback));
    _goMark->SetActive(true);
  }
  void SetActiveButton(bool isActive) { _button2D->SelfCollider2D().SetEnabled(isActive); }
  // Withdraws an offer that wasn't taken, and its mark with it.
  void RemoveAllEventsButton() {
    _button2D->RemoveAllEvents();
    _goMark->SetActive(false);
  }
  void TurnOn() { Switch(true, 0.141f); }
  void TurnOff() { Switch(false, -0.074f); }

 private:
  void Switch(bool isOn, float knobY) {
    PlayIfAny(ESound::SFX_BtnClick);
    Sizzle(isOn);
    MoveY(*_tfButton, knobY, 0.2f).Local();
    _goLightOn->SetActive(isOn);
    _goMark->SetActive(false);
  }
  static void Sizzle(bool isOn) {
    isOn ? AudioHelper::PlaySoundIfNotPlaying(ESound::SFX_Coal, true)
         : AudioManager::Instance().StopSound(ESound::SFX_Coal);
  }

  Ref<QoxCommon::Button2D> _button2D = ".";
  Ref<SceneObject> _tfButton;
  Ref<SceneObject> _goLightOn;
  Ref<SceneObject> _goMark;  // shown while a tap would count

  BOOST_DESCRIBE_CLASS(OnOffButton, (Component), (), (), (_button2D, _tfButton, _goLightOn, _goMark))
};
CONTENT_TYPE(OnOffButton);

// The fryer is switched on, and off once the doughnuts are golden. A burnt batch costs a heart and is
// replaced.
class HandleFryDonuts : public MiniStepBase {
 public:
  Event<> OnBurnt;

  void StartStep() override {
    MiniStepBase::StartStep();
    _fryer->SetEffectFry(_fxBubbleFry);
    _fryer->OnChangeState.Add(this, &HandleFryDonuts::CheckDonutState);
    auto offerSwitch = [this] {
      _onOffButton->SetActiveButton(true);
      _onOffButton->SetClickEvent({this, [this] { StartRoutine(Fry()); }});
    };
    _fryer->MoveNetIn().OnComplete({this, offerSwitch});
  }

  void OnFrame() override {
    if (_isBurn) CheckDonutInBurn();
  }

 private:
  // Starts the camera's move and its zoom together. Both take 0.5 seconds, so waiting for the
  // returned zoom covers the move too.
  Tween LookClosely(bool isClose) {
    CameraController& camera = CameraController::Instance();
    Vec3 at = isClose ? _tfCamZoomIn->Position() : Vec3();
    camera.DoPosition(at.x, at.y, 0.5f);
    return Zoom(camera.Camera(), isClose ? 3.3f : 5, 0.5f);
  }

  Task Fry() {
    _fxBubbleFry->Play();
    _onOffButton->TurnOn();
    // The heat starts after the camera has come close, so the player loses no time to the move.
    co_await LookClosely(true);
    if (_isShowTutorial)
      _tutorial->OnShowTutorial(TutorialType::BottomLeft,
                                "Turn off the fryer once the indicator is in the green zone",
                                _tfTutorialPos->Position());
    _fryer->StartTemp();
  }

  // Called once for each higher state. At Ok the doughnuts turn golden and the switch is offered.
  // Burn only starts the countdown: the doughnuts keep their look and the offer stands, so
  // switching off still succeeds during that time.
  void CheckDonutState(DonutState state) {
    _isBurn = state == DonutState::Burn;
    if (state != DonutState::Ok) return;
    _fryer->ChangeDonutState(state);
    _onOffButton->SetClickEvent({this, [this] { StartRoutine(TakeOut()); }});
  }

  Task TakeOut() {
    if (_isShowTutorial) _tutorial->OnHideTutorial();
    // Stops the countdown before the waits below, or a heart could be lost while the finished
    // batch is being lifted out.
    _isBurn = false;
    _fxBubbleFry->Stop();
    _onOffButton->TurnOff();
    HeartHandler::Instance().Correct();
    _fryer->StopTemp();
    co_await LookClosely(false);
    co_await _fryer->MoveNetDone();
    EndStep();
  }

  // Adds up the time spent in the burnt zone, and looks at the sum before adding. With a limit of
  // 3 and frames of 0.5 seconds, six frames fill it and the seventh takes the heart.
  void CheckDonutInBurn() {
    if (_currentBurnTime < _burnTimeToLoseHeart) {
      _currentBurnTime += ::Clock::DeltaTime();
      return;
    }
    HeartHandler::Instance().Wrong();
    // Cleared at once, so one burnt batch costs one heart while its replacement is on the way.
    _isBurn = false;
    _currentBurnTime = 0;
    _fryer->ChangeDonutState(DonutState::Burn);
    OnBurnt.Raise();
    StartRoutine(GetNewDonuts());
  }

  // The switch and the bubbles stay on throughout, so the new batch needs no click to start. The
  // doughnuts are reset between the two net moves, while they are out of view.
  Task GetNewDonuts() {
    // Drops the offer made at Ok; a click during the exchange would otherwise run TakeOut
    // alongside this. The new batch brings its own offer when it reaches Ok.
    _onOffButton->RemoveAllEventsButton();
    _fryer->StopTemp();
    co_await LookClosely(false);
    co_await _fryer->MoveNetOut();
    _fryer->ResetDonut();
    co_await _fryer->MoveNetIn();
    co_await LookClosely(true);
    _fryer->StartTemp();
  }

  Ref<Fryer> _fryer;
  Ref<OnOffButton> _onOffButton;
  Ref<Effect> _fxBubbleFry;
  Ref<SceneObject> _tfCamZoomIn;
  float _burnTimeToLoseHeart = 3;
  bool _isShowTutorial = false;
  Ref<TutorialHandle> _tutorial;
  Ref<SceneObject> _tfTutorialPos;
  float _currentBurnTime = 0;
  bool _isBurn = false;

  BOOST_DESCRIBE_CLASS(HandleFryDonuts, (MiniStepBase), (OnBurnt), (),
                       (_fryer, _onOffButton, _fxBubbleFry, _tfCamZoomIn, _burnTimeToLoseHeart,
                        _isShowTutorial, _tutorial, _tfTutorialPos))
};
CONTENT_TYPE(HandleFryDonuts);

}  // namespace DonutLevel
