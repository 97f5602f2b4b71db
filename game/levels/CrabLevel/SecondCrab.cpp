// A second crab comes already opened, and is carved into a cup of its own.
#include "game/levels/CrabLevel/Carving.h"

namespace Tovari::CrabLevel::Step4 {

enum class ObjectType { Cup, Knife, LeftOver, Meat, MeatGroup };
BOOST_DESCRIBE_ENUM(ObjectType, Cup, Knife, LeftOver, Meat, MeatGroup)

class Crab : public LevelObject<ObjectType> {
  BOOST_DESCRIBE_CLASS(Crab, (LevelObject<ObjectType>), (), (), ())
};
CONTENT_TYPE(Crab);

class Meat : public CarvedMeat<ObjectType> {
  BOOST_DESCRIBE_CLASS(Meat, (CarvedMeat<ObjectType>), (), (), ())
};
CONTENT_TYPE(Meat);

class KnifeHead : public Blade<Meat> {
  BOOST_DESCRIBE_CLASS(KnifeHead, (Blade<Meat>), (), (), ())
};
CONTENT_TYPE(KnifeHead);

using KnifeBase = CarvingKnife<ObjectType, KnifeHead>;
class Knife : public KnifeBase {
  BOOST_DESCRIBE_CLASS(Knife, (KnifeBase), (), (), ())
};
CONTENT_TYPE(Knife);

// It can be filled while it still flies in.
class Cup : public LevelObject<ObjectType> {
 public:
  // The step listens to this and begins to clear the table when it is raised.
  Event<> OnAddMeat;

  // FillCup is called before the event goes out, so the cup has been seen to by the time the step
  // starts clearing away.
  void AddMeat() {
    FillCup(*this, _meatAddedSprite);
    OnAddMeat.Raise();
  }

 private:
  Image _meatAddedSprite;

  BOOST_DESCRIBE_CLASS(Cup, (LevelObject<ObjectType>), (OnAddMeat), (), (_meatAddedSprite))
};
CONTENT_TYPE(Cup);

// Follows the carving of the meat, and gives itself up to the cup that it touches.
class MeatGroup : public Pile<ObjectType> {
 public:
  void OnEnabled() override {
    Pile::OnEnabled();
    Listen(*_meat, _meat->OnRemoving, [this] { OnRemovingMeat(); });
  }

  // Colliders whose object has no Cup are passed over. The pile turns itself off last, once the
  // cup has taken the meat and told the step.
  void OnTriggerEnter(Collider& other) override {
    Ref<Cup> cup = other.Object().Get<Cup>();
    if (!cup) return;
    VibrationManager::Instance().Vibrate();
    cup->AddMeat();
    SetActive(false);
  }

 private:
  // Runs whenever the meat reports a removal. Below kCarved the pile just grows to match the
  // progress; from kCarved on it is also made full and the progress bar is dismissed.
  void OnRemovingMeat() {
    Grow(_meat->RemoveProgress());
    if (_meat->RemoveProgress() < kCarved) return;
    BecomeFull();
    _progressBar->SetDisable();
  }

  Ref<Meat> _meat;

  BOOST_DESCRIBE_CLASS(MeatGroup, (Pile<ObjectType>), (), (), (_meat))
};
CONTENT_TYPE(MeatGroup);

class CrapLevelStep4 : public PropStep {
 public:
  enum class Turn { TakeMeat, End };

  void StartStep() override {
    PropStep::StartStep();
    StartTurn(Turn::TakeMeat);
  }

  // These two events carry the step forward: a full pile swaps the knife for the cup, and meat in
  // the cup starts the End turn.
  void OnEnabled() override {
    Listen(*_cup, _cup->OnAddMeat, &CrapLevelStep4::OnAddMeatToCup);
    Listen(*_meatGroup, _meatGroup->OnFull, &CrapLevelStep4::OnGroupingMeatFull);
  }

 private:
  // One distance for flying in, flying out and pushing the board aside.
  static constexpr float kAway = 5;

  void StartTurn(Turn turn) {
    if (turn == Turn::End) {
      Run(ClearAway());
      return;
    }
    PlayFlyInAnimation(*_knife, MoveDirection::Up, kAway, kFlight);
    PlayFlyInAnimation(*_crab, MoveDirection::Right, kAway, kFlight);
  }

  void OnGroupingMeatFull() {
    FadeAway(*_knife, {}, kFlight);
    PlayFlyInAnimation(*_cup, MoveDirection::Up, kAway, kFlight);
  }
  void OnAddMeatToCup() { StartTurn(Turn::End); }

  // Leaves the filled cup in view for 0.8 seconds, then sends everything off at once. The second
  // wait equals the one-second move of the board, so the step's object is turned off about 1.8
  // seconds after the meat went in.
  Task ClearAway() {
    co_await Seconds(0.8);
    PlayFlyOutAnimation(*_cup, MoveDirection::Down, kAway, kFlight);
    PlayFlyOutAnimation(*_crab, MoveDirection::Right, kAway, kFlight);
    // By makes the distance relative: the board goes 5 units from where it lies, not to x = 5.
    MoveX(*_cuttingBoard, kAway, 1).By();
    co_await Seconds(1);
    Object().SetActive(false);
    EndStep();
  }

  Ref<SceneObject> _cuttingBoard;
  Ref<Cup> _cup;
  Ref<Knife> _knife;
  Ref<MeatGroup> _meatGroup;
  Ref<Crab> _crab;

  BOOST_DESCRIBE_CLASS(CrapLevelStep4, (PropStep), (), (), (_cuttingBoard, _cup, _knife, _meatGroup, _crab))
};
CONTENT_TYPE(CrapLevelStep4);

}  // namespace Tovari::CrabLevel::Step4
