/*
 * Lets the player lay portions from bowls, first the ingredients on the board and then the
 * decorations on the slices. SubStep ties a step to its bowl: ShowBowl starts watching for drops
 * out of turn, StartStep adds the listener that places portions, and Finish removes them and sends
 * the bowl to the end plate. The subclasses differ mainly in OnPlaced, which decides whether a
 * drop counts, shows what it fills and ends the step when nothing is left to fill. Ingredients
 * fill the step's own Points, while decorations fill slots that belong to the tray.
 */
#include "game/framework/AudioManager.h"
#include "game/levels/RiceRollLevel/Bowl.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/VibrationManager.h"

namespace LevelKimbap {

CONTENT_TYPE(SubStep);

void SubStep::InitStep() {
  Step::InitStep();
  _levelKimbap = Object().FindAbove<LevelKimbap>();
  DisableAllPoint();
  bowl->SetToppingInBowlSprite(_toppingInBowlSprite)
      .SetToppingSprite(_toppingSprite)
      .SetLocalPosition(startPos->LocalPosition());
}

void SubStep::StartStep() {
  Step::StartStep();
  HeartHandler::Instance().ReadyForNextStep();
  // The pointer names a virtual method, so a drop reaches the override of the actual step.
  bowl->RegisterOnEndDrag({this, &SubStep::OnPlaced});
}

void SubStep::Finish() {
  bowl->UnRegisterOnEndDrag({this, &SubStep::OnPlaced}).UnRegisterOnEndDrag({this, &SubStep::OnCorrectStep});
  Step::Finish();
  bowl->OnHide(_levelKimbap->EndPlatePos());
}

void SubStep::DisableAllPoint() {
  for (const auto& point : Points) point->SetActive(false);
}

void SubStep::ShowBowl(const SceneObject& pos) {
  bowl->OnShow(pos);
  bowl->RegisterOnEndDrag({this, &SubStep::OnCorrectStep});
}

// A drop is wrong only if it touches the target while this step is not Playing. One that misses
// costs nothing, and during the step's turn OnPlaced judges it instead.
void SubStep::OnCorrectStep() {
  if (HasContact(bowl->Portion()) && stepState != ::StepState::Playing) HeartHandler::Instance().Wrong();
}

void SubStep::OnPlaced() {
  if (!CanPlace()) return;
  ShowNextPoint();
  AudioManager::Instance().PlaySound(ESound::SFX_Place_Fruit);
  VibrationManager::Instance().Vibrate(kBuzz);
  HeartHandler::Instance().Correct();
  // Asked after the point is shown, so the portion just laid can be the one that ends the step.
  if (IsFull()) EndStep();
}

// Its portion is used up wherever it meets the target.
class StepRice : public SubStep {
 protected:
  void OnPlaced() override {
    // The base method does not tell whether it accepted the drop. Without this test a refused
    // portion would be hidden as well.
    if (!CanPlace()) return;
    SubStep::OnPlaced();
    bowl->Portion().SetActive(false);
  }

  BOOST_DESCRIBE_CLASS(StepRice, (SubStep), (), (), ())
};
CONTENT_TYPE(StepRice);

// The first of all: it opens the board for drops.
class StepSeaweed : public StepRice {
 public:
  void StartStep() override {
    AudioManager::Instance().PlaySound(ESound::SFX_Transition_Screen_4);
    // The board stays open for the steps that follow, until StepRolling closes it in its
    // StartStep.
    _levelKimbap->SetActiveCollider(true);
    StepRice::StartStep();
  }

