/*
 * Finds pictures by name and turns them into pixels and alpha grids. An Image is a light handle to
 * a shared Source, which is looked up once and lives until the program ends. Near tries the places
 * where a name may stand, Find reads what the picture is, and Draw rasterizes it at the width
 * asked for. A Source can come from an SVG file, a PNG, the icon pack, a text given to Bring, a
 * panel's look, or another picture with coats applied. Bring changes a Source in place, so handles
 * given out before show the new picture.
 */
#include "engine/draw/Image.h"

#include <SDL_image.h>
#include <nlohmann/json.hpp>

#include <fstream>
#include <future>
#include <mutex>
#include <sstream>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/draw/ImageSource.h"
#include "engine/draw/Paint.h"
#include "engine/draw/SvgText.h"
#include "engine/scene/Content.h"

namespace {

// Cells along the longer side of an alpha grid.
constexpr int kGridCells = 128;
constexpr const char* kIconPack = "build/icons.pack";

// The sources of all pictures by name; they outlive every static object.
std::unordered_map<std::string, std::unique_ptr<Image::Source>>& AllSources() {
  static auto& sources = *new std::unordered_map<std::string, std::unique_ptr<Image::Source>>;
  return sources;
}

// The named sources in the order in which they were first asked for; panels aren't among them.
std::vector<const Image::Source*>& AskedFor() {
  static auto& sources = *new std::vector<const Image::Source*>;
  return sources;
}

// The icon set, as tools/icons.mjs packs it.
struct IconPack {
  struct Entry {
    Bounds box;
    std::size_t start;
    std::size_t length;
  };
  std::unordered_map<std::string, Entry> entries;
  std::ifstream file;
  std::size_t textsStart = 0;

  // Reads the index: one line for each icon, up to an empty line. The texts follow it, and their
  // starts count from there, so `textsStart` must be taken right after the loop.
  IconPack() : file(Files::Asset(kIconPack), std::ios::binary) {
    std::string line;
    while (std::getline(file, line) && !line.empty()) {
      std::istringstream words(line);
      std::string name;
      Entry entry{};
      Vec2 size;
      words >> name >> entry.box.min.x >> entry.box.min.y >> size.x >> size.y >> entry.start >> entry.length;
      entry.box.max = entry.box.min + size;
      entries.emplace(std::move(name), entry);
    }
    textsStart = static_cast<std::size_t>(file.tellg());
    if (entries.empty()) Log::Error(fmt::format("the icon set {} can't be read", kIconPack));
  }

