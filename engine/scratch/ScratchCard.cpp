#include "engine/scratch/ScratchCard.h"

#include "engine/scene/Clock.h"
#include "engine/touch/Pointer.h"

CONTENT_TYPE(ScratchCard);

namespace {

constexpr float kHill = 0.55f;  // of the brush's radius, from one bump of its edge to the next

// Where a grid's cells lie in the world.
struct CellPlaces {
  Vec2 corner;
  Vec2 right;  // from one cell to the next
  Vec2 up;

  CellPlaces(const Picture& picture, const AlphaGrid& grid) {
    const SceneObject::Affine& place = picture.Object().WorldTransform();
    Vec2 size = picture.Size();
    Vec2 start{picture.FlipX() ? 1.0f : 0.0f, picture.FlipY() ? 1.0f : 0.0f};
    corner = place.Apply({(start.x - picture.Pivot().x) * size.x, (start.y - picture.Pivot().y) * size.y});
    right = place.right * (size.x * (1 - 2 * start.x) / static_cast<float>(grid.width));
    up = place.up * (size.y * (1 - 2 * start.y) / static_cast<float>(grid.height));
  }

  Vec2 MiddleOf(int column, int row) const {
    return corner + right * (static_cast<float>(column) + 0.5f) + up * (static_cast<float>(row) + 0.5f);
  }

  bool AreFlat() const { return std::abs(Area()) < 1e-12f; }
  float Area() const { return right.x * up.y - right.y * up.x; }

  // Columns and rows of a point in the world.
  Vec2 CellAt(Vec2 point) const {
    Vec2 way = point - corner;
    return Vec2(way.x * up.y - way.y * up.x, way.y * right.x - way.x * right.y) / Area();
  }
};

// An ellipse that moved from one point to another.
struct Stroke {
  Vec2 from;
  Vec2 to;
  Vec2 radius;
  float rough;  // by how much of it the brush reaches further in some places

  Vec2 InBrush(Vec2 way) const { return {way.x / radius.x, way.y / radius.y}; }

  // From 0 in the middle of the stroke to 1 at its edge, and beyond.
  float DistanceTo(Vec2 point) const {
    Vec2 line = InBrush(to - from);
    Vec2 way = InBrush(point - from);
    float square = line.x * line.x + line.y * line.y;
    float share = square > 0 ? Clamp01((way.x * line.x + way.y * line.y) / square) : 0;
    return (way - line * share).Length();
  }

  Bounds Box() const {
    Vec2 reach = radius * (1 + rough);
    return {Vec2(std::min(from.x, to.x), std::min(from.y, to.y)) - reach,
            Vec2(std::max(from.x, to.x), std::max(from.y, to.y)) + reach};
  }
};

// Soft hills from 0 to 1, about one unit apart, and the same for a place at all times.
float HillAt(Vec2 place) {
  auto corner = [](std::int32_t x, std::int32_t y) {
    std::uint32_t mixed =
        static_cast<std::uint32_t>(x) * 0x9e3779b1u ^ static_cast<std::uint32_t>(y) * 0x85ebca6bu;
    mixed = (mixed ^ mixed >> 15) * 0x2c1b3c6du;
    return static_cast<float>((mixed ^ mixed >> 13) & 0xffff) / 65535;
  };
  Vec2 cell{std::floor(place.x), std::floor(place.y)};
  Vec2 share = place - cell;
  share = {share.x * share.x * (3 - 2 * share.x), share.y * share.y * (3 - 2 * share.y)};
  auto x = static_cast<std::int32_t>(cell.x), y = static_cast<std::int32_t>(cell.y);
  float height = Lerp(Lerp(corner(x, y), corner(x + 1, y), share.x),
                      Lerp(corner(x, y + 1), corner(x + 1, y + 1), share.x), share.y);
  return Clamp01(height * 1.6f - 0.3f);  // what is mixed seldom comes near the ends
}

}  // namespace

// How much is left of the picture, and what of it counts. Until the first stroke one cell stands for all.
struct ScratchCard::Surface {
  std::shared_ptr<Wear> wear = std::make_shared<Wear>();
  AlphaGrid shown;  // how much the picture shows in each cell
  Image image;
  std::int64_t total = 0;
  std::int64_t erased = 0;

