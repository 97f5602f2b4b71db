#include "engine/draw/Effect.h"
#include "game/framework/AudioManager.h"
#include "game/kits/phase/DragAndDropByEventTrigger.h"
#include "game/kits/phase/DragObjectHelper.h"
#include "game/kits/phase/RetireTool.h"
#include "game/kits/phase/StepBasePhase2.h"
#include "game/shell/level/LevelManager.h"

namespace Tovari::TanghuluLevel {

// The syrup boils on from one of these into the next, so the sound belongs to neither's object.
class BoilingStep : public MiniStepBase {
 public:
  void OnEnabled() override { State().Add(this, &BoilingStep::CurLevelState_OnValueChanged); }
  void OnDisabled() override { State().Remove(this, &BoilingStep::CurLevelState_OnValueChanged); }

 protected:
  // Whether the syrup is to be heard while this step plays, and how loud.
  virtual bool Boils() const = 0;
  virtual float Volume() const = 0;
  void Boil() const { AudioManager::Instance().PlaySound(ESound::Tanghulu_Boiling, Volume(), 0, true); }
  static void StopBoiling() { AudioManager::Instance().StopSound(ESound::Tanghulu_Boiling); }

 private:
  static decltype(LevelManager::CurLevelState.OnValueChanged)& State() {
    return LevelManager::Instance().CurLevelState.OnValueChanged;
  }

  void CurLevelState_OnValueChanged(ELevelState state) {
    if (state == ELevelState::Pause || state == ELevelState::Lose) StopBoiling();
    if (state == ELevelState::Playing && stepState == ::StepState::Playing && Boils()) Boil();
  }

  BOOST_DESCRIBE_CLASS(BoilingStep, (MiniStepBase), (), (), ())
};
CONTENT_TYPE(BoilingStep);

// A drag that stays where it is, so that pressing it can be judged like any other pick.
class ButtonStove : public DragAndDropByEventTrigger {
 public:
  void OnHold() override {
    if (!canHoverUI && IsPointerOverUIObject()) return OnPointerUp();
    onDrag.Raise();
  }

  BOOST_DESCRIBE_CLASS(ButtonStove, (DragAndDropByEventTrigger), (), (), ())
};
CONTENT_TYPE(ButtonStove);

class CookSyrup : public BoilingStep {
 public:
  void SubcribeEventDrag() override { _buttonStove->onBeginDrag.Add(this, &CookSyrup::SwitchOn); }

 private:
  bool Boils() const override { return _isClickButton; }
  float Volume() const override { return 1; }

  void SwitchOn() {
    _buttonStove->SetActiveDrag(false);
    _buttonStove->RemoveAllEvent();
    Boil();
    _isClickButton = true;
    _fxBubble->Play();
    _goButtonOn->SetActive(true);
    Fade(*_sprSyrup, 1, _cookSyrupTime).OnComplete({this, &Step::EndStep});
  }

  Ref<ButtonStove> _buttonStove;
  Ref<SceneObject> _goButtonOn;
  Ref<Picture> _sprSyrup;
  float _cookSyrupTime = 0.5f;
  Ref<Effect> _fxBubble;
  bool _isClickButton = false;

  BOOST_DESCRIBE_CLASS(CookSyrup, (BoilingStep), (), (),
                       (_buttonStove, _goButtonOn, _sprSyrup, _cookSyrupTime, _fxBubble))
};
CONTENT_TYPE(CookSyrup);

// It also tells of each frame in which it is held outside the syrup.
class Spoon : public DragAndDropByEventTrigger {
 public:
  void SetCallbackNotStir(Callback<> action) { _onNotStir = std::move(action); }

  void CheckCollider() override {
    if (!detectCollider2D) return;
    DragAndDropByEventTrigger::CheckCollider();
    if (results.empty()) _onNotStir();
  }

 private:
  Callback<> _onNotStir;

  BOOST_DESCRIBE_CLASS(Spoon, (DragAndDropByEventTrigger), (), (), ())
};
CONTENT_TYPE(Spoon);

// Every frame in which the spoon moves in the syrup counts alike, however far it moves.
class StirSyrup : public BoilingStep {
 public:
  void StartStep() override {
    StopBoiling();
    Boil();
    ShakeEffect();
    BoilingStep::StartStep();
  }

