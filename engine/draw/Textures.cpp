#include "engine/draw/Textures.h"

#include <SDL.h>

#include <future>
#include <thread>

#include "engine/draw/Font.h"
#include "engine/draw/ImageSource.h"

namespace {

constexpr int kPageSize = 2048;
constexpr std::size_t kUsualPages = 4;
constexpr std::size_t kMostPages = 12;                           // on a large screen
constexpr double kMuchSeen = double{kPageSize} * kPageSize / 4;  // of a page, in pixels
constexpr int kClear = 2;  // clear pixels around each picture: its smooth edge is drawn through the first
constexpr int kRest = 10 * 60;        // frames after which a page that nobody sees is freed
constexpr float kSmallestWidth = 16;  // pictures that pop up from nothing start with this

// Drawn larger than stored, a picture blurs; drawn much smaller, it flickers.
constexpr float kMostStretch = 1.03f;
constexpr float kMostShrink = 2;
// What grows will grow on: spare it the steps between.
constexpr float kGrowth = 1.5f;

constexpr char32_t kDiscCode = 0x110000;  // beyond all characters
constexpr int kDiscWidth = 192;

// Letters are kept at whole sizes, larger ones in wider steps.
int StepOf(float pixels) {
  auto whole = static_cast<int>(std::ceil(std::clamp(pixels, 6.0f, 512.0f) - 0.02f));
  int step = whole <= 96 ? 1 : whole <= 192 ? 4 : 16;
  return (whole + step - 1) / step * step;
}

// With room around it, each colour multiplied by its alpha.
std::vector<std::uint8_t> Premultiplied(const SDL_Surface& pixels) {
  int width = pixels.w + 2 * kClear;
  std::vector<std::uint8_t> result(static_cast<std::size_t>(width) * (pixels.h + 2 * kClear) * 4);
  bool redFirst = pixels.format->Rmask == 0xff;
  for (int y = 0; y < pixels.h; ++y) {
    const auto* from = static_cast<const std::uint8_t*>(pixels.pixels) + y * pixels.pitch;
    std::uint8_t* to = &result[(static_cast<std::size_t>(y + kClear) * width + kClear) * 4];
    for (int x = 0; x < pixels.w; ++x, from += 4, to += 4) {
      unsigned alpha = from[3];
      auto times = [&](unsigned value) { return static_cast<std::uint8_t>((value * alpha + 127) / 255); };
      to[0] = times(from[redFirst ? 0 : 2]);
      to[1] = times(from[1]);
      to[2] = times(from[redFirst ? 2 : 0]);
      to[3] = static_cast<std::uint8_t>(alpha);
    }
  }
  return result;
}

Image::Source::Surface DrawDisc() {
  Image::Source::Surface disc(
      SDL_CreateRGBSurfaceWithFormat(0, kDiscWidth, kDiscWidth, 32, SDL_PIXELFORMAT_ABGR8888));
  constexpr float radius = kDiscWidth / 2.0f;
  for (int y = 0; y < kDiscWidth; ++y) {
    auto* row = reinterpret_cast<std::uint32_t*>(static_cast<std::uint8_t*>(disc->pixels) + y * disc->pitch);
    for (int x = 0; x < kDiscWidth; ++x) {
      float inside = radius - std::hypot(x + 0.5f - radius, y + 0.5f - radius);
      row[x] = static_cast<std::uint32_t>(Clamp01(inside) * 255) << 24 | 0xffffff;
    }
  }
  return disc;
}

void SetSmooth() {
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
}

}  // namespace

Textures::~Textures() {
  for (const Page& page : _pages) glDeleteTextures(1, &page.texture);
  for (const auto& [wear, worn] : _worn) glDeleteTextures(1, &worn.texture);
}

bool Textures::IsGood(const Stored& stored) const {
  return stored.patch && _pages[stored.page].generation == stored.generation;
}

const Textures::Patch& Textures::Use(const Stored& stored) {
  Page& page = _pages[stored.page];
  page.lastUsed = _frame;
  if (!_missing) page.area += stored.width * stored.width;
  return stored.patch;
}