  void SetAll(bool isErased) {
    std::uint8_t left = isErased ? 0 : 255;
    wear->left = {1, 1, {left}};
    ++wear->version;
    shown = {1, 1, {255}};
    image = {};
    Count();
  }

  // Lays the grid over the picture. What was worn stays worn when the picture has changed.
  void Fit(const Image& picture) {
    if (image && image == picture) return;
    image = picture;
    shown = picture.Alpha();
    if (shown.values.size() <= 1) shown = {64, 64, std::vector<std::uint8_t>(64 * 64, 255)};
    AlphaGrid before = std::exchange(wear->left, shown);
    std::ranges::fill(wear->left.values, before.values.front());
    for (int row = 0; before.values.size() > 1 && row < shown.height; ++row) {
      for (int column = 0; column < shown.width; ++column) {
        wear->left.values[row * shown.width + column] =
            before.At(column * before.width / shown.width, row * before.height / shown.height);
      }
    }
    ++wear->version;
    Count();
  }

  void Count() {
    total = erased = 0;
    for (std::size_t i = 0; i < shown.values.size(); ++i) {
      total += shown.values[i] * 255;
      erased += shown.values[i] * (255 - wear->left.values[i]);
    }
  }

  // The middle of what is to do in that of a few fields in which it is most.
  std::optional<Vec2> MostLeft(const CellPlaces& cells, bool erases) const {
    constexpr int kFields = 8;  // to each side
    struct Field {
      float weight = 0;
      Vec2 sum;
    };
    std::array<Field, kFields * kFields> fields{};
    for (int row = 0; row < shown.height; ++row) {
      for (int column = 0; column < shown.width; ++column) {
        std::size_t cell = row * shown.width + column;
        int left = erases ? wear->left.values[cell] : 255 - wear->left.values[cell];
        auto weight = static_cast<float>(shown.values[cell] * left);
        Field& field = fields[row * kFields / shown.height * kFields + column * kFields / shown.width];
        field.weight += weight;
        field.sum += cells.MiddleOf(column, row) * weight;
      }
    }
    const Field& most = *std::ranges::max_element(fields, {}, &Field::weight);
    return most.weight > 0 ? std::optional(most.sum / most.weight) : std::nullopt;
  }

  // Whether the brush lay on anything that counts.
  bool Wipe(const Picture& picture, const Stroke& stroke, bool erases) {
    CellPlaces cells(picture, shown);
    if (cells.AreFlat()) return false;
    float cellSize = std::max(cells.right.Length(), cells.up.Length());
    Bounds box = stroke.Box();
    box = {box.min - Vec2(cellSize, cellSize), box.max + Vec2(cellSize, cellSize)};
    Vec2 first{1e9f, 1e9f};
    Vec2 last{-1e9f, -1e9f};
    for (Vec2 corner : {box.min, box.max, Vec2(box.min.x, box.max.y), Vec2(box.max.x, box.min.y)}) {
      Vec2 cell = cells.CellAt(corner);
      first = {std::min(first.x, cell.x), std::min(first.y, cell.y)};
      last = {std::max(last.x, cell.x), std::max(last.y, cell.y)};
    }
    auto clamped = [](float value, int count) {
      return static_cast<int>(std::clamp(value, 0.0f, static_cast<float>(count)));
    };
    // The edge is two cells soft, half of it outside.
    float radius = std::min(stroke.radius.x, stroke.radius.y);
    float soft = std::min(1.0f, 2 * cellSize / radius);
    // The hills lie on the picture and go along with it.
    Vec2 hills = Vec2(cells.right.Length(), cells.up.Length()) / (radius * kHill);
    bool isOnPicture = false;
    for (int row = clamped(first.y, shown.height); row < clamped(last.y + 1, shown.height); ++row) {
      for (int column = clamped(first.x, shown.width); column < clamped(last.x + 1, shown.width); ++column) {
        std::size_t cell = row * shown.width + column;
        std::uint8_t& left = wear->left.values[cell];
        // Most of what lies under the brush was done in the last frame.
        if (shown.values[cell] == 0 || (isOnPicture && left == (erases ? 0 : 255))) continue;
        float beyond = stroke.DistanceTo(cells.MiddleOf(column, row)) - 1;
        // Only further, never less far: whatever the brush could reach stays in reach.
        if (stroke.rough > 0 && beyond > -soft && beyond < stroke.rough + soft) {
          Vec2 place(static_cast<float>(column) * hills.x, static_cast<float>(row) * hills.y);
          beyond -= stroke.rough * HillAt(place);
        }
        float cover = Clamp01(0.5f - beyond / soft);
        if (cover == 0) continue;
        isOnPicture = true;
        int covered = static_cast<int>(std::lround(cover * 255));
        int now = erases ? std::min<int>(left, 255 - covered) : std::max<int>(left, covered);
        erased += shown.values[cell] * (left - now);
        if (left != now) ++wear->version;
        left = static_cast<std::uint8_t>(now);
      }
    }
    return isOnPicture;
  }
};

