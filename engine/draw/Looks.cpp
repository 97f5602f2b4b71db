/*
 * Keeps a running number for each tile, mixed from what is drawn over it, so that two records can
 * be compared tile by tile. The order of the `Add` calls counts.
 */
#include "engine/draw/Looks.h"

// The area includes its last row and column.
void Looks::Add(const TileGrid::Area& area, Number look, std::initializer_list<const Looks*> through) {
  for (int row = area.low; row <= area.high; ++row) {
    for (int column = area.left; column <= area.right; ++column) {
      Number& tile = _tiles[row][column];
      tile = Mix(tile, look);
      for (const Looks* other : through) tile = Mix(tile, other->_tiles[row][column]);
    }
  }
}

TileGrid::Tiles Looks::DifferencesFrom(const Looks& other) const {
  TileGrid::Tiles different{};
  for (int row = 0; row < TileGrid::kMost; ++row) {
    for (int column = 0; column < TileGrid::kMost; ++column) {
      // One bit for each column: column 3 sets the bit of value 8.
      if (_tiles[row][column] != other._tiles[row][column]) different[row] |= TileGrid::Row{1} << column;
    }
  }
  return different;
}

Looks::Number Looks::Of(std::span<const std::uint32_t> data) {
  Number look = 0;
  for (std::uint32_t part : data) look = Mix(look, part);
  return look;
}
