/*
 * Sends a dropped item home with a 0.2 second move instead of the base class's glide.
 */
#include "game/kits/polling/DragController.h"

#include "engine/motion/Tween.h"

namespace Tovari::Core {

CONTENT_TYPE(DraggableItem);
CONTENT_TYPE(DragController);

void DraggableItem::ResetPosition() { Move(*this, _startPosition, 0.2f); }

}  // namespace Tovari::Core
