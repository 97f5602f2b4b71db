/*
 * Measures and draws text and lines. A label's setters drop its cached layout, and Layout makes it
 * again when drawing or measuring next asks, so both go by the same glyphs. A line works straight
 * from its points, without its object's transform.
 */
#include "engine/draw/Shapes.h"

#include "engine/draw/Painter.h"

CONTENT_TYPE(Label);
CONTENT_TYPE(Line);
CONTENT_TYPE(Mask);
CONTENT_TYPE(DrawGroup);

// The upright box around a turned or scaled one; a turn can make any of the four corners the
// outermost.
Bounds BoundsOf(const SceneObject::Affine& place, const Bounds& box) {
  Vec2 first = place.Apply(box.min);
  Bounds around{first, first};
  for (Vec2 corner : {box.max, Vec2(box.min.x, box.max.y), Vec2(box.max.x, box.min.y)}) {
    Vec2 point = place.Apply(corner);
    around.min = {std::min(around.min.x, point.x), std::min(around.min.y, point.y)};
    around.max = {std::max(around.max.x, point.x), std::max(around.max.y, point.y)};
  }
  return around;
}

// ---- Label

void Label::SetText(std::string text) {
  _text = std::move(text);
  _layout.reset();
}

void Label::SetTextSize(float size) {
  _size = size;
  _layout.reset();
}

void Label::SetWrapWidth(float width) {
  _wrapWidth = width;
  _layout.reset();
}

void Label::SetAlign(EAlign align) {
  _align = align;
  _layout.reset();
}

const TextLayout& Label::Layout() const {
  if (!_layout) _layout = LayOutText(_text, _size, _wrapWidth, _align);
  return *_layout;
}

Bounds Label::WorldBounds() const { return BoundsOf(Object().WorldTransform(), Layout().box); }

void Label::Draw(Painter& painter) const {
  const TextLayout& layout = Layout();
  // May be more than there are: 10 with 4 glyphs draws 4.
  std::size_t count = _visibleCount < 0 ? layout.glyphs.size() : static_cast<std::size_t>(_visibleCount);
  const SceneObject::Affine& place = Object().WorldTransform();
  for (const TextLayout::Glyph& glyph :
       std::span(layout.glyphs).first(std::min(count, layout.glyphs.size()))) {
    // A mark's colour takes the label's alpha, so that coloured words fade along with the rest.
    Color color = glyph.hasColor ? glyph.color.WithAlpha(_tint.a) : _tint;
    painter.DrawLetter(glyph.code, place, glyph.pen, layout.size, color);
  }
}

// ---- Line

Bounds Line::WorldBounds() const {
  if (_points.empty()) return {};
  Bounds around{_points[0].XY(), _points[0].XY()};
  for (const Vec3& point : _points) {
    around.min = {std::min(around.min.x, point.x), std::min(around.min.y, point.y)};
    around.max = {std::max(around.max.x, point.x), std::max(around.max.y, point.y)};
  }
  Vec2 half(_width / 2, _width / 2);
  return {around.min - half, around.max + half};
}

void Line::Draw(Painter& painter) const {
  for (std::size_t i = 1; i < _points.size(); ++i)
    painter.DrawLine(_points[i - 1].XY(), _points[i].XY(), _width, _tint);
  // With two points the way back would be the same line again, drawn over itself.
  if (_closed && _points.size() > 2) painter.DrawLine(_points.back().XY(), _points[0].XY(), _width, _tint);
}
