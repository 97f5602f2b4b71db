#pragma once
#include <cstdint>
#include <unordered_map>
#include <vector>

#include <SDL_ttf.h>

#include "engine/base/Maths.h"

// The game's font, and another one for characters that it lacks. Measuring needs no window.
class Font {
 public:
  static Font& Get();

  // From one character to the next, for a text size of one; the pair's own distance comes on top.
  float Advance(char32_t code);
  float Kerning(char32_t before, char32_t code);

  struct Drawn {
    SDL_Surface* pixels = nullptr;  // white on nothing; null for a blank. The caller frees it.
    Vec2 corner;                    // its upper left corner, seen from the pen, in pixels
  };
  Drawn Draw(char32_t code, int pixels);

 private:
  struct Face {
    TTF_Font* measure;
    TTF_Font* draw;
    int drawSize = 0;
  };

  Font();
  Face* FaceOf(char32_t code);

  std::vector<Face> _faces;
  std::unordered_map<char32_t, float> _advances;
  std::unordered_map<std::uint64_t, float> _kernings;
};
