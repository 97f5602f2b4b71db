/*
 * Small helpers that change a colour's alpha or write it as hex text, and test bounds for overlap
 * with a camera's view or with each other.
 */
#pragma once
#include <fmt/format.h>

#include "engine/draw/Camera.h"
#include "engine/draw/Visual.h"

namespace Framework {

namespace ColorExtension {

constexpr Color WithAlpha(Color color, float alpha) { return color.WithAlpha(alpha); }
// "FF8A73"
inline std::string ToHtmlStringRGB(Color color) {
  // Clamped first, so a channel never needs more than two hex digits: 0.5 gives 127.5, rounded to
  // 128, written 80.
  auto byte = [](float share) { return static_cast<int>(std::lround(Clamp01(share) * 255)); };
  return fmt::format("{:02X}{:02X}{:02X}", byte(color.r), byte(color.g), byte(color.b));
}

}  // namespace ColorExtension

namespace RendererExtension {

inline bool IsVisibleFromCamera(const Visual& renderer, const Camera& camera) {
  return camera.Visible().Overlaps(renderer.WorldBounds());
}

}  // namespace RendererExtension

namespace RectExtension {

// Also when they only touch.
constexpr bool Intersects(const Bounds& thisRectangle, const Bounds& otherRectangle) {
  return thisRectangle.Overlaps(otherRectangle);
}

}  // namespace RectExtension
}  // namespace Framework