const Textures::Stored* Textures::FindImage(const Image::Source& source, float width) {
  Sizes& sizes = _images[&source];
  if (sizes.version != source.version) sizes = {source.version, {}};
  const Stored* best = nullptr;
  for (const Stored& stored : sizes.stored) {
    if (!IsGood(stored) || stored.width * kMostStretch < width || stored.width > width * kMostShrink)
      continue;
    if (!best || stored.width < best->width) best = &stored;
  }
  return best;
}

Textures::Patch Textures::OfImage(const Image& image, float width) {
  float aspect = image.Aspect();
  float most = std::min((kPageSize - 2 * kClear) / std::max(aspect, 1.0f), image.Inside()->mostPixels);
  width = std::clamp(width, std::min(kSmallestWidth, most), most);
  if (const Stored* stored = FindImage(*image.Inside(), width)) return Use(*stored);
  std::vector<Stored>& sizes = _images[image.Inside()].stored;
  bool grows = std::ranges::any_of(
      sizes, [&](const Stored& one) { return IsGood(one) && one.width < width && one.width * 4 > width; });
  auto pixels = static_cast<int>(std::min(std::ceil(grows ? width * kGrowth : width), std::floor(most)));
  Missing picture{image.Inside(), pixels};
  if (!_missing) return Keep(picture, picture.source->Draw(pixels).get());
  if (std::ranges::count(*_missing, picture) == 0) _missing->push_back(picture);
  return {};
}

Textures::Patch Textures::Keep(Missing picture, const SDL_Surface* pixels) {
  if (!pixels) return {};
  std::vector<Stored>& sizes = _images[picture.source].stored;
  std::erase_if(sizes, [&](const Stored& one) { return !IsGood(one); });
  sizes.push_back(Store(pixels, Vec2(1, picture.source->aspect) * static_cast<float>(picture.width)));
  return Use(sizes.back());
}

void Textures::LoadTogether(const std::function<void()>& ask) {
  _missing.emplace();
  ask();
  std::vector<Missing> missing = *std::exchange(_missing, std::nullopt);
  if (missing.size() < 2) return;
  std::ranges::sort(missing, std::greater(), &Missing::width);
  std::vector<std::promise<Image::Source::Surface>> drawn(missing.size());
  std::atomic<std::size_t> next = 0;
  std::vector<std::jthread> workers(
      std::clamp<std::size_t>(std::thread::hardware_concurrency(), 1, missing.size()));
  for (std::jthread& worker : workers) {
    worker = std::jthread([&] {
      for (std::size_t i = next++; i < missing.size(); i = next++)
        drawn[i].set_value(missing[i].source->Draw(missing[i].width));
    });
  }
  for (std::size_t i = 0; i < missing.size(); ++i) {
    Image::Source::Surface pixels = drawn[i].get_future().get();
    // A larger one of the same picture may serve.
    if (!FindImage(*missing[i].source, static_cast<float>(missing[i].width))) Keep(missing[i], pixels.get());
  }
}

Textures::Letter Textures::OfLetter(char32_t code, float pixels) {
  int size = StepOf(pixels);
  Stored& stored = _letters[std::uint64_t{code} << 32 | static_cast<unsigned>(size)];
  if (!IsGood(stored)) {
    Font::Drawn drawn = Font::Get().Draw(code, size);
    if (!drawn.pixels) return {};
    Vec2 extent(static_cast<float>(drawn.pixels->w), static_cast<float>(drawn.pixels->h));
    stored = Store(drawn.pixels, extent);
    SDL_FreeSurface(drawn.pixels);
    Vec2 lower(drawn.corner.x, drawn.corner.y - extent.y);
    stored.box = {lower / static_cast<float>(size), (lower + extent) / static_cast<float>(size)};
  }
  return {Use(stored), stored.box};
}

Textures::Patch Textures::OfDisc() {
  Stored& stored = _letters[std::uint64_t{kDiscCode} << 32];
  if (!IsGood(stored)) stored = Store(DrawDisc().get(), Vec2(kDiscWidth, kDiscWidth));
  return Use(stored);
}

GLuint Textures::OfWear(const std::shared_ptr<const Wear>& wear) {
  WornTexture& worn = _worn[wear];
  if (!worn.texture) glGenTextures(1, &worn.texture);
  glBindTexture(GL_TEXTURE_2D, worn.texture);
  if (worn.lastUsed == 0 || worn.version != wear->version) {
    const AlphaGrid& left = wear->left;
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_R8, left.width, left.height, 0, GL_RED, GL_UNSIGNED_BYTE,
                 left.values.data());
    SetSmooth();
    worn.version = wear->version;
  }
  worn.lastUsed = _frame;
  return worn.texture;
}

