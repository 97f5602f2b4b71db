#pragma once
#include <cstdint>
#include <vector>

// A small grid of values from 0 to 255 that lies over an image, the same on every device. Row 0 is the
// lowest; it flips and turns with the image.
struct AlphaGrid {
  int width = 0;
  int height = 0;
  std::vector<std::uint8_t> values;

  std::uint8_t At(int column, int row) const { return values[row * width + column]; }
};

// What is left of a picture that wears away: 255 shows it, 0 is bare. It is drawn smooth. Whoever changes a
// value raises the version, so that the renderer takes it over.
struct Wear {
  AlphaGrid left;
  unsigned version = 0;
};
