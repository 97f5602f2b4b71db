/*
 * Fills slots with what the player drags, in three ways: any thing into the nearest free slot,
 * portions carried by a tool, or each thing into its own slot. OnEndDragCallback checks a drop; a
 * hit raises count, and Count is called when count reaches the number of slots. StartStep must run
 * first, since it sets count to 0 and, with isPickForward, leaves only the first tool free.
 */
#include "game/kits/placing/EquipSteps.h"

#include "game/shell/level/CameraController.h"

CONTENT_TYPE(StepEquipAnySlot);
CONTENT_TYPE(StepEquipByTool);
CONTENT_TYPE(StepEquipTargetSlot);

namespace {

// Gives an empty reference when none is being dragged, so callers must check it.
Ref<Vessar::Draggable> Dragged(const std::vector<Ref<Vessar::Draggable>>& draggables) {
  auto found =
      std::ranges::find_if(draggables, [](const auto& draggable) { return draggable->IsDragging(); });
  return found == draggables.end() ? nullptr : *found;
}

// The nearest of those whose areas the point lies in.
StepEquipAnySlot::Slot* FreeSlot(std::vector<StepEquipAnySlot::Slot>& slots, Vec3 point) {
  StepEquipAnySlot::Slot* nearest = nullptr;
  auto wayTo = [&](const auto& slot) { return FlatDistance(slot.TargetSr->Position(), point); };
  for (auto& slot : slots) {
    if (slot.HasEquipped || !CameraController::IsWithinBounds(*slot.TargetSr, point)) continue;
    // At equal distance the earlier slot in the list stays chosen.
    if (!nearest || wayTo(slot) < wayTo(*nearest)) nearest = &slot;
  }
  return nearest;
}

}  // namespace

void StepEquipAnySlot::StartStep() {
  PlacingStep::StartStep();
  count = 0;
  if (isPickForward) LockAllButFirst(draggables);
}

bool StepEquipAnySlot::Fill(Slot& slot) {
  slot.HasEquipped = true;
  slot.EquipObject->SetActive(true);
  if (slot.PlaceSound) slot.PlaceSound->Play();
  if (++count != static_cast<int>(slots.size())) return false;
  Count();
  return true;
}

void StepEquipAnySlot::OnEndDragCallback() {
  Ref<Vessar::Draggable> draggable = Dragged(draggables);
  Slot* slot = draggable ? FreeSlot(slots, CameraController::GetMouseWorldPosition()) : nullptr;
  if (!slot) return;
  draggable->SetInteractable(false);
  draggable->Object().SetActive(false);
  // Each hit uses up one thing, so count is also the index of the next. With three slots but two
  // things, count 2 is past the end and unlocks nothing.
  if (!Fill(*slot) && isPickForward && count < static_cast<int>(draggables.size()))
    draggables[count]->SetInteractable(true);
}

void StepEquipByTool::OnBeginDragCallback() { currentDraggable = Dragged(draggables); }

void StepEquipByTool::OnFrame() {
  if (stepState != ::StepState::Playing || !currentDraggable || !currentDraggable->IsDragging()) return;
  // A tool that already carries a portion takes no other; an empty one takes it just by passing
  // over the source.
  if (!objectInTool->IsActive() && IsIn(*targetSr, *objectInTool)) HandlePickup();
}

void StepEquipByTool::HandlePickup() {
  objectInTool->SetActive(true);
  if (pickSound) pickSound->Play();
}

void StepEquipByTool::OnEndDragCallback() {
  if (!currentDraggable || !currentDraggable->IsDragging() || !objectInTool->IsActive()) return;
  // Measured from the portion, not the finger. A miss leaves the portion in the tool for another
  // try.
  Slot* slot = FreeSlot(slots, objectInTool->Position());
  if (!slot) return;
  currentSlot = slot;
  // Hiding it empties the tool, so OnFrame can pick up the next portion.
  objectInTool->SetActive(false);
  Fill(*slot);
}

void StepEquipByTool::Finish() {
  StepEquipAnySlot::Finish();
  for (const auto& draggable : draggables) draggable->SetInteractable(false);
}

std::vector<Ref<Vessar::Draggable>> StepEquipTargetSlot::Tools() const {
  std::vector<Ref<Vessar::Draggable>> tools;
  for (const Slot& slot : slots) tools.push_back(slot.Draggable);
  return tools;
}

void StepEquipTargetSlot::StartStep() {
  PlacingStep::StartStep();
  count = 0;
  if (isPickForward) LockAllButFirst(Tools());
}

void StepEquipTargetSlot::OnEndDragCallback() {
  auto slot = std::ranges::find_if(slots, [this](const Slot& one) {
    // When all slots share one area, being dragged is what tells them apart.
    return one.Draggable->IsDragging() &&
           IsIn(isTargetGeneral ? *generalTargetSr : *one.TargetSr, *one.CheckPos);
  });
  if (slot == slots.end()) return;
  slot->Draggable->SetInteractable(false);
  if (slot->IsDisableDragObject) slot->Draggable->Object().SetActive(false);
  if (slot->PlaceSound) slot->PlaceSound->Play();
  if (slot->EquipObject) slot->EquipObject->SetActive(true);
  ++count;
  SlotEquipped();
  if (count == static_cast<int>(slots.size())) {
    Count();
  } else if (isPickForward) {
    slots[count].Draggable->SetInteractable(true);
  }
}
