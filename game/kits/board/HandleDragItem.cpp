/*
 * Lets a dragged item arrive once it is near enough to its snap point, and gives a plate
 * ingredient its own arrival.
 */
#include "game/kits/board/HandleDragItem.h"

#include "game/framework/AudioManager.h"
#include "game/kits/common/LiesOn.h"

CONTENT_TYPE(HandleDragItem);
CONTENT_TYPE(IngredientInterac);

void HandleDragItem::OnFrame() {
  DraggableTool::OnFrame();
  if (!IsDragging()) return;
  float distance = WayTo(*this, *_snapPosition);
  Log::Info(std::to_string(distance));
  if (distance >= _distance || !CanArrive()) return;
  // The item's own arrival is carried out before listeners hear of it.
  Disable();
  OnInterac();
  OnItemInterac.Raise();
}

void IngredientInterac::OnInterac() {
  HandleDragItem::OnInterac();
  AudioManager::Instance().PlaySound(ESound::SFX_Place_Fruit);
  Scale(*_ingredientInPlate, _valueScale, 0.2f);
  Object().SetActive(false);
  OnComplete.Raise();
}
