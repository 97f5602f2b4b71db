/*
 * Saves frames as numbered PNG files and joins them into larger pictures afterwards. Take writes a
 * frame at once and remembers just its file and label; Save and SaveRow read the files back at
 * half size, so these must still be there. Both lay out their cells by the size of a first
 * picture, so the pictures of one sheet should share a shape.
 */
#include "tools/Sheet.h"

#include <SDL_image.h>

#include <cstdio>
#include <regex>

#include "engine/draw/Font.h"
#include "engine/draw/ImageSource.h"
#include "engine/draw/Text.h"
#include "engine/draw/Window.h"

namespace fs = std::filesystem;

namespace {

using Surface = Image::Source::Surface;

// In pixels.
constexpr int kWidest = 1400;
constexpr int kHighest = 1250;
constexpr int kGap = 6;
constexpr int kLabel = 24;
constexpr int kLetters = 15;

Surface NewSurface(int width, int height) {
  return Surface(SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_RGBA32));
}

Surface AtHalfSize(const fs::path& file) {
  Surface read(IMG_Load(file.c_str()));
  // A failed read passes on as null, so the one test below catches both failures. The conversion
  // is needed because SDL_SoftStretchLinear wants two 32-bit surfaces of the same format.
  Surface whole(read ? SDL_ConvertSurfaceFormat(read.get(), SDL_PIXELFORMAT_RGBA32, 0) : nullptr);
  if (!whole) throw std::runtime_error("can't read " + file.string());
  Surface half = NewSurface(whole->w / 2, whole->h / 2);
  SDL_SoftStretchLinear(whole.get(), nullptr, half.get(), nullptr);
  return half;
}

// What doesn't fit is cut off.
void Write(const std::string& text, SDL_Rect room, SDL_Surface& page) {
  // The clip belongs to the page; unless it is lifted at the end, the pictures drawn later would
  // be cut to this label.
  SDL_SetClipRect(&page, &room);
  for (const TextLayout::Glyph& glyph : LayOutText(text, kLetters, 0, EAlign::Left).glyphs) {
    Font::Drawn drawn = Font::Get().Draw(glyph.code, kLetters);
    Surface letter(drawn.pixels);
    // The baseline lies 18 pixels below the top of the room, and corner.y counts upwards from it.
    SDL_Rect place{room.x + 2 + static_cast<int>(std::lround(glyph.pen.x + drawn.corner.x)),
                   room.y + kLetters + 3 - static_cast<int>(drawn.corner.y), 0, 0};
    if (letter) SDL_BlitSurface(letter.get(), nullptr, &page, &place);
  }
  SDL_SetClipRect(&page, nullptr);
}

void Keep(SDL_Surface& page, const fs::path& file) {
  if (IMG_SavePNG(&page, file.c_str()) != 0) throw std::runtime_error("can't write " + file.string());
  std::puts(file.c_str());
}

}  // namespace

// A colon becomes an x: "screens-9:16" goes into the folder screens-9x16.
Sheet::Sheet(const std::string& name)
    : _folder(fs::path("build/snapshots") / std::regex_replace(name, std::regex(":"), "x")) {
  fs::remove_all(_folder);
  fs::create_directories(_folder);
}

Sheet::Taken Sheet::TakeAs(int number, const std::string& label) const {
  // Label "at work: tap" with number 7 gives 07-at-work-tap.png. The number keeps equal labels
  // apart.
  std::string name = std::regex_replace(label.substr(0, 40), std::regex("\\W+"), "-");
  Taken taken{_folder / fmt::format("{:02}-{}.png", number, name), fmt::format("{}  {}", number, label)};
  Window::SavePicture(taken.file);
  return taken;
}

fs::path Sheet::Take(const std::string& label) {
  return _pictures.emplace_back(TakeAs(++_count, label)).file;
}

void Sheet::TakeAsFirst(const std::string& label) { _pictures.insert(_pictures.begin(), TakeAs(0, label)); }

void Sheet::Save() const {
  int count = static_cast<int>(_pictures.size());
  for (int first = 0, number = 1; first < count; ++number) {
    Surface sample = AtHalfSize(_pictures[first].file);
    int width = sample->w + kGap;
    int height = sample->h + kLabel;
    // Pictures of 540 by 960 make cells of 276 by 504, so 5 columns and 2 rows. Of 12 pictures the
    // first page takes 10 and the second 2, and is just 2 columns wide. The lower bounds of 1 let
    // a huge picture through too, so the loop always moves on.
    int columns = std::clamp(kWidest / width, 1, count - first);
    int shown = std::min(count - first, columns * std::max(1, kHighest / height));
    Surface page = NewSurface(columns * width - kGap, (shown + columns - 1) / columns * height);
    SDL_FillRect(page.get(), nullptr, SDL_MapRGB(page->format, 0x30, 0x2a, 0x28));
    for (int i = 0; i < shown; ++i) {
      SDL_Rect place{i % columns * width, i / columns * height, sample->w, kLabel};
      Write(_pictures[first + i].label, place, *page);
      place.y += kLabel;
      SDL_BlitSurface(AtHalfSize(_pictures[first + i].file).get(), nullptr, page.get(), &place);
    }
    Keep(*page, _folder / (number == 1 ? "sheet.png" : fmt::format("sheet-{}.png", number)));
    first += shown;
  }
}

void Sheet::SaveRow(const fs::path& file) const {
  // Throws if nothing was taken, whereas Save then writes nothing.
  Surface sample = AtHalfSize(_pictures.at(0).file);
  Surface row = NewSurface(static_cast<int>(_pictures.size()) * (sample->w + kGap) - kGap, sample->h);
  for (int left = 0; const Taken& picture : _pictures) {
    SDL_Rect place{std::exchange(left, left + sample->w + kGap), 0, 0, 0};
    SDL_BlitSurface(AtHalfSize(picture.file).get(), nullptr, row.get(), &place);
  }
  Keep(*row, file);
}

Vec2 WindowOf(const std::string& shape) {
  float width = 0;
  float height = 0;
  char more = 0;
  // The %c is there to catch a tail: "9:16" reads two values, "9:16x" three and is refused.
  if (std::sscanf(shape.c_str(), "%f:%f%c", &width, &height, &more) != 2 || width <= 0 || height <= 0)
    throw std::runtime_error("a shape is like 9:16, not like " + shape);
  return {540, std::round(540 * height / width)};
}
