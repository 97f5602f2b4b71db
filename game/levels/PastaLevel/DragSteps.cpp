/*
 * Handles the steps in which the player carries something to a place: pouring, covering, placing,
 * scooping and stirring. The base steps report the start and end of a drag or a completed move,
 * and the overrides here test the place and exchange scene objects. Where several things are
 * placed, PlaceDragged does the exchange and the counting, and the caller decides what follows.
 * Pouring and stirring go on in a cross-fade, whose end triggers the next part. Tools that are
 * tilted in the hand are straightened when let go.
 */
#include "engine/motion/TweenPlayer.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/CrossFade.h"
#include "game/kits/controls/ButtonObject.h"
#include "game/kits/placing/StepDraggableToTarget.h"

// The steps in which something is carried.
namespace Cooking::LevelPasta {

namespace {

// An earlier turn is killed first, so that two tweens never pull the tool towards different
// angles.
void Tilt(SceneObject& tool, float angle) {
  KillTweens(tool);
  Turn(tool, angle, 0.2f).Local();
}

// Sets the angle at once. A tilt still under way has to be killed before it, or it would go on
// turning the tool after it was straightened.
void Straighten(SceneObject& tool) {
  KillTweens(tool);
  tool.SetLocalAngles({});
}

}  // namespace

// A bottle is brought over the pot and pours by itself. One with a cap is opened first.
class StepPourWater : public StepDraggableToTarget {
 public:
  void StartStep() override {
    StepDraggableToTarget::StartStep();
    // The cap is optional, but a bottle that has one also needs its capAnimation.
    if (!_buttonCap) return;
    _buttonCap->OnButtonPressed.Add(this, &StepPourWater::OpenCap);
    capAnimation->OnComplete.Add(this, &StepPourWater::OnCapOpened);
    _buttonCap->SetInteractable(true);
    // Comes after the base start, so that the bottle stays locked until OnCapOpened releases it.
    draggable->SetInteractable(false);
  }

  // The carried bottle is hidden and sent home upright, while targetObject stands over the pot for
  // the 1.5 seconds of the pour. Finish shows the bottle again, by then back in its place.
  void OnMoveCompleted() override {
    draggable->Object().SetActive(false);
    draggable->ReturnToStartPosition();
    draggable->Object().SetAngle(0);
    targetObject->SetActive(true);
    if (_sound) _sound->Play();
    SetBlocking(true);
    _sequence = CrossFade(*this, _fadeOutList, _waterList, 1.5f).OnComplete({this, &StepPourWater::OnPoured});
  }

  // Stops a pour that is cut short, so that it neither ends the step later nor leaves its sound
  // running.
  void OnDisabled() override {
    _sequence.Kill();
    if (_sound) _sound->Stop();
  }

 protected:
  void Finish() override {
    StepDraggableToTarget::Finish();
    draggable->Object().SetActive(true);
    SetBlocking(false);
  }

 private:
  void OpenCap() {
    _buttonCap->SetInteractable(false);
    // The handler takes itself off, so the cap is opened by one press only.
    _buttonCap->OnButtonPressed.Remove(this, &StepPourWater::OpenCap);
    capAnimation->Play();
    AudioManager::Instance().PlaySound(ESound::SFX_Open_Cap);
  }
  void OnCapOpened() {
    draggable->SetInteractable(true);
    capAnimation->OnComplete.Remove(this, &StepPourWater::OnCapOpened);
  }
  void OnPoured() {
    targetObject->SetActive(false);
    if (_sound) _sound->Stop();
    EndStep();
  }
  void SetBlocking(bool isOn) {
    // Both the flag and the object are needed. With either missing, the pour runs without a block.
    if (_isBlocking && _blockObject) _blockObject->SetActive(isOn);
  }

  Ref<ButtonObject> _buttonCap;
  Ref<TweenPlayer> capAnimation;
  bool _isBlocking = false;
  Ref<SceneObject> _blockObject;
  Ref<PlaySound> _sound;
  std::vector<Ref<Picture>> _waterList;
  std::vector<Ref<Picture>> _fadeOutList;
  Tween _sequence;

