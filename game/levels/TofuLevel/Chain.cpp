/*
 * Moves the chain from view to view: a step slides the old view off, then the new one on, and sets
 * the next step when that has arrived. Props set theirs at once or after a delay. Draggable things
 * get a pick sound and one sorting order for a whole group, and a drop either does its work or
 * goes back.
 */
#include "game/levels/TofuLevel/Chain.h"

#include "engine/draw/Paint.h"
#include "game/kits/flyin/LevelObject.h"
#include "game/shell/level/LevelManager.h"

namespace TofuLevel {

CONTENT_TYPE(EntryStep);
CONTENT_TYPE(ChainProp);
CONTENT_TYPE(TargetProp);
CONTENT_TYPE(PickedItem);
CONTENT_TYPE(DroppedItem);

namespace {

constexpr float kOffStage = 15;
constexpr float kLegSeconds = 0.3f;

}  // namespace

void EntryStep::Slide(View from, View to, EStepName next) {
  if (_bgIMG) {
    _bgIMG->Object().GetOrAdd<Paint>().SetCoats(_bgPaint);
    _bgIMG->SetPlace(_bg);
  }
  LevelManager::Instance().CurLevelInstance()->TryNextHint();
  // Runs when the old view is off the stage, so the two legs follow each other and the change
  // takes 0.6 s.
  auto change = [this, from, to, next] {
    Hide(*from.object);
    SlideIn(to, next);
  };
  AnimUtils::MoveX(*from.root, kOffStage, kLegSeconds, false, {this, change});
}

void EntryStep::SlideIn(View to, EStepName next) {
  Show(*to.object);
  auto goOn = [this, next] { Core::SetStep(*_stepController, next); };
  AnimUtils::MoveX(*to.root, -kOffStage, kLegSeconds, true, {this, goOn});
}

void ChainProp::SetStepAfter(float seconds, EStepName name) {
  InvokeDelay(*this, seconds, [this, name] { SetStep(name); });
}

void PickedItem::OnStartDrag() {
  DraggableCookingItem::OnStartDrag();
  PlaySoundIfNotPlaying(PickSound());
}

void PickedItem::AutoSorting() {
  DraggableCookingItem::AutoSorting();
  // Read after the base method, so that the group's order is the one that stands.
  if (isAutoGetDropOrder && _sortingGroup) dropSortingOrder = _sortingGroup->Order();
}

void PickedItem::UpdateSortingOrder(bool onDrag) {
  if (!_sortingGroup) return DraggableCookingItem::UpdateSortingOrder(onDrag);
  _sortingGroup->SetOrder(onDrag ? pickupSortingOrder : dropSortingOrder);
}

void DroppedItem::OnDrop() { IsWithinBounds(Target().SpriteRenderer()) ? OnDropInside() : SnapBack(); }

}  // namespace TofuLevel
