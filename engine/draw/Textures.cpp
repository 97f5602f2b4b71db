/*
 * Keeps drawn pictures, letters and the disc on shared texture pages and hands out patches that
 * point into them. A request first looks for a stored copy of a fitting size; failing that, the
 * thing is drawn, turned into Pixels and put by Store on a shelf of some page. A page is only ever
 * emptied as a whole: its generation grows, and every Stored that remembers the older number is
 * void. NextFrame must run once a frame, because ageing and the choice of the page to empty rest
 * on its counters. Wear has textures of its own, outside the pages. All of it needs the GL
 * context, except the drawing that LoadTogether gives to its workers.
 */
#include "engine/draw/Textures.h"

#include <SDL.h>

#include <future>
#include <ranges>
#include <thread>

#include "engine/draw/Font.h"
#include "engine/draw/ImageSource.h"

namespace {

constexpr int kPageSize = 2048;
constexpr std::size_t kUsualPages = 4;
constexpr std::size_t kMostPages = 12;                           // on a large screen
constexpr double kMuchSeen = double{kPageSize} * kPageSize / 4;  // of a page, in pixels
constexpr int kClear = 2;  // clear pixels around each picture: its smooth edge is drawn through the first
constexpr int kCell = 8;   // pixels along a cell of a page's cover: no two pictures share one
constexpr int kRest = 10 * 60;        // frames after which a page that nobody sees is freed
constexpr float kSmallestWidth = 16;  // pictures that pop up from nothing start with this

// Drawn larger than stored, a picture blurs; drawn much smaller, it flickers.
constexpr float kMostStretch = 1.03f;
constexpr float kMostShrink = 2;
constexpr float kMostZoomStretch = 4;
// What grows will grow on: spare it the steps between. Large pictures would take too much room for that.
constexpr float kGrowth = 1.5f;
constexpr float kMostGrowth = 128;  // pixels

constexpr char32_t kDiscCode = 0x110000;  // beyond all characters
constexpr int kDiscWidth = 192;

// Letters are kept at whole sizes, larger ones in wider steps.
int StepOf(float pixels) {
  // The small deduction keeps 20.01 at 20 instead of 21. Beyond 96 the size is rounded up to a
  // multiple of the step: 100.5 becomes 101 and then 104, and 200 becomes 208.
  auto whole = static_cast<int>(std::ceil(std::clamp(pixels, 6.0f, 512.0f) - 0.02f));
  int step = whole <= 96 ? 1 : whole <= 192 ? 4 : 16;
  return (whole + step - 1) / step * step;
}

Image::Source::Surface DrawDisc() {
  Image::Source::Surface disc(
      SDL_CreateRGBSurfaceWithFormat(0, kDiscWidth, kDiscWidth, 32, SDL_PIXELFORMAT_ABGR8888));
  constexpr float radius = kDiscWidth / 2.0f;
  for (int y = 0; y < kDiscWidth; ++y) {
    auto* row = reinterpret_cast<std::uint32_t*>(static_cast<std::uint8_t*>(disc->pixels) + y * disc->pitch);
    for (int x = 0; x < kDiscWidth; ++x) {
      // The distance to the rim, cut to 0..1, serves as alpha, which gives an edge one pixel soft.
      // The colour stays full white here; Pixels multiplies it later.
      float inside = radius - std::hypot(x + 0.5f - radius, y + 0.5f - radius);
      row[x] = static_cast<std::uint32_t>(Clamp01(inside) * 255) << 24 | 0xffffff;
    }
  }
  return disc;
}

// Nothing where it would need more than a few stops.
std::shared_ptr<const Textures::Ramp> RampOf(const std::vector<Color>& rows, float height) {
  constexpr std::size_t kMostRows = 256;
  constexpr std::size_t kMostStops = 10;
  constexpr float kUnseen = 1.2f / 255;
  // isStraight walks its whole stretch again for each further row, so the number of rows has to
  // stay small.
  if (rows.size() < 16 || rows.size() > kMostRows) return {};
  auto isStraight = [&](std::size_t first, std::size_t last) {
    for (std::size_t row = first + 1; row < last; ++row) {
      Color line =
          Lerp(rows[first], rows[last], static_cast<float>(row - first) / static_cast<float>(last - first));
      for (float Color::*part : {&Color::r, &Color::g, &Color::b}) {
        if (std::abs(line.*part - rows[row].*part) > kUnseen) return false;
      }
    }
    return true;
  };
  Textures::Ramp ramp{{0, rows.front()}};
  for (std::size_t first = 0, row = 1; row < rows.size(); ++row) {
    // Stretches the current piece as long as a straight blend from its first row still meets all
    // rows between. The last row always gets a stop, so a picture of one colour ends up with
    // three: the top, the last row and the bottom.
    if (row + 1 < rows.size() && isStraight(first, row + 1)) continue;
    ramp.push_back({(static_cast<float>(row) + 0.5f) / height, rows[row]});
    first = row;
  }
  ramp.push_back({1, rows.back()});
  return ramp.size() <= kMostStops ? std::make_shared<Textures::Ramp>(ramp) : nullptr;
}

// Works on the texture that is bound. Without the first setting GL would expect mipmaps, which are
// never made here, and the texture would count as incomplete.
void SetSmooth() {
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
}

}  // namespace

