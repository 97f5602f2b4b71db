/*
 * Lays square tiles over a screen whose coordinates run from -1 to 1; Reach turns a box into tile
 * numbers, BoundsOf turns tiles back into a box.
 */
#include "engine/draw/TileGrid.h"

TileGrid::TileGrid(Vec2 pixels) {
  float side = std::ceil(std::max(pixels.x, pixels.y) / kMost / 4) * 4;
  _tile = {2 * side / pixels.x, 2 * side / pixels.y};
}

TileGrid::Area TileGrid::Reach(const Bounds& box) const {
  auto tile = [](float at, float size) {
    // Stopping just below 1 keeps the far edge from giving a tile too many; boxes beyond the
    // screen land on its outermost tiles.
    return static_cast<int>((std::fmin(std::fmax(at, -1.0f), 0.9999f) + 1) / size);
  };
  return {tile(box.min.x, _tile.x), tile(box.max.x, _tile.x), tile(box.min.y, _tile.y),
          tile(box.max.y, _tile.y)};
}

Bounds TileGrid::BoundsOf(int column, int row, int columns, int rows) const {
  auto corner = [&](int x, int y) {
    return Vec2(static_cast<float>(x) * _tile.x - 1, static_cast<float>(y) * _tile.y - 1);
  };
  return {corner(column, row), corner(column + columns, row + rows)};
}
