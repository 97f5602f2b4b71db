/*
 * Covers the work at the stove and the plate, where things are dropped on targets. Some steps end
 * by themselves, after a drop, a button or a short wait. StepBeefs instead leaves its end to a
 * count: it only swaps raw pieces for cooked ones, and each Beef runs its own timer and raises
 * CountAction when it reaches the plate. A drop that misses leaves counters and places as they
 * were.
 */
#include "game/kits/condition/StepConditionDetector.h"
#include "game/kits/controls/ButtonObject.h"
#include "game/levels/SteakLevel/SteakLevel.h"
#include "game/shell/level/HeartHandler.h"

// The stove and the plate.
namespace LevelSteak {

class StepEquippable : public Step {
 public:
  void StartStep() override {
    Step::StartStep();
    HeartHandler::Instance().ReadyForNextStep();
  }

 protected:
  void OnEndDragCallback() override {
    if (TryEquip()) EndStep();
  }

  // Leaves the end of the step to the caller, so that StepPan can use the same drop and still wait
  // for its button.
  bool TryEquip() {
    if (!Vessar::IsHeldOn(*_draggable, *targetSr)) return false;
    Vessar::Exchange(*_draggable, *equipObject);
    return true;
  }

  void Finish() override {
    Step::Finish();
    Vessar::Disarm(*_draggable);
  }

  Ref<Picture> targetSr;
  Ref<SceneObject> equipObject;

  BOOST_DESCRIBE_CLASS(StepEquippable, (Step), (), (targetSr, equipObject), ())
};
CONTENT_TYPE(StepEquippable);

// First the pan, then the stove's button.
class StepPan : public StepEquippable {
 public:
  void InitStep() override {
    StepEquippable::InitStep();
    // The button stays dead until the pan is in place, since a press ends the step without asking
    // for the pan.
    _buttonObject->SetInteractable(false);
  }
  void StartStep() override {
    StepEquippable::StartStep();
    _buttonObject->OnButtonPressed.Add(this, &StepPan::OnButtonPressed);
  }

 protected:
  // Replaces the base version, which would end the step as soon as the pan is placed.
  void OnEndDragCallback() override {
    if (TryEquip()) _buttonObject->SetInteractable(true);
  }
  void Finish() override {
    StepEquippable::Finish();
    // Without this, a later press would call EndStep on a step that is already finished.
    _buttonObject->OnButtonPressed.Remove(this, &StepPan::OnButtonPressed);
  }

 private:
  void OnButtonPressed() { EndStep(); }

  Ref<ButtonObject> _buttonObject;

  BOOST_DESCRIBE_CLASS(StepPan, (StepEquippable), (), (), (_buttonObject))
};
CONTENT_TYPE(StepPan);

// A piece in the pan. Once it is cooked it can be carried to the plate, and counts there.
class Beef : public Vessar::Draggable {
 public:
  // The three seconds begin when the piece is enabled, so a cooked piece should stay off until its
  // raw one goes into the pan.
  void OnEnabled() override {
    StartRoutine(Cook());
    OnEndDrag.Add(this, &Beef::OnEndDragCallback);
  }
  void OnDisabled() override { OnEndDrag.Remove(this, &Beef::OnEndDragCallback); }

 private:
  Task Cook() {
    co_await Seconds(3);
    Log::Info("Beef is cooked");
    Vessar::Arm(*this);
  }

  void OnEndDragCallback() {
    if (!Vessar::IsHeldOn(*this, *_targetSr)) return;
    SetCantBack();
    SetPosition(_targetPos->Position());
    StepConditionDetector::CountAction.Raise();
    // Disabling leads to OnDisabled, which removes the drop listener, so a piece on the plate
    // isn't counted again.
    Disable();
  }

  Ref<Picture> _targetSr;
  Ref<SceneObject> _targetPos;

  BOOST_DESCRIBE_CLASS(Beef, (Vessar::Draggable), (), (), (_targetSr, _targetPos))
};
CONTENT_TYPE(Beef);

// A ring that empties, and then hides.
class BeefCountdown : public Component {
 public:
  void OnEnabled() override { _remaining = _countdownTime; }
  void OnFrame() override {
    // Tested before the division below, so a countdown of 0 hides the ring in its first frame and
    // is never divided by.
    if (_remaining <= 0) return Object().SetActive(false);
    _remaining -= Clock::DeltaTime();
    // With 3 seconds in all and 1.5 left, the ring is half full. The clamp catches the last frame,
    // in which the rest may fall below 0.
    _fillImage->SetFillAmount(Clamp01(_remaining / _countdownTime));
  }