  BOOST_DESCRIBE_CLASS(StepSeaweed, (StepRice), (), (), ())
};
CONTENT_TYPE(StepSeaweed);

// A filling must be dropped near any of its points, though they fill in their order.
class FillingStep : public SubStep {
 protected:
  // Does the whole work itself instead of calling the base, because the distance has to be tested
  // between CanPlace and the first effect.
  void OnPlaced() override {
    if (!CanPlace()) return;
    Draggable& portion = bowl->Portion();
    // Points that are already filled count too, as only the distance is looked at. With a limit of
    // 0.3, a drop 0.5 from one point and 0.2 from another is accepted.
    _isOnCondition = std::ranges::any_of(
        Points, [&](const auto& point) { return IsNear(portion, *point, _distanceToPlace); });
    if (!_isOnCondition) return;
    if (TellsItsBowl()) OnInterac.Raise(true);
    ShowNextPoint();
    portion.SetActive(false);
    HeartHandler::Instance().Correct();
    AudioManager::Instance().PlaySound(ESound::SFX_Place_Fruit);
    VibrationManager::Instance().Vibrate(kBuzz);
    if (IsFull()) OnAllPlaced();
  }
  // Subclasses change these two answers and leave OnPlaced as it is: whether OnInterac is raised
  // on each accepted drop, and what happens once all points are filled.
  virtual bool TellsItsBowl() const { return false; }
  virtual void OnAllPlaced() { EndStep(); }

  float _distanceToPlace = 0.3f;
  bool _isOnCondition = false;

  BOOST_DESCRIBE_CLASS(FillingStep, (SubStep), (), (_distanceToPlace), ())
};
CONTENT_TYPE(FillingStep);

class StepCucumber : public FillingStep {
  bool TellsItsBowl() const override { return true; }
  void OnAllPlaced() override {
    // The hearts are made ready as this step closes, and not only when a later step starts.
    HeartHandler::Instance().ReadyForNextStep();
    EndStep();
  }

  BOOST_DESCRIBE_CLASS(StepCucumber, (FillingStep), (), (), ())
};
CONTENT_TYPE(StepCucumber);

class StepFish1 : public FillingStep {
  bool TellsItsBowl() const override { return true; }

  BOOST_DESCRIBE_CLASS(StepFish1, (FillingStep), (), (), ())
};
CONTENT_TYPE(StepFish1);

class StepShrimp : public FillingStep {
  bool TellsItsBowl() const override { return true; }

  BOOST_DESCRIBE_CLASS(StepShrimp, (FillingStep), (), (), ())
};
CONTENT_TYPE(StepShrimp);

// Keeps both defaults, as the two steps after it do: OnInterac is not raised, and the last portion
// ends the step.
class StepFish2 : public FillingStep {
  BOOST_DESCRIBE_CLASS(StepFish2, (FillingStep), (), (), ())
};
CONTENT_TYPE(StepFish2);

class StepFish3 : public FillingStep {
  BOOST_DESCRIBE_CLASS(StepFish3, (FillingStep), (), (), ())
};
CONTENT_TYPE(StepFish3);

class StepVegetable : public FillingStep {
  BOOST_DESCRIBE_CLASS(StepVegetable, (FillingStep), (), (), ())
};
CONTENT_TYPE(StepVegetable);

// Puts one piece on each slice of the tray, in any order, from the time its bowl is shown.
class DecorStep : public SubStep {
 public:
  void InitStep() override {
    SubStep::InitStep();
    _decorCount = 0;
    ReturnToPlate();
  }

  void ShowBowl(const SceneObject& pos) override {
    SubStep::ShowBowl(pos);
    // Listening begins here and not in StartStep, so pieces can be placed before the step's turn.
    // StepDecor2 depends on this, since its StartStep adds no listener.
    bowl->RegisterOnEndDrag({this, &DecorStep::OnPlaced});
    ReturnToPlate();
    bowl->Portion().OnCompleteMoveStartPosition.Add(this, &DecorStep::OnCompleteRestartMovePos);
  }

 protected:
  // All places to be filled; the step ends when the count reaches the size of this list.
  // SlotInReach may search fewer of them.
  virtual const Objects& Slots() const = 0;
  // The one that takes the piece where it is now, if any.
  virtual Ref<SceneObject> SlotInReach() const = 0;

