/*
 * Measures what is visible of an object and draws the hint marks for holding, rubbing and
 * stirring. Bounds come from a walk down the object tree that gathers pictures and joins their
 * boxes. Rubbing and stirring each have one function that turns progress into a point, and the
 * drawing code joins such points into lines. Stroke widths and rubbing density are derived from
 * `ScreenUnit()`, so they follow the camera's size.
 */
#include "game/kits/forms/Seen.h"

#include "engine/draw/Painter.h"
#include "engine/draw/Shapes.h"

namespace Forms {

std::vector<const Picture*> PicturesOf(const SceneObject& object) {
  std::vector<const Picture*> pictures;
  // A mask, a disabled picture or one without an image drops out, but its children are still
  // searched.
  if (Ref<Picture> own = object.Get<Picture>();
      own && own->IsEnabled() && own->Image() && !object.Get<Mask>())
    pictures.push_back(own.OrNull());
  for (const SceneObject* child : object.Children()) {
    // An inactive child hides its whole branch. The activity of the object first passed in isn't
    // tested.
    if (child->IsActive()) std::ranges::copy(PicturesOf(*child), std::back_inserter(pictures));
  }
  return pictures;
}

Bounds SeenBounds(const SceneObject& object) {
  Bounds all;
  for (const Picture* picture : PicturesOf(object)) all = all.With(picture->WorldBounds());
  return all.IsEmpty() ? Bounds::Around(object.Position().XY(), {}) : all;
}

Vec2 WayNamed(std::string_view word) {
  if (word == "left" || word == "right") return {word == "left" ? -1.0f : 1.0f, 0};
  if (word == "up" || word == "top") return {0, 1};
  return word == "down" || word == "bottom" ? Vec2(0, -1) : Vec2();
}

void DrawMark(Painter& painter, const Image& image, Vec2 at, float width, Color tint, float angle) {
  painter.DrawImage(image, {Turned({1, 0}, angle), Turned({0, 1}, angle), at},
                    Bounds::Around({}, {width, width * image.Aspect()}), {.tint = tint});
}

Image MarkNamed(std::string_view name) { return Image(fmt::format("game/art/marks/{}.svg", name)); }

void DrawHold(Painter& painter, Vec2 at, float width, float done, Color tint) {
  static const Image mark = MarkNamed("hold"), held = MarkNamed("held");
  DrawMark(painter, mark, at, width, tint);
  // The clamp matters: `Hold` passes up to 1.33, so the rim stays full for the last half second of
  // its two-second round.
  painter.DrawImage(held, {}, Bounds::Around(at, {width, width}), {.tint = tint, .turn = Clamp01(done)});
}

Vec2 RubbingAt(const Bounds& area, float share) {
  const Vec2 half = area.Size() * 0.5f;
  const bool isFlat = half.x > 2 * half.y;
  // The count is whole, so the path ends at an edge. At a unit of 1, a 3 by 2 area gets 3 strokes
  // and runs from upper left to lower right; a 6 by 2 area is flat, gets 9 and advances from left
  // to right.
  float strokes = std::clamp(std::round((isFlat ? half.x : half.y) * 3 / ScreenUnit()), 3.0f, 9.0f);
  float across = -std::cos(share * strokes * std::numbers::pi_v<float>), along = 1 - 2 * share;
  return area.Center() +
         (isFlat ? Vec2(-along * half.x, across * half.y) : Vec2(across * half.x, along * half.y));
}

void DrawRubbing(Painter& painter, const Bounds& area, Color tint) {
  constexpr int kPieces = 90;
  // The broad orange pass comes first, so it shows as a border around the narrower one.
  for (auto [color, width] : {std::pair(Color::Hex(0xff8a3d), 0.3f), std::pair(Color(), 0.17f)}) {
    for (int i = 0; i < kPieces; ++i)
      painter.DrawLine(RubbingAt(area, i / float(kPieces)), RubbingAt(area, (i + 1) / float(kPieces)),
                       width * ScreenUnit(), color * tint);
  }
}

Vec2 StirringAt(const Bounds& area, float turns) {
  Vec2 way = Turned({0, -0.5f}, -360 * turns);
  return area.Center() + Vec2(way.x * area.Size().x, way.y * area.Size().y);
}

void DrawStirring(Painter& painter, const Bounds& area, Color tint) {
  constexpr int kPieces = 24;
  constexpr float kSweep = 0.4f;  // of a turn: two bows, with room between each head and the next tail
  const float unit = ScreenUnit();
  for (auto [color, width] : {std::pair(Color::Hex(0xff8a3d), 0.3f), std::pair(Color(), 0.17f)}) {
    // The bows span 0.05 to 0.45 and 0.55 to 0.95 of a turn, leaving gaps of 0.1.
    for (float begin : {0.05f, 0.55f}) {
      auto at = [&](float share) { return StirringAt(area, begin + kSweep * share); };
      for (int i = 0; i < kPieces; ++i)
        painter.DrawLine(at(i / float(kPieces)), at((i + 1) / float(kPieces)), width * unit, color * tint);
      // The last short chord stands in for the curve's direction at the head.
      Vec2 head = at(1), along = (head - at(0.93f)).Normalized();
      for (float side : {40.0f, -40.0f})
        painter.DrawLine(head - Turned(along, side) * 0.6f * unit, head, width * unit, color * tint);
    }
  }
}

}  // namespace Forms