 private:
  Ref<Picture> _fillImage;
  float _countdownTime = 0;
  float _remaining = 0;

  BOOST_DESCRIBE_CLASS(BeefCountdown, (Component), (), (), (_fillImage, _countdownTime))
};
CONTENT_TYPE(BeefCountdown);

// Whichever raw piece goes into the pan becomes the next cooked one.
class StepBeefs : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    for (const auto& piece : _beefsNotCook) {
      Vessar::Arm(*piece);
      // Each listener keeps its own piece, so the callback knows which one was dropped.
      piece->OnEndDrag.Add(this, [this, piece] { OnEndDragCallback(*piece); });
    }
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    for (const auto& piece : _beefsNotCook) Vessar::Disarm(*piece);
  }

 private:
  void OnEndDragCallback(Vessar::Draggable& piece) {
    // The index rises only on a hit: the first takes entry 0 and the second entry 1, whichever raw
    // piece it was. There must be a cooked piece for each hit, since at throws past the end.
    if (Vessar::IsHeldOn(piece, *_panSr)) Vessar::Exchange(piece, *_beefsCooked.at(_currentBeefIndex++));
  }

  Ref<Picture> _panSr;
  std::vector<Ref<Vessar::Draggable>> _beefsNotCook;
  std::vector<Ref<Beef>> _beefsCooked;
  int _currentBeefIndex = 0;

  BOOST_DESCRIBE_CLASS(StepBeefs, (Vessar::ConditionStep), (), (), (_panSr, _beefsNotCook, _beefsCooked))
};
CONTENT_TYPE(StepBeefs);

// Several things go onto one target, each to a place of its own.
class StepMultipleEquip : public Vessar::ConditionStep {
 public:
  void InitStep() override {
    ConditionStep::InitStep();
    for (const auto& tool : draggables) tool->SetCantBack();
  }

  void StartStep() override {
    ConditionStep::StartStep();
    for (const auto& tool : draggables) {
      Vessar::Arm(*tool);
      // The listeners call virtual methods, so a derived step changes what a drag does without
      // registering anything itself.
      tool->OnBeginDrag.Add(this, [this, tool] { OnBeginDragCallback(tool); });
      tool->OnEndDrag.Add(this, [this, tool] { OnEndDragCallback(tool); });
    }
  }

 protected:
  virtual void OnBeginDragCallback(Ref<Vessar::Draggable> /*tool*/) {}
  virtual void OnEndDragCallback(Ref<Vessar::Draggable> tool) {
    if (PlacesLast(tool)) EndStep();
  }

  // Places the tool if it was dropped on the target; true when none is left after it.
  bool PlacesLast(Ref<Vessar::Draggable> tool) {
    if (!Vessar::IsHeldOn(*tool, *targetSr)) return false;
    tool->SetCantBack();
    // A placed tool can't be taken up again, which would count it twice.
    tool->SetInteractable(false);
    // Places are paired by index and not by the order of the drops: the third draggable goes to
    // the third place even if it is dropped first. So the list of places must be at least as long
    // as that of the draggables.
    tool->SetPosition(targetsPos.at(std::ranges::find(draggables, tool) - draggables.begin())->Position());
    return ++counter == std::ssize(draggables);
  }

  void Finish() override {
    ConditionStep::Finish();
    for (const auto& tool : draggables) Vessar::Disarm(*tool);
  }

  Ref<Picture> targetSr;
  std::vector<Ref<Vessar::Draggable>> draggables;
  std::vector<Ref<SceneObject>> targetsPos;
  int counter = 0;

  BOOST_DESCRIBE_CLASS(StepMultipleEquip, (Vessar::ConditionStep), (), (targetSr, draggables, targetsPos), ())
};
CONTENT_TYPE(StepMultipleEquip);

class StepIngredientsCooking : public StepMultipleEquip {
 protected:
  void OnEndDragCallback(Ref<Vessar::Draggable> tool) override {
    if (!PlacesLast(tool)) return;
    // By now each tool has been placed and locked, so no further drop can start a second wait.
    OnCooking.Raise();
    After(3, [this] {
      Log::Info("Ingredients is cooked");
      EndStep();
    });
  }

  Event<> OnCooking;

  BOOST_DESCRIBE_CLASS(StepIngredientsCooking, (StepMultipleEquip), (), (OnCooking), ())
};
CONTENT_TYPE(StepIngredientsCooking);

}  // namespace LevelSteak
