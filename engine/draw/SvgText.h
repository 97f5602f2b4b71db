#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "engine/base/Maths.h"

// The little that the game itself reads of an SVG.
namespace SvgText {

// What it shows, from its viewBox or its size; nothing where it tells neither.
std::optional<Bounds> BoxOf(std::string_view svg);
// Soft things need few pixels however large they are shown: <svg data-pixels="128" …>.
std::optional<float> MostPixelsOf(std::string_view svg);
// The colours that belong to a coat of paint: <svg data-body="#e8574f #bf3b3d" …>. Empty where it has none.
std::string_view CoatOf(std::string_view svg, std::string_view coat);
bool HasCoats(std::string_view svg);

// What stands inside its first tag, and the other way round.
std::string BodyOf(std::string_view svg);
std::string Framed(std::string_view body, const Bounds& box);
// Whether its viewBox alone tells its shape; and such a one that shows another box.
bool CanShowPart(std::string_view svg);
std::string Showing(std::string_view svg, const Bounds& box);

// Whether a text from outside can be drawn in good time. The reader loses itself in endless dashes and in
// numbers that no picture needs, also where scales multiply.
bool IsSafe(std::string_view body);

}  // namespace SvgText
