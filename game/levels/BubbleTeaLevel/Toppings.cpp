/*
 * Runs five steps that do not call one another: a change of scene, a box opened, a bag cut, a tool
 * that carries toppings, and a pour that plays by itself. In each, StartStep sets things going and
 * hands over callbacks or listeners, and these lead through tweens or coroutines to EndStep.
 * Listeners added in StartStep are taken off in Finish. The box, the bag and the pour also stop
 * their sound when the step is disabled or torn down, since it may be left halfway.
 */
#include "engine/base/Log.h"
#include "engine/motion/TweenPlayer.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/CrossFade.h"
#include "game/kits/common/LiesOn.h"
#include "game/kits/common/PlaySound.h"
#include "game/kits/common/TransitionWhenFree.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/condition/Draggable.h"
#include "game/shell/level/CameraController.h"

// The pearls are unpacked, and the glass gets its toppings.
namespace Cooking::LevelBoba {

// Hands TransitionWhenFree two callbacks, one that swaps the scenes and one that ends the step,
// and does no timing of its own.
class StepShowPhase : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    TransitionWhenFree(*this, _transitionSettings, {this, &StepShowPhase::Swap},
                       {this, &StepShowPhase::EndStep});
  }

 private:
  void Swap() {
    _beforePhase->SetActive(false);
    _afterPhase->SetActive(true);
  }

  TransitionSettings _transitionSettings;
  Ref<SceneObject> _beforePhase, _afterPhase;

  BOOST_DESCRIBE_CLASS(StepShowPhase, (Vessar::ConditionStep), (), (),
                       (_transitionSettings, _beforePhase, _afterPhase))
};
CONTENT_TYPE(StepShowPhase);

// Waits for the cutter, which the template starts.
class StepOpenBox : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    _cutterAnim->OnComplete.Add(this, &StepOpenBox::Open);
    _lineCut->SetActive(true);
    AudioManager::Instance().PlaySound(ESound::SFX_Donut_paper_detached_1);
  }

  void OnDisabled() override { AudioManager::Instance().StopSound(ESound::SFX_Donut_paper_detached_1); }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    _cutterAnim->OnComplete.Remove(this, &StepOpenBox::Open);
    _openBox->SetActive(false);
  }

 private:
  void Open() {
    _closedBox->SetActive(false);
    _openBox->SetActive(true);
    _shadow->SetActive(false);
    AudioManager::Instance().PlaySound(ESound::SFX_Place);
    // There is no By here, so -15 is a place and not a distance. With 1.2 seconds of delay and 1
    // of travel, the step ends 2.2 seconds after the box opens.
    MoveX(*_openBox, -15, 1).Delay(1.2f).OnComplete({this, &StepOpenBox::EndStep});
  }

  Ref<SceneObject> _lineCut, _closedBox, _openBox, _shadow;
  Ref<TweenPlayer> _cutterAnim;

  BOOST_DESCRIBE_CLASS(StepOpenBox, (Vessar::ConditionStep), (), (),
                       (_lineCut, _closedBox, _openBox, _shadow, _cutterAnim))
};
CONTENT_TYPE(StepOpenBox);

// Scissors are brought to the bag, where a pair that moves by itself takes their place.
class StepCutBag : public Step {
 public:
  void InitStep() override {
    Step::InitStep();
    _draggable->SetCantBack();
  }

  void StartStep() override {
    Step::StartStep();
    _goBag->SetActive(true);
    _draggable->SetCanBack();
    // Home becomes the place where the scissors stand as the step starts.
    _draggable->ResetStartPosition();
    _scissorsAnim->OnComplete.Add(this, &StepCutBag::OnCut);
  }

  void OnFrame() override {
    if (stepState != ::StepState::Playing || !_draggable->IsDragging()) return;
    if (CameraController::IsWithinBounds(*_targetSr) || LiesOn(*_draggable, *_targetSr)) Run(Cut());
  }

  // Untie stops this sound too, but a teardown in the middle of the cut comes before that.
  void OnTeardown() override { AudioManager::Instance().StopSound(ESound::SFX_Cut_Cutting); }

 protected:
  void Finish() override {
    Step::Finish();
    _goBag->SetActive(false);
    _scissorsAnim->OnComplete.Remove(this, &StepCutBag::OnCut);
  }