  std::string Text(std::size_t start, std::size_t length) {
    std::string text(length, ' ');
    // An earlier read past the end leaves the stream in a failed state, in which seeking would
    // fail too.
    file.clear();
    file.seekg(static_cast<std::streamoff>(textsStart + start));
    file.read(text.data(), static_cast<std::streamsize>(length));
    // A text cut short counts as none.
    return file ? text : std::string();
  }
};
IconPack& Icons() {
  static auto& icons = *new IconPack;
  return icons;
}

std::string ArtPath(std::string_view folder, std::string_view name) {
  return fmt::format("{}/art/{}.svg", folder, name);
}

// Names come from templates, also from foreign ones: they stay in their folder.
bool IsPlain(std::string_view name) {
  return !name.empty() && name[0] != '/' && name.find("..") == std::string_view::npos;
}

// What isn't there is asked for again and again, so nothing is kept of it.
bool MayExist(const std::string& art) {
  std::error_code error;
  // Asks without creating a Source, as Find would. Names already known count as well, which lets
  // Near find pictures that came through Bring and have no file.
  return AllSources().contains(art) || std::filesystem::is_regular_file(Files::Asset(art), error);
}

bool IsPhotograph(std::string_view name) { return name.ends_with(".png"); }

// Width and height stand at the start of the file.
std::optional<Vec2> SizeOfPhotograph(std::string_view name) {
  std::string bytes(24, ' ');
  // A PNG has its IHDR mark at byte 12, then width and height as big-endian numbers at 16 and 20.
  // If the file is missing, the blanks remain and the mark doesn't match.
  std::ifstream(Files::Asset(name), std::ios::binary).read(bytes.data(), std::ssize(bytes));
  if (bytes.compare(12, 4, "IHDR") != 0) return {};
  auto number = [&](std::size_t at) {
    unsigned value = 0;
    for (std::size_t i = at; i < at + 4; ++i) value = value << 8 | static_cast<unsigned char>(bytes[i]);
    return static_cast<float>(value);
  };
  Vec2 size{number(16), number(20)};
  constexpr float kMost = 4096;
  if (size.x < 1 || size.y < 1 || size.x > kMost || size.y > kMost) return {};
  return size;
}

Image::Source::Surface DrawSvg(const std::string& svg, int width) {
  SDL_RWops* reader = SDL_RWFromConstMem(svg.data(), static_cast<int>(svg.size()));
  // A height of 0 lets the picture's own shape decide it.
  Image::Source::Surface drawn(reader ? IMG_LoadSizedSVG_RW(reader, width, 0) : nullptr);
  if (reader) SDL_RWclose(reader);
  return drawn;
}

// One large picture takes longer than all the others of its level: several cores share it.
Image::Source::Surface DrawInBands(const std::string& svg, const Bounds& box, int width) {
  constexpr int kBandPixels = 80'000;
  constexpr int kMostBands = 8;
  const float pixel = box.Size().x / static_cast<float>(width);
  // The small deduction keeps a rounding error from adding a row: 200.0004 stays 200.
  const auto height = static_cast<int>(std::ceil(box.Size().y / pixel - 0.001f));
  // 800 by 400 pixels make 4 bands; 400 by 200 make 1 and are drawn whole.
  const int count = std::min(width * height / kBandPixels, kMostBands);
  if (count < 2 || !SvgText::CanShowPart(svg)) return DrawSvg(svg, width);

  Image::Source::Surface whole(SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_RGBA32));
  if (!whole) return {};
  auto drawRows = [&](int first, int end) {
    auto edge = [&](int row) { return box.min.y + static_cast<float>(row) * pixel; };
    auto band = DrawSvg(SvgText::Showing(svg, {{box.min.x, edge(first)}, {box.max.x, edge(end)}}), width);
    // Bands write to separate rows of `whole`, so the threads need no lock. The smaller of both
    // sizes is copied, because a band may come out a row off through rounding.
    return band && SDL_ConvertPixels(std::min(width, band->w), std::min(end - first, band->h),
                                     band->format->format, band->pixels, band->pitch, SDL_PIXELFORMAT_RGBA32,
                                     static_cast<std::uint8_t*>(whole->pixels) + first * whole->pitch,
                                     whole->pitch) == 0;
  };
  std::vector<std::future<bool>> bands;
  // A band ends where the next begins: 402 rows in 4 bands split at 100, 201 and 301.
  for (int i = 0; i < count; ++i)
    bands.push_back(std::async(std::launch::async, drawRows, height * i / count, height * (i + 1) / count));
  // Waits for every band before deciding, as they all write into `whole`. One failure gives up the
  // whole picture.
  if (std::ranges::count_if(bands, [](auto& band) { return band.get(); }) < count) return {};
  return whole;
}

}  // namespace

void Image::Source::FreeSurface::operator()(SDL_Surface* surface) const { SDL_FreeSurface(surface); }

std::string Image::Source::Svg() const {
  // A coated picture has no text of its own: the part of its name from the question mark on is
  // applied to the plain one's text.
  if (_plain) return Paint::Applied(name.substr(name.find('?')), _plain->Svg());
  if (!_brought.empty()) return SvgText::Framed(_brought, _box);
  if (name.ends_with(".svg")) return Files::Read(Files::Asset(name)).value_or("");
  return SvgText::Framed(Icons().Text(_start, _length), _box);
}

// Photographs of the game itself, such as hints, are kept as PNG.
Image::Source::Surface Image::Source::DrawPhotograph(int width) const {
  std::string bytes = Files::Read(Files::Asset(name)).value_or("");
  // The final 1 makes the loader close the reader; `bytes` must outlive the call, since the reader
  // doesn't copy them.
  Surface read(IMG_Load_RW(SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size())), 1));
  // Brought to four bytes a pixel first, because the linear stretch needs 32-bit surfaces of the
  // same format.
  Surface whole(read ? SDL_ConvertSurfaceFormat(read.get(), SDL_PIXELFORMAT_RGBA32, 0) : nullptr);
  int height = std::max(1, static_cast<int>(std::lround(static_cast<float>(width) * aspect)));
  Surface drawn(whole ? SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_RGBA32)
                      : nullptr);
  if (drawn && SDL_SoftStretchLinear(whole.get(), nullptr, drawn.get(), nullptr) != 0) drawn.reset();
  return drawn;
}

