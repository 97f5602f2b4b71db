/*
 * Cuts boxes, circles, capsules, polygons and image outlines into convex pieces of at most eight
 * corners, and answers whether a point or another shape meets them. The builders work in the space
 * of the object; Placed moves their pieces through its transform and gathers the bounds, which
 * Contains and Overlaps ask before the single pieces. The tests for dents, ears and points inside
 * read the sign of Bend, so corners must stand counterclockwise; PolygonPieces and Placed restore
 * that order.
 */
#include "engine/touch/WorldShape.h"

#include <span>

#include <box2d/b2_distance.h>

namespace {

// Twice the area, positive if the corner turns left.
float Bend(Vec2 a, Vec2 b, Vec2 c) { return (b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x); }

// Positive if the corners stand counterclockwise.
float AreaOf(std::span<const Vec2> corners) {
  // Adds up a fan of triangles from the first corner. Those that turn the other way count
  // negative, so dented polygons come out right too; fewer than three corners give 0.
  float twice = 0;
  for (std::size_t i = 2; i < corners.size(); ++i) twice += Bend(corners[0], corners[i - 1], corners[i]);
  return twice / 2;
}

ConvexPiece PieceOf(const std::vector<Vec2>& corners) {
  ConvexPiece piece;
  for (Vec2 corner : corners) piece.corners[piece.count++] = corner;
  return piece;
}

bool HasDents(const std::vector<Vec2>& corners) {
  std::size_t count = corners.size();
  for (std::size_t i = 0; i < count; ++i) {
    if (Bend(corners[i], corners[(i + 1) % count], corners[(i + 2) % count]) < 0) return true;
  }
  return false;
}

// Whether the triangle at this corner can be cut off without touching the rest.
bool IsEar(const std::vector<Vec2>& corners, std::size_t tip) {
  std::size_t count = corners.size();
  Vec2 a = corners[(tip + count - 1) % count];
  Vec2 b = corners[tip];
  Vec2 c = corners[(tip + 1) % count];
  if (Bend(a, b, c) <= 0) return false;
  // A point on the triangle's border blocks the cut as well. The three corners are told apart by
  // value, so a repeated one doesn't block.
  return std::ranges::none_of(corners, [&](Vec2 point) {
    return point != a && point != b && point != c && Bend(a, b, point) >= 0 && Bend(b, c, point) >= 0 &&
           Bend(c, a, point) >= 0;
  });
}

bool Holds(const ConvexPiece& piece, Vec2 point) {
  if (piece.count == 1) return (point - piece.corners[0]).Length() <= piece.radius;
  for (int i = 0; i < piece.count; ++i) {
    if (Bend(piece.corners[i], piece.corners[(i + 1) % piece.count], point) < 0) return false;
  }
  return true;
}

bool Overlap(const ConvexPiece& one, const ConvexPiece& two) {
  // The proxies keep pointers to these points, so the arrays must live until b2Distance is done.
  b2Vec2 corners[2][8];
  b2DistanceInput input;
  auto give = [](const ConvexPiece& piece, b2Vec2* points, b2DistanceProxy& proxy) {
    for (int i = 0; i < piece.count; ++i) points[i].Set(piece.corners[i].x, piece.corners[i].y);
    proxy.Set(points, piece.count, piece.radius);
  };
  give(one, corners[0], input.proxyA);
  give(two, corners[1], input.proxyB);
  input.transformA.SetIdentity();
  input.transformB.SetIdentity();
  input.useRadii = true;
  b2SimplexCache cache;
  cache.count = 0;
  b2DistanceOutput output;
  b2Distance(&output, &cache, &input);
  return output.distance < 10 * b2_epsilon;
}

// A circle that is stretched or leans becomes a polygon of the same size.
ConvexPiece Stretched(const ConvexPiece& circle, const SceneObject::Affine& place) {
  ConvexPiece piece;
  piece.count = 8;
  for (int i = 0; i < 8; ++i) {
    // The corners stand 4% outside the circle and the middles of the edges 4% inside (1.04 * cos
    // 22.5° = 0.96), which nearly evens out the area.
    piece.corners[i] = place.Apply(circle.corners[0] + Turned({circle.radius * 1.04f, 0}, 45.0f * i));
  }
  return piece;
}

ConvexPiece Placed(const ConvexPiece& piece, const SceneObject::Affine& place) {
  ConvexPiece placed = piece;
  if (piece.count == 1) {
    float width = place.right.Length();
    float height = place.up.Length();
    float lean = std::abs(place.right.x * place.up.x + place.right.y * place.up.y);
    // Up to 1% off still counts as round: 2 by 2.01 stays a circle, 2 by 2.1 becomes a polygon.
    // The lean is 0 where the axes are at right angles.
    if (std::abs(width - height) > 0.01f * width || lean > 0.01f * width * height) {
      placed = Stretched(piece, place);
    } else {
      placed.corners[0] = place.Apply(piece.corners[0]);
      placed.radius = piece.radius * width;
    }
  } else {
    for (int i = 0; i < piece.count; ++i) placed.corners[i] = place.Apply(piece.corners[i]);
  }
  // A mirroring transform turns the order clockwise, and Holds would then refuse points inside. A
  // circle has area 0 and stays as it is.
  if (placed.Area() < 0) std::reverse(placed.corners.begin(), placed.corners.begin() + placed.count);
  return placed;
}

}  // namespace

