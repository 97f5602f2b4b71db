/*
 * Gives SVG pictures other colours, coat by coat. `On` climbs from an object through its parents
 * and lets `With` write their coats into the picture's name; `Applied` does the work on the text,
 * replacing the hex colours that the SVG lists for a coat. New shades are worked out in
 * `Repainted`, on tones that `ToneOf` and `RgbOf` convert from and to RGB.
 */
#include "engine/draw/Paint.h"

#include <charconv>
#include <map>
#include <ranges>

#include "engine/draw/ImageSource.h"
#include "engine/draw/SvgText.h"

CONTENT_TYPE(Paint);

namespace {

// `With` writes coats in this order, so the same colours give the same name however they were
// listed.
constexpr std::string_view kCoats[] = {"body", "trim", "food", "fur", "clothes", "wall", "ground", "decor"};
constexpr std::size_t kColorLength = 7;  // "#rrggbb"

std::optional<unsigned> ColorAt(std::string_view text) {
  if (text.size() < kColorLength || text[0] != '#') return {};
  unsigned rgb = 0;
  const char* end = text.data() + kColorLength;
  // Parsing stops at the first character that is no hex digit, so reaching `end` proves all six.
  // Text after them is allowed: "#e8574f #ff8f80" gives the first colour.
  return std::from_chars(text.data() + 1, end, rgb, 16).ptr == end ? std::optional(rgb) : std::nullopt;
}

// The first one counts where a coat is named twice.
std::optional<unsigned> ColorOf(std::string_view coat, std::string_view coats) {
  std::size_t at = coats.find(fmt::format("{}=", coat));
  return at == coats.npos ? std::nullopt : ColorAt(coats.substr(at + coat.size() + 1));
}

// A colour as the eye measures it (the Oklab space), so that a shade looks equally deep in every hue.
struct Tone {
  float light;
  float strength;
  float hue;  // in radians
};

Tone ToneOf(unsigned rgb) {
  // Undoes the sRGB curve, since the matrices below expect linear light.
  auto linear = [](float v) { return v <= 0.04045f ? v / 12.92f : std::pow((v + 0.055f) / 1.055f, 2.4f); };
  Color color = Color::Hex(rgb);
  float r = linear(color.r), g = linear(color.g), b = linear(color.b);
  float l = std::cbrt(0.4122215f * r + 0.5363325f * g + 0.0514460f * b);
  float m = std::cbrt(0.2119035f * r + 0.6806995f * g + 0.1073970f * b);
  float s = std::cbrt(0.0883025f * r + 0.2817188f * g + 0.6299787f * b);
  float red = 1.9779985f * l - 2.4285922f * m + 0.4505937f * s;
  float yellow = 0.0259040f * l + 0.7827718f * m - 0.8086758f * s;
  return {0.2104543f * l + 0.7936178f * m - 0.0040720f * s, std::hypot(red, yellow), std::atan2(yellow, red)};
}

unsigned RgbOf(Tone tone) {
  float red = tone.strength * std::cos(tone.hue);
  float yellow = tone.strength * std::sin(tone.hue);
  float l = std::pow(tone.light + 0.3963378f * red + 0.2158038f * yellow, 3.0f);
  float m = std::pow(tone.light - 0.1055613f * red - 0.0638542f * yellow, 3.0f);
  float s = std::pow(tone.light - 0.0894842f * red - 1.2914855f * yellow, 3.0f);
  auto byte = [](float v) {
    // A shifted tone may lie outside what RGB can show. Unclamped, a channel could spill into its
    // neighbours when they are joined.
    v = Clamp01(v);
    v = v <= 0.0031308f ? v * 12.92f : 1.055f * std::pow(v, 1 / 2.4f) - 0.055f;
    return static_cast<unsigned>(std::lround(v * 255));
  };
  return byte(4.0767417f * l - 3.3077116f * m + 0.2309699f * s) << 16 |
         byte(-1.2684380f * l + 2.6097574f * m - 0.3413194f * s) << 8 |
         byte(-0.0041961f * l - 0.7034186f * m + 1.7076147f * s);
}

// What is to `wanted` as `drawn` is to `plain`.
Tone Repainted(Tone drawn, Tone plain, Tone wanted) {
  // Keeps the divisions finite where the plain colour is nearly white or black.
  constexpr float kLeast = 0.01f;
  Tone tone = wanted;
  if (drawn.light > plain.light) {
    // Lights keep their share of the way to white. With plain 0.6, drawn 0.8 and wanted 0.4, the
    // share is 0.5: the light becomes 0.7 and the strength falls to 0.6 of the wanted one.
    float towardsWhite = (drawn.light - plain.light) / std::max(1 - plain.light, kLeast);
    tone.light = Lerp(wanted.light, 1.0f, towardsWhite);
    tone.strength *= 1 - towardsWhite * 0.8f;
    return tone;
  }
  // Shades keep their ratio: plain 0.6, drawn 0.3 and wanted 0.8 give 0.4, a depth of 0.4. The
  // plain colour itself has a depth of 0 and comes out as the wanted one.
  tone.light *= drawn.light / std::max(plain.light, kLeast);
  float depth = wanted.light - tone.light;
  // Pale colours gain strength in the shade, or they would look dirty; yellows turn to orange, not to olive.
  constexpr float kPale = 0.09f, kYellow = 1.65f, kAroundYellow = 0.6f;
  tone.strength *= 1 + depth * 9 * Clamp01(1 - wanted.strength / kPale);
  tone.hue -= std::min(depth * 2.6f, 0.5f) * Clamp01(1 - std::abs(wanted.hue - kYellow) / kAroundYellow);
  return tone;
}

}  // namespace