// A picture as a page wants it: with room around it, and each colour multiplied by its alpha.
struct Textures::Pixels {
  // Expects four bytes for each pixel, with alpha in the last. Without a surface the bytes stay
  // empty, which Keep takes as a failure.
  explicit Pixels(const SDL_Surface* drawn) {
    if (!drawn) return;
    width = drawn->w + 2 * kClear;
    height = drawn->h + 2 * kClear;
    // The new bytes are all zero, so the room around the picture is clear without further work.
    bytes.resize(static_cast<std::size_t>(width) * height * 4);
    bool redFirst = drawn->format->Rmask == 0xff;
    for (int y = 0; y < drawn->h; ++y) {
      const auto* from = static_cast<const std::uint8_t*>(drawn->pixels) + y * drawn->pitch;
      std::uint8_t* to = &bytes[(static_cast<std::size_t>(y + kClear) * width + kClear) * 4];
      for (int x = 0; x < drawn->w; ++x, from += 4, to += 4) {
        unsigned alpha = from[3];
        // Multiplied colours let the smooth filter blend towards clear pixels without taking in
        // their hidden colour. The 127 rounds to the nearest: 200 at alpha 128 gives 100.
        auto times = [&](unsigned value) { return static_cast<std::uint8_t>((value * alpha + 127) / 255); };
        to[0] = times(from[redFirst ? 0 : 2]);
        to[1] = times(from[1]);
        to[2] = times(from[redFirst ? 2 : 0]);
        to[3] = static_cast<std::uint8_t>(alpha);
      }
    }
    // Rounded up to whole cells: a picture 101 wide takes 105 pixels with its room, and so 14
    // cells.
    cover = {(width + kCell - 1) / kCell, (height + kCell - 1) / kCell};
    for (int row = 0; row < cover.height; ++row) {
      for (int column = 0; column < cover.width; ++column) cover.values.push_back(CoverAt(column, row));
    }
  }

  // The colour of each row; nothing where one is not solid and even. The last pixels may be cut.
  std::vector<Color> EvenRows() const {
    std::vector<Color> rows;
    for (int y = kClear; y < height - kClear - 1; ++y) {
      const std::uint8_t* row = &bytes[(static_cast<std::size_t>(y) * width + kClear) * 4];
      int count = (width - 2 * kClear - 2) * 4;
      // Comparing the row with itself one pixel on shows that all its pixels are equal, alpha
      // included, so one look at the first alpha is enough. The last column and the last row are
      // left out.
      if (count <= 0 || row[3] != 255 || !std::equal(row, row + count, row + 4)) return {};
      rows.push_back(Color::Hex(row[0] << 16 | row[1] << 8 | row[2]));
    }
    return rows;
  }