float ConvexPiece::Area() const { return AreaOf({corners.data(), static_cast<std::size_t>(count)}); }

bool WorldShape::Contains(Vec2 point) const {
  return bounds.Contains(point) &&
         std::ranges::any_of(pieces, [&](const ConvexPiece& piece) { return Holds(piece, point); });
}

bool WorldShape::Overlaps(const WorldShape& other) const {
  if (!bounds.Overlaps(other.bounds)) return false;
  return std::ranges::any_of(pieces, [&](const ConvexPiece& one) {
    return std::ranges::any_of(other.pieces, [&](const ConvexPiece& two) { return Overlap(one, two); });
  });
}

std::vector<ConvexPiece> BoxPieces(Vec2 center, Vec2 size) {
  Bounds box = Bounds::Around(center, size);
  return {PieceOf({box.min, {box.max.x, box.min.y}, box.max, {box.min.x, box.max.y}})};
}

std::vector<ConvexPiece> CirclePieces(Vec2 center, float radius) {
  ConvexPiece circle = PieceOf({center});
  circle.radius = radius;
  return {circle};
}

std::vector<ConvexPiece> CapsulePieces(Vec2 center, Vec2 size) {
  float radius = std::min(size.x, size.y) / 2;
  // One part of this is 0, as the radius is half the shorter side. Size (4, 2) gives radius 1,
  // circles at (1, 0) either way from the center and a box of (2, 2) between; equal sides leave
  // one circle.
  Vec2 toEnd = size / 2 - Vec2(radius, radius);
  if (toEnd == Vec2()) return CirclePieces(center, radius);
  Vec2 middle = toEnd.x > 0 ? Vec2(toEnd.x * 2, size.y) : Vec2(size.x, toEnd.y * 2);
  return {BoxPieces(center, middle)[0], CirclePieces(center - toEnd, radius)[0],
          CirclePieces(center + toEnd, radius)[0]};
}

std::vector<ConvexPiece> PolygonPieces(std::vector<Vec2> corners) {
  corners.erase(std::unique(corners.begin(), corners.end()), corners.end());
  if (corners.size() < 3) return {};
  if (AreaOf(corners) < 0) std::ranges::reverse(corners);
  std::vector<ConvexPiece> pieces;
  // Cuts off one triangle a round until the rest is convex and fits into one piece: ten corners
  // without dents become two triangles and a piece of eight.
  while (corners.size() > 8 || (corners.size() > 3 && HasDents(corners))) {
    // Without an ear the search stops at the last corner and cuts there, so the loop still ends.
    // If that triangle stands clockwise, Placed turns it round.
    std::size_t tip = 0;
    while (tip + 1 < corners.size() && !IsEar(corners, tip)) ++tip;  // one that crosses itself has no ears
    std::size_t count = corners.size();
    pieces.push_back(PieceOf({corners[(tip + count - 1) % count], corners[tip], corners[(tip + 1) % count]}));
    corners.erase(corners.begin() + static_cast<std::ptrdiff_t>(tip));
  }
  pieces.push_back(PieceOf(corners));
  return pieces;
}