bool Paint::AreCoats(std::string_view coats) {
  return std::ranges::all_of(std::views::split(coats, '&'), [](auto part) {
    std::string_view one(part.begin(), part.end());
    return std::ranges::any_of(kCoats, [&](std::string_view coat) {
      // The exact length refuses anything before or after the pair: "body=#58b7a5" must have 4 + 1
      // + 7 characters.
      return one.size() == coat.size() + 1 + kColorLength && ColorOf(coat, one);
    });
  });
}

Image Paint::On(const SceneObject& object, Image image) {
  for (const SceneObject* above = &object; above; above = above->Parent()) {
    // Coats already in the name stay, so a parent only adds those that nothing nearer has set.
    if (Ref<Paint> paint = above->Get<Paint>()) image = With(paint->_coats, image);
  }
  return image;
}

// Only the coats that a picture has go into its name: all others would draw the same once more.
Image Paint::With(std::string_view coats, Image image) {
  if (!image.Exists() || !image.Inside()->hasCoats) return image;
  std::string_view name = image.Name();
  std::size_t mark = std::min(name.find('?'), name.size());
  // The picture's own coats stand first because `ColorOf` takes the first match.
  std::string all = fmt::format("{}&{}", name.substr(mark), coats);
  std::string svg = image.Inside()->Plain().Svg();
  std::string painted(name.substr(0, mark));
  for (std::string_view coat : kCoats) {
    std::optional<unsigned> color = ColorOf(coat, all);
    if (color && !SvgText::CoatOf(svg, coat).empty())
      painted += fmt::format("{}{}=#{:06x}", painted.size() == mark ? '?' : '&', coat, *color);
  }
  return Image(painted);
}

std::string Paint::Applied(std::string_view coats, std::string svg) {
  // All changes are gathered before the text is touched. Replacing coat by coat could repaint a
  // new colour that happens to equal another coat's drawn one.
  std::map<unsigned, unsigned> changes;
  for (std::string_view coat : kCoats) {
    std::optional<unsigned> wanted = ColorOf(coat, coats);
    std::string_view shades = SvgText::CoatOf(svg, coat);
    std::optional<unsigned> plain = ColorAt(shades);
    if (!wanted || !plain) continue;
    for (; !shades.empty(); shades.remove_prefix(1)) {
      if (std::optional<unsigned> drawn = ColorAt(shades))
        changes[*drawn] = RgbOf(Repainted(ToneOf(*drawn), ToneOf(*plain), ToneOf(*wanted)));
    }
  }
  // Old and new colours are equally long, so positions stay valid. A "#" that starts no listed
  // colour, as in a reference to an id, is left alone.
  for (std::size_t at = svg.find('#'); at != svg.npos; at = svg.find('#', at + 1)) {
    std::optional<unsigned> drawn = ColorAt(std::string_view(svg).substr(at));
    if (auto change = drawn ? changes.find(*drawn) : changes.end(); change != changes.end())
      svg.replace(at, kColorLength, fmt::format("#{:06x}", change->second));
  }
  return svg;
}
