/*
 * Keeps the order each visual had when it was remembered, so lifting is relative and undoing
 * absolute: 3 raised twice by 10 is 23, and `Restore` gives 3 again.
 */
#include "game/kits/common/SortingLift.h"

#include "engine/draw/Picture.h"

void SortingLift::RememberBelow(const SceneObject& object) {
  for (SceneObject* child : object.Children()) {
    for (const Ref<Picture>& picture : child->FindAll<Picture>()) Remember(*picture);
  }
}

void SortingLift::Raise(int by) {
  for (const Place& place : _places) {
    if (place.visual) place.visual->SetOrder(place.visual->Order() + by);
  }
}

void SortingLift::Restore() {
  for (const Place& place : _places) {
    if (place.visual) place.visual->SetOrder(place.order);
  }
}