std::vector<Vec2> OutlineOf(const AlphaGrid& alpha) {
  constexpr int kSolid = 64;
  std::vector<Vec2> points;
  for (int row = 0; row < alpha.height; ++row) {
    int first = 0;
    int last = alpha.width - 1;
    while (first <= last && alpha.At(first, row) < kSolid) ++first;
    while (last > first && alpha.At(last, row) < kSolid) --last;
    if (first > last) continue;
    // A pixel reaches to the start of the next, hence last + 1: with pixels 1 and 2 solid in a
    // width of 4, the edges lie at -0.25 and 0.25.
    for (int x : {first, last + 1}) {
      for (int y : {row, row + 1}) {
        points.emplace_back(static_cast<float>(x) / static_cast<float>(alpha.width) - 0.5f,
                            static_cast<float>(y) / static_cast<float>(alpha.height) - 0.5f);
      }
    }
  }
  std::ranges::sort(points, [](Vec2 a, Vec2 b) { return a.x != b.x ? a.x < b.x : a.y < b.y; });
  // There along the lower edge and back along the upper one, leaving out every dent.
  std::vector<Vec2> band;
  auto walk = [&](const auto& way) {
    // The way back must not take out corners of the way there, so each walk drops only what it
    // added itself.
    std::size_t start = band.size();
    for (Vec2 point : way) {
      while (band.size() >= start + 2 && Bend(band[band.size() - 2], band.back(), point) <= 0)
        band.pop_back();
      band.push_back(point);
    }
    // The last corner of one walk is the first of the other and would stand twice.
    if (!band.empty()) band.pop_back();
  };
  walk(points);
  std::ranges::reverse(points);
  walk(points);
  while (band.size() > 8) {
    std::size_t count = band.size();
    // Twice the area that is lost with this corner. The least goes first, until the eight that fit
    // a ConvexPiece are left.
    auto loss = [&](std::size_t i) {
      return Bend(band[(i + count - 1) % count], band[i], band[(i + 1) % count]);
    };
    std::size_t least = 0;
    for (std::size_t i = 1; i < count; ++i) {
      if (loss(i) < loss(least)) least = i;
    }
    band.erase(band.begin() + static_cast<std::ptrdiff_t>(least));
  }
  return band;
}

WorldShape Placed(const std::vector<ConvexPiece>& pieces, const SceneObject::Affine& place) {
  WorldShape shape;
  shape.bounds = {place.origin, place.origin};
  bool isFirst = true;
  for (const ConvexPiece& piece : pieces) {
    ConvexPiece placed = Placed(piece, place);
    for (int i = 0; i < placed.count; ++i) {
      Vec2 reach{placed.radius, placed.radius};
      Bounds around{placed.corners[i] - reach, placed.corners[i] + reach};
      // The first corner replaces the origin, which would otherwise stretch the bounds of pieces
      // that stand away from it.
      if (std::exchange(isFirst, false)) shape.bounds = around;
      shape.bounds.min = {std::min(shape.bounds.min.x, around.min.x),
                          std::min(shape.bounds.min.y, around.min.y)};
      shape.bounds.max = {std::max(shape.bounds.max.x, around.max.x),
                          std::max(shape.bounds.max.y, around.max.y)};
    }
    // A place that is no number, after a division by zero, holds nothing either.
    float size = placed.count == 1 ? placed.radius : placed.Area();
    bool isReal = std::isfinite(size + placed.corners[0].x + placed.corners[0].y);
    // A piece that is flattened or shrunk to nothing is dropped, though the bounds have already
    // taken it in.
    if (size > 1e-9f && isReal) shape.pieces.push_back(placed);
  }
  return shape;
}
