/*
 * Gives the bag's sub-steps their common handling of tools: listening to drags, remembering where
 * a tool or tray belongs, and sliding trays in and shrinking them away. One variant keeps its tool
 * hidden until it is shown; the other takes things off with a tip and puts its tool away when it
 * finishes. Both bind the drag events on waking, and whoever finishes a step has to unbind them.
 */
#include "game/levels/JeansBagLevel/BagStep.h"

#include "game/kits/group/Trays.h"

namespace Quilmar::LevelQuilmarBag {

CONTENT_TYPE(BagStep);
CONTENT_TYPE(HiddenToolStep);
CONTENT_TYPE(PluckStep);

void BagStep::BindDrag() {
  tool->OnBeginDrag.Add(this, &BagStep::OnBeginDrag);
  tool->OnEndDrag.Add(this, &BagStep::OnEndDrag);
}

void BagStep::UnbindDrag() {
  tool->OnBeginDrag.Remove(this, &BagStep::OnBeginDrag);
  tool->OnEndDrag.Remove(this, &BagStep::OnEndDrag);
}

// False as soon as the step is ending, so checks made each frame stop even if the tool is still
// held. A missing tool also gives false.
bool BagStep::IsWorking() const {
  return stepState == ::StepState::Playing && !IsEnding() && tool && tool->IsDragging();
}

void BagStep::Join(const SceneObject& placed) {
  groupStep = Object().FindAbove<CleanHeadphone::GroupStepBase>();
  defaultToolPos = placed.LocalPosition();
  HeartHandler::Instance().ShowHeart(true);
}

void BagStep::ParkTray(SceneObject& tray) {
  // Must come before parking: it records the tray's home position, and ShowTray later slides the
  // tray to that x. Recorded afterwards, it would be the parking place.
  Join(tray);
  Trays::Park(tray, _parkedX);
  tray.SetActive(false);
}

void BagStep::ShowTray(SceneObject& tray, Callback<> onArrival) {
  tray.SetActive(true);
  OnPickWrongItem.Add(this, &ToolSubStep::PickWrongItem);
  // A tray may still be on its way out; the old tween must not pull against the new one.
  toolTween.Kill();
  toolTween = MoveX(tray, defaultToolPos.x, 0.5f).Local().OnComplete(std::move(onArrival));
}

void BagStep::HideTray(SceneObject& tray, float delay, Callback<> onComplete) {
  toolTween.Kill();
  toolTween = Trays::ShrinkAway(tray, delay, std::move(onComplete));
  HeartHandler::Instance().ReadyForNextStep();
}

void HiddenToolStep::OnWake() {
  BagStep::OnWake();
  BindDrag();
  tool->Object().SetActive(false);
}

void HiddenToolStep::ShowTool() {
  tool->Object().SetActive(true);
  BagStep::ShowTool();
}

void PluckStep::OnWake() {
  BagStep::OnWake();
  BindDrag();
}

void PluckStep::HideTool(float delay, Callback<> onComplete) {
  tool->ReturnToStartPosition();
  BagStep::HideTool(delay, std::move(onComplete));
}

// Takes the first match in list order, not the nearest. Empty entries are skipped, so things
// already removed may stay in the list.
Ref<SceneObject> PluckStep::Reached(const std::vector<Ref<SceneObject>>& things, float reach) const {
  for (const auto& thing : things) {
    if (thing && Distance(thing->Position(), _holder->Position()) < reach) return thing;
  }
  return {};
}

// The group's tools are blocked at once, but the base finishes half a second later. They are
// released only when HideTool reports that this tool is away.
void PluckStep::Finish() {
  groupStep->SetToolsInteractable(false, &*tool);
  After(0.5f, [this] {
    UnbindDrag();
    BagStep::Finish();
    HideTool(0.3f, {this, [this] { groupStep->SetToolsInteractable(true, &*tool); }});
  });
}

}  // namespace Quilmar::LevelQuilmarBag