  void ShakeEffect() {
    Sequence wiggle(*this);
    wiggle.Then(Turn(*_spoon, -5, 0.5f).Local().Ease(EEase::Linear).Loops(2, ELoop::BackAndForth)).Wait(0.2f);
    _shakeSequence = wiggle.Loops(-1, ELoop::BackAndForth);
  }

  void SubcribeEventDrag() override {
    _spoon->SetCallbackWithAction({this, &StirSyrup::Take}, {}, {this, &StirSyrup::LetGo});
    _spoon->SetCallbackNotStir({this, [this] { _goMask->SetActive(false); }});
    _spoon->SetCallbackDone({this, &StirSyrup::Stir});
  }

 private:
  bool Boils() const override { return !IsEnding(); }
  float Volume() const override { return 0.5f; }

  void ShowHeld(bool isHeld) {
    Turn(*_spoon, isHeld ? 50 : 0, 0.1f).Local();
    _goModelSpoon1->SetActive(!isHeld);
    _goModelSpoon2->SetActive(isHeld);
  }

  void Take() {
    _shakeSequence.Kill();
    ShowHeld(true);
    _previousPosition = _spoon->Position().XY();
  }

  void LetGo() {
    ShowHeld(false);
    _spoon->ResetPosition(true);
  }

  void Stir() {
    _goMask->SetActive(true);
    Vec2 position = _spoon->Position().XY();
    if ((position - _previousPosition).Length() < 1e-5f) return;
    _previousPosition = position;
    _currentProgressStir += _stirInscreaseAmount;
    _sprSyrup1->SetAlpha(Clamp01(_currentProgressStir));
    _sprSyrup2->SetAlpha(Clamp01(_currentProgressStir - 1));
    if (_currentProgressStir < _maxProgressStir) return;
    StopBoiling();
    _spoon->SetActiveDrag(false);
    _spoon->RemoveAllEvent();
    DragObjectHelper::FadeAway(*_spoon, 0.5f);  // with both of its models
    EndStep();
  }

  Ref<Spoon> _spoon;
  float _maxProgressStir = 2;
  float _currentProgressStir = 0;
  float _stirInscreaseAmount = 0.01f;
  Vec2 _previousPosition;
  Ref<Picture> _sprSyrup1;
  Ref<Picture> _sprSyrup2;
  Ref<SceneObject> _goModelSpoon1;  // at rest
  Ref<SceneObject> _goModelSpoon2;  // in the hand
  Ref<SceneObject> _goMask;
  Tween _shakeSequence;

  BOOST_DESCRIBE_CLASS(StirSyrup, (BoilingStep), (), (),
                       (_spoon, _maxProgressStir, _stirInscreaseAmount, _sprSyrup1, _sprSyrup2,
                        _goModelSpoon1, _goModelSpoon2, _goMask))
};
CONTENT_TYPE(StirSyrup);

class Brush : public DragAndDropByEventTrigger {
  BOOST_DESCRIBE_CLASS(Brush, (DragAndDropByEventTrigger), (), (), ())
};
CONTENT_TYPE(Brush);

class CookSugarSyrup : public StepBasePhase2 {
 public:
  // The brush of a coating step leans while it is held, and goes when that is over.
  void SubcribeScratchStep(MiniStepBase& miniStep) {
    if (!RetireToolAfter(miniStep, true)) return;
    Ref<DraggableObject> tool = miniStep.GetDraggableObject(0);
    tool->SetCallbackWithAction({this, [tool] { Turn(*tool, 50, 0.1f).Local(); }}, {},
                                {this, [tool] { Turn(*tool, 0, 0.1f).Local(); }});
  }

  BOOST_DESCRIBE_CLASS(CookSugarSyrup, (StepBasePhase2), (SubcribeScratchStep), (), ())
};
CONTENT_TYPE(CookSugarSyrup);

}  // namespace Tovari::TanghuluLevel
