/*
 * Cooks the syrup: the stove is switched on, the sugar melts, and the spoon stirs it until it is
 * done. The boiling sound starts in CookSyrup, is restarted more softly by StirSyrup and is
 * stopped when the stirring is complete, so these steps have to run in that order. The spoon
 * reports through callbacks, with one for being in the syrup and another for being outside it. The
 * last class gives the brush of a coating step its lean and its retirement.
 */
#include "engine/draw/Effect.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/PerFrame.h"
#include "game/kits/phase/DragAndDropByEventTrigger.h"
#include "game/kits/phase/DragObjectHelper.h"
#include "game/kits/phase/RetireTool.h"
#include "game/kits/phase/StepBasePhase2.h"

namespace Tovari::TanghuluLevel {

namespace {

// The syrup boils on from one step into the next, so the sound belongs to neither's object.
void Boil(float volume) { AudioManager::Instance().PlaySound(ESound::Tanghulu_Boiling, volume, 0, true); }
void StopBoiling() { AudioManager::Instance().StopSound(ESound::Tanghulu_Boiling); }

}  // namespace

// A drag that stays where it is, so that pressing it can be judged like any other pick.
class ButtonStove : public DragAndDropByEventTrigger {
 public:
  // Holding raises the drag event but moves nothing, so the knob stays in place. If the finger
  // slides onto the interface, the hold ends as if it had been let go, unless canHoverUI allows
  // it.
  void OnHold() override {
    if (!canHoverUI && IsPointerOverUIObject()) return OnPointerUp();
    onDrag.Raise();
  }

  BOOST_DESCRIBE_CLASS(ButtonStove, (DragAndDropByEventTrigger), (), (), ())
};
CONTENT_TYPE(ButtonStove);

class CookSyrup : public MiniStepBase {
 public:
  void SubcribeEventDrag() override { _buttonStove->onBeginDrag.Add(this, &CookSyrup::SwitchOn); }

 private:
  void SwitchOn() {
    // The knob works once. Without these two lines a second press during the fade would start the
    // cooking again and end the step twice.
    _buttonStove->SetActiveDrag(false);
    _buttonStove->RemoveAllEvent();
    Boil(1);
    _fxBubble->Play();
    _goButtonOn->SetActive(true);
    // The step ends with the fade, but the sound is left running for the stirring step to take
    // over.
    Fade(*_sprSyrup, 1, _cookSyrupTime).OnComplete({this, &Step::EndStep});
  }

  Ref<ButtonStove> _buttonStove;
  Ref<SceneObject> _goButtonOn;
  Ref<Picture> _sprSyrup;
  float _cookSyrupTime = 0.5f;
  Ref<Effect> _fxBubble;

  BOOST_DESCRIBE_CLASS(CookSyrup, (MiniStepBase), (), (),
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
    // Read after the base check, so that it tells of this frame's colliders and not of the last
    // one's.
    if (results.empty()) _onNotStir();
  }

 private:
  Callback<> _onNotStir;

  BOOST_DESCRIBE_CLASS(Spoon, (DragAndDropByEventTrigger), (), (), ())
};
CONTENT_TYPE(Spoon);

// The time in which the spoon moves in the syrup counts, however far it moves.
class StirSyrup : public MiniStepBase {
 public:
  void StartStep() override {
    // The sound is stopped and started again to bring it from full volume down to half.
    StopBoiling();
    Boil(0.5f);
    ShakeEffect();
    MiniStepBase::StartStep();
  }

  void ShakeEffect() {
    Sequence wiggle(*this);
    wiggle.Then(Turn(*_spoon, -5, 0.5f).Local().Ease(EEase::Linear).Loops(2, ELoop::BackAndForth)).Wait(0.2f);
    // This wiggle invites the player to take the spoon and repeats until Take() kills it. It isn't
    // started again when the spoon is let go.
    _shakeSequence = wiggle.Loops(-1, ELoop::BackAndForth);
  }

  void SubcribeEventDrag() override {
    _spoon->SetCallbackWithAction({this, &StirSyrup::Take}, {}, {this, &StirSyrup::LetGo});
    _spoon->SetCallbackNotStir({this, [this] { _goMask->SetActive(false); }});
    _spoon->SetCallbackDone({this, &StirSyrup::Stir});
  }

 private:
  void ShowHeld(bool isHeld) {
    Turn(*_spoon, isHeld ? 50 : 0, 0.1f).Local();
    _goModelSpoon1->SetActive(!isHeld);
    _goModelSpoon2->SetActive(isHeld);
  }

  void Take() {
    _shakeSequence.Kill();
    ShowHeld(true);
    // The spoon's place at the pick is the first point to measure from, so resting it in the syrup
    // without moving adds nothing.
    _previousPosition = _spoon->Position().XY();
  }

  void LetGo() {
    ShowHeld(false);
    _spoon->ResetPosition(true);
  }

  void Stir() {
    _goMask->SetActive(true);
    Vec2 position = _spoon->Position().XY();
    // A still spoon adds nothing. The old position is kept in that case, so very slow movement
    // adds up over several frames until it counts.
    if ((position - _previousPosition).Length() < 1e-5f) return;
    _previousPosition = position;
    _currentProgressStir += PerFrame(_stirInscreaseAmount);
    // The two pictures appear one after the other. At a progress of 1.5 the first is fully visible
    // and the second half visible; at 2, the default maximum, both are full and the stirring ends.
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

  BOOST_DESCRIBE_CLASS(StirSyrup, (MiniStepBase), (), (),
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
    // If the tool can't be retired for this step, the brush gets no lean either. The callbacks
    // below hold their own reference to the tool, because they run long after this call has
    // returned.
    if (!RetireToolAfter(miniStep, true)) return;
    Ref<DraggableObject> tool = miniStep.GetDraggableObject(0);
    tool->SetCallbackWithAction({this, [tool] { Turn(*tool, 50, 0.1f).Local(); }}, {},
                                {this, [tool] { Turn(*tool, 0, 0.1f).Local(); }});
  }

  BOOST_DESCRIBE_CLASS(CookSugarSyrup, (StepBasePhase2), (SubcribeScratchStep), (), ())
};
CONTENT_TYPE(CookSugarSyrup);

}  // namespace Tovari::TanghuluLevel