  // The alpha of a cell that is all clear or all solid; else a half.
  std::uint8_t CoverAt(int column, int row) const {
    // The bits joined by "or" stay 0 only if each alpha is 0, those joined by "and" stay 255 only
    // if each is 255. A cell cut off by the picture's edge always holds some of the clear border,
    // so it never counts as solid.
    std::uint8_t any = 0;
    std::uint8_t all = 255;
    for (int y = row * kCell; y < std::min((row + 1) * kCell, height); ++y) {
      for (int x = column * kCell; x < std::min((column + 1) * kCell, width); ++x) {
        std::uint8_t alpha = bytes[(static_cast<std::size_t>(y) * width + x) * 4 + 3];
        any |= alpha;
        all &= alpha;
      }
    }
    return any == 0 ? 0 : all == 255 ? 255 : 128;
  }

  int width = 0;
  int height = 0;
  std::vector<std::uint8_t> bytes;  // none where the picture can't be drawn
  AlphaGrid cover;
};

// Patches point to the cover inside a page. A deque leaves its elements in place when it grows at
// the end, so those pointers hold.
Textures::Textures(std::function<void()> onEmpty) : _onEmpty(std::move(onEmpty)), _pages(kUsualPages) {
  for (Page& page : _pages) Make(page);
}

Textures::~Textures() {
  // A page that was freed has texture 0, which GL ignores.
  for (const Page& page : _pages) glDeleteTextures(1, &page.texture);
  for (const auto& [wear, worn] : _worn) glDeleteTextures(1, &worn.texture);
}

// Entries are not removed when their page is emptied, so this has to be asked before any Stored is
// used. A fresh entry has no patch and fails too.
bool Textures::IsGood(const Stored& stored) const {
  return stored.patch && _pages[stored.page].generation == stored.generation;
}

const Textures::Patch& Textures::Use(const Stored& stored) {
  Page& page = _pages[stored.page];
  page.lastUsed = _frame;
  // A rough measure, the square of the stored width for each use: a picture 100 wide that is shown
  // three times adds 30000. What LoadTogether asks for is not counted, as it is not yet being
  // shown.
  if (!_missing) page.area += stored.width * stored.width;
  return stored.patch;
}

const Textures::Stored* Textures::FindImage(const Image::Source& source, float width) {
  Sizes& sizes = _images[&source];
  // A changed picture loses all its sizes at once; their room on the pages comes back only when
  // those are emptied.
  if (sizes.version != source.version) sizes = {source.version, {}};
  const Stored* best = nullptr;
  for (const Stored& stored : sizes.stored) {
    // A copy 200 wide serves widths from 100 to 206. Of several that fit, the smallest wins.
    if (!IsGood(stored) || stored.width * kMostStretch < width || stored.width > width * kMostShrink)
      continue;
    if (!best || stored.width < best->width) best = &stored;
  }
  return best;
}

// The widest copy below the wanted width, stretched up to four times. It doesn't check the
// version, so FindImage has to come first, as in OfImage.
const Textures::Stored* Textures::FindStretched(const Image::Source& source, float width) {
  const Stored* best = nullptr;
  for (const Stored& stored : _images[&source].stored) {
    if (!IsGood(stored) || stored.width > width || stored.width * kMostZoomStretch < width) continue;
    if (!best || stored.width > best->width) best = &stored;
  }
  return best;
}

