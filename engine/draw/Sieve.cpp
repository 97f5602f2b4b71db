/*
 * Sorts out, tile by tile, what of a quad is worth drawing. Begin sets the open tiles; then Sift
 * takes quads from front to back, and a Sheet turns tiles into shares of the quad, looks these up
 * in the alpha grids and cuts out the pieces that remain. Solid tiles go into _hidden, which takes
 * them away from later quads, so the order of calls decides the result. Bare tells where something
 * behind them would show.
 */
#include "engine/draw/Sieve.h"

#include <bit>
#include <boost/container/static_vector.hpp>

namespace {

constexpr int kSmall = 6;  // tiles: a quad on no more is not worth cutting

// A grid's values between which a picture is neither clear nor solid. They are those at which wear fades.
constexpr std::uint8_t kClearUpTo = 63;
constexpr std::uint8_t kSolidFrom = 192;

struct Look {
  bool isClear = false;
  bool isSolid = false;
  bool isUnworn = false;
};

// `reach` is how far, in cells, smoothing looks beyond a place.
Look LookAt(const AlphaGrid& grid, Vec2 corner, Vec2 opposite, float reach) {
  // From shares to cells, either way round, as a picture may be flipped. From 0.25 to 0.5 of 8
  // cells with a reach of 0.25 gives 1.75 and 4.25, so cells 1 to 4.
  auto cells = [&](float a, float b, int count) {
    auto cell = [&](float place) { return std::clamp(static_cast<int>(place), 0, count - 1); };
    auto size = static_cast<float>(count);
    return std::pair(cell(std::min(a, b) * size - reach), cell(std::max(a, b) * size + reach));
  };
  auto [left, right] = cells(corner.x, opposite.x, grid.width);
  auto [low, high] = cells(corner.y, opposite.y, grid.height);
  Look look{true, true};
  for (int row = low; row <= high && (look.isClear || look.isSolid); ++row) {
    for (int column = left; column <= right; ++column) {
      look.isClear &= grid.At(column, row) <= kClearUpTo;
      look.isSolid &= grid.At(column, row) >= kSolidFrom;
    }
  }
  return look;
}

using Polygon = boost::container::static_vector<Vec2, 12>;

// What lies on one side of a line across an axis.
Polygon Cut(const Polygon& whole, float Vec2::*axis, float line, float side) {
  Polygon left;
  for (std::size_t i = 0; i < whole.size(); ++i) {
    Vec2 from = whole[i];
    Vec2 to = whole[(i + 1) % whole.size()];
    bool isIn = (from.*axis - line) * side >= 0;
    if (isIn) left.push_back(from);
    if (isIn == ((to.*axis - line) * side >= 0)) continue;
    // The ends lie on different sides here, so the divisor isn't zero. The next line sets the
    // place exactly, so that neighbouring parts meet without a gap.
    left.push_back(from + (to - from) * ((line - from.*axis) / (to.*axis - from.*axis)));
    left.back().*axis = line;
  }
  return left;
}

}  // namespace

// A quad, and the way from the screen to its own shares, which go from 0 to 1.
class Sieve::Sheet {
 public:
  explicit Sheet(const Quad& quad) : _quad(quad), _first(quad.corners[0]), _last(quad.corners[3]) {
    Vec2 right = quad.corners[1].at - _first.at;
    Vec2 up = quad.corners[2].at - _first.at;
    // The cross product of two sides, which _perX and _perY invert. With sides (1, 0) and (0, 2)
    // it is 2, and a point (0.5, 1) away from the first corner has the shares (0.5, 0.5). Without
    // area these are useless, so HasArea or CanBeCut is asked first.
    _area = right.x * up.y - right.y * up.x;
    _perX = Vec2(up.y, -right.y) / _area;
    _perY = Vec2(-up.x, right.x) / _area;
  }

  // Else it is too thin to be worth a look.
  bool HasArea() const { return std::abs(_area) > 1e-4f && std::isfinite(_area); }
  // Else it is too thin to be seen, or no number at all.
  bool CanBeCut() const { return std::abs(_area) > 1e-9f && std::isfinite(_area); }

  Look LookIn(const Bounds& tile) const {
    Vec2 size = tile.Size();
    // In shares a tile may be slanted; this is the box around it, so the look may take in too much
    // but not too little.
    Bounds part =
        Bounds::Around(ShareAt(tile.Center()), {std::abs(_perX.x) * size.x + std::abs(_perY.x) * size.y,
                                                std::abs(_perX.y) * size.x + std::abs(_perY.y) * size.y});
    constexpr Bounds kWhole{{0, 0}, {1, 1}};
    if (!part.Overlaps(kWhole)) return {.isClear = true};
    auto within = [](Vec2 share) { return Vec2(Clamp01(share.x), Clamp01(share.y)); };
    auto lookAt = [&](const AlphaGrid& grid, Vec2 Vertex::*place, float reach) {
      return LookAt(grid, Between(place, within(part.min)), Between(place, within(part.max)), reach);
    };
    Look look = lookAt(*_quad.cover, &Vertex::texture, 0.25f);
    if (_quad.wear && !look.isClear) {
      Look worn = lookAt(*_quad.wear, &Vertex::image, 0.6f);
      look = {worn.isClear, look.isSolid && worn.isSolid, worn.isSolid};
    }
    // A tile that juts out over the quad's edge can't hide what lies behind it.
    look.isSolid &= _quad.mayHide && kWhole.Contains(part.min) && kWhole.Contains(part.max);
    return look;
  }

