/*
 * Places a picture around its pivot and turns its settings for fill, flip, tiling, wear and shadow
 * into calls to the Painter. Size feeds Box, and Box feeds the bounds, the hit test, the loading
 * and the drawing, so all of them agree on one rectangle.
 */
#include "engine/draw/Picture.h"

#include "engine/draw/Painter.h"

CONTENT_TYPE(Visual);
CONTENT_TYPE(Picture);

// A height of zero follows the image's aspect.
Vec2 Picture::Size() const { return {_size.x, _size.y > 0 ? _size.y : _size.x * _image.Aspect()}; }

void Picture::SetSize(Vec2 size) { _size = size; }

void Picture::SetWidth(float width) { _size = {width, 0}; }

// Stored as a width, so it depends on the image set at this moment: at an aspect of 0.5, a height
// of 2 becomes a width of 4.
void Picture::SetHeight(float height) { _size = {height / _image.Aspect(), 0}; }

Bounds Picture::Box() const {
  Vec2 size = Size();
  Vec2 corner(-_pivot.x * size.x, -_pivot.y * size.y);
  return {corner, corner + size};
}

Bounds Picture::WorldBounds() const { return BoundsOf(Object().WorldTransform(), Box()); }

bool Picture::Contains(Vec3 worldPoint) const { return Box().Contains(Object().ToLocal(worldPoint)); }

namespace {

constexpr Color kShadow = Color::Hex(0x3c2010, 0.24f);
constexpr float kShadowHeight = 0.2f;  // for a width of one

// The part of the picture's rectangle that a straight fill leaves.
Bounds FilledPart(EFill method, float amount) {
  switch (method) {
    case EFill::FromLeft:
      return {{0, 0}, {amount, 1}};
    case EFill::FromRight:
      return {{1 - amount, 0}, {1, 1}};
    case EFill::FromBottom:
      return {{0, 0}, {1, amount}};
    case EFill::FromTop:
      return {{0, 1 - amount}, {1, 1}};
    default:
      // Round fills keep the whole rectangle; DrawAt gives them a turn instead.
      return {{0, 0}, {1, 1}};
  }
}

}  // namespace

void Picture::Draw(Painter& painter) const { DrawAt(Object().WorldTransform(), _tint, painter); }

void Picture::Load(Painter& painter) const {
  painter.Load(_image, Object().WorldTransform(), Box(), _tileWidth);
}

void Picture::DrawAt(const SceneObject::Affine& place, Color tint, Painter& painter) const {
  if (!_image) return;
  if (_shadow > 0) {
    // It lies flat on the ground however the prop is turned.
    Bounds bounds = BoundsOf(place, Box());
    float width = bounds.Size().x * _shadow;
    // The center lies a quarter of the ellipse's height above the lower edge: at a width of 2 the
    // shadow reaches from 0.1 below that edge to 0.3 above it.
    Vec2 ground(bounds.Center().x, bounds.min.y + width * kShadowHeight * 0.25f);
    painter.DrawDisc({}, Bounds::Around(ground, {width, width * kShadowHeight}),
                     kShadow.WithAlpha(kShadow.a * Clamp01(tint.a)));
  }
  float amount = Clamp01(_fillAmount);
  Painter::Style style{
      .tint = tint, .flipX = _flipX, .flipY = _flipY, .part = FilledPart(_fillMethod, amount)};
  if (_fillMethod == EFill::Clockwise) style.turn = amount;
  if (_fillMethod == EFill::CounterClockwise) style.turn = -amount;
  style.tileWidth = _tileWidth;
  if (_wear) style.wear = &_wear;
  painter.DrawImage(_image, place, Box(), style);
}
