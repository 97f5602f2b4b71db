/*
 * Turns marked-up UTF-8 text into placed glyphs, in three steps over one list. LayOutText takes
 * colour marks and characters off the front of the text, BreakLines then sets each pen from the
 * start of its own line, and at last every line is moved as a whole to its aligned place. Nothing
 * is kept between calls, and y grows upwards.
 */
#include "engine/draw/Text.h"

#include <charconv>

#include "engine/draw/Font.h"

namespace {

constexpr float kLineHeight = 1.2f;
constexpr float kCapitals = 0.7f;  // how high capitals stand above the baseline
constexpr std::string_view kColorMark = "<color=";
constexpr std::string_view kEndMark = "</color>";

// The next character of a UTF-8 text; bytes that are none give a question mark.
char32_t TakeCharacter(std::string_view& text) {
  auto byte = [&](std::size_t i) { return static_cast<unsigned char>(text[i]); };
  // The text must not be empty, as its first byte is read without a check.
  unsigned first = byte(0);
  std::size_t length = first < 0x80       ? 1
                       : first >> 5 == 6  ? 2
                       : first >> 4 == 14 ? 3
                       : first >> 3 == 30 ? 4
                                          : 0;
  if (length == 0 || length > text.size()) {
    text.remove_prefix(1);
    return U'?';
  }
  // The longer the form, the fewer bits its first byte holds: C3 A9 is masked with 0x1f, and 3 <<
  // 6 | 0x29 gives U+00E9. A single byte stays whole, since the mask would cut off its highest
  // used bit.
  char32_t code = length == 1 ? first : first & (0x7fu >> length);
  for (std::size_t i = 1; i < length; ++i) code = code << 6 | (byte(i) & 63u);
  text.remove_prefix(length);
  return code;
}

std::optional<Color> ColorOf(std::string_view word) {
  while (!word.empty() && (word.front() == '#' || word.front() == '"')) word.remove_prefix(1);
  unsigned rgb = 0;
  // Reads six digits at most, so a closing quote behind them does not matter; "fff" ends after
  // three and gives no colour.
  auto [end, error] =
      std::from_chars(word.data(), word.data() + std::min<std::size_t>(word.size(), 6), rgb, 16);
  if (error != std::errc() || end != word.data() + 6) return {};
  return Color::Hex(rgb);
}

// Takes a colour mark off the front of the text, if one stands there.
bool TakeMark(std::string_view& text, std::vector<Color>& colors) {
  // Marks nest: an end mark returns to the colour around it, and one too many is swallowed without
  // effect.
  if (text.starts_with(kEndMark)) {
    text.remove_prefix(kEndMark.size());
    if (!colors.empty()) colors.pop_back();
    return true;
  }
  std::size_t end = text.find('>');
  if (!text.starts_with(kColorMark) || end == std::string_view::npos) return false;
  std::optional<Color> color = ColorOf(text.substr(kColorMark.size(), end - kColorMark.size()));
  // On false the text is left as it was, so the '<' is then shown as a plain character.
  if (!color) return false;
  colors.push_back(*color);
  text.remove_prefix(end + 1);
  return true;
}

struct TextLine {
  std::size_t first;
  std::size_t end;
  float width;
};

std::vector<TextLine> BreakLines(std::vector<TextLayout::Glyph>& glyphs, float size, float wrapWidth) {
  Font& font = Font::Get();
  std::vector<TextLine> lines;
  std::size_t first = 0;
  std::size_t lastBlank = 0;
  float x = 0;
  for (std::size_t i = 0; i < glyphs.size(); ++i) {
    char32_t code = glyphs[i].code;
    if (code == U'\n') {
      glyphs[i].pen.x = x;
      lines.push_back({first, i, x});
      first = i + 1;
      x = 0;
      continue;
    }
    // The first glyph of a line has no neighbour to kern with.
    if (i > first) x += font.Kerning(glyphs[i - 1].code, code) * size;
    glyphs[i].pen.x = x;
    x += font.Advance(code) * size;
    if (code == U' ') lastBlank = i;
    // A blank may hang over the width, and a word with no blank before it on its line runs on
    // uncut.
    if (wrapWidth > 0 && x > wrapWidth && code != U' ' && lastBlank > first) {
      lines.push_back({first, lastBlank, glyphs[lastBlank].pen.x});
      // With a blank at 5 and the overflow at 8, the line ends before 5 and glyph 6 is measured
      // next, from x = 0.
      first = i = lastBlank + 1;  // the word begins again on the next line
      --i;
      x = 0;
    }
  }
  lines.push_back({first, glyphs.size(), x});
  return lines;
}

}  // namespace

TextLayout LayOutText(std::string_view text, float size, float wrapWidth, EAlign align) {
  TextLayout layout;
  layout.size = size;
  std::vector<Color> colors;
  while (!text.empty()) {
    if (text.front() == '<' && TakeMark(text, colors)) continue;
    TextLayout::Glyph glyph{.code = TakeCharacter(text)};
    if (!colors.empty()) glyph.color = colors.back();
    glyph.hasColor = !colors.empty();
    layout.glyphs.push_back(glyph);
  }
  std::vector<TextLine> lines = BreakLines(layout.glyphs, size, wrapWidth);
  float share = align == EAlign::Left ? 0 : align == EAlign::Center ? 0.5f : 1;
  float left = wrapWidth > 0 ? -wrapWidth / 2 : 0;
  // Even an empty text has one line, so the subtraction can't wrap around.
  float height = static_cast<float>(lines.size() - 1) * kLineHeight * size;
  // Three lines of size 10 have their baselines at 8.5, -3.5 and -15.5: the capitals' top at 15.5
  // and the last baseline lie equally far from zero.
  float baseline = height / 2 - kCapitals / 2 * size;
  for (const TextLine& line : lines) {
    float start = left + (wrapWidth > 0 ? wrapWidth - line.width : -line.width) * share;
    for (std::size_t i = line.first; i < line.end; ++i) layout.glyphs[i].pen += Vec2(start, baseline);
    layout.box =
        layout.box.With({{start, baseline - 0.25f * size}, {start + line.width, baseline + size * 0.95f}});
    baseline -= kLineHeight * size;
  }
  return layout;
}
