/*
 * Snaps a dropped thing onto a free point in reach, or tilts it while free points remain.
 */
#include "game/kits/sorting/Level1V3.h"

#include "game/kits/sorting/Placement.h"

CONTENT_TYPE(Level1V3);

void Level1V3::OnWake() { draggable->OnEndDrag.Add(this, &Level1V3::OnEndDrag); }

void Level1V3::OnEndDrag() {
  tween.Kill();
  // With the default `distance` of 0, a point must coincide with the thing or be covered by it.
  if (auto point = Placement::FirstInReach(correctPoints, *draggable, distance)) return Place(*point);
  if (Placement::FirstFree(correctPoints)) tween = Placement::TurnAskew(*draggable, 0.1f).Ease(EEase::Linear);
}

void Level1V3::Place(SceneObject& point) {
  tween = Placement::Take(*draggable, point);
  OnDone.Raise();
  // Set after `OnDone`, so it overrides an order that a listener gave.
  image->SetOrder(_targetSortingOrder);
  draggable->Disable();
}

void Level1V3::RandomPosition() { Placement::Jiggle(*draggable); }