 private:
  Task Cut() {
    _targetSr->Object().SetActive(false);
    Log::Info("Cut bag");
    // Taken out of the player's hand before the glide, so that dragging does not pull against it.
    _draggable->SetInteractable(false);
    co_await Move(*_draggable, _scissorsAnim->Position(), 0.36f);
    _lineCut->SetActive(false);
    _draggable->Object().SetActive(false);
    // Sent home only once it is hidden, so the way back is not seen.
    _draggable->ReturnToStartPosition();
    // Nothing in this step calls Play on this pair: it is switched on, and its OnComplete then
    // brings OnCut.
    _scissorsAnim->Object().SetActive(true);
    _bagTightAnim->Play();
    AudioManager::Instance().PlaySound(ESound::SFX_Cut_Cutting, 1, 0.1f, true);
  }

  void OnCut() { Run(Untie()); }

  // Fade, move and pause follow one another, so the step ends 0.36 + 1 + 0.5 = 1.86 seconds after
  // the cut.
  Task Untie() {
    _scissorsAnim->Object().SetActive(false);
    AudioManager::Instance().StopSound(ESound::SFX_Cut_Cutting);
    co_await Fade(*_bagTightSr, 0, 0.36f);
    co_await MoveY(*_tightCut, 2, 1).By();
    co_await RealSeconds(0.5);
    EndStep();
  }

  Ref<Vessar::Draggable> _draggable;
  Ref<Picture> _targetSr, _bagTightSr;
  Ref<TweenPlayer> _scissorsAnim, _bagTightAnim;
  Ref<SceneObject> _lineCut, _tightCut, _goBag;

  BOOST_DESCRIBE_CLASS(StepCutBag, (Step), (), (),
                       (_draggable, _targetSr, _scissorsAnim, _lineCut, _bagTightAnim, _bagTightSr, _tightCut,
                        _goBag))
};
CONTENT_TYPE(StepCutBag);

// One tool brings the toppings to the cup, one at a time and in any order.
class StepPourToppings : public Vessar::ConditionStep {
 public:
  // One topping with its three pictures: at the source, on the tool and in the cup. Place hides
  // the first two and shows the third.
  struct ToppingInfor {
    Ref<Picture> TargetSr;  // where it is scooped
    Ref<Picture> ToppingInTool;
    Ref<Picture> EquipObject;  // in the cup
    bool IsEquipped = false;
    Ref<PlaySound> PickSound, PlaceSound;
    BOOST_DESCRIBE_CLASS(ToppingInfor, (),
                         (TargetSr, ToppingInTool, EquipObject, IsEquipped, PickSound, PlaceSound), (), ())
  };

  void InitStep() override {
    Step::InitStep();
    _draggable->SetCantBack();
  }

  void StartStep() override {
    ConditionStep::StartStep();
    _draggable->SetCanBack();
    _draggable->ResetStartPosition();
    _listeners.Add(&*_draggable, _draggable->OnBeginDrag, this, &StepPourToppings::OnPicked);
    _listeners.Add(&*_draggable, _draggable->OnEndDrag, this, &StepPourToppings::OnReleased);
  }

  void OnFrame() override {
    if (stepState != ::StepState::Playing || !_draggable->IsDragging() || IsFull()) return;
    // A loaded tool looks only at the cup, and an empty one only at sources that are not used up,
    // so one topping cannot be scooped on top of another.
    if (_currentToppingInfor) {
      if (IsTipIn(*_targetCupSr)) Run(Place());
      return;
    }
    auto found = std::ranges::find_if(_toppings, [this](const ToppingInfor& topping) {
      return !topping.IsEquipped && IsTipIn(*topping.TargetSr);
    });
    if (found != _toppings.end()) Run(Pickup(&*found));
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    _listeners.End();
  }

 private:
  // An empty list counts as full from the start (0 >= 0), and OnFrame then picks nothing up.
  bool IsFull() const { return _count >= std::ssize(_toppings); }
  bool IsTipIn(const Picture& area) const {
    return CameraController::IsWithinBounds(area, _checkPos->Position());
  }

  Tween Tilt(float angle) {
    // A quick pick and release would otherwise leave two turns pulling at the same angle.
    KillTweens(*_draggable);
    return Turn(*_draggable, angle, 0.2f).Local();
  }

  void OnPicked() {
    Tilt(_rotateAngle);
    if (_pickToolSound) _pickToolSound->Play();
  }

  // What it carries is lost, and can be scooped again.
  void OnReleased() {
    Tilt(0);
    // SendHome raises this event as well. Place has emptied the pointer by then, so that call only
    // turns the tool back to 0. A release with the tip over the cup keeps the load.
    if (!_currentToppingInfor || IsTipIn(*_targetCupSr)) return;
    std::exchange(_currentToppingInfor, nullptr)->ToppingInTool->Object().SetActive(false);
  }

