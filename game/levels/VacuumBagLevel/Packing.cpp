/*
 * Covers the steps that bring a bag to its spot, put an item into it and set up the machine. They
 * meet in the item list of VacuumSuctionLevel: StepDragItem enters the bag in the item's Zip
 * field, and an item counts as loose while that field is empty. The suction and sorting steps
 * later reach the bags through the same field. The bag and the machine are judged as picks from
 * InitStep on, so an early grab counts as a wrong one.
 */
#include "game/framework/AudioManager.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/levels/VacuumBagLevel/VacuumBagLevel.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/VibrationManager.h"

// Bags are laid out and filled, and the machine is set up.
namespace Quilmar::LevelVacuumSuction {

// Lays one bag on its spot. The nearness is worked out each frame during the drag, and the release
// acts on the last answer.
class StepDragZip : public Vessar::ConditionStep {
 public:
  void InitStep() override {
    ConditionStep::InitStep();
    // The level is looked up among the objects above, so the step has to sit somewhere below it.
    _vacuumSuctionLevel = Object().FindAbove<VacuumSuctionLevel>();
    _hooks.Add(&*_zipDraggable, _zipDraggable->OnBeginDrag, this, &StepDragZip::OnCorrectStep);
  }
  void StartStep() override {
    ConditionStep::StartStep();
    _targetPoint->SetActive(true);
    HeartHandler::Instance().ReadyForNextStep();
    // The pile of bags judges picks too. Out of reach, it cannot catch a grab that is meant for
    // the wanted bag; Finish gives it back.
    _vacuumSuctionLevel->StepCheckZip().SetInteractable(false);
    _hooks.Add(&*_zipDraggable, _zipDraggable->OnEndDrag, this, &StepDragZip::OnEndDrag);
    _zipDraggable->SetInteractable(true);
  }

  void OnFrame() override {
    if (stepState != ::StepState::Playing || !_zipDraggable->IsDragging()) return;
    _canDrop = IsNear(*_zipDraggable, *_targetPoint, _distance);
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    _hooks.End();
    _vacuumSuctionLevel->StepCheckZip().SetInteractable(true);
  }

 private:
  void OnCorrectStep() { _judge.Judge(stepState == ::StepState::Playing, *_zipDraggable); }
  void OnEndDrag() {
    // The flag starts as false, so a release without any drag before it places nothing.
    if (!_canDrop) return;
    _targetPoint->SetActive(false);
    _zipDraggable->SetPosition(_targetPoint->Position());
    _zipDraggable->SetOrder(false).SetSortingOrder(_targetSortingOrder).SetInteractable(false);
    _zipDraggable->SetCantBack();
    _fx->Play();
    VibrationManager::Instance().Vibrate(100);
    AudioManager::Instance().PlaySound(ESound::drop);
    Count();
  }

  Ref<SceneObject> _targetPoint;
  int _targetSortingOrder = 0;
  float _distance = 1.5f;
  Ref<Draggable> _zipDraggable;
  Ref<Effect> _fx;
  bool _canDrop = false;
  Ref<VacuumSuctionLevel> _vacuumSuctionLevel;
  PickJudge _judge;
  Listeners _hooks;