Textures::Patch Textures::OfImage(const Image& image, float width) {
  float aspect = image.Aspect();
  // The aspect is height by width: at 2 the page's height sets the limit, 2044 / 2 = 1022 pixels
  // of width.
  float most = std::min((kPageSize - 2 * kClear) / std::max(aspect, 1.0f), image.Inside()->mostPixels);
  // The lower bound must not exceed the upper one, or std::clamp is undefined; hence the inner
  // minimum.
  width = std::clamp(width, std::min(kSmallestWidth, most), most);
  if (const Stored* stored = FindImage(*image.Inside(), width)) return Use(*stored);
  const Stored* smaller = FindStretched(*image.Inside(), width);
  if (smaller && _isZooming) return Use(*smaller);
  // A smaller copy is the sign that the picture is growing, unless a zoom has just ended, when the
  // size is taken as it is. 100 becomes 150, but 600 becomes 728, as the added pixels are limited.
  bool grows = smaller && !_hasZoomed;
  if (grows) width = std::min(width * kGrowth, width + kMostGrowth);
  auto pixels = static_cast<int>(std::min(std::ceil(width), std::floor(most)));
  Missing picture{image.Inside(), pixels};
  // Outside LoadTogether the picture is drawn at once, and the caller waits for it. Inside, it is
  // only noted, once for each size.
  if (!_missing) return Keep(picture, Pixels(picture.source->Draw(pixels).get()));
  if (std::ranges::count(*_missing, picture) == 0) _missing->push_back(picture);
  return {};
}

Textures::Patch Textures::Keep(Missing picture, const Pixels& pixels) {
  if (pixels.bytes.empty()) return {};
  std::vector<Stored>& sizes = _images[picture.source].stored;
  std::erase_if(sizes, [&](const Stored& one) { return !IsGood(one); });
  // The size is the unrounded one, so the patch ends where the shape ends and not at the next
  // whole pixel.
  sizes.push_back(Store(pixels, Vec2(1, picture.source->aspect) * static_cast<float>(picture.width)));
  sizes.back().patch.ramp =
      RampOf(pixels.EvenRows(), static_cast<float>(picture.width) * picture.source->aspect);
  return Use(sizes.back());
}

void Textures::LoadTogether(const std::function<void()>& ask) {
  _missing.emplace();
  ask();
  // Gathering must end before anything is stored, or Use would go on leaving out the area.
  std::vector<Missing> missing = *std::exchange(_missing, std::nullopt);
  // A single picture gains nothing from threads; OfImage draws it when it is next asked for.
  if (missing.size() < 2) return;
  // The widest come first: they take longest to draw, and once stored they may spare the smaller
  // ones their place.
  std::ranges::sort(missing, std::greater(), &Missing::width);
  std::vector<std::promise<Pixels>> drawn(missing.size());
  std::atomic<std::size_t> next = 0;
  // The number of cores may be reported as 0, so at least one worker is made. Declared last, the
  // workers are joined before the promises and the counter they use are destroyed.
  std::vector<std::jthread> workers(
      std::clamp<std::size_t>(std::thread::hardware_concurrency(), 1, missing.size()));
  for (std::jthread& worker : workers) {
    worker = std::jthread([&] {
      // The atomic counter gives each index to exactly one worker, so each promise is set once.
      for (std::size_t i = next++; i < missing.size(); i = next++)
        drawn[i].set_value(Pixels(missing[i].source->Draw(missing[i].width).get()));
    });
  }
  // Storing stays on the calling thread, where the GL context is. It takes the pictures in order
  // and may begin while later ones are still being drawn.
  for (std::size_t i = 0; i < missing.size(); ++i) {
    Pixels pixels = drawn[i].get_future().get();
    // A larger one of the same picture may serve.
    if (!FindImage(*missing[i].source, static_cast<float>(missing[i].width))) Keep(missing[i], pixels);
  }
}

Textures::Letter Textures::OfLetter(char32_t code, float pixels) {
  int size = StepOf(pixels);
  // The character fills the upper half of the key and the size the lower, so each size of a letter
  // has its own entry.
  Stored& stored = _letters[std::uint64_t{code} << 32 | static_cast<unsigned>(size)];
  if (!IsGood(stored)) {
    Font::Drawn drawn = Font::Get().Draw(code, size);
    if (!drawn.pixels) return {};
    Vec2 extent(static_cast<float>(drawn.pixels->w), static_cast<float>(drawn.pixels->h));
    stored = Store(Pixels(drawn.pixels), extent);
    SDL_FreeSurface(drawn.pixels);
    // The corner is the upper left one, with y upwards. Corner (1, 14) and extent (10, 20) at size
    // 20 give a box from (0.05, -0.3) to (0.55, 0.7).
    Vec2 lower(drawn.corner.x, drawn.corner.y - extent.y);
    stored.box = {lower / static_cast<float>(size), (lower + extent) / static_cast<float>(size)};
  }
  return {Use(stored), stored.box};
}