// The pixels keep the picture's shape, so that the lowest row may be covered in part.
Image::Source::Surface Image::Source::Draw(int width) const {
  static std::mutex mutex;
  // The lock covers the icon pack's one file stream and `_isBroken`. It is let go while an SVG is
  // rasterized, so that several threads can draw at once.
  std::unique_lock alone(mutex);
  // A picture that failed isn't tried again until Bring replaces it, which also keeps the error
  // from being logged on every request.
  if (!exists || panel || _isBroken) return {};
  if (IsPhotograph(name)) return DrawPhotograph(width);
  std::string svg = Svg();
  alone.unlock();
  // Find doesn't copy the box to a coated picture, so it must come from the plain one.
  Surface drawn = DrawInBands(svg, _plain ? _plain->_box : _box, width);
  alone.lock();
  _isBroken = !drawn;
  if (_isBroken) Log::Error(fmt::format("the picture {} can't be drawn: {}", name, IMG_GetError()));
  return drawn;
}

const AlphaGrid& Image::Source::Alpha() const {
  // Coats share the grid of the plain picture, which saves a drawing for each combination.
  if (_plain) return _plain->Alpha();
  if (_alpha) return *_alpha;
  // Set before drawing: if that fails, the picture counts as solid everywhere and isn't drawn
  // again for its grid.
  _alpha = AlphaGrid{1, 1, {255}};
  // The longer side gets the full count: an aspect of 2 gives 64 by 128 cells, one of 0.5 gives
  // 128 by 64.
  int width = std::max(1, static_cast<int>(std::lround(aspect > 1 ? kGridCells / aspect : kGridCells)));
  // Drawn finer than the grid, so that a cell holds the mean of what it covers.
  constexpr int kFiner = 2;
  Surface drawn = Draw(width * kFiner);
  if (!drawn) return *_alpha;
  AlphaGrid grid{width, std::max(1, static_cast<int>(std::lround(width * aspect))), {}};
  grid.values.resize(static_cast<std::size_t>(grid.width) * grid.height);
  const auto* pixels = static_cast<const std::uint8_t*>(drawn->pixels);
  for (int row = 0; row < grid.height; ++row) {
    for (int column = 0; column < grid.width; ++column) {
      int sum = 0;
      for (int part = 0; part < kFiner * kFiner; ++part) {
        // Rounding may leave the drawing a row short of twice the grid; the last row or column is
        // then read again.
        int x = std::min(column * kFiner + part % kFiner, drawn->w - 1);
        int y = std::min(row * kFiner + part / kFiner, drawn->h - 1);
        // The fourth byte of a pixel is its alpha.
        sum += pixels[y * drawn->pitch + x * 4 + 3];
      }
      // Surfaces start at the top and the grid at the bottom, so rows are turned over.
      grid.values[(grid.height - 1 - row) * grid.width + column] =
          static_cast<std::uint8_t>(sum / (kFiner * kFiner));
    }
  }
  return *(_alpha = std::move(grid));
}

void Image::Source::ForgetGrids() {
  // References returned by Alpha before this are no longer valid; the next call draws the grid
  // anew.
  for (const auto& [name, source] : AllSources()) source->_alpha.reset();
}

Image::Source& Image::Source::Named(std::string_view name) {
  auto [entry, isNew] = AllSources().try_emplace(std::string(name));
  if (isNew) {
    // Held by pointer, so that its address stays the same for all Images however the map grows.
    entry->second = std::make_unique<Source>();
    entry->second->name = name;
    AskedFor().push_back(entry->second.get());
  }
  return *entry->second;
}

const std::vector<const Image::Source*>& Image::Source::All() { return AskedFor(); }

void Image::Source::Take(std::string_view svg) {
  constexpr float kMostAspect = 64;  // longer ones would need too many pixels
  std::optional<Bounds> box = SvgText::BoxOf(svg);
  // Without a box the picture counts as missing, but the unit square still gives it an aspect of
  // 1.
  _box = box.value_or(Bounds{{}, {1, 1}});
  aspect = _box.Size().y / _box.Size().x;
  // Accepts aspects from 1/64 to 64; the second test is the lower limit without a division.
  exists = box && aspect <= kMostAspect && aspect * kMostAspect >= 1;
  mostPixels = SvgText::MostPixelsOf(svg).value_or(kNoLimit);
}