  BOOST_DESCRIBE_CLASS(StepPourWater, (StepDraggableToTarget), (), (),
                       (_buttonCap, capAnimation, _isBlocking, _blockObject, _sound, _waterList,
                        _fadeOutList))
};
CONTENT_TYPE(StepPourWater);

// The lid slides in, in a box of its own.
class StepDragLidBox : public StepDraggableToTarget {
 public:
  void StartStep() override {
    _box->SetActive(true);
    StepDraggableToTarget::StartStep();
    // Until the box is there the lid's home lies off the screen, where a miss or a pause would send it.
    draggable->SetInteractable(false);
    KillTweens(*_box);
    // The box moves to x 0 in one second, from wherever it was put. The lid's home is taken anew
    // only after it has stopped.
    MoveX(*_box, 0, 1).OnComplete({this, [this] { draggable->ResetStartPosition(); }});
  }

 private:
  Ref<SceneObject> _box;

  BOOST_DESCRIBE_CLASS(StepDragLidBox, (StepDraggableToTarget), (), (), (_box))
};
CONTENT_TYPE(StepDragLidBox);

// Several things are dropped on one target, in any order.
class StepEquippable : public PlacingStep {
 public:
  void StartStep() override {
    PlacingStep::StartStep();
    // The count belongs to one run of the step, and a value kept from before would keep it from
    // matching the number of things.
    count = 0;
  }
  void OnBeginDragCallback() override {
    if (_pickSound) _pickSound->Play();
  }
  void OnEndDragCallback() override {
    // PlaceDragged is called only when the finger is over the target. A miss leaves the count and
    // the objects untouched.
    Ref<Vessar::Draggable> placed = IsFingerIn(*targetSr) ? PlaceDragged() : nullptr;
    if (!placed) return;
    placed->Disable();
    if (_placeSound) _placeSound->Play();
    if (IsAllPlaced()) Count();
  }

 protected:
  std::vector<Ref<Vessar::Draggable>> Tools() const override { return draggables; }
  // Tested after a placement. With three things, the counts 1 and 2 say no and 3 says yes.
  bool IsAllPlaced() const { return count == std::ssize(draggables); }

  // Exchanges the one in the hand for what stands in its place. Empty if none is: a pause lets go of all.
  Ref<Vessar::Draggable> PlaceDragged() {
    for (std::size_t i = 0; i < draggables.size(); ++i) {
      if (!draggables[i]->IsDragging()) continue;
      draggables[i]->SetInteractable(false);
      draggables[i]->Object().SetActive(false);
      // The lists are paired by index, so equipObjects needs an entry for each draggable. A
      // shorter list makes at() throw when the thing in the hand is already hidden.
      equipObjects.at(i)->SetActive(true);
      ++count;
      return draggables[i];
    }
    return nullptr;
  }

  Ref<Picture> targetSr;
  Ref<PlaySound> _placeSound;
  Ref<PlaySound> _pickSound;
  std::vector<Ref<Vessar::Draggable>> draggables;
  std::vector<Ref<SceneObject>> equipObjects;
  int count = 0;

  BOOST_DESCRIBE_CLASS(StepEquippable, (PlacingStep), (),
                       (targetSr, _placeSound, _pickSound, draggables, equipObjects), ())
};
CONTENT_TYPE(StepEquippable);

// The knife is only put away, since it is needed again.
class StepDragKnife : public StepEquippable {
 public:
  void OnEndDragCallback() override {
    // The order matters: PlaceDragged changes the scene and the count, so it must come after the
    // test of the target and before the test for all. Unlike the base, this does not disable what
    // was placed.
    if (IsFingerIn(*targetSr) && PlaceDragged() && IsAllPlaced()) EndStep();
  }

  BOOST_DESCRIBE_CLASS(StepDragKnife, (StepEquippable), (), (), ())
};
CONTENT_TYPE(StepDragKnife);

// The scoop fills as it passes over the pan, and is dropped on the target.
class StepScoopNoodles : public StepEquippable {
 public:
  // Fills the scoop once, as soon as the place of its noodles passes over the pan during a drag.
  // It stays full after a miss, so the next drag may go straight to the target.
  void OnFrame() override {
    if (stepState != ::StepState::Playing || _hasNoodlesInTool || !Scoop().IsDragging()) return;
    if (!IsIn(*_targetPanSr, *_noodlesInTool)) return;
    _hasNoodlesInTool = true;
    _noodlesInPan->SetActive(false);
    _noodlesInTool->SetActive(true);
    AudioManager::Instance().PlaySound(ESound::SFX_Place);
  }

  void OnBeginDragCallback() override {
    StepEquippable::OnBeginDragCallback();
    if (_hasRotate) Tilt(Scoop(), 30);
  }

