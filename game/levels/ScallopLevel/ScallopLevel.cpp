/*
 * Runs a cooking level in which a shell is cut open, peanuts are pounded and scallops are grilled,
 * with one step class for each job. A step hooks its listeners up in StartStep, lets the player's
 * input drive animations or counters, and calls EndStep once its own condition is met. Finish then
 * takes the input away. Cutting ends with the end event of its animation, pounding with the last
 * look of the peanuts, and grilling with enough time spent at the right heat. The level object
 * sets the camera and plays the ending.
 */
#include "engine/motion/Clip.h"
#include "engine/scene/Clock.h"
#include "engine/touch/Pointer.h"
#include "game/kits/common/CrossFade.h"
#include "game/kits/common/SoundNamed.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/controls/ButtonObject.h"
#include "game/kits/controls/ProgressGrill.h"
#include "game/kits/cutscene/AnimationRelays.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/VibrationManager.h"

namespace LevelScallop {

using Vessar::ConditionStep;

// A scallop is opened and rinsed, topped with peanuts in onion oil, and grilled over fanned coals.
class ScallopLevel : public GameLevel {
 public:
  void OnWake() override {
    CameraController::Instance().SetPosition(0, 0);
    CameraController::Instance().SetSizeHasClamp(10, true);
  }

  void EndLevel() override {
    _fxSparkle->Play();
    PlayIfAny(ESound::SFX_Blink);
    LevelManager::Instance().WinLevel(1);
  }

 private:
  Ref<Effect> _fxSparkle;

  // The macro takes the bases first and then the public, protected and private members, so a new
  // field belongs in the list that matches its access.
  BOOST_DESCRIBE_CLASS(ScallopLevel, (GameLevel), (), (), (_fxSparkle))
};
CONTENT_TYPE(ScallopLevel);

// The knife works its way round the shell, and rests while the finger that holds it does.
class StepCutSeashell : public ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    // The end of the clip is what finishes the cutting; the button listeners below merely set a
    // flag that OnFrame reads.
    _listeners.Add(&*_animationEventHandler, _animationEventHandler->OnEndEvent, this,
                   [this] { Run(TakeShellAway()); });
    _listeners.Add(&*_buttonObject, _buttonObject->OnButtonPressed, this, [this] { _isCutting = true; });
    _listeners.Add(&*_buttonObject, _buttonObject->OnButtonReleased, this, [this] { _isCutting = false; });
    _buttonObject->SetInteractable(true);
    // With speed 0 the clip stands at its start until OnFrame sees the pointer move.
    _animator->SetSpeed(0);
    _animator->Play("Cut");
    _seashellTween = Wobble().Loops(-1).Paused();
  }

  void OnFrame() override {
    if (stepState != ::StepState::Playing || !_isCutting) return;
    // The distance is taken from the last movement that counted, not from the last frame, so slow
    // drift adds up: two frames of 0.000006 each make 0.000012 and pass the limit.
    bool isMoving = (Pointer::Position() - _lastPosition).Length() >= 0.00001f;
    _animator->SetSpeed(isMoving ? 1 : 0);
    isMoving ? _seashellTween.Resume() : _seashellTween.Pause();
    if (isMoving) _lastPosition = Pointer::Position();
  }

  // The knife has been all round: the rest goes by itself.
  void OpenLid() {
    // A cleared flag makes OnFrame return early; otherwise a resting finger would set the speed
    // back to 0 and the end event would not come.
    _isCutting = false;
    _buttonObject->SetInteractable(false);
    _animator->SetSpeed(1);
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    _listeners.End();
  }

 private:
  Tween Wobble() { return PunchAngle(*_seashell, 1, 1, 5, 1); }

  Task TakeShellAway() {
    // The looping wobble has to go first, or it would turn the shell together with the single one
    // awaited next.
    _seashellTween.Kill();
    _knife->SetActive(false);
    co_await Wobble();
    co_await MoveX(*_seashell, 15, 1);
    _seashell->SetActive(false);
    EndStep();
  }

  Ref<ButtonObject> _buttonObject;
  Ref<ClipPlayer> _animator;
  Ref<AnimationEventHandler> _animationEventHandler;
  Ref<SceneObject> _seashell;
  Ref<SceneObject> _knife;
  bool _isCutting = false;
  Vec2 _lastPosition;
  Tween _seashellTween;
  Listeners _listeners;

  BOOST_DESCRIBE_CLASS(StepCutSeashell, (ConditionStep), (OpenLid), (),
                       (_buttonObject, _animator, _animationEventHandler, _seashell, _knife))
};
CONTENT_TYPE(StepCutSeashell);