  void OnPlaced() override {
    if (!CanPlace()) return;
    Ref<SceneObject> slot = SlotInReach();
    // No slot in reach changes nothing here; whether the drop was a mistake is for OnCorrectStep
    // to say.
    if (!slot) return;
    slot->SetActive(true);
    ++_decorCount;
    bowl->Portion().SetActive(false);
    HeartHandler::Instance().Correct();
    AudioManager::Instance().PlaySound(ESound::drop);
    VibrationManager::Instance().Vibrate(kBuzz);
    if (_decorCount >= std::ssize(Slots())) EndStep();
  }
  void ReturnToPlate() { bowl->Portion().SetStartPosition(_platePos->Position()); }

  Ref<SceneObject> _platePos;
  float _distanceToPlace = 0.3f;
  int _decorCount = 0;

 private:
  // A single piece serves all the slots: it is hidden when placed and shown again once it is back
  // at its start. With six slots it returns after the first five, and stays hidden after the
  // sixth.
  void OnCompleteRestartMovePos() {
    if (_decorCount < std::ssize(Slots())) bowl->Portion().SetActive(true);
  }

  BOOST_DESCRIBE_CLASS(DecorStep, (SubStep), (), (_platePos, _distanceToPlace), ())
};
CONTENT_TYPE(DecorStep);

class StepDecor1 : public DecorStep {
 public:
  void StartStep() override {
    AudioManager::Instance().PlaySound(ESound::SFX_Transition_Screen_4);
    DecorStep::StartStep();
    ReturnToPlate();
  }

 private:
  const Objects& Slots() const override { return _levelKimbap->Tray().Decor1List(); }
  Ref<SceneObject> SlotInReach() const override {
    return FreeSlotNear(bowl->Portion(), Slots(), _distanceToPlace);
  }

  BOOST_DESCRIBE_CLASS(StepDecor1, (DecorStep), (), (), ())
};
CONTENT_TYPE(StepDecor1);

// It has no turn and is never Playing: a piece is right on a slice that has its first decoration, and wrong
// on a bare one.
class StepDecor2 : public DecorStep {
 public:
  // Leaves out the base StartStep, which is what keeps this step from Playing. Drops are still
  // heard through the listeners added in ShowBowl.
  void StartStep() override {
    HeartHandler::Instance().ReadyForNextStep();
    ReturnToPlate();
  }

 private:
  const Objects& Slots() const override { return _levelKimbap->Tray().Decor2List(); }
  Ref<SceneObject> SlotInReach() const override {
    return FreeSlotNear(bowl->Portion(), SlotsOnSlices(true), _distanceToPlace);
  }

  // Unlike the base, it does not ask for the state, which would make every drop on the target
  // wrong here. A heart is at stake only near a free slot whose slice still lacks its first
  // decoration.
  void OnCorrectStep() override {
    if (HasContact(bowl->Portion()) && FreeSlotNear(bowl->Portion(), SlotsOnSlices(false), 0.3f))
      HeartHandler::Instance().Wrong();
  }

  // Picks the second-decoration slots whose slice has, or lacks, its first one. If the first is
  // shown on slices 0 and 2 of three, true gives slots 0 and 2, and false gives slot 1. Slots
  // already taken are included, as FreeSlotNear skips them.
  Objects SlotsOnSlices(bool isDecorated) const {
    Objects slots;
    for (std::size_t i = 0; i < Slots().size(); ++i) {
      // Relies on equal places in both lists meaning the same slice; a shorter first list throws
      // here.
      if (_levelKimbap->Tray().Decor1List().at(i)->IsActive() == isDecorated) slots.push_back(Slots()[i]);
    }
    return slots;
  }

  BOOST_DESCRIBE_CLASS(StepDecor2, (DecorStep), (), (), ())
};
CONTENT_TYPE(StepDecor2);

}  // namespace LevelKimbap