  void OnEndDragCallback() override {
    // The tool is straight again before the place of its noodles is tested against the target.
    Straighten(Scoop());
    bool isOverTarget = _hasNoodlesInTool && IsIn(*targetSr, *_noodlesInTool);
    // An empty scoop is never placed, even when it is let go right over the target.
    Ref<Vessar::Draggable> placed = isOverTarget ? PlaceDragged() : nullptr;
    if (!placed) return;
    placed->Disable();
    if (IsAllPlaced()) EndStep();
  }

 protected:
  void Finish() override {
    StepEquippable::Finish();
    Straighten(Scoop());
  }

 private:
  // The scoop must be the first entry of draggables. An empty list makes at() throw.
  Vessar::Draggable& Scoop() { return *draggables.at(0); }

  Ref<Picture> _targetPanSr;
  Ref<SceneObject> _noodlesInPan;
  Ref<SceneObject> _noodlesInTool;
  bool _hasRotate = false;
  bool _hasNoodlesInTool = false;

  BOOST_DESCRIBE_CLASS(StepScoopNoodles, (StepEquippable), (), (),
                       (_targetPanSr, _noodlesInPan, _noodlesInTool, _hasRotate))
};
CONTENT_TYPE(StepScoopNoodles);

// Solid while it stirs.
class Spoon : public Component {
 public:
  void SetCanTrigger(bool canTrigger) {
    _canTrigger = canTrigger;
    // The meaning is turned round: true makes the collider solid, and false makes it a trigger
    // that things pass through.
    _collider2D->SetTrigger(!_canTrigger);
  }

 private:
  bool _canTrigger = false;
  Ref<Collider> _collider2D = ".";

  BOOST_DESCRIBE_CLASS(Spoon, (Component), (), (), (_collider2D))
};
CONTENT_TYPE(Spoon);

// The ingredients become one while the spoon is held over the pot. Let go there, they go on by themselves.
class StepMixWell : public PlacingStep {
 public:
  void StartStep() override {
    PlacingStep::StartStep();
    // The fade is created paused, and OnFrame lets it run. Its two seconds add up over several
    // visits: after 1.2 seconds over the pot and a pause outside, 0.8 remain.
    _sequence = CrossFade(*this, _ingredients, _mixedIngredients, 2)
                    .OnComplete({this, &StepMixWell::OnMixed})
                    .Paused();
    _spoon->SetCanTrigger(true);
  }

  void OnFrame() override {
    // A spoon that is not being dragged leaves here before the pause below, which is why the
    // mixing goes on after it is let go over the pot.
    if (stepState != ::StepState::Playing || !_draggable->IsDragging() || !_sequence.IsActive()) return;
    if (!IsFingerIn(*_targetSr)) return _sequence.Pause();
    // Already running, so the sound is started once for each resume and not in every frame.
    if (_sequence.IsPlaying()) return;
    _sequence.Resume();
    _sound->Play(true);
  }

  void OnBeginDragCallback() override { Tilt(*_draggable, 50); }
  void OnEndDragCallback() override {
    Straighten(*_draggable);
    _sound->Stop();
    // Letting go ends the step only when the current one reports itself completed. Before that,
    // the spoon can be taken up again.
    if (Current && Current->IsStepCompleted()) EndStep();
  }
  void OnDisabled() override {
    if (_sound) _sound->Stop();
  }

 protected:
  std::vector<Ref<Vessar::Draggable>> Tools() const override { return {_draggable}; }
  bool PraisesAnew() const override { return false; }
  void Finish() override {
    PlacingStep::Finish();
    Straighten(*_draggable);
  }

 private:
  void OnMixed() {
    // The mixing is over, so the spoon stops being solid.
    _spoon->SetCanTrigger(false);
    _fxBling->Play();
    Current->EndStepAndGoToNextStep();
    _sound->Stop();
  }

  Ref<Vessar::Draggable> _draggable;
  Ref<Spoon> _spoon;
  Ref<Picture> _targetSr;
  Ref<Effect> _fxBling;
  Ref<PlaySound> _sound;
  std::vector<Ref<Picture>> _ingredients;
  std::vector<Ref<Picture>> _mixedIngredients;
  Tween _sequence;

  BOOST_DESCRIBE_CLASS(StepMixWell, (PlacingStep), (), (),
                       (_draggable, _spoon, _targetSr, _fxBling, _sound, _ingredients, _mixedIngredients))
};
CONTENT_TYPE(StepMixWell);

}  // namespace Cooking::LevelPasta
