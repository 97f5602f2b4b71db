#pragma once
#include <array>
#include <vector>

#include "engine/draw/AlphaGrid.h"
#include "engine/scene/SceneObject.h"

// A polygon without dents, counterclockwise; or, with one corner and a radius, a circle.
struct ConvexPiece {
  std::array<Vec2, 8> corners;
  int count = 0;
  float radius = 0;

  float Area() const;  // of a polygon
  bool operator==(const ConvexPiece&) const = default;
};

// How a collider stands in the world, made of convex pieces.
struct WorldShape {
  std::vector<ConvexPiece> pieces;  // none where the object has shrunk to nothing
  Bounds bounds;

  bool Contains(Vec2 point) const;
  bool Overlaps(const WorldShape& other) const;
};

// ---- Shapes in the space of their object

std::vector<ConvexPiece> BoxPieces(Vec2 center, Vec2 size);
std::vector<ConvexPiece> CirclePieces(Vec2 center, float radius);
// Round at the ends of its longer side.
std::vector<ConvexPiece> CapsulePieces(Vec2 center, Vec2 size);
// The corners may stand in either order and leave dents.
std::vector<ConvexPiece> PolygonPieces(std::vector<Vec2> corners);
// A tight band around all that the image shows, in a box of size 1 around the middle.
std::vector<Vec2> OutlineOf(const AlphaGrid& alpha);

// The same shape turned, scaled and moved.
WorldShape Placed(const std::vector<ConvexPiece>& pieces, const SceneObject::Affine& place);