Textures::Patch Textures::OfDisc() {
  // The size in this key is 0, which StepOf never gives, so no letter can share it.
  Stored& stored = _letters[std::uint64_t{kDiscCode} << 32];
  if (!IsGood(stored)) stored = Store(Pixels(DrawDisc().get()), Vec2(kDiscWidth, kDiscWidth));
  return Use(stored);
}

Textures::Worn Textures::OfWear(const std::shared_ptr<const Wear>& wear) {
  WornTexture& worn = _worn[wear];
  if (!worn.texture) glGenTextures(1, &worn.texture);
  glBindTexture(GL_TEXTURE_2D, worn.texture);
  // A new entry is filled whatever its version says, as its own starts at 0 and might match by
  // chance.
  if (worn.lastUsed == 0 || worn.version != wear->version) {
    const AlphaGrid& left = wear->left;
    // Rows of one byte a pixel need not end on a multiple of four, which GL expects by default.
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_R8, left.width, left.height, 0, GL_RED, GL_UNSIGNED_BYTE,
                 left.values.data());
    SetSmooth();
    worn.version = wear->version;
    // One counter serves all wear, so two different contents don't get the same number.
    worn.content = ++_wornContents;
  }
  worn.lastUsed = _frame;
  return worn;
}

void Textures::NextFrame() {
  ++_frame;
  std::erase_if(_worn, [&](const auto& entry) {
    // A count of one means that only this map still holds the wear, so nobody can ask for it again
    // and its texture goes at once.
    if (entry.second.lastUsed + kRest > _frame && entry.first.use_count() > 1) return false;
    glDeleteTextures(1, &entry.second.texture);
    return true;
  });
  for (Page& page : _pages) {
    // The finished frame's area is kept, since the new one starts at zero and says little until
    // much is drawn.
    page.lastArea = std::exchange(page.area, 0);
    if (page.bottom > 0 && page.lastUsed + kRest <= _frame) Rest(page);
  }
}

// Patches handed out earlier point to room that will be filled anew, and _onEmpty is not called
// here. Wear is kept.
void Textures::Forget() {
  for (Page& page : _pages) Rest(page);
  _images.clear();
  _letters.clear();
}

void Textures::Empty(Page& page) {
  // This one step makes everything stored on the page void, without a search through the maps.
  page.generation++;
  page.shelves.clear();
  page.bottom = 0;
}

// The usual pages will be wanted again, and a driver may hold on to what is deleted: they keep their memory.
void Textures::Rest(Page& page) {
  Empty(page);
  auto usual = std::views::take(_pages, kUsualPages);
  if (std::ranges::any_of(usual, [&](const Page& one) { return &one == &page; })) return;
  glDeleteTextures(1, &page.texture);
  // The freed page keeps its place in the list, so the page numbers in other Stored entries stay
  // right; FreePage fills the gap later.
  page.texture = 0;
}

// ---- Room on the pages

Textures::Stored Textures::Store(const Pixels& pixels, Vec2 size) {
  const AlphaGrid& cover = pixels.cover;
  // Room is asked for in whole cells, so each corner is a multiple of kCell and the divisions
  // below are exact.
  auto [index, corner] = FindRoom(cover.width * kCell, cover.height * kCell);
  Page& page = _pages[index];
  int left = static_cast<int>(corner.x);
  int top = static_cast<int>(corner.y);
  // A picture may be a pixel higher than its shape told, and so than the page.
  for (int row = 0; row < std::min(cover.height, page.cover.height - top / kCell); ++row) {
    std::copy_n(&cover.values[row * cover.width], std::min(cover.width, page.cover.width - left / kCell),
                &page.cover.values[(top / kCell + row) * page.cover.width + left / kCell]);
  }
  glBindTexture(GL_TEXTURE_2D, page.texture);
  glPixelStorei(GL_UNPACK_ALIGNMENT, 4);
  glTexSubImage2D(GL_TEXTURE_2D, 0, left, top, pixels.width, pixels.height, GL_RGBA, GL_UNSIGNED_BYTE,
                  pixels.bytes.data());
  // The patch leaves out the clear border: at corner (8, 16) a picture of 100 by 50 spans (10, 18)
  // to (110, 68), divided by the page size.
  Vec2 min = corner + Vec2(kClear, kClear);
  Stored stored;
  stored.page = index;
  stored.generation = page.generation;
  stored.width = size.x;
  stored.patch = {page.texture, min / kPageSize, (min + size) / kPageSize, Vec2(1, 1) / kPageSize,
                  &page.cover};
  return stored;
}

