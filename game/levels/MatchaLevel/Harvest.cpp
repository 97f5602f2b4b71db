#include "game/framework/AudioManager.h"
#include "game/kits/common/CrossFade.h"
#include "game/kits/common/TransitionWhenFree.h"
#include "game/kits/condition/StepConditionDetector.h"
#include "game/kits/controls/ButtonObject.h"
#include "game/kits/placing/EquipSteps.h"
#include "game/kits/placing/StepDraggableToTarget.h"

// From the tree into the basket, and from there into the pan.
namespace Cooking::LevelMatcha {

// A tap picks it, and counts for the running step.
class Leaf : public Component {
 public:
  void SetInteractable(bool value) { _button->SetInteractable(value); }

  void OnButtonPressedCallback() {
    SetInteractable(false);
    _leafCenter->SetActive(true);
    _leafSr->Object().SetActive(false);
    AudioManager::Instance().PlaySound(ESound::SFX_Pick_Fruit);
    Vessar::StepConditionDetector::CountAction.Raise();
  }

  void OnWake() override {
    SetInteractable(false);
    _button->OnButtonPressed.Add(this, &Leaf::OnButtonPressedCallback);
  }

 private:
  Ref<ButtonObject> _button = ".";
  Ref<SceneObject> _leafCenter;  // what is seen once it is picked
  Ref<Picture> _leafSr;

  BOOST_DESCRIBE_CLASS(Leaf, (Component), (SetInteractable), (), (_button, _leafCenter, _leafSr))
};
CONTENT_TYPE(Leaf);

// `ConditionCount` must be the number of leaves: a tap too many would count for the next step.
class StepCutLeaves : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    for (const auto& leaf : _leaves) leaf->SetInteractable(true);
  }

 private:
  std::vector<Ref<Leaf>> _leaves;

  BOOST_DESCRIBE_CLASS(StepCutLeaves, (Vessar::ConditionStep), (), (), (_leaves))
};
CONTENT_TYPE(StepCutLeaves);

// The basket fills in its own order, whichever leaf arrives.
class StepDragLeaves : public StepEquipTargetSlot {
 public:
  void StartStep() override {
    for (const Slot& slot : slots) slot.Draggable->Object().SetActive(true);
    StepEquipTargetSlot::StartStep();
  }

  void OnBeginDragCallback() override {
    if (count == _leavesCount) return;
    AudioManager::Instance().PlaySound(ESound::SFX_Pick_Fruit);
    _sway.Complete();  // one that began in the middle of another would leave the tree leaning
    _sway = Turn(*_treeRoot, DraggedSlot() < 7 ? 5 : -5, 0.2f).Local().Loops(2, ELoop::BackAndForth);
  }

  void OnEndDragCallback() override {
    std::size_t index = DraggedSlot();
    if (index == slots.size()) return;
    const Slot& slot = slots[index];
    if (!IsIn(isTargetGeneral ? *generalTargetSr : *slot.TargetSr, *slot.CheckPos)) return;
    slot.Draggable->SetInteractable(false);
    if (slot.IsDisableDragObject) slot.Draggable->Object().SetActive(false);
    if (slot.PlaceSound) slot.PlaceSound->Play();
    if (count < _leavesCount) slots.at(count).EquipObject->SetActive(true);
    _leavesObjects.at(index)->SetActive(false);
    ++count;
    SlotEquipped();
    if (count == _leavesCount) return EndStep();
    if (isPickForward && count < std::ssize(slots)) slots[count].Draggable->SetInteractable(true);
  }

 protected:
  void Finish() override {
    auto change = [this] {
      _beforePhase->SetActive(false);
      _nextPhase->SetActive(true);
    };
    TransitionWhenFree(*this, _transitionSettings, {this, change},
                       {this, [this] { StepEquipTargetSlot::Finish(); }});
  }

 private:
  // The number of slots if none is dragged.
  std::size_t DraggedSlot() const {
    return std::ranges::find_if(slots, [](const Slot& slot) { return slot.Draggable->IsDragging(); }) -
           slots.begin();
  }

  std::vector<Ref<SceneObject>> _leavesObjects;  // what each leaves on its branch until it is in the basket
  Ref<SceneObject> _treeRoot;
  TransitionSettings _transitionSettings;
  Ref<SceneObject> _beforePhase;
  Ref<SceneObject> _nextPhase;
  int _leavesCount = 4;
  Tween _sway;

  BOOST_DESCRIBE_CLASS(StepDragLeaves, (StepEquipTargetSlot), (), (),
                       (_leavesObjects, _treeRoot, _transitionSettings, _beforePhase, _nextPhase,
                        _leavesCount))
};
CONTENT_TYPE(StepDragLeaves);

// Over the pan the basket tips.
class StepLeafInPan : public StepDraggableToTarget {
 public:
  void OnBeginDragCallback() override { AudioManager::Instance().PlaySound(ESound::SFX_Matcha_Leaf); }

  void OnMoveCompleted() override {
    draggable->Object().SetActive(false);
    draggable->ReturnToStartPosition();
    draggable->Object().SetAngle(0);
    targetObject->SetActive(true);
    _leafHolder->SetActive(true);
    Turn(*targetObject, 20, 0.5f);
    CrossFade(*this, std::vector{_leafInBasketSr}, _leafInPanSprites, 0.5f);
    AudioManager::Instance().PlaySound(ESound::SFX_Matcha_LeafChild);
    DirectlyCountAsCondition(0.5f);
  }

 protected:
  void Finish() override {
    StepDraggableToTarget::Finish();
    targetObject->SetActive(false);
    _leafInBasketObj->SetActive(false);
  }

 private:
  Ref<Picture> _leafInBasketSr;
  Ref<SceneObject> _leafHolder;
  Ref<SceneObject> _leafInBasketObj;
  std::vector<Ref<Picture>> _leafInPanSprites;

  BOOST_DESCRIBE_CLASS(StepLeafInPan, (StepDraggableToTarget), (), (),
                       (_leafInBasketSr, _leafHolder, _leafInBasketObj, _leafInPanSprites))
};
CONTENT_TYPE(StepLeafInPan);

}  // namespace Cooking::LevelMatcha
