/*
 * Fills and empties a spoon in turn, each time it touches the layer that its state asks for.
 */
#include "game/kits/ingredients/Spoon.h"

namespace DonutLevel {

CONTENT_TYPE(Spoon);

void Spoon::SetInteract(Callback<> onPickup, Callback<> onDrop) {
  _onPickup = std::move(onPickup);
  _onDrop = std::move(onDrop);
}

void Spoon::CheckCollider() {
  ChangeContactFilterLayer(_isPickup ? _putToBowl : _scoopFlour);
  results = detectCollider2D->Overlaps(contactFilter);
  if (results.empty()) return;
  _goObjectInSpoon->SetActive(!_isPickup);
  (_isPickup ? _onDrop : _onPickup)();
  _isPickup = !_isPickup;
  // Only emptyings count: with _maxScoop 2, the second one, so the fourth flip of _isPickup,
  // raises onDone.
  if (!_isPickup && ++_currentDropCount >= _maxScoop) onDone.Raise();
}

}  // namespace DonutLevel
