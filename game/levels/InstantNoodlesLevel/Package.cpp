/*
 * Opens a package with two gestures: scissors are dragged to the start of the cut, and later a
 * swipe pulls the wrapping away. The scissors' step only notices the arrival, hides itself and
 * raises OnSnapItem. The group answers by running the cut with a twin pair, and only then lets the
 * swipe in. A transition follows, in whose callback the background is changed and both steps are
 * ended.
 */
#include "game/kits/common/LiesOn.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/common/TransitionWhenFree.h"
#include "game/kits/condition/SwipeDetector.h"
#include "game/kits/group/ConditionStepCustom.h"
#include "game/kits/group/GroupStep.h"
#include "game/shell/level/HeartHandler.h"

namespace Noodles {

// The scissors are brought to where the cut begins. The group does the rest, and ends this step.
class Scissors : public ConditionStepCustom {
 public:
  Event<> OnSnapItem;

  void StartStep() override {
    ConditionStepCustom::StartStep();
    // Both listeners are kept in _toolListeners, so that Finish can drop them together.
    _toolListeners.Add(&*_tool, _tool->OnBeginDrag, this, &Scissors::OnPicked);
    _toolListeners.Add(&*_tool, _tool->OnEndDrag, this, &Scissors::OnDropped);
  }

  void ShowTool() {
    HeartHandler::Instance().ReadyForNextStep();
    _tool->ResetStartPosition();
    if (_collider) _collider->SetEnabled(true);
    Log::Info("Set true");
  }

  // Snaps only while the tool is held: with the default distance, 0.9 is near enough and exactly 1
  // is not. The flag is cleared first, so one drag raises the event once.
  void OnFrame() override {
    if (!_isDragging || WayTo(*_tool, *_snapPosition) >= _distance) return;
    _isDragging = false;
    _tool->Disable();
    _tool->SetPosition(_snapPosition->Position() + _offset);
    Object().SetActive(false);
    // Raised last, when the dragged scissors are already hidden, so the listener can show the twin
    // in their stead.
    OnSnapItem.Raise();
  }

 protected:
  void Finish() override {
    _toolListeners.End();
    ConditionStepCustom::Finish();
  }

 private:
  void OnPicked() { _isDragging = true; }
  void OnDropped() { _isDragging = false; }

  Ref<Collider> _collider;
  Ref<SceneObject> _snapPosition;
  Vec3 _offset;
  float _distance = 1;
  bool _isDragging = false;
  Listeners _toolListeners;

  BOOST_DESCRIBE_CLASS(Scissors, (ConditionStepCustom), (OnSnapItem, ShowTool), (),
                       (_collider, _snapPosition, _offset, _distance))
};
CONTENT_TYPE(Scissors);

// The package is cut open, and a swipe pulls it off the noodles.
class Step1Noodles : public GroundStep {
 public:
  void StartStep() override {
    GroundStep::StartStep();
    Object().SetActive(true);
    // Both listeners are in place before the scissors are switched on, so their arrival cannot be
    // missed.
    _scissors->OnSnapItem.Add(this, [this] { Run(OnInterac()); });
    _swipeDetector->OnSwipe.Add(this, [this] { Run(OnSwipe()); });
    _scissors->Object().SetActive(true);
    // Off until the top is cut away, or the package could be pulled off while still closed.
    _swipeDetector->SetEnabled(false);
  }

 private:
  // The twin's travel and the turning of the top run side by side for one second. The fade adds
  // 0.2, so a swipe is accepted about 1.2 seconds after the scissors snap.
  Task OnInterac() {
    Log::Info(" Interac ");
    _tfScissors->SetActive(true);
    LoopSounds::Of(*this).Play(ESound::SFX_Cut_Cutting);
    PlayAnimationScissors();
    MoveY(*_tfScissors, 0.42f, 1).Local().OnComplete({this, &Step1Noodles::OnCutThrough});
    co_await Turn(*_noodlesTop, 90, 1);
    co_await Fade(*_noodlesTop, 0, 0.2f);
    _swipeDetector->SetEnabled(true);
  }

  // The blades turn in opposite directions: with the defaults to -15 and 15 degrees in 0.2 seconds
  // and back in another 0.2, over and over.
  void PlayAnimationScissors() {
    _sequence = Sequence(*this)
                    .Then(Turn(*_scissorsLeft, -_angle, _duration).Local().Ease(EEase::Linear))
                    .With(Turn(*_scissorsRight, _angle, _duration).Local().Ease(EEase::Linear))
                    .Loops(-1, ELoop::BackAndForth);
  }

  void OnCutThrough() {
    _tfScissors->SetActive(false);
    LoopSounds::Of(*this).Stop(ESound::SFX_Cut_Cutting);
  }

  Task OnSwipe() {
    AudioManager::Instance().PlaySound(ESound::SFX_Cat_Rustling);
    // Switched off before the first await, so a second swipe cannot start this coroutine again.
    _swipeDetector->SetEnabled(false);
    co_await MoveX(*_packageNoddles, 4, 0.8f).Local();
    co_await Fade(*_packageNoddles, 0, 0.2f);
    // The scene is changed in the callback and not here, so that the swap happens at the moment
    // the transition chooses.
    TransitionWhenFree(*this, _transitionSettings, {this, &Step1Noodles::OnCovered});
  }

  void OnCovered() {
    Log::Info("On End Step ");
    _background->SetImage(_spriteBg2);
    Object().SetActive(false);
    _scissors->EndStep();
    EndStep();
  }

  Ref<Scissors> _scissors;
  Ref<SwipeDetector> _swipeDetector;
  Ref<SceneObject> _tfScissors;  // the twin that cuts
  Ref<SceneObject> _scissorsLeft;
  Ref<SceneObject> _scissorsRight;
  float _angle = 15;
  float _duration = 0.2f;
  Ref<Picture> _noodlesTop;
  Ref<Picture> _packageNoddles;
  TransitionSettings _transitionSettings;
  Ref<Picture> _background;
  Image _spriteBg2;
  Tween _sequence;

  BOOST_DESCRIBE_CLASS(Step1Noodles, (GroundStep), (), (),
                       (_scissors, _swipeDetector, _tfScissors, _scissorsLeft, _scissorsRight, _angle,
                        _duration, _noodlesTop, _packageNoddles, _transitionSettings, _background,
                        _spriteBg2))
};
CONTENT_TYPE(Step1Noodles);

}  // namespace Noodles
