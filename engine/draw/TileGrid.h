#pragma once
#include <array>
#include <bit>
#include <cstdint>

#include "engine/base/Maths.h"

// The screen in tiles, for what needn't be told of each pixel. Their edges lie between pixels, so that
// neighbours can be drawn apart and show no seam. Places on the screen go from -1 to 1.
class TileGrid {
 public:
  static constexpr int kMost = 32;  // along the longer side
  using Row = std::uint32_t;        // a bit for each tile
  using Tiles = std::array<Row, kMost>;

  static constexpr Tiles kAll = [] {
    Tiles all;
    all.fill(~Row{0});
    return all;
  }();

  // Both ends are in it.
  struct Area {
    int left;
    int right;
    int low;
    int high;

    int Count() const { return (right - left + 1) * (high - low + 1); }
    Row Columns() const { return (~Row{0} >> (kMost - 1 - right)) & (~Row{0} << left); }
  };

  TileGrid() = default;
  explicit TileGrid(Vec2 pixels);

  // The tiles that a box of the screen reaches. What lies beyond the screen counts as at its edge.
  Area Reach(const Bounds& box) const;
  Bounds BoundsOf(int column, int row, int columns = 1, int rows = 1) const;
  // The same tiles in boxes that are as wide as they can be, and then as high.
  template <class F>
  void ForEachBox(Tiles tiles, F use) const;

 private:
  Vec2 _tile{1, 1};  // its size
};

template <class F>
void TileGrid::ForEachBox(Tiles tiles, F use) const {
  for (int row = 0; row < kMost; ++row) {
    while (tiles[row]) {
      int column = std::countr_zero(tiles[row]);
      int columns = std::countr_one(tiles[row] >> column);
      Row run = ~Row{0} >> (kMost - columns) << column;
      int rows = 0;
      while (row + rows < kMost && (tiles[row + rows] & run) == run) tiles[row + rows++] &= ~run;
      use(BoundsOf(column, row, columns, rows));
    }
  }
}