void Textures::NextFrame() {
  ++_frame;
  std::erase_if(_worn, [&](const auto& entry) {
    if (entry.second.lastUsed + kRest > _frame && entry.first.use_count() > 1) return false;
    glDeleteTextures(1, &entry.second.texture);
    return true;
  });
  for (Page& page : _pages) {
    page.lastArea = std::exchange(page.area, 0);
    if (!page.texture || page.lastUsed + kRest > _frame) continue;
    glDeleteTextures(1, &page.texture);
    unsigned generation = page.generation + 1;
    page = Page();
    page.generation = generation;
  }
}

// ---- Room on the pages

Textures::Stored Textures::Store(const SDL_Surface* pixels, Vec2 size) {
  int width = pixels->w + 2 * kClear;
  int height = pixels->h + 2 * kClear;
  auto [index, corner] = FindRoom(width, height);
  Page& page = _pages[index];
  glBindTexture(GL_TEXTURE_2D, page.texture);
  glPixelStorei(GL_UNPACK_ALIGNMENT, 4);
  glTexSubImage2D(GL_TEXTURE_2D, 0, static_cast<int>(corner.x), static_cast<int>(corner.y), width, height,
                  GL_RGBA, GL_UNSIGNED_BYTE, Premultiplied(*pixels).data());
  Vec2 min = corner + Vec2(kClear, kClear);
  Stored stored;
  stored.page = index;
  stored.generation = page.generation;
  stored.width = size.x;
  stored.patch = {page.texture, min / kPageSize, (min + size) / kPageSize, Vec2(1, 1) / kPageSize};
  return stored;
}

std::pair<int, Vec2> Textures::FindRoom(int width, int height) {
  Vec2 corner;
  for (std::size_t i = 0; i < _pages.size(); ++i) {
    if (_pages[i].texture && FindShelf(_pages[i], width, height, corner))
      return {static_cast<int>(i), corner};
  }
  int page = FreePage();
  FindShelf(_pages[page], width, height, corner);
  return {page, corner};
}

bool Textures::FindShelf(Page& page, int width, int height, Vec2& corner) {
  height = (height + 7) / 8 * 8;  // so that pictures of nearly one height share a shelf
  Shelf* best = nullptr;
  for (Shelf& shelf : page.shelves) {
    if (shelf.height < height || shelf.height > height * 3 / 2 || shelf.end + width > kPageSize) continue;
    if (!best || shelf.height < best->height) best = &shelf;
  }
  if (!best) {
    height = std::min(height, kPageSize);
    if (page.bottom + height > kPageSize) return false;
    best = &page.shelves.emplace_back(Shelf{page.bottom, height, 0});
    page.bottom += height;
  }
  corner = Vec2(static_cast<float>(best->end), static_cast<float>(best->top));
  best->end += width;
  return true;
}

std::size_t Textures::PagesInUse() const { return std::ranges::count_if(_pages, &Page::texture); }

bool Textures::AreFull() const { return PagesInUse() >= kUsualPages; }

// An empty page. Beyond the usual number the one of which the least is seen is emptied; unless that is much,
// which would only have to come back in the next frame.
int Textures::FreePage() {
  auto seen = [](const Page& page) { return page.texture ? std::max(page.lastArea, page.area) : HUGE_VAL; };
  if (AreFull()) {
    auto least = std::ranges::min_element(_pages, {}, seen);
    if (seen(*least) < kMuchSeen || PagesInUse() == kMostPages) {
      _onEmpty();
      least->generation++;
      least->shelves.clear();
      least->bottom = 0;
      least->lastUsed = _frame;
      return static_cast<int>(least - _pages.begin());
    }
  }
  auto page = std::ranges::find(_pages, 0u, &Page::texture);
  if (page == _pages.end()) page = _pages.insert(_pages.end(), Page());
  glGenTextures(1, &page->texture);
  glBindTexture(GL_TEXTURE_2D, page->texture);
  glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, kPageSize, kPageSize, 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
  SetSmooth();
  page->lastUsed = _frame;
  return static_cast<int>(page - _pages.begin());
}