void ScratchCard::SetMode(EScratch mode) {
  if (mode == _mode) return;
  _mode = mode;
  _completed = false;
}

float ScratchCard::Progress() const {
  if (!_surface) return _mode == EScratch::Restore ? 1 : 0;
  return static_cast<float>(static_cast<double>(_surface->erased) / static_cast<double>(_surface->total));
}

Bounds ScratchCard::Area() const {
  constexpr std::uint8_t kFaint = 40;
  Ref<Picture> picture = Object().Get<Picture>();
  if (!picture) return {};
  const AlphaGrid& grid = picture->Image().Alpha();
  const CellPlaces cells(*picture, grid);
  const Vec2 cell(std::abs(cells.right.x) + std::abs(cells.up.x),
                  std::abs(cells.right.y) + std::abs(cells.up.y));
  Bounds area;
  for (int row = 0; row < grid.height; ++row) {
    for (int column = 0; column < grid.width; ++column) {
      if (grid.At(column, row) > kFaint) area = area.With(Bounds::Around(cells.MiddleOf(column, row), cell));
    }
  }
  return area.IsEmpty() ? picture->WorldBounds() : area;
}

std::optional<Vec2> ScratchCard::MostLeft() const {
  Ref<Picture> picture = Object().Get<Picture>();
  if (!_touched || !picture) return std::nullopt;
  return _surface->MostLeft(CellPlaces(*picture, _surface->shown), _mode == EScratch::Erase);
}

bool ScratchCard::WasScratched() const { return Clock::Frame() - _scratchedIn <= 1; }

void ScratchCard::Fill() { SetAll(true); }
void ScratchCard::Clear() { SetAll(false); }

void ScratchCard::SetAll(bool erased) {
  Worn().SetAll(erased);
  _touched = false;
  if (erased == (_mode == EScratch::Restore)) _completed = false;
}

// Made when it is first needed: the picture takes it over at once.
ScratchCard::Surface& ScratchCard::Worn() {
  if (!_surface) {
    _surface = std::make_shared<Surface>();
    _surface->SetAll(_mode == EScratch::Restore);
  }
  if (Ref<Picture> picture = Object().Get<Picture>()) picture->SetWear(_surface->wear);
  return *_surface;
}

void ScratchCard::OnWake() { Worn(); }

void ScratchCard::OnFrame() {
  if (_input && Pointer::IsHeld() && !Pointer::IsTaken())
    ScratchAt(Pointer::PositionFor(*this) + _brushOffset);
}

void ScratchCard::ScratchAt(Vec3 point) {
  bool goesOn = Clock::Frame() - _strokeIn <= 1;
  Stroke stroke{(goesOn ? _strokeEnd : point).XY(), point.XY(), _brush / 2, _rough};
  _strokeIn = Clock::Frame();
  _strokeEnd = point;
  Ref<Picture> picture = Object().Get<Picture>();
  if (!picture || !picture->Image() || _brush.x <= 0 || _brush.y <= 0) return;
  Worn().Fit(picture->Image());
  if (!_surface->Wipe(*picture, stroke, _mode == EScratch::Erase)) return;

  _scratchedIn = Clock::Frame();
  _touched = true;
  if (!_measures) return;
  OnProgress.Raise(Progress());
  float done = _mode == EScratch::Erase ? Progress() : 1 - Progress();
  if (done < _threshold || std::exchange(_completed, true)) return;
  OnCompleted.Raise();
}

void ScratchCard::EndStroke() { _strokeIn = -2; }
