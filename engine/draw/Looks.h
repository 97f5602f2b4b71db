#pragma once
#include <initializer_list>
#include <span>

#include "engine/draw/TileGrid.h"

// What each tile of the screen looks like, told by a number: two looks as good as never share one.
class Looks {
 public:
  using Number = std::uint64_t;

  // Something is drawn over these tiles. `through` are pictures as large as the screen that take part in it.
  void Add(const TileGrid::Area& area, Number look, std::initializer_list<const Looks*> through);
  TileGrid::Tiles DifferencesFrom(const Looks& other) const;

  // One number from the next and all before it.
  static Number Mix(Number before, Number next) {
    Number mixed = (before ^ next) * 0x9e3779b97f4a7c15;
    return mixed ^ mixed >> 32;
  }
  static Number Of(std::span<const std::uint32_t> data);

 private:
  std::array<std::array<Number, TileGrid::kMost>, TileGrid::kMost> _tiles{};
};
