/*
 * Raises one of two events when a collider enters, chosen by `_dot1` and the collider's tag.
 */
#include "game/kits/rubbing/DotObject.h"

namespace QuilMar::HorseShoe {

CONTENT_TYPE(DotObject);

void DotObject::OnTriggerEnter(Collider& other) {
  if (_dot1 && other.Object().Tag() == "HorseShoe/Razor") OnTriggerRazor.Raise();
  if (!_dot1 && other.Object().Tag() == "HorseShoe/Pliers") OnTriggerPliers.Raise();
}

}  // namespace QuilMar::HorseShoe
