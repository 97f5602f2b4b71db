/*
 * Reads and rewrites SVG by plain text search, without a parser. Attributes come from the first
 * svg tag; the body can be taken out, put into a new frame, checked against limits, or shown
 * through another box. AttributeText returns a view into the text it was given, and Showing counts
 * on that to find the place to replace.
 */
#include "engine/draw/SvgText.h"

#include <fmt/format.h>

#include <charconv>

namespace SvgText {
namespace {

std::string_view FirstTag(std::string_view svg) {
  svg = svg.substr(std::min(svg.find("<svg"), svg.size()));
  return svg.substr(0, svg.find('>'));
}

std::string_view AttributeText(std::string_view svg, std::string_view name) {
  std::string_view tag = FirstTag(svg);
  // The space keeps width from matching stroke-width. Space, equals sign and quote are the 3
  // characters skipped along with the name.
  std::size_t at = tag.find(fmt::format(" {}=\"", name));
  if (at == tag.npos) return {};
  tag.remove_prefix(at + name.size() + 3);
  return tag.substr(0, tag.find('"'));
}

// The numbers of one of its attributes: viewBox="0 0 32 24".
std::vector<float> Attribute(std::string_view svg, std::string_view name) {
  std::vector<float> numbers;
  std::string_view tag = AttributeText(svg, name);
  while (!tag.empty()) {
    float number = 0;
    auto [end, error] = std::from_chars(tag.data(), tag.data() + tag.size(), number);
    if (error == std::errc()) numbers.push_back(number);
    // from_chars stays put at a space or letter, so at least one character must go, or the loop
    // wouldn't end. A width of 32px gives just 32.
    tag.remove_prefix(std::max<std::size_t>(end - tag.data(), 1));
  }
  return numbers;
}

// Gradients may scale: nothing grows by that.
bool ScalesShapes(std::string_view body) {
  for (std::string_view factor : {"scale", "matrix"}) {
    for (std::size_t at = body.find(factor); at != body.npos; at = body.find(factor, at + 1)) {
      // A gradient's transform is let through if its tag hasn't ended before the factor: scale(2)
      // passes in gradientTransform, but not in a plain transform.
      std::size_t attribute = body.rfind("Transform=", at);
      if (attribute == body.npos || !body.substr(0, attribute).ends_with("gradient") ||
          body.substr(attribute, at - attribute).find('>') != body.npos)
        return true;
    }
  }
  return false;
}

}  // namespace

std::optional<Bounds> BoxOf(std::string_view svg) {
  std::vector<float> box = Attribute(svg, "viewBox");
  std::vector<float> width = Attribute(svg, "width");
  std::vector<float> height = Attribute(svg, "height");
  // Width and height stand in for a viewBox without four numbers: 32 and 24 give 0 0 32 24.
  if (box.size() != 4 && width.size() == 1 && height.size() == 1) box = {0, 0, width[0], height[0]};
  if (box.size() != 4 || !(box[2] > 0) || !(box[3] > 0)) return {};
  return Bounds{{box[0], box[1]}, {box[0] + box[2], box[1] + box[3]}};
}

std::optional<float> MostPixelsOf(std::string_view svg) {
  std::vector<float> pixels = Attribute(svg, "data-pixels");
  return pixels.size() == 1 && pixels[0] >= 1 ? std::optional(pixels[0]) : std::nullopt;
}

std::string_view CoatOf(std::string_view svg, std::string_view coat) {
  return AttributeText(svg, fmt::format("data-{}", coat));
}

bool HasCoats(std::string_view svg) { return FirstTag(svg).find("=\"#") != svg.npos; }

std::string BodyOf(std::string_view svg) {
  std::size_t start = svg.find('>', std::min(svg.find("<svg"), svg.size()));
  if (start == svg.npos) return {};
  // Without an end tag the count exceeds what is left, and substr takes the rest.
  return std::string(svg.substr(start + 1, svg.rfind("</svg>") - start - 1));
}

std::string Framed(std::string_view body, const Bounds& box) {
  return fmt::format("<svg xmlns=\"http://www.w3.org/2000/svg\" viewBox=\"{} {} {} {}\">{}</svg>", box.min.x,
                     box.min.y, box.Size().x, box.Size().y, body);
}

bool CanShowPart(std::string_view svg) {
  return Attribute(svg, "viewBox").size() == 4 && AttributeText(svg, "width").empty() &&
         AttributeText(svg, "height").empty();
}

// Only for text that CanShowPart accepts: without a viewBox, old points nowhere in svg and the
// distance means nothing.
std::string Showing(std::string_view svg, const Bounds& box) {
  std::string_view old = AttributeText(svg, "viewBox");
  return std::string(svg).replace(
      static_cast<std::size_t>(old.data() - svg.data()), old.size(),
      fmt::format("{} {} {} {}", box.min.x, box.min.y, box.Size().x, box.Size().y));
}

bool IsSafe(std::string_view body) {
  constexpr std::size_t kMostBytes = 400'000;
  constexpr double kMostUnits = 1e5;
  if (body.size() > kMostBytes || ScalesShapes(body)) return false;
  for (std::string_view word : {"dasharray", "<svg"}) {
    if (body.find(word) != body.npos) return false;
  }
  for (std::size_t i = 0; i < body.size(); ++i) {
    // Skipped whole, since the digits of #123456 would else count as a number above the limit.
    if (body[i] == '#') {  // a colour
      while (i + 1 < body.size() && std::isalnum(static_cast<unsigned char>(body[i + 1]))) ++i;
    } else if (std::isdigit(static_cast<unsigned char>(body[i]))) {
      double number = 0;
      auto [end, error] = std::from_chars(body.data() + i, body.data() + body.size(), number);
      if (error != std::errc() || number > kMostUnits) return false;
      // One back, as the loop steps on. The exponent is read too, so 2e5 counts as 200000 and is
      // refused.
      i = static_cast<std::size_t>(end - body.data()) - 1;
    }
  }
  return true;
}

}  // namespace SvgText
