/*
 * Holds two steps that are played by dragging a tool. The first listens for the completion event
 * of a scratch surface from StartStep to Finish. The second checks the tool's tip in OnFrame and
 * moves portions by switching objects on and off. Both can end from their progress while the tool
 * is in hand, or from the drop once the step counts as completed.
 */
#include "game/kits/brush/ScratchDraggable.h"
#include "game/kits/condition/StepWithTool.h"
#include "game/shell/level/CameraController.h"

// The leaves are rolled, then carried into the pot.
namespace Cooking::LevelTea {

class StepScratchTea : public Vessar::StepWithTool {
 public:
  void StartStep() override {
    StepWithTool::StartStep();
    _scratchDraggable->SetEnabled(true);
    _scratchDraggable->SetCanScratch(true);
    _scratchDraggableProgress->OnCompleted.Add(this, &StepScratchTea::OnScratchCompletedCallback);
  }

 protected:
  void OnBeginDragCallback() override {
    AudioManager::Instance().PlaySound(ESound::SFX_Pick_up);
    TurnTool({0, 0, -30});
  }
  void OnEndDragCallback() override {
    AudioManager::Instance().PlaySound(ESound::SFX_Place);
    TurnTool({});
    if (IsStepCompleted()) EndStep();
  }

  // Undoes what StartStep set up: scratching is switched off and the listener removed, so that a
  // late completion can't end the step again.
  void Finish() override {
    StepWithTool::Finish();
    _scratchDraggable->SetCanScratch(false);
    _scratchDraggableProgress->OnCompleted.Remove(this, &StepScratchTea::OnScratchCompletedCallback);
    TurnTool({});
    _draggable->ReturnToStartPosition();
    for (const auto& card : _scratchDraggable->CardList()) card->Clear();
  }

 private:
  void OnScratchCompletedCallback() { EndStepAndGoToNextStep(); }

  Ref<QV::Utilities::ScratchDraggable> _scratchDraggable;
  Ref<QV::Utilities::ScratchDraggableProgress> _scratchDraggableProgress;

  BOOST_DESCRIBE_CLASS(StepScratchTea, (Vessar::StepWithTool), (), (),
                       (_scratchDraggable, _scratchDraggableProgress))
};
CONTENT_TYPE(StepScratchTea);

// One portion after another goes from the plate into the pot.
class StepPickupTea : public Vessar::StepWithTool {
 public:
  void OnFrame() override {
    if (!IsToolAtWork()) return;
    // The visible portion in the tool is the only record of the load, so a drop on the way keeps
    // it and the next drag carries on. It is read once, so one frame can't both load and unload.
    bool isLoaded = _teaInTool->IsActive();
    if (!isLoaded && _count < _teaList.size() && IsOver(*_targetPlateSr)) {
      Load(true);
      _teaList[_count++]->SetActive(false);
    } else if (isLoaded && IsOver(*_targetPotSr)) {
      Load(false);
      // The count rises when a portion is taken, but it is compared after unloading. With three
      // portions it is 3 at the last pick-up, and the step goes on when that one reaches the pot.
      if (_count == _teaList.size()) EndStepAndGoToNextStep();
    }
  }

 protected:
  void OnBeginDragCallback() override {
    TurnTool({0, 0, 35});
    AudioManager::Instance().PlaySound(ESound::SFX_Place);
  }
  void OnEndDragCallback() override {
    TurnTool({});
    AudioManager::Instance().PlaySound(ESound::SFX_Place);
    if (!IsStepCompleted()) return;
    // Has to come before the step ends, because Finish slides the tool off to the side and a
    // return to its place would work against that.
    _draggable->SetCantBack();
    EndStep();
  }

  void Finish() override {
    StepWithTool::Finish();
    MoveX(*_draggable, -15, 1).OnComplete({this, [this] { _draggable->Object().SetActive(false); }});
  }

 private:
  bool IsOver(const Picture& place) const {
    return CameraController::IsWithinBounds(place, _checkPos->Position());
  }
  void Load(bool isLoaded) {
    AudioManager::Instance().PlaySound(ESound::SFX_Pick_Fruit);
    _teaInTool->SetActive(isLoaded);
  }

  Ref<SceneObject> _checkPos;  // where the tool scoops
  Ref<SceneObject> _teaInTool;
  Ref<Picture> _targetPlateSr;
  Ref<Picture> _targetPotSr;
  std::vector<Ref<SceneObject>> _teaList;  // what lies on the plate
  std::size_t _count = 0;                  // taken from there

  BOOST_DESCRIBE_CLASS(StepPickupTea, (Vessar::StepWithTool), (), (),
                       (_checkPos, _teaInTool, _targetPlateSr, _targetPotSr, _teaList))
};
CONTENT_TYPE(StepPickupTea);

}  // namespace Cooking::LevelTea
