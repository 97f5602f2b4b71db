#include "engine/draw/Canvas.h"

#include "engine/scene/WorldKeeper.h"

CONTENT_TYPE(Canvas);

void Canvas::SetKind(ECanvas kind) {
  _kind = kind;
  WorldKeeper::OrderChanged();
}

void Canvas::SetOrder(int order) {
  if (!_order) WorldKeeper::OrderChanged();  // it may leave the canvas around it
  _order = order;
}