Image::Source& Image::Source::Find(std::string_view name) {
  Source& source = Named(name);
  // Marked before the work, so a failed lookup isn't repeated either, and what Bring has set isn't
  // overwritten from disk.
  if (std::exchange(source._lookedUp, true)) return source;
  if (std::size_t mark = name.find('?'); mark != name.npos) {
    // The name is cut at its first mark, so a plain picture is never itself a coated one.
    const Source& plain = Find(name.substr(0, mark));
    source._plain = &plain;
    // A coated name exists only if the plain picture has coats to paint.
    source.exists = source.hasCoats = plain.hasCoats;
    source.aspect = plain.aspect;
    source.mostPixels = plain.mostPixels;
  } else if (IsPhotograph(name)) {
    if (auto size = SizeOfPhotograph(name)) {
      source.exists = true;
      source.aspect = size->y / size->x;
      // More pixels than the file has would add no detail.
      source.mostPixels = size->x;
    }
  } else if (name.ends_with(".svg")) {
    std::string svg = Files::Read(Files::Asset(name)).value_or("");
    source.Take(svg);
    source.hasCoats = source.exists && SvgText::HasCoats(svg);
  } else if (auto icon = Icons().entries.find(source.name); icon != Icons().entries.end()) {
    source._box = icon->second.box;
    source._start = icon->second.start;
    source._length = icon->second.length;
    source.exists = true;
    source.aspect = source._box.Size().y / source._box.Size().x;
  }
  return source;
}

Image::Image(std::string_view name) : _source(name.empty() ? nullptr : &Source::Find(name)) {}

Image Image::Near(std::string_view folder, std::string_view name) {
  if (!IsPlain(name)) return {};
  if (std::size_t mark = name.find('?'); mark != name.npos) {
    std::string_view coats = name.substr(mark + 1);
    // Coats are checked before the plain picture is looked for, and the same search then runs on
    // the name without them.
    return Paint::AreCoats(coats) ? Paint::With(coats, Near(folder, name.substr(0, mark))) : Image();
  }
  // The nearer folder wins over "game", so a folder can replace a shared picture by using its
  // name.
  for (std::string_view place : {folder, std::string_view("game")}) {
    std::string path = ArtPath(place, name);
    if (!MayExist(path)) continue;
    // A file may be there and still be no usable picture; the search then goes on.
    if (Image art(path); art.Exists()) return art;
  }
  // Last, the name as it stands: an icon of the pack, or a path with its ending.
  return Image(name);
}

Image Image::Panel(const PanelLook& look) {
  static auto& panels = *new std::vector<std::unique_ptr<Source>>;
  for (const auto& known : panels) {
    // Equal looks share one Source, so asking again with the same look adds nothing to the list.
    if (*known->panel == look) return Image(known.get());
  }
  auto source = std::make_unique<Source>();
  source->name = "panel";
  source->panel = look;
  source->exists = true;
  return Image(panels.emplace_back(std::move(source)).get());
}

Image Image::Bring(std::string_view folder, std::string_view name, const std::string& svg) {
  // Stored under the path that Near builds for this folder, so content finds it like a file.
  Source& source = Source::Named(ArtPath(folder, name));
  source.Take(svg);
  source._brought = SvgText::BodyOf(svg);
  // The body is checked rather than the text as given, because the body is what Svg later frames
  // and draws.
  if (source.exists && !SvgText::IsSafe(source._brought)) {
    Log::Error(fmt::format("the picture {} is no plain SVG", name));
    source.exists = false;
  }
  source._lookedUp = true;
  // What was worked out for the former picture must go: its failure and its grid. The raised
  // version tells it apart from the one before.
  source._isBroken = false;
  source._alpha.reset();
  ++source.version;
  return Image(&source);
}

const std::string& Image::Name() const {
  static const std::string none;
  return _source ? _source->name : none;
}

bool Image::Exists() const { return _source && _source->exists; }

float Image::Aspect() const { return _source ? _source->aspect : 1; }

const AlphaGrid& Image::Alpha() const {
  static const AlphaGrid solid{1, 1, {255}};
  // No picture counts as solid, in keeping with the aspect of 1 above.
  return _source ? _source->Alpha() : solid;
}

void FieldTraits<Image>::Read(Image& image, const Json& json, ContentReader& reader) {
  // Emptied first, so that null in the content removes a picture set before.
  image = {};
  if (json.is_null()) return;
  std::string name;
  ReadField(name, json, reader);
  image = Paint::On(reader.Here(), Image::Near(reader.Folder(), name));
  // An empty name is a valid way to say no picture; any other that leads nowhere is reported.
  if (!name.empty() && !image.Exists()) FailField("there is no picture \"" + name + "\"", reader);
}
