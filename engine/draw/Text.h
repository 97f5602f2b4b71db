#pragma once
#include <string_view>
#include <vector>

#include <boost/describe.hpp>

#include "engine/base/Maths.h"

enum class EAlign { Left, Center, Right };
BOOST_DESCRIBE_ENUM(EAlign, Left, Center, Right)

// Text in its lines, measured without a window and the same on every device. Lengths are in the unit that the
// text size was given in; (0, 0) is the middle of the text's height.
struct TextLayout {
  struct Glyph {
    char32_t code;
    Vec2 pen{};  // where it begins on its line
    bool hasColor = false;
    Color color{};
  };
  std::vector<Glyph> glyphs;  // one for each character that counts, blanks included
  Bounds box;
  float size = 0;
};

// Colour marks, "Add <color=#ff8a73>three</color> eggs", colour what they enclose. Lines break at a width, if
// there is one; the text then stands in a box of this width around the middle. Otherwise it is aligned to its
// place.
TextLayout LayOutText(std::string_view text, float size, float wrapWidth, EAlign align);
