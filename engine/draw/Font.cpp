/*
 * Opens the fonts once and answers measurements for a text size of one, so that layout is
 * independent of the pixels drawn later. Advance and Kerning keep their answers by character and
 * by pair. Draw renders a white glyph anew on each call and hands the surface over to the caller.
 */
#include "engine/draw/Font.h"

#include "engine/base/Log.h"

namespace {

constexpr std::array kFiles = {"/usr/share/fonts/truetype/quicksand/Quicksand-Bold.ttf",
                               "/usr/share/fonts/truetype/dejavu/DejaVuSans-Bold.ttf"};
// Fine enough that whole pixels are no matter.
constexpr int kMeasureSize = 512;
constexpr float kUnknownAdvance = 0.55f;

}  // namespace

Font& Font::Get() {
  static Font& font = *new Font;
  return font;
}

Font::Font() {
  TTF_Init();
  for (const char* file : kFiles) {
    // Two handles to a file: `measure` keeps its size, while Draw resizes the other as it needs.
    Face face{TTF_OpenFont(file, kMeasureSize), TTF_OpenFont(file, kMeasureSize)};
    if (!face.measure || !face.draw) {
      Log::Warning(fmt::format("the font {} can't be read: {}", file, TTF_GetError()));
      continue;
    }
    TTF_SetFontHinting(face.measure, TTF_HINTING_NONE);
    TTF_SetFontHinting(face.draw, TTF_HINTING_LIGHT);
    _faces.push_back(face);
  }
}

Font::Face* Font::FaceOf(char32_t code) {
  for (Face& face : _faces) {
    if (TTF_GlyphIsProvided32(face.measure, code)) return &face;
  }
  // A character that no font has goes to the first one; null means that no font could be opened.
  return _faces.empty() ? nullptr : &_faces.front();
}

float Font::Advance(char32_t code) {
  // The guess stays in place if measuring fails. An advance of 256 at size 512 becomes 0.5.
  auto [entry, isNew] = _advances.try_emplace(code, kUnknownAdvance);
  if (isNew) {
    Face* face = FaceOf(code);
    int advance = 0;
    if (face && TTF_GlyphMetrics32(face->measure, code, nullptr, nullptr, nullptr, nullptr, &advance) == 0)
      entry->second = static_cast<float>(advance) / kMeasureSize;
  }
  return entry->second;
}

float Font::Kerning(char32_t before, char32_t code) {
  auto [entry, isNew] = _kernings.try_emplace(std::uint64_t{before} << 32 | code, 0.0f);
  if (isNew) {
    Face* face = FaceOf(code);
    // Kerning is defined within one font, so a pair from two fonts keeps 0.
    if (face && face == FaceOf(before)) {
      entry->second =
          static_cast<float>(TTF_GetFontKerningSizeGlyphs32(face->measure, before, code)) / kMeasureSize;
    }
  }
  return entry->second;
}

Font::Drawn Font::Draw(char32_t code, int pixels) {
  Face* face = FaceOf(code);
  if (!face) return {};
  if (face->drawSize != pixels) TTF_SetFontSize(face->draw, face->drawSize = pixels);
  int left = 0;
  int right = 0;
  // Characters without width, such as the space, end here without pixels.
  if (TTF_GlyphMetrics32(face->draw, code, &left, &right, nullptr, nullptr, nullptr) != 0 || right <= left)
    return {};
  // What reaches left of the pen moves the whole character to the right.
  Vec2 corner(static_cast<float>(std::min(left, 0)), static_cast<float>(TTF_FontAscent(face->draw)));
  return {TTF_RenderGlyph32_Blended(face->draw, code, {255, 255, 255, 255}), corner};
}
