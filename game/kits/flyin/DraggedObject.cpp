/*
 * Applies `CONTENT_TYPE` to `PropStep`; the `DraggedObject` template needs no line here.
 */
#include "game/kits/flyin/DraggedObject.h"

CONTENT_TYPE(PropStep);