  Task Pickup(ToppingInfor* topping) {
    // Set before the first wait, so that OnFrame does not start another scoop during the tilt.
    // With the default angle the tool goes from 125 to 140 and back.
    _currentToppingInfor = topping;
    co_await Tilt(_rotateAngle + 15);
    if (topping->PickSound) topping->PickSound->Play();
    topping->ToppingInTool->Object().SetActive(true);
    Turn(*_draggable, _rotateAngle, 0.2f).Local();
  }

  Task Place() {
    // Emptied first, so that the next frame does not place the same load again; the local keeps it
    // for the rest of the pour.
    ToppingInfor* topping = std::exchange(_currentToppingInfor, nullptr);
    const float angle = _targetToolPos->Angle();
    // The tool now moves by itself, and must not be sent home by a release.
    _draggable->SetCantBack();
    _draggable->SetInteractable(false);
    Turn(*_draggable, angle, 0.3f);
    co_await Move(*_draggable, _targetToolPos->Position(), 0.3f);
    // Counted before SendHome reads it: with three toppings, the third makes IsFull true (3 >= 3).
    ++_count;
    // This timer runs beside the two tilts below. They take 0.2 seconds each, so the tool is back
    // at `angle` after about 0.4 and leaves at 0.5, with the topping already in the cup.
    After(0.5f, [this] { SendHome(); });
    co_await Turn(*_draggable, angle + 15, 0.2f).Local();
    if (topping->PlaceSound) topping->PlaceSound->Play();
    Turn(*_draggable, angle, 0.2f).Local();
    topping->ToppingInTool->Object().SetActive(false);
    topping->EquipObject->Object().SetActive(true);
    topping->IsEquipped = true;
    topping->TargetSr->Object().SetActive(false);
  }

  void SendHome() {
    _draggable->SetCanBack();
    // Raised before the return, because OnReleased kills the tool's tweens and could stop a glide
    // that had already begun.
    _draggable->OnEndDrag.Raise();
    // After the last topping the tool stays out of reach, and the step ends without waiting for it
    // to get home.
    _draggable->ReturnToStartPosition({this, [this] { _draggable->SetInteractable(!IsFull()); }});
    if (IsFull()) EndStep();
  }

  Ref<PlaySound> _pickToolSound;
  Ref<Vessar::Draggable> _draggable;
  Ref<SceneObject> _checkPos;  // the tool's tip
  Ref<SceneObject> _targetToolPos;
  Ref<Picture> _targetCupSr;
  float _rotateAngle = 125;
  // Pickup and Place hold pointers into this vector, so it must not grow or shrink while the step
  // runs.
  std::vector<ToppingInfor> _toppings;
  int _count = 0;
  ToppingInfor* _currentToppingInfor = nullptr;  // the tool's load: one of `_toppings`
  Listeners _listeners;

  BOOST_DESCRIBE_CLASS(StepPourToppings, (Vessar::ConditionStep), (), (),
                       (_pickToolSound, _draggable, _checkPos, _targetToolPos, _targetCupSr, _rotateAngle,
                        _toppings))
};
CONTENT_TYPE(StepPourToppings);

// The glass is topped up, by itself.
class StepPourMilkTea : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    // The stages fade into one another in turn, and EndStep waits for the last of them.
    _pouringSequence = Sequence(*this)
                           .Then(CrossFade(*this, _beforeToppings, _phase1, 1))
                           .Then(CrossFade(*this, _phase1, _phase2, 1))
                           .Then(CrossFade(*this, _phase2, _phase3, 1))
                           .OnComplete({this, &StepPourMilkTea::EndStep});
    _soundPouring->Play();
  }

  void OnDisabled() override {
    // The member is emptied as the tween is killed, so a later call finds no old sequence in it.
    std::exchange(_pouringSequence, {}).Kill();
    if (_soundPouring) _soundPouring->Stop();
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    _soundPouring->Stop();
    _soundPouring->Object().SetActive(false);
  }

 private:
  Ref<PlaySound> _soundPouring;
  std::vector<Ref<Picture>> _beforeToppings, _phase1, _phase2, _phase3;
  Tween _pouringSequence;

  BOOST_DESCRIBE_CLASS(StepPourMilkTea, (Vessar::ConditionStep), (), (),
                       (_soundPouring, _beforeToppings, _phase1, _phase2, _phase3))
};
CONTENT_TYPE(StepPourMilkTea);

}  // namespace Cooking::LevelBoba
