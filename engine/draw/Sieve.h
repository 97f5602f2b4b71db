#pragma once
#include "engine/draw/AlphaGrid.h"
#include "engine/draw/TileGrid.h"

// Cuts from what is drawn the parts that nobody would see: where a picture is clear or worn away, and what
// solid ones in front hide. A pixel that isn't touched is the cheapest, above all without a graphics chip.
// It judges by tiles of the screen and cuts between pixels, so that no seam shows.
class Sieve {
 public:
  struct Vertex {
    Vec2 at;       // from -1 to 1
    Vec2 texture;  // of a panel: the way from its middle, in pixels
    std::uint32_t color = 0;
    Vec2 image;       // the place on the image; of a panel half its size, in pixels
    float extra = 0;  // the share of a turn; of a panel its radius
  };
  // Two triangles that share the corners 1 and 2.
  using Corners = std::array<Vertex, 4>;

  // A parallelogram, whose colour changes only upwards. In its grids a cell is clear, solid, or anything
  // between.
  struct Quad {
    // The upright box around it.
    Bounds Reach() const;

    Corners corners;
    const AlphaGrid* cover = nullptr;  // over its texture; without one it is drawn whole or not at all
    const AlphaGrid* wear = nullptr;   // over its image
    bool mayHide = false;              // neither tint nor mask lets anything through
  };

  struct Left {
    std::vector<Corners> parts;
    std::vector<Corners> unworn;  // these can do without the quad's wear
  };

  // Only these tiles are drawn on, and nothing is hidden in them yet.
  void Begin(const TileGrid& grid, const TileGrid::Tiles& open);
  // Takes quads from the front to the back. What is left of one holds until the next call.
  const Left& Sift(const Quad& quad);
  // Where something behind all that was sifted would be seen.
  TileGrid::Tiles Bare() const;

 private:
  using Row = TileGrid::Row;
  using Tiles = TileGrid::Tiles;
  class Sheet;

  TileGrid _grid;
  Tiles _open{};
  Tiles _hidden{};
  Left _left;
};
