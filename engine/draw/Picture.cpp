#include "engine/draw/Picture.h"

CONTENT_TYPE(Picture);

Vec2 Picture::Size() const { return {_size.x, _size.y > 0 ? _size.y : _size.x * _image.Aspect()}; }

void Picture::SetSize(Vec2 size) { _size = size; }

void Picture::SetWidth(float width) { _size = {width, 0}; }

void Picture::SetHeight(float height) { _size = {height / _image.Aspect(), 0}; }

Bounds Picture::Box() const {
  Vec2 size = Size();
  Vec2 corner(-_pivot.x * size.x, -_pivot.y * size.y);
  return {corner, corner + size};
}

Bounds Picture::WorldBounds() const { return BoundsOf(Object().WorldTransform(), Box()); }

bool Picture::Contains(Vec3 worldPoint) const { return Box().Contains(Object().ToLocal(worldPoint)); }