  BOOST_DESCRIBE_CLASS(StepDragZip, (Vessar::ConditionStep), (), (),
                       (_targetPoint, _targetSortingOrder, _distance, _zipDraggable, _fx))
};
CONTENT_TYPE(StepDragZip);

// Any item that has no bag yet goes into this one.
class StepDragItem : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    for (ItemInfo* item : ItemInfos()) {
      // The captured pointer leads into the level's own list, which must not be resized while
      // these handlers are in use.
      item->ItemDraggable->OnEndDrag.Add(this, [this, item] { OnEndDragCallback(*item); });
      item->ItemDraggable->SetInteractable(true);
    }
  }

  void OnWake() override { _vacuumSuctionLevel = Object().FindAbove<VacuumSuctionLevel>(); }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    // The item just packed has its Zip by now and is no longer in this list; the callback has
    // already disabled it. With four items, the first bag listens to four and quiets three, and
    // the next bag starts with those three.
    for (ItemInfo* item : ItemInfos()) {
      item->ItemDraggable->OnBeginDrag.RemoveAll();
      item->ItemDraggable->OnEndDrag.RemoveAll();
      item->ItemDraggable->SetInteractable(false);
    }
    // The bag was given a fixed order when it was laid down; this lifts that, now that it is
    // filled.
    _targetPoint->ZipDraggable().SetOrder(true).ResetDefaultOrder();
  }

 private:
  using ItemInfo = VacuumSuctionLevel::ItemInfo;

  // Those that are still loose.
  std::vector<ItemInfo*> ItemInfos() const {
    std::vector<ItemInfo*> loose;
    for (ItemInfo& item : _vacuumSuctionLevel->ItemList()) {
      // Items packed in earlier bags are passed over, which lets the same step serve for one bag
      // after another.
      if (!item.Zip) loose.push_back(&item);
    }
    return loose;
  }

  void OnEndDragCallback(ItemInfo& item) {
    Draggable& thing = *item.ItemDraggable;
    // A pause also lets go of one that only passes over the bag on its way home.
    if (!thing.IsDragging() || !IsNear(thing, *_targetPoint, _distance)) return;
    AudioManager::Instance().PlaySound(ESound::drop);
    thing.SetCantBack();
    _targetPoint->SetZipSuctionSprite(item.ZipSprite);
    // Must come before SetParent: the shelf is the place of the item's present parent, and
    // afterwards that parent would be the bag.
    _targetPoint->SetShelf(thing.Object().Parent()->Position());
    thing.Object().SetParent(&_targetPoint->Object());
    // Zero relative to the new parent, so the item lies at the origin of the bag.
    thing.SetLocalPosition({});
    thing.SetOrder(false).SetSortingOrder(_targetSortingOrder);
    // The bag remembers the item's order at this moment and returns to it on later releases, so
    // the order has to be set first.
    _targetPoint->SetItemSprite(thing);
    thing.Object().SetScale(0.5f);
    // From here on the item counts as packed. The log below and Finish both rely on that: with
    // four loose items, the log shows 3.
    item.Zip = _targetPoint;
    thing.Disable();
    Log::Info("_itemInfos.Count: " + std::to_string(ItemInfos().size()));
    Count();
  }

  Ref<Zip> _targetPoint;
  int _targetSortingOrder = 0;
  float _distance = 1.5f;
  Ref<VacuumSuctionLevel> _vacuumSuctionLevel;

  BOOST_DESCRIBE_CLASS(StepDragItem, (Vessar::ConditionStep), (), (),
                       (_targetPoint, _targetSortingOrder, _distance))
};
CONTENT_TYPE(StepDragItem);

// The machine snaps to its place while it is still held.
class StepDragMachine : public Vessar::ConditionStep {
 public:
  void InitStep() override {
    ConditionStep::InitStep();
    _defaultToolPos = _machineDraggable->LocalPosition();
    _machineDraggable->OnBeginDrag.Add(this, &StepDragMachine::OnCorrectStep);
  }
  void StartStep() override {
    ConditionStep::StartStep();
    _targetPoint->SetActive(true);
    HeartHandler::Instance().ReadyForNextStep();
    _machineDraggable->SetInteractable(true);
  }

  void OnFrame() override {
    // _isPlacing lets the placing and its Count happen once, even if the step is still playing in
    // the next frame.
    if (stepState != ::StepState::Playing || !_machineDraggable->IsDragging() || _isPlacing) return;
    if (!IsNear(*_machineDraggable, *_targetPoint, _distance)) return;
    _isPlacing = true;
    KillTweens(_machineDraggable->Object());  // the way home after a wrong pick
    _machineDraggable->SetPosition(_targetPoint->Position());
    // Disabled in mid-hold, so that the hand does not carry the machine away from its place.
    _machineDraggable->SetOrder(false).SetSortingOrder(_targetSortingOrder).Disable();
    _machineDraggable->Object().SetScale(0.8f);
    Count();
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    _targetPoint->SetActive(false);
    // The machine has done its part as a tool, so picks of it are no longer judged.
    _machineDraggable->OnBeginDrag.Remove(this, &StepDragMachine::OnCorrectStep);
  }

 private:
  void OnCorrectStep() {
    _judge.Judge(stepState == ::StepState::Playing, *_machineDraggable, _defaultToolPos);
  }

  Ref<Draggable> _machineDraggable;
  Ref<SceneObject> _targetPoint;
  int _targetSortingOrder = 0;
  float _distance = 1.5f;
  Vec3 _defaultToolPos;
  bool _isPlacing = false;
  PickJudge _judge;

  BOOST_DESCRIBE_CLASS(StepDragMachine, (Vessar::ConditionStep), (), (),
                       (_machineDraggable, _targetPoint, _targetSortingOrder, _distance))
};
CONTENT_TYPE(StepDragMachine);

}  // namespace Quilmar::LevelVacuumSuction
