#pragma once
#include "engine/draw/Picture.h"
#include "engine/draw/Shapes.h"

// What gives an object and everything below it one place among the others: where its picture lies, until it
// gets an order of its own.
inline DrawGroup& DrawnAsOne(SceneObject& object) {
  if (Ref<DrawGroup> group = object.Get<DrawGroup>()) return *group;
  Ref<Picture> picture = object.Get<Picture>();
  DrawGroup& group = object.Add<DrawGroup>();
  if (picture) group.SetOrder(picture->Order());
  return group;
}