  void AddPart(const Bounds& box, std::vector<Corners>& parts) const {
    // Corner 3 lies opposite corner 0, so this order goes round the outline.
    Polygon part{_first.at, _quad.corners[1].at, _last.at, _quad.corners[2].at};
    for (float Vec2::*axis : {&Vec2::x, &Vec2::y})
      part = Cut(Cut(part, axis, box.min.*axis, 1), axis, box.max.*axis, -1);
    auto corner = [&](std::size_t i) { return VertexAt(part[std::min(i, part.size() - 1)]); };
    // A fan around corner 0, two triangles at a time. Five points give 1, 0, 2, 3 and 3, 0, 4, 4:
    // the repeated last one makes a triangle without area.
    for (std::size_t i = 1; i + 1 < part.size(); i += 2)
      parts.push_back({corner(i), corner(0), corner(i + 1), corner(i + 2)});
  }

 private:
  Vec2 ShareAt(Vec2 at) const { return _perX * (at.x - _first.at.x) + _perY * (at.y - _first.at.y); }

  Vec2 Between(Vec2 Vertex::*place, Vec2 share) const {
    Vec2 way = _last.*place - _first.*place;
    return _first.*place + Vec2(way.x * share.x, way.y * share.y);
  }

  std::uint32_t ColorAt(float height) const {
    std::uint32_t color = 0;
    for (int shift : {0, 8, 16, 24}) {
      auto part = [&](const Vertex& vertex) { return static_cast<float>(vertex.color >> shift & 255); };
      // Each byte is mixed by itself and rounded: 0 and 255 at half height give 128. The clamp
      // keeps a share just past 1 from spilling into the next byte.
      color |= static_cast<std::uint32_t>(Lerp(part(_first), part(_last), Clamp01(height)) + 0.5f) << shift;
    }
    return color;
  }

  Vertex VertexAt(Vec2 at) const {
    Vec2 share = ShareAt(at);
    return {at, Between(&Vertex::texture, share), ColorAt(share.y), Between(&Vertex::image, share),
            _first.extra};
  }

  const Quad& _quad;
  const Vertex& _first;
  const Vertex& _last;
  float _area = 0;
  Vec2 _perX;
  Vec2 _perY;
};

Bounds Sieve::Quad::Reach() const {
  auto along = [&](float Vec2::*axis) {
    return std::minmax({corners[0].at.*axis, corners[1].at.*axis, corners[2].at.*axis, corners[3].at.*axis});
  };
  auto [left, right] = along(&Vec2::x);
  auto [low, high] = along(&Vec2::y);
  return {{left, low}, {right, high}};
}

void Sieve::Begin(const TileGrid& grid, const Tiles& open) {
  _grid = grid;
  _open = open;
  _hidden = {};
}

TileGrid::Tiles Sieve::Bare() const {
  Tiles bare = _open;
  for (int row = 0; row < TileGrid::kMost; ++row) bare[row] &= ~_hidden[row];
  return bare;
}

const Sieve::Left& Sieve::Sift(const Quad& quad) {
  const TileGrid::Area area = _grid.Reach(quad.Reach());
  const Row reached = area.Columns();
  const Sheet sheet(quad);
  const bool isLookedAt = quad.cover && area.Count() > kSmall && sheet.HasArea();

  Tiles shown{};
  Tiles unworn{};
  bool isWhole = true;
  bool isSeen = false;
  bool isOpen = true;
  for (int row = area.low; row <= area.high; ++row) {
    // Taken before the quad's own solid tiles join _hidden, so that it can't hide itself.
    shown[row] = reached & _open[row] & ~_hidden[row];
    isOpen &= (reached & ~_open[row]) == 0;
    for (Row rest = isLookedAt ? shown[row] : 0; rest; rest &= rest - 1) {
      int column = std::countr_zero(rest);
      Look look = sheet.LookIn(_grid.BoundsOf(column, row));
      if (look.isClear || look.isUnworn) shown[row] &= ~(Row{1} << column);
      if (look.isUnworn) unworn[row] |= Row{1} << column;
      if (look.isSolid) _hidden[row] |= Row{1} << column;
    }
    isWhole &= shown[row] == reached;
    isSeen |= shown[row] != 0;
  }
  _left.parts.clear();
  _left.unworn.clear();
  // A quad that reaches closed tiles must be cut, however small, and is dropped if too thin for
  // that. On open tiles it is cut only if it was looked at and lost a tile; else it goes whole,
  // unless nothing of it is seen.
  if (isOpen ? isLookedAt && !isWhole : sheet.CanBeCut()) {
    _grid.ForEachBox(shown, [&](const Bounds& box) { sheet.AddPart(box, _left.parts); });
    _grid.ForEachBox(unworn, [&](const Bounds& box) { sheet.AddPart(box, _left.unworn); });
  } else if (isSeen && isOpen) {
    _left.parts.push_back(quad.corners);
  }
  return _left;
}