std::pair<int, Vec2> Textures::FindRoom(int width, int height) {
  Vec2 corner;
  for (std::size_t i = 0; i < _pages.size(); ++i) {
    if (_pages[i].texture && FindShelf(_pages[i], width, height, corner))
      return {static_cast<int>(i), corner};
  }
  // The page from FreePage has no shelves, so the second search opens one at its top.
  int page = FreePage();
  FindShelf(_pages[page], width, height, corner);
  return {page, corner};
}

bool Textures::FindShelf(Page& page, int width, int height, Vec2& corner) {
  Shelf* best = nullptr;
  for (Shelf& shelf : page.shelves) {
    // A picture 64 high goes on shelves from 64 to 96 high, the lowest that fits; higher ones
    // would waste too much.
    if (shelf.height < height || shelf.height > height * 3 / 2 || shelf.end + width > kPageSize) continue;
    if (!best || shelf.height < best->height) best = &shelf;
  }
  if (!best) {
    height = std::min(height, kPageSize);
    if (page.bottom + height > kPageSize) return false;
    // Width is not tested for a new shelf: OfImage limits its pictures so that they fit with their
    // border.
    best = &page.shelves.emplace_back(Shelf{page.bottom, height, 0});
    page.bottom += height;
  }
  corner = Vec2(static_cast<float>(best->end), static_cast<float>(best->top));
  best->end += width;
  return true;
}

std::size_t Textures::PagesInUse() const { return std::ranges::count_if(_pages, &Page::bottom); }

bool Textures::AreFull() const { return PagesInUse() >= kUsualPages; }

// An empty page. Beyond the usual number the one of which the least is seen is emptied; unless that is much,
// which would only have to come back in the next frame.
int Textures::FreePage() {
  // The larger of both frames counts, as the current one may have only begun. Pages without a
  // texture count as endlessly seen, so they are never picked for emptying.
  auto seen = [](const Page& page) { return page.texture ? std::max(page.lastArea, page.area) : HUGE_VAL; };
  if (AreFull()) {
    auto least = std::ranges::min_element(_pages, {}, seen);
    if (seen(*least) < kMuchSeen || PagesInUse() == kMostPages) {
      // Must come before the emptying: what still waits to be drawn needs the old pixels.
      _onEmpty();
      Empty(*least);
      // Marks the page as used now, so that NextFrame doesn't take its old age for disuse.
      least->lastUsed = _frame;
      return static_cast<int>(least - _pages.begin());
    }
  }
  auto page = std::ranges::find(_pages, 0u, &Page::texture);
  if (page == _pages.end()) page = _pages.insert(_pages.end(), Page());
  Make(*page);
  return static_cast<int>(page - _pages.begin());
}

void Textures::Make(Page& page) const {
  constexpr int kCells = kPageSize / kCell;
  // The cover starts all clear, with 256 by 256 cells, and is replaced in place, so its address
  // stays the same.
  page.cover = {kCells, kCells, std::vector<std::uint8_t>(kCells * kCells)};
  glGenTextures(1, &page.texture);
  glBindTexture(GL_TEXTURE_2D, page.texture);
  glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, kPageSize, kPageSize, 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
  SetSmooth();
  page.lastUsed = _frame;
}