// Each stroke of the pestle makes the peanuts finer.
class StepPoundingPeanut : public ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    _poundButton->SetInteractable(true);
    // The handle is kept because Finish needs it to remove this lambda.
    _stroke = _poundButton->OnButtonPressed.Add(this, [this] { Run(Pound()); });
  }

 protected:
  // The base Finish is not called here but at the end of TakePestleAway, so the step is closed
  // once the pestle has left the picture.
  void Finish() override {
    _poundButton->SetInteractable(false);
    _poundButton->OnButtonPressed.Remove(_stroke);
    KillTweens(*_pestle);
    Run(TakePestleAway());
  }

 private:
  Task Pound() {
    // The button is off during a stroke. A second press would start from a lowered pestle and move
    // the count on twice.
    _poundButton->SetInteractable(false);
    // Two loops go down by 1 and back up, so a pestle at height 3 goes to 2 and ends at 3. The
    // peanuts change after that.
    co_await MoveY(*_pestle, _pestle->LocalPosition().y - 1, 0.2f).Local().Loops(2, ELoop::BackAndForth);
    _peanutObjects.at(_peanutCount)->SetActive(false);
    _peanutObjects.at(++_peanutCount)->SetActive(true);
    // The count is the index of the look now shown. With four looks it goes 1, 2, 3, and as 3 < 3
    // fails, the third stroke ends the step. The list needs at least two entries, since at()
    // throws on the first stroke otherwise.
    _peanutCount < std::ssize(_peanutObjects) - 1 ? _poundButton->SetInteractable(true) : EndStep();
  }

  Task TakePestleAway() {
    co_await Turn(*_pestle, -90, 0.5f).Local().Delay(0.1f);
    co_await MoveX(*_pestle, 15, 0.6f);
    _pestle->SetActive(false);
    ConditionStep::Finish();
  }

  Ref<ButtonObject> _poundButton;
  Ref<SceneObject> _pestle;
  std::vector<Ref<SceneObject>> _peanutObjects;
  int _peanutCount = 0;
  Listener _stroke;

  BOOST_DESCRIBE_CLASS(StepPoundingPeanut, (ConditionStep), (), (), (_poundButton, _pestle, _peanutObjects))
};
CONTENT_TYPE(StepPoundingPeanut);

// The scallops brown while the fan keeps the heat right.
class StepGrilling : public ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    _fanButton->SetInteractable(true);
    _fanButton->OnButtonPressed.Add(this, &StepGrilling::OnButtonPressedCallback);
    _progressGrill->Object().SetActive(true);
    _progressGrill->OnProgress.Add(this, &StepGrilling::OnCheckProgress);
    _progressGrill->SetBarNormalized(0.5f);
    // The bar can be seen at half from the start, but the gauge itself is switched on after this
    // delay.
    After(kFirstLook, [this] { _progressGrill->SetActive(true); });
    SetupSequence();
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    _fanButton->SetInteractable(false);
    _fanButton->OnButtonPressed.Remove(this, &StepGrilling::OnButtonPressedCallback);
    _fxSmoke->Stop();
    _fxSmokeBurn->Stop();
  }

 private:
  // The browning lasts as long as the good heat that is needed. Both advance in valid updates and
  // stand still in the others, so the fade and the step end at about the same time.
  void SetupSequence() { _sequence = CrossFade(*this, _fadeOutList, _fadeInList, _maxGrillTime).Paused(); }

  void OnButtonPressedCallback() {
    // Presses during the squash of the fan are dropped. It takes 0.1 s each way, so the gauge gets
    // at most one push in about 0.2 s.
    if (std::exchange(_isFanning, true)) return;
    PlayIfAny(ESound::SFX_Fanning);
    VibrationManager::Instance().Vibrate(150);
    KillTweens(*_fanModel);
    ScaleY(*_fanModel, _fanModel->Scale().y * 0.9f, 0.1f)
        .Loops(2, ELoop::BackAndForth)
        .OnComplete({this, [this] { _isFanning = false; }});
    _progressGrill->Add();
  }

  void OnCheckProgress(float value, bool isUpdate) {
    for (const auto& smoke : {_fxSmoke, _fxSmokeBurn}) smoke->Object().SetScale(value);
    // Calls that are not updates set the size of the smoke but count no time.
    if (!isUpdate) return;
    if (_progressGrill->IsValid()) {
      ChangeSmoke(*_fxSmoke, *_fxSmokeBurn);
      _sequence.Resume();
      _currentGrillTime += Clock::DeltaTime();
      // Wrong time must be unbroken, while good time adds up over breaks. With a limit of 2, 1.5 s
      // wrong, one good update and 1.5 s wrong bring no punishment.
      _currentGrillWrongTime = 0;
      CheckProgressDone();
    } else {
      ChangeSmoke(*_fxSmokeBurn, *_fxSmoke);
      _sequence.Pause();
      _currentGrillWrongTime += Clock::DeltaTime();
      CheckProgressWrong();
    }
  }

  void CheckProgressDone() {
    if (_currentGrillTime < _maxGrillTime) return;
    // The listener goes before EndStep, so a later progress call can't end the step again.
    _progressGrill->OnProgress.Remove(this, &StepGrilling::OnCheckProgress);
    _progressGrill->Object().SetActive(false);
    _fanObject->SetActive(false);
    EndStep();
    Log::Info("Grilling done!");
  }

  void CheckProgressWrong() {
    if (_currentGrillWrongTime < _maxGrillWrongTime) return;
    // Counting starts afresh, so heat that stays wrong is punished again after each further
    // _maxGrillWrongTime.
    _currentGrillWrongTime = 0;
    _progressGrill->Punish();
  }

  static constexpr float kFirstLook = 1.5f;  // the cover opens meanwhile

  Ref<ButtonObject> _fanButton;
  Ref<SceneObject> _fanObject;
  Ref<SceneObject> _fanModel;
  Ref<Effect> _fxSmoke;
  Ref<Effect> _fxSmokeBurn;
  Ref<ProgressGrill> _progressGrill;
  float _maxGrillTime = 5;
  float _maxGrillWrongTime = 2;
  std::vector<Ref<Picture>> _fadeInList;
  std::vector<Ref<Picture>> _fadeOutList;
  bool _isFanning = false;
  float _currentGrillTime = 0;
  float _currentGrillWrongTime = 0;
  Tween _sequence;

  BOOST_DESCRIBE_CLASS(StepGrilling, (ConditionStep), (), (),
                       (_fanButton, _fanObject, _fanModel, _fxSmoke, _fxSmokeBurn, _progressGrill,
                        _maxGrillTime, _maxGrillWrongTime, _fadeInList, _fadeOutList))
};
CONTENT_TYPE(StepGrilling);

}  // namespace LevelScallop
